import { Config } from '../../../tables'
import type { ItemRow } from '../../../tables/rows/item'

/** A cell of the bag; an empty one has no item. */
interface Cell {
  item?: { id: number }
}

const groups = ['CARDEXPITEM', 'REWARD']

/** Equipment, items with experience, boxes, everything else. */
const groupOf = ({ type, effecttype = '' }: ItemRow) => {
  if (type === 'EQUIPMENT') return 0
  const group = groups.indexOf(effecttype)
  return group < 0 ? 3 : group + 1
}

const levelOf = (id: number) => Config('equipment')?.[id]?.lv ?? 0

/** The filled cells in the order in which the bag shows them. */
export function sortCells<C extends Cell>(cells: C[]): C[] {
  return cells
    .flatMap((cell) => {
      const row = Config('item')?.[cell.item?.id ?? 0]
      return row ? { cell, id: cell.item!.id, row, group: groupOf(row) } : []
    })
    .sort((a, b) => {
      if (a.group !== b.group) return a.group - b.group
      if (a.group === 0) return b.row.quality - a.row.quality || levelOf(b.id) - levelOf(a.id)
      if (a.group === 3 && a.row.effecttype === b.row.effecttype) return b.row.quality - a.row.quality
      return a.id - b.id
    })
    .map(({ cell }) => cell)
}
