/*
 * Builds two swords and a light as child nodes when it loads, and gives each an endless sequence
 * of its own. Nothing links the three but the equal length of their rounds.
 */
import {
  Component,
  easeIn,
  fadeIn,
  fadeOut,
  forever,
  Node,
  rotateBy,
  Sprite,
  scaleTo,
  sequence,
  together,
  wait,
} from '#engine'
import { type Picture, pictureOf } from '../core/component/sprite_list'

const SWING = 45
/** The painted sword leans to the right, and is held at its lower left. */
const LEAN = 45
const GRIP = 0.15
const SIZE = 96

/** Two swords that cross again and again, with a flash: somebody fights here. */
export class swort_fight extends Component {
  /**
   * The pictures are read once, in `onLoad`; one set later changes nothing.
   */
  leftSword: Picture = 'skin/stat-attack'
  rightSword: Picture = 'skin/stat-attack'
  light: Picture = 'skin/glow'

  override onLoad(): void {
    this.addSword(this.leftSword, -1)
    this.addSword(this.rightSword, 1)
    this.addLight()
  }

  private addSword(picture: Picture, side: -1 | 1): void {
    const sword = this.add(picture, side * 30, -37)
    sword.setAnchor(GRIP, GRIP)
    sword.angle = LEAN
    // From 45 the left sword turns to 90 and the right one to 0; `back` undoes exactly that, so no
    // drift builds up.
    const cross = rotateBy(0.3, -side * SWING, easeIn(30))
    const back = rotateBy(0.3, side * SWING)
    sword.runAction(forever(sequence(cross, wait(0.2), back)))
  }

  private addLight(): void {
    const light = this.add(this.light, 0, 0)
    light.opacity = 0
    light.setScale(2, 2)
    const flash = together(fadeIn(0.1), scaleTo(0.1, 2))
    // A round takes 0.3 + 0.1 + 0.3 + 0.1 = 0.8 seconds, like the swords' 0.3 + 0.2 + 0.3, so the
    // flash stays on the crossing.
    light.runAction(forever(sequence(wait(0.3), flash, fadeOut(0.3), wait(0.1))))
  }

  private add(picture: Picture, x: number, y: number): Node {
    const node = new Node()
    node.addComponent(Sprite).spriteFrame = pictureOf(picture)
    node.setSize(SIZE, SIZE)
    node.setPosition(x, y)
    this.node.addChild(node)
    return node
  }
}
