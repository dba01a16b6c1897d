import { type Caption, Chips } from '../../../core/kit'
import { Config } from '../../../tables'
import { PrizeList, PrizePop } from '../prize_list'
import { poolOf, prizesOf } from '../treasure'
import { NORMAL, type PoolChoice, type PoolType, poolTypeOf } from './pools'

export const layout = (
  <PrizePop title={['扭蛋预览', 'What’s inside', '캡슐 미리보기']} cell="gashapon_YL_item_unit">
    <Chips name="tabs" width={544} />
  </PrizePop>
)

const [ITEMS, CREATURES] = [1, 2]
const ITEMS_TAB: Caption = ['道具', 'Items', '아이템']
const CREATURES_TAB: Caption = ['精灵', 'Creatures', '정령']

/** What a capsule machine holds. */
export class gashapon_YL_sys extends PrizeList {
  private type: PoolType = NORMAL

  override initData(choice?: PoolChoice): void {
    this.type = poolTypeOf(choice)
  }

  override initWidget(): void {
    const tabs = [
      { text: ITEMS_TAB, open: () => this.clickProp() },
      { text: CREATURES_TAB, open: () => this.clickSpirt() },
    ].slice(this.prizes(ITEMS).length ? 0 : 1)
    this.part('tabs', Chips).show(tabs, (index) => tabs[index]?.open())
    tabs[0]?.open()
  }

  private prizes(kind: number) {
    const rows = poolOf(this.type).filter(({ rewardtype }) => rewardtype === kind)
    return prizesOf(rows.sort((a, b) => a.order - b.order)).filter(({ id }) => Config('item')?.[id])
  }

  clickProp(): void {
    this.showPrizes(this.prizes(ITEMS))
  }

  clickSpirt(): void {
    this.showPrizes(this.prizes(CREATURES))
  }
}
