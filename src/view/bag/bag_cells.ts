import { levelText } from '../../core/kit'
import type { BaseType } from '../../protocol'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import type { ItemUnitRow } from '../item/common_item_unit'
import { openBagItem } from './bag_ways'

const COUNTED = ['PROP', 'HUSKBOOKPI', 'HUSKBOOK']
/** A piece with such a growth is about to rise. */
const RISES = 6
/** So many items are still shown beyond the capacity. */
const EXCESS = 6

export const pieceLevel = ({ id }: { id: number }) => levelText(Config('equipment')?.[id]?.lv)
export const rises = ({ cultureAttr }: Partial<BaseType.BagData>) => cultureAttr?.[0]?.type === RISES

/** What neither the trainer nor a creature wears; the rest takes no room. */
function unworn(): BaseType.BagData[] {
  const { mapBag = [] } = zqx.NewStore.getData('bagInfo')
  const worn = new Set(
    zqx.DataMgr.getDataInst('Card')
      .getEquipList()
      .map(({ uid }) => uid),
  )
  return mapBag.filter(({ uid, enter }) => !enter && !worn.has(uid))
}

/** How many items lie in the bag. */
export const carried = (capacity: number) => Math.min(unworn().length, capacity)

/** The bag as its cells show it, with empty ones up to its capacity. */
export function bagCells(capacity: number): ItemUnitRow[] {
  const items = unworn()
    .slice(0, capacity + EXCESS)
    .map(cellOf)
  const cells: ItemUnitRow[] = zqx.DataMgr.getDataInst('Bag').sortByEuqipQuality(items)
  while (cells.length < capacity) cells.push({})
  return cells
}

function cellOf(item: BaseType.BagData): ItemUnitRow & { item: BaseType.BagData } {
  const { type = '', isuse } = Config('item')?.[item.id] ?? {}
  const cell = { item, isuse: isuse?.includes(1) ?? false, click: () => openBagItem(item) }
  if (COUNTED.includes(type)) return { ...cell, count: `X${item.count}` }
  if (type === 'REWARD') return { ...cell, showGreen: true }
  if (type !== 'EQUIPMENT') return cell
  const card = zqx.DataMgr.getDataInst('Card')
  const better = !card.boolWeardEquip(Config('equipment')?.[item.id]?.type) || card.boolHasSameType(item)
  return { ...cell, count: pieceLevel(item), showUp: better, upAni: rises(item) }
}
