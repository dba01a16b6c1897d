import { Choice } from '../../core/component/choice'
import { Pending } from '../../core/component/pending'
import { Footer, FullView, RoundBtn } from '../../core/kit'
import { askBattle } from '../../entity/ask_battle'
import { usesLeft } from '../../mgrs/code_base/counts'
import { isTooSoon, refuse } from '../../mgrs/code_base/say'
import type { Sent } from '../../mgrs/requests'
import { Proto_MAP } from '../../protocol'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'
import { type ArenaTab, arena_unit } from './arena_unit'
import { Attempts, ladder } from './contests'
import { STANDING_HEIGHT } from './standing/standing'

const [LADDER, DUEL, MASTERS] = [0, 1, 2]
const TABS: ArenaTab[] = [
  { name: 1002604, icon: 'icon-rank' },
  { name: 1002605, icon: 'icon-battle' },
  { name: 1002606, icon: 'cur-arena' },
  { name: 1002661, icon: 'icon-guild', isClose: true },
]
const [NOT_OPEN, NO_ATTEMPTS] = [1002662, 1003003]
const FOOT = 142

export const layout = (
  <FullView
    title={['竞技场', 'Arena', '투기장']}
    fields={{ closeUIBase: true }}
    beside={
      <node cover>
        <node name="ndUp" left={5} right={5} top={98} bottom={FOOT + STANDING_HEIGHT} />
        <node name="ndDown" left={16} right={16} bottom={FOOT} height={STANDING_HEIGHT} />
        <node name="ndMaster" left={16} right={16} top={108} bottom={FOOT - 4} />
        <RoundBtn
          name="btnRanks"
          icon="icon-rank"
          text={['我的名次', 'My ranks', '내 순위']}
          size={72}
          right={24}
          top={4}
          click="didClickRanks"
        />
        <Footer name="ndTabs">
          <row centerX={0} bottom={0}>
            {TABS.map((_, tab) => (
              <prefab is="arena_unit" name={`tab${tab}`} />
            ))}
          </row>
        </Footer>
      </node>
    }
  />
)

/** The ladder, the single duel and the master series, and the challenges of all three. */
export class arena_sys extends view_base {
  private readonly tabs = new Choice(
    TABS.map((_, tab) => this.part(`tab${tab}`, arena_unit)),
    { may: ({ isClose }) => this.admits(isClose), chosen: () => this.askForTab(), repeats: true },
  )
  private readonly opening = new Pending(this).shownAt(this.node)
  /** The parts of the tab that are on their way. */
  private coming: number[] = []

  override initWidget(): void {
    ladder.team = 0
    this.hearAnswers()
    this.hearChallenges()
    this.tabs.show(TABS)
    this.tabs.choose(LADDER)
  }

  didClickRanks(): void {
    zqx.Net.request(Proto_MAP.ZuvoArena.MsgGetRankMasterReq)
  }

  private admits(isClose = false): boolean {
    if (isClose) refuse(NOT_OPEN)
    return !isClose
  }

  private askForTab(): void {
    const { ZuvoArena } = Proto_MAP
    const tab = this.tabs.index
    this.shown('btnRanks', tab === MASTERS)
    if (tab === DUEL) this.opening.send(ZuvoArena.MsgGetSingleDataReq)
    else if (tab === MASTERS) this.opening.send(ZuvoArena.MsgGetMasterAllDataReq)
    else {
      this.opening.send(ZuvoArena.MsgGetLadderDataReq)
      zqx.Net.request(ZuvoArena.MsgGetWeeklyRewardDataReq)
    }
  }

  private hearAnswers(): void {
    const [up, down, master] = [this.part('ndUp'), this.part('ndDown'), this.part('ndMaster')]
    const redraw = (tab: number, add: () => number[]) => {
      if (tab !== this.tabs.index) return
      this.endAddUI(this.coming)
      for (const old of [up, down, master].flatMap(({ children }) => children)) old.destroy()
      this.coming = add()
    }
    this.addStateLister((data) => {
      redraw(LADDER, () => [
        this.addUI('arena_unit_ladder_up', null, 0, up, 0, data),
        this.addUI('arena_unit_ladder_down', null, 0, down, 0, data),
      ])
    }, 'MsgGetLadderDataRsp')
    this.addStateLister((data) => {
      redraw(DUEL, () => [
        this.addUI('arena_unit_challenge_up', null, 0, up, 0, data),
        this.addUI('arena_unit_challenge_down', null, 0, down, 0, data),
      ])
    }, 'MsgGetSingleDataRsp')
    this.addStateLister(
      (data) => redraw(MASTERS, () => [this.addUI('arena_master_up', null, 0, master, 0, data)]),
      'MsgGetMasterAllDataRsp',
    )
    this.addStateLister(
      (data) => zqx.ViewMgr.showUI('arena_challengeMaster_rank_pop', null, 0, data),
      'MsgGetRankMasterRsp',
    )
    for (const news of ['MsgBattleResultRsp', 'NetReconnected'] as const)
      this.addStateLister(() => this.askForTab(), news)
  }

  private hearChallenges(): void {
    const { MsgBattleLadderReq, MsgBattleSingleReq, MsgBattleMasterReq } = Proto_MAP.ZuvoArena
    const { MsgRefreshLadderBattleDataReq, MsgRefreshSingleBattleDataReq } = Proto_MAP.ZuvoArena
    const challenge = (attempts: number, send: () => Sent | undefined) => {
      if (usesLeft(attempts) <= 0) refuse(NO_ATTEMPTS)
      else if (!isTooSoon(MsgRefreshLadderBattleDataReq, MsgRefreshSingleBattleDataReq)) askBattle(send)
    }
    this.addStateLister((pos) => {
      const index = ladder.team + 1
      challenge(Attempts.ladder, () => zqx.Net.request(MsgBattleLadderReq, { pos, index }))
    }, 'arena_ladder_battle')
    this.addStateLister(
      (pos) => challenge(Attempts.duel, () => zqx.Net.request(MsgBattleSingleReq, { pos })),
      'arena_challenge_battle',
    )
    this.addStateLister(
      (target) => challenge(Attempts.master, () => zqx.Net.request(MsgBattleMasterReq, target)),
      'arena_master_battle',
    )
  }
}
