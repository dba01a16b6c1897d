import { expect, test } from 'vitest'
import { Mask } from '#engine'
import { walkerOf } from '../../sandbox/features/instance/runs'
import { held } from '../../sandbox/features/item/goods'
import { changeRole, roleOf } from '../../sandbox/features/role/role'
import type { Player } from '../../sandbox/player'
import { tables } from '../../sandbox/tables'
import { zqx } from '../../src/zqx'
import { win, winOffline } from '../adventure/fights'
import {
  answer,
  asked,
  cell,
  closeAll,
  count,
  enter,
  inClient,
  inside,
  picture,
  play,
  player,
  reconnect,
  relogin,
  scrollTo,
  seconds,
  sees,
  seesNo,
  setOut,
  slow,
  spoil,
  tap,
  told,
  until,
  views,
  walkTo,
} from '../play'

const BATTLE = 'SinglePass.MsgSinglePassBattleReq'
const FLOP = 'SinglePass.MsgFlopReq'
const [KEY, LOCKED_BOX, FIRST_BOSS, LAST_BOSS, GATE] = [
  { x: 41, y: 50 },
  { x: 15, y: 33 },
  { x: 35, y: 41 },
  { x: 34, y: 25 },
  { x: 32, y: 14 },
]
type Cell = typeof KEY

const trail = (index: number, button: string) => inside(cell('instances', index), button)
const map = () => zqx.SceneMgr.getCurMap()!

async function openList(prepare?: (player: Player) => void) {
  await play('veteran', prepare && { prepare })
  await goToList()
}

async function goToList() {
  await tap('Adventure')
  await tap('Challenges')
  await scrollTo('Misty trails')
  await tap('Misty trails')
}

async function enterTrail() {
  await openList()
  await tap(trail(0, 'Enter'))
  await sees('Go to Heart of the Mist')
  await until(() => !views().includes('loading_map_sys'))
}

function thingAt(cell: Cell) {
  const { x, y } = map().transfromPosByZQXGrid(cell)
  const { node } = [...map()._otherObjects.values()].find(({ node }) => node.x === x && node.y === y)!
  return node.children[0]!
}

async function sweep() {
  await openList((player) => walkerOf(player).cleared.add(1))
  await tap(trail(0, 'Skip'))
  await until('Open all')
}

test('a trail is walked: key, chest, bosses, portal, and the pick of the reward', async () => {
  await enterTrail()
  await picture('the start')
  await tap(thingAt(KEY))
  await sees('ndKeys')
  const { x, y } = map().getMainRoleGrid()!
  expect(Math.hypot(x - KEY.x, y - KEY.y), 'the trainer stands beside the key').toBeGreaterThan(2)
  await tap('btnFold')
  await tap('number1')
  await walkTo({ x: FIRST_BOSS.x, y: FIRST_BOSS.y + 6 })
  await picture('a boss', 0)
  await setOut(FIRST_BOSS)
  await win()
  await seesNo('Sparkhop', 'Pick a ball')
  await walkTo({ x: 19, y: 32 })
  await tap(thingAt(LOCKED_BOX))
  await seesNo('ndKeys')
  await seconds(1)
  await closeAll()
  await tap('btnEnlarge')
  await sees('ndView')
  await picture('the large map')
  await tap('ndCloseBtn')
  await setOut(LAST_BOSS)
  await win()
  await walkTo({ x: 32, y: 18 })
  await picture('the portal')
  await tap(thingAt(GATE))
  await until(() => map().sceneId === 11102 && map().mainRole && !views().includes('loading_map_sys'))
  await setOut(LAST_BOSS)
  await win()
  expect(asked(BATTLE).map(({ sceneId, monIndex, teamIndex }) => [sceneId, monIndex, teamIndex])).toEqual([
    [11101, 1, 2],
    [11101, 2, 2],
    [11102, 1, 2],
  ])

  await sees('Pick a ball')
  await picture('the rewards')
  await until('Open all')
  await picture('shuffled')
  const diamonds = roleOf(player).gold
  await tap('ball2')
  await sees(inside('ball1', '20'))
  await picture('one is open')
  await tap('ball1')
  await sees(inside('ball3', '40'))
  expect(roleOf(player).gold).toBe(diamonds - 20)
  await tap('Done')
  await sees(/1\/1/, 'ndFinger')
  await picture('finished')
  await tap('Leave')
  await picture('leaving')
  await tap('OK')
  await sees('Adventure')
  expect([walkerOf(player).run, [...walkerOf(player).cleared]]).toEqual([undefined, [1]])
})

