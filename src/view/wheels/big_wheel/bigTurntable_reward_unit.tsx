import { SpriteState } from '#engine'
import { Txt } from '../../../core/kit'
import type { ItemRow } from '../../../tables/rows/item'
import { zqx } from '../../../zqx'
import { ItemFace } from '../../item/item_face'
import { LitFace } from '../parts'

export const layout = (
  <LitFace click="didClickItem">
    <Txt name="txtShare" as="count" role="stressed" dark anchor={[0, 0.5]} x={-46} y={34} />
  </LitFace>
)

export const RECHARGE_RETURN = 'RECHARGERETURN'

/** Such a prize is a share of the pool, or of what is bought. */
const isShare = (item: ItemRow | undefined) =>
  ['GOLDRETURN', RECHARGE_RETURN].includes(item?.effecttype ?? '')

export interface WheelPrize {
  id: number
  count?: number
  /** Tells of a share, in place of the item's own view. */
  click(item: ItemRow): void
}

/** A prize on the big wheel. */
export class bigTurntable_reward_unit extends ItemFace<WheelPrize> {
  private item: ItemRow | undefined

  protected show({ id, count }: WheelPrize): void {
    const item = this.showItem(id)
    this.item = item
    this.shown('spChip', item?.type === 'CHIP')
    this.showCount(count && zqx.CodeBase.formatNumToBig(count, 0))
    this.write('txtShare', isShare(item) ? `${(item?.effectvalue?.[0] ?? 0) / 100}%` : '')
  }

  updteState(lit: boolean): void {
    this.shown('ndLight', lit)
  }

  setItemState(grey: boolean): void {
    this.spItem.setState(grey ? SpriteState.grey : SpriteState.normal)
    this.kzvBg.index = grey ? 0 : (this.item?.quality ?? 0)
  }

  didClickItem(): void {
    const { item, _data: prize } = this
    if (!item || !prize) return
    if (isShare(item)) return prize.click(item)
    zqx.NewStore.triggerDesignListener('bigTurnt_hideDes')
    zqx.CodeBase.openItemView(prize, true)
  }
}
