import { globals } from '../../global'
import type { HomeBuild } from '../../protocol'
import { BUILT, type Output, storedAmount } from '../../rules/homeland'
import { Config } from '../../tables'
import type { RewardList } from '../../tables/columns'
import type { BuildingRow } from '../../tables/rows/build'
import { zqx } from '../../zqx'
import { getItemDataAtStr } from './rewards'

type Building = HomeBuild.BuildData
type AtLevel = Pick<Building, 'type' | 'level'>

const amountsIn = (list: RewardList | undefined) =>
  (list?.length ? getItemDataAtStr(list, false) : []).map(({ id = 0, count }) => ({
    id,
    count: Number(count),
  }))

export const buildings = (): Building[] =>
  (zqx.NewStore.getData('HomeBuild').buildInfo ?? []).filter(({ type, status }) => type && status === BUILT)

export const buildingAt = (plot: number) => buildings().find(({ pos }) => pos === plot)

export const buildingPath = ({ icon }: BuildingRow) => `${globals.ResNetPath}home/jz/${icon}`

export const levelRow = ({ type, level }: AtLevel, ahead = 0) =>
  Object.values(Config('homeBuild') ?? {}).find((row) => row.type === type && row.level === level + ahead)

/** At level 0 the price of building it; empty at the last level. */
export const nextCost = (building: AtLevel) => amountsIn(levelRow(building)?.expend)

/** A shortage is explained. */
export const canAfford = (price: readonly { id: number; count: number }[]) =>
  price.every((cost) => zqx.CodeBase.itemEnough({ ...cost, showpop: true }))

/** Nothing for a building that makes nothing. */
export function outputOf(building: AtLevel): Output | undefined {
  const row = levelRow(building)
  const [product] = amountsIn(row?.yield)
  const minutes = row?.time?.[0]
  return row && product && minutes ? { ...product, minutes, capacity: row.capacity } : undefined
}

export function storedIn(building: Building): number {
  const output = outputOf(building)
  return output ? storedAmount(building, output, zqx.CodeBase.getServTimes()) : 0
}