test('a key and a boss whose answers were lost with the line are gone all the same', async () => {
  await enterTrail()
  await setOut(FIRST_BOSS)
  await winOffline()
  await seesNo('Sparkhop')
  expect(asked(BATTLE)).toHaveLength(1)
  spoil('SinglePass.MsgPickBoxKeyReq', 'unanswered')
  await tap(thingAt(KEY))
  await until(() => walkerOf(player).run?.boxKeyNum)
  await reconnect()
  await sees('ndKeys')
  expect([map().sceneId, zqx.CodeBase.getOneTypeCount(18)?.today]).toEqual([11101, 2])
})

test.each([
  ['at once', 0, 0],
  ['after a long fight', 20, 0],
  ['on a slow line', 0, 3],
])(
  'the last boss’s reward is offered though the line broke before the fight’s result, %s',
  async (_, fight, late) => {
    await enterTrail()
    await enter(11102)
    await setOut(LAST_BOSS)
    await until('Quit')
    slow(late)
    await seconds(fight)
    await winOffline()
    await until('Open all')
  },
)

test('a paid trail is not empty, though its answer was lost and other news come late', async () => {
  await openList()
  spoil('SinglePass.MsgCurPassDataReq', 'unanswered')
  await tap(trail(0, 'Enter'))
  spoil('Contest.MsgContestDataReq', 'late')
  await reconnect()
  await until(() => map()?.sceneId === 11101 && !views().includes('loading_map_sys'))
  await seconds(1)
  expect(thingAt(FIRST_BOSS).active).toBe(true)
})

test('the list says why a trail is shut', async () => {
  await openList()
  await picture('the list')
  changeRole(player, { power: tables.singleInstance[3]!.fightPower - 1 })
  await seconds(0.2)
  for (const [index, button, why] of [
    [0, 'Skip', 'Clear it once, then you can skip it'],
    [1, 'Enter', 'Finish the previous trial first'],
    [2, 'Enter', 'Your team isn’t strong enough'],
  ] as const) {
    await tap(trail(index, button))
    await told(why)
  }
  expect(asked('SinglePass.MsgCurPassDataReq')).toEqual([])
})

test('the list shows what was cleared since the login, though the world tells it only when asked', async () => {
  await play('veteran')
  walkerOf(player).cleared.add(1)
  await goToList()
  await seconds(5)
  await tap(trail(1, 'Enter'))
  await until(() => map().sceneGroup === 111)
})

test('a golden chest needs a key, and a login leads back into the run for nothing', async () => {
  await enterTrail()
  await inClient((zqx) => zqx.SceneMgr.getCurMap()!.mainRole!.setGridPos({ x: 19, y: 32 }))
  await tap(thingAt(LOCKED_BOX))
  await told('You need a key to open this chest')
  await relogin()
  await sees('Go to Heart of the Mist')
  expect([asked('SinglePass.MsgOpenBoxReq'), zqx.CodeBase.getOneTypeCount(18)?.today]).toEqual([[], 2])
})

test('a step back that is cut off leaves taps and bosses alive', async () => {
  await enterTrail()
  await setOut(FIRST_BOSS)
  await until(() => map()._moveStop)
  await inClient((zqx) => zqx.SceneMgr.getCurMap()!.stopMainRole())
  await seconds(0.2)
  expect([map()._moveStop, asked(BATTLE)]).toEqual([false, []])
  await setOut(FIRST_BOSS)
  await until(() => asked(BATTLE).length)
})

test('a boss that has won still stands, and the trainer waits outside its square', async () => {
  await enterTrail()
  await setOut(FIRST_BOSS)
  await until('Quit')
  await tap('Quit')
  if (count('OK')) await tap('OK')
  await until(() => !views().includes('main_battle_sys'))
  await sees('Sparkhop')
  await walkTo({ x: 32, y: 52 })
  expect(asked(BATTLE)).toHaveLength(1)
})

test('the large map steers only near where the trainer has been, and opens each spot of its fog once', async () => {
  await enterTrail()
  await tap('btnEnlarge')
  await sees('ndView')
  await seconds(1)
  const start = map().getMainRoleGrid()!
  await tap('ndView', { off: { x: 0, y: -150 } })
  await seconds(2)
  expect(map().getMainRoleGrid()).toEqual(start)
  await tap('ndView', { off: { x: 0, y: -20 } })
  await seconds(2)
  expect(map().getMainRoleGrid()!.y).toBeLessThan(start.y)

  const large = zqx.ViewMgr.getUIJsByName('single_litmap_sys')!
  const holes = () =>
    large.node.find(({ name }) => name === 'ndMapMask')!.getComponent(Mask)!.shape!.patches.length
  const before = holes()
  large.setMainRolePos(map().getMainRolePos()!)
  expect([before > 0, holes()]).toEqual([true, before])
})

