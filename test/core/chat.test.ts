import { beforeEach, expect, it, vi } from 'vitest'
import { globals } from '../../src/global'
import {
  broadstStringHandler,
  type Push,
  setSaveBroadData,
  showBroadData,
  showBroadstr,
  splitChatData,
} from '../../src/mgrs/code_base/chat'
import { texts, useManagers, useTables } from './world'

const showBroadcast = vi.fn()
const showRedBag = vi.fn()
const addStateLister = vi.fn()
let openViews = 0

beforeEach(() => {
  vi.clearAllMocks()
  globals.RoleId = 1
  useManagers({
    ViewMgr: { showBroadcast, showRedBag, getShowUINum: () => openViews },
    NewStore: { addStateLister },
  })
  useTables({
    i18n: texts({ 5: '${str0} got ${item1} x${num2}', 1001921: '[${str0}]' }),
    item: { 9: { name: 'Ball', type: 'PROP', quality: 7 }, 25: { name: 'Pip', type: 'CARD', quality: 1 } },
    card: { 25: { assess: 2 } },
    configvalue: { 10211: { content: 'C|S' } },
    color: { 1: { color: 'AAA', outline: 'BBB' }, 26: { color: 'PINK', outline: 'DARK' } },
    city: { 3: { name: 'Home' } },
  })
})

it('fills a notice with names, coloured items and numbers', () => {
  const text = broadstStringHandler({ txtId: '5', str: ['Ann'], item: [{ id: 9 }], num: [3] })
  expect(text).toBe('Ann got <outline width=2 color=DARK><color=PINK>Ball</color></outline> x3')
})

it.each([
  ['${str1} and ${str0}', { str: ['A', 'B'] }, 'A and B'],
  ['${str0} ${num0}', { str: ['A'], num: [7] }, 'A 70}'],
  ['in ${cfgname0}', { spList: [{ cfg: 'city', key: 3, name: 'name' }] }, 'in Home'],
  ['${item0}', { item: [{ id: 25 }] }, '<outline width=2 color=BBB><color=AAA>[S]Pip</color></outline>'],
  ['${str0} ${num1}', { str: ['${num $& 1}'], num: [4] }, '${num $&amp; 1} 4'],
  ['${str0}!', {}, '${str!'],
])('fills "%s" with %o', (text, message, filled) => {
  expect(splitChatData(message, text)).toBe(filled)
})

it.each([
  ["<on click='openUrl' param='http://x'>free gems</on>", 'free gems'],
  ["<color=FF0000 click='didReturnGame'>red</color>", '<color=#ff0000>red</color>'],
  ["<o<on>n click='openUrl'>x</on>", '&lt;on click=&apos;openUrl&apos;&gt;x'],
  ["<b _click='openUrl'>x</b>", 'x'],
  ['<outline width=9999 color=red>x', '<outline width=8 color=#ff0000>x</outline>'],
  ['<ON\nclick = openUrl>x', 'x'],
])('leaves the notice %s its colours, but no link', (text, clean) => {
  expect(broadstStringHandler({ txtId: 0, str: [text] })).toBe(clean)
})

const push = (channel: number, txtId: number | string, roleId = 1): Push => ({
  msgList: [{ channel, msg: { txtId, roleId } }],
})

it("holds back what would give the player's own draw away", () => {
  const draw = push(5, '1036397')
  setSaveBroadData(draw)
  setSaveBroadData(push(3, 4))
  expect(showBroadcast).not.toHaveBeenCalled()
  setSaveBroadData(push(3, 4, 2))
  showBroadstr('hello')
  expect(showBroadcast).toHaveBeenCalledTimes(2)

  expect(addStateLister).toHaveBeenCalledWith(showBroadData, 'HaveCloseAllUI')
  showBroadData()
  showBroadData()
  expect(showBroadcast.mock.calls.slice(2)).toEqual([[draw]])
})

it.each([
  [1, 0],
  [0, 1],
])('with %d views open shows %d red packets', (views, shown) => {
  openViews = views
  setSaveBroadData(push(1, '1007192'))
  expect(showRedBag).toHaveBeenCalledTimes(shown)
})
