import type { Battle } from '../../../src/protocol'
import { beings } from '../elves/natives'
import { Buff, HOLDS, Stat } from './extras'
import { FREE_BLOW, Rank, SKILLS } from './skills'
import type { Cue, Fighter } from './teams'
import { FURY, TRAITS } from './traits'

export const MAX_SP = 100
export const MAX_RAGE = 10
const FIRST_SP = 40
const BOSS = 2

/** The numbers by which the client knows what a unit has. */
const ATTRIBUTE = {
  hp: 2,
  maxHp: 3,
  types: 4,
  shield: 5,
  sp: 6,
  maxSp: 7,
  sex: 8,
  rageLevel: 136,
  rage: 137,
  maxRage: 138,
}

type Changing = Partial<Pick<Unit, 'hp' | 'types' | 'shield' | 'sp' | 'rage'>>

/** A fighter during its battle. */
export class Unit {
  species: number
  hp: number
  /** Its elements, two decimal digits each. */
  types: number
  shield = 0
  sp: number
  rage = 0
  skills: Battle.SkillData[]
  /** One that works only once is gone afterwards. */
  traits: number[]
  buffs: Battle.BuffData[] = []
  readonly cues: Cue[]
  turns = 0

  constructor(
    readonly uid: number,
    readonly side: number,
    readonly fighter: Fighter,
  ) {
    this.species = fighter.species
    this.cues = [...(fighter.cues ?? [])]
    this.hp = Math.min(fighter.hp ?? fighter.maxHp, fighter.maxHp)
    this.sp = fighter.sp ?? FIRST_SP
    this.types = (beings[fighter.species]!.attribute ?? []).reduce(
      (digits, element) => digits * 100 + element,
      0,
    )
    this.skills = [...fighter.skills, FREE_BLOW].map((id) => ({ id, count: SKILLS[id]!.uses }))
    const giant = fighter.skills.some((id) => SKILLS[id]!.skilltype === Rank.giant)
    this.traits = giant ? [...fighter.traits, FURY] : [...fighter.traits]
  }

  get alive() {
    return this.hp > 0
  }

  get held() {
    return this.buffs.some(({ id }) => HOLDS.includes(id))
  }

  get elements() {
    return [Math.floor(this.types / 100), this.types % 100].filter(Boolean)
  }

  /** With what its traits and buffs add and take. */
  stat(name: keyof typeof Stat) {
    let percent = this.traits.reduce((sum, id) => sum + (TRAITS[id]?.gains?.[name] ?? 0), 100)
    for (const { id, value } of this.buffs) {
      if (id !== Buff.stats) continue
      for (let i = 0; i < value.length; i += 2) if (value[i] === Stat[name]) percent += value[i + 1]!
    }
    return (this.fighter[name] * Math.max(20, percent)) / 100
  }

  /** So many percent of its greatest HP. */
  share(percent: number) {
    return Math.ceil((this.fighter.maxHp * percent) / 100)
  }

  /** Takes the values, and answers them as the pairs of an entry. */
  set(values: Changing): number[] {
    Object.assign(this, values)
    return Object.entries(values).flatMap(([name, value]) => [ATTRIBUTE[name as keyof Changing], value])
  }

  /** The unit as it stands now. */
  record(): Battle.UnitData {
    const { hp, types, shield, sp, rage, fighter } = this
    const rageLevel = this.traits.includes(FURY) ? 1 : 0
    const { maxHp, sex } = fighter
    const values = { hp, maxHp, types, shield, sp, maxSp: MAX_SP, sex, rageLevel, rage, maxRage: MAX_RAGE }
    const attr = new Array<number>(ATTRIBUTE.maxRage).fill(0)
    for (const [name, id] of Object.entries(ATTRIBUTE)) attr[id - 1] = values[name as keyof typeof values]
    const { species: id, side, buffs: buff, skills: skill } = this
    return { id, side, pos: fighter.pos, attr, buff, skill, ...(fighter.boss && { robType: BOSS }) }
  }
}
