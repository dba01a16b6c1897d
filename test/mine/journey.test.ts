import { expect, test } from 'vitest'
import { HOUR, MINUTE } from '../../sandbox/clock'
import { addCount } from '../../sandbox/features/item/counts'
import { give, held } from '../../sandbox/features/item/goods'
import { ROBBERIES } from '../../sandbox/features/mine/mines'
import { changeRole } from '../../sandbox/features/role/role'
import { COINS } from '../../sandbox/rewards'
import { Proto_MAP } from '../../src/protocol'
import { Config } from '../../src/tables'
import { zqx } from '../../src/zqx'
import {
  asked,
  closeAll,
  command,
  enter,
  forget,
  heard,
  inClient,
  inside,
  nodeOf,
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
  setClock,
  skip,
  slow,
  spoil,
  tap,
  texts,
  tips,
  told,
  until,
  views,
  walkTo,
} from '../play'

const [GOLD, RARE, PROTECTED, WEAK_OWNER, ROBBABLE, ALSO_ROBBABLE, OTHER_GOLD] = [1, 2, 3, 5, 6, 11, 12]
const OCCUPY = 'ZuvoMine.MsgOccupyMineReq'
const GLOWSTONE = 40001

async function enterMine(name = 'Glowstone Mine') {
  await open(149)
  await tap(name)
  await until('Exit')
}

const cellOf = (spot: number) => {
  const [x, y] = Config('mine')![1]!.mineral[spot - 1]!.pos
  return { x, y }
}

function veinAt(spot: number) {
  const map = zqx.SceneMgr.getCurMap()!
  const { x, y } = map.transfromPosByZQXGrid(cellOf(spot))
  return [...map._otherObjects.values()].find(({ node }) => node.x === x && node.y === y)!.node
}

async function visit(spot: number) {
  const { x, y } = cellOf(spot)
  await walkTo({ x, y: y + 2 })
  await seconds(1)
  await tap(inside(veinAt(spot), 'btnVein'))
  await until('mine_details_pop')
}

const ownVeins = () =>
  zqx.NewStore.getData('MineInfo').mineList?.flatMap(({ pos, owner }) => (owner?.name === 'Vera' ? pos : []))

test('from the city into a mine, onto a vein, and out again to collect', async () => {
  await play('veteran')
  await walkTo(npc(1011701))
  await tap(npc(1011701))
  await until(/The veins are glowing/)
  await tap(npc(1011701), { force: true })
  await sees('Veins taken 5 / 12', '-----')
  await picture('the list')
  await tap('Amber Pit', { force: true })
  await told('Unlocks at level 45')
  await tap('Core')
  await told('Raise your trainer rank to go deeper')
  await tap('Glowstone Mine')
  await until('Exit')
  await sees('15:00:00')
  await picture('arrived')

  await visit(RARE)
  await sees('Lv.22 Stardust lode', 'Bonus', 'Lv.41', 'None')
  await picture('a free vein')
  await tap('Seize', { times: 2 })
  await seesNo('mine_details_pop')
  await sees(inside(veinAt(RARE), 'Vera'), inside(veinAt(RARE), 'owner'), inside(nodeOf('litmap'), 'head'))
  expect(asked(OCCUPY)).toEqual([{ id: 1, index: RARE }])
  await seconds(3)
  await picture('mining')
  await tap('btnEnlarge', { off: { x: 0, y: -10 } })
  await until('single_litmap_sys')
  await seconds(1)
  await picture('the large map')
  await tap(inside(nodeOf('single_litmap_sys'), 'btnVein'))
  await until('mine_details_pop')
  await closeAll()

  await walkTo({ x: 50, y: 75 })
  await picture('the exit')
  await tap('btnPortal')
  await until('Mining here')
  expect([zqx.SceneMgr.getCurMapId(), views().includes('mine_sceneMap_sys')]).toEqual([20001, false])
  await closeAll()
  await skip(HOUR)
  await enter(10001)
  await tap('Mine')
  await sees(/^Mining for 01h/)
  await picture('a reward waits')
  await tap('Collect', { times: 2 })
  expect(asked('ZuvoMine.MsgMineGetRewardReq')).toHaveLength(1)
  const piece = zqx.NewStore.getData('bagInfo').mapBag?.findLast(({ id }) => id >= 8303 && id <= 8306)
  await sees('item_getEquip_pop', 'Lv.41')
  await picture('a better piece')
  await tap('Equip')
  expect(zqx.NewStore.getData('equipData').list?.map(({ uid }) => uid)).toContain(piece!.uid)
})

