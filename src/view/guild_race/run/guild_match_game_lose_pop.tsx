import { Pending } from '../../../core/component/pending'
import { Btn, CostBtn, costsOf } from '../../../core/kit'
import { Proto_MAP } from '../../../protocol'
import { zqx } from '../../../zqx'
import { offerMore } from '../../common/afford'
import { POINTS_PER_METRE } from '../race'
import { ResultLayout, RunResult } from './result'

declare module '../../../newStore' {
  interface DesignEvents {
    /** The fallen runner of the guild race gets up again. */
    su_match_revive_game: undefined
  }
}

export const layout = (
  <ResultLayout title={['跑不动了', 'Out of breath', '지쳐 버렸어요']} wash="night" hero="snail">
    <Btn text={['离开', 'Leave', '나가기']} width={208} click="clickOut" />
    <CostBtn name="btnRevive" text={['复活', 'Revive', '부활']} kind="gold" />
  </ResultLayout>
)

/** A row of `consume`, with a price for each revival. */
const PRICES = 46

/** The runner has fallen, and can be revived so often. */
export class guild_match_game_lose_pop extends RunResult {
  private readonly reviving = new Pending(this)
  private result = { again: 0, fraction: 0, maxScore: 0 }

  /** `again` counts the revivals so far; `fraction` is in metres. */
  override initData(result: { again: number; fraction: number; maxScore: number }): void {
    this.result = result
  }

  override initWidget(): void {
    const { again, fraction, maxScore } = this.result
    const price = costsOf(PRICES)[again]
    this.showScores(POINTS_PER_METRE * fraction, maxScore)
    this.shown('btnRevive', !!price)
    this.part('btnRevive', CostBtn).show(price, () => this.clickReviveGame(), offerMore)
    this.addStateLister(({ result }) => {
      if (!result) return
      this.close()
      zqx.NewStore.triggerDesignListener('su_match_revive_game')
    }, 'MsgRunReliveRsp')
  }

  override clickOut(): void {
    if (!this.reviving.holdsBack()) super.clickOut()
  }

  clickReviveGame(): void {
    this.reviving.ask(Proto_MAP.AllianceRun.MsgRunReliveReq)
  }
}
