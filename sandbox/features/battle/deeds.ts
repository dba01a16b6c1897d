import { type Battle, BattleTag, type Payload } from '../../../src/protocol'
import { beings } from '../elves/natives'
import { Buff, type Deeds, type Extra, type TagName } from './extras'
import type { Fight } from './fight'
import { FAVOURED, factorAgainst } from './matchups'
import { Kind, SKILLS, type Skill } from './skills'
import { TRAITS, type Trait } from './traits'
import { MAX_RAGE, MAX_SP, type Unit } from './unit'

// What happens to units, each with the entries that tell the client. A unit's lists are replaced and never changed,
// so an entry keeps them as they were.

export type Entry = Payload<Battle.FlowTargetData>

/** Who does something to whom, and by what. */
export interface Cause {
  fight: Fight
  self: Unit
  other: Unit
  skill?: Skill
  trait?: number
  /** The damage that the skill has dealt. */
  dealt?: number
}

const WILTING = 2
const MISS = 4
const CRITICAL = 12

const entry = ({ uid }: Unit, tag: TagName | undefined, rest: Partial<Entry> = {}): Entry => ({
  uid,
  ...(tag && { tag: BattleTag[tag] }),
  ...rest,
})

const within = (value: number, most: number) => Math.max(0, Math.min(most, value))

const isBad = ({ id, value = [] }: { id: number; value?: number[] }) =>
  id !== Buff.stats || value.some((amount) => amount < 0)

const isMighty = ({ fighter }: Unit, { rules }: Fight) => rules.mightyBosses && fighter.boss

function rebuff(unit: Unit, buffs: Battle.BuffData[], tag: TagName): Entry {
  unit.buffs = buffs
  return entry(unit, tag, { buffChange: true, buff: buffs })
}

export function damage({ fight, self, skill }: Cause, target: Unit, power: number): number {
  const physical = (skill?.atktype ?? Kind.physical) === Kind.physical
  const attack = self.stat(physical ? 'attack' : 'magic')
  const defence = target.stat(physical ? 'defence' : 'ward')
  const element = skill?.attribute ?? 0
  const factors = [
    factorAgainst(element, target.elements) / 100,
    FAVOURED[fight.weather] === element ? 1.2 : 1,
    fight.formationFactor(self.side),
    1 + self.rage * 0.03,
    0.92 + fight.dice.roll() * 0.16,
  ]
  const plain = ((power / 70) * attack * attack) / (attack + defence)
  return Math.max(1, Math.round(factors.reduce((product, factor) => product * factor, plain)))
}

/** The shield takes what it can. */
export function harm(fight: Fight, unit: Unit, amount: number, tag?: TagName): Entry {
  const blocked = Math.min(unit.shield, amount)
  const shield = blocked ? unit.set({ shield: unit.shield - blocked }) : []
  if (blocked === amount) return entry(unit, 'ImmDamage', { attr: shield })
  const lost = Math.min(unit.hp, amount - blocked)
  fight.taken[unit.side - 1]! += lost
  const attr = [...unit.set({ hp: unit.hp - lost }), ...shield]
  return entry(unit, tag, { val: amount - blocked, attr, tar: unit.alive ? [] : released(fight, unit) })
}

/** Nobody stays bound to one who has fallen. */
function released(fight: Fight, fallen: Unit): Entry[] {
  return fight.living().flatMap((unit) => {
    const kept = unit.buffs.filter(({ id, value }) => id !== Buff.taunt || value[0] !== fallen.uid)
    return kept.length < unit.buffs.length ? [rebuff(unit, kept, 'BuffRemove')] : []
  })
}

function mend(unit: Unit, amount: number, tag: TagName): Entry[] {
  if (unit.buffs.some(({ id }) => id === Buff.wilt)) return []
  const val = Math.min(amount, unit.fighter.maxHp - unit.hp)
  return val > 0 ? [entry(unit, tag, { val, attr: unit.set({ hp: unit.hp + val }) })] : []
}

/** A buff takes the place of one like it. */
function lay(unit: Unit, { id, rounds, value = [] }: Deeds['buff'], from: Unit, spSkill?: number): Entry {
  const laid = {
    id,
    round: rounds,
    value: id === Buff.taunt ? [from.uid, 1] : value,
    ...(spSkill && { spSkill }),
  }
  const others = unit.buffs.filter(
    (old) => old.id !== id || (id === Buff.stats && `${old.value}` !== `${value}`),
  )
  return rebuff(unit, [...others, laid], 'AddBuff')
}

