import { Config } from '../tables'
import { MoneyId, MoneyTypeName } from './currencies'
import { BaseUiData } from './tab_sets'
import { TaskViewNum } from './ways'

/** Brings the ways, currencies and tab sets of the data tables into the client's own, once a run. */
export function completeGlobalTables() {
  // Its openers hand over an `id` of their own.
  for (const [way, { id, ...entry }] of Object.entries(Config('view') ?? {})) TaskViewNum[Number(way)] = entry
  for (const [id, { name }] of Object.entries(Config('currency') ?? {})) {
    MoneyTypeName[Number(id)] = name
    MoneyId[name] = id
  }
  for (const { list, ...row } of Object.values(Config('baseuidata') ?? {})) {
    const known = BaseUiData[row.ui]
    // A row may change only the frame of a tab set.
    BaseUiData[row.ui] = { ...known, ...row, list: list?.length ? list : (known?.list ?? []) }
  }
}
