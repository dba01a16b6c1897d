import { beforeEach, expect, it } from 'vitest'
import { EditBox, Label, type Node } from '#engine'
import { ScrollView } from '../../src/core/component/scroll_view'
import { lang } from '../../src/global'
import { NewStore } from '../../src/newStore'
import type { friend_list_sys } from '../../src/view/friend/friend_list_sys'
import type { friend_list_unit } from '../../src/view/friend/friend_list_unit'
import type { friend_talk_sys } from '../../src/view/friend/friend_talk_sys'
import { zqx } from '../../src/zqx'
import { texts, useManagers } from '../core/world'
import { asked, clock, show, told, useWorld } from '../item/world'

const ids = [
  1001181, 1001470, 1001475, 1001482, 1001483, 1001484, 1001485, 1001491, 1001492, 1001493, 1001495, 1001496,
  1001499, 1001500, 1001501, 1001503, 1001519, 1001957, 1001963, 1002781, 1002782, 1002937, 1036532,
]
const tables = {
  i18n: texts({
    ...Object.fromEntries(ids.map((id) => [id, `${id}`])),
    1001477: '${str0} ${str1}',
    1001497: 'online',
    1001987: '+${str0}',
  }),
  color: Object.fromEntries([0, 7, 22, 23, 25].map((id) => [id, { color: 'FFFFFF' }])),
  configvalue: { 10179: { content: '12|20' }, 10205: { content: '60|60|03' } },
  head: {},
}

const person = (roleId: number, more: object = {}) => ({
  roleId,
  id: roleId,
  name: `P${roleId}`,
  head: 1,
  lv: 5,
  vip: 0,
  power: 0,
  lastlogout: 0,
  friendPoint: 1,
  ...more,
})
type Person = ReturnType<typeof person>

let store: {
  friendInfo: { list: Person[] }
  applyFriends: { list: Person[] }
  CommendListInfo: { list: Person[] }
  ChatInfo: { privateChat: Record<number, object[]> }
  roleInfo: { roleData: object }
  countInfo: { data: Record<number, object> }
}

beforeEach(() => {
  store = {
    friendInfo: { list: [] },
    applyFriends: { list: [] },
    CommendListInfo: { list: [] },
    ChatInfo: { privateChat: {} },
    roleInfo: { roleData: { roleId: 1, name: 'Me', friendpoint: 30, lv: 20 } },
    countInfo: { data: { 5: { today: 3 } } },
  }
  zqx.NewStore = new NewStore()
  Object.assign(lang, { Minute: 'minutes', HOUR: 'hours' })
  useWorld(tables, store)
  clock.now = 10_000_000
  const checkComments = (text: string, _channel: number, _kind: number, call: (answer: object) => void) =>
    call({ result: text !== 'rude', msg: 'no' })
  useManagers({
    SdkMgr: { checkComments },
    RPMgr: { addRPListener: () => 1, removeRPListener() {}, getRPData: () => false },
    TimeMgr: { getServTimes: () => clock.now, getServTimeZone: () => 0 },
  } as never)
})

const text = ({ node }: { node: Node }, part: string) => node.parts!.component(part, Label).string
const requests = () => asked.splice(0).map(([name]) => name)

/** Whom a list shows. */
function listed(view: friend_list_sys, list: string): number[] {
  const shown: number[] = []
  const scroll = view.node.parts!.component<ScrollView<unknown>>(list, ScrollView)
  scroll.showItem = (people) =>
    void shown.splice(0, shown.length, ...(people as Person[]).map(({ roleId }) => roleId))
  return shown
}

it('lists who is there by level, then who left last', async () => {
  store.friendInfo.list = [
    person(11, { lastlogout: 50 }),
    person(12, { lv: 7 }),
    person(13, { lastlogout: 90, lv: 99 }),
    person(15, { lv: 9 }),
    person(14, { lv: 9 }),
  ]
  const view = await show<friend_list_sys>('friend_list_sys')
  const shown = listed(view, 'friends')
  zqx.NewStore.dispatchEvent('storeChanged', ['friendInfo'])
  expect(shown).toEqual([14, 15, 12, 13, 11])
  expect(text(view, 'txtCount')).toBe('5/12')
})

it('asks for a gift from or to every friend with whom one is open, as far as today’s gifts go', async () => {
  const view = await show<friend_list_sys>('friend_list_sys')
  view.giveAll()
  view.collectAll()
  store.friendInfo.list = [1, 2, 3, 1, 1, 1].map((friendPoint, i) => person(i, { friendPoint }))
  view.giveAll()
  store.countInfo.data = {}
  view.giveAll()
  view.collectAll()
  store.friendInfo.list.splice(1, 1)
  view.collectAll()
  expect(told).toEqual(['1001470', '1001470', '1001500', '1001499'])
  expect(asked).toEqual([
    ['MsgGiveFriendPointReq', { roleId: 0 }],
    ['MsgGiveFriendPointReq', { roleId: 3 }],
    ['MsgGiveFriendPointReq', { roleId: 4 }],
    ['MsgGetFriendPointReq', { roleId: 1 }],
  ])
})

