import { BaseComponent } from '../../core/component/base_component'
import type { ListCell } from '../../core/component/list_slot'
import { Piece, PieceBtn, Txt } from '../../core/kit'
import { tell } from '../../mgrs/code_base/say'
import { zqx } from '../../zqx'
import type { CountPurchase } from './common_count_pop'

export const layout = (
  <Piece is="pill" width={320} height={48}>
    <Txt
      name="txtName"
      as="label"
      dark
      left={20}
      y={1}
      width={150}
      height={32}
      valign="center"
      overflow="shrink"
    />
    <Txt name="txtCount" as="count" dark right={56} y={1} />
    <PieceBtn name="ndAdd" is="plus" right={-20} y={1} scale={0.6} click="didClickAddCount" />
  </Piece>
)

const NOTHING_TO_BUY = 1002413
const COUNT = 2

export interface CountUnitRow
  extends Pick<CountPurchase, 'costId' | 'type' | 'topDesId' | 'maxNum' | 'oneBuy' | 'costType'> {
  id: number
  name: string
  showButton?: boolean
  /** Takes the tap over. */
  click?: () => void
}

/** How many uses of something are left today, and the way to more. */
export class common_count_unit extends BaseComponent implements ListCell {
  private row: CountUnitRow | undefined

  override initWidget(): void {
    this.follow(this.fill)
  }

  initData(_index: number, row: CountUnitRow): void {
    this.setData(row)
  }

  setData(row: CountUnitRow): void {
    this.row = row
    this.fill()
  }

  private fill(): void {
    if (!this.row) return
    const { id, name, showButton = true } = this.row
    this.write('txtName', name)
    this.write('txtCount', zqx.CodeBase.getNetCount(id))
    this.shown('ndAdd', showButton)
  }

  didClickAddCount(): void {
    if (!this.row) return
    const { id, click, costId = 1, type = 2, topDesId, maxNum, oneBuy, costType } = this.row
    if (click) return click()
    if (costType === COUNT && maxNum === 0) return tell(NOTHING_TO_BUY)
    const cost = zqx.CodeBase.getMoneyCount(id)
    const purchase: CountPurchase & { id: number } = {
      id,
      costId,
      type,
      cost,
      topDesId,
      maxNum,
      oneBuy,
      costType,
    }
    zqx.ViewMgr.showBuyCount(purchase)
  }
}
