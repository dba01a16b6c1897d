import { Button, RichText, Sprite } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { getRewardPath } from '../../core/component/picture_paths'
import { pressable, Rich, Strip } from '../../core/kit'
import { itemName } from '../../mgrs/code_base/items'
import { text } from '../../mgrs/code_base/say'
import type { ItemCount } from '../../mgrs/view_mgr/tips'
import { onDark } from '../../skin/on_dark'
import { zqx } from '../../zqx'

export const layout = (
  <Strip
    is="tooltip"
    gap={12}
    padding={{ left: 24, right: 28, top: 8, bottom: 12 }}
    use={pressable('didClickItem')}
  >
    <Rich name="rtGetOrCons" as="note" role="note" dark />
    <sprite name="spItem" width={56} height={56} />
    <Rich name="rtItemName" dark maxWidth={420} />
  </Strip>
)

const RIM = '192041'

/** Says in a line what was gained or spent; a tap tells more about it. */
export class main_rwd_unit extends BaseComponent {
  private readonly spItem = this.part('spItem', Sprite)
  private readonly rtItemName = this.part('rtItemName', RichText)
  private readonly rtGetOrCons = this.part('rtGetOrCons', RichText)
  private itemId = 0

  setData({ id = 0, count = 0 }: ItemCount, consumed = false): void {
    const { getItemColorById, setTxtOutLine } = zqx.CodeBase
    const name = `<color=${getItemColorById(id)}>${itemName(id)}</color>`
    this.show(id, `${setTxtOutLine(name, RIM)} X${count}`, text(consumed ? 1001111 : 1001112))
  }

  /** Over an open view it leaves the taps to what lies beneath. */
  override initWidget(): void {
    this.getComponent(Button)!.enabled = !zqx.ViewMgr.getShowUINum()
  }

  /** An item with any text. */
  show(itemId: number | string, text: string, label: string): void {
    this.itemId = Number(itemId)
    this.autoSetSprite(this.spItem, getRewardPath(itemId))
    this.rtItemName.string = onDark(text)
    this.rtGetOrCons.string = label
  }

  didClickItem(): void {
    zqx.ViewMgr.showUI('common_itemTips_pop', null, 0, { itemData: { id: this.itemId } })
  }
}
