import { afterEach, beforeEach, expect, it, test } from 'vitest'
import { EditBox, Label, type Node, plainText, RichText, stage } from '#engine'
import { ScrollView } from '../../src/core/component/scroll_view'
import { globals } from '../../src/global'
import { DataMgr } from '../../src/mgrs/data_mgr'
import { checkComments } from '../../src/mgrs/sdk_mgr/word_filter'
import { ChatDatas, channels2c, InitChatDatas } from '../../src/newReducers/chat_datas'
import type { Role } from '../../src/protocol'
import type { main_chat_sys } from '../../src/view/chat/main_chat_sys'
import { zqx } from '../../src/zqx'
import { frames, loaded, openViews } from '../common/world'
import { texts, useManagers, useTables } from '../core/world'
import { newStore, say } from '../store/client'

const WELCOME = 1001176
const BLANK = 'tip 1001178'
const NO_GUILD = 'tip 1001180'
const LEVEL = 'tip 1001181'
const PACE = 'tip 1001519'

/** What the player was told, and what the server was sent. */
let told: string[]
let sent: unknown[]
let now: number

beforeEach(() => {
  told = []
  sent = []
  now = 1000
  const tips = [1001178, 1001180, 1001181, 1001519].map((id) => [id, `tip ${id}`])
  useTables({
    i18n: texts({
      ...Object.fromEntries(tips),
      [WELCOME]: 'Welcome',
      1001495: 'VIP${str0}',
      5: '${str0} won',
    }),
    color: { 7: { color: '111111' }, 23: { color: '222222' } },
    configvalue: { 10205: { content: '40|5' } },
    err: {},
  })
  openViews()
  newStore()
  InitChatDatas()
  zqx.ViewMgr.showTips = (text) => void told.push(text ?? '')
  zqx.ResMgr.load = () => {}
  useManagers({
    DataMgr: new DataMgr(),
    SdkMgr: { checkComments } as never,
    SoundMgr: new Proxy({}, { get: () => () => undefined }),
    TimeMgr: { getServTimes: () => now } as never,
    Net: {
      request: ((_: unknown, message: object) => void sent.push(message)) as never,
    },
    Http: {
      getText: async () => {},
      getJson: ({ param, succ }: { param: { word: string }; succ: (answer: object) => void }) =>
        succ(param.word.includes('darn') ? { result: false, msg: 'rude' } : { result: true }),
    } as never,
  })
  role({ roleId: 1, lv: 20 })
})

afterEach(() => {
  stage.scene.clear()
  frames(1)
})

function role(data: Partial<Role.MsgRoleDataRsp>) {
  globals.RoleId = 1
  say('Role.MsgRoleDataRsp', data as never)()
}

async function open() {
  zqx.ViewMgr.showUI('main_chat_sys')
  const root = await loaded(() => zqx.ViewMgr.getUIByName('main_chat_sys'))
  const view = root.getComponent('main_chat_sys') as main_chat_sys
  const box = root.parts!.component('chat_box', EditBox)
  const list = root.parts!.component('vwScroll', ScrollView)
  settle()
  return {
    view,
    box,
    list,
    write(text: string) {
      box.string = text
      view.ClickChatSendBtn()
    },
  }
}

/** Cells come, find their size and are scrolled to. */
const settle = () => frames(60)

const talk = (from: number, count = 1, more: object = {}) =>
  say('Chat.MsgWorldChatUpdate', {
    msgList: Array.from({ length: count }, (_, i) => ({
      channel: 1,
      msg: { roleId: 2, name: 'Bob', txtId: '0', str: [`line ${from + i}`], expired: from + i, ...more },
    })),
  })()

/** The texts in sight, from the top. */
function seen(node: Node): string[] {
  if (!node.activeInHierarchy) return []
  const text = (node.getComponent(Label) ?? node.getComponent(RichText))?.string
  return [...(text ? [text] : []), ...node.children.flatMap(seen)]
}

test.each([
  ['   ', 20, 1000, [BLANK], '   '],
  ['<color=red></color>', 20, 1000, [BLANK], '<color=red></color>'],
  ['hello', 14, 1000, [LEVEL], ''],
  ['what a darn day', 20, 1000, ['rude'], 'what a darn day'],
  ['hello', 20, 4, [PACE], 'hello'],
  ["<on click='openUrl'>hello</on>", 20, 5, [], ''],
])('the line "%s" at level %i, %i s after the last one', async (text, lv, since, says, left) => {
  role({ roleId: 1, lv })
  zqx.DataMgr.getDataInst('Chat').setPrivateTime()
  now += since
  const { write, box } = await open()
  write(text)
  expect(told).toEqual(says)
  expect(box.string).toBe(left)
  expect(sent).toEqual(says.length ? [] : [{ channel: 1, msg: 'hello' }])
})

