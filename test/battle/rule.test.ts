import { expect, test } from 'vitest'
import { FISH, FOX, LEEK, troop } from './troops'
import '../../sandbox/features'
import { Course, fightUnseen } from '../../sandbox/features/battle/course'
import { type Entry, performAll } from '../../sandbox/features/battle/deeds'
import { Buff, buff, type Extra } from '../../sandbox/features/battle/extras'
import { Fight, SKIP } from '../../sandbox/features/battle/fight'
import { showFight } from '../../sandbox/features/battle/show_fight'
import { FREE_BLOW, SKILLS } from '../../sandbox/features/battle/skills'
import type { Unit } from '../../sandbox/features/battle/unit'
import { BattleTag } from '../../src/protocol'

const nested = (entries: Entry[] = []): Entry[] => entries.flatMap((entry) => [entry, ...nested(entry.tar)])
const duel = (foes = [FISH]) => new Fight([troop([FOX], 30), troop(foes, 20)], 2, 7)

/** Twelve creatures twice, with one extra turn and without the one that falls. */
const REHEARSED = 24

test.each([1, 2, 3, 4, 5])(
  'the show fight begins with every kind of step, entry and buff (seed %i)',
  (seed) => {
    const { action } = new Course({ ...showFight(1), seed, auto: true }).bouts[0]!.script
    const steps = action.slice(0, REHEARSED).flatMap(({ flows = [] }) => flows)
    const entries = nested(steps.flatMap(({ tar = [] }) => tar))
    const skills = steps.flatMap(({ id }) => SKILLS[id] ?? [])
    const tags = new Set(entries.map(({ tag }) => tag))
    const buffs = new Set(entries.flatMap(({ buff = [] }) => buff.map(({ id }) => id)))
    const missing = [
      ...Object.entries(BattleTag)
        .filter(([, tag]) => !tags.has(tag))
        .map(([name]) => name),
      ...[4, 7, 20, 26].filter((id) => !buffs.has(id)).map((id) => `buff ${id}`),
      ...[1, 2, 3].filter((type) => !steps.some((step) => step.type === type)).map((type) => `step ${type}`),
      ...[1, 2, 3, 4].filter((act) => !skills.some((skill) => skill.act === act)).map((act) => `act ${act}`),
      ...Object.entries({
        'pet step': steps.some(({ pet }) => pet),
        'pet hit': entries.some(({ pet }) => pet),
        chain: skills.some(({ isshoot }) => isshoot),
        awakening: skills.some(({ skilltype }) => skilltype === 1),
      }).flatMap(([name, there]) => (there ? [] : [name])),
    ]
    expect(missing).toEqual([])
  },
)

test('a unit obeys the chosen skill and target, skips, and replaces what it cannot pay', () => {
  const fight = duel([FISH, LEEK])
  const [step] = fight.turn({ skill: 2, tar: 3 }).flows!
  expect([step!.id, step!.sp, step!.tar![0]!.uid]).toEqual([10102, 20, 3])

  expect(duel().turn({ skill: SKIP }).flows).toEqual([])

  const poor = duel()
  poor.units[0]!.sp = 0
  expect(poor.turn({ skill: 2 }).flows![0]!.id).toBe(FREE_BLOW)
})

test('after 30 turns each the attacker has lost', () => {
  const fight = duel()
  let turns = 0
  for (; fight.next; turns++) fight.turn({ skill: SKIP })
  expect([turns, fight.winner]).toEqual([60, 2])
})

test('wounds stay through a list of foes, which ends with the first loss', () => {
  const foes = [troop([LEEK], 15), troop([FISH], 90), troop([LEEK], 1)]
  const course = new Course({ type: 1, team: troop([FOX], 20), foes, seed: 3 })
  const [first, second, third] = course.bouts
  expect(second!.script.info.units![0]!.attr![1]).toBe(first!.fight.units[0]!.hp)
  expect(first!.fight.units[0]!.hp).toBeLessThan(first!.fight.units[0]!.fighter.maxHp)
  expect([third, course.outcome().won]).toEqual([undefined, false])
})

test('a defender is side 2, and the damage is what the foes have lost', () => {
  const foes = troop([LEEK], 5)
  const outcome = fightUnseen({ type: 1, team: troop([FOX], 50), foes, attacker: 77 })
  expect(outcome).toMatchObject({
    won: true,
    damage: foes.fighters[0]!.maxHp,
    foes: [{ fighters: [{ hp: 0 }] }],
  })
})

test('a mode’s rules soften what no defence stops, and make its bosses mighty', () => {
  const rules = { trueDamage: 0.1, overTime: 0.5, mightyBosses: true }
  const fight = new Fight([troop([FOX], 30), troop([FISH], 20, { boss: true })], 2, 7, rules)
  const [fox, boss] = fight.units as [Unit, Unit]
  const tagsOf = (extra: Extra, more = {}) =>
    performAll([extra], { fight, self: fox, other: boss, skill: SKILLS[FREE_BLOW]!, ...more }).map(
      ({ tag }) => tag,
    )
  const lostBy = (act: () => void) => {
    const before = boss.hp
    act()
    return before - boss.hp
  }
  expect(lostBy(() => tagsOf({ does: 'wound', share: 50 }))).toBe(20)
  expect(lostBy(() => tagsOf({ does: 'wound', share: 10 }, { skill: undefined }))).toBe(20)
  expect(tagsOf(buff('sleep', 1))).toEqual([BattleTag.BuffImm])

  fox.hp = 100
  expect(tagsOf({ does: 'leech', share: 50, on: 'self' }, { dealt: 80 })).toEqual([])
  expect(tagsOf({ does: 'heal', share: 10, on: 'self' })).toEqual([BattleTag.Heal])
  fight.turn({ skill: SKIP })
  fight.turn()
  expect(fox.buffs.map(({ id }) => id)).toEqual([Buff.wilt])
  expect(tagsOf({ does: 'heal', share: 10, on: 'self' })).toEqual([])
})
