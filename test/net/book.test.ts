import { expect, test } from 'vitest'
import { track } from '../../sandbox/features/elves/creature'
import { creaturesOf } from '../../sandbox/features/elves/roster'
import { equipmentId, MASK } from '../../sandbox/features/gear/equipment_kinds'
import { bags } from '../../sandbox/features/item/bag'
import { Proto_MAP } from '../../src/protocol'
import { zqx } from '../../src/zqx'
import { tapButton } from '../activity/events'
import { win } from '../adventure/fights'
import { openTab } from '../elves/veteran'
import { openGear, tapItem } from '../gear/steps'
import {
  answer,
  asked,
  cell,
  count,
  enter,
  heard,
  inClient,
  inside,
  nth,
  open,
  play,
  player,
  reconnect,
  relogin,
  scrollTo,
  seconds,
  sees,
  slow,
  spoil,
  tap,
  tips,
  told,
  until,
  views,
} from '../play'
import { wire } from '../play/session'
import { goBelow } from '../underground/below'

const BUY = 'Mall.MsgBuyMallItemReq'
const buy = inside('bigShop_t_pop', 'Buy')
/** The world refuses by itself: somebody else has taken that chest. */
const openChest = () => void zqx.Net.request(Proto_MAP.Scene.MsgMapEventReq, { sceneId: 10001, key: 99 })

async function openWare() {
  await play('veteran')
  await open(89, { rewId: 21001 })
}

async function buyTwice() {
  await seconds(1)
  await tap(buy)
  for (let i = 0; i < 12 && !heard('System.MsgError').length; i++) await seconds(0.5)
  if (count(buy)) await tap(buy, { force: true })
  await seconds(12)
  expect(asked(BUY)).toHaveLength(1)
}

test('a chest that is gone lets nobody pay twice', async () => {
  await openWare()
  slow(4)
  openChest()
  await buyTwice()
})

test('a chest that is gone lets nobody pay twice, whatever others find meanwhile', async () => {
  await openWare()
  slow(4)
  player.send('Scene.MsgMapOneEventUpdate', { event: { key: 7, eventId: 1, status: 2 } })
  openChest()
  await buyTwice()
})

test('a chest that is gone lets nobody pay twice as the line turns slow', async () => {
  await openWare()
  await seconds(1)
  slow(1)
  openChest()
  await seconds(0.1)
  slow(9)
  await tap(buy)
  await seconds(7)
  if (count(buy)) await tap(buy, { force: true })
  await seconds(12)
  expect(asked(BUY)).toHaveLength(1)
})

test('an answer that comes twice ends no other payment', async () => {
  await play('veteran')
  const raise = (formId: number) =>
    zqx.Net.request(Proto_MAP.CardTeam.MsgUpgradeFormReq, { formId, count: 1 })
  slow(2)
  spoil('CardTeam.MsgUpgradeFormReq', 'doubled')
  raise(1)
  await seconds(1)
  raise(3)
  await until(() => heard('CardTeam.MsgUpgradeFormRsp').length > 1)
  raise(3)
  await seconds(5)
  expect(asked('CardTeam.MsgUpgradeFormReq')).toHaveLength(2)
})

test('a question that was refused, and is answered when it is asked again, lets nobody pay twice', async () => {
  await openWare()
  spoil(BUY, 'late')
  await tap(buy)
  spoil('Mail.MsgMailListReq', 'refused')
  for (let asks = 0; asks < 2; asks++) {
    zqx.Net.request(Proto_MAP.Mail.MsgMailListReq)
    await seconds(1)
  }
  await tap(buy, { force: true })
  await seconds(1)
  expect(asked(BUY)).toHaveLength(1)
  await answer()
})

test('a refused question lets nobody pay twice where purchases take long and all else is answered at once', async () => {
  await openWare()
  slow(1)
  spoil('Mail.MsgMailListReq', 'refused')
  zqx.Net.request(Proto_MAP.Mail.MsgMailListReq)
  await seconds(0.1)
  spoil(BUY, 'late')
  await tap(buy)
  zqx.Net.request(Proto_MAP.ZuvoMine.MsgMineGetListReq)
  await seconds(8)
  await tap(buy, { force: true })
  await answer()
  await seconds(1)
  expect(asked(BUY)).toHaveLength(1)
})