test('who taps two mines on a slow line finds the veins of the first', async () => {
  await play('veteran', { prepare: (trainer) => changeRole(trainer, { lv: 45 }) })
  await open(149)
  slow(1)
  await tap('Glowstone Mine')
  await tap('Amber Pit', { force: true })
  await until('Exit')
  slow(0)
  await visit(GOLD)
})

test('a mine whose answer is lost can be entered by the next tap', async () => {
  await play('veteran')
  await open(149)
  spoil('ZuvoMine.MsgMineGetInfoReq', 'lost')
  await tap('Glowstone Mine', { times: 2, apart: 1 })
  await until('Exit', 5)
})

test('a vein that was found on the large map lies free once it is taken', async () => {
  await play('veteran')
  await enterMine()
  const { x, y } = cellOf(RARE)
  await walkTo({ x, y: y + 4 })
  await tap('litmap', { off: { x: -60, y: 50 } })
  await until('single_litmap_sys')
  await seconds(1)
  await tap(inside(nodeOf('single_litmap_sys'), 'btnVein'))
  await tap('Seize')
  await sees(inside(veinAt(RARE), 'Vera'))
  expect(views()).toEqual(['mine_sceneMap_sys'])
})

test('a better piece is offered although it comes behind the answer', async () => {
  await play('veteran')
  await open(149)
  player.send('ZuvoMine.MsgMineGetRewardRsp', { list: [{ id: 8304, count: 1 }] })
  give(player, 8304, 1)
  await sees('item_getEquip_pop', 'Lv.41')
})

test('a vein is robbed only without protection, with robberies left, and from a fair opponent', async () => {
  await play('veteran')
  await enterMine()
  for (const [spot, why] of [
    [PROTECTED, 'This vein is still protected'],
    [WEAK_OWNER, 'You can’t raid a trainer more than 20 levels below you'],
  ] as const) {
    await visit(spot)
    await tap('Raid')
    await told(why)
    await tap('ndCloseBtn')
    await seconds(3)
    await picture('another’s vein')
  }
  await visit(ROBBABLE)
  await sees('Lisbet', 'Raids left today: 3')
  await picture('ready to rob')
  addCount(player, ROBBERIES, -3)
  await tap('Raid')
  await told('No raids left today')
  expect(asked(OCCUPY)).toEqual([])
  addCount(player, ROBBERIES, 1)
  await tap('Raid')
  await sees(inside(veinAt(ROBBABLE), 'Vera'))
  expect(ownVeins()).toEqual([ROBBABLE])
})

test('the pop-up keeps its vein over a lost connection and a refusal; moving and stopping pay what is due', async () => {
  await play('veteran')
  await enterMine()
  await visit(OTHER_GOLD)
  await reconnect()
  expect(asked('ZuvoMine.MsgMineGetInfoReq')).toHaveLength(2)
  spoil(OCCUPY, 'refused')
  await tap('Seize')
  await tap('Seize')
  expect(ownVeins()).toEqual([OTHER_GOLD])

  const coins = held(player, COINS)
  await skip(10 * MINUTE)
  await visit(GOLD)
  await tap('Seize')
  expect([ownVeins(), held(player, COINS) - coins]).toEqual([[GOLD], 600])
  await seconds(4)
  await visit(GOLD)
  await picture('my own vein')
  await tap('Stop mining')
  await sees(inside(veinAt(GOLD), 'Unclaimed'))
  await seesNo(inside(veinAt(GOLD), 'owner'))
})

test.each([
  ['Seize', OCCUPY],
  ['Stop mining', 'ZuvoMine.MsgMineStopReq'],
] as const)('news of another vein let nobody ask twice to "%s"', async (button, request) => {
  await play('veteran')
  await enterMine()
  await visit(GOLD)
  if (button !== 'Seize') {
    await tap('Seize')
    await visit(GOLD)
  }
  slow(5)
  const other = zqx.NewStore.getData('MineInfo').mineList!.find(({ pos }) => pos === RARE)!
  player.send('ZuvoMine.MsgMineInfoUpdate', { mine: other })
  await seconds(3)
  await tap(button)
  await seesNo('mine_details_pop')
  await visit(GOLD)
  await tap(button)
  await seesNo('mine_details_pop')
  await seconds(6)
  expect(asked(request)).toHaveLength(1)
})

