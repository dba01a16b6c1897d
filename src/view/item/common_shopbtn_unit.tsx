import { looks, SpriteList } from '../../core/component/sprite_list'
import { CardTab } from '../../core/kit'
import { common_btn_base, type RowButton } from '../common/common_btn_base'

const PICTURES = ['shop', 'gift', 'bag', 'guild', 'event', 'rank'].map((name) => `skin/icon-${name}`)

export const layout = (
  <node width={160} height={76}>
    <CardTab click="didClickThisBtn" />
    <sprite name="spIconBtn" y={-2} width={52} height={52} use={looks(...PICTURES)} />
  </node>
)

/** A tab with a picture for a name, by its place. */
export class common_shopbtn_unit extends common_btn_base {
  protected override draw({ endTime, viewId }: RowButton): void {
    this.part('spIconBtn', SpriteList).index = this.index
    super.draw({ endTime, viewId })
  }
}
