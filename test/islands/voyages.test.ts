import { expect, test } from 'vitest'
import { cayPlaces } from '../../sandbox/art/world/atoll'
import { houseOf } from '../../sandbox/features/breeding/house'
import { creaturesOf } from '../../sandbox/features/elves/roster'
import { prizesOf } from '../../sandbox/features/islands/lantern_isles'
import { voyagerOf } from '../../sandbox/features/islands/voyages'
import { held } from '../../sandbox/features/item/goods'
import { roleOf } from '../../sandbox/features/role/role'
import { Config } from '../../src/tables'
import { zqx } from '../../src/zqx'
import { win, winOffline } from '../adventure/fights'
import {
  answer,
  asked,
  closeAll,
  command,
  count,
  enter,
  inside,
  npc,
  open,
  picture,
  play,
  player,
  reconnect,
  relogin,
  seconds,
  sees,
  seesNo,
  setOut,
  slow,
  spoil,
  tap,
  tips,
  told,
  until,
  views,
  walkTo,
} from '../play'
import { arrived, map, standing, thingAt } from './maps'

const POINT = 'VarrowenIsland.MsgVarrowenIslandPointReq'
const NEXT = 'VarrowenIsland.MsgVarrowenIslandToNextReq'
const PROBE = 'VarrowenIsland.MsgVarrowenIslandProbeReq'
const [HOMELAND, FIRST_MAP, LAST_MAP] = [16001, 15111, 15112]

const find = (pos: number) => thingAt(cayPlaces.wild[pos - 1]!, 'ndFind')
const door = () => thingAt(cayPlaces.gate, 'btnPortal')
const walkInto = (pos: number) => setOut({ x: cayPlaces.wild[pos - 1]![0], y: cayPlaces.wild[pos - 1]![1] })
const run = () => voyagerOf(player).run!

async function openChart(mood = 100) {
  await play('veteran', { prepare: (player) => Object.assign(houseOf(player), { lv: 2, mood }) })
  await open(254)
  await sees(`${mood}/120`)
}

async function explore() {
  await openChart()
  await tap('Petal Isle')
  await tap('btnProbe')
  await arrived(FIRST_MAP)
}

async function beginSweep(mishap: 'late' | 'unanswered') {
  await openChart()
  spoil('VarrowenIsland.MsgVarrowenIslandQuickReq', mishap)
  await tap('Skip')
  await tap('OK')
}

async function sweep() {
  await tap('Skip')
  await tap('OK')
  await until('Open all')
}

test('an island is explored from the pilot to the boss’s reward', async () => {
  await play('veteran', { prepare: (player) => Object.assign(houseOf(player), { lv: 2, mood: 100 }) })
  await enter(HOMELAND)
  await picture('the pilot')
  await tap(npc(24))
  await sees(/^Fair wind/)
  await tap('maskPreNode')
  await sees('100/120')
  await tap('Amber Reef')
  await told('Needs nursery Lv.3')
  await tap('Petal Isle')
  await picture('the chart')
  await tap('Skip')
  await told('Clear this island first')
  await tap('btnProbe')
  await arrived(FIRST_MAP)
  expect(houseOf(player).mood).toBe(70)
  await sees('0/10', 'ndLeadOn', 'ndEnd')
  await picture('the landing')

  await tap(find(1))
  await told('Attack +20%')
  await sees(inside('traits', 'Attack +20%'), '1/10')
  await picture('blessed', 0.2)
  await tap(find(2))
  await until(() => standing('varrowenIslands_box_unit').length === 1)
  await closeAll()
  await tap('btnFold')
  await tap('number1')
  for (const pos of [3, 4]) {
    expect(standing('varrowenIslands_litboss_unit')).toHaveLength(5 - pos)
    await walkInto(pos)
    await win()
  }
  await walkTo({ x: 32, y: 17 })
  await picture('the door')
  await tap(door())
  await until('secret_boss_sys')
  await arrived(LAST_MAP)
  await sees('4/10', 'ndSegment')
  await seesNo('ndLeadOn', 'ndEnd', 'secret_boss_sys')
  await walkInto(3)
  await win()
  await walkTo({ x: 32, y: 29 })
  await sees('BOSS-Grovestag')
  await picture('the boss')
  await walkInto(4)
  await until('Victory!')
  expect(views()).not.toContain('varrowenIslands_choose_sys')
  await until('Open all')
  await tap('ball3')
  await picture('the reward')
  await tap('Done')
  expect(asked(POINT).map(({ pos, teamIdx }) => [pos, teamIdx])).toEqual([
    [1, 1],
    [2, 1],
    [3, 2],
    [4, 2],
    [3, 1],
    [4, 1],
  ])

  await tap('Leave')
  await arrived(HOMELAND)
  const [x, y] = Config('npc')![24]!.fakepoint!
  expect([map().getMainRoleGrid(), run(), [...voyagerOf(player).cleared]]).toEqual([
    { x, y },
    undefined,
    [1, 2],
  ])
  expect(views()).not.toContain('varrowenIslands_map_sys')
})

