import { Celebration, Moment, Piece } from '../../core/kit'
import { turnLight } from '../item/turning_light'
import { view_base } from '../view_base'
import type { Gear } from './gear_cell'
import { GearSheet, type Telling } from './gear_sheet'

export const STAR_RESULT = (
  <Celebration title={['升星成功', 'A new star!', '새로운 별!']}>
    <row gap={8} align="start">
      <GearSheet name="before" width={280} />
      <node width={56} height={104}>
        <Piece is="stat-arrow" width={48} height={48} />
      </node>
      <GearSheet name="after" width={280} />
    </row>
  </Celebration>
)

interface Risen {
  oldData: Gear
  newData: Gear
}

/** A piece before and after it has won a star. */
export abstract class StarResult extends view_base {
  private risen!: Risen

  /** What the piece gives at its star. */
  protected abstract tell(gear: Gear): Telling

  override initData(risen: Risen): void {
    if (!risen?.oldData || !risen.newData) throw new Error('No piece has won a star')
    this.risen = risen
  }

  override initWidget(): void {
    const { oldData, newData } = this.risen
    turnLight(this.part('ndLight'))
    this.part('moment', Moment).showThing(newData.id)
    this.part('before', GearSheet).show(oldData, this.tell(oldData))
    this.part('after', GearSheet).show(newData, this.tell(newData))
  }
}
