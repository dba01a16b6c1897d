import { Choice } from '../../../core/component/choice'
import { ChipTabs } from '../../../core/kit'
import { zqx } from '../../../zqx'
import { PrizeList, PrizePop } from '../prize_list'
import { superTwistedEgg_btn_unit } from './superTwistedEgg_btn_unit'
import { prizeRows } from './twisted_egg'

const TABS = [1004051, 1004052, 1004053]

export const layout = (
  <PrizePop>
    <ChipTabs name="tab" cell="superTwistedEgg_btn_unit" count={TABS.length} width={544} />
  </PrizePop>
)

/** What each of the twisted eggs holds. */
export class superTwistedEgg_reward_sys extends PrizeList {
  private readonly tabs = new Choice(
    TABS.map((_, egg) => this.part(`tab${egg}`, superTwistedEgg_btn_unit)),
    { chosen: (_, egg) => this.showEgg(egg) },
  )

  override initWidget(): void {
    this.tabs.show(TABS.map((text) => ({ text })))
    this.tabs.choose(0)
  }

  private showEgg(egg: number): void {
    const rows = prizeRows().filter(({ cond }) => Number(cond[1]) === egg + 1)
    this.showPrizes(rows.flatMap(({ reward }) => reward.slice(0, 1)))
    zqx.NewStore.triggerDesignListener('superEgg_updateSelect', egg)
  }
}
