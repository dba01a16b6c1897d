/*
 * Shows each slot's progress towards its next goal and, below, the mastery tier reached beside the
 * one that follows. All of it is worked out once in `initWidget` from the worn pieces: their slot
 * levels feed the cells one by one, and together they give the two tiers. It doesn't follow the
 * store, so later changes don't show while it stays open.
 */
import { Piece as Mark, Pop, Txt } from '../../core/kit'
import type { EquipmentMasterRow } from '../../tables/rows/equipmentMaster'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'
import { equip_master_unit } from './equip_master_unit'
import { equip_masterAttr_unit, Lines } from './equip_masterAttr_unit'
import { goalOf, mastery } from './mastery'
import { SLOTS, slotLevel, slotOf, wornPieces } from './piece'

const COLUMN = { width: 284, align: 'center', overflow: 'shrink' } as const

/**
 * The names built here from the prefix, such as `reachedTitle` and `reachedLines`, are the ones
 * `showTier` fills, so both must change together.
 */
const tier = (name: string) => (
  <column name={name} gap={4}>
    <Txt name={`${name}Title`} as="rowTitle" {...COLUMN} height={36} />
    <Txt name={`${name}Describe`} as="note" role="note" {...COLUMN} height={32} />
    <Lines name={`${name}Lines`} width={COLUMN.width} />
  </column>
)

export const layout = (
  <Pop width={688} title={['强化大师', 'Mastery', '강화 마스터']} gap={16}>
    <grid columns={2} gap={8} width={608}>
      {SLOTS.map((slot) => (
        <prefab is="equip_master_unit" name={`slot${slot}`} />
      ))}
    </grid>
    <row gap={2}>
      {tier('reached')}
      <Mark name="ndArrow" is="stat-arrow" width={36} height={36} />
      {tier('next')}
    </row>
  </Pop>
)

/** The colour of values that are still to be had. */
const GREEN = 2

/** What all creatures gain once every slot is strengthened to a multiple of ten. */
export class equip_master_pop extends view_base {
  override initWidget(): void {
    const worn = wornPieces()
    for (const slot of SLOTS) {
      const item = worn.find((piece) => slotOf(piece) === slot)
      // A slot with nothing worn gets an empty object, and the cell falls back to its own
      // defaults.
      const cell = item ? { item, lv: slotLevel(item), max: goalOf(slotLevel(item)) } : {}
      this.part(`slot${slot}`, equip_master_unit).setData(cell)
    }
    // An empty slot adds no level to this list, not even a zero.
    const { reached, next } = mastery(worn.map(slotLevel))
    this.showTier('reached', reached)
    this.showTier('next', next, GREEN)
    // The arrow points to the next tier, so it goes when there is none.
    this.shown('ndArrow', !!next)
  }

  /**
   * Without a row the whole column is hidden, and the return keeps the lines below from reading a
   * missing row.
   */
  private showTier(part: string, row: EquipmentMasterRow | undefined, grade = 0): void {
    this.shown(part, !!row)
    if (!row) return
    this.write(`${part}Title`, zqx.CodeBase.getConfigRealStr(row, 'title'))
    this.write(`${part}Describe`, zqx.CodeBase.getConfigRealStr(row, 'describe'))
    this.list(`${part}Lines`, equip_masterAttr_unit).showItem(
      (row.attribute ?? []).map((bonus) => ({ bonus, grade })),
    )
  }
}
