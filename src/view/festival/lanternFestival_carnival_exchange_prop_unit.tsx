/*
 * Shows the picture of one currency and how many of it the player holds.
 */
import { BaseComponent } from '../../core/component/base_component'
import { getRewardPath } from '../../core/component/picture_paths'
import { Purse } from '../../core/kit'
import { heldOf } from '../../mgrs/code_base/items'

export const layout = (
  <node width={188} height={60}>
    <Purse label="txtHeld" x={6}>
      <sprite name="spItem" left={-12} y={2} width={56} height={56} />
    </Purse>
  </node>
)

/** How many the player has of something that the stall takes. */
export class lanternFestival_carnival_exchange_prop_unit extends BaseComponent {
  /**
   * The count is read when the row is filled and written in full, so 7 becomes "x7". Filling the
   * row again is what brings it up to date.
   */
  initData(_index: number, { id }: { id: number }): void {
    this.picture('spItem', getRewardPath(id))
    this.write('txtHeld', `x${heldOf(id)}`)
  }
}
