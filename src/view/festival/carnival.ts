/*
 * Turns the carnival's activity rows and the server's states into the data that its views draw.
 * The rows are picked by kind, and `termOf` reads their conditions as numbers. Boxes and trades
 * join a row to the server's entry with the same key, and one without a partner is dropped. An
 * entry keeps its row's `cond`, from which `costsOfExchange` works out the price.
 */
import { type Amount, amountsOf, type Box } from '../../core/kit'
import { DIAMONDS } from '../../global'
import { rowsOfKind } from '../../mgrs/code_base/activity_rows'
import type { RewardRow } from '../../mgrs/data/active/reward_rows'
import type { Activity } from '../../protocol'
import { zqx } from '../../zqx'
import { CARNIVAL, termOf } from './festivals'

const [RANK, BOX, MAKING, SHOP] = [1, 3, 4, 5]

export const RANKING = 142

export const rankRows = () => rowsOfKind(CARNIVAL, RANK)

/** Those that the server has a state for. */
export function boxes(): (Box & { pos: number })[] {
  const { rwdStatus = [] } = zqx.NewStore.getData('ActYXCrazeBoxInfo')
  return rowsOfKind(CARNIVAL, BOX).flatMap((row) =>
    rwdStatus
      .filter(({ pos }) => pos === row.key)
      .map(({ pos, status }) => ({ pos, status, goal: termOf(row, 1), rewards: row.reward })),
  )
}

export interface Making {
  cost: Amount
  product: Amount | undefined
}

export function makingWith(means: 'diamonds' | 'material'): Making | undefined {
  // The last row that fits wins. A row counts as material when its first cost term is anything but
  // the diamonds' id.
  const row = rowsOfKind(CARNIVAL, MAKING).findLast(
    (row) => (termOf(row, 1) === DIAMONDS) === (means === 'diamonds'),
  )
  return row && { cost: { id: termOf(row, 1), count: termOf(row, 2) }, product: amountsOf(row.reward)[0] }
}

export interface ExchangeEntry extends Pick<RewardRow, 'cond' | 'reward'> {
  id: number
  /** The exchanges left. */
  count: number
}

/** In the server's order; what no row tells of is left out. */
export function exchangeEntries({ list }: Activity.MsgGetActYXCrazeShopRsp): ExchangeEntry[] {
  const rows = rowsOfKind(CARNIVAL, SHOP)
  return list.flatMap(({ id, count }) =>
    rows.filter(({ key }) => key === id).map(({ cond, reward }) => ({ id, count, cond, reward })),
  )
}

export function costsOfExchange({ cond }: ExchangeEntry): Amount[] {
  // Ids and counts are two comma lists, matched by place: '5,6' and '10,20' give 10 of item 5 and
  // 20 of item 6.
  const [ids = [], counts = []] = cond.slice(2, 4).map((list) => String(list).split(',').map(Number))
  return ids.map((id, at) => ({ id, count: counts[at] ?? 0 }))
}
