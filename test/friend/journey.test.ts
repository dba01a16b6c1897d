import { expect, test } from 'vitest'
import { clock, now } from '../../sandbox/clock'
import { type Stroller, strollers } from '../../sandbox/features/map/strollers'
import { createRole, roleOf } from '../../sandbox/features/role/role'
import { playerOf } from '../../sandbox/player'
import { friends } from '../../src/view/friend/people'
import { zqx } from '../../src/zqx'
import {
  answer,
  asked,
  cell,
  closeAll,
  count,
  entries,
  inside,
  picture,
  play,
  player,
  relogin,
  rows,
  seconds,
  sees,
  seesNo,
  show,
  skip,
  slow,
  spoil,
  type Target,
  tap,
  told,
  type,
  until,
} from '../play'

const DAY = 86_400
const last = strollers.at(-1) as Stroller
/** The red point of unread words. */
const UNREAD = 10002

async function openAddTab() {
  await play('new', { prepare: (newcomer) => void Object.assign(roleOf(newcomer), { lv: 16 }) })
  await tap('Friends')
  await tap('slotAdd')
  await sees('Suggested trainers')
}

/** Opens the profile of a trainer in a list, and closes it. */
async function glanceAt(trainer: Target) {
  await tap(inside(trainer, 'avatar'))
  await sees('Add friend')
  await tap('ndCloseBtn')
}

test('a trainer who is found and asked becomes a friend, gets a point each day, and answers a message', async () => {
  await openAddTab()
  await type('editSearch', `${last.look.name} `, 'enter')
  await tap(inside(cell('found', 0), 'Add'))
  await sees('Sent')
  await picture('a search')
  await tap('slotFriends')
  await until(last.look.name)
  await tap('Gift')
  await sees('Done')
  await skip(DAY)
  await sees('Gift')
  await picture('a friend')

  await tap(last.look.name)
  await type('editText', 'Hello & welcome', 'enter')
  await until(() => entries('talk') === 2)
  await sees('Hello & welcome')
  await picture('a talk')
  await tap('Unfriend')
  await tap('OK')
  await sees('No friends yet. Go and add some!')
})

test('a message lies in its talk, also when the player has spoken to the world before its echo', async () => {
  await play('veteran')
  const { name } = friends()[0]!
  await tap('Friends')
  await tap(name)
  spoil('Chat.MsgSendPMReq', 'late')
  await type('editText', 'Just you and me', 'enter')
  await closeAll()
  await seconds(5)
  await tap('ndAddchat')
  await type('chat_box', 'Hello, everybody', 'enter')
  await answer()
  await closeAll()
  await tap('Friends')
  await tap(name)
  await sees(inside('talk', 'Just you and me'))
})

test('on a slow line each private message lies in the talk with its friend', async () => {
  await play('veteran')
  const [ann, ben] = friends()
  const write = async (to: { roleId: number }, words: string) => {
    await show('friend_talk_sys', to)
    await type('editText', words, 'enter')
    await closeAll()
    await seconds(6)
  }
  const reads = async (to: { roleId: number }, words: string) => {
    await show('friend_talk_sys', to)
    await until(inside('talk', words))
    await closeAll()
  }
  slow(8)
  await write(ann!, 'For Ann only')
  await write(ben!, 'For Ben only')
  await seconds(8)
  await reads(ann!, 'For Ann only')
  await reads(ben!, 'For Ben only')
  slow(0)
  spoil('Chat.MsgSendPMReq', 'lost')
  await write(ann!, 'Never said')
  await write(ben!, 'All the more')
  await reads(ben!, 'All the more')
})

test('the search that a profile makes leaves the suggestions alone, however late its answer comes', async () => {
  await openAddTab()
  const before = rows('others')
  spoil('Friend.MsgSearchRoleReq', 'late')
  await glanceAt(cell('others', 1))
  await answer()
  expect(asked('Friend.MsgSearchRoleReq')).toHaveLength(1)
  expect(rows('others')).toEqual(before)
})

test('who has just looked at a profile still gets the suggestions, and finds who was searched', async () => {
  await play('veteran')
  player.send('Friend.MsgApplyListRsp', { list: [] })
  await tap('Friends')
  await sees('Gift all')
  slow(2)
  await glanceAt(cell('friends', 0))
  await tap('slotAdd')
  await seconds(5)
  expect(entries('others')).toBeGreaterThan(1)
  await glanceAt(cell('others', 0))
  await type('editSearch', last.look.name, 'enter')
  await seconds(5)
  await sees(inside('found', last.look.name))
})

test('who was searched is found, though the question of a profile is answered later', async () => {
  await openAddTab()
  spoil('Friend.MsgSearchRoleReq', 'late')
  await glanceAt(cell('others', 1))
  await type('editSearch', last.look.name, 'enter')
  await sees(inside('found', last.look.name))
  await answer()
  await sees(inside('found', last.look.name))
})

