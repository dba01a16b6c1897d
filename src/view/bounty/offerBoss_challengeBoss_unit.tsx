import { ProgressBar } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { Pending } from '../../core/component/pending'
import {
  amountsOf,
  Bar,
  Btn,
  CostBtn,
  Piece,
  PieceBtn,
  painted,
  Rewards,
  RoundBtn,
  Stage,
  Stars,
  TimeLeft,
  Txt,
} from '../../core/kit'
import { isBattleUnderWay } from '../../entity/ask_battle'
import { globals } from '../../global'
import { isBoughtUp } from '../../mgrs/code_base/counts'
import { isTooSoon, refuse, text } from '../../mgrs/code_base/say'
import { Proto_MAP } from '../../protocol'
import { Config } from '../../tables'
import { configNumber } from '../../tables/config_value'
import { warnOnce } from '../../tables/warn_once'
import { zqx } from '../../zqx'
import { Attempt } from '../common/bicycleRace_buyBattleNum_pop'
import { openItem } from '../common/open_ways'
import { bountyData, bountyEnd, hasRewardReady, isOver, OVER } from './bounty'

const LINE = { as: 'label', height: 32, align: 'center', valign: 'center', overflow: 'shrink' } as const

export const layout = (
  <node width={624} height={800}>
    <Stage name="stage" land="dusk" width={624} height={480} top={0}>
      <Stars name="rating" size={30} plain right={20} top={22} />
      <RoundBtn
        name="btnRewards"
        icon="icon-gift"
        text={['奖励', 'Rewards', '보상']}
        size={80}
        click="clickRew"
        right={26}
        bottom={70}
      >
        <Piece name="ndRed" is="dot" right={-6} top={-6} hidden />
      </RoundBtn>
      <Bar name="health" is="bar-red" value={1} left={28} right={28} bottom={26}>
        <Txt name="txtHealth" as="barNumber" dark y={1} />
      </Bar>
    </Stage>
    <TimeLeft name="time" bare="page" left={4} top={478} />
    <node width={624} height={116} top={528} use={painted('inset')}>
      <Txt
        text={['每场奖励', 'Each fight earns', '전투 보상']}
        as="label"
        left={18}
        centerY={0}
        width={130}
        height={72}
        valign="center"
        overflow="shrink"
      />
      <Rewards name="rewards" size={88} left={160} right={16} centerY={0} />
    </node>
    <column left={0} bottom={0} gap={4}>
      <row height={60}>
        <Txt name="txtRefresh" {...LINE} role="note" width={300} />
      </row>
      <CostBtn name="btnRefresh" text={['换一个', 'New boss', '보스 교체']} width={312} />
    </column>
    <column right={0} bottom={0} gap={4}>
      <row height={60} gap={-8}>
        <Txt name="txtAttempts" {...LINE} width={210} />
        <PieceBtn name="btnMore" is="plus" click="clickAddNum" height={60} scale={0.8} />
      </row>
      <Btn text={['挑战', 'Fight', '도전']} kind="gold" width={296} click="clickBattle" />
    </column>
  </node>
)

const [FIGHTS, REFRESHES] = [53, 54]
const REFRESH_PRICE = 10410
const [DIAMONDS, POINTS] = [1, 8811]
const [BUY_ATTEMPT_WAY, REWARDS_WAY] = [237, 279]
const FULL_HEALTH = 10000
const [FREE_NOW, FREE_IN, ATTEMPTS, MY_POINTS] = [1003888, 1003898, 1002720, 1003081]
const [NO_ATTEMPTS, SOLD_OUT] = [1002333, 1003404]

const secondsUntilFree = () =>
  Math.max(0, (zqx.CodeBase.getOneTypeCount(REFRESHES)?.nextcount ?? 0) - zqx.CodeBase.getServTime())

