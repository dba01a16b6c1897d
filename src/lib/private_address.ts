/** What goes to these hosts never leaves the machine. */
const LOOPBACK = /^(?:localhost|127(?:\.\d+){3}|\[::1\])$/

/** Whether nobody on the way can read what is sent to the address. */
export function isPrivate(address: string): boolean {
  try {
    const { protocol, hostname } = new URL(address)
    return protocol === 'https:' || protocol === 'wss:' || LOOPBACK.test(hostname)
  } catch {
    return false
  }
}
