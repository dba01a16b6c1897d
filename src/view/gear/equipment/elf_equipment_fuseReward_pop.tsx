import { Celebration, Moment } from '../../../core/kit'
import { turnLight } from '../../item/turning_light'
import { view_base } from '../../view_base'
import { ITEM_BAG, pieceIn } from '../bags'
import type { Gear } from '../gear_cell'
import { GearSheet } from '../gear_sheet'
import { extrasOf } from './pieces'

export const layout = (
  <Celebration title={['融合成功', 'Fused!', '융합 성공']}>
    <GearSheet name="sheet" width={360} />
  </Celebration>
)

/** A piece with the extra lines that it has after a fuse. */
export class elf_equipment_fuseReward_pop extends view_base {
  private piece!: Gear

  override initData({ data }: { data: Gear }): void {
    this.piece = pieceIn(ITEM_BAG, data.uid) ?? data
  }

  override initWidget(): void {
    turnLight(this.part('ndLight'))
    this.part('moment', Moment).showThing(this.piece.id)
    this.part('sheet', GearSheet).show(this.piece, extrasOf(this.piece))
  }
}