const DEEDS: { [Does in keyof Deeds]: (unit: Unit, deed: Deeds[Does], cause: Cause) => Entry[] } = {
  strike: (unit, { power, tag }, cause) => [harm(cause.fight, unit, damage(cause, unit, power), tag)],
  wound(unit, { share, tag }, { fight, skill, trait }) {
    const left = skill || trait ? fight.rules.trueDamage : fight.rules.overTime
    return [harm(fight, unit, Math.ceil(unit.share(share) * left), tag)]
  },
  heal: (unit, { share, tag = 'Heal' }) => mend(unit, unit.share(share), tag),
  leech: (unit, { share }, { fight, other, dealt = 0 }) =>
    isMighty(other, fight) ? [] : mend(unit, Math.ceil((dealt * share) / 100), 'Leech'),
  shield: (unit, { share }) => [
    entry(unit, undefined, { attr: unit.set({ shield: Math.max(unit.shield, unit.share(share)) }) }),
  ],
  sp(unit, { amount, tag = 'AddSp' }) {
    const sp = within(unit.sp + amount, MAX_SP)
    return sp === unit.sp ? [] : [entry(unit, tag, { val: sp - unit.sp, attr: unit.set({ sp }) })]
  },
  rage: (unit, { amount }) => [
    entry(unit, 'Nuqi', { attr: unit.set({ rage: within(unit.rage + amount, MAX_RAGE) }) }),
  ],
  buff(unit, deed, { fight, self, trait }) {
    if (deed.id === Buff.sleep && isMighty(unit, fight)) return [entry(unit, 'BuffImm')]
    const wards = isBad(deed) && unit.traits.map((id) => TRAITS[id]?.wards).find(Boolean)
    if (wards === 'ReflectBuff' && self.alive) return [entry(unit, wards, { tar: [lay(self, deed, unit)] })]
    return [wards ? entry(unit, 'BuffImm') : lay(unit, deed, self, trait)]
  },
  cleanse(unit) {
    const good = unit.buffs.filter((each) => !isBad(each))
    return good.length < unit.buffs.length ? [rebuff(unit, good, 'BuffRemove')] : []
  },
  prolong(unit, { rounds }) {
    const longer = unit.buffs.map((each) => ({ ...each, round: each.round + rounds }))
    return [rebuff(unit, longer, 'ChangeBuff')]
  },
  weather(unit, { id }, { fight }) {
    fight.weather = id
    return [entry(unit, 'Weather', { val: id })]
  },
  again: (unit, _, { fight }) => (fight.grantTurn(unit) ? [entry(unit, 'InsertQueue')] : []),
  uses(unit, { count }) {
    unit.skills = unit.skills.map((each) => ({ ...each, count: each.count + count }))
    return [entry(unit, 'ModSkillCount', { skill: unit.skills })]
  },
  learn(unit, { skill: id }) {
    if (!unit.skills.some((each) => each.id === id))
      unit.skills = [...unit.skills, { id, count: SKILLS[id]!.uses }]
    return [entry(unit, 'AddSkill', { val: id, skill: unit.skills })]
  },
  grow(unit) {
    const next = beings[unit.species]!.cardid?.[0]
    if (!next) return []
    unit.species = next
    return [entry(unit, 'Transform', { val: next, skill: unit.skills })]
  },
  mirror: (unit, _, { other }) => [entry(unit, 'ModRace', { attr: unit.set({ types: other.types }) })],
}

function perform<Does extends keyof Deeds>(extra: Extra<Does>, cause: Cause): Entry[] {
  const { fight, self, other } = cause
  const beside = () => fight.row(other).find(({ fighter }) => Math.abs(fighter.pos - other.fighter.pos) === 1)
  const unit = extra.on === 'self' ? self : extra.on === 'beside' ? beside() : other
  if (!unit?.alive) return []
  if (fight.lucky('extra', extra.chance)) return DEEDS[extra.does](unit, extra, cause)
  return extra.does === 'buff' ? [entry(unit, 'BuffNo')] : []
}

export const performAll = (extras: readonly Extra[], cause: Cause): Entry[] =>
  extras.flatMap((extra) => perform(extra, cause))

/** Lets the unit's traits for that moment work; `other` is who brought the moment about. */
export function stir(fight: Fight, self: Unit, when: Trait['when'], other = self): Entry[] {
  return self.traits.flatMap((id) => {
    const trait = TRAITS[id]
    if (!trait || trait.when !== when || !fight.lucky('trait', trait.chance)) return []
    if (when === 'low') self.traits = self.traits.filter((each) => each !== id)
    const tar = performAll(trait.extras ?? [], { fight, self, other, trait: id })
    if (trait.quiet || !self.alive || tar.length === 0) return tar
    return [entry(self, 'TriggerSpSkill', { val: id, spSkill: id, tar })]
  })
}

/** A skill reaches one target: its blow, its extras, and what the target's traits answer. */
export function reach(cause: Cause & { skill: Skill }): Entry {
  const { fight, self, other, skill } = cause
  const extras = skill.extras.filter(({ on }) => on !== 'self')
  if (!skill.power) return entry(other, undefined, { tar: performAll(extras, cause) })
  const dodge = other.traits.reduce((sum, id) => sum + (TRAITS[id]?.dodge ?? 0), MISS)
  if (!other.held && fight.lucky('miss', dodge)) return entry(other, 'Miss')
  const critical = fight.lucky('critical', CRITICAL)
  const amount = damage(cause, other, skill.power * (critical ? 1.6 : 1))
  const blow = harm(fight, other, amount, critical ? 'Crit' : undefined)
  const tar = [...(blow.tar ?? []), ...performAll(extras, cause)]
  if (isMighty(self, fight) && other.alive)
    tar.push(...DEEDS.buff(other, { id: Buff.wilt, rounds: WILTING }, cause))
  tar.push(...stir(fight, other, other.alive ? 'hit' : 'fall', self))
  if (other.alive && other.hp <= other.share(50)) tar.push(...stir(fight, other, 'low', self))
  return { ...blow, tar }
}
