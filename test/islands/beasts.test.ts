import { expect, onTestFinished, test } from 'vitest'
import { lairPlaces } from '../../sandbox/art/world/atoll'
import { dice } from '../../sandbox/dice'
import { creaturesOf } from '../../sandbox/features/elves/roster'
import { BALL } from '../../sandbox/features/hunting/gear'
import { ABSENT, beastsOn, DEFEATED, FOUGHT, FREE } from '../../sandbox/features/islands/beasts'
import { addCount, countOf } from '../../sandbox/features/item/counts'
import { give, held } from '../../sandbox/features/item/goods'
import { changeRole, roleOf } from '../../sandbox/features/role/role'
import { Config } from '../../src/tables'
import { lesserBeasts } from '../../src/view/islands/beasts/beasts'
import { zqx } from '../../src/zqx'
import { win, winOffline } from '../adventure/fights'
import {
  answer,
  asked,
  count,
  inClient,
  inside,
  open,
  picture,
  play,
  player,
  reconnect,
  scrollTo,
  seconds,
  sees,
  seesNo,
  skip,
  spoil,
  tap,
  tapOutside,
  told,
  until,
  views,
} from '../play'
import { arrived, map, standing, thingAt } from './maps'

const [BATTLE, CATCH] = ['Island.MsgIslandBattleReq', 'Island.MsgIslandCatchReq'] as const
const BALLS = 10337
const beast = (place: number) => beastsOn(player.server, 1)[place]!
const beasts = () => standing('beastIsland_monster_unit')
const marks = () => standing('beastIsland_singlelitboss_unit')
const figureAt = (place: number) => thingAt(lairPlaces.wild[place]!, 'ndBeast')

async function enterIsle() {
  await play('veteran', { prepare: (player) => give(player, BALL, 5) })
  await open(162)
  await tap('Turtleback Isle')
  await arrived(50001)
}

async function meetOwnBeast() {
  await enterIsle()
  beast(1).change(DEFEATED, roleOf(player))
  await seconds(1)
  await tap(figureAt(1))
  await tap('Catch')
  await sees('Basic ball')
}

test('the plus sells the ball that it lies on, wherever that stands', async () => {
  await meetOwnBeast()
  const row = Config('configvalue')![BALLS]!
  const [basic, ...better] = String(row.content).split('|')
  onTestFinished(() => {
    row.content = [basic, ...better].join('|')
  })
  row.content = [...better, basic].join('|')
  give(player, BALL, 1)
  await tap(inside('Fine ball', 'ndPlus'))
  await sees(inside('bigShop_t_pop', 'Fine ball'))
})

test('a beast is beaten, missed once and caught, and comes back', async () => {
  await play('veteran', { prepare: (player) => give(player, BALL, 5) })
  await open(162)
  await sees(inside('island0', 'The beast is here'), inside('island1', /^00:\d\d:\d\d$/))
  await picture('the islands')
  await tap('Shadow Isle')
  await told('Requires Lv.55')
  await tap('Turtleback Isle')
  await arrived(50001)
  await picture('the island')
  await sees('Tidefin', 'Rockling')
  await seesNo('Gustwing')
  expect([beasts().length, marks().length, count('ndFight'), count(/^Claimed by/)]).toEqual([5, 5, 1, 1])
  await sees('Cooldown: 00: 00')

  await tap(figureAt(1))
  await sees('Not beaten yet')
  await picture('a free beast')
  await tap('Battle')
  await win()
  await sees('Claimed by Vera', /^Cooldown: 0[12]:\d\d$/, inside('fights', '2'))
  await picture('beaten')
  await tap(figureAt(1))
  await sees('Vera')
  await picture('the player’s own')
  await tap('Catch')
  await sees('Basic ball')
  await seconds(2)
  await picture('the catch')
  await tap(inside('Sure ball', 'kzvBg'))
  await told('You’re out of this kind of ball')
  await sees('General store')
  await tapOutside()
  await tap(inside('Fine ball', 'ndPlus'))
  await tap(inside('bigShop_t_pop', 'btnBuy'))
  await sees(inside('Fine ball', 'X1'))

  const [balls, creatures] = [held(player, BALL), creaturesOf(player).length]
  const there = beasts()
  dice.load(0.99)
  await tap(inside('Basic ball', 'kzvBg'))
  await sees('It broke free!')
  await picture('missed')
  await seesNo('It broke free!')
  expect(beasts().every((same, at) => same === there[at])).toBe(true)
  dice.load(0)
  await tap(inside('Basic ball', 'kzvBg'))
  await sees('Caught!')
  await picture('caught')
  await seesNo('Caught!', 'Basic ball', 'Claimed by Vera')
  expect([held(player, BALL), creaturesOf(player).length]).toEqual([balls - 2, creatures + 1])
  expect([beasts().length, marks().length]).toEqual([4, 4])

  await skip(10 * 60)
  await sees('Tidefin')
  await tap('Leave')
  await arrived(20001)
  expect(views()).toContain('beastIsland_sys')
  expect(views()).not.toContain('beastIsland_battle_sys')
})

test('a beast whose defeat was lost with the line is fought once, and is the player’s', async () => {
  await enterIsle()
  await tap(figureAt(1))
  await tap('Battle')
  await winOffline()
  await sees('Claimed by Vera', inside('fights', '2'))
  await seconds(2)
  expect([asked(BATTLE).length, views()]).toEqual([1, ['beastIsland_battle_sys']])
})

