import { expect, test } from 'vitest'
import { DAY, HOUR } from '../../sandbox/clock'
import { TIMBER } from '../../sandbox/features/bag/trinkets'
import { houseOf } from '../../sandbox/features/breeding/house'
import { HOMELAND } from '../../sandbox/features/homeland/buildings'
import { buildingsOf } from '../../sandbox/features/homeland/plots'
import { held } from '../../sandbox/features/item/goods'
import { COINS } from '../../sandbox/rewards'
import { Sprite } from '../../src/engine'
import { Config } from '../../src/tables'
import { zqx } from '../../src/zqx'
import {
  answer,
  asked,
  cell,
  closeAll,
  count,
  enter,
  inClient,
  inside,
  nodeOf,
  npc,
  onlyAsked,
  open,
  picture,
  play,
  player,
  reconnect,
  seconds,
  sees,
  seesNo,
  skip,
  slow,
  spoil,
  tap,
  tips,
  told,
  until,
  views,
  walkTo,
} from '../play'

const [EMPTY, STATUE, BAKERY, LOCKED] = [1, 2, 3, 4]
const DOOR = 512101

const cellOf = (plot: number) => {
  const [x, y] = Config('buildposition')![plot]!.position
  return { x, y }
}

function plotAt(plot: number) {
  const map = zqx.SceneMgr.getCurMap()!
  const { x, y } = map.transfromPosByZQXGrid(cellOf(plot))
  return [...map._otherObjects.values()].find(({ node }) => node.x === x && node.y === y)!.node
}

async function visit(plot: number, look: 'ndCreate' | 'ndHaveCreate') {
  const { x, y } = cellOf(plot)
  await walkTo({ x, y: y + 4 })
  await seconds(1)
  await tap(inside(plotAt(plot), look))
}

async function atHome(who: 'veteran' | 'new' = 'veteran') {
  await play(who)
  await enter(HOMELAND)
  await sees('Collect all')
}

test('a trainer who arrives in the city sees the door to the homeland, and is told from when on it opens', async () => {
  await play('new')
  await sees('Homeland', npc(DOOR))
  await picture('the door')
  await tap(npc(DOOR))
  await told('Unlocks at level 25')
})

test('through the door: a workshop and a statue are built, raised and demolished', async () => {
  await play('veteran', { usual: true })
  await picture('the door')
  await tap(npc(DOOR))
  await until('Collect all')
  await seconds(2)
  await picture('arrived')
  await visit(EMPTY, 'ndCreate')
  await sees('Choose a workshop', '1/2')
  await picture('workshops')
  spoil('HomeBuild.MsgBuildReq', 'refused')
  await tap(inside('Bakery', 'Build'))
  await tap(inside('Bakery', 'Build'))
  await seesNo('Choose a workshop')
  await sees(inside(plotAt(EMPTY), 'ndGet'))

  await visit(STATUE, 'ndCreate')
  await sees('Choose a statue')
  await picture('statues')
  await tap(inside('The Lamplighter', 'Build'))
  await visit(STATUE, 'ndHaveCreate')
  await sees('Lifts the mood by 5 a day')
  await picture('a statue')
  for (const level of [2, 3]) {
    spoil('HomeBuild.MsgUpgradeReq', 'late')
    await tap('Upgrade')
    await tap('Upgrade')
    await answer()
    await sees(`Level ${level}`)
  }
  await tap('Upgrade')
  await told(/Cut stone/)
  expect(asked('HomeBuild.MsgUpgradeReq')).toHaveLength(2)
  await closeAll()
  await walkTo({ x: 28, y: 34 })
  await picture('built')
  houseOf(player).mood = 0
  await skip(DAY)
  expect(houseOf(player).mood).toBe(15)

  await visit(STATUE, 'ndHaveCreate')
  await tap('Demolish')
  await tap('OK')
  await seesNo('home_buildstatue_sys')
  await sees(inside(plotAt(STATUE), 'ndCanCreate'))
})

test('a workshop fills with time up to its capacity, and is collected alone or with all', async () => {
  await atHome()
  const coins = held(player, COINS)
  await visit(BAKERY, 'ndHaveCreate')
  await sees('1600 / 4800')
  expect(nodeOf(inside(plotAt(BAKERY), 'spCircle')).getComponent(Sprite)!.fillRange).toBeCloseTo(-1 / 3)
  await picture('a workshop')
  await tap('Collect', { times: 2 })
  expect(held(player, COINS)).toBe(coins + 1600)
  await closeAll()
  await tap('Collect all')
  await told('Nothing to collect yet')
  await skip(HOUR)
  await visit(BAKERY, 'ndHaveCreate')
  await tap('Upgrade')
  await sees('400 / 9600')
  await skip(2 * DAY)
  await sees('9600 / 9600')
  await closeAll()
  const before = held(player, COINS)
  await tap('Collect all')
  expect(held(player, COINS)).toBe(before + 9600)
})

