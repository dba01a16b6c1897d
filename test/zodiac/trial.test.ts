import { expect, onTestFinished, test } from 'vitest'
import { held } from '../../sandbox/features/item/goods'
import { changeRole } from '../../sandbox/features/role/role'
import { climbOf } from '../../sandbox/features/zodiac/trial'
import { DIAMONDS } from '../../sandbox/rewards'
import { Config } from '../../src/tables'
import { dashesFor, FLOOR_PLACES, stretchOf, tilted } from '../../src/view/zodiac/path'
import { win } from '../adventure/fights'
import {
  answer,
  asked,
  count,
  drag,
  entries,
  heard,
  inside,
  nodeOf,
  npc,
  open,
  picture,
  play,
  player,
  reconnect,
  scrollTo,
  seconds,
  sees,
  seesNo,
  show,
  slow,
  spoil,
  tap,
  tapOutside,
  texts,
  told,
  until,
  views,
  walkTo,
} from '../play'
import { serve } from '../served'

const [SAVE, BATTLE, OPEN] = [
  'CardTeam.MsgReplaceCardListReq',
  'Zodiac.MsgZodiacBattleReq',
  'Zodiac.MsgZodiacRewardBoxReq',
] as const
/** What the floors are measured by, so that no balancing decides a battle. */
const [FEEBLE, CRUSHING] = [300, 30_000_000]

const floor = (number: number) => nodeOf('svMap').find(({ name }) => name === 'ndMap')!.children[number - 1]!
const lit = (number: number) => count(inside(floor(number), 'ndLit'))
const trial = () => heard('Zodiac.MsgZodiacDataRsp').at(-1)!.data

async function openTrial(climb: { floor?: number; might?: number } = {}) {
  await play('veteran', { prepare: (vera) => Object.assign(climbOf(vera), climb) })
  await open(129)
}

async function tapOn(number: number, part: 'btnFloor' | 'btnBox') {
  await scrollTo(inside(floor(number), part))
  await tap(inside(floor(number), part))
}

test('the astrologer leads to the trial, where only the current floor and passed boxes open', async () => {
  await play('veteran')
  await walkTo(npc(1311801))
  await tap(npc(1311801))
  await until(/^All twelve signs/)
  await tapOutside()
  await until('Stage 3 Gemini')
  await picture('the map')
  await tapOn(2, 'btnFloor')
  await told('You’ve already passed this stage')
  await tapOn(4, 'btnFloor')
  await told('Win the stages before it first')
  await tapOn(3, 'btnBox')
  await told('Unlocks after stage 3')
  await tap('Rewards')
  expect(entries('floors')).toBe(12)
  await picture('rewards')
})

test('only creatures of the least level are offered, whatever stands before it in its row', async () => {
  await openTrial()
  const row = Config('configvalue')![10320]!
  const { content } = row
  onTestFinished(() => {
    row.content = content
  })
  row.content = '[["lv",30]]'
  await tapOn(3, 'btnFloor')
  const levels = texts('bench').flatMap((said) => /^Lv\.(\d+)$/.exec(said)?.[1] ?? [])
  expect(levels.length).toBeGreaterThan(0)
  expect(levels.filter((level) => Number(level) < 30)).toEqual([])
})

test('where pets are open from the start, the team can take one along', async () => {
  await openTrial()
  serve([Config('buttonsort')![1096]!], { openType: 0, key: [] })
  await tapOn(3, 'btnFloor')
  await tap('btnPet')
  await until(() => views().includes('common_uibase_sys'))
})

test('a fallen member is replaced, the team is saved, and the win lights the path', async () => {
  await openTrial({ might: FEEBLE })
  await tapOn(3, 'btnFloor')
  await picture('deploying')
  await drag('seat0', 'txtPet')
  await drag(inside('bench', 'Clangbeetle'), 'slot3')
  await drag('slot5', 'seat2')
  await tap('Battle')
  await win()
  expect([asked(SAVE).map(({ uidInPos }) => uidInPos), asked(BATTLE)]).toEqual([
    [[1, 2, 3, 9, 5]],
    [{ floor: 3 }],
  ])
  await seesNo('prize')
  await seconds(1.2)
  expect([lit(3), lit(4), count(inside(floor(4), 'ndCurrent'))]).toEqual([7, 0, 1])
  expect(trial().stock.map(({ id, hp = 0 }) => ({ id, hp }))).toContainEqual({ id: 4, hp: 0 })
  expect(trial().stock.find(({ id }) => id === 2)!.hp).toBeLessThan(10_000)
  await picture('won')

  await tapOn(4, 'btnFloor')
  await tap('Battle')
  expect([asked(SAVE).length, asked(BATTLE).at(-1)]).toEqual([1, { floor: 4 }])
})

test('a win that the world settled while the connection was lost lights the path from its own floor', async () => {
  await openTrial({ might: FEEBLE })
  await tapOn(3, 'btnFloor')
  await tap('Battle')
  await until('Quit')
  await picture('a sign and its company', 3)
  await tap('Auto')
  await until('Victory!')
  await reconnect()
  await tap(/^Close/)
  expect([lit(3), lit(4)]).toEqual([7, 0])
})

