import { Label } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import type { ListCell } from '../../core/component/list_slot'
import { Btn, ItemCell, Piece, Txt } from '../../core/kit'
import { itemName } from '../../mgrs/code_base/items'
import { text } from '../../mgrs/code_base/say'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { common_itemicon_unit } from './common_itemicon_unit'
import { colorName } from './item_face'

const USE = 1001649

export const layout = (
  <Piece is="row" width={552} height={128}>
    <ItemCell name="ndItem" left={14} y={3} scale={0.85} />
    <column left={120} y={3} width={256} align="start" gap={2}>
      <Txt name="txtName" as="rowTitle" width={256} height={36} overflow="shrink" />
      <Txt name="txtDes" as="note" role="note" width={256} height={28} overflow="shrink" />
    </column>
    <Btn as="small" text={USE} width={140} right={18} y={3} click="didClickUse" />
  </Piece>
)

const YIELD = 1001969

/** An entry of the bag that can be given for what the player needs. */
export interface ExchangeRow {
  id: number
  /** Held. */
  count: number
  needStone: number
  /** Still missing of it. */
  needCount: number
  /** Asks for the exchange; `choice` counts from 1 in what the item offers. */
  use(count: number, choice: number): void
}

/** Offers to use as many of an exchange item as it takes. */
export class common_exchange_unit extends BaseComponent implements ListCell {
  private row: ExchangeRow | undefined

  initData(_index: number, row: ExchangeRow): void {
    this.row = row
    const { id, count } = row
    const txtName = this.part('txtName', Label)
    this.part('ndItem', common_itemicon_unit).setData({ id, count })
    txtName.string = itemName(id)
    colorName(txtName, Config('item')?.[id]?.quality)
    this.write('txtDes', text(YIELD, yieldOf(id)))
  }

  didClickUse(): void {
    if (!this.row) return
    const { id, count: held, needStone, needCount } = this.row
    const count = Math.min(held, Math.ceil(needCount / yieldOf(id)))
    this.row.use(count, offers(id).findIndex((each) => each.id === needStone) + 1)
  }
}

/** What the player can choose from when he uses the item. */
export const offers = (id: number) => zqx.CodeBase.getRewardItemData(id, false)

const yieldOf = (id: number) => Number(Config('item')?.[id]?.affect) || 1
