import { Button, type Component, type Node } from '#engine'
import { tappedNow } from '../../mgrs/code_base/refusal'
import { zqx } from '../../zqx'

/** Seconds after which an answer is late, and a picture. */
export const LATE = 1
const PICTURE = 0.1
const BADGE = 0.6
/** Height from which it has all the room it wants. */
const PAGE = 400

/** Spinners on what takes long. */
export class Whirls {
  constructor(private readonly owner: Component) {}

  /** Over a picture; gives the call that ends the spinner. */
  start(picture: Node): () => void {
    return this.turn(PICTURE, picture, (whirl) => {
      const room = (side: 'width' | 'height') =>
        picture[side] && whirl[side] ? picture[side] / whirl[side] : 1
      whirl.setScale(0.8 * Math.min(room('width'), room('height')))
      return [0.5, 0.5]
    })
  }

  /** On the corner of a button, so that it can be read. */
  await(button: Node): () => void {
    return this.turn(LATE, button, (whirl) => {
      whirl.setScale(BADGE)
      return [0.04, 0.9]
    })
  }

  /** The same for the button that is being tapped, if any. */
  awaitTapped(): () => void {
    const button = tappedNow()
    return button ? this.await(button) : () => {}
  }

  /** In the middle of what waits for the server, unless that is a button. */
  awaitAt(place: Node): () => void {
    if (place.getComponent(Button)) return this.await(place)
    return this.turn(LATE, place, (whirl) => {
      whirl.setScale(place.height > PAGE ? 1 : BADGE)
      return [0.5, 0.5]
    })
  }

  private turn(patience: number, target: Node, place: (whirl: Node) => [x: number, y: number]): () => void {
    let over = false
    let whirl: Node | undefined
    // A manager has nothing to show.
    if (!this.owner.node) return () => {}
    const begin = () => {
      if (over) return
      zqx.ResMgr.loadPref('common_whirl_unit', (error, node) => {
        if (error || !node) return
        if (over || !target.isValid || !this.owner.isValid) return node.destroy()
        whirl = node
        this.owner.node.whenGone(() => node.destroy())
        const [x, y] = place(node)
        node.setPosition(target.width * (x - target.anchorX), target.height * (y - target.anchorY))
        target.addChild(node)
      })
    }
    this.owner.scheduleOnce(begin, patience)
    return () => {
      over = true
      whirl?.destroy()
    }
  }
}