/** The boss with what is left of its health, to be fought or exchanged for another. */
export class offerBoss_challengeBoss_unit extends BaseComponent {
  private readonly refreshing = new Pending(this)
  private readonly fighting = new Pending(this)
  private readonly refresh = this.part('btnRefresh', CostBtn)

  override initWidget(): void {
    const ask = () => this.clickUpdate()
    this.addStateLister(() => this.fighting.end(), 'battleCalledOff')
    this.refresh.show({ id: DIAMONDS, count: configNumber(REFRESH_PRICE) }, ask, ask)
    this.part('time', TimeLeft).until(bountyEnd(), { format: zqx.CodeBase.getTimeToChinese, over: OVER })
    this.follow(this.updateShow)
    this.schedule(() => {
      this.drawRefresh()
      // A fight that is on show plays to its end.
      if (isOver() && !isBattleUnderWay()) zqx.ViewMgr.closeAllUI()
    }, 1)
  }

  updateShow(): void {
    const { today = 0, todayall = 0 } = zqx.CodeBase.getOneTypeCount(FIGHTS) ?? {}
    this.write('txtAttempts', `${text(ATTEMPTS)}: ${today} / ${todayall}`)
    this.shown('ndRed', hasRewardReady())
    this.drawRefresh()
    this.drawBoss()
  }

  private drawBoss(): void {
    const { boss, score = 0 } = bountyData().data ?? {}
    if (!boss) return
    const row = Config('wantedboss')?.[boss.id]
    if (!row) warnOnce('The table wantedboss has no boss', boss.id)
    const card = row && Config('card')?.[row.cardid]
    const stage = this.part('stage', Stage)
    const name = row && zqx.CodeBase.getConfigRealStr(row, 'name')
    stage.showLand(`${globals.ResNetPath}bounty/lair`)
    stage.showImage(card?.image, { name, quality: card?.quality, line: text(MY_POINTS, score) })
    this.part('rating', Stars).show(row?.star ?? 0)
    this.part('health', ProgressBar).progress = boss.hp / FULL_HEALTH
    this.write('txtHealth', `${Math.floor(boss.hp / 100)}%`)
    this.part('rewards', Rewards).show(
      row && [{ id: POINTS, count: row.integral }, ...amountsOf(row.reward)],
      openItem,
    )
  }

  private drawRefresh(): void {
    const wait = secondsUntilFree()
    this.write(
      'txtRefresh',
      wait ? text(FREE_IN, zqx.CodeBase.getStringBySecond(wait) || '') : text(FREE_NOW),
    )
    this.refresh.showPrice(wait > 0)
  }

  clickUpdate(): void {
    if (this.refreshing.waiting || this.fighting.waiting) return
    if (!secondsUntilFree() || this.refresh.cost.check())
      this.refreshing.ask(Proto_MAP.Activity.MsgActBountyBossRefreshReq)
  }

  clickAddNum(): void {
    if (!this.isRunning()) return
    if (isBoughtUp(FIGHTS)) return refuse(SOLD_OUT)
    zqx.CodeBase.openDesignatedUI(BUY_ATTEMPT_WAY, {
      type: Attempt.bountyBoss,
      countId: FIGHTS,
      consume: Config('globalcount')?.[FIGHTS]?.buyconsume,
    })
  }

  clickBattle(): void {
    if (isTooSoon(Proto_MAP.Activity.MsgActBountyBossRefreshReq)) return
    if (this.fighting.waiting || !this.isRunning()) return
    if (!zqx.CodeBase.getOneTypeCount(FIGHTS)?.today) refuse(NO_ATTEMPTS)
    else if (!isBattleUnderWay()) this.fighting.ask(Proto_MAP.Activity.MsgActBountyBossBattleReq)
  }

  clickRew(): void {
    zqx.CodeBase.openDesignatedUI(REWARDS_WAY)
  }

  /** After the end every view closes. */
  private isRunning(): boolean {
    if (!isOver()) return true
    zqx.ViewMgr.closeAllUI()
    refuse(OVER)
    return false
  }
}
