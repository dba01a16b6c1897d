import { Pending } from '../../core/component/pending'
import {
  type Amount,
  Banner,
  ClaimStatus,
  FullView,
  Gauge,
  List,
  type RewardLine,
  TimeLeft,
  worded,
} from '../../core/kit'
import { DIAMONDS } from '../../global'
import { heldOf, itemName } from '../../mgrs/code_base/items'
import { tellPrice, text } from '../../mgrs/code_base/say'
import type { RewardRow } from '../../mgrs/data/active/reward_rows'
import { Proto_MAP } from '../../protocol'
import { zqx } from '../../zqx'
import { rowsOf, STANDING, StandingBar } from '../activity'
import { DAY_STRIP, DayStrip, groupsOf, lastDayOf } from '../common/day_strip'
import { openRules } from '../common/open_rules'
import { reward_row_unit } from '../common/reward_row_unit'
import { factsOfTask } from '../tasks'
import { view_base } from '../view_base'
import { holidayWelfare_exchange_view_item_unit } from './holidayWelfare_exchange_view_item_unit'
import { holidayWelfare_gifts_view_item_unit } from './holidayWelfare_gifts_view_item_unit'
import {
  CLOSED,
  everyDayGoals,
  type Goal,
  isWaiting,
  Kind,
  packs,
  rowsOfDay,
  stateOf,
  type Trade,
  taskGoals,
  timesTraded,
  toppedUp,
  trades,
} from './offers'

const UNDER_STRIP = 274 + DAY_STRIP

export const layout = (
  <FullView title={['假日福利', 'Holiday', '휴일 혜택']} help="didClickRules">
    <Banner
      name="banner"
      wash="water"
      hero="crab"
      things={['balloon-0', 'kite-2']}
      title={['欢乐假期', 'Seaside Days', '즐거운 휴일']}
      top={0}
    >
      <TimeLeft name="dates" left={30} bottom={26} />
    </Banner>
    <DayStrip name="strip" top={274} />
    <StandingBar name="standing" top={UNDER_STRIP} hidden>
      <Gauge name="tasksDone" width={200} right={24} centerY={0} />
    </StandingBar>
    <List
      name="rows"
      cell={[
        'reward_row_unit',
        'holidayWelfare_exchange_view_item_unit',
        'holidayWelfare_gifts_view_item_unit',
      ]}
      ending={['假期愉快！', 'Enjoy the holiday!', '즐거운 휴일 보내세요!']}
      emptyIcon="icon-event"
      gap={8}
      left={0}
      right={0}
      top={UNDER_STRIP + STANDING}
      bottom={0}
    />
  </FullView>
)

const HOLIDAY = 10360
const [FIRST_TAB, FIRST_DAY] = [1003874, 1003633]
const [NOT_YET, CLAIM, EXPIRED] = [1002099, 1002100, 1001080]

const allRows = () => rowsOf(HOLIDAY) ?? []
const record = () => zqx.NewStore.getData('FestivalWelfareData')

interface Traded {
  day: number
  pos: number
  /** How often it had been made before. */
  count: number
  cost: Amount | undefined
}

/** A week of holidays; each day has rewards for topping up, tasks, an exchange and packs. */
export class holidayWelfare_sys extends view_base {
  private readonly asking = new Pending(this).untilDiffers((asked) => stateOf(record(), asked))
  private readonly standing = this.part('standing', StandingBar)
  private readonly offers = this.list(
    'rows',
    reward_row_unit,
    holidayWelfare_exchange_view_item_unit,
    holidayWelfare_gifts_view_item_unit,
  )
  /** The exchange that was asked for last. */
  private traded: Traded | undefined
  private seen = ''

  override initWidget(): void {
    const { getActivityShowTimeStart, getActivityShowTimeEnded } = zqx.DataMgr.getDataInst('Active')
    this.part('dates', TimeLeft).dates(getActivityShowTimeStart(HOLIDAY), getActivityShowTimeEnded(HOLIDAY))
    this.offers.getSubItemIndex = (_, entry) => ('trade' in entry ? 1 : 'buy' in entry ? 2 : 0)
    this.offers.keyOf = (entry) => ('row' in entry ? entry.row.key : undefined)
    this.follow(this.draw)
  }

