import { loop } from '../scene/loop'
import { stage } from '../scene/stage'
import { touches } from './touches'

/** Feeds the fingers and the mouse of a page. The element shows all that `stage.visible` tells. */
export function feedTouches(element: HTMLElement): void {
  const tell = (event: MouseEvent, to: (x: number, y: number) => void) => {
    const frame = element.getBoundingClientRect()
    const { x, y, width, height } = stage.visible
    to(
      x + ((event.clientX - frame.left) / frame.width) * width,
      y + (1 - (event.clientY - frame.top) / frame.height) * height,
    )
  }
  element.style.touchAction = 'none'
  // A long press on an iPhone would open the magnifier or select something.
  element.style.webkitUserSelect = 'none'
  element.style.setProperty('-webkit-touch-callout', 'none')
  element.addEventListener('contextmenu', (event) => event.preventDefault())
  element.addEventListener('pointerdown', (event) => {
    if (loop.isPaused || event.button !== 0) return
    element.setPointerCapture(event.pointerId)
    tell(event, (x, y) => touches.press(x, y, event.pointerId))
  })
  element.addEventListener('pointermove', (event) => {
    if (event.buttons) tell(event, (x, y) => touches.move(x, y, event.pointerId))
  })
  element.addEventListener('pointerup', (event) => {
    tell(event, (x, y) => {
      touches.lift(x, y, event.pointerId)
      if (event.pointerType === 'mouse') touches.mouseUp(x, y)
    })
    // Browsers open keyboards, windows and the clipboard only inside this event, so handlers run now.
    if (!loop.isPaused) touches.dispatch()
  })
  element.addEventListener('pointercancel', (event) => touches.lose(event.pointerId))
  element.addEventListener(
    'wheel',
    (event) => {
      event.preventDefault()
      tell(event, (x, y) => touches.wheel(x, y, (event.deltaY * stage.visible.height) / element.clientHeight))
    },
    { passive: false },
  )
}
