/*
 * Plays the mailbox as a player meets it, from the tap to the sandbox server and back. Each test
 * begins with a new player in the open mailbox, where two letters wait: a welcome with 5000 coins,
 * and tips without gifts. `spoil` and `slow` disturb the answers, and the tests then compare the
 * screen, the requests sent and the coins the server holds.
 */
import { beforeEach, expect, test } from 'vitest'
import { DAY, HOUR } from '../../sandbox/clock'
import { post } from '../../sandbox/features/mail/mail'
import { roleOf } from '../../sandbox/features/role/role'
import { zqx } from '../../src/zqx'
import {
  answer,
  asked,
  cell,
  entries,
  gains,
  inside,
  picture,
  play,
  player,
  reconnect,
  rows,
  seconds,
  sees,
  seesNo,
  show,
  skip,
  slow,
  spoil,
  tap,
  tips,
  told,
  views,
} from '../play'

const WELCOME = /A letter from the lantern keepers/
const COLLECT = 'Mail.MsgGetAttachmentReq'

beforeEach(async () => {
  await play('new')
  await tap('Mail')
})

test('a letter is read, and its coins arrive', async () => {
  await picture('the mailbox')
  await tap(WELCOME)
  await sees(/Welcome to the valley/, inside(cell('attachments', 0), '5000'))
  await picture('a letter')
  await tap('Collect')
  expect(rows('mails')).toEqual([expect.arrayContaining(['New', 'Subject: Tips for the road'])])
  await tap('btnBack')
  await sees('25000')
})

// The first press takes the letter with coins and leaves the unread tips. Opening and closing
// these marks them read, so the second press clears them too.
test('collecting all leaves what has only to be read, until it was', async () => {
  await tap('Collect all')
  await sees('1/100')
  await tap(cell('mails', 0))
  await tap('ndCloseBtn')
  await tap('Collect all')
  await sees('No mail', '0/100')
  expect(roleOf(player).coin).toBe(25_000)
})

test('collecting all says so when the only letter has yet to be read', async () => {
  await tap('Collect all')
  await sees('1/100')
  await tap('Collect all')
  await told('Nothing to collect')
  await picture('nothing to collect', 0)
  expect(tips()).not.toContain('Nothing to collect')
  await tap(/Tips for the road/)
  await tap('ndCloseBtn')
  await tap('Collect all')
  await sees('No mail')
})

test('a letter without gifts has nothing to collect, and goes once it is read', async () => {
  await tap(/Tips for the road/)
  await seesNo('Collect')
  await picture('a letter without gifts')
  await tap('Got it')
  expect(entries('mails')).toBe(1)
})

test('no letter opens while an answer is awaited', async () => {
  spoil(COLLECT, 'late')
  await tap(WELCOME)
  await tap('Collect')
  await tap(WELCOME)
  // The second tap on the letter had no effect: the list is still the one view open. After the
  // answer the tips have moved up to cell 0.
  expect(views()).toEqual(['emal_sys'])
  await answer()
  await tap(cell('mails', 0))
  await sees(/south gate/)
})

test('a letter that could not be read can be collected on a slow line', async () => {
  slow(4)
  spoil('Mail.MsgMailDataReq', 'refused')
  await tap(WELCOME)
  await tap('Collect')
  // Longer than the slowed line needs, so that the answer is in before the letters are counted.
  await seconds(5)
  expect(entries('mails')).toBe(1)
})

test('after a refusal the letter can be collected again', async () => {
  spoil(COLLECT, 'refused')
  // The refusal meets the first request alone: both letters remain after the first round, one
  // after the second.
  for (const left of [2, 1]) {
    await tap(WELCOME)
    await tap('Collect')
    expect(entries('mails')).toBe(left)
  }
})

// The login repeats it only if the served map names its answer.
test.skipIf(process.env.NO_BACK).each(['lost', 'unanswered'] as const)(
  'a request that is %s pays once after a reconnect',
  async (how) => {
    spoil(COLLECT, how)
    await tap(WELCOME)
    await tap('Collect')
    await reconnect()
    await seesNo(WELCOME)
    // Once before the reconnect and once repeated after it. The 25000 coins below show that the
    // gift was paid a single time; twice would make 30000.
    expect(asked(COLLECT)).toHaveLength(2)
    await tap('btnBack')
    await sees('25000')
  },
)

test('a letter goes when its days are over', async () => {
  // An hour short of thirty days the letter is still there; the second skip completes them.
  await skip(30 * DAY - HOUR)
  await sees(WELCOME)
  await skip(HOUR)
  await seesNo(WELCOME)
})

test('a full box takes new letters, and no gift is lost', async () => {
  // With the two letters already there this makes 101 for 100 places. The welcome has to give way,
  // and its 5000 coins go to the player instead of being lost.
  for (let i = 0; i < 99; i++)
    post(player, { title: 1041006, text: 1041007 }, [{ id: 2, count: 1 }], ['Nino'])
  await sees('100/100', gains)
  await picture('a full box')
  expect(roleOf(player).coin).toBe(25_000)
})

test('a letter without a subject has a head all the same', async () => {
  const [letter] = zqx.NewStore.getData('mailInfo').list!
  // A copy without title id or title text, so the letter in the store keeps its own.
  await show('emal_get_sys', { emalUnitInfo: { ...letter!, titleId: 0, titleStr: '' } })
  await sees(inside('emal_get_sys', 'No subject'))
})
