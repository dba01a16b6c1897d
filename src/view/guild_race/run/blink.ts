import { call, fadeIn, fadeOut, type Node, repeat, sequence } from '#engine'

const [BLINKS, FADE] = [4, 0.255]

/** Blinks a node that does nothing else, and leaves it shown or not. */
export function blinkThen(node: Node, stays: boolean): void {
  node.stopAllActions()
  node.active = true
  node.runAction(
    repeat(BLINKS, sequence(fadeOut(FADE), fadeIn(FADE))),
    call(() => {
      node.active = stays
    }),
  )
}
