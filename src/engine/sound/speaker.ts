let context: AudioContext | undefined

/** The page's sound output; undefined where there is none. Browsers keep it silent until the first touch. */
export function speaker(): AudioContext | undefined {
  if (context || typeof AudioContext === 'undefined') return context
  context = new AudioContext()
  const wake = () => {
    void context?.resume()
    for (const event of wakers) removeEventListener(event, wake, true)
  }
  const wakers = ['pointerdown', 'pointerup', 'keydown']
  for (const event of wakers) addEventListener(event, wake, true)
  return context
}
