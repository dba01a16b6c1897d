import type { Content, NodeRecord } from '#engine'
import { BaseComponent } from '../../../core/component/base_component'
import { Pending } from '../../../core/component/pending'
import { amountsOf, CountLine, List, Piece, PieceBtn, TimeLeft, Txt } from '../../../core/kit'
import { roleData } from '../../../mgrs/code_base/role'
import { refuse, text } from '../../../mgrs/code_base/say'
import type { Sent } from '../../../mgrs/requests'
import type { ZuvoArena } from '../../../protocol'
import { Config } from '../../../tables'
import { zqx } from '../../../zqx'
import { powerText } from '../contests'
import { arena_unit_ladder_down_unit } from './arena_unit_ladder_down_unit'

type Reply = ZuvoArena.MsgGetLadderDataRsp | ZuvoArena.MsgGetSingleDataRsp

export const STANDING_HEIGHT = 540
/** What is left under the own card. */
const TEAM_HEIGHT = 316

const [MY_RANK, WINS, STREAK, POINTS] = [1002610, 1002611, 1002612, 1002613]
const [REFRESH, TOO_EARLY] = [1002623, 1003235]
const LINE = { height: 34, valign: 'center', overflow: 'shrink' } as const

export const StandingLayout = ({ children }: { children: Content }): NodeRecord => (
  <node cover>
    <CountLine name="attempts" left={0} top={10} />
    <TimeLeft name="refreshTime" right={58} top={12} />
    <PieceBtn name="btnRefresh" is="refresh" scale={0.84} right={-8} top={-2} click="didClickChangeFunc" />
    <Piece is="row-on" left={0} right={0} top={72} height={148}>
      <Piece is="icon-rank" left={18} top={14} />
      <Txt name="txtRank" as="number" left={94} top={12} width={240} {...LINE} />
      <row left={94} top={48} gap={12}>
        <Txt name="txtName" as="mapName" role="stressed" />
        <Txt name="txtPower" as="mapName" />
      </row>
      <row right={24} top={14} gap={20}>
        <Txt name="txtWins" as="label" />
        <Txt name="txtStreak" as="label" />
      </row>
      <Txt name="txtPoints" as="label" right={24} top={47} />
      <Piece is="inset" left={14} right={14} bottom={16} height={48}>
        <Txt text={['排名奖励', 'Rank reward', '순위 보상']} as="mapName" left={18} centerY={0} />
        <List
          name="rewards"
          cell="arena_unit_ladder_down_unit"
          direction="horizontal"
          gap={4}
          left={180}
          right={8}
          centerY={0}
          height={44}
        />
      </Piece>
    </Piece>
    <node left={0} right={0} bottom={0} height={TEAM_HEIGHT}>
      {children}
    </node>
  </node>
)

/** The lower half of a tab: attempts, the wait for new opponents, the own place and what it earns. */
export abstract class Standing<Data extends Reply> extends BaseComponent {
  protected abstract readonly attempts: number
  /** Of its rows in `arearank`. */
  protected abstract readonly type: number
  protected data!: Data
  private readonly refreshing = new Pending(this)

  protected abstract power(): number | undefined
  protected abstract askForOpponents(): Sent | undefined

  initData(data: Data): void {
    this.data = data
  }

  override initWidget(): void {
    this.part('attempts', CountLine).show(this.attempts, () => this.didAddCountFunc())
    this.part('refreshTime', TimeLeft).until(this.data.refreshTime, {
      format: zqx.CodeBase.getOne1LimiTime,
      over: REFRESH,
    })
    this.follow(this.drawOwn)
  }

  didClickChangeFunc(): void {
    if (zqx.CodeBase.getCountDownByTimeStamp(this.data.refreshTime)) refuse(TOO_EARLY)
    else if (this.refreshing.begin()) this.refreshing.guard(this.askForOpponents())
  }

  didAddCountFunc(): void {
    zqx.ViewMgr.showUI('common_count_sys', null, 0, { id: this.attempts, type: 1 })
  }

  private drawOwn(): void {
    const { rank, winCount, lineWinCount } = this.data
    const { name, zuvoarenapoint = 0 } = roleData()
    const band = Object.values(Config('arearank') ?? {}).find(
      ({ type, rank: [from, to] }) => type === this.type && from <= rank && rank <= to,
    )
    this.write('txtName', name)
    this.write('txtRank', text(MY_RANK, rank))
    this.write('txtPower', powerText(this.power()))
    this.write('txtWins', text(WINS, winCount))
    this.write('txtStreak', text(STREAK, lineWinCount))
    this.write('txtPoints', text(POINTS, zuvoarenapoint))
    this.list('rewards', arena_unit_ladder_down_unit).showItem(amountsOf(band?.reward))
  }
}