test('a refused team leaves the battle button alive, and a defeat leaves the fallen out', async () => {
  await openTrial({ might: CRUSHING })
  for (const refused of [true, false]) {
    await tapOn(3, 'btnFloor')
    await drag('slot0', 'seat2')
    if (refused) spoil(SAVE, 'refused')
    await tap('Battle')
  }
  await until('Defeat')
  await tap(/^Close/)
  expect([asked(BATTLE).length, trial().floor]).toEqual([1, 3])
  await tapOn(3, 'btnFloor')
  expect(count(inside('ndTeam', 'health'))).toBe(0)
  await tap('Formation')
  await sees('Daystar effects')
  expect(views()).toContain('zodiac_battle_sys')
})

test('a floor’s free box comes first, then those that cost, each paid once', async () => {
  await openTrial()
  const before = held(player, DIAMONDS)
  await tapOn(2, 'btnBox')
  await sees('Free')
  await tap('btnGet', { times: 2 })
  await until('Next chest')
  await picture('opened')
  await tap('Next chest')
  await sees(inside('btnGet', '20'))
  await picture('a paid box')

  // Its window is closed before the answer: the next price must be known all the same.
  spoil(OPEN, 'late')
  await tap('btnGet')
  await seconds(1.1)
  await tap('ndCloseBtn')
  await answer()
  await tapOn(2, 'btnBox')
  await sees(inside('btnGet', '40'))
  await tap('btnGet')
  await until('Done')
  await tap('Done')
  expect([asked(OPEN).map(({ boxId }) => boxId), before - held(player, DIAMONDS)]).toEqual([[1, 2, 2], 60])
  await tapOn(2, 'btnBox')
  await told('Already claimed')
})

test('a box whose price names no currency costs diamonds', async () => {
  await openTrial()
  const row = Config('zodiacbox')![1]!
  const { consume } = row
  onTestFinished(() => void Object.assign(row, { consume }))
  row.consume = [[{ type: 'COUNT', value: '20' }]]
  await tapOn(2, 'btnBox')
  await sees(inside('btnGet', '20'))
})

test('the late box of one floor is not taken for that of another', async () => {
  await openTrial()
  slow(5)
  await tapOn(1, 'btnBox')
  await tap('btnGet')
  await seconds(1.1)
  await tap('ndCloseBtn')
  await tapOn(2, 'btnBox')
  await until(() => heard('Zodiac.MsgZodiacRewardBoxRsp').length > 0)
  await sees(inside('btnGet', 'Free'))
  await tap('btnGet')
  await until('Next chest')
  expect(asked(OPEN).map(({ floor }) => floor)).toEqual([1, 2])
})

test.each(['refused', 'unanswered'] as const)(
  'a box stops shaking after an opening that is %s',
  async (mishap) => {
    await openTrial()
    await tapOn(1, 'btnBox')
    spoil(OPEN, mishap)
    await tap('btnGet')
    await seconds(1.15)
    if (mishap === 'unanswered') await reconnect()
    await seconds(0.25)
    expect(nodeOf(inside('zodiac_box_pop', 'spBox')).position).toEqual({ x: 0, y: 0 })
    await sees(inside('btnGet', mishap === 'refused' ? 'Free' : '20'))
    await tap('btnGet')
    await until('Next chest')
  },
)

test('a paid box asks for diamonds and the VIP level', async () => {
  await openTrial({ floor: 13 })
  await picture('all cleared')
  climbOf(player).openings.set('12/1', 1)
  await reconnect()
  await tapOn(12, 'btnBox')
  for (const [role, tip] of [
    [{ gold: 19 }, 'Not enough diamonds'],
    [{ gold: 20, vip: 0 }, 'Your VIP level is too low'],
  ] as const) {
    changeRole(player, role)
    await seconds(1)
    await tap('btnGet')
    await told(tip)
  }
  await seconds(1.1)
  expect(asked(OPEN)).toEqual([])
})

test('from the hub’s card, a battle that never arrives can be asked for again', async () => {
  await play('veteran')
  await open(118)
  await scrollTo(/^Zodiac/)
  await tap(/^Zodiac/)
  spoil(BATTLE, 'lost')
  for (const lost of [true, false]) {
    await tapOn(3, 'btnFloor')
    await tap('Battle')
    if (lost) await reconnect()
  }
  await until(() => views().includes('main_battle_sys'))
  expect(asked(BATTLE)).toHaveLength(2)
})

test('a new trainer has nobody to deploy, and starts no battle', async () => {
  await play('new')
  await show('zodiac_sys')
  await tapOn(1, 'btnFloor')
  await picture('nobody fit')
  await tap('Battle')
  await told('Deploy a creature first')
  expect([asked(SAVE), asked(BATTLE)]).toEqual([[], []])
})

test.each([
  [1, 'left', -56, 8],
  [3, 'up', 0, 7],
  [4, 'left', -124, 8],
  [11, 'up', 42, 8],
])('the path from floor %i leaves %s at %i degrees with %i dashes', (from, ...expected) => {
  const { side, angle, heigth } = stretchOf(from, FLOOR_PLACES[from - 1]!, FLOOR_PLACES[from]!)
  expect([side, tilted(angle), dashesFor(heigth)]).toEqual(expected)
})
