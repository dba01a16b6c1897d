import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { loop, Node, stage } from '#engine'
import { BaseComponent } from '../../src/core/component/base_component'
import { Grant } from '../../src/core/component/grant'
import { Pending } from '../../src/core/component/pending'
import { globals } from '../../src/global'
import { type BaseType, type Messages, type Payloads, Proto_MAP } from '../../src/protocol'
import { zqx } from '../../src/zqx'
import { useManagers } from '../core/world'
import { end, Line, pass, play, start, told } from '../login/world'

class Shop extends BaseComponent {
  readonly buying = new Pending(this)
  readonly hitting = new Pending(this)
}

let shop: Shop

beforeEach(() => {
  for (const way of ['log', 'warn', 'error'] as const) vi.spyOn(console, way).mockImplementation(() => {})
  start()
  play()
  pass(0.3)
  tick()
  shop = open()
})

afterEach(() => {
  stage.scene.clear()
  // What is destroyed goes at the end of a frame.
  loop.step(0)
  end()
  vi.restoreAllMocks()
})

const tick = () => Line.last.say('System.MsgTickRsp', { servtime: Math.floor(Date.now() / 1000) })
const refuse = () => Line.last.say('System.MsgError', { errorId: 8 })
const sell = (type = 1) => Line.last.say('Mall.MsgBuyMallItemRsp', { shop: { type } })
const buy = (id = 1, where = shop) => where.buying.ask(Proto_MAP.Mall.MsgBuyMallItemReq, { id, count: 1 })
const askGuilds = () => zqx.Net.request(Proto_MAP.Alliance.MsgAllianceListReq, { roleId: 7 })
const hearGuilds = () => Line.last.say('Alliance.MsgAllianceListRsp', {})
const bought = () => Line.last.asked('Mall.MsgBuyMallItemReq').map(({ id }) => id)
const eggs = () => Line.last.asked('Activity.MsgOpenGoldenEggReq').length

function open(): Shop {
  const node = new Node('shop')
  stage.scene.addChild(node)
  return node.addComponent(Shop)
}

function reconnect(): void {
  Line.last.end()
  pass(3)
  Line.last.open()
  Line.last.say('Login.MsgLoginRsp', { roleId: 7 })
}

/** Seconds in which only heartbeats are answered. */
function silence(seconds: number): void {
  for (let i = 0; i < seconds * 10; i++) {
    loop.step(0.1)
    if (i % 50 === 49) tick()
  }
}

it('an error ends the guard of the only request that lacks its answer', () => {
  askGuilds()
  hearGuilds()
  buy()
  refuse()
  expect(shop.buying.waiting).toBe(false)
  buy()
  expect(bought()).toEqual([1, 1])
})

it.each([
  ['the purchase was refused', hearGuilds, false],
  ['the other was refused', sell, false],
  ['nobody knows yet', tick, true],
])('an error that may mean one of two leaves the guard: %s', (_, next, waits) => {
  askGuilds()
  buy()
  refuse()
  expect(buy()).toBe(false)
  next()
  expect(shop.buying.waiting).toBe(waits)
})

it('the same purchase goes out once while it is open, whoever asks; another one is free', () => {
  buy()
  shop.node.destroy()
  silence(0.1)
  const next = open()
  expect(buy(1, next)).toBe(true)
  zqx.Net.request(Proto_MAP.Mall.MsgBuyMallItemReq, { id: 1, count: 1 })
  zqx.Net.request(Proto_MAP.Mall.MsgBuyMallItemReq, { id: 2, count: 1 })
  expect(bought()).toEqual([1, 2])
  sell()
  expect(next.buying.waiting).toBe(false)
  sell()
  buy(1, next)
  expect(bought()).toEqual([1, 2, 1])
})

it('what costs nothing goes out each time: a choice that is taken back, and the same answer to two questions', () => {
  const { CardTeam, Exam } = Proto_MAP
  for (const uid of [1, 2, 1]) zqx.Net.request(CardTeam.MsgSetFollowTeamReq, { pos: 1, uid })
  for (const pos of [3, 3]) zqx.Net.request(Exam.MsgSelectAnswerReq, { pos })
  expect(Line.last.asked('CardTeam.MsgSetFollowTeamReq').map(({ uid }) => uid)).toEqual([1, 2, 1])
  expect(Line.last.asked('Exam.MsgSelectAnswerReq')).toHaveLength(2)
})

