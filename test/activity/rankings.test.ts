import { expect, test } from 'vitest'
import { DAY } from '../../sandbox/clock'
import { charge } from '../../sandbox/features/item/goods'
import { DIAMONDS, rewards } from '../../sandbox/rewards'
import { zqx } from '../../src/zqx'
import {
  asked,
  cell,
  closeAll,
  count,
  entries,
  heard,
  inside,
  open,
  picture,
  play,
  player,
  scrollTo,
  seconds,
  sees,
  seesNo,
  skip,
  spoil,
  tap,
  texts,
  views,
} from '../play'

const place = (number: number) => cell('places', number - 1)

test.each([
  { way: 105, own: 'Spent 200', vacant: 'None yet' },
  { way: 331, own: 'You’ve spent 200' },
  { way: 268, own: 'Vera', vacant: 'Power: None' },
  { way: 266, own: 'Level 42' },
  { way: 281, own: 'Topped up 60' },
  { way: 282, own: 'Vera' },
  { way: 259, own: 'S1.Vera', vacant: '--None--' },
])('the ranking of way $way has the player in it', async ({ way, own, vacant }) => {
  await play('veteran')
  await open(way)
  await sees(inside(place(1), cell('rewards', 0)))
  await picture(`way ${way}`)
  for (const words of vacant ? [own, vacant] : [own]) {
    await scrollTo(words)
    await sees(words)
  }
})

test('spending raises the own total, and an empty ranking has no places', async () => {
  await play('veteran')
  await open(105)
  await sees('You’ve spent 200', /Time left: 9d 1[12]h/)
  charge(player, rewards([DIAMONDS, 19_000]))
  await sees('You’ve spent 19200')
  await closeAll()
  await open(105)
  await sees(inside(place(1), 'Vera'))
  player.send('RankList.MsgGetRankListRsp', { type: 106, list: [] })
  await sees('Nobody is ranked yet')
})

test.each([
  ['topped up', 281, 282],
  ['spent', 105, 331],
])('a rival has %s as much in the server’s ranking as in the realm’s', async (_, server, realm) => {
  await play('veteran')
  for (const way of [server, realm]) {
    await open(way)
    await closeAll()
  }
  const [here = [], everywhere = []] = heard('RankList.MsgGetRankListRsp').map(({ list }) =>
    list.map(({ name, rankValue }) => `${name} ${rankValue[0]}`),
  )
  expect(here.length).toBeGreaterThan(3)
  expect(everywhere).toEqual(expect.arrayContaining(here))
})

test('only the power ranking leads to profiles, and it hears only its own list', async () => {
  await play('veteran')
  await open(266)
  await tap(inside(place(2), 'avatar'))
  expect(asked('OtherPeople.MsgOtherPeopleDataReq')).toEqual([])
  await closeAll()
  spoil('RankList.MsgGetRankListReq', 'unanswered')
  await open(268)
  player.send('RankList.MsgGetRankListRsp', { type: 135, list: [] })
  await seconds(1)
  expect(entries('places')).toBe(0)
  await closeAll()
  await open(268)
  await tap(inside(place(2), 'avatar'))
  await sees('check_information_pop')
})

test('the top ten stand at their ranks, whatever the list lacks or has too many', async () => {
  await play('veteran')
  await open(259)
  await sees('Spend 200 diamonds to enter, 5000 for a medal.', /^22[78]h/)
  const rankList = [4, 1, 11, 0].map((rank) => ({
    rank,
    head: 1,
    roleId: 50 + rank,
    servId: 12,
    consume: 0,
    name: `<b>Ann${rank}`,
  }))
  player.send('Activity.MsgActCrossConsumeDataRsp', { rankList })
  await sees(inside(place(1), 'S12.<b>Ann1'), inside(place(2), '--None--'), inside(place(4), 'S12.<b>Ann4'))
  expect(entries('places')).toBe(10)
  await tap(inside(place(2), cell('rewards', 1)))
  await sees(/finest currency/)
})

test('the level race counts its days from the server’s midnights', async () => {
  await play('veteran')
  await open(266)
  await sees('Day 3')
  await skip(DAY / 2)
  await sees('Day 4')
})

test('without its rows every page opens and bears an answer; the power ranking takes away only itself', async () => {
  await play('veteran')
  const list = zqx.NewStore.getData('actListInfo').actDataList!.list
  player.send('Activity.MsgActListRsp', { list: list.map((entry) => ({ ...entry, uid: -entry.uid })) })
  await seconds(1)
  for (const way of [
    67, 65, 66, 64, 63, 45, 283, 79, 98, 270, 352, 272, 183, 184, 168, 285, 177, 105, 331, 266, 281, 282, 259,
  ]) {
    await open(way)
    charge(player, rewards([DIAMONDS, 1]))
    await seconds(0.3)
    expect(texts('ndPage').length, `way ${way}`).toBeGreaterThan(0)
    await closeAll()
  }
  await open(268)
  await seesNo('limitActivities_powerRanking_sys')
  expect(views()).toContain('common_actlist_base')
})

test.each([
  ['golden egg', 193, 105, []],
  ['big wheel', 277, 136, ['Ranking']],
])('on the %s only the places with a prize of their own show one', async (_, way, type, taps) => {
  await play('veteran')
  await open(way)
  for (const tab of taps) await tap(tab)
  const one = heard('RankList.MsgGetRankListRsp').at(-1)!.list[0]!
  player.send('RankList.MsgGetRankListRsp', { type, list: Array.from({ length: 13 }, () => one) })
  await scrollTo(place(10))
  expect(count(inside(place(10), 'spItem'))).toBeGreaterThan(0)
  await scrollTo(place(11))
  expect(count(inside(place(11), 'spItem'))).toBe(0)
})
