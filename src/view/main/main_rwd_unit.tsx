import { Button, instantiate, scaleTo } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { getRewardPath } from '../../core/component/picture_paths'
import { Piece, pressable, Rich, squeeze } from '../../core/kit'
import { itemName } from '../../mgrs/code_base/items'
import { text } from '../../mgrs/code_base/say'
import type { ItemCount } from '../../mgrs/view_mgr/tips'
import { onDark } from '../../skin/on_dark'
import { zqx } from '../../zqx'

export const SPENT = 1001111
const GAINED = 1001112

/** What is gained lies on a festive page, what is spent on a dark note. */
const Line = ({ dark }: { dark: boolean }) => (
  <Piece
    is={dark ? 'tooltip' : 'gain'}
    width={dark ? 512 : 600}
    height={dark ? 76 : 88}
    use={pressable('didClickItem')}
  >
    <node width={464} height={64} y={dark ? 2 : 4}>
      <Rich name="rtGetOrCons" as="note" role="note" dark={dark} left={0} />
      <Piece is="glow" x={-118} width={96} height={96} hidden={dark} />
      <sprite name="spItem" x={-118} width={dark ? 52 : 64} height={dark ? 52 : 64} />
      <Rich name="rtItemName" as="rowTitle" size={26} dark={dark} anchor={[0, 0.5]} x={NAME_LEFT} />
      <Rich name="rtCount" as="rowTitle" dark={dark} right={0} />
    </node>
  </Piece>
)
const NAME_LEFT = -78
/** For the name and the count. */
const ROOM = 300

export const layout = <Line dark={false} />
const spentLayout = <Line dark />

/** Says in a line what was gained or spent; a tap tells more about it. */
export class main_rwd_unit extends BaseComponent {
  static make(consumed: boolean): main_rwd_unit {
    const node = instantiate({
      name: 'main_rwd_unit',
      layout: consumed ? spentLayout : layout,
      type: main_rwd_unit,
    })
    return node.getComponent(main_rwd_unit)!
  }

  private itemId = 0
  private consumed = false

  setData({ id = 0, count = 0 }: ItemCount, consumed = false): void {
    this.write('rtCount', `X${count}`)
    this.show(id, `<color=${zqx.CodeBase.getItemColorById(id)}>${itemName(id)}</color>`, consumed)
  }

  override initWidget(): void {
    // Over an open view it leaves the taps to what lies beneath.
    this.getComponent(Button)!.enabled = !zqx.ViewMgr.getShowUINum()
    if (this.consumed) return
    this.node.setScale(0.6)
    this.node.runAction(scaleTo(0.12, 1.1), scaleTo(0.08, 1))
  }

  /** An item with any text. */
  show(
    itemId: number | string,
    words: string,
    consumed: boolean,
    label = text(consumed ? SPENT : GAINED),
  ): void {
    this.itemId = Number(itemId)
    this.consumed = consumed
    this.picture('spItem', getRewardPath(itemId))
    this.write('rtGetOrCons', label)
    this.write('rtItemName', consumed ? onDark(words) : words)
    squeeze(this.part('rtItemName'), ROOM - this.part('rtCount').width)
  }

  didClickItem(): void {
    zqx.ViewMgr.showUI('common_itemTips_pop', null, 0, { itemData: { id: this.itemId } })
  }
}