test('a chest that is gone stops nobody on the way to a place in another scene', async () => {
  await play('veteran')
  await seconds(2)
  slow(4)
  openChest()
  await inClient((client) => client.SceneMgr.enterScene(30001, { cell: [20, 20] }))
  await until(() => zqx.SceneMgr.getCurMapId() === 30001 && !views().includes('loading_map_sys'), 30)
  await seconds(15)
  expect(zqx.SceneMgr.getCurMap()!.getMainRoleGrid()).toEqual({ x: 20, y: 20 })
})

test.each([0, 2, 4])(
  'a refused word in the chat lets nobody pay twice, %s s after a heartbeat',
  async (after) => {
    await openWare()
    slow(4)
    const beats = asked('System.MsgTickReq').length
    await until(() => asked('System.MsgTickReq').length > beats)
    await seconds(after)
    spoil('Chat.MsgSendWorldChatReq', 'refused')
    zqx.Net.request(Proto_MAP.Chat.MsgSendWorldChatReq, { channel: 1, msg: 'hello', item: [] })
    await buyTwice()
  },
)

test('after a heartbeat without an answer a refusal is known as soon as before', async () => {
  await openWare()
  spoil('System.MsgTickReq', 'unanswered')
  await seconds(12)
  spoil('Chat.MsgWorldChatLogReq', 'lost')
  zqx.Net.request(Proto_MAP.Chat.MsgWorldChatLogReq)
  spoil(BUY, 'refused')
  await tap(buy)
  await seconds(5)
  await tap(buy)
  expect(asked(BUY)).toHaveLength(2)
})

test('a refused purchase can be tried again at once, whatever the player has just said', async () => {
  await openWare()
  const { MsgSendAMReq, MsgSendPMReq, MsgSendWorldChatReq } = Proto_MAP.Chat
  zqx.Net.request(MsgSendWorldChatReq, { channel: 1, msg: 'hello', item: [] })
  zqx.Net.request(MsgSendAMReq, { msg: 'hello' })
  zqx.Net.request(MsgSendPMReq, { roleId: 5, msg: 'hello' })
  await until(() => heard('Chat.MsgPMUpdate').length > 0)
  spoil(BUY, 'refused')
  await tap(buy)
  await told('That isn’t possible right now')
  await tap(buy)
  expect(asked(BUY)).toHaveLength(2)
})

test('a paid trail is not empty when the line breaks as a login asks for it', async () => {
  await play('veteran')
  for (const target of ['Adventure', 'Challenges']) await tap(target)
  await scrollTo('Misty trails')
  await tap('Misty trails')
  await tap(inside(cell('instances', 0), 'Enter'))
  await until(() => zqx.SceneMgr.isIn(11101) && !views().includes('loading_map_sys'))
  let isCut = false
  wire.whim = (name) => {
    if (name !== 'SinglePass.MsgCurPassDataReq' || isCut) return undefined
    isCut = true
    setTimeout(() => wire.cut(), 300)
    return 'lost'
  }
  await relogin()
  wire.whim = undefined
  await seconds(45)
  expect(zqx.SceneMgr.getCurMap()!._otherObjects.size).toBeGreaterThan(2)
})

test('the automatic run goes on after a line that broke over its fight', async () => {
  await goBelow({ floor: 2 })
  await tap('Auto run')
  await win()
  await sees('Floor 3')
  spoil('Dungeons.MsgFightReq', 'lost')
  await until(() => asked('Dungeons.MsgFightReq').length === 2)
  slow(4)
  await reconnect()
  await until('Quit', 60)
})

test('hammers that are bought after a broken line come, or somebody says why not', async () => {
  await play('veteran')
  await tapButton('Draws')
  await seconds(1)
  const pay = () => tap('hammers').then(() => tap(inside('hitGoldEgg_buyItem_pop', 'Buy')))
  spoil('Activity.MsgBuyGoldenHarmmerReq', 'lost')
  await pay()
  slow(4)
  await reconnect()
  await pay()
  await seconds(25)
  expect(heard('Activity.MsgBuyGoldenHarmmerRsp').length + tips().length).toBeGreaterThan(0)
})

test('what was bought on a line that died is not paid again before the new one has told of it', async () => {
  await openWare()
  await seconds(1)
  spoil(BUY, 'unanswered')
  await tap(buy)
  wire.dead = true
  await seconds(20)
  wire.dead = false
  slow(3, { login: true })
  await until(() => !views().includes('login_reconnect_pop'), 30)
  await tap(buy)
  await told('No answer came. See whether it worked before you try again')
  await seconds(1)
  expect(asked(BUY)).toHaveLength(1)
})

