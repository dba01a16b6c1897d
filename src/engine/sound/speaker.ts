let context: AudioContext | undefined

/** What plays as soon as the page may be heard. */
const waiting = new Set<() => void>()

/** Browsers keep a page silent until its first touch. */
const isSilenced = () => globalThis.navigator?.userActivation?.hasBeenActive === false

/** The page's sound output. There is none before the page's first touch. */
export function speaker(): AudioContext | undefined {
  if (typeof AudioContext === 'undefined' || isSilenced()) return undefined
  context ??= new AudioContext()
  return context
}

export function awaitSpeaker(play: () => void): void {
  waiting.add(play)
}
export function forgetSpeaker(play: () => void): void {
  waiting.delete(play)
}

/** What is played now is heard now, and not only after a phone call. The first sound of all starts the output. */
export const isHeard = (): boolean => !isSilenced() && (!context || context.state === 'running')

/** Does it as soon as the page may be heard. */
export function onceHeard(deed: () => void): void {
  if (!isSilenced()) return deed()
  const later = () => {
    forgetSpeaker(later)
    deed()
  }
  awaitSpeaker(later)
}

/** With every touch and whenever the page comes back, since a phone call silences it again. */
function wake(): void {
  if (!context && !waiting.size) return
  const output = speaker()
  if (!output) return
  // Some browsers refuse without a touch; the next one comes.
  if (output.state !== 'running') output.resume().catch(() => {})
  for (const play of waiting) play()
}

if (typeof document !== 'undefined') {
  for (const event of ['pointerdown', 'pointerup', 'touchend', 'keydown', 'visibilitychange', 'focus'])
    addEventListener(event, wake, true)
}