test('after a sweep all three balls are opened at once', async () => {
  await sweep()
  const [diamonds, stardust] = [roleOf(player).gold, held(player, 6034)]
  await tap('Open all')
  await sees('Stardust', 'Evolution lamp', 'Large tonic')
  await tap('Done')
  await sees('2/3')
  expect([roleOf(player).gold, held(player, 6034)]).toEqual([diamonds - 50, stardust + 10])
})

test.each([
  ['the list is closed before the answer', 'late', () => closeAll().then(answer)],
  ['the answer is lost', 'unanswered', reconnect],
] as const)('a sweep takes one attempt and offers its balls when %s', async (_, mishap, then) => {
  await openList((player) => walkerOf(player).cleared.add(1))
  spoil('SinglePass.MsgMopingUpReq', mishap)
  await tap(trail(0, 'Skip'))
  await then()
  await until('Open all')
  const { id, count } = walkerOf(player).balls.get(2)!
  const before = held(player, id)
  await tap('ball2')
  await sees(inside('ball1', '20'))
  expect([held(player, id), zqx.CodeBase.getOneTypeCount(18)?.today]).toEqual([before + count, 2])
})

test('a second tap, an open ball and the end of the time cost nothing', async () => {
  await sweep()
  spoil(FLOP, 'late')
  await tap('ball2')
  await tap('ball3')
  await answer()
  await sees('Done')
  await tap('ball2', { force: true })
  await tap('Close')
  await until(() => !count('Done'))
  expect(asked(FLOP)).toEqual([{ type: 1, pos: 2 }])
})

test('the next ball is opened by who has seen its price', async () => {
  await sweep()
  slow(0.2)
  await tap('ball2')
  await tap('ball1', { force: true })
  await told('Not so fast')
  await seconds(0.3)
  await tap('ball1', { force: true })
  await sees(inside('ball3', '40'))
})

test.each([
  ['unanswered', 'the next ball shows its price', 'ball1', 20, 2],
  ['unanswered', 'the end of the time buys no ball', undefined, 0, 1],
  ['lost', 'the next ball is the free one', 'ball1', 0, 1],
] as const)('a pick is %s and the connection is new: %s', async (mishap, _, next, paid, picks) => {
  await sweep()
  const diamonds = roleOf(player).gold
  spoil(FLOP, mishap)
  await tap('ball2')
  await reconnect()
  await sees(inside('ball1', '20'), inside('ball3', '20'))
  await seesNo('Open all')
  await picture('a new connection')
  if (next) {
    await tap(next)
    await sees(inside('ball3', '40'))
  }
  await until(() => !count('Pick a ball'))
  expect([roleOf(player).gold, walkerOf(player).run?.flopTimes]).toEqual([diamonds - paid, picks])
})

test('whoever waits too long gets the first ball, also after a refusal', async () => {
  await sweep()
  spoil(FLOP, 'refused')
  await tap('ball3')
  await until(() => !count('Pick a ball'))
  expect(asked(FLOP).map(({ pos }) => pos)).toEqual([3, 1])
})

test('a ball that costs more than the trainer has is not asked for', async () => {
  await sweep()
  changeRole(player, { gold: 5 })
  await tap('ball1')
  await sees('Done')
  await tap('ball2')
  await seconds(1)
  expect(asked(FLOP)).toHaveLength(1)
})

test('the trail’s chat bar shows the newest line, and opens the chat', async () => {
  await enterTrail()
  const msg = { roleId: 5, name: 'Eve', txtId: '0', str: ['Mind the mist'], expired: 2e9 }
  player.send('Chat.MsgWorldChatUpdate', { msgList: [{ channel: 1, msg }] })
  await tap(inside('single_map_sys', /Mind the mist/))
  await until(() => views().at(-1) === 'main_chat_sys')
})

test('whoever comes back before a ball was picked is offered them again, and only then', async () => {
  await enterTrail()
  await enter(11102)
  await setOut(LAST_BOSS)
  await win()
  await sees('Pick a ball')
  await relogin({ popUps: true })
  await until('Open all')
  await tap('ball2')
  await sees('Done')
  await relogin({ popUps: true })
  await sees('btnLeave')
  await seconds(3)
  await seesNo('Pick a ball')
})