test('who has collected all, or built, can do so again at once, and hears no more of it', async () => {
  await atHome()
  await tap('Collect all')
  await visit(EMPTY, 'ndCreate')
  await tap(inside('Bakery', 'Build'))
  await skip(HOUR)
  const before = held(player, COINS)
  await tap('Collect all')
  expect(held(player, COINS)).toBeGreaterThan(before)
  await seconds(20)
  expect(tips()).not.toContainEqual(expect.stringMatching(/^No answer came/))
  expect(zqx.Net.requests.isOpen(Number.POSITIVE_INFINITY)).toBe(false)
})

test('a locked plot opens with the breeding room, and a kind has its limit', async () => {
  await play('veteran', {
    prepare: (player) => void buildingsOf(player).push({ ...buildingsOf(player)[0]!, pos: EMPTY }),
  })
  await enter(HOMELAND)
  await visit(LOCKED, 'ndCreate')
  await told('Requires nursery level 3')
  await open(221)
  await tap('Upgrade')
  await closeAll()
  await sees(inside(plotAt(LOCKED), 'ndCanCreate'))
  await visit(LOCKED, 'ndCreate')
  await sees('2/2')
  await tap(inside('Bakery', 'Build'))
  await told('You can’t build any more of these')
  expect(asked('HomeBuild.MsgBuildReq')).toEqual([])
})

test('a new trainer has nothing to collect, and there is room before every plot', async () => {
  await atHome('new')
  await tap('Collect all')
  await told('Nothing to collect yet')
  for (const { id } of Object.values(Config('buildposition')!)) {
    const { x, y } = cellOf(id)
    const map = zqx.SceneMgr.getCurMap()!
    expect([map.isGridBlock({ x, y }), map.isGridBlock({ x, y: y + 4 })]).toEqual([false, false])
  }
})

test('a plot that was built on without an answer offers no more buildings after the reconnection', async () => {
  await atHome()
  await visit(EMPTY, 'ndCreate')
  spoil('HomeBuild.MsgBuildReq', 'unanswered')
  await tap(inside('Bakery', 'Build'))
  await reconnect()
  await seesNo('Choose a workshop')
  await sees(inside(plotAt(EMPTY), 'ndGet'))
})

test.each([0, 3])(
  'a world that tells of buildings only when asked sells each level once, at the price that is seen (%i seconds late)',
  async (late) => {
    await atHome()
    onlyAsked('HomeBuild.MsgHomelandInfoRsp')
    await visit(BAKERY, 'ndHaveCreate')
    await sees('Level 1')
    slow(late)
    const { level } = buildingsOf(player)[0]!
    for (const at of [1, 2]) {
      const next = `Level ${level + at}`
      for (let tries = 0; !count(next) && tries < 20; tries++) await tap('Upgrade')
      expect([count(next), buildingsOf(player)[0]!.level]).toEqual([1, level + at])
      await seconds(2)
    }
    await closeAll()
    await visit(EMPTY, 'ndCreate')
    await tap(inside('Bakery', 'Build'))
    await sees(inside(plotAt(EMPTY), 'ndGet'))
  },
)

test('what is collected on a slow line ends no upgrade', async () => {
  await atHome()
  await visit(BAKERY, 'ndHaveCreate')
  await closeAll()
  slow(3)
  await tap('Collect all')
  await tap(inside(plotAt(BAKERY), 'ndHaveCreate'))
  for (let tries = 0; tries < 8; tries++) {
    if (count('Level 1')) await tap('Upgrade')
    await seconds(0.9)
  }
  await seconds(6)
  expect(buildingsOf(player)[0]!.level).toBe(2)
})

test('timber is used straight from its purse', async () => {
  await atHome()
  const before = held(player, TIMBER)
  await tap(cell('svPurses', 2))
  await tap('Use')
  expect(held(player, TIMBER)).toBe(before - 1)
})

test('a window that opened on the way home lies over the homeland’s own screen', async () => {
  await play('veteran')
  await inClient((zqx) => {
    zqx.SceneMgr.enterScene(16001)
    zqx.ViewMgr.showUI('emal_sys')
  })
  await until(() => views().includes('home_map_sys') && !views().includes('loading_map_sys'))
  expect(views()).toEqual(['home_map_sys', 'emal_sys'])
})
