import { BaseComponent } from '../../../core/component/base_component'
import type { BaseType } from '../../../protocol'
import { zqx } from '../../../zqx'
import { revealRewards } from '../draw_lock'
import { type PoolType, SENIOR } from './pools'

const ANSWERS = ['MsgDrawInfoRsp', 'MsgSeniorDrawInfoRsp'] as const
const answerOf = (type: PoolType) => ANSWERS[type === SENIOR ? 1 : 0]

/** Presents what was drawn to a player who left the machine before the answer. */
export class LateDraw extends BaseComponent {
  private readonly awaited = new Set<string>()
  /** What the machine hears that was opened last. */
  private heardAtMachine: string | undefined

  override initWidget(): void {
    for (const answer of ANSWERS) this.addStateLister(({ rwdList }) => this.show(answer, rwdList), answer)
  }

  opened(type: PoolType): void {
    this.heardAtMachine = answerOf(type)
  }

  await(type: PoolType): void {
    this.awaited.add(answerOf(type))
  }

  private show(answer: string, rewards: readonly BaseType.RewardData[]): void {
    if (!rewards.length || !this.awaited.delete(answer)) return
    // Back at such a machine it comes out there.
    if (answer !== this.heardAtMachine || !zqx.ViewMgr.isUIShow('gashapon_next_sys')) revealRewards(rewards)
  }
}
