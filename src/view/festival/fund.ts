import { type Amount, amountsOf, ClaimStatus, type Goods } from '../../core/kit'
import { rowsOfKind } from '../../mgrs/code_base/activity_rows'
import type { RewardRow } from '../../mgrs/data/active/reward_rows'
import type { Activity } from '../../protocol'
import { FUND, termOf } from './festivals'

const [ORDINARY, PREMIUM, SHOWCASE] = [1, 2, 4]

export type FundState = Activity.MsgGetActYXFundInfoRsp

/** A level with its ordinary row `ptObj` and its premium row `gjObj`. */
export interface FundLevel {
  id: number
  yxFund: FundState
  ptObj: RewardRow | undefined
  gjObj: RewardRow | undefined
}

/** In rising order. */
export function levelsOf(yxFund: FundState): FundLevel[] {
  const [ordinary, premium] = [rowsOfKind(FUND, ORDINARY), rowsOfKind(FUND, PREMIUM)]
  const rowOf = (rows: RewardRow[], level: number) => rows.find((row) => termOf(row, 1) === level)
  return [...new Set([...ordinary, ...premium].map((row) => termOf(row, 1)))]
    .sort((a, b) => a - b)
    .map((id) => ({ id, yxFund, ptObj: rowOf(ordinary, id), gjObj: rowOf(premium, id) }))
}

export const pointsFor = ({ ptObj, gjObj }: FundLevel) => termOf(ptObj ?? gjObj, 2)

export const isReached = ({ ptObj, gjObj, yxFund }: FundLevel) =>
  [ptObj, gjObj].some((row) => row && termOf(row, 2) <= yxFund.actPoint)

export const statusOf = ({ rwdStatus }: FundState, row: RewardRow | undefined) =>
  rwdStatus.find(({ pos }) => pos === row?.key)?.status ?? 0

/** One of its rewards can be claimed. */
export const isDue = ({ ptObj, gjObj, yxFund }: FundLevel) =>
  [ptObj, gjObj].some((row) => statusOf(yxFund, row) === ClaimStatus.ready)

export const showcase = () => rowsOfKind(FUND, SHOWCASE).map((row) => ({ id: termOf(row, 1), count: '' }))

/** The sum of each item: the first in the middle, the next ones to its right and left in turn. */
export function fromTheMiddle(rewards: readonly Goods[]): Amount[] {
  const sums = new Map<number, number>()
  for (const { id, count } of rewards.flatMap(amountsOf)) sums.set(id, count + (sums.get(id) ?? 0))
  const line: Amount[] = []
  for (const [id, count] of sums) line[line.length % 2 ? 'push' : 'unshift']({ id, count })
  return line
}
