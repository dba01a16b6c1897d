import type { Battle, Payload } from '../../../src/protocol'
import { Dice } from '../../art/dice'
import { tables } from '../../tables'
import { damage, type Entry, harm, performAll, reach, stir } from './deeds'
import { Buff, TICKS } from './extras'
import { formationFactor, petFactor } from './matchups'
import { FREE_BLOW, Kind, Range, SKILLS, type Skill } from './skills'
import type { Cue, Luck, Team } from './teams'
import { MAX_SP, Unit } from './unit'

export type Round = Payload<Battle.ActionData>
type Step = Payload<Battle.FlowData>

/** What a unit shall do: the place of a skill in its list, from 1, or `SKIP`; and at whom. */
export interface Choice {
  skill?: number | undefined
  tar?: number | undefined
}

export const SKIP = -1

/** What a mode changes of the turn rule. */
export interface Rules {
  /** What is left of damage that no defence softens, and of that which buffs do turn by turn. */
  trueDamage: number
  overTime: number
  /** A boss's blows keep their targets from healing, and neither sleep nor leech touches a boss. */
  mightyBosses: boolean
}

const PLAIN: Rules = { trueDamage: 1, overTime: 1, mightyBosses: false }
/** What every unit gains when its turn comes, the battle's first turn aside. */
export const SP_PER_TURN = 15
const TURNS = 30
const Step = { skill: 1, pause: 2, instant: 3 } as const
/** In percent: how often a pet takes a blow for its team, and how often it joins an attack. */
const PET_GUARDS = 12
const PET_JOINS = 20

interface Pet {
  id: number
  side: number
  hp: number
  maxHp: number
}

/** The turn rule: one fight of two teams. The first attacks, and is side 1. */
export class Fight {
  readonly units: Unit[]
  readonly dice: Dice
  /** The HP that each side has lost. */
  readonly taken = [0, 0]
  private readonly pets: Pet[]
  /** The order of the turns to come; who has an extra turn stands in it twice. */
  private queue: Unit[]
  /** The turn that is being played, if it is rehearsed. */
  private cue: Cue | undefined

  constructor(
    private readonly teams: readonly [Team, Team],
    public weather: number,
    seed: number,
    readonly rules = PLAIN,
  ) {
    this.dice = new Dice(seed)
    this.units = teams
      .flatMap(({ fighters }, i) => fighters.map((fighter) => ({ fighter, side: i + 1 })))
      .map(({ fighter, side }, i) => new Unit(i + 1, side, fighter))
    this.pets = teams.flatMap(({ pet }, i) => (pet ? [{ ...pet, side: i + 1, maxHp: pet.hp }] : []))
    for (const unit of this.living()) stir(this, unit, 'start')
    this.queue = this.living().sort((a, b) => b.stat('speed') - a.stat('speed'))
  }

  /** The side that has won; none while the fight goes on. */
  get winner(): number | undefined {
    if (this.living(1).length === 0) return 2
    if (this.living(2).length === 0) return 1
    return this.queue[0]!.turns >= TURNS ? 2 : undefined
  }

  /** Whose turn it is. */
  get next(): Unit | undefined {
    return this.winner ? undefined : this.queue[0]
  }

  /** The field as it stands now. */
  state() {
    const info = {
      units: this.units.map((unit) => unit.record()),
      pet: this.pets.map(({ id, side, hp, maxHp }) => ({ id, side, attr: [0, hp, maxHp] })),
      form: this.teams.map(({ formation }) => formation),
      weather: this.weather,
    }
    return { info, queue: uids([...new Set(this.queue)]), nextUnit: this.next?.uid ?? -1 }
  }

