import { expect, test, vi } from 'vitest'
import { track } from '../../sandbox/features/elves/creature'
import { creatureOf, creaturesOf, regroup } from '../../sandbox/features/elves/roster'
import { lineupOf, TeamType } from '../../sandbox/features/formation/teams'
import { zqx } from '../../src/zqx'
import {
  answer,
  asked,
  closeAll,
  command,
  inside,
  picture,
  play,
  player,
  seconds,
  sees,
  seesNo,
  spoil,
  tap,
  texts,
  told,
  until,
} from '../play'
import { leave } from './steps'
import { Growth, held, mine, openTab, subTab } from './veteran'

const [DIAMONDS, COINS, POOL] = [1, 2, 4]
const FOX = 1013
const RAISE = 1

const stats = (species: number) =>
  mine(species)
    .attrList.slice(0, 6)
    .map(({ value }) => value)
/** A tile reads: name, value, what it becomes. */
const previewed = () =>
  texts(inside('ndUpgrade', 'stats'))
    .filter((_, at) => at % 3 === 2)
    .map(Number)

test('a level brings what was previewed, and ten stop at the trainer’s own', async () => {
  await openTab(RAISE, { prepare: (player) => (track(creaturesOf(player)[0]!, Growth.LEVEL).value = 35) })
  await picture('level')
  const [promised, pool] = [previewed(), held(POOL)]
  expect(promised).toHaveLength(6)
  await tap('+1 level')
  await sees('Lv.36', 'lv.36')
  expect([stats(FOX), pool - held(POOL)]).toEqual([promised, 100 + 10 * 35 * 35])
  await tap('+6 levels')
  await sees('Lv.42')
  await tap('+1 level')
  await told('A creature can’t outlevel its trainer')
  expect(asked('Card.MsgCardUpLvReq')).toHaveLength(2)
})

test('in another formation, which other teams don’t share, a level brings what was previewed', async () => {
  await openTab(RAISE, {
    prepare(player) {
      lineupOf(player)!.formId = 3
    },
  })
  regroup(player, lineupOf(player, TeamType.casino)!, [creaturesOf(player)[0]])
  await seconds(1)
  const promised = previewed()
  expect(promised[1]).toBeGreaterThan(stats(FOX)[1]!)
  await tap('+1 level')
  await sees('Lv.41')
  expect(stats(FOX)).toEqual(promised)
})

test('attributes follow the trainer’s level by themselves, with what an assistant lends', async () => {
  await openTab(RAISE, {
    prepare: (player) => regroup(player, lineupOf(player, TeamType.assist)!, [creatureOf(player, 10)]),
  })
  expect(zqx.DataMgr.getDataInst('Spirit').getCheerTeamPos()).toHaveLength(1)
  const before = stats(FOX)
  await command('setrolelv 60')
  await until(() => stats(FOX)[0]! > before[0]!, 2)
  expect(stats(FOX)).toEqual(before.map((_, at) => zqx.CodeBase.getUpLevelFunc(mine(FOX).uid, -1, at)))
})

test('a second tap buys no second level, and a refusal locks nothing', async () => {
  await openTab(RAISE)
  spoil('Card.MsgCardUpLvReq', 'refused')
  await tap('+1 level')
  spoil('Card.MsgCardUpLvReq', 'late')
  await tap('+1 level', { times: 2 })
  await answer()
  await sees('Lv.41')
  expect(asked('Card.MsgCardUpLvReq')).toHaveLength(2)
})

test('a new trainer levels the first creature; the other sub-tabs come later', async () => {
  await play('new')
  await tap('Creatures')
  await tap('+1 level')
  await told('A creature can’t outlevel its trainer')
  // What the first stage gives.
  await command('additem 3 260')
  await closeAll()
  await tap('Creatures')
  await tap('+1 level')
  await sees('Lv.2')
  await tap('Effort')
  await told('Unlocks at level 10')
  await tap('Friendship')
  await picture('nothing to give')
  await tap('ndAdd')
  await sees('Where to find it')
})

