import { Pending } from '../../../core/component/pending'
import { getSignPath } from '../../../core/component/picture_paths'
import { Banner, Btn, CountLine, FullView, List, PieceBtn, Plinth, Txt } from '../../../core/kit'
import { teamsOf } from '../../../mgrs/code_base/creatures'
import { roleData } from '../../../mgrs/code_base/role'
import { text } from '../../../mgrs/code_base/say'
import { SLOTS } from '../../../mgrs/code_base/teams'
import { Proto_MAP } from '../../../protocol'
import { zqx } from '../../../zqx'
import { view_base } from '../../view_base'
import { Attempts, LINEUP, MASTER_TEAM, powerText, seriesTeam } from '../contests'
import { arena_challengeMaster_pop_elves_unit } from './arena_challengeMaster_pop_elves_unit'
import { arena_challengeMaster_pop_unit } from './arena_challengeMaster_pop_unit'
import { elementName, masterTitle, SERIES, washOf } from './series'

const STEP = { clickDelay: 0, centerY: -10 }

export const layout = (
  <FullView>
    <Banner name="banner" top={0} height={340} rays={false}>
      <sprite name="spElement" width={64} height={64} left={22} top={20} />
      <Txt name="txtName" as="rowTitle" dark left={98} top={20} />
      <Txt name="txtPower" as="label" role="stressed" dark left={98} top={56} />
      <Plinth name="plinth" size={190} x={-186} y={-104} />
      <grid columns={3} gap={[0, 8]} centerX={94} bottom={30}>
        {SLOTS.map((at) => (
          <prefab is="arena_challengeMaster_pop_elves_unit" name={`member${at}`} />
        ))}
      </grid>
      <PieceBtn
        name="btnPrevious"
        is="arrow-left"
        left={0}
        click={['didClickLeftOrRightFunc', '-1']}
        {...STEP}
      />
      <PieceBtn
        name="btnNext"
        is="arrow-right"
        right={0}
        click={['didClickLeftOrRightFunc', '1']}
        {...STEP}
      />
    </Banner>
    <CountLine name="attempts" left={0} top={358} />
    <row right={0} top={352} gap={12}>
      <Btn text={['奖励', 'Rewards', '보상']} as="small" width={176} click="didClickLookRewardFunc" />
      <Btn text={['上阵', 'Deploy', '배치']} kind="gold" as="small" width={176} click="didClickOpenPop" />
    </row>
    <List name="ranking" cell="arena_challengeMaster_pop_unit" left={0} right={0} top={432} bottom={0} />
  </FullView>
)

const CHALLENGE = 1002609
/** Seconds in which a quick line has brought a ranking. */
const PROMPT = 0.3

/** One master series: the player's team for it, and its ranking. */
export class arena_challengeMaster_sys extends view_base {
  /** From 0. */
  private series = 0
  /** One question at a time, since the answers don't say which series they are about. */
  private readonly loading = new Pending(this, (how) => {
    const asked = zqx.Net.lastAsked(Proto_MAP.ZuvoArena.MsgGetMasterSeriesDataReq)?.series
    if (asked !== this.series + 1) this.askRanking()
    else if (how === 'refused') this.showNoOther()
  }).shownAt(this.node)

  override initData(series: number): void {
    this.series = series
  }

  override initWidget(): void {
    this.part('attempts', CountLine).show(Attempts.master, () => this.didAddCountFunc())
    this.write('txtName', roleData().name)
    this.part('plinth', Plinth).showImage(zqx.DataMgr.getDataInst('Role').getRolePlayerId(), 'trainer')
    this.addStateLister(({ masterSeriesData }) => {
      if (this.loading.waiting) return
      this.shown('ranking', true)
      const places = masterSeriesData.map((cfg) => ({ cfg, series: this.series }))
      this.list('ranking', arena_challengeMaster_pop_unit).showItem(places)
    }, 'MsgGetMasterSeriesDataRsp')
    this.nowAndAt(this.load, 'MsgUpdateOneCardDataRsp', 'MsgUpdateCardDataRsp', 'MsgBattleResultRsp')
  }

  didClickLeftOrRightFunc(_event: unknown, step: string): void {
    this.series = Math.max(0, Math.min(SERIES - 1, this.series + Number(step)))
    this.list('ranking', arena_challengeMaster_pop_unit).setIndex(0)
    this.load()
    // On a quick line it would only flicker.
    this.scheduleOnce(() => this.shown('ranking', !this.loading.waiting), PROMPT)
  }

  didClickOpenPop(): void {
    const { series } = this
    const title = `${elementName(series)} ${text(LINEUP)}`
    zqx.ViewMgr.showUI('arena_doubtful_sys', null, 0, {
      type: 1,
      oldList: seriesTeam(series),
      elvesType: series,
      title,
    })
  }

  didAddCountFunc(): void {
    zqx.ViewMgr.showUI('common_count_sys', null, 0, { id: Attempts.master, type: 1 })
  }

  didClickLookRewardFunc(): void {
    zqx.ViewMgr.showUI('arena_challengeMaster_reward_pop', null, 0, this.series + 1)
  }

  /** The ranking of another series is not this one's. */
  private showNoOther(): void {
    const list = this.list('ranking', arena_challengeMaster_pop_unit)
    if (list.entries[0]?.series !== this.series) list.showItem([])
    this.shown('ranking', true)
  }

  private askRanking(): void {
    this.loading.ask(Proto_MAP.ZuvoArena.MsgGetMasterSeriesDataReq, { series: this.series + 1 })
  }

  private load(): void {
    const { series } = this
    const members = seriesTeam(series)
    this.askRanking()
    this.write('txtTitle', text(CHALLENGE) + masterTitle(series))
    this.write('txtPower', powerText(teamsOf(MASTER_TEAM).find(({ index }) => index === series + 1)?.power))
    this.part('banner', Banner).show({ wash: washOf(series) })
    this.picture('spElement', getSignPath(series + 1))
    this.shown('btnPrevious', series > 0)
    this.shown('btnNext', series < SERIES - 1)
    for (const at of SLOTS)
      this.part(`member${at}`, arena_challengeMaster_pop_elves_unit).initData(at, members[at])
  }
}
