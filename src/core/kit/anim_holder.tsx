/*
 * Keeps at most one animation as a child of its node: `play` clears the one before, and an
 * animation that runs to its end empties `playing` before the caller hears of it.
 */
import type { Node, NodeProps, NodeRecord } from '#engine'
import { zqx } from '../../zqx'
import type { AnimOptions } from '../anim/anim_res_mgr'
import { BaseComponent } from '../component/base_component'

/** Plays one animation at a time. */
export class AnimHolder extends BaseComponent {
  static layout(props: NodeProps): NodeRecord {
    return <node {...props} />
  }

  playing: Node | undefined

  /** `ended` doesn't come for an animation that is cut off. */
  play(id: number, loop: number | AnimOptions, ended?: () => void, speed = 1): void {
    this.clear()
    const over = () => {
      // A replaced or cleared animation is no longer `playing`, so its late end can't wipe its
      // successor.
      if (!this.isValid || this.playing !== animation) return
      this.playing = undefined
      ended?.()
    }
    const animation = zqx.ResMgr.createAnimById(id, loop, over, false, speed)
    this.playing = animation
    this.node.addChild(animation)
  }

  clear(): void {
    const { playing } = this
    this.playing = undefined
    playing?.destroy()
  }
}