test('sweeps take the mood on show, and their balls cost what they say', async () => {
  await openChart(40)
  const diamonds = roleOf(player).gold
  await sweep()
  await tap('ball2')
  await sees(inside('ball1', '15'))
  await seconds(1)
  await tap('ball1')
  await tap('Done')
  await sees('20/120')
  const before = prizesOf(1).map(({ id }) => held(player, id))
  await sweep()
  await tap('Open all')
  await tap('Done')
  expect(prizesOf(1).map(({ id, count }) => held(player, id) - count)).toEqual(before)
  expect(roleOf(player).gold).toBe(diamonds - 15 - 40)
  await sees('0/120')
  await tap('btnProbe')
  await told('Your pets aren’t in the mood')
  expect(asked(PROBE)).toEqual([])
})

test('a ball that was never heard of stays free until another is opened', async () => {
  await openChart()
  await sweep()
  const diamonds = roleOf(player).gold
  spoil('VarrowenIsland.MsgVarrowenIslandSelectRwdReq', 'lost')
  await tap('ball2')
  await reconnect()
  await sees(inside('ball2', /Free/), inside('ball1', '15'))
  await tap('ball1')
  await sees(inside('ball2', '15'))
  await seconds(1)
  await tap('ball2')
  await seconds(1)
  expect(roleOf(player).gold).toBe(diamonds - 15)
})

test('a pick that the server answers with “no” opens nothing, and “Done” leads out', async () => {
  const PICK = 'VarrowenIsland.MsgVarrowenIslandSelectRwdReq'
  const deny = async (button: string) => {
    spoil(PICK, 'lost')
    await tap(button)
    player.send('VarrowenIsland.MsgVarrowenIslandSelectRwdRsp', { result: false, pos: [2], rwdList: [] })
    await seconds(1)
  }
  await openChart()
  await sweep()
  await deny('ball2')
  await sees(inside('ball1', /Free/), inside('ball2', /Free/), 'Open all')
  spoil(PICK, 'lost')
  await tap('ball2')
  await reconnect()
  await deny('Done')
  await seesNo('Pick a ball')
})

test('a sweep that is answered after the chart was closed offers its balls', async () => {
  await beginSweep('late')
  await closeAll()
  await answer()
  await until('Open all')
  await tap('ball1')
  await sees('Done')
})

test('the balls of a sweep wait for the end of a battle that has begun meanwhile', async () => {
  await beginSweep('late')
  await closeAll()
  await command('battlestart 2')
  await until('Skip turn')
  await answer()
  await seconds(32)
  await tap('Quit')
  await until(() => !views().includes('main_battle_sys'))
  await picture('after the battle')
  await tap('ball1')
  await sees('Done')
})

test('a sweep whose answer was lost still lets the player open its balls', async () => {
  await beginSweep('unanswered')
  await reconnect()
  await until('Open all')
  await tap('ball1')
  await sees('Done', inside('ball2', '15'))
  await tap('Done')
  await reconnect()
  await seconds(1)
  expect([views().at(-1), voyagerOf(player).offer?.balls.size]).toEqual(['varrowenIslands_sys', 2])
})

test('whoever reloads before picking a ball gets the free one with the next island', async () => {
  await openChart()
  await sweep()
  const { id, count } = voyagerOf(player).offer!.balls.get(1)!
  const before = held(player, id)
  await relogin()
  await open(254)
  await sweep()
  expect(held(player, id)).toBe(before + count)
})

test('a trip is paid once, whatever becomes of its answer', async () => {
  await openChart()
  spoil(PROBE, 'unanswered')
  await tap('btnProbe')
  await tap('btnProbe')
  await reconnect()
  await arrived(15101)
  await sees('Leave')
  expect(houseOf(player).mood).toBe(80)
})

test.each([
  ['late', answer],
  ['unanswered', reconnect],
] as const)('a trip whose answer is %s begins though the chart was closed', async (mishap, then) => {
  await openChart()
  spoil(PROBE, mishap)
  await tap('btnProbe')
  await closeAll()
  await then()
  await arrived(15101)
  expect([houseOf(player).mood, asked(PROBE).length]).toEqual([80, 1])
})

test.each([
  ['at once', () => seconds(0)],
  ['after a new login', relogin],
] as const)(
  'a trip that began when the player had gone elsewhere can be entered %s, for nothing',
  async (_, then) => {
    await openChart()
    spoil(PROBE, 'late')
    await tap('btnProbe')
    await closeAll()
    await tap('Field')
    await answer()
    await arrived(10001)
    await then()
    await open(254)
    await tap('btnProbe')
    await arrived(15101)
    expect(houseOf(player).mood).toBe(80)
  },
)

