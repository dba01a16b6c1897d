import { beforeAll, expect, onTestFinished, test } from 'vitest'
import { awakeningSkill, FREE_BLOW, levelSkill } from '../../sandbox/features/battle/skills'
import { Arrow, arrowOver, typesOf } from '../../src/entity/monster/rules'
import { Config } from '../../src/tables'
import { formationVerdicts, petVerdict } from '../../src/view/battle/matchups'
import { turnOf } from '../../src/view/battle/skill_offers'
import { zqx } from '../../src/zqx'
import { play } from '../play'
import { serve } from '../served'

beforeAll(() => play('new'))

const [CLAW, FLARE, SPRING] = [levelSkill(1, 1), levelSkill(1, 3), levelSkill(2, 4)]
const [RECHARGE, UPDRAFT] = [levelSkill(4, 4), levelSkill(6, 4)]

test.each([
  { sp: 10, bond: undefined, offered: [CLAW, FLARE] },
  { sp: 9, bond: undefined, offered: [CLAW, FLARE, FREE_BLOW] },
  { sp: 9, bond: [7, 1], offered: [CLAW, FREE_BLOW] },
  { sp: 99, bond: [7, 2], offered: [FLARE] },
])('with $sp SP and the forced target $bond', ({ sp, bond, offered }) => {
  const skills = [CLAW, FLARE, FREE_BLOW].map((id) => ({ id, count: 1 }))
  const turn = turnOf(skills, sp, bond ? [{ id: 26, round: 1, value: bond }] : [])
  expect([turn.offers.map(({ skillCfg }) => skillCfg.id), turn._selectUid]).toEqual([offered, bond?.[0]])
})

test.each([
  ['whose target is forced', FLARE, 1, [{ id: 26, round: 1, value: [7, 1] }], [FREE_BLOW]],
  ['without uses left', CLAW, 0, [], [CLAW, FREE_BLOW]],
])('who has only a skill %s has the free blow, too', (_, id, count, buffs, offered) => {
  const { offers } = turnOf(
    [
      { id, count },
      { id: FREE_BLOW, count: 99 },
    ],
    99,
    buffs,
  )
  expect(offers.map(({ skillCfg }) => skillCfg.id)).toEqual(offered)
})

test('the highest type of skill opens first, even when it costs too much', () => {
  expect(
    turnOf(
      [CLAW, awakeningSkill(1)].map((id) => ({ id, count: 1 })),
      0,
      [],
    ).skilltype,
  ).toBe(1)
})

test('a table may leave out zeros', () => {
  const skills = Config('skill')!
  onTestFinished(() => void delete skills[9])
  const { skilltype, sp, power, ...rest } = skills[FREE_BLOW]!
  Object.assign(skills, { 9: rest })
  expect(turnOf([{ id: 9, count: 1 }], 0, [])).toMatchObject({
    skilltype: 0,
    offers: [{ cantUse: false, skillCfg: { skilltype: 0, sp: 0, power: 0 } }],
  })
})

const { weak, strong, even } = Arrow
const none = undefined

test.each([
  { aim: 'fire', skill: CLAW, forced: 0, arrows: [none, none, weak, strong, even] },
  { aim: 'a forced blow', skill: CLAW, forced: 4, arrows: [none, none, none, weak, none] },
  { aim: 'a heal', skill: SPRING, forced: 0, arrows: [even, even, none, none, none] },
  { aim: 'help for another', skill: RECHARGE, forced: 0, arrows: [none, even, none, none, none] },
  { aim: 'help for itself', skill: UPDRAFT, forced: 0, arrows: [even, none, none, none, none] },
])('the arrows for $aim', ({ skill, forced, arrows }) => {
  // The user, a friend, then foes of water, of water and leaf, and of fire.
  const units = [1, 1, 2, 203, 1].map((types, i) => ({
    uid: i + 1,
    realSide: i < 2 ? 1 : 2,
    types: typesOf(types),
  }))
  expect(units.map((unit) => arrowOver(unit, Config('skill')![skill]!, 1, forced))).toEqual(arrows)
})

test('formations and pets are judged from both sides', () => {
  const captions = (own: number, other: number) =>
    formationVerdicts(own, other)?.map(({ caption }) => caption)
  expect([captions(1, 2), captions(2, 1), captions(3, 3), captions(1, 0)]).toEqual([
    ['Dmg +5%', 'Dmg -5%'],
    ['Dmg -5%', 'Dmg +5%'],
    ['Even', 'Even'],
    undefined,
  ])
  serve([Config('emconter')![1]!], { counter: undefined, counteradd: undefined, counterred: undefined })
  expect(captions(1, 2)).toEqual(['Dmg -0%', 'Dmg +5%'])
  const words = Config('i18n')![1002224]!
  onTestFinished(() => void Object.assign(words, { value_en: 'Dmg ' }))
  Object.assign(words, { value_en: 'Damage ${str0}!' })
  expect(captions(2, 1)).toEqual(['Damage -5%!', 'Damage +0%!'])
  const pets = [
    petVerdict(9001, 9002),
    petVerdict(9002, 9001),
    petVerdict(9001, 9004),
    petVerdict(9001, undefined),
  ]
  expect(pets.map(({ caption }) => caption)).toEqual(['Stronger', 'Weaker', 'Even', 'Even'])
})

test('a projectile turns clockwise from straight up', () => {
  const ways = [
    [0, 1],
    [1, 1],
    [1, 0],
    [1, -1],
    [0, -1],
    [-1, -1],
    [-1, 0],
    [-1, 1],
  ] as const
  const angles = ways.map(([x, y]) => zqx.SkillMgr.getAngle({ x: 5, y: 5 }, { x: 5 + 10 * x, y: 5 + 10 * y }))
  expect(angles).toEqual([0, 45, 90, 135, 180, -135, -90, -45])
})
