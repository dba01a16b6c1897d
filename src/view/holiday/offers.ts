// What a day of the holiday offers: its rows joined with the server's record, in the order of the lists.
import { ClaimStatus, inClaimOrder } from '../../core/kit'
import { inStock } from '../../mgrs/code_base/limits'
import type { RewardRow } from '../../mgrs/data/active/reward_rows'
import type { Held, State } from '../../newReducer'
import type { BaseType } from '../../protocol'

export const Kind = { everyDay: 1, task: 2, exchange: 3, gift: 4 } as const
/** An every-day reward whose day has passed. */
export const CLOSED = 3
const [ON_SALE, BOUGHT] = [1, 2]

type Record = Held<State<'FestivalWelfareData'>>

const ofDay = <Entry extends { day: number }>(entries: readonly Entry[] | undefined, day: number) =>
  entries?.find((entry) => entry.day === day)

const numberAt = ({ cond }: RewardRow, place: number) => Number(cond[place]) || 0

export const rowsOfDay = (rows: readonly RewardRow[], day: number, kind: number) =>
  rows.filter((row) => numberAt(row, 0) === kind && numberAt(row, 1) === day)

export function isWaiting({ dailyData, taskData }: Record, day: number, kind: number): boolean {
  const entry = kind === Kind.everyDay ? ofDay(dailyData, day) : kind === Kind.task && ofDay(taskData, day)
  return !!entry && entry.rwdData.some(({ status }) => status === ClaimStatus.ready)
}

/** The server counts in hundredths. */
export const toppedUp = ({ dailyData }: Record, day: number) => (ofDay(dailyData, day)?.recharge ?? 0) / 100

export interface Goal {
  row: RewardRow
  taskId: number
  value: number
  status: number
}

/** The first row keeps its place at the head. */
export function everyDayGoals(rows: readonly RewardRow[], record: Record, day: number): Goal[] {
  const states = ofDay(record.dailyData, day)?.rwdData
  const goals = rows.map((row) => ({
    row,
    taskId: numberAt(row, 3),
    value: toppedUp(record, day),
    status: states?.find(({ cond }) => cond === row.key)?.status ?? ClaimStatus.unreached,
  }))
  const others = inClaimOrder(goals.slice(1))
  return [
    ...goals.slice(0, 1),
    ...others.sort((a, b) => Number(a.status === CLOSED) - Number(b.status === CLOSED)),
  ]
}

export function taskGoals(rows: readonly RewardRow[], { taskData }: Record, day: number): Goal[] {
  return inClaimOrder(
    rows.map((row) => {
      const { condition = 0, status = 0 } =
        ofDay(taskData, day)?.rwdData.find(({ pos }) => pos === row.key) ?? {}
      return { row, taskId: numberAt(row, 3), value: condition, status }
    }),
  )
}

type Row = Partial<BaseType.CondData & BaseType.ConditionData & BaseType.CountData>
type Rows = readonly { day: number; rwdData: readonly Row[] }[] | undefined

/** What a claim or a purchase changes of its row: not how far a task is. */
export function stateOf(record: Record, asked: { type?: number; day?: number; pos?: number }) {
  const { dailyData, taskData, exchangeData, shopData } = record
  const { type = 0, day = 0 } = asked
  const lists: Rows[] = [dailyData, taskData, exchangeData, shopData]
  const row = ofDay(lists[type - 1], day)?.rwdData.find(
    ({ cond, pos = cond, key = pos }) => key === asked.pos,
  )
  return row?.status ?? row?.count
}

export const timesTraded = ({ exchangeData }: Record, day: number, pos: number) =>
  ofDay(exchangeData, day)?.rwdData.find(({ key }) => key === pos)?.count ?? 0

export function trades(rows: readonly RewardRow[], record: Record, day: number) {
  return rows
    .map((row) => {
      const [count, max] = [timesTraded(record, day, row.key), numberAt(row, 3)]
      const costs = [4, 6].map((place) => ({ id: numberAt(row, place), count: numberAt(row, place + 1) }))
      const left = inStock(max, count)
      return { row, count, max, left, soldOut: !left, costs: costs.filter((cost) => cost.count > 0) }
    })
    .sort((a, b) => Number(a.soldOut) - Number(b.soldOut))
}

export function packs(rows: readonly RewardRow[], { shopData }: Record, day: number) {
  const statusOf = ({ key }: RewardRow) =>
    ofDay(shopData, day)?.rwdData.find(({ cond }) => cond === key)?.status ?? ON_SALE
  return [ON_SALE, BOUGHT].flatMap((status) =>
    rows
      .filter((row) => statusOf(row) === status)
      .map((row) => ({ row, price: numberAt(row, 3), former: numberAt(row, 4), bought: status === BOUGHT })),
  )
}

export type Trade = ReturnType<typeof trades>[number]
export type Pack = ReturnType<typeof packs>[number]