test('intimacy rises by one item, by all that are needed, and with diamonds for the rest', async () => {
  const [CUPCAKE, HONEY] = [7019, 7020]
  await openTab(RAISE)
  await tap(subTab(1))
  await sees('0/140')
  await picture('intimacy')
  await tap(inside('Cupcake', 'kzvBg'))
  await sees('10/140')
  const coins = held(COINS)
  await tap('Fill up')
  await sees('Lv.7', '20/160')
  expect([held(CUPCAKE), held(HONEY), coins - held(COINS)]).toEqual([39, 3, 5 * 200])

  // The third level takes the last items, and lacks more.
  await tap('Fill up')
  await tap('Fill up')
  await sees('Lv.9')
  await tap('Fill up')
  await told('Not enough resources')
  await tap('Buy what’s short')
  await sees(inside('ndIntimacy', '20'))
  const diamonds = held(DIAMONDS)
  await tap('Fill up')
  await sees('Lv.10', 'Needs breakthrough rank 1')
  expect([held(CUPCAKE), diamonds - held(DIAMONDS)]).toEqual([0, 16])
  await picture('at the rank’s limit')
})

test('effort stones are used up to the cap, and no further', async () => {
  const VIGOUR = 6027
  await openTab(RAISE)
  await tap(subTab(2))
  await tap('Use all')
  await told('Choose a stone first')
  await tap('stat0')
  await seconds(1)
  expect(asked('Card.MsgEffortAttrReq')).toEqual([])
  await tap('stat0')
  await tap('Use 10')
  await sees(/^11\//)
  await picture('effort')
  await tap('Use all')
  await sees(/^(\d+)\/\1$/)
  expect(held(VIGOUR)).toBe(200 - mine(FOX).effortAttr[0]!.value!)
  await tap('stat0')
  await told('This stat is fully trained for now')
  await tap('stat5')
  await tap('Use all')
  await told('Not enough resources')
})

test('locked individual values stay, raise the price, and hold for the next creature', async () => {
  const PRISM = 6033
  const talents = () => mine(FOX).selfAttr.map(({ value }) => value)
  await openTab(RAISE)
  await tap(subTab(3))
  await sees('30/1')
  for (const at of [0, 1, 2, 3, 4, 5]) await tap(`stat${at}`)
  await told('You can lock five stats at most')
  for (const at of [2, 3, 4]) await tap(`stat${at}`)
  await sees('30/4')
  await picture('talent')
  const [before, diamonds] = [talents(), held(DIAMONDS)]
  await tap('btnPrisms')
  await tap('btnDiamonds')
  await until(() => held(DIAMONDS) === diamonds - 40 && held(PRISM) === 26, 2)
  expect(talents().slice(0, 2)).toEqual(before.slice(0, 2))
  expect(talents().slice(2)).not.toEqual(before.slice(2))
  await tap('slot1')
  await sees('26/4')
})

test('a creature at the top shows no step', async () => {
  await openTab(RAISE, {
    prepare(player) {
      track(creaturesOf(player)[0]!, Growth.LEVEL).value = 100
      track(creaturesOf(player)[0]!, Growth.INTIMACY).value = 70
    },
  })
  await sees('Max level reached')
  await seesNo('+1 level', 'arrow')
  await picture('top level')
  await tap(subTab(1))
  await sees('Best friends already')
  await seesNo('Fill up', 'arrow')
})

test('a stone is told as spent when it is used, and not again when the bag changes', async () => {
  const VIGOUR = 6027
  await openTab(RAISE)
  const spent = vi.spyOn(zqx.ViewMgr, 'showConsumeItemTips')
  await tap(subTab(2))
  await tap('stat0')
  await tap('Use 10')
  await sees(/^10\//)
  leave(player, VIGOUR, 5)
  await sees(inside('stat0', '5'))
  expect(spent.mock.calls).toEqual([[[{ id: VIGOUR, count: 10 }]]])
  spent.mockRestore()
})
