import { globals } from '../../global'
import type { BaseType } from '../../protocol'
import { MOST_HALOS, type Pet, PetGear, petGear } from '../../rules/pet'
import { Config } from '../../tables'
import { zqx } from '../../zqx'

export enum PetSkillKind {
  talent = 1,
  halo,
}

/** A talent or a halo of a pet. */
export interface PetSkill {
  type: PetSkillKind
  /** Nothing for an empty place. */
  cfg?: BaseType.EquipData | undefined
}

/** What is shown of one. */
export interface SkillFacts {
  name: string
  word: string
  picture: string
  level?: number | undefined
}

/** Also the folders of their pictures. */
export const SKILL_TABLES = { [PetSkillKind.talent]: 'pettalent', [PetSkillKind.halo]: 'pethalo' } as const

export const skillIcon = (type: PetSkillKind, picture: number | string) =>
  `${globals.ResNetPath}pet/${SKILL_TABLES[type]}/${picture}`

export const talentsOf = (pet: Pet): PetSkill[] =>
  petGear(pet, PetGear.talent).map((cfg) => ({ type: PetSkillKind.talent, cfg }))

/** Always four places. */
export function halosOf(pet: Pet): PetSkill[] {
  const halos = petGear(pet, PetGear.halo)
  return Array.from({ length: MOST_HALOS }, (_, at) => ({ type: PetSkillKind.halo, cfg: halos[at] }))
}

/** Nothing for an empty place. */
export function factsOfSkill({ type, cfg }: PetSkill): SkillFacts | undefined {
  if (!cfg) return undefined
  const row = Config(SKILL_TABLES[type])?.[cfg.id]
  if (!row) return void console.error(`The table ${SKILL_TABLES[type]} has no row ${cfg.id}.`)
  const { getConfigRealStr, formatString } = zqx.CodeBase
  return {
    name: formatString(getConfigRealStr(row, 'name'), cfg.vtype ?? 0),
    word: getConfigRealStr(row, 'word'),
    picture: skillIcon(type, (type === PetSkillKind.halo && row.icon) || cfg.id),
    level: row.level,
  }
}