it('a window that is going hears of no end any more', () => {
  const ended = vi.fn()
  const buying = new Pending(shop, ended)
  buying.ask(Proto_MAP.Mall.MsgBuyMallItemReq, { id: 1, count: 1 })
  shop.node.destroy()
  sell()
  expect(ended).not.toHaveBeenCalled()
})

it('after long silence the button is free, and tells that nobody knows', () => {
  buy()
  silence(14)
  expect(shop.buying.waiting).toBe(true)
  told.length = 0
  silence(6)
  expect(shop.buying.waiting).toBe(false)
  expect(told).toEqual([expect.stringContaining('没有回应')])
  buy()
  expect(bought()).toEqual([1, 1])
})

it('what each login asks goes out once, though the line broke before the last answers', () => {
  reconnect()
  reconnect()
  expect(Line.last.asked('Role.MsgRoleDataReq')).toHaveLength(1)
})

it('a question of the login that stays without an answer later alarms nobody', () => {
  zqx.Net.requestList([[Proto_MAP.Mail.MsgMailListReq, { roleId: 7 }]])
  Line.last.say('Mail.MsgMailListRsp', {})
  shop.buying.ask(Proto_MAP.Mail.MsgMailListReq, { roleId: 7 })
  told.length = 0
  silence(20)
  expect([shop.buying.waiting, told]).toEqual([false, []])
})

it('a purchase whose answer was lost is free after long silence, too, when no news tell of it', () => {
  const model = { awaitsRows: () => true, getButtonOpenOrClose: () => true }
  useManagers({ DataMgr: { getDataInst: (() => model) as never } })
  const hit = () => shop.hitting.ask(Proto_MAP.Activity.MsgOpenGoldenEggReq, { type: 1, autoBuy: false })
  hit()
  reconnect()
  hit()
  silence(14)
  expect([shop.hitting.waiting, eggs()]).toEqual([true, 0])
  silence(6)
  hit()
  expect(eggs()).toBe(1)
})

it.each([
  ['says nothing', false, []],
  ['is told once the player has touched the screen', true, [expect.stringContaining('tip')]],
])('an error after a new login, with a repeated request unanswered, %s', (_, touches, heard) => {
  zqx.Net.request(Proto_MAP.Mail.MsgGetAttachmentReq, { mailId: 5 })
  reconnect()
  expect(Line.last.asked('Mail.MsgGetAttachmentReq')).toHaveLength(1)
  told.length = 0
  if (touches) zqx.Net.requests.touched()
  refuse()
  expect(told).toEqual(heard)
})

it('an error that may mean a line of chat doesn’t free the purchase', () => {
  buy()
  zqx.Net.request(Proto_MAP.Chat.MsgSendWorldChatReq, { channel: 1, msg: 'hello' })
  refuse()
  expect(shop.buying.waiting).toBe(true)
  tick()
  expect(buy()).toBe(false)
  sell()
  expect(shop.buying.waiting).toBe(false)
})

it('of two requests in one frame each guard keeps its own', () => {
  const asking = new Pending(shop)
  asking.ask(Proto_MAP.Alliance.MsgAllianceListReq, { roleId: 7 })
  buy()
  hearGuilds()
  expect([asking.waiting, shop.buying.waiting]).toEqual([false, true])
  shop.node.destroy()
  silence(0.1)
  buy(1, open())
  expect(bought()).toEqual([1])
})

it('a lost grant waits for the store alone, not for what others send after a new login', () => {
  const recall = vi.fn()
  const grant = new Grant(shop, 'MsgMallBuyInfoListRsp', recall)
  const buyAnother = () => zqx.Net.request(Proto_MAP.Mall.MsgBuyMallItemReq, { id: 2, count: 1 })
  shop.addStateLister(buyAnother, 'NetReconnected')
  grant.ask('before', Proto_MAP.Mall.MsgBuyMallItemReq, { id: 1, count: 1 })
  reconnect()
  Line.last.say('Mall.MsgMallBuyInfoListRsp', {})
  expect(recall).toHaveBeenCalledWith('before')
  buyAnother()
  expect(bought()).toEqual([2])
})

