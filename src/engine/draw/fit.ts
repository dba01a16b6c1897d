import { stage } from '../scene/stage'

/** A phone gives the keyboard's room back within so many milliseconds. */
const CLOSING = 500

/** Keeps a canvas as large as the element of the page that it stands in; `resized` hears of every new size. */
export function fitCanvas(canvas: HTMLElement, host: HTMLElement, resized: () => void): void {
  let width = 0
  let height = 0
  let typing = false
  let closing: number | undefined
  // The fields to type in are laid over the canvas and move with it.
  if (getComputedStyle(host).position === 'static') host.style.position = 'relative'

  const follow = () => {
    const { clientWidth, clientHeight } = host
    if (!clientWidth || !clientHeight) return
    if (typing && clientWidth === width && clientHeight < height) {
      // The keyboard took the room: the game stays as it is, and the field is moved into sight.
      document.activeElement?.scrollIntoView({ block: 'nearest' })
      return
    }
    width = clientWidth
    height = clientHeight
    canvas.style.width = `${width}px`
    canvas.style.height = `${height}px`
    resized()
  }

  stage.on('typing-began', () => {
    clearTimeout(closing)
    typing = true
  })
  stage.on('typing-ended', () => {
    closing = window.setTimeout(() => {
      typing = false
      follow()
      canvas.scrollIntoView({ block: 'nearest' })
    }, CLOSING)
  })
  new ResizeObserver(follow).observe(host)
  follow()
}
