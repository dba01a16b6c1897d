import { MOMENT } from '../../core/component/pending'
import {
  Btn,
  BtnFace,
  type Caption,
  Piece,
  PieceBtn,
  Purse,
  Rewards,
  RoundBtn,
  Strip,
  TimeLeft,
  Txt,
  worded,
} from '../../core/kit'
import { battleAnswered, isBattleUnderWay } from '../../entity/ask_battle'
import { HOME_SCENE } from '../../global'
import { text } from '../../mgrs/code_base/say'
import {
  cityData,
  cityFloor,
  fightsLeft,
  SEASON_OVER,
  seasonTimeLeft,
} from '../../mgrs/code_base/underground'
import { Proto_MAP } from '../../protocol'
import { TaskStatus } from '../../rules/treasure_hunt'
import { textColor } from '../../skin/look'
import type { PieceName } from '../../skin/piece'
import { zqx } from '../../zqx'
import { openRules } from '../common/open_rules'
import { view_base } from '../view_base'
import { AutoRun } from './auto_run'
import { TreasureGauge } from './treasure_gauge'
import { Way } from './ways'
import { claimLeftovers } from './wheel/claim'

const [FLOOR, PROGRESS, SEASON, TRIES, YIELD, TIME_LEFT] = [
  1002690, 1002691, 1002692, 1002693, 1002718, 1002075,
]
const [START, STOP] = [1003240, 1003241]
const [HEADING, RULES] = [1002695, 1002696]
const [DIAMONDS, COINS] = [1, 2]

const to = (way: number) => ['didClickWay', String(way)] as const
const door = (icon: PieceName, name: Caption, way: number) => (
  <RoundBtn icon={icon} text={name} click={to(way)} />
)

export const layout = (
  <node cover fields={{ winFull: true }}>
    <row right={16} top={16} gap={24}>
      <Purse is="cur-diamond" currency={DIAMONDS} click={to(Way.recharge)} />
      <Purse is="cur-coin" currency={COINS} click={to(Way.shop)} />
    </row>
    <Piece is="ribbon" top={78} centerX={0} width={340}>
      <Txt name="txtFloor" as="popupTitle" dark y={8} />
    </Piece>
    <Strip is="pill" left={16} top={16} height={44} padding={{ left: 18, right: 18 }}>
      <Txt name="txtProgress" as="label" dark />
    </Strip>
    <column left={14} top={96} gap={10}>
      {door('icon-rank', ['排行', 'Ranking', '랭킹'], Way.ranking)}
      {door('stat-attack', ['加成', 'Bonus', '보너스'], Way.bonus)}
      {door('icon-creature', ['精灵', 'Creatures', '정령'], Way.creatures)}
    </column>
    <column right={14} top={96} gap={10}>
      <RoundBtn name="btnLeave" icon="icon-city" text={['离开', 'Leave', '나가기']} click="didClickClose" />
      <RoundBtn icon="icon-map" text={['寻宝', 'Treasure', '보물찾기']} click={to(Way.treasure)}>
        <Piece name="ndFinds" is="dot" right={0} top={0} hidden />
      </RoundBtn>
      <RoundBtn icon="icon-gift" text={['转盘', 'Wheel', '룰렛']} click={to(Way.wheel)}>
        <Piece name="ndDraws" is="dot" right={0} top={0} hidden />
      </RoundBtn>
    </column>
    <TimeLeft name="time" centerX={0} bottom={320} />
    <Piece is="card" width={688} height={296} bottom={16} centerX={0} use={{ type: 'block' }}>
      <Txt name="txtSeason" as="label" left={28} top={24} width={560} height={34} overflow="shrink" />
      <PieceBtn name="btnHelp" is="help" scale={0.8} right={12} top={6} click="didClickDescribe" />
      <Piece is="inset" left={20} right={20} top={76} height={68}>
        <TreasureGauge left={14} right={190} centerY={0} />
        <Txt name="txtYield" as="label" right={14} centerY={0} width={166} align="center" overflow="shrink" />
      </Piece>
      <Txt text={['本层奖励', 'Floor rewards', '층 보상']} as="note" role="note" left={28} top={152} />
      <Rewards name="rewards" size={84} left={24} top={184} width={330} />
      <Txt name="txtTries" as="label" right={36} top={150} />
      <Btn name="btnAuto" kind="gold" text={START} width={300} right={22} top={188} click="didClickAuto" />
      <Piece name="ndHint" is="inset" width={300} height={80} right={22} top={186} hidden>
        <Txt
          name="txtHint"
          as="note"
          width={276}
          height={64}
          align="center"
          valign="center"
          overflow="shrink"
        />
      </Piece>
    </Piece>
  </node>
)

