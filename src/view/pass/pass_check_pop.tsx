import { Choice } from '../../core/component/choice'
import { Pending } from '../../core/component/pending'
import { Banner, Btn, Footer, FullView, Gauge, Piece, Txt, worded } from '../../core/kit'
import { tell, text } from '../../mgrs/code_base/say'
import type { Sent } from '../../mgrs/requests'
import { Proto_MAP } from '../../protocol'
import { zqx } from '../../zqx'
import { rowsOf } from '../activity'
import { view_base } from '../view_base'
import { pass_check_reward_view_unit } from './pass_check_reward_view_unit'
import { pass_check_shop_view_unit } from './pass_check_shop_view_unit'
import { pass_check_task_view_unit } from './pass_check_task_view_unit'
import { PassTab } from './pass_tab'
import { type Purchase, PurchaseType } from './purchase'
import { Kind, PASS, passRows } from './season'
import { levelsOf } from './track'
import { levelWaits, type Pass, taskWaits } from './waiting'

export const layout = (
  <FullView
    title={['旅途手册', 'Journey pass', '여정 패스']}
    help="didClickRules"
    beside={
      <Footer>
        <row bottom={0}>
          <PassTab name="tabRewards" icon="icon-gift" text={['奖励', 'Rewards', '보상']} />
          <PassTab name="tabTasks" icon="icon-quest" text={['任务', 'Tasks', '임무']} />
          <PassTab name="tabShop" icon="icon-shop" text={['商店', 'Shop', '상점']} />
        </row>
      </Footer>
    }
  >
    <Banner
      name="banner"
      wash="night"
      hero="fox"
      things={[0, 'compass-2']}
      focus="right"
      top={0}
      height={232}
    >
      <Txt name="txtDates" as="note" dark left={30} top={102} width={410} height={30} overflow="shrink" />
      <Btn
        name="btnPremium"
        text={['解锁高级奖励', 'Go premium', '프리미엄 해제']}
        as="small"
        width={220}
        left={26}
        bottom={20}
        click="didClickPremium"
        hidden
      />
    </Banner>
    <Piece name="ndHead" is="pill" left={0} right={0} top={240} height={84} hidden>
      <Txt text={['等级', 'Lv.', 'Lv.']} as="label" role="note" dark left={24} centerY={-2} />
      <Txt name="txtLevel" as="number" size={44} role="stressed" dark left={76} centerY={1} />
      <Gauge name="exp" width={320} centerX={-30} centerY={0} />
      <Btn
        name="btnLevels"
        text={['购买等级', 'Buy levels', '레벨 구매']}
        as="small"
        width={184}
        right={10}
        centerY={-1}
        click="didClickLevels"
      />
    </Piece>
    <node left={0} right={0} top={334} bottom={130}>
      <prefab name="rewards" is="pass_check_reward_view_unit" cover hidden />
      <prefab name="tasks" is="pass_check_task_view_unit" cover hidden />
      <prefab name="shop" is="pass_check_shop_view_unit" cover hidden />
    </node>
  </FullView>
)

const [RULES_WAY, PURCHASE_WAY] = [41, 148]
const AT_THE_TOP = 1002993
/** A longer track goes on, but its levels have to be earned. */
const LAST_SOLD = 30

const lastSold = ({ buyList }: Pass) => Math.min(buyList.length, LAST_SOLD)

/** The season's pass: the level reached, over its rewards, its tasks or its shop. */
export class pass_check_pop extends view_base {
  private readonly panels = [
    this.part('rewards', pass_check_reward_view_unit),
    this.part('tasks', pass_check_task_view_unit),
    this.part('shop', pass_check_shop_view_unit),
  ]
  private readonly tabs = new Choice(
    ['tabRewards', 'tabTasks', 'tabShop'].map((name) => this.part(name, PassTab)),
    { chosen: () => this.drawPanel() },
  )
  private readonly opening = new Pending(this).shownAt(this.node)
  private pass: Pass | undefined
  /** News tell it before the whole pass comes. */
  private level = 0

  override initWidget(): void {
    this.addStateLister((pass) => this.draw(pass), 'MsgActPassCardDataRsp')
    this.addStateLister(({ data }) => {
      this.level = data?.lv ?? this.level
      zqx.NewStore.triggerDesignListener('su_closeView_tips')
      this.drawPanel()
      this.ask()
    }, 'MsgActPassCardStatusUpdate')
    this.tabs.show(this.panels.map(() => ({ dot: false })))
    this.tabs.mark(0)
    this.follow(this.drawSeason)
    this.opening.guard(this.ask())
  }

  /** A claim that is under way changes the red point, and only this answer tells. */
  override cleanUp(): void {
    super.cleanUp()
    this.ask()
  }

  private ask(): Sent | undefined {
    return zqx.Net.request(Proto_MAP.Activity.MsgActPassCardDataReq)
  }

  private drawSeason(): void {
    const { getActivityShowTimeStart, getActivityShowTimeEnded } = zqx.DataMgr.getDataInst('Active')
    const [start, end] = [getActivityShowTimeStart(PASS), getActivityShowTimeEnded(PASS)]
    const season = passRows(Kind.season)[0]?.cond[1]
    if (end) this.write('txtDates', text(1002847, zqx.CodeBase.getYearFirstSpanByTime(start, end)))
    if (season === undefined) return
    this.part('banner', Banner).show({
      title: worded(['第${str0}赛季', 'Season ${str0}', '시즌 ${str0}'], season),
    })
  }

  private draw(pass: Pass): void {
    if (!rowsOf(PASS)) return
    this.pass = pass
    const { lv = 0, exp = 0, max = 0, act } = pass.data
    this.level = lv
    this.shown('ndHead', true)
    this.write('txtLevel', lv)
    this.part('exp', Gauge).show(exp, max || 1, `${exp} / ${max}`)
    this.shown('btnPremium', !act)
    this.tabs.show([{ dot: levelWaits(pass) }, { dot: taskWaits(pass) }, { dot: false }])
    this.drawPanel()
  }

  private drawPanel(): void {
    if (!this.pass) return
    for (const [at, { node }] of this.panels.entries()) node.active = at === this.tabs.index
    this.panels[this.tabs.index]?.updateView(this.pass)
  }

  didClickPremium(): void {
    this.offer(PurchaseType.premium)
  }

  didClickLevels(): void {
    const { pass, level } = this
    if (pass && level >= lastSold(pass)) tell(AT_THE_TOP)
    else this.offer(PurchaseType.levels)
  }

  private offer(type: number): void {
    const { pass, level } = this
    if (!pass) return
    const rwdList = levelsOf(pass, rowsOf(PASS) ?? [])
    const purchase: Purchase = { type, level, max: lastSold(pass), rwdList, pay: pass.data.pay ?? 0 }
    zqx.CodeBase.openDesignatedUI(PURCHASE_WAY, { ...purchase })
  }

  didClickRules(): void {
    zqx.CodeBase.openDesignatedUI(RULES_WAY, { i18Id: 1002852, titleId: 1002851 })
  }
}
