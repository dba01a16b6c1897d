import { lang } from '../../global'
import { Growth, growthOf } from '../../mgrs/code_base/creatures'
import { text } from '../../mgrs/code_base/say'
import type { BaseType } from '../../protocol'
import { Config } from '../../tables'

const ASSIST = 5
const ASSISTS = 1002473
const BASE = 0

/** What a creature adds to the others from its place in the assist team; nothing without one. */
export function assistBonus(creature: BaseType.CardInfo): string {
  const place = creature.team?.pos[ASSIST - 1]
  const conditions = place ? Config('spiritHelp')?.[place]?.condition : undefined
  const base = conditions?.find(([kind]) => kind === BASE)
  if (!conditions || !base) return ''
  const grown = (type: number) => growthOf(creature, type).value
  const reached: Record<number, number> = {
    1: grown(Growth.LEVEL),
    2: Config('item')?.[creature.id]?.quality ?? 0,
    3: grown(Growth.STAR),
    4: grown(Growth.AWAKENING),
    5: creature.selfAttr.reduce((sum, { value = 0 }) => sum + value, 0),
  }
  const rate = conditions
    .filter(([kind, threshold]) => kind === BASE || (reached[kind] ?? 0) >= threshold)
    .reduce((sum, [, , , share]) => sum + share, 0)
  return `${text(ASSISTS)}${lang.EquipMentType[base[2]] ?? ''}: ${rate / 100}%`
}
