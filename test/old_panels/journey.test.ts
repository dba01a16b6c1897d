import { expect, test } from 'vitest'
import { addCreature } from '../../sandbox/features/elves/roster'
import { post } from '../../sandbox/features/mail/mail'
import { roleOf } from '../../sandbox/features/role/role'
import { tables } from '../../sandbox/tables'
import {
  answer,
  asked,
  cell,
  closeAll,
  count,
  entries,
  heard,
  inClient,
  inside,
  picture,
  play,
  player,
  rows,
  scrollTo,
  seconds,
  sees,
  seesNo,
  show,
  spoil,
  tap,
  textOf,
  texts,
  told,
  type,
  until,
  views,
} from '../play'

const SAY = 'Chat.MsgSendWorldChatReq'
const COLLECT = 'Mail.MsgGetAttachmentReq'

test('the gallery opens each of the older panels, on a new account too', async () => {
  await play('new')
  const names = [
    'common_rank_sys',
    'common_book_sys',
    'common_email_sys',
    'friend_add_sys',
    'friend_apply_sys',
  ]
  for (const [at, name] of names.entries()) {
    await show('kit_gallery', { shelf: 'panels' })
    await tap(`open${at}`)
    await until(() => views().at(-1) === name)
    await picture(name)
    await closeAll()
  }
})

test('a ranking has its leader above the others, and the player’s own place below', async () => {
  await play('veteran')
  await show('common_rank_sys', { chooseNum: 2 })
  await sees(inside('own', /^Unranked/), inside(cell('places', 0), 'medal'))
  const { list } = heard('RankList.MsgGetRankListRsp').at(-1)!
  expect([texts('first')[0], entries('places')]).toEqual([list[0]!.name, list.length - 1])
  expect(rows('places')[2]).toEqual(expect.arrayContaining(['4', list[3]!.name, 'No guild']))

  await tap('Arena')
  await sees(inside('first', /★$/))
  const place = heard('Arena.MsgRankListRsp')[0]!.list.findIndex(({ name }) => name === 'Vera') + 1
  await scrollTo(cell('places', place - 2))
  expect(texts('own')).toEqual(texts(cell('places', place - 2)))
  await picture('the arena')
  await tap('first')
  await sees('Add friend')
  expect(asked('RankList.MsgGetRankListReq')).toEqual([{ type: 104 }])
})

test('the book counts what was collected, tells of a species, and sorts items by quality', async () => {
  await play('new')
  const all = Object.keys(tables.card).filter((id) => !tables.card[Number(id)]!.block)
  const collected = async () => {
    await closeAll()
    await show('common_book_sys')
    return textOf('txtCount')
      .match(/(\d+)\/(\d+)/)!
      .slice(1)
      .map(Number)
  }
  const [had = 0, of] = await collected()
  expect([had > 0, of]).toEqual([true, all.length])
  addCreature(player, Number(all.at(-1)))
  await seconds(1)
  expect(await collected()).toEqual([had + 1, all.length])
  await tap('Water')
  await picture('water')
  await tap(inside(cell('groups', 0), inside(cell('entries', 0), 'head')))
  await until(() => views().at(-1) === 'elves_system_details_sys')
  await closeAll()

  await show('common_book_sys')
  await tap('Gear')
  await picture('gear')
  await tap('Weapons')
  expect(rows('items').flat()).toEqual(['Dawn blade', 'Dusk blade', 'Willow bow', 'Mallet'])
  await picture('weapons')
  await tap('Rare')
  expect(rows('items').flat()).toEqual(['Willow bow'])
  // Its constant holds the price of the nests' refresh, which names no qualities.
  await tap('Rides')
  await sees('All')
  expect(count('Rare')).toBe(0)
})

test('a beginner may only send a gift code, and enter no other room', async () => {
  await play('new')
  await show('common_email_sys')
  for (const line of ['CDK 12', '  ', 'CDK12ab']) await type('editText', line, 'enter')
  await told('Clear stage 50 to chat')
  expect(asked(SAY)).toEqual([{ channel: 1, msg: 'CDK12ab' }].map((said) => expect.objectContaining(said)))
  await tap('room1')
  await told('Join a guild first')
  await tap('room2')
  await told('Unlocks after stage 350')
})

test('lines go to the room’s channel, three seconds apart, and others’ words are no markup', async () => {
  await play('veteran')
  await show('common_email_sys', { underId: 4 })
  for (const line of ['one', 'two']) await type('editText', line, 'enter')
  await told(/^Not so fast/)
  await seconds(3)
  await tap('Send')
  expect(asked(SAY).map(({ channel, msg }) => [channel, msg])).toEqual([
    [7, 'one'],
    [7, 'two'],
  ])
  const msg = {
    roleId: 5,
    name: '<b>Eve</b>',
    lv: 3,
    txtId: '0',
    str: ['<color=#ff0000>red</color>'],
    expired: 2e9,
  }
  player.send('Chat.MsgWorldChatUpdate', { msgList: [{ channel: 7, msg }] })
  await sees(/^<b>Eve<\/b> \[/, '<color=#ff0000>red</color>')
  await picture('the chat')
})

test('what was read sinks below what waits, and a late answer collects once', async () => {
  await play('new')
  await show('common_email_sys', { chooseNum: 1 })
  post(player, { title: 1041004, text: 1002155 }, [{ id: 2, count: 5000 }], ['1'])
  await sees(/What grows brighter/)
  await picture('the mail')
  await tap('Mark read')
  await seesNo('Mark read')
  await sees(inside(cell('mails', 0), 'Collect'))
  const { coin } = roleOf(player)
  spoil(COLLECT, 'late')
  await tap(inside(cell('mails', 0), 'Collect'), { times: 2 })
  await answer()
  expect(count('Collect')).toBe(1)
  expect([asked(COLLECT).length, roleOf(player).coin - coin]).toEqual([1, 5000])
})

test('the friends tab leads to requests and suggestions', async () => {
  await play('veteran')
  await show('common_email_sys')
  await tap('tab2')
  await picture('the friends tab')
  await tap('friends2')
  await sees('These trainers want to be your friend')
  await picture('requests')
  await tap('Accept all')
  await sees('No friend requests')
  await tap('ndCloseBtn')

  await tap('friends1')
  await tap('Refresh')
  await tap('Refresh')
  await told('Wait a moment before you refresh')
  await tap('Add all')
  await tap('Add all')
  await told('There’s nobody left to ask')
  expect(asked('Friend.MsgAddApplyReq').map(({ roleId }) => roleId.length)).toEqual([entries('people')])
  await type('editSearch', 'Mirabel', 'enter')
  await sees('Search results', 'You’re already friends')
  await picture('a search')
})

test('a friends view that the panel has opened ends with the panel', async () => {
  await play('veteran')
  await show('common_email_sys', { chooseNum: 2 })
  await tap('friends2')
  await sees('Accept all')
  await inClient((zqx) => void zqx.ViewMgr.closeUI('common_email_sys'))
  await seesNo('Accept all')
})
