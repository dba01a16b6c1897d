import { Component, Sprite } from '#engine'

const SECONDS = 0.16

/** Leads the picture of its node to an alpha, and ends. No action does it: users of the node may stop those. */
class PictureFade extends Component {
  goal = 1

  override update(dt: number): void {
    const sprite = this.getComponent(Sprite)!
    const left = this.goal - sprite.alpha
    const step = dt / SECONDS
    if (Math.abs(left) > step) sprite.alpha += Math.sign(left) * step
    else {
      sprite.alpha = this.goal
      this.destroy()
    }
  }
}

export function fadePicture(sprite: Sprite, from: number, to: number): void {
  sprite.getComponent(PictureFade)?.destroy()
  sprite.alpha = from
  if (from !== to) sprite.node.addComponent(PictureFade).goal = to
}
