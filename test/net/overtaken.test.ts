import { expect, test } from 'vitest'
import { WHISTLE } from '../../sandbox/features/bag/trinkets'
import { track } from '../../sandbox/features/elves/creature'
import { creaturesOf } from '../../sandbox/features/elves/roster'
import { guildOf } from '../../sandbox/features/guild/guilds'
import { warOf } from '../../sandbox/features/guild_war/wars'
import { rewards } from '../../sandbox/rewards'
import { zqx } from '../../src/zqx'
import { atTheBag, tapItem } from '../bag/trainer'
import { BLAZEFOX, openTab, TIDEFIN } from '../elves/steps'
import {
  answer,
  asked,
  cell,
  closeAll,
  heard,
  inside,
  nth,
  open,
  play,
  player,
  reconnect,
  seconds,
  sees,
  seesNo,
  show,
  slow,
  spoil,
  tap,
  tapOutside,
  told,
  until,
  views,
} from '../play'

const GIFT_BOX = 6063

test('on a slow line one creature after the other gets its level', async () => {
  await openTab('tab1', BLAZEFOX)
  const levels = () => [BLAZEFOX, TIDEFIN].map((slot) => track(creaturesOf(player)[slot]!, 1).value!)
  const before = levels()
  slow(5)
  for (const slot of [BLAZEFOX, TIDEFIN]) {
    await tap(`slot${slot}`)
    await tap('+1 level')
  }
  await seconds(6)
  expect(levels()).toEqual(before.map((level) => level + 1))
})

test('the answer to one purchase leaves the window for the next goods open', async () => {
  await play('veteran')
  await open(89, { rewId: 21001 })
  spoil('Mall.MsgBuyMallItemReq', 'late')
  await tap(inside('bigShop_t_pop', 'Buy'))
  await closeAll()
  await open(89, { rewId: 15001 })
  await answer()
  await seconds(0.5)
  expect(views()).toContain('bigShop_t_pop')
})

test('the answer to a ball of the last choice opens none in this one', async () => {
  const reward = [1, 2, 3].map((count) => ({ id: 1, count }))
  await play('veteran')
  await show('varrowenIslands_choose_sys', {
    showReward: reward,
    allPrice: rewards([1, 1], [1, 2], [1, 3]),
  })
  await until('Open all')
  player.send('VarrowenIsland.MsgVarrowenIslandSelectRwdRsp', {
    result: true,
    pos: [2],
    rwdList: [reward[0]!],
  })
  await seconds(0.5)
  await seesNo(inside('ball2', 'ndLight'))
})

test('whom a whistle has brought is shown, though its answer overtakes that to a box', async () => {
  await atTheBag([WHISTLE, GIFT_BOX])
  await tapItem(GIFT_BOX)
  await tap('Breaker core')
  spoil('Bag.MsgUseMapBagItemReq', 'late')
  await tap('Use')
  await tapOutside()
  await tapItem(WHISTLE)
  await tap('Summon')
  await sees('A new friend!')
  await answer()
})

test('an open stronghold shows what became of it while the line was broken', async () => {
  await play('veteran')
  await open(264)
  await sees('Lamplighters', 'Pairings')
  await tap(nth('guild_hegemony_building_unit', 0))
  await reconnect(() => {
    warOf(guildOf(player)!).theirs.holds[0]!.stars = 3
  })
  await until('ndRuins')
})

test('who has gone on before a paid secret land opens is told that it is there', async () => {
  await play('veteran')
  await open(200)
  await tap(inside(cell('lands', 0), 'btnFight'))
  spoil('Adventureland.MsgCurLandInfoReq', 'late')
  await tap('Enter')
  await closeAll()
  spoil('Scene.MsgEnterSceneReq', 'late')
  await tap('Field')
  await answer()
  await told(/^The secret land is open/)
})

test('the answer to a card lets nobody pay twice for other cards', async () => {
  const REFRESH = 'Activity.MsgGoodCardShopRefreshReq'
  await play('veteran')
  await open(180)
  await tap('Free')
  await seconds(1)
  await tap('slot1')
  spoil('Activity.MsgGoodCardShopBugCardReq', 'late')
  await tap('Buy')
  spoil(REFRESH, 'late')
  await tap('Refresh')
  player.send('Activity.MsgGoodCardShopInfoRsp', {
    info: heard('Activity.MsgGoodCardShopInfoRsp').at(-1)!.info,
  })
  await seconds(4)
  await tap('Refresh')
  expect(asked(REFRESH)).toHaveLength(2)
  await answer()
})

const NEWS = {
  async wheel() {
    player.send('Activity.MsgCrossWheelUpdate', {
      returnEnd: 0,
      goldPool: 5,
      msgList: [],
      cashList: [],
      rwdList: [],
    })
  },
  async bargains() {
    const { drawCount = 0, packList = [] } = zqx.NewStore.getData('ActGroupBuyData')
    player.send('Activity.MsgActGroupBuyingSuperDataRsp', { drawCount, packList: [...packList] })
  },
}

test.each([
  ['wheel', 277, ['Draw 1'], 'Activity.MsgCrossWheelDrawReq'],
  ['bargains', 337, ['Buy', 'Spin'], 'Activity.MsgActGroupBuyingSuperReq'],
] as const)(
  'after a refusal the %s can be turned at once, whatever others win',
  async (event, way, taps, turn) => {
    await play('veteran')
    await open(way)
    for (const target of taps.slice(0, -1)) await tap(target)
    await seconds(1)
    const before = asked(turn).length
    slow(2)
    await NEWS[event]()
    await seconds(1)
    spoil(turn, 'refused')
    await tap(taps.at(-1)!)
    // A question that was under way with it may have been refused, until its answer comes.
    await seconds(4.5)
    await tap(taps.at(-1)!)
    expect(asked(turn).length - before).toBe(2)
  },
)