  /** Plays the turn of the next unit. What the choice leaves open, or what cannot be, the unit decides itself. */
  turn(choice: Choice = {}): Round {
    const unit = this.queue[0]!
    const queue = uids(this.queue)
    const cue = unit.cues.shift()
    this.cue = choice.skill ? undefined : cue
    const flows = unit.held || choice.skill === SKIP ? [] : this.act(unit, choice)
    if (unit.alive && !this.winner) flows.push(...this.afterTurn(unit))
    this.passOn(unit)
    return { queue, flows, nowUnit: unit.uid, nextUnit: this.next?.uid ?? -1, nextQueue: uids(this.queue) }
  }

  // What deeds ask of it

  living(side?: number): Unit[] {
    return this.units.filter((unit) => unit.alive && (!side || unit.side === side))
  }

  /** The living in a unit's row. */
  row({ side, fighter }: Unit): Unit[] {
    return this.living(side).filter((unit) => unit.fighter.pos > 3 === fighter.pos > 3)
  }

  lucky(luck: Luck, percent = 100): boolean {
    return percent >= 100 || (this.cue ? this.cue[2] === luck : this.dice.roll() * 100 < percent)
  }

  formationFactor(side: number): number {
    return formationFactor(this.teams[side - 1]!.formation, this.teams[2 - side]!.formation) / 10000
  }

  /** False when the unit is in its extra turn already. */
  grantTurn(unit: Unit): boolean {
    if (this.queue.lastIndexOf(unit) > 0) return false
    this.queue.splice(1, 0, unit)
    return true
  }

  // A turn

  private act(self: Unit, choice: Choice): Step[] {
    const id = this.chooseSkill(self, choice)
    const skill = SKILLS[id]!
    const candidates = this.candidates(self, skill)
    const aim = candidates.find(({ uid }) => uid === choice.tar) ?? this.chooseTarget(skill, candidates)
    self.sp -= skill.sp
    self.skills = self.skills.map((each) => (each.id === id ? { id, count: each.count - 1 } : each))

    const tar = this.guarded(self, skill, aim) ?? this.use(self, skill, aim)
    const step = { uid: self.uid, type: Step.skill, id, sp: self.sp, skill: self.skills, tar }
    return [step, ...(skill.power ? this.petJoins(self, aim) : [])]
  }

  private use(self: Unit, skill: Skill, aim: Unit): Entry[] {
    const group = skill.type === Range.all ? this.living(aim.side) : this.row(aim)
    const targets = [aim, ...group.filter((unit) => unit !== aim)].slice(0, skill.targetnum)
    const cause = { fight: this, self, skill }
    const before = this.taken[aim.side - 1]!
    const entries = targets.flatMap((other) => (other.alive ? [reach({ ...cause, other })] : []))
    const dealt = this.taken[aim.side - 1]! - before
    const own = skill.extras.filter(({ on }) => on === 'self')
    return [...entries, ...performAll(own, { ...cause, other: aim, dealt })]
  }

  /** The other side's pet throws itself before a single target. */
  private guarded(self: Unit, skill: Skill, aim: Unit): Entry[] | undefined {
    const pet = this.petOf(aim.side)
    if (!pet || !skill.power || skill.targetnum > 1 || !this.lucky('petGuards', PET_GUARDS)) return undefined
    pet.hp = Math.max(0, pet.hp - damage({ fight: this, self, other: aim, skill }, aim, skill.power))
    return [{ uid: aim.uid, pet: true, attr: [0, pet.hp, pet.maxHp] }]
  }

  private petJoins(self: Unit, aim: Unit): Step[] {
    const pet = this.petOf(self.side)
    if (!pet || !self.alive || !aim.alive || !this.lucky('petJoins', PET_JOINS)) return []
    const [own = 0, other = 0] = [pet, this.petOf(aim.side)].map((each) => each && tables.pet[each.id]?.type)
    const bite = damage({ fight: this, self, other: aim }, aim, (20 * petFactor(own, other)) / 10000)
    return [
      { uid: self.uid, type: Step.skill, id: 0, pet: true },
      { uid: self.uid, type: Step.pause, id: 0, tar: [harm(this, aim, bite, 'Comp')] },
    ]
  }