test('a lost trade is not paid again when the list of activities comes last', async () => {
  await play('veteran', { prepare: (who) => bags.mapBag.add(who, { id: 1610201, count: 35 }) })
  await open(79)
  await tap('Shop')
  await seconds(1)
  const trade = inside(cell('offers', 0), 'Trade')
  spoil('Activity.MsgExchangePropReq', 'unanswered')
  await tap(trade)
  slow(3, { login: true })
  spoil('Activity.MsgActListReq', 'late')
  await reconnect()
  await seconds(7)
  await answer()
  await seconds(3.2)
  await tap(trade)
  await seconds(20)
  expect(asked('Activity.MsgExchangePropReq')).toHaveLength(1)
})

test('a refused entry closes the hunting ground on a slow line', async () => {
  await play('veteran')
  // Nobody strolls by there: the error could also mean the question about him.
  await enter(10001)
  await open(84)
  slow(4)
  const beats = asked('System.MsgTickReq').length
  await until(() => asked('System.MsgTickReq').length > beats)
  spoil('Hunting.MsgHuntingEnterReq', 'refused')
  await tap('Open meadow')
  await until(() => views().includes('hunting_catch_sys'))
  await until(() => !views().includes('hunting_catch_sys'), 16)
})

test('the map follows at once when the server leads to another scene than was asked for', async () => {
  await play('veteran')
  await seconds(2)
  spoil('Scene.MsgEnterSceneReq', 'lost')
  await inClient((client) => client.SceneMgr.enterScene(30001))
  await until(() => asked('Scene.MsgEnterSceneReq').length === 1)
  player.send('Scene.MsgEnterSceneRsp', { sceneId: 10001, roleList: [], eventList: [] })
  await until(() => zqx.SceneMgr.getCurMapId() === 10001, 6)
})

test('the free ball is not lost when "Done" comes soon after a broken line', async () => {
  const PICK = 'AlliFight.MsgGetAlliFightTreasureChestRwdReq'
  await play('veteran')
  await open(264)
  await sees('Pairings')
  await tap('Chest')
  await until('Open all')
  spoil(PICK, 'lost')
  await tap('ball2')
  await seconds(1)
  slow(2)
  await reconnect()
  await tap('Done')
  await seconds(20)
  expect(heard('AlliFight.MsgGetAlliFightTreasureChestRwdRsp').length).toBeGreaterThan(0)
})

test('a stronghold is attacked again after a broken line', async () => {
  const attack = async () => {
    await tap(nth('guild_hegemony_building_unit', 0))
    await tap(inside(cell('difficulties', 0), 'Attack'))
  }
  await play('veteran')
  await open(264)
  await sees('Lamplighters', 'Pairings')
  spoil('AlliFight.MsgAlliFightBattleReq', 'lost')
  await attack()
  await seconds(1)
  slow(2)
  await reconnect()
  await attack()
  await until(() => views().includes('main_battle_sys'), 15)
})

test('the lock of a creature frees no paid step', async () => {
  await openTab(1)
  await tap('btnRoster')
  await tap('area0')
  const fox = creaturesOf(player)[0]!
  const level = track(fox, 1).value
  slow(5)
  await tap('btnLock')
  await seconds(1)
  await tap(inside('elves_system_backpack_sys', 'Raise'))
  await seconds(1)
  await tap('+1 level')
  await seconds(3.2)
  await tap('+1 level')
  await seconds(12)
  expect(track(fox, 1).value - level).toBe(1)
})

test('the lock of a piece frees no paid reroll', async () => {
  const DETAILS = 'elf_equipment_details_pop'
  await openGear('gear')
  await tapItem('pieces', equipmentId(MASK, 5))
  slow(5)
  await tap(inside(DETAILS, 'Lock'))
  await seconds(0.5)
  await tap(inside(DETAILS, 'Reroll'))
  await seconds(0.5)
  await tap('btnItem')
  await seconds(3.4)
  await tap('btnItem')
  await seconds(10)
  expect(asked('Bag.MsgPracticeReq')).toHaveLength(1)
})

test('an answer that refuses ends its request, though it repeats nothing of it', async () => {
  await play('veteran')
  const request = Proto_MAP.Activity.MsgGetNewRechargeRwdReq
  spoil('Activity.MsgGetNewRechargeRwdReq', 'lost')
  zqx.Net.request(request, { pos: 2 })
  expect(zqx.Net.requests.awaits(request)).toBe(true)
  player.send('Activity.MsgGetNewRechargeRwdRsp', { result: false, pos: 0 })
  await seconds(0.5)
  expect(zqx.Net.requests.awaits(request)).toBe(false)
})
