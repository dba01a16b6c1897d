import type { CardTeam } from '../../protocol'
import { Config } from '../../tables'
import { configList } from '../../tables/config_value'
import { heldOf } from './items'

export const FORMATIONS = [1, 2, 3, 4, 5, 6, 7]
export const HIGHEST_FORMATION = 15

const FORMATION_ITEMS = 10279

/** Without a level, the first row of the formation: it has name and icon. */
export const formationRow = (type: number, level?: number) =>
  Object.values(Config('embattle') ?? {}).find((row) => row.type === type && row.lv === (level ?? row.lv))

/** The item that raises a formation, and the experience that one of it gives. */
export function formationItem(type: number) {
  const id = Number(configList(FORMATION_ITEMS)[type - 1]) || 0
  const count = heldOf(id) || 0
  return { id, count, exp: Number(Config('item')?.[id]?.effectvalue?.[0] ?? 0) }
}

/** There are items enough for the formation's next level. */
export function canGrow({ formId, info: [level = 0, exp = 0] }: CardTeam.FormationLevel): boolean {
  const item = formationItem(formId)
  const row = formationRow(formId, level)
  return !!row && item.count > 0 && level < HIGHEST_FORMATION && exp + item.count * item.exp >= (row.exp ?? 0)
}