it('the guard has ended when its owner hears the answer', () => {
  const waits: boolean[] = []
  shop.addStateLister(() => waits.push(shop.buying.waiting), 'MsgBuyMallItemRsp')
  buy()
  sell()
  expect(waits).toEqual([false])
})

it('of two friends written to at once each keeps his line, though the server masks words', () => {
  globals.RoleId = 7
  for (const roleId of [1, 2]) zqx.Net.request(Proto_MAP.Chat.MsgSendPMReq, { roleId, msg: `to ${roleId}` })
  for (const msg of ['**', '***'])
    Line.last.say('Chat.MsgPMUpdate', { roleId: 7, name: 'Rowan', msg, lv: 1, time: 1, head: 1 })
  const talks = zqx.NewStore.getData('ChatInfo').privateChat ?? {}
  expect([1, 2].map((roleId) => talks[roleId]?.map(({ msg }) => msg))).toEqual([['**'], ['***']])
})

const member = (uid: number) => ({ id: 1, uid }) as BaseType.CardInfo
const says = (roleId: number) => ({ roleId, name: '', msg: '', lv: 1, head: 1, time: 1, vipLv: 0 })
/** The message with other news, then with the answer. */
const both = <Name extends keyof Messages>(name: Name, ...records: [Payloads[Name], Payloads[Name]]) =>
  records.map((record) => () => Line.last.say(name, record))

it.each([
  [
    'another takes a gym',
    () => zqx.Net.request(Proto_MAP.Budokan.MsgVieReq, { budokanId: 3 }),
    both('Budokan.MsgUpdateOccupiersData', { data: [{ budokanId: 5 }] }, { data: [{ budokanId: 3 }] }),
  ],
  [
    'another fights a wild creature',
    () => zqx.Net.request(Proto_MAP.Scene.MsgMapEventReq, { sceneId: 10001, key: 3 }),
    both(
      'Scene.MsgMapOneEventUpdate',
      { event: { key: 5, eventId: 11, status: 1 } },
      { event: { key: 3, eventId: 11, status: 1 } },
    ),
  ],
  [
    'a creature of the team grows',
    () => zqx.Net.request(Proto_MAP.CardTeam.MsgReplaceCardReq, { index: 1, uid: 9, replace: true }),
    both(
      'CardTeam.MsgUpdateOneCardDataRsp',
      { team: { index: 1, info: [member(8)] } },
      { team: { index: 1, info: [member(8), member(9)] } },
    ),
  ],
  [
    'a gym’s team loses another creature',
    () => zqx.Net.request(Proto_MAP.CardTeam.MsgReplaceCardReq, { index: 1, uid: 9, replace: false }),
    both(
      'CardTeam.MsgUpdateOneCardDataRsp',
      { team: { teamType: 3, index: 1, info: [] } },
      { team: { teamType: 1, index: 1, info: [] } },
    ),
  ],
  [
    'a letter goes',
    () => zqx.Net.request(Proto_MAP.Mail.MsgMailDataReq, { mailId: 4 }),
    both(
      'Mail.MsgMailUpdate',
      { list: [{ opt: 3, mail: { mailId: 4 } }] },
      { list: [{ opt: 2, mail: { mailId: 4, status: 1 } }] },
    ),
  ],
  [
    'somebody else speaks',
    () => zqx.Net.request(Proto_MAP.Chat.MsgSendAMReq, { msg: 'hello' }),
    both('Chat.MsgAMUpdate', { list: [says(8)] }, { list: [says(7)] }),
  ],
  [
    'somebody else wins',
    () => zqx.Net.request(Proto_MAP.Activity.MsgNormalDrawReq, { id: 1 }),
    both(
      'Activity.MsgDrawInfoRsp',
      { actId: 10210, free: 0, freeCd: 0, rwdList: [] },
      { actId: 10210, free: 0, freeCd: 0, rwdList: [{ id: 6, count: 1 }] },
    ),
  ],
])('a request goes on while %s, until its own answer', (_, ask, [news, answer]) => {
  globals.RoleId = 7
  const sent = ask()
  news!()
  expect(sent?.fate).toBe('open')
  answer!()
  expect(sent?.fate).toBe('answered')
})
