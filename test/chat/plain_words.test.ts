import { beforeEach, describe, expect, test } from 'vitest'
import { type Node, RichText } from '#engine'
import { now } from '../../sandbox/clock'
import { changeRole } from '../../sandbox/features/role/role'
import { ownRefusals } from '../../sandbox/refusals'
import { readMarkup } from '../../src/engine/text/markup'
import { refuse } from '../../src/mgrs/code_base/say'
import { inside, nodeOf, play, player, sees, show, tap, told, type } from '../play'

const MAGENTA = 0xff00ff
/** Whatever a player might try, and how it is to be read. */
const ATTACK = `<b _click='didReturnGame'>a</b>${'\n'.repeat(150)}<outline width=9999><color=magenta>&lt;b`
const SHOWN = `<b _click='didReturnGame'>a</b> <outline width=9999><color=magenta>&lt;b`

const WORLD = 1
const NOTICES = 3
const FOUND = 1036396
const LETTER = 1041007

const eve = () => ({ roleId: 77, name: 'Eve', lv: 20, head: 1, vipLv: 0, time: now() })
const say = (channel: number, msg: { roleId?: number; name?: string; txtId?: string; str: string[] }) =>
  player.send('Chat.MsgWorldChatUpdate', {
    msgList: [
      { channel, msg: { ...eve(), txtId: '0', item: [{ id: 1011, count: 1 }], expired: now(), ...msg } },
    ],
  })
const mail = (txtId: number, str: string[], titleStr = '') =>
  show('emal_get_sys', {
    emalUnitInfo: {
      mailId: 1,
      id: 1,
      status: 0,
      state: 1,
      titleId: 0,
      titleStr,
      txtId,
      str,
      attach: [],
      time: now(),
    },
  })
const openChat = () => tap('ndAddchat')

const runsOf = (node: Node) => readMarkup(node.getComponent(RichText)?.string ?? '')

async function readsPlainly(view: string) {
  const attack = inside(view, new RegExp(SHOWN))
  await sees(attack)
  const harms = runsOf(nodeOf(attack)).filter(
    ({ link, color, rim }) => link || color === MAGENTA || (rim && rim.width > 2),
  )
  expect(harms).toEqual([])
}

beforeEach(async () => {
  await play('veteran', { prepare: (player) => changeRole(player, { aid: 7 }) })
})

describe.each<[string, () => void]>([
  ['words', () => say(WORLD, { str: [ATTACK] })],
  ['name', () => say(WORLD, { name: ATTACK, str: ['hi'] })],
  ['name within a notice', () => say(NOTICES, { txtId: `${FOUND}`, str: [ATTACK] })],
  ['words passed off as a notice', () => say(NOTICES, { str: [ATTACK] })],
])("a player's %s", (_, attack) => {
  test('in the chat bar', async () => {
    attack()
    await readsPlainly('ndAddchat')
  })

  test('in the chat window', async () => {
    await openChat()
    attack()
    await readsPlainly('main_chat_sys')
  })
})

test.each<[string, () => void]>([
  ['words', () => player.send('Chat.MsgAMUpdate', { list: [{ ...eve(), aid: 7, msg: ATTACK }] })],
  [
    'name in a notice',
    () => player.send('Chat.MsgAMSystemUpdate', { txtId: 1007192, str: [ATTACK], time: now() }),
  ],
])("a guild member's %s", async (_, attack) => {
  await openChat()
  attack()
  await tap('spBtnGuild')
  await readsPlainly('main_chat_sys')
})

test.each(['0', `${FOUND}`])('a broadcast with the text %s', async (txtId) => {
  say(NOTICES, { txtId, str: [ATTACK] })
  await readsPlainly('broadcast_unit')
})

test('a private message', async () => {
  await show('friend_talk_sys', { roleId: eve().roleId })
  player.send('Chat.MsgPMUpdate', { ...eve(), msg: ATTACK })
  await readsPlainly('friend_talk_sys')
})

test('a name in a letter, and its subject', async () => {
  await mail(LETTER, [ATTACK], ATTACK)
  await readsPlainly('rtText')
  await readsPlainly('txtTitle')
})

test("a name in a tip, the client's or the server's", async () => {
  refuse(1007192, ATTACK)
  await told(new RegExp(SHOWN))
  const [withValue] = Object.entries(ownRefusals).find(([, [, en]]) => en.includes('${str0}'))!
  player.refuse(Number(withValue), ATTACK)
  await told(new RegExp(SHOWN))
})

test('a link that was typed in disguise comes back as words', async () => {
  await openChat()
  await type('chat_box', `&lt;b _click='didReturnGame'&gt;gift`)
  await tap('Send')
  const line = inside('main_chat_sys', `<b _click='didReturnGame'>gift`)
  await sees(line)
  expect(runsOf(nodeOf(line)).filter(({ link }) => link)).toEqual([])
})

test("a letter of the server's own keeps colours and lines, but nothing to tap", async () => {
  await mail(0, [`<color=magenta click='didReturnGame'>Dear all,</color>\nsorry`])
  expect(runsOf(nodeOf('rtText'))).toEqual([{ text: 'Dear all,', color: MAGENTA }, { text: '\nsorry' }])
})
