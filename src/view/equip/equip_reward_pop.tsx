import { Label } from '#engine'
import { Btn, Celebration, Moment, Txt } from '../../core/kit'
import { itemName } from '../../mgrs/code_base/items'
import { Config } from '../../tables'
import { common_item_unit } from '../item/common_item_unit'
import { colorName } from '../item/item_face'
import { turnLight } from '../item/turning_light'
import { view_base } from '../view_base'

export const layout = (
  <Celebration
    title={['熔炼所得', 'From the fire!', '불 속에서 나온 것']}
    foot={<Btn as="wide" text={['确定', 'OK', '확인']} kind="gold" click="didClickClose" />}
  >
    <node height={160}>
      <prefab is="common_item_unit" name="ndItem" scale={1.25} />
    </node>
    <Txt name="txtName" as="number" />
  </Celebration>
)

interface Gain {
  item: { id: number; count: number }
  /** Hears the button, but not a tap outside. */
  close?: () => void
}

/** Presents something other than gear that smelting has given. */
export class equip_reward_pop extends view_base {
  private gain!: Gain

  override initData(gain: Gain): void {
    this.gain = gain
  }

  override initWidget(): void {
    const { item } = this.gain
    turnLight(this.part('ndLight'))
    this.part('moment', Moment).showThing(item.id)
    this.part('ndItem', common_item_unit).setData({ item, count: `X${item.count}` })
    this.write('txtName', itemName(item.id))
    colorName(this.part('txtName', Label), Config('item')?.[item.id]?.quality)
  }

  didClickClose(): void {
    this.close()
    this.gain.close?.()
  }
}
