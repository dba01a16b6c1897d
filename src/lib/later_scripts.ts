/** Fetches one more script that the page names for later, without running it. False when none is left. */
export function fetchLaterScript(done: () => void): boolean {
  const link = globalThis.document?.querySelector<HTMLLinkElement>('link[rel=later]')
  if (!link) return false
  link.onload = done
  // Who needs the script will ask again, and tell of the failure.
  link.onerror = done
  link.rel = 'modulepreload'
  return true
}