test('who stands in the field by the time a trip begins stays there', async () => {
  await openChart()
  spoil(PROBE, 'late')
  await tap('btnProbe')
  await closeAll()
  await tap('Field')
  await arrived(10001)
  await answer()
  await seconds(2)
  expect(zqx.SceneMgr.isIn(10001)).toBe(true)
})

test('after a new login a trip that was left at its beginning is not taken for a missed one', async () => {
  await openChart()
  await tap('btnProbe')
  await arrived(15101)
  await relogin()
  await arrived(15101)
  await tap('btnLeave')
  await arrived(HOMELAND)
  slow(5)
  await open(254)
  await tap('btnProbe')
  await arrived(15101)
  expect([run().islandId, asked(PROBE).length, houseOf(player).mood]).toEqual([1, 2, 60])
})

test('a missed trip is over once another island is explored', async () => {
  await openChart()
  spoil(PROBE, 'late')
  await tap('btnProbe')
  await closeAll()
  await tap('Field')
  await answer()
  await arrived(10001)
  await open(254)
  await tap('Petal Isle')
  await tap('btnProbe')
  await arrived(FIRST_MAP)
  await enter(HOMELAND)
  await open(254)
  await tap('btnProbe')
  await arrived(15101)
  expect([houseOf(player).mood, run().islandId]).toEqual([30, 1])
})

test('the chart leads home, and only closes when the player is there', async () => {
  await openChart()
  await tap('btnBack')
  await arrived(HOMELAND)
  await seesNo('Coconut Cay')
  await open(254)
  await tap('btnBack')
  await seesNo('Coconut Cay')
  expect(zqx.SceneMgr.isIn(HOMELAND)).toBe(true)
})

test('a trait that was refused or not won stays, silently, and can be taken after all', async () => {
  await explore()
  spoil(POINT, 'refused')
  await tap(find(1))
  await told('That isn’t possible right now')
  spoil(POINT, 'lost')
  await tap(find(1))
  await until(() => asked(POINT).length === 2)
  const { addCharacter, progress, blood } = run()
  for (const [pos, result] of [
    [2, true],
    [1, false],
  ] as const)
    player.send('VarrowenIsland.MsgVarrowenIslandPointRsp', { pos, result, addCharacter, progress, blood })
  await seconds(1)
  expect(tips().join()).not.toContain('Attack')
  const worn = () => map().mainRole!.node.children.length
  const before = worn()
  await tap(find(1))
  await told('Attack +20%')
  await seesNo('Sun’s blessing')
  expect(worn()).toBe(before + 1)
  await until(() => worn() === before, 5)
})

test('a chest whose answer was lost is opened once, and a fight that the line cut off is won once', async () => {
  await explore()
  const finds = standing('varrowenIslands_box_unit').length
  spoil(POINT, 'unanswered')
  await tap(find(2))
  await until(() => asked(POINT).length)
  await reconnect()
  await until(() => standing('varrowenIslands_box_unit').length === finds - 1)
  await walkInto(3)
  await winOffline()
  await seconds(2)
  expect([asked(POINT).map(({ pos }) => pos), views()]).toEqual([[2, 3], ['varrowenIslands_map_sys']])
})

test('the boss’s reward is offered though the line broke before the fight’s result', async () => {
  await explore()
  for (const { node } of map()._otherObjects.values()) if (node.name.includes('boss')) node.active = false
  await walkTo({ x: 32, y: 17 })
  run().point = []
  await reconnect()
  await tap(door())
  await arrived(LAST_MAP)
  run().point = run().point.filter(({ cardId, pos }) => cardId && pos === 4)
  await reconnect()
  await seconds(1)
  await walkTo({ x: 32, y: 29 })
  await walkInto(4)
  await winOffline()
  await until('Open all')
  await tap('ball1')
  await sees('Done')
})

test('the door waits for the monsters’ end and for the server; a new login goes on behind it', async () => {
  await explore()
  for (const { node } of map()._otherObjects.values()) if (node.name.includes('boss')) node.active = false
  await walkTo({ x: 32, y: 17 })
  await tap(door())
  await told('Beat all the monsters first')
  run().point = []
  await reconnect()
  spoil(NEXT, 'refused')
  await tap(door())
  await told('That isn’t possible right now')
  spoil(NEXT, 'late')
  await tap(door())
  await tap(door())
  await seconds(2)
  expect([map().sceneId, asked(NEXT).length, count('Leave')]).toEqual([FIRST_MAP, 2, 1])
  await answer()
  await arrived(LAST_MAP)
  await relogin()
  await arrived(LAST_MAP)
  await sees('Leave', 'Tide’s blessing')
})

test('a team that is down starts no battle', async () => {
  await explore()
  run().blood = creaturesOf(player).map(({ uid }) => ({ uid, blood: 0 }))
  await reconnect()
  await walkInto(3)
  await told('All your creatures need a rest')
  await picture('all down')
  expect([asked(POINT), map()._moveStop]).toEqual([[], false])
})