test('a search that finds nobody finds no profile that was asked for before', async () => {
  await openAddTab()
  spoil('Friend.MsgSearchRoleReq', 'late')
  await glanceAt(cell('others', 1))
  await type('editSearch', 'Nobody', 'enter')
  await sees('ndFound')
  await answer()
  await seconds(1)
  expect(entries('found')).toBe(0)
})

test('after a refused search the next suggestions are not taken for its result', async () => {
  await openAddTab()
  spoil('Friend.MsgSearchRoleReq', 'refused')
  await type('editSearch', 'Nobody', 'enter')
  await tap('btnRefresh')
  await seesNo('Search results')
  expect(entries('others')).toBeGreaterThan(1)
})

test('points are collected from all friends at once, and only once', async () => {
  await play('veteran')
  await tap('Friends')
  await picture('friends')
  const before = roleOf(player).friendpoint
  await tap('Claim all')
  await tap('Claim all')
  await told('Nothing to claim')
  expect(roleOf(player).friendpoint - before).toBe(2)
})

test('the tab of those who want to be friends has a dot, and a friend’s card says that they are one', async () => {
  await play('veteran')
  await tap('Friends')
  await sees(inside('applied', 'rpNode'))
  await picture('somebody applies')
  await tap(inside(cell('friends', 0), 'avatar'))
  await sees('Trainer')
  await tap('Add friend')
  await told('You’re already friends')
  await tap('ndCloseBtn')
  await tap('slotAdd')
  while (count('Accept')) await tap('Accept')
  await seesNo(inside('applied', 'rpNode'))
})

test('a friend’s name and words show as they stand, wherever they appear', async () => {
  const [name, words] = ['<b>Eve</b>', '<on click="didReturnGame">&lt; $&</on>']
  await play('veteran')
  const eve = { ...friends()[0]!, name }
  player.send('Friend.MsgFriendListRsp', { list: [eve] })
  player.send('Chat.MsgPMUpdate', { ...eve, msg: words, time: 1 })
  await tap('Friends')
  await tap(name)
  await sees(inside('talk', name), inside('talk', words))
  await picture('markup in a talk')
  await closeAll()

  const msg = { roleId: eve.roleId, name, txtId: '0', str: [words], expired: 2e9 }
  player.send('Chat.MsgWorldChatUpdate', { msgList: [{ channel: 1, msg }] })
  await sees(`${name}: ${words}`)
})

test('the mark of unread words goes with the friend who wrote them', async () => {
  await play('veteran')
  const [role] = friends()
  player.send('Chat.MsgPMUpdate', { ...role!, msg: 'Hello', time: now() })
  await until(() => zqx.RPMgr.getRPData(UNREAD) === 1)
  player.send('Friend.MsgFriendListUpdate', { list: [{ opt: 3, role: role! }] })
  await until(() => zqx.RPMgr.getRPData(UNREAD) === 0)
})

test('what a friend answers to who has left waits as unread', async () => {
  await play('veteran')
  await tap('Friends')
  await tap(friends()[0]!.name)
  await type('editText', 'Good night', 'enter')
  await relogin({ away: () => clock.skip(5) })
  await until(() => zqx.RPMgr.getRPData(UNREAD) === 1)
})

test('a talk outlives the friend’s old request', async () => {
  await play('veteran')
  const [friend] = friends()
  const role = { ...friend! }
  player.send('Friend.MsgApplyListUpdate', { list: [{ opt: 1, role }] })
  player.send('Chat.MsgPMUpdate', { ...role, msg: 'Hello', time: now() })
  player.send('Friend.MsgApplyListUpdate', { list: [{ opt: 3, role }] })
  await tap('Friends')
  await tap(role.name)
  await sees(inside('talk', 'Hello'))
})

test('a trainer is found by the longest name', async () => {
  await openAddTab()
  const mila = playerOf('mila')
  createRole(mila, 'MilaLantern1', 2)
  await type('editSearch', 'MilaLantern1', 'enter')
  await sees(inside('found', 'MilaLantern1'))
  await closeAll()
  await show('friend_add_sys')
  await type('editSearch', 'MilaLantern1', 'enter')
  await sees(inside('people', 'MilaLantern1'))
})

test('a talk with somebody who is no friend says whose it is', async () => {
  await play('veteran')
  const stranger = { ...friends()[0]!, roleId: 4711, name: 'Corvin' }
  player.send('Chat.MsgPMUpdate', { ...stranger, msg: 'Hello', time: now() })
  await seconds(0.1)
  await show('friend_talk_sys', { roleId: stranger.roleId })
  await sees('Corvin', 'Not a friend', 'Hello')
  await seesNo('Unfriend')
  await picture('a stranger')
})
