import { expect, onTestFinished, test } from 'vitest'
import type { Node } from '#engine'
import { teamsOf } from '../../sandbox/features/formation/teams'
import { addCount, countOf } from '../../sandbox/features/item/counts'
import { charge, held } from '../../sandbox/features/item/goods'
import { BUFF_IDS, FIND_IDS } from '../../sandbox/features/nest/drops'
import { FEATHER, REFRESH_DIAMONDS } from '../../sandbox/features/nest/nests'
import { CellEvent, CHALLENGES, nestsOf, newRun, ventureOf } from '../../sandbox/features/nest/passes'
import { roleOf } from '../../sandbox/features/role/role'
import type { Player } from '../../sandbox/player'
import { COINS, DIAMONDS, rewards } from '../../sandbox/rewards'
import type { NestVenture } from '../../src/protocol'
import { Config } from '../../src/tables'
import { NestTrainer } from '../../src/view/nest/nest_trainer'
import { win } from '../adventure/fights'
import {
  answer,
  asked,
  closeAll,
  count,
  drag,
  inside,
  nodeOf,
  open,
  picture,
  play,
  player,
  reconnect,
  relogin,
  rows,
  scrollTo,
  seconds,
  sees,
  seesNo,
  shown,
  spoil,
  tap,
  tapOutside,
  texts,
  told,
  until,
  views,
} from '../play'

const [ENTER, FIGHT, COLLECT, REFRESH] = [
  'NestVenture.MsgCurPassInfoReq',
  'NestVenture.MsgVelkariBattleReq',
  'NestVenture.MsgGetEventRwdReq',
  'NestVenture.MsgManuallyRefreshReq',
] as const
const FIRST_THREE = ['Mossy Hollow', 'Tide Pool', 'Ember Den'] as const
const GRID = 'zelmora_challenge_sys'

const buff = { type: CellEvent.buff, id: BUFF_IDS[0]!, count: 1 }
const purse = { type: CellEvent.item, id: FIND_IDS[0]!, count: 1 }
const costly = { type: CellEvent.costly, id: 0, count: 2 }
const ambush = { type: CellEvent.ambush, id: 0, count: 0 }

async function worldMap(prepare: (player: Player) => unknown = () => {}) {
  await play('veteran', { prepare })
  await open(102)
  await sees(...FIRST_THREE)
}

/** A pass under way in the easiest nest, whose cells hold only what is named. */
async function grid(
  cells: Record<number, Partial<NestVenture.NestCell>>,
  more: Partial<NestVenture.NestRun> = {},
) {
  await worldMap((player) => {
    const run = { ...newRun(1, 1), ...more }
    for (const cell of run.velkariInfo) Object.assign(cell, { eventList: [] }, cells[cell.pos])
    ventureOf(player).run = run
  })
  await tap('Mossy Hollow')
  await tap('Challenge')
  await sees('cell1')
}

async function standsOn(pos: number) {
  await until(() => shown(NestTrainer).pos === pos, 10)
}

/** The grades that the markers show, and those that the world holds. */
function expectGrades(markers: Node[]) {
  const looks = markers.map((marker) => {
    const parts = ['spNest', 'ndDifficult', 'ndLegend'].map((part) =>
      marker.find(({ name }) => name === part),
    )
    return 1 + parts.findIndex((part) => part?.active)
  })
  expect(looks).toEqual(
    nestsOf(player)
      .allPassInfo.slice(0, 3)
      .map(({ diffLv }) => diffLv),
  )
  return looks
}

test('a nest is found on the map, rolled anew, entered and left', async () => {
  await play('veteran')
  await tap('Adventure')
  await scrollTo('Nest venture')
  await tap('Nest venture')
  await sees('Attempts left: 2', ...FIRST_THREE)
  await picture('map')
  const markers = FIRST_THREE.map((name) => nodeOf(name).parent!.parent!)
  const before = expectGrades(markers)

  await drag('Tide Pool', { x: -200, y: -100 })
  await seconds(2)
  expect(views()).not.toContain('zelmora_rewardPreview_pop')
  await picture('dragged')
  await tap('Tide Pool')
  await picture('nest')
  await tap('Refresh', { times: 2 })
  await until(() => held(player, FEATHER) === 2)
  await seconds(1)
  expect(asked(REFRESH)).toHaveLength(1)
  const rolled = expectGrades(markers)
  expect(rolled).not.toEqual(before)

  await tap('Challenge')
  await sees(/^Tide Pool · /, 'Energy: 12', 'What you find in this nest will show up here')
  await picture('grid')
  await tap(inside(GRID, 'btnBack'))
  await tap('OK')
  await sees('Attempts left: 1')
  await seconds(1)
  expect(expectGrades(markers)).not.toEqual(rolled)

  // The store still holds the pass that was left.
  spoil(ENTER, 'late')
  await tap('Tide Pool')
  await tap('Challenge')
  await until(() => views().includes(GRID))
  expect(count('cell1')).toBe(0)
  await answer()
  await sees('cell1')
})

test('without feathers a refresh takes diamonds, and without attempts a nest stays shut', async () => {
  await worldMap((player) => {
    charge(player, rewards([FEATHER, held(player, FEATHER)]))
    charge(player, rewards([DIAMONDS, held(player, DIAMONDS) - REFRESH_DIAMONDS]))
    addCount(player, CHALLENGES, -countOf(player, CHALLENGES).today)
  })
  await tap('Ember Den')
  await tap('Challenge')
  await told('No attempts left today')
  await tap('Refresh')
  await until(() => held(player, DIAMONDS) === 0)
  await tap('Refresh')
  await seesNo('Challenge')
  expect([asked(REFRESH).length, asked(ENTER).length]).toEqual([1, 0])
})