  private petOf(side: number): Pet | undefined {
    return this.pets.find((pet) => pet.side === side && pet.hp > 0)
  }

  /** Traits work without a pause; what a buff does gets one. */
  private afterTurn(self: Unit): Step[] {
    const traits = stir(this, self, 'turn')
    const ticks = self.buffs.flatMap(({ id }) => TICKS[id] ?? [])
    return [
      { uid: self.uid, type: Step.instant, id: 0, tar: traits },
      { uid: self.uid, type: Step.pause, id: 0, tar: performAll(ticks, { fight: this, self, other: self }) },
    ].filter(({ tar }) => tar.length > 0)
  }

  /** The client counts buff rounds and SP between two turns by itself, in just this way. */
  private passOn(done: Unit): void {
    const rest = this.queue.slice(1)
    const wasExtra = rest.includes(done) && rest[0] !== done
    if (!wasExtra) done.turns += 1
    this.queue = (wasExtra ? rest : [...rest, done]).filter(({ alive }) => alive)
    const { next } = this
    if (!next) return
    done.buffs = done.buffs
      .map((each) => ({ ...each, round: each.round - 1 }))
      .filter(({ round }) => round > 0)
    next.sp = Math.min(MAX_SP, next.sp + SP_PER_TURN)
  }

  // Choosing

  /** Whom a skill can be aimed at. */
  private candidates(self: Unit, { friend, incude }: Skill): Unit[] {
    if (friend === 2)
      return this.living(self.side).filter((unit) => (incude ? (unit === self) === (incude === 2) : true))
    const forced = self.buffs.find(({ id }) => id === Buff.taunt)?.value[0]
    return this.living(3 - self.side).filter(({ uid }) => !forced || uid === forced)
  }

  private chooseSkill(self: Unit, choice: Choice): number {
    const taunted = self.buffs.some(({ id }) => id === Buff.taunt)
    const usable = self.skills.filter(({ id, count }) => {
      const skill = SKILLS[id]!
      const reaches = this.candidates(self, skill).length > 0 && !(taunted && skill.targetnum > 1)
      return count > 0 && skill.sp <= self.sp && reaches
    })
    const chosen = this.cue?.[0] ?? self.skills[(choice.skill ?? 0) - 1]?.id
    if (chosen && usable.some(({ id }) => id === chosen)) return chosen
    const rated = usable.map(({ id, count }) => {
      const skill = SKILLS[id]!
      const untried = skill.sp > 0 && count >= skill.uses
      return { id, worth: this.worth(self, skill) * (0.5 + this.dice.roll()) * (untried ? 2 : 1) }
    })
    return rated.sort((a, b) => b.worth - a.worth)[0]?.id ?? FREE_BLOW
  }

  private worth(self: Unit, skill: Skill): number {
    if (skill.power)
      return skill.power * Math.sqrt(Math.min(skill.targetnum, this.living(3 - self.side).length))
    const needed = this.living(self.side).some((unit) => unit.hp < unit.share(60))
    return skill.atktype !== Kind.heal ? 70 : needed ? 110 : 0
  }

  /** Help goes to the weakest, blows mostly to the front row. */
  private chooseTarget({ friend }: Skill, candidates: Unit[]): Unit {
    const cued = candidates.find(({ fighter }) => fighter.pos === this.cue?.[1])
    if (cued) return cued
    const health = (unit: Unit) => unit.hp / unit.fighter.maxHp
    if (friend === 2) return candidates.toSorted((a, b) => health(a) - health(b))[0]!
    const front = candidates.filter(({ fighter }) => fighter.pos <= 3)
    return this.dice.pick(front.length > 0 && this.dice.roll() < 0.75 ? front : candidates)
  }
}

const uids = (units: readonly Unit[]) => units.map(({ uid }) => uid)