  private draw(): void {
    const kindsOf = (day: number) => groupsOf(allRows(), day, 0)
    this.tellSpent()
    this.part('strip', DayStrip).show({
      days: lastDayOf(allRows()),
      today: record().unLockDay || 1,
      keepsTab: true,
      hasDot: (day) => [Kind.everyDay, Kind.task].some((kind) => isWaiting(record(), day, kind)),
      tabsOf: (day) =>
        kindsOf(day).map((kind) => ({ text: FIRST_TAB + kind - 1, dot: isWaiting(record(), day, kind) })),
      draw: (day, tab) => this.drawOffers(day, kindsOf(day)[tab] ?? 0),
    })
  }

  private drawOffers(day: number, kind: number): void {
    const rows = rowsOfDay(allRows(), day, kind)
    this.shown('standing', rows.length > 0)
    this.shown('tasksDone', kind === Kind.task)
    this.part('banner', Banner).show({ line: day ? text(1002206, text(FIRST_DAY + day - 1)) : '' })
    const turned = this.seen !== `${day}/${kind}`
    this.seen = `${day}/${kind}`
    this.offers.showItem(this.offersOf(rows, day, kind), turned ? 0 : undefined)
  }

  /** Also says above them how the player stands. */
  private offersOf(rows: readonly RewardRow[], day: number, kind: number) {
    const ask = ({ key }: RewardRow, traded?: Traded) => {
      if (this.asking.ask(Proto_MAP.Activity.MsgGetFestivalWelfareRwdReq, { type: kind, day, pos: key }))
        this.traded = traded
    }
    const lines = (goals: Goal[]) => goals.map((goal) => lineOf(goal, () => ask(goal.row)))
    switch (kind) {
      case Kind.everyDay: {
        const words = worded(
          ['当日充值：${str0}', 'Topped up: ${str0}', '당일 충전: ${str0}'],
          toppedUp(record(), day),
        )
        this.standing.show(DIAMONDS, words)
        return lines(everyDayGoals(rows, record(), day))
      }
      case Kind.task: {
        const goals = taskGoals(rows, record(), day)
        const done = goals.filter(
          ({ status }) => status === ClaimStatus.ready || status === ClaimStatus.claimed,
        )
        this.standing.show('quest', text(1003880, `${Math.floor((100 * done.length) / goals.length)}%`))
        this.part('tasksDone', Gauge).show(done.length, goals.length)
        return lines(goals)
      }
      case Kind.exchange: {
        const offers = trades(rows, record(), day)
        this.showHeld(Number(rows[0]?.cond[4]))
        const trade = ({ row, count, costs: [cost] }: Trade) => ask(row, { day, pos: row.key, count, cost })
        return offers.map((offer) => ({ ...offer, trade: () => trade(offer) }))
      }
      case Kind.gift:
        this.showHeld(DIAMONDS)
        return packs(rows, record(), day).map((pack) => ({ ...pack, buy: () => ask(pack.row) }))
      default:
        return []
    }
  }

  private showHeld(id: number): void {
    this.standing.show(id, `${itemName(id)}: ${heldOf(id)}`)
  }

  private hasTraded({ day, pos, count }: Traded): boolean {
    return timesTraded(record(), day, pos) > count
  }

  private tellSpent(): void {
    const { traded } = this
    if (!traded || !this.hasTraded(traded)) return
    this.traded = undefined
    tellPrice(traded.cost)
  }

  didClickRules(): void {
    openRules(1003899, 1003879)
  }
}

function lineOf({ row, taskId, value, status }: Goal, claim: () => void): RewardLine {
  const { name, goal } = factsOfTask(taskId)
  const closed = status === CLOSED
  return {
    title: name,
    rewards: row.reward,
    progress: goal ? [value, goal, `${Math.min(value, goal)} / ${goal}`] : undefined,
    status,
    texts: [closed ? EXPIRED : NOT_YET, CLAIM],
    why: closed ? EXPIRED : undefined,
    claim,
  }
}