test('the nest under way is entered again though the last attempt is used, until it is given up', async () => {
  await worldMap((player) => addCount(player, CHALLENGES, -1))
  await tap('Ember Den')
  await tap('Challenge')
  await sees('Energy: 12')
  await closeAll()
  await open(102)
  await sees('Attempts left: 0')
  await tap('Tide Pool')
  await tap('Challenge')
  await told('No attempts left today')
  await tapOutside()
  await tap('Ember Den')
  await tap('Challenge')
  await sees('Energy: 12')
  await tap(inside(GRID, 'btnBack'))
  await tap('OK')
  await tap('Ember Den')
  await tap('Challenge')
  await told('No attempts left today')
})

test('the trainer fights through plain and event cells and picks up their drops', async () => {
  await grid({ 2: { eventList: [buff, costly] }, 7: { eventList: [purse, ambush] } })
  await picture('events')
  await tap('cell3')
  await told('Clear a way there first')

  await tap('cell6', { times: 2 })
  await win()
  await standsOn(6)

  await tap('cell2')
  await told('A tough one! This fight takes 2 energy')
  expect(asked(FIGHT)).toHaveLength(1)
  await win()
  await sees('Claws', 'Energy: 9')
  await tap('cell2')
  await sees('Attack +15%')
  await standsOn(2)

  await tap('cell7')
  await told('Ambush!')
  await win()
  await seconds(2)
  await picture('a drop')
  const coins = held(player, COINS)
  await tap('cell7', { times: 2 })
  await standsOn(7)
  expect(held(player, COINS) - coins).toBe(3000)
  expect(asked(FIGHT).map(({ pos, plyPos }) => [pos, plyPos])).toEqual([
    [6, 1],
    [2, 1],
    [7, 2],
  ])
  expect(rows('loot')).toEqual([[String(3 * 500 + 3000)]])

  await relogin({ popUps: true })
  for (let rounds = 0; rounds < 9 && !views().includes(GRID); rounds++) {
    await closeAll()
    await seconds(2)
  }
  await sees('Energy: 8', 'Attack +15%')
  expect(shown(NestTrainer).pos).toBe(7)
  await picture('reopened')
})

test.each([
  ['refused', FIGHT, 'cell6'],
  ['lost', FIGHT, 'cell6'],
  ['refused', COLLECT, 'cell3'],
  ['lost', COLLECT, 'cell3'],
  ['unanswered', COLLECT, 'cell3'],
] as const)('after a %s %s the trainer can go on', async (mishap, request, target) => {
  await grid({
    2: { isDead: true },
    3: { isDead: true, dropStatus: 1, eventList: [purse] },
    7: { isDead: true },
  })
  spoil(request, mishap)
  await tap(target)
  await seconds(2)
  if (mishap !== 'refused') await reconnect()
  await seconds(3)
  await tap('cell7')
  await standsOn(7)
  expect([asked(request).length, ventureOf(player).run?.pvNum]).toEqual([1, 12])
})

test('after a fight that was answered without a battle the next one begins', async () => {
  await grid({})
  spoil(FIGHT, 'lost')
  await tap('cell2')
  player.send('NestVenture.MsgVelkariBattleRsp', { curPassInfo: ventureOf(player).run!, result: false })
  await seconds(1)
  await tap('cell2')
  await until('Quit')
})

test.each([
  [{ pvNum: 0 }, 'You’re out of energy', 0],
  [{ curHp: [0, 0, 0, 0, 0, 0] }, 'Your whole team has fainted', 1],
])('with %j nobody fights', async (run, tip, down) => {
  await grid({}, run)
  await tap('cell2')
  await told(tip)
  expect(asked(FIGHT)).toEqual([])
  expect(Math.sign(texts('team').filter((said) => said === 'Fainted').length)).toBe(down)
})

test('the strip shows the team that fights, each with the health of its place in the formation', async () => {
  await grid({}, { curHp: [1000, 999, 1000, 1000, 1000, 1000] })
  const { info, form } = teamsOf(player)[roleOf(player).defaultteam - 1]!
  expect(info.map((_, slot) => texts(`member${slot}`))).toEqual(
    info.map(({ uid, cultureAttr }) => [uid === form!.stand[1] ? 'Fainted' : `Lv.${cultureAttr[0]!.value}`]),
  )
  await picture('one is down')
})

test('a team that only looks fallen fights, and after its defeat the trainer can walk on', async () => {
  await grid({ 6: { isDead: true } }, { curHp: [1, 1, 1, 1, 1, 1] })
  await sees('Fainted')
  await tap('cell2')
  await tap('Quit')
  if (count('OK')) await tap('OK')
  await until(() => !views().includes('main_battle_sys'))
  await tap('cell6')
  await standsOn(6)
})

test('an ambush that is being announced ends with the view', async () => {
  await grid({ 2: { eventList: [ambush] } })
  await tap('cell2')
  await closeAll()
  await seconds(5)
  expect(asked(FIGHT)).toEqual([])
})

test('nests whose empty type is written as 0 stand on the map', async () => {
  const nests = Object.values(Config('nest')!).filter(({ type }) => !type)
  onTestFinished(() => {
    for (const nest of nests) delete nest.type
  })
  for (const nest of nests) nest.type = 0
  await worldMap()
})
