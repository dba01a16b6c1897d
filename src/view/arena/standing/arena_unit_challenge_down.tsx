import { MOMENT } from '../../../core/component/pending'
import { Btn, CreatureCell, factsOf, Piece, StatGrid, spoken, Txt } from '../../../core/kit'
import { creatureOf } from '../../../mgrs/code_base/creatures'
import { text } from '../../../mgrs/code_base/say'
import type { Sent } from '../../../mgrs/requests'
import { Proto_MAP, type ZuvoArena } from '../../../protocol'
import { zqx } from '../../../zqx'
import { Attempts, DUEL_TEAM, duelTeam, LINEUP } from '../contests'
import { basicStats } from '../deploy/basic_stats'
import { Standing, StandingLayout } from './standing'

export const layout = (
  <StandingLayout>
    <Piece is="card" cover>
      <CreatureCell name="duellist" size={92} left={20} top={14} />
      <Txt name="txtDuellist" as="rowTitle" left={128} top={22} />
      <Txt
        text={['一对一的较量', 'One creature against one', '일대일 승부']}
        as="note"
        role="note"
        left={128}
        top={62}
      />
      <Btn
        name="btnDeploy"
        text={['上阵', 'Deploy', '배치']}
        kind="gold"
        as="small"
        width={176}
        right={20}
        top={26}
        click="didClickOpenElvesFunc"
      />
      <StatGrid name="stats" left={16} right={16} bottom={18} />
    </Piece>
  </StandingLayout>
)

const NOBODY = ['还没有精灵上阵', 'No creature yet', '배치된 정령 없음'] as const

/** The player's standing in the single duel, and the creature that fights it. */
export class arena_unit_challenge_down extends Standing<ZuvoArena.MsgGetSingleDataRsp> {
  protected readonly attempts = Attempts.duel
  protected readonly type = 2

  override initWidget(): void {
    super.initWidget()
    this.follow(this.drawDuellist)
    // If the new power has been told by then, the call has gone with this page: another has taken its place.
    const ask = () => zqx.Net.request(Proto_MAP.ZuvoArena.MsgGetSingleDataReq)
    this.addStateLister(({ team }) => {
      if (team?.teamType === DUEL_TEAM) this.scheduleOnce(ask, MOMENT)
    }, 'MsgUpdateOneCardDataRsp')
  }

  didClickOpenElvesFunc(): void {
    zqx.ViewMgr.showUI('arena_doubtful_sys', null, 0, { type: 0, oldList: duelTeam(), title: text(LINEUP) })
  }

  protected power() {
    return this.data.playerBattlePower
  }

  protected askForOpponents(): Sent | undefined {
    return zqx.Net.request(Proto_MAP.ZuvoArena.MsgRefreshSingleBattleDataReq)
  }

  private drawDuellist(): void {
    const [member] = duelTeam()
    const duellist = creatureOf(member?.uid) ?? member
    this.part('duellist', CreatureCell).show(duellist, {
      plus: true,
      tap: () => this.didClickOpenElvesFunc(),
    })
    this.write('txtDuellist', factsOf(duellist)?.name ?? spoken(NOBODY))
    this.part('stats', StatGrid).show(basicStats(duellist))
  }
}