test('the hub leads to the islands, and closes behind the player', async () => {
  await play('veteran')
  await tap('Adventure')
  await tap('Limited')
  await scrollTo('Isle of beasts')
  await tap('Isle of beasts')
  await tap('Antler Isle')
  await arrived(50002)
  expect(views()).toEqual(['beastIsland_battle_sys'])
})

test('further fights cost more each, and the panel outlasts the closing of all views', async () => {
  await enterIsle()
  await inClient((zqx) => zqx.ViewMgr.closeAllUI())
  const diamonds = roleOf(player).gold
  for (const price of [30, 60, 60]) {
    await tap('countMore')
    await sees(new RegExp(`${price} diamonds`))
    spoil('Count.MsgCountBuyReq', 'late')
    await tap('OK')
    await tap('countMore')
    await told('Not so fast')
    await answer()
  }
  await sees(inside('fights', '6'))
  expect(roleOf(player).gold).toBe(diamonds - 150)
  await tap('Map')
  await seesNo('btnEnlarge')
})

test('the pop-up follows its beast, and sends no fight that can’t be had', async () => {
  await enterIsle()
  const other = { name: '<b>Rue', roleId: 7 }
  await tap(figureAt(1))
  // The cell ends while the trainer walks to it.
  beast(1).change(FOUGHT, other)
  await sees('<b>Rue is battling it')
  await picture('being fought')
  await tap('Battle')
  beast(1).change(DEFEATED, other)
  await tap('Catch')
  await sees('<b>Rue')
  beast(1).change(FREE)
  addCount(player, 19, -countOf(player, 19).today)
  await tap('Battle')
  await told('No attempts left today')
  player.send('Island.MsgIslandBattleRsp', { result: false, delay: zqx.CodeBase.getServTime() + 60 })
  await tap('Battle')
  await told('On cooldown')
  beast(1).change(ABSENT)
  await seesNo('btnOpen')
  expect([asked(BATTLE), views().includes('beastIsland_catch_sys')]).toEqual([[], false])
})

test('pushes in a row leave each beast and each mark there once', async () => {
  await enterIsle()
  for (const place of [1, 2, 3, 5]) beast(place).change(FREE)
  await seconds(1)
  expect([beasts().length, marks().length]).toEqual([6, 6])
})

test('one ball flies at a time, a refusal frees the hand, and the screen ends with the time to catch', async () => {
  await meetOwnBeast()
  const ball = inside('Basic ball', 'kzvBg')
  spoil(CATCH, 'refused')
  await tap(ball)
  await told('That isn’t possible right now')
  spoil(CATCH, 'late')
  dice.load(0.99)
  await tap(ball)
  await tap(ball)
  await answer()
  await sees('It broke free!')
  expect(asked(CATCH)).toHaveLength(2)
  await skip(5 * 60)
  await seesNo('Basic ball')
})

test('a catch whose answer was lost with the line ends the screen', async () => {
  await meetOwnBeast()
  const creatures = creaturesOf(player).length
  spoil(CATCH, 'unanswered')
  dice.load(0)
  await tap(inside('Basic ball', 'kzvBg'))
  await reconnect()
  await seesNo('Basic ball')
  expect([creaturesOf(player).length, views()]).toEqual([creatures + 1, ['beastIsland_battle_sys']])
})

test('when the mode closes, the player comes to the city', async () => {
  await enterIsle()
  changeRole(player, { lv: 10 })
  await until(() => map()?.sceneId === 20001)
  await sees('Adventure')
})

test('the list shows the lesser beasts that can be had soonest', () => {
  const states = [
    [1, 2, ABSENT],
    [2, 2, DEFEATED],
    [3, 2, FOUGHT],
    [0, 2, FREE],
    [4, 1, FREE],
    [5, 2, FREE],
    [6, 2, FREE],
  ] as const
  const all = states.map(([bossId, type, status]) => ({
    bossId,
    type,
    status,
    delay: 0,
    pos: [],
    name: '',
    roleId: 0,
  }))
  expect(lesserBeasts(all).map(({ bossId }) => bossId)).toEqual([5, 6, 3, 2, 1])
})

test('an island whose first beast is an empty entry says that it is away, and for how long', async () => {
  await play('veteran')
  await open(162)
  const [first, ...others] = structuredClone(zqx.NewStore.getData('IslandData').list!)
  const firstBoss = {
    ...first!.firstBoss!,
    bossId: 0,
    status: ABSENT,
    delay: zqx.CodeBase.getServTime() + 600,
  }
  player.send('Island.MsgIslandDataRsp', { delay: 0, list: [{ ...first!, firstBoss }, ...others] })
  await sees(inside('island0', 'The beast is away'), inside('island0', /^00:09:/))
})

test.each([
  [5400, /^Cooldown: 01:(30|29):\d\d$/],
  [600, /^Cooldown: (10|09):\d\d$/],
])('a cooldown of %i seconds reads %s', async (seconds, shown) => {
  await enterIsle()
  player.send('Island.MsgIslandBattleRsp', { result: false, delay: zqx.CodeBase.getServTime() + seconds })
  await sees(shown)
})