test('a raid that its owner withstands can be tried again, and a new list answers none', async () => {
  await play('veteran')
  await enterMine()
  const raid = (spot = ROBBABLE) => visit(spot).then(() => tap('Raid'))
  spoil(OCCUPY, 'lost')
  await raid()
  player.send('ZuvoMine.MsgMineGetInfoRsp', heard('ZuvoMine.MsgMineGetInfoRsp').at(-1)!)
  await raid(ALSO_ROBBABLE)
  await told('Not so fast')
  await closeAll()
  expect(asked(OCCUPY)).toHaveLength(1)
  addCount(player, ROBBERIES, -1)
  spoil(OCCUPY, 'lost')
  await raid()
  expect(asked(OCCUPY)).toHaveLength(2)
  addCount(player, ROBBERIES, -1)
  await seconds(22)
  expect(tips()).toEqual([])
})

test('a reload comes back into the mine, and the mining ends with the day’s time', async () => {
  await play('veteran', { deviceAhead: HOUR })
  await command('roledata vip 0')
  await enterMine()
  await visit(GOLD)
  await tap('Seize')
  await relogin()
  await until(inside(nodeOf('mine_sceneMap_sys'), /^09:59/))
  expect([zqx.SceneMgr.getCurMapId(), ownVeins()]).toEqual([GLOWSTONE, [GOLD]])

  await skip(10 * HOUR)
  await seconds(5)
  expect(ownVeins()).toEqual([])
  forget()
  await visit(GOLD)
  await tap('Seize')
  await told('You’ve used today’s mining time')
  expect(asked(OCCUPY)).toEqual([])
  await tap('City')
  await until('mine_pop')
  await closeAll()
  await enter(10001)
  await seesNo('Mine', 'mine_sceneMap_sys')
})

test('the button of the mine goes with the day’s time, also after a look into another mine', async () => {
  await play('veteran')
  await enterMine()
  await visit(GOLD)
  await tap('Seize')
  await inClient(({ Net }, ...request) => Net.request(...request), Proto_MAP.ZuvoMine.MsgMineGetInfoReq, {
    id: 3,
  })
  await enter(10001)
  await sees('Mine')
  await skip(15 * HOUR)
  await seconds(5)
  await seesNo('Mine')
})

test('the list opens on the depth where the trainer is mining', async () => {
  await play('veteran')
  await open(149)
  await tap('Collect')
  await told('Seize a vein first')
  await tap('Depths')
  await tap('Jade Gallery')
  await until('Exit')
  await visit(GOLD)
  await tap('Seize')
  await tap('City')
  await until('Mining here')
  expect(texts('mines')).toContain('Jade Gallery')
  await picture('deeper')
})

test.each([
  [GLOWSTONE, 'mine_sceneMap_sys'],
  [16001, 'home_map_sys'],
  [16002, 'homeegg_map_sys'],
] as const)(
  'after a look into a shop the scene %i has its own screen again, until it is left',
  async (scene, name) => {
    await play('veteran', { prepare: (trainer) => changeRole(trainer, { coin: 0 }) })
    await enter(scene)
    await until(() => views().includes(name))
    await tap('Bag')
    await tap('Enhance all')
    await tap('btnPay')
    await tap('Go')
    await tap('btnBack')
    expect(views()).toEqual([name])
    await enter(20001)
    expect(views()).toEqual([])
  },
)

test('who stands in a mine at midnight can mine on the new day', async () => {
  await play('veteran')
  await command('roledata vip 0')
  await enterMine()
  await visit(GOLD)
  await tap('Seize')
  await until(() => ownVeins()?.includes(GOLD))
  await skip(10 * HOUR)
  await until(() => !ownVeins()?.length)
  await setClock(4, '00:05')
  await seconds(5)
  // On a slow line the new day's sign-in has only just opened.
  await closeAll()
  await visit(GOLD)
  await tap('Seize')
  await until(() => ownVeins()?.includes(GOLD))
})
