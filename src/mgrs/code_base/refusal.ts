import { loop, type Node, over, Widget } from '#engine'
import { zqx } from '../../zqx'

const SECONDS = 0.24
const TIMES = 3
const WAY = 6
/** A refusal that comes later answers something else. */
const ANSWERED = 5

let tapped: { node: Node; at: number } | undefined

/** The player has tapped this button, or carried something off it. */
export function noteTap(node: Node): void {
  tapped = { node, at: loop.time }
}

/** The button that is being tapped. */
export const tappedNow = (): Node | undefined => (tapped?.at === loop.time ? tapped.node : undefined)

let agreed: { at: number; askedAt: number } | undefined

/** The player says yes to a question that has been open since then. */
export function noteYes(askedAt: number): void {
  agreed = { at: loop.time, askedAt }
}

/** When the question came up to which the player says yes just now. */
export const askedAt = (): number | undefined => (agreed?.at === loop.time ? agreed.askedAt : undefined)

/** Tells the player why not. */
export function sayWhyNot(...reason: Parameters<typeof zqx.ViewMgr.showTips>): void {
  zqx.ViewMgr?.showTips(...reason)
  shakeTapped()
}

/** The button that was tapped last shakes its head. */
export function shakeTapped(): void {
  const { node, at } = tapped ?? {}
  tapped = undefined
  if (!node?.activeInHierarchy || loop.time - at! > ANSWERED) return
  const widget = node.getComponent(Widget)
  const held = widget?.enabled
  // It would hold the button where it is.
  if (widget) widget.enabled = false
  let off = 0
  node.runAction(
    over(SECONDS, () => (share) => {
      const next = share < 1 ? WAY * Math.sin(2 * Math.PI * TIMES * share) : 0
      node.x += next - off
      off = next
      if (share === 1 && widget && held) widget.enabled = true
    }),
  )
}
