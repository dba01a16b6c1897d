/*
 * Turns server messages into a chain of popups through listeners on the owner. A search reply
 * opens or closes the search popup, and a found opponent leads to the preview after a short delay.
 * The battle reply is only stored; when the battle's view closes, it is joined with the record
 * saved at the preview and shown as the result.
 */
import type { BaseComponent } from '../../../core/component/base_component'
import { globals } from '../../../global'
import { refuse } from '../../../mgrs/code_base/say'
import { type Brannocks, Proto_MAP } from '../../../protocol'
import { zqx } from '../../../zqx'
import { trialRecord } from '../trial'

const TRIAL_BATTLE = 19
const [NOBODY, SEARCHING, FOUND] = [0, 1, 2]
const NO_OPPONENT = 1003646
const SUSPENSE = 3

/** Leads from the server's search over the preview to the result, for as long as its owner lives. */
export class Matchmaking {
  searching = false
  /** The own record when the preview opened. */
  private before: Brannocks.RankRecord | undefined
  /** Held until the battle's view has closed. */
  private outcome: Brannocks.MsgBrannocksBattleRsp | undefined

  constructor(
    private readonly owner: BaseComponent,
    private readonly fought: () => void,
  ) {
    owner.addStateLister((reply) => this.hearSearch(reply), 'MsgBrannocksMateRsp')
    owner.addStateLister((reply) => {
      this.outcome = reply
    }, 'MsgBrannocksBattleRsp')
    // Anything but a literal true counts as a loss.
    owner.addStateLister((won) => this.showResult(won === true), 'closeGameOver')
    owner.addStateLister(() => this.searchOn(), 'NetReconnected')
  }

  /** The server may have given up on a player who was gone. */
  private searchOn(): void {
    // The open search popup is the sign that a search is still wanted after reconnecting.
    if (!zqx.ViewMgr.isUIShow('brannockTrial_look_enemy_pop')) return
    // This drops all of the owner's delayed functions, a waiting preview included, so the new
    // reply decides what comes next.
    this.owner.clearAllDelayFunc()
    zqx.Net.request(Proto_MAP.Brannocks.MsgBrannocksMateReq)
  }

  private hearSearch(reply: Brannocks.MsgBrannocksMateRsp): void {
    const { status } = reply
    if (status === NOBODY) {
      this.searching = false
      zqx.ViewMgr.closeUI('brannockTrial_look_enemy_pop')
      refuse(NO_OPPONENT)
    }
    // A reply of FOUND with no SEARCHING before it still opens the popup, so the player sees the
    // search during the delay.
    if (status === SEARCHING || (status === FOUND && !this.searching)) {
      this.searching = true
      zqx.ViewMgr.showUI('brannockTrial_look_enemy_pop', null, 0, reply)
    }
    if (status !== FOUND) return
    this.before = undefined
    // A second FOUND restarts the 3 seconds instead of opening two previews.
    this.owner.clearAllDelayFunc()
    this.owner.delayFunction(() => this.showPreview(reply), SUSPENSE)
  }

  private showPreview(other: Brannocks.MsgBrannocksMateRsp): void {
    // Taken before the battle, so that the result can compare the old tier with the new one.
    this.before = trialRecord().self
    zqx.ViewMgr.closeUI('brannockTrial_look_enemy_pop')
    zqx.ViewMgr.showUI('brannockTrial_fight_pop', null, 0, { own: this.before, other })
  }

  private showResult(result: boolean): void {
    const { outcome, before } = this
    if (!outcome || globals.passType !== TRIAL_BATTLE) return
    // Each outcome is used up once; a further closeGameOver without a new battle reply shows
    // nothing.
    this.outcome = undefined
    const battle = { old: before, new: outcome.self, reward: outcome.rwdList, result }
    zqx.ViewMgr.showUI('brannockTrial_result_pop', null, 0, battle)
    this.fought()
  }
}
