// Slips that the type check has to refuse: it fails when one of them gets through. Nothing here runs.
import { type Columns, type Tables, words } from '../../sandbox/tables'
import { layoutNamed } from '../../src/layouts/names'
import { claimable } from '../../src/mgrs/redpoint_mgr/forms'
import type { RedPoints } from '../../src/mgrs/redpoint_mgr/predicates'
import { Config } from '../../src/tables'
import { emal_unit } from '../../src/view/mail/emal_unit'
import { view_base } from '../../src/view/view_base'
import { zqx } from '../../src/zqx'

export function views(fromTable: string) {
  const { ViewMgr } = zqx
  ViewMgr.showUI('common_rule_pop', null, 0, { i18Id: 1 })
  ViewMgr.showUI(layoutNamed(fromTable), null, 0, { anything: 1 })
  // @ts-expect-error no such view
  ViewMgr.showUI('emal_get_sis')
  // @ts-expect-error no such view
  ViewMgr.closeUI('emal_get_sis')
  // @ts-expect-error a text may name anything
  ViewMgr.showUI(fromTable)
  // @ts-expect-error wrong kind of data
  ViewMgr.showUI('common_rule_pop', null, 0, { i18Id: [1] })
  // @ts-expect-error misspelt field
  ViewMgr.showUI('emal_get_sys', null, 0, { emalUnitInf: undefined })
  // @ts-expect-error the view needs its data
  ViewMgr.showUI('common_rule_pop')
  // @ts-expect-error the view takes no data
  ViewMgr.showUI('emal_sys', null, 0, { page: 1 })
  // @ts-expect-error the method is another view's
  ViewMgr.showUI('emal_sys', (view) => view.setContent({}))
}

export class Screen extends view_base {
  override initWidget(): void {
    // @ts-expect-error wrong rows for the cell
    this.list('mails', emal_unit).showItem([{ roleId: 1 }])
    // @ts-expect-error wrong data for a sub-view
    this.addUI('common_rule_pop', null, 0, this.node, 0, 'rules')
  }
}

export function tablesAndModels() {
  // @ts-expect-error no such table
  Config('itme')
  // @ts-expect-error no such column
  Config('item')?.[1]?.qualty
  // @ts-expect-error no such model
  zqx.DataMgr.getDataInst('Bga')
}

export const standInRows: Tables[] = [
  { createrole: { 1: { cardid: 1, describe: words('一', 'one', '하나') } } },
  // @ts-expect-error the client reads a number
  { createrole: { 1: { cardid: '1', describe: words('一', 'one', '하나') } } },
  // @ts-expect-error the client reads it in three languages
  { createrole: { 1: { cardid: 1, describe: 'one' } } },
  // @ts-expect-error a column is missing
  { createrole: { 1: { describe: words('一', 'one', '하나') } } },
  // @ts-expect-error the client knows no such table
  { createrol: {} },
]

// @ts-expect-error an added column has to fit as well
export const standInColumns: Columns = { item: () => ({ overLimit: 'many' }) }

export const redPoints: RedPoints[] = [
  { getGashaponPoint: (_key, news) => !!news && 'bitRwd' in news },
  // @ts-expect-error no key names it
  { getEmailPoint: () => true },
  // @ts-expect-error a predicate always answers
  { getEmalPoint: () => undefined },
  // @ts-expect-error no such list in the record
  { getDailyConsumptionRedPoint: claimable('DailyConsume', 'awdStatus') },
]
