import { Choice } from '../../core/component/choice'
import { Btn, List, Pop, Txt } from '../../core/kit'
import { refuse } from '../../mgrs/code_base/say'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'
import { type Ground, SHORT, shortageOf } from './grounds'
import { hunting_choiceItem_unit } from './hunting_choiceItem_unit'

declare module '../../newStore' {
  interface DesignEvents {
    /** An automatic run for that creature was asked for. */
    hunting_change: number
  }
}

export const layout = (
  <Pop width={688} gap={20} title={['自动寻找', 'Auto search', '자동 탐색']}>
    <Txt
      text={[
        '选择一只精灵。会一直寻找到它出现为止，每次都照常收费。',
        'Pick a creature, and the search goes on until it shows up. Each try costs as usual.',
        '정령을 고르면 나타날 때까지 계속 찾습니다. 매번 비용이 듭니다.',
      ]}
      as="label"
      role="note"
      width={584}
      align="center"
      overflow="resizeHeight"
    />
    <List
      name="pool"
      cell="hunting_choiceItem_unit"
      columns={4}
      gap={8}
      width={600}
      height={172}
      maxLength={532}
    />
    <Btn text={['开始', 'Start', '시작']} kind="gold" click="didClickSure" />
  </Pop>
)

export interface AutoSearch {
  item: Ground
  /** The tickets of a reroll, and the gold that can stand in for them. */
  cost: number
  costId: number
  costGold: number
  /** What the first reroll is paid with. */
  curCostId: number
}

const PICK_ONE = 1002150

/** Chooses the creature that an automatic run looks for, and asks for the run's first reroll. */
export class hunting_oneCollection_pop extends view_base {
  private readonly pool = new Choice(this.list('pool', hunting_choiceItem_unit), { chosen() {} })
  private search!: AutoSearch

  override initData(search: AutoSearch): void {
    this.search = search
  }

  override initWidget(): void {
    this.pool.show(this.search.item.cardList)
  }

  didClickSure(): void {
    const { item, cost, costId, costGold, curCostId } = this.search
    const wanted = this.pool.entry
    if (!wanted) return refuse(PICK_ONE)
    const price = { tickets: { id: costId, count: cost }, gold: { id: curCostId, count: costGold } }
    const short = shortageOf(item.idx, price, curCostId)
    if (short === 'tickets') return refuse(SHORT.tickets)
    if (short) zqx.ViewMgr.showGoldView(SHORT.gold)
    else zqx.NewStore.triggerDesignListener('hunting_change', wanted)
    this.close()
  }
}
