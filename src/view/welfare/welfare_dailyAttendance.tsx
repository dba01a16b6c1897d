import { ProgressBar } from '#engine'
import { Pending } from '../../core/component/pending'
import { ActivityPage, Bar, List, Piece, Txt } from '../../core/kit'
import { DIAMONDS } from '../../global'
import { heldOf } from '../../mgrs/code_base/items'
import { refuse, text } from '../../mgrs/code_base/say'
import type { RewardRow } from '../../mgrs/data/active/reward_rows'
import { Proto_MAP } from '../../protocol'
import { configNumber } from '../../tables/config_value'
import { zqx } from '../../zqx'
import { ActivityView, rowsOf } from '../activity'
import { barShare, calendarOf, DayStatus } from './calendar'
import { SIGNED_DAYS, welfare_dailyAttendance_day_unit } from './welfare_dailyAttendance_day_unit'
import { welfare_dailyAttendance_unit } from './welfare_dailyAttendance_unit'

const COLUMNS = 5
const FOOT = 216
const BAR = 648

export const layout = (
  <ActivityPage
    name="page"
    cell="welfare_dailyAttendance_unit"
    columns={COLUMNS}
    grow
    head={184}
    foot={FOOT + 8}
    wash="wind"
    hero="crab"
    things={['candy-7', 'star-2']}
    title={['每日签到', 'Daily Check-in', '매일 출석']}
    line={['点一点今天，礼物就到手。', 'Tap today for your gift.', '오늘 칸을 눌러 선물을 받아요.']}
  >
    <Piece is="card" left={0} right={0} bottom={0} height={FOOT}>
      <Bar name="bar" is="bar-green" width={BAR} top={14}>
        <Txt name="txtSigned" as="barNumber" dark y={1} />
      </Bar>
      <List
        name="counts"
        cell="welfare_dailyAttendance_day_unit"
        direction="horizontal"
        gap={2}
        width={130}
        maxLength={664}
        height={152}
        bottom={14}
        centerX={0}
      />
    </Piece>
  </ActivityPage>
)

const SIGN_IN = 10220
const REPAIR_PRICE = 10241
const [REPAIR, QUESTION, YES, NO] = [1003176, 1003177, 1002425, 1002426]
const TOO_FEW_DIAMONDS = 1001469

/** The calendar of thirty days, over the rewards for the number of days signed. */
export class welfare_dailyAttendance extends ActivityView {
  private readonly signing = new Pending(this)
  private readonly claiming = new Pending(this)

  override initWidget(): void {
    const rows = rowsOf(SIGN_IN)
    if (!rows) return
    this.follow(() => this.draw(rows))
    const today = zqx.NewStore.getData('ActDailySign').sign?.findIndex(
      ({ status }) => status === DayStatus.due,
    )
    this.page.scrollTo(Math.max(0, (today ?? 0) - COLUMNS))
  }

  private draw(rows: readonly RewardRow[]): void {
    const { days, counts, signed } = calendarOf(rows, zqx.NewStore.getData('ActDailySign'))
    const sign = () => this.signing.ask(Proto_MAP.Activity.MsgActDailySignReq)
    const repair = () => this.offerRepair()
    const claim = (num: number) => this.claiming.ask(Proto_MAP.Activity.MsgActDailyTotalSignReq, { num })
    this.page.show(
      welfare_dailyAttendance_unit,
      days.map((day) => ({ ...day, sign, repair })),
    )
    this.list('counts', welfare_dailyAttendance_day_unit).showItem(counts.map((each) => ({ ...each, claim })))
    this.write('txtSigned', text(SIGNED_DAYS, signed))
    this.part('bar', ProgressBar).progress = barShare(signed, BAR)
  }

  private offerRepair(): void {
    const price = configNumber(REPAIR_PRICE)
    zqx.ViewMgr.showAlert({
      title: text(REPAIR),
      describe: text(QUESTION, price),
      sureText: text(YES),
      cancelText: text(NO),
      showCloseBtn: false,
      sureCallback: () => {
        if (heldOf(DIAMONDS) < price) refuse(TOO_FEW_DIAMONDS)
        else this.signing.ask(Proto_MAP.Activity.MsgActDailyRepairSignReq)
      },
    })
  }
}
