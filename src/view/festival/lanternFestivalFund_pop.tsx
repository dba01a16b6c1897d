/*
 * Shows the festival's fund: a showcase, the dates, a track of points, the list of levels, and
 * buttons to activate or to claim. Opening it hooks up the listener and asks for the fund's state;
 * the answer goes to draw, which keeps the levels that both buttons work from. Claiming asks for
 * all due rewards in one request, while activating hands the premium rewards over to another
 * window. The layout is built by Fund, so another festival can change the look and keep the same
 * part names and handlers.
 */
import type { NodeRecord } from '#engine'
import { Pending } from '../../core/component/pending'
import { Banner, Btn, Buttons, List, Pop, Rewards, TimeLeft, Txt } from '../../core/kit'
import { tell } from '../../mgrs/code_base/say'
import { Proto_MAP } from '../../protocol'
import { zqx } from '../../zqx'
import { windowOf } from '../activity'
import { view_base } from '../view_base'
import { yearFirstDatesLine } from './dates'
import type { Dress } from './dress'
import { FUND } from './festivals'
import {
  type FundLevel,
  type FundState,
  isDue,
  isReached,
  levelsOf,
  pointsFor,
  showcase,
  statusOf,
} from './fund'
import { FundTrack } from './fund_track'
import { COLUMNS, lanternFestivalFund_item_unit } from './lanternFestivalFund_item_unit'
import type { Activation } from './lanternFestivalFund_t_pop'

/**
 * Rows of the list have this width too, which is why the headings can reuse COLUMNS and still
 * stand over their rewards.
 */
const WIDTH = 624
const HEADING = { as: 'label', align: 'center', height: 30, centerY: 0 } as const

/** The fund in a festival's dress. */
export const Fund = ({ title, ...look }: Dress): NodeRecord => (
  <Pop title={title} width={688} gap={10}>
    <Banner {...look} focus="right" width={WIDTH} height={196}>
      <Txt
        text={['丰厚奖励等你来拿', 'Grows a little every day', '매일 조금씩 자라요']}
        as="rowTitle"
        dark
        left={26}
        top={24}
      />
      <Rewards
        name="showcase"
        cell="lanternFestivalFund_reward_item_unit"
        size={88}
        most={340}
        left={26}
        bottom={30}
      />
    </Banner>
    <TimeLeft name="dates" bare="page" height={34} />
    <FundTrack name="track" width={WIDTH} />
    <node width={WIDTH} height={26}>
      <Txt {...HEADING} {...COLUMNS.Level} role="note" text={['等级', 'Level', '레벨']} />
      <Txt {...HEADING} {...COLUMNS.Ordinary} role="note" text={['普通奖励', 'For everyone', '일반 보상']} />
      <Txt
        {...HEADING}
        {...COLUMNS.Premium}
        role="stressed"
        text={['高级奖励', 'Premium', '프리미엄 보상']}
      />
    </node>
    <List name="levels" cell="lanternFestivalFund_item_unit" width={WIDTH} height={440} gap={8} />
    <Buttons>
      <Btn
        name="btnBuyPass"
        width={272}
        text={['激活基金', 'Activate', '펀드 활성화']}
        click="clickBuyPass"
      />
      <Btn
        name="btnAll"
        width={272}
        kind="gold"
        text={['一键领取', 'Claim all', '모두 받기']}
        click="clickAll"
      />
    </Buttons>
  </Pop>
)

export const layout = <Fund title={['灯会基金', 'Lantern fund', '등불 펀드']} wash="night" hero="piggy-1" />

const ACTIVATION_WAY = 314
const NOTHING_TO_CLAIM = 1002968

/** The festival's fund: each level has a reward for everyone, and one for those who have activated it. */
export class lanternFestivalFund_pop extends view_base {
  private readonly claiming = new Pending(this)
  /** None before the first answer. */
  private levels: FundLevel[] | undefined

  /**
   * The claim button is settled once, by whether the show window is still open on the server's
   * clock. The activation button is set from stored data first, and draw corrects it when an
   * answer comes.
   */
  override initWidget(): void {
    const [, end] = windowOf(FUND, 'Show')
    this.part('dates', TimeLeft).say(yearFirstDatesLine(FUND))
    this.follow(() => this.part('showcase', Rewards).show(showcase()))
    this.shown('btnAll', end > zqx.CodeBase.getServTime())
    this.shown('btnBuyPass', !zqx.NewStore.getData('ActYXFundInfo').fundStatus)
    this.addStateLister((fund) => this.draw(fund), 'MsgGetActYXFundInfoRsp')
    zqx.Net.request(Proto_MAP.Activity.MsgGetActYXFundInfoReq)
  }

  private draw(fund: FundState): void {
    const levels = levelsOf(fund)
    // The track is filled while no levels are held yet; later answers redraw the list and the
    // button but leave the track as it is.
    if (!this.levels?.length) this.part('track', FundTrack).show(fund.actPoint, levels.map(pointsFor))
    this.levels = levels
    this.shown('btnBuyPass', !fund.fundStatus)
    // The list is pointed at the last level reached: with the first three reached that is index 2.
    // With none reached, findLastIndex gives -1, which is turned into undefined so that it is not
    // taken for a place.
    const reached = levels.findLastIndex(isReached)
    this.list('levels', lanternFestivalFund_item_unit).showItem(levels, reached < 0 ? undefined : reached)
  }

  /**
   * Before the first answer there are no levels, so a tap then gets the same message as when
   * nothing is due.
   */
  clickAll(): void {
    if (this.levels?.some(isDue)) this.claiming.ask(Proto_MAP.Activity.MsgGetActYXFundRwdReq)
    else tell(NOTHING_TO_CLAIM)
  }

  /**
   * Does nothing until there is at least one level, as the last one supplies both the highest
   * level and the diamonds. Levels without a premium row are dropped, because flatMap leaves no
   * entry for an empty array.
   */
  clickBuyPass(): void {
    const last = this.levels?.at(-1)
    if (!this.levels || !last) return
    const rwdList = this.levels.flatMap(({ gjObj, yxFund }) =>
      gjObj ? { gjRew: gjObj.reward, buy: statusOf(yxFund, gjObj) } : [],
    )
    const activation = { rwdList, max: last.id, pay: last.yxFund.diamonds ?? 0 } satisfies Activation
    zqx.CodeBase.openDesignatedUI(ACTIVATION_WAY, activation)
  }
}
