import { Label } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { getRewardPath } from '../../core/component/picture_paths'
import { Txt } from '../../core/kit'
import { heldOf } from '../../mgrs/code_base/items'
import { zqx } from '../../zqx'

export const layout = (
  <node width={148} height={48}>
    <sprite name="spIcon" width={44} height={44} left={0} centerY={0} />
    <Txt name="txtCount" as="label" left={50} centerY={0} />
  </node>
)

export interface CountedItem {
  id: number
  /** What the player holds, unless set. */
  count?: number
  /** Of the number's letters. */
  size?: number
}

/** The picture of an item with a number beside it. */
export class item_count_unit extends BaseComponent {
  initData(_index: number, entry: CountedItem): void {
    this.setData(entry)
  }

  setData({ id, count = heldOf(id), size = 24 }: CountedItem): void {
    const label = this.part('txtCount', Label)
    label.font = { ...label.font, size }
    label.string = zqx.CodeBase.formatNumToBig(count, 1)
    this.picture('spIcon', getRewardPath(id))
  }
}
