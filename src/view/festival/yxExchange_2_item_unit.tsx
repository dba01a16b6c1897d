import { AnimHolder } from '../../core/kit'
import { yxExchange_item_unit } from './yxExchange_item_unit'

export { layout } from './yxExchange_item_unit'

const [REQUIRED_FLASH, OPTIONAL_FLASH] = [16015, 16019]
const UPPER = { id: 16016, x: 97, y: -46, side: 1 }
const LOWER = { id: 16020, x: 35, y: 110, side: 1 }
/** By slot: the light on its line to the middle. */
const FLOWS = [
  UPPER,
  { id: 16017, x: 0, y: -70, side: 1 },
  { ...UPPER, side: -1 },
  LOWER,
  { ...LOWER, side: -1 },
]

/** A slot that flashes when it is satisfied, and keeps a light on its line. */
export class yxExchange_2_item_unit extends yxExchange_item_unit {
  protected override turn(on: boolean): void {
    super.turn(on)
    const look = FLOWS[this.slot - 1]
    const flow = this.part('ndFlow', AnimHolder)
    flow.node.active = this.satisfied
    if (!this.satisfied || !look) return
    this.part('ndFlash', AnimHolder).play(this.optional ? OPTIONAL_FLASH : REQUIRED_FLASH, 1)
    if (flow.playing) return
    this.part('ndMirror').scaleX = look.side
    flow.node.setPosition(look.x, look.y)
    flow.play(look.id, -1)
  }
}
