import { forever, type Node, rotateBy } from '#engine'
import { zqx } from '../../zqx'

const RAYS = 10006

/** Fills a node with light that turns once in five seconds. */
export function turnLight(node: Node): void {
  node.addChild(zqx.ResMgr.createAnimById(RAYS))
  node.runAction(forever(rotateBy(5, 360)))
}
