import { CellShade, Txt } from '../../../core/kit'
import { text } from '../../../mgrs/code_base/say'
import { Config } from '../../../tables'
import { openItem } from '../../common/open_ways'
import { type Prize, PrizeCell } from '../prize_list'

export const layout = PrizeCell.layout({
  children: (
    <CellShade name="ndLock" width={104} height={104} hidden>
      <Txt name="txtLock" as="count" dark />
    </CellShade>
  ),
})

const LEVEL = 1001811
const UNLOCKED = 1

interface CapsulePrize extends Prize {
  /** Above 1 it is locked until `openLevel`. */
  bool?: number
  openLevel?: number
}

/** A prize in a capsule machine's preview. */
export class gashapon_YL_item_unit extends PrizeCell<CapsulePrize> {
  protected override show(prize: CapsulePrize): void {
    super.show(prize)
    this.shown('ndLock', !!prize.bool && prize.bool !== UNLOCKED)
    this.write('txtLock', text(LEVEL, prize.openLevel ?? 0))
  }

  override didClickItem(): void {
    const id = this._data?.id ?? 0
    if (Config('item')?.[id]?.type === 'CARD') super.didClickItem()
    else openItem({ id })
  }
}
