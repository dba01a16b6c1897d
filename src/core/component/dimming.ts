import { byDrawOrder, Component, Sprite } from '#engine'
import { fadePicture } from './picture_fade'

const open = new Set<Dimming>()

/** The dark mask behind a window. Of stacked ones only the frontmost is seen, so that the game is dimmed once. */
export class Dimming extends Component {
  override onEnable(): void {
    open.add(this)
    const front = frontmost()
    for (const each of open) {
      const { sprite } = each
      fadePicture(sprite, each === this ? 0 : sprite.alpha, each === front ? 1 : 0)
    }
  }

  override onDisable(): void {
    open.delete(this)
    const front = frontmost()
    if (front) fadePicture(front.sprite, 1, 1)
  }

  private get sprite(): Sprite {
    return this.getComponent(Sprite)!
  }
}

const frontmost = () =>
  [...open]
    .filter(({ node }) => node.isValid)
    .sort((a, b) => byDrawOrder(a.node, b.node))
    .at(-1)
