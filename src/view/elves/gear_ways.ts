import { tell } from '../../mgrs/code_base/say'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { ownedGear } from './elves_gear_unit'
import { levelOfButton, roleLevel } from './gates'

/** What a creature carries and wears: the function button, the way, and why it may not be open. */
const GEAR = {
  carried: { button: 1033, way: 69 },
  stones: { button: 1023, way: 44 },
  equipment: { button: 1028, way: 49 },
} as const

export type GearKind = keyof typeof GEAR

const OPENS_AT = 1002228
const NO_EQUIPMENT = 1001898

export const hasStones = () => !!Config('buttonsort')?.[GEAR.stones.button]?.isOpen

/** The level from which on it opens, 0 once that is reached. */
export function levelFor(kind: GearKind): number {
  const level = levelOfButton(GEAR[kind].button)
  return roleLevel() < level ? level : 0
}

/** Opens the gear of a creature; `refusal` is why this creature can't have it. True when it has opened. */
export function openGear(kind: GearKind, data: object, refusal?: number): boolean {
  const no = (why: number, level?: number) => {
    tell(why, level)
    return false
  }
  const level = levelFor(kind)
  if (level) return no(OPENS_AT, level)
  if (refusal) return no(refusal)
  if (kind === 'equipment' && !ownedGear().length) return no(NO_EQUIPMENT)
  zqx.CodeBase.openDesignatedUI(GEAR[kind].way, { ...data })
  return true
}
