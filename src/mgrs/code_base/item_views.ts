import { type DataOf, type LayoutName, layoutNamed } from '../../layouts/names'
import { Config, tableNamed } from '../../tables'
import type { RewardList } from '../../tables/columns'
import type { ItemRow } from '../../tables/rows/item'
import { zqx } from '../../zqx'
import { setAlertName } from './colors'
import { itemEnough } from './costs'
import { openDesignatedUI } from './navigation'
import { getItemDataAtStr } from './rewards'
import { formatString, getI18nValue } from './texts'

/** An item as cells and lists hold it. */
export interface ShownItem {
  id?: number
  count?: number | string
  item?: { id: number }
}

const EQUIPMENT = 8
const ITEM = 9
const CHOICE = 11
const FUSE = 12
const CREATURE_EQUIPMENT = 50
const FASHION = 258
const VOUCHER = 280

const openByName = <Name extends LayoutName>(view: Name, data: DataOf<Name>) =>
  zqx.ViewMgr.showUI(layoutNamed(view), null, 0, data, true)

function openProp(shown: ShownItem, item: object, row: ItemRow, chipDetail: boolean) {
  if (row.effecttype === 'VOUCHER')
    return openDesignatedUI(VOUCHER, { item: { ...shown.item, ...shown, ...item } })
  let way = ITEM
  if (row.effecttype === 'CHIP' && !chipDetail) way = FUSE
  if (row.effecttype === 'REWARD' && row.effectvalue?.[0] !== 2) way = CHOICE
  openDesignatedUI(way, { item })
}

/** Opens the detail view that suits the item's kind. */
export function openItemView(shown: ShownItem, chipDetail = false) {
  const id = shown.item?.id ?? shown.id ?? 0
  const row = Config('item')?.[id]
  if (!row) return
  const item = { id, count: shown.count }
  switch (row.type) {
    case 'PROP':
      return openProp(shown, item, row, chipDetail)
    case 'EQUIPMENT':
      return openDesignatedUI(EQUIPMENT, { showUnderBtn: true, item, outside: true })
    case 'CHIP':
      if (row.effecttype !== 'CARDCHIP') return
      return openByName('elves_system_details_sys', { id: row.effectvalue?.[1] ?? id, type: 0 })
    case 'CARD':
      return openByName('elves_system_details_sys', { id, type: 0 })
    case 'SMALLITEM':
      if (id === 1 || id === 2) return
      return openDesignatedUI(ITEM, { item })
    case 'HUSKBOOKPI':
    case 'HUSKBOOK':
    case 'ALLIANCE':
    case 'CARRYITEM':
      return openDesignatedUI(ITEM, { item })
    case 'CARDEQUIP':
      return openDesignatedUI(CREATURE_EQUIPMENT, { data: { cfg: row }, type: 'reward' })
    case 'WARDROBE':
      return openDesignatedUI(FASHION, { id })
    case 'TITLEITEM':
      return openByName('common_title_details_pop', { id })
  }
}

/** Asks before a rebirth, and calls back once the costs are confirmed and held. */
export function openReborn({ id }: { id: number }, table: string, onConfirm?: () => void) {
  const row = tableNamed(table)?.[id] as { reborncost?: RewardList } | undefined
  const costs = getItemDataAtStr(row?.reborncost)
  if (!costs[0]) return console.warn(`The table ${table} has no price of a rebirth in row`, id)
  zqx.ViewMgr.showAlert({
    title: getI18nValue(1001106),
    describe: formatString(
      getI18nValue(table === 'card' ? 1002411 : 1001153),
      costs[0].count,
      setAlertName(id),
    ),
    sureCallback() {
      if (costs.every((cost) => itemEnough({ ...cost, showpop: true }))) onConfirm?.()
    },
  })
}