const WALK_IN = [
  '走向怪物即可开战',
  'Walk up to the monster to fight it',
  '몬스터에게 다가가 싸우세요',
] as const

/** Lies over the floors of the underground city. */
export class undergroundCity_sys extends view_base {
  private readonly run = new AutoRun(this, () => this.showButton())
  /** A settlement that the wheel has held back may follow it. */
  private rewardPending = false
  private rewardAsked = false

  override initWidget(): void {
    this.follow(this.draw)
    this.follow(this.showTries)
    this.follow(this.showDraws)
    this.addStateLister(() => this.hearResult(), 'MsgBattleResRsp')
    this.addStateLister(() => this.afterFight(), 'closeGameOver')
    this.addStateLister(() => this.settle(), 'MsgSendRwdByPlayerRsp')
    this.addStateLister(() => this.afterWheel(), 'get_Reward')
    claimLeftovers(this)
    this.nowAndAt(this.askForReward, 'MsgGetDungeonsInfoRsp')
    this.follow(this.showFinds)
    // A login doesn't bring the tasks.
    this.nowAndAt(() => zqx.Net.request(Proto_MAP.Dungeons.MsgGetTasksInfoReq), 'NetReconnected')
  }

  /** Once for each visit, as soon as the server has told the floor. */
  private askForReward(): void {
    const { passId, seasonReward } = cityData()
    if (this.rewardAsked || !passId) return
    this.rewardAsked = true
    if (seasonReward) zqx.Net.request(Proto_MAP.Dungeons.MsgSendRwdByPlayerReq)
  }

  didClickAuto(): void {
    this.run.toggle()
  }

  didClickWay(_event: unknown, way: string): void {
    zqx.CodeBase.openDesignatedUI(Number(way))
  }

  didClickDescribe(): void {
    openRules(HEADING, RULES)
  }

  /** The view goes with its scene. */
  didClickClose(): void {
    zqx.NewStore.triggerDesignListener('stopRun')
    zqx.SceneMgr.enterScene(HOME_SCENE)
  }

  /** The fight may be decided without a battle, or before it is shown. */
  private hearResult(): void {
    if (!battleAnswered()) return
    this.delayFunction(() => isBattleUnderWay() || this.afterFight(), MOMENT)
  }

  private afterFight(): void {
    this.run.afterFight()
    this.rewardPending = true
    if (cityData().isPopView) zqx.CodeBase.openDesignatedUI(Way.wheel, { isGetNum: true })
  }

  private afterWheel(): void {
    if (!this.rewardPending || !cityData().endRewardId) return
    this.rewardPending = false
    this.settle()
  }

  private settle(): void {
    if (cityData().endRewardId && !zqx.ViewMgr.isUIShow('undergroundCity_fateWheel_pop'))
      zqx.CodeBase.openDesignatedUI(Way.settlement)
  }

  private draw(): void {
    const { getYMDByTimeString: dateOf, getSecondTByTimeString } = zqx.CodeBase
    const { passId = 1, percent = 0, season = 0, seasonStartTime, seasonEndTime } = cityData()
    this.write('txtFloor', text(FLOOR, passId))
    this.write('txtProgress', text(PROGRESS, percent > 0 ? percent.toFixed(1) : 0))
    this.write('txtSeason', `${text(SEASON, season)}${dateOf(seasonStartTime)}-${dateOf(seasonEndTime)}`)
    this.write('txtYield', text(YIELD, cityFloor()?.treasure ?? 0))
    this.part('rewards', Rewards).show(cityFloor()?.reward)
    this.part('time', TimeLeft).until(seasonEndTime, {
      text: TIME_LEFT,
      format: (seconds) => getSecondTByTimeString(seconds, false),
      over: SEASON_OVER,
      onEnd: () => this.showButton(),
    })
    this.showButton()
  }

  private showTries(): void {
    const left = fightsLeft()
    this.write('txtTries', text(TRIES, left))
    this.part('txtTries').color = textColor.onPage[left > 0 ? 'enough' : 'short']
  }

  private showDraws(): void {
    this.shown('ndDraws', (cityData().fateCount ?? 0) > 0)
  }

  private showFinds(): void {
    this.shown('ndFinds', cityData().task?.some(({ status }) => status === TaskStatus.finished) ?? false)
  }

  private showButton(): void {
    const isOn = seasonTimeLeft() > 0
    const offered = isOn && cityData().passId !== 1
    this.shown('btnAuto', offered)
    this.shown('ndHint', !offered)
    this.write('txtHint', worded(isOn ? WALK_IN : SEASON_OVER))
    this.part('btnAuto', BtnFace).show(this.run.on ? 'red' : 'gold', this.run.on ? STOP : START)
  }
}
