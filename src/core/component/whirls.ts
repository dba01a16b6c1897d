import type { Node } from '#engine'
import { zqx } from '../../zqx'
import type { BaseComponent } from './base_component'

/** Spinners over pictures that take long to load. */
export class Whirls {
  constructor(private readonly owner: BaseComponent) {}

  /** Gives the call that ends the spinner. */
  start(target: Node): () => void {
    let over = false
    let whirl: Node | undefined
    const begin = () => {
      if (over) return
      zqx.ResMgr.loadPref('common_whirl_unit', (error, node) => {
        if (error || !node) return
        if (over || !target.isValid) return node.destroy()
        whirl = node
        const room = (side: 'width' | 'height') =>
          target[side] && node[side] ? target[side] / node[side] : 1
        node.setScale(0.8 * Math.min(room('width'), room('height')))
        node.setPosition(target.width * (0.5 - target.anchorX), target.height * (0.5 - target.anchorY))
        target.addChild(node)
      })
    }
    this.owner.scheduleOnce(begin, 0.1)
    return () => {
      over = true
      whirl?.destroy()
    }
  }
}