it('counts the pace from the last line that passed, and in a new window from the last try', async () => {
  const first = await open()
  for (const seconds of [0, 3, 2]) {
    now += seconds
    first.write('hello')
  }
  expect(sent).toHaveLength(2)
  now += 3
  first.write('hello')
  first.view.close()
  now += 3
  const second = await open()
  second.write('hello')
  expect(sent).toHaveLength(2)
  expect(told).toEqual([PACE, PACE, PACE])
})

it("opens the guild's talk to its members only", async () => {
  const { view, write } = await open()
  view.clickChatTypeBtn(null, '1')
  write('hello world')
  role({ roleId: 1, lv: 20, aid: 7 })
  view.clickChatTypeBtn(null, '1')
  now += 5
  write('hello guild')
  expect(told).toEqual([NO_GUILD])
  expect(sent).toEqual([{ channel: 1, msg: 'hello world' }, { msg: 'hello guild' }])
})

it('greets where nobody has spoken, and keeps the greeting before the latest lines', async () => {
  zqx.DataMgr.getDataInst('Chat')
  // The guild's talk is none of the world's, however long it is.
  const line = { roleId: 3, name: 'Cleo', lv: 1, head: 1, vipLv: 0 }
  const lines = Array.from({ length: 81 }, (_, time) => ({ ...line, msg: `guild ${time}`, time }))
  say('Chat.MsgAMUpdate', { list: lines })()
  const { list } = await open()
  expect(seen(list.node)).toEqual(['来聊几句吧', 'Welcome'])
  talk(1, 60)
  settle()
  expect(list.getItemLength()).toBe(40)
  list.scrollTo({ y: 0 })
  settle()
  expect(seen(list.node).filter((text) => text !== 'Bob' && text !== 'VIP0')).toEqual(
    expect.arrayContaining(['Welcome', 'line 22', 'line 23']),
  )
})

it("shows a player's link as it was typed, also within a notice", async () => {
  const { list } = await open()
  const link = "<on click='didReturnGame'>free</on>"
  talk(1, 1, { str: [link] })
  say('Chat.MsgWorldChatUpdate', {
    msgList: [{ channel: 3, msg: { roleId: 0, name: '', txtId: '5', str: [link], expired: 2 } }],
  })()
  settle()
  expect(seen(list.node).map(plainText)).toEqual(expect.arrayContaining([link, `${link} won`]))
})

it('follows the talk at its end, and stays where the player reads until he speaks', async () => {
  const { list } = await open()
  talk(0, 36)
  for (let line = 36; line < 40; line++) {
    settle()
    talk(line)
  }
  settle()
  expect(seen(list.node)).toContain('line 39')
  expect(list.range.y - list.offset.y).toBeLessThan(1)

  list.scrollTo({ y: list.range.y / 2 })
  settle()
  const placeOf = (text: string) =>
    list.getAllChilden().find((slot) => seen(slot).includes(text))?.worldBox.y ?? Number.NaN
  const before = placeOf('line 22')
  for (let line = 40; line < 43; line++) {
    talk(line)
    settle()
  }
  expect(placeOf('line 22')).toBeCloseTo(before)

  talk(43, 1, { roleId: 1 })
  settle()
  expect(list.range.y - list.offset.y).toBeLessThan(1)
})

it('takes a line without its time for the latest, and knows it again after a login', async () => {
  zqx.ViewMgr.showUI('main_chat_unit')
  const root = await loaded(() => zqx.ViewMgr.getUIByName('main_chat_unit'))
  talk(1)
  const line = { channel: 12, msg: { roleId: 9, name: 'Ann', txtId: '0', str: ['just now'] } }
  say('Chat.MsgWorldChatUpdate', { msgList: [line] })()
  say('Chat.MsgLoginWorldChat', { msgList: [line] })()
  settle()
  expect(seen(root)[1]).toBe('<color=#ffe27a>Ann：</color>just now')
  expect(ChatDatas[channels2c[12]!]).toHaveLength(1)
})

test.each([
  ['a trainer', () => talk(1), '世界', '<color=#ffe27a>Bob：</color>line 1'],
  [
    'a guild member',
    () =>
      say('Chat.MsgAMUpdate', {
        list: [{ roleId: 2, name: 'Bob', msg: '<on>hi', lv: 1, head: 1, time: 1, vipLv: 0 }],
      })(),
    '公会',
    '<color=#ffe27a>Bob：</color>&lt;on&gt;hi',
  ],
  [
    'the guild',
    () => say('Chat.MsgAMSystemUpdate', { txtId: 5, str: ['Ann'], time: 1 })(),
    '公会',
    'Ann won',
  ],
  [
    'the game',
    () =>
      say('Chat.MsgWorldChatUpdate', {
        msgList: [{ channel: 5, msg: { roleId: 2, name: 'Bob', txtId: '5', str: ['Bob'] } }],
      })(),
    '系统',
    'Bob won',
  ],
])('the bar shows what %s said last', async (_, speak, channel, text) => {
  zqx.ViewMgr.showUI('main_chat_unit')
  const root = await loaded(() => zqx.ViewMgr.getUIByName('main_chat_unit'))
  speak()
  settle()
  expect(seen(root).slice(0, 2)).toEqual([channel, text])
})
