/*
 * Draws a single reward in the fund's cells, with a shard mark, a count and a lock, and opens its
 * details on a tap. The lock comes with the data, so the cell does not look up the fund's state.
 */
import { CELL, CellFace, CellShade, Piece } from '../../core/kit'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { openSpecies } from '../common/open_ways'
import { ItemFace } from '../item/item_face'
import { showItemDetails } from './item_details'

export const layout = (
  <node width={CELL} height={CELL}>
    <CellFace click="didClickItem">
      <Piece name="spChip" is="mark-shard" x={-33} y={-33} hidden />
      <CellShade name="ndLock" opacity={60} hidden />
      <Piece name="spLock" is="lock" x={-28} y={28} scale={0.8} hidden />
    </CellFace>
  </node>
)

interface FundItem {
  id?: number
  count?: number | string
  /** Holds over a shortened `count`. */
  rawCount?: number
  lock?: boolean
}

/** A reward of the fund; a premium one is locked until the fund is activated. */
export class lanternFestivalFund_reward_item_unit extends ItemFace<FundItem> {
  protected show({ id, count, rawCount, lock }: FundItem): void {
    // A rawCount of 1200 beside a count of "1.2K" is used and formatted afresh. Text, zero and a
    // missing amount skip the formatting and reach showCount unchanged.
    const amount = rawCount ?? count
    this.shown('spChip', this.showItem(id)?.type === 'CHIP')
    this.showCount(amount && typeof amount === 'number' ? zqx.CodeBase.formatNumToBig(amount) : amount)
    this.shown('ndLock', lock)
    this.shown('spLock', lock)
  }

  /**
   * A shard leads to the creature named by the second entry of its effectvalue, not to the shard
   * itself. An id without a row in the item table opens nothing.
   */
  didClickItem(): void {
    const id = this._data?.id ?? 0
    const item = Config('item')?.[id]
    if (item?.type === 'CHIP') openSpecies(Number(item.effectvalue?.[1]))
    else showItemDetails(id)
  }
}
