import { forever, rotateBy } from '#engine'
import { BoxChest } from '../../core/kit'

export const layout = BoxChest.layout({ size: 'small', click: 'didClickGet' })

/** A box for so many complete lines. */
export class luckBingo_box_unit extends BoxChest {
  override initWidget(): void {
    const rays = this.part('rays')
    rays.active = true
    rays.setSize(140, 140)
    rays.runAction(forever(rotateBy(5, 360)))
  }

  didClickGet(): void {
    this.tapped()
  }
}