it('shows applications before recommendations, and a search result until it closes', async () => {
  const view = await show<friend_list_sys>('friend_list_sys')
  const others = listed(view, 'others')
  const found = listed(view, 'found')
  const sent: { fate: string; answers: string[] }[] = []
  const { request } = zqx.Net
  zqx.Net.request = (entry, payload) => {
    request(entry, payload)
    sent.push({ fate: 'open', answers: ['Friend.MsgCommendFriendListRsp'] })
    return sent.at(-1) as never
  }
  const answer = (...people: number[]) => {
    for (const question of sent.splice(0)) question.fate = 'answered'
    store.CommendListInfo.list = people.map((id) => person(id))
    zqx.NewStore.dispatchEvent('MsgCommendFriendListRsp', {} as never)
  }
  view.showAddTab()
  expect(requests()).toEqual(['MsgCommendFriendListReq'])
  store.applyFriends.list = [person(21), person(22, { lastlogout: 5 })]
  answer(31, 32)
  expect(others).toEqual([22, 21])

  store.applyFriends.list = []
  zqx.NewStore.dispatchEvent('MsgApplyListUpdate', {} as never)
  expect(requests()).toEqual(['MsgCommendFriendListReq'])
  answer(31, 32)
  expect(others).toEqual([31, 32])

  const field = view.node.parts!.component('editSearch', EditBox)
  for (const typed of ['', 'Me', '1', 'Ann']) {
    field.string = typed
    view.search()
  }
  expect(told.splice(0)).toEqual(['1001963', '1001963'])
  expect(requests()).toEqual(['MsgSearchRoleReq'])
  answer(41)
  expect([found, others]).toEqual([[41], []])
  view.refresh()
  expect(requests()).toEqual([])

  zqx.NewStore.dispatchEvent('MsgAddApplyRsp', { result: true, roleId: [41] })
  expect(store.CommendListInfo.list[0]).toMatchObject({ applyRes: 1 })
})

it.each([
  [0, 'online'],
  [30, '0 minutes'],
  [3600, '1 hours'],
  [40 * 86400, '1 个月'],
])('a friend who left %i seconds ago: %s', async (ago, seen) => {
  const friend = person(5, { lastlogout: ago && clock.now - ago })
  expect(text(await show<friend_list_unit>('friend_list_unit', 0, friend), 'txtLogout')).toBe(seen)
})

it.each<[who: string, more: object, answer: string | undefined]>([
  ['a stranger', {}, undefined],
  ['a friend', { roleId: 100, applyRes: 2 }, '1002937'],
  ['somebody who was asked', { applyRes: 1 }, ''],
  ['somebody who has asked', { roleId: 200 }, '1001957'],
])('applies to %s', async (_, more, answer) => {
  store.friendInfo.list = [person(100)]
  store.applyFriends.list = [person(200)]
  const cell = await show<friend_list_unit>('friend_list_unit', 0, person(300, { type: 2, ...more }))
  cell.apply()
  expect(told).toEqual(answer ? [answer] : [])
  expect(asked).toEqual(answer === undefined ? [['MsgAddApplyReq', { roleId: [300] }]] : [])
})

it.each([
  [99, []],
  [100, ['1001503']],
])('with %i friends the cap of a hundred says %j', async (length, tips) => {
  useWorld({ ...tables, configvalue: { 10179: { content: '100|20' } } }, store)
  store.friendInfo.list = Array.from({ length }, (_, i) => person(i))
  const cell = await show<friend_list_unit>('friend_list_unit', 0, person(300, { type: 2 }))
  cell.apply()
  expect(told).toEqual(tips)
})

const message = (time: number, roleId = 5) => ({
  roleId,
  name: 'P',
  msg: 'hi',
  lv: 1,
  head: 0,
  time,
  read: false,
})

it('keeps the latest messages, all read, with the time above the first and after a pause', async () => {
  store.friendInfo.list = [person(5)]
  const talk = [10, 20, 30, 40, 281].map((time) => message(time))
  store.ChatInfo.privateChat = { 5: talk, 6: [message(1, 6)] }
  await show<friend_talk_sys>('friend_talk_sys', { roleId: 5 })
  expect(talk).toMatchObject([
    { time: 30, read: true, showTime: true },
    { time: 40, read: true, showTime: false },
    { time: 281, read: true, showTime: true },
  ])
  expect(store.ChatInfo.privateChat[6]).toMatchObject([{ read: false }])
  talk[2]!.time = 280
  zqx.NewStore.dispatchEvent('MsgPMUpdate', {} as never)
  expect(talk[2]).toMatchObject({ showTime: false })
})

it('sends what a friend may read, and not too fast', async () => {
  store.friendInfo.list = [person(5)]
  const view = await show<friend_talk_sys>('friend_talk_sys', { roleId: 5 })
  const field = view.node.parts!.component('editText', EditBox)
  const say = (line: string, later = 10) => {
    clock.now += later
    field.string = line
    view.send()
    return field.string
  }
  expect([say('hello'), say('too soon', 3), say('in time', 2), say('  '), say('rude')]).toEqual([
    '',
    'too soon',
    '',
    '  ',
    'rude',
  ])
  store.friendInfo.list = []
  say('gone')
  expect(told).toEqual(['1001519', '1036532', 'no', '不是好友,不能聊天'])
  expect(asked).toEqual(['hello', 'in time'].map((msg) => ['MsgSendPMReq', { roleId: 5, msg }]))
})
