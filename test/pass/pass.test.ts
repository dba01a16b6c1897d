import { expect, onTestFinished, test } from 'vitest'
import { DAY, HOUR, now } from '../../sandbox/clock'
import { offered } from '../../sandbox/feature'
import { windowOf } from '../../sandbox/features/activity/activities'
import { changeRole } from '../../sandbox/features/role/role'
import { Config } from '../../src/tables'
import { gainsOf, type Level, merged, pinnedIndex } from '../../src/view/pass/track'
import { held, lit } from '../activity/events'
import {
  answer,
  asked,
  cell,
  closeAll,
  count,
  heard,
  inside,
  open,
  pay,
  picture,
  play,
  player,
  scrollTo,
  seconds,
  sees,
  seesNo,
  skip,
  slow,
  spoil,
  tap,
  textOf,
  told,
  until,
  views,
} from '../play'

const TOKEN = 8147
const claims = () => asked('Activity.MsgActPassCardGetRwdReq').map(({ posList }) => posList)
const level = (lv: number) => sees(inside('ndHead', String(lv)))

async function openPass() {
  await play('veteran')
  await open(140)
  await level(3)
}

test('the milestone follows the list, and "Claim all" takes the free rewards once', async () => {
  await openPass()
  await sees('Season 1', '40 / 100', inside('pinned', '5'))
  await picture('levels')
  spoil('Activity.MsgActPassCardGetRwdReq', 'late')
  await tap('Claim all', { times: 2 })
  await answer()
  await until(() => count('ndGot') === 6)
  expect([claims(), held(TOKEN)]).toEqual([[[13, 14, 15]], 110])
  await tap('Claim all')
  await told('Nothing to claim')
  await scrollTo(cell('levels', 29))
  await sees(inside('pinned', '30'))
})

test('what was claimed isn’t claimed again while the pass as a whole is still to come', async () => {
  await openPass()
  slow(4)
  await tap('Claim all')
  await seconds(5)
  await tap('Claim all')
  await until(() => count('ndGot') === 6)
  await tap('tabTasks')
  await tap(inside(cell('tasks', 0), 'Claim'))
  await seconds(5)
  expect(textOf(cell('tasks', 3))).toContain('Claimed')
  expect(claims()).toEqual([[13, 14, 15], [1]])
})

test('a task of each group moves the bar, and the daily ones come again', async () => {
  await openPass()
  await tap('tabTasks')
  await picture('pass tasks')
  for (const [group, bar] of [
    ['Daily', '60 / 100'],
    ['Weekly', '40 / 100'],
    ['Advanced', '90 / 100'],
  ] as const) {
    await tap(inside('groups', group))
    await tap(inside(cell('tasks', 0), 'Claim'))
    await sees(inside('ndHead', bar), inside(cell('tasks', 3), 'Claimed'))
  }
  await level(5)
  await tap('tabRewards')
  spoil('Activity.MsgActPassCardGetRwdReq', 'late')
  await tap('Claim all')
  await tap('btnBack')
  await answer()
  await until(() => !lit('_getPassCardRedPoint'))
  await skip(DAY)
  await until(() => lit('_getPassCardRedPoint'))
})

test('levels are bought once for a tap, up to the last', async () => {
  await openPass()
  changeRole(player, { gold: 2000 })
  await tap('Buy levels')
  await tap('ndLess')
  await tap('ndAdd')
  await sees('Go up by 2 to level 5')
  await picture('buy levels')
  spoil('Activity.MsgActPassCardBuyLvReq', 'refused')
  await tap('Buy')
  await told('That isn’t possible right now')
  spoil('Activity.MsgActPassCardBuyLvReq', 'late')
  await tap('Buy')
  await tap('Buy')
  await answer()
  await seesNo('Go up by 2 to level 5')
  await level(5)
  expect(held(1)).toBe(1880)

  await tap('Buy levels')
  await tap('ndMax')
  await tap('ndAdd')
  expect(textOf('txtLevels')).toBe('25')
  await tap('Buy')
  await level(30)
  await tap('Buy levels')
  await told('Your pass is at its highest level')
})

test('other news of the pass close the window, but don’t let levels be paid twice', async () => {
  await openPass()
  await tap('Buy levels')
  slow(6)
  player.send('Activity.MsgActPassCardStatusUpdate', { list: [] })
  await seconds(4)
  await tap('Buy')
  await seconds(2.5)
  await tap('Buy levels')
  await tap('Buy')
  expect(asked('Activity.MsgActPassCardBuyLvReq')).toHaveLength(1)
  await seconds(12)
  await tap('Buy levels')
  await tap('Buy')
  expect(asked('Activity.MsgActPassCardBuyLvReq')).toHaveLength(2)
})

test('the next level is offered and paid for once, though the pass as a whole comes late', async () => {
  await openPass()
  await tap('Buy levels')
  slow(5)
  await tap('Buy')
  await seconds(5.5)
  await tap('Buy levels')
  await sees('Go up by 1 to level 5')
  await tap('Buy')
  await seconds(4.2)
  await tap('Buy')
  await seconds(12)
  await level(5)
})

test('the end of a shorter track is its highest level', async () => {
  await openPass()
  const pass = heard('Activity.MsgActPassCardDataRsp').at(-1)!
  const [rwdList, buyList] = [pass.rwdList.slice(0, 3), pass.buyList.slice(0, 3)]
  player.send('Activity.MsgActPassCardDataRsp', { ...pass, rwdList, buyList })
  await sees(inside('pinned', '3'))
  await tap('Buy levels')
  await told('Your pass is at its highest level')
})

test('no level above 30 is sold, however long the track is', async () => {
  await openPass()
  const pass = heard('Activity.MsgActPassCardDataRsp').at(-1)!
  const longer = { ...pass, buyList: [...pass.buyList, ...pass.buyList] }
  player.send('Activity.MsgActPassCardDataRsp', { ...longer, data: { ...pass.data, lv: 28 } })
  await level(28)
  await tap('Buy levels')
  await tap('ndMax')
  await sees('Go up by 2 to level 30')
})

test('a top-up earns the premium track: its locks go, and its rewards are claimed first', async () => {
  await openPass()
  await tap('Go premium')
  await sees(/0 \/ 300$/)
  await picture('premium')
  await tap('Top up')
  await tap('$5')
  await pay()
  await seconds(3)
  await tap('ndCloseBtn')
  expect(count('ndLock')).toBeGreaterThan(0)
  await tap('Go premium')
  await tap('Activate')
  await seesNo('Go premium', 'Activate', 'ndLock')
  await tap('Claim all')
  expect(claims()).toEqual([[43, 13, 44, 14, 45, 15]])
  await seconds(6)
  await picture('premium claimed')
})

test('goods without a limit are sold', async () => {
  await openPass()
  const row = Config('mall')![1611001]!
  const { countlimit } = row
  onTestFinished(() => void Object.assign(row, { countlimit }))
  delete row.countlimit
  await tap('tabShop')
  await seesNo(inside(cell('goods', 0), /Left/))
  await tap(inside(cell('goods', 0), 'Buy'))
  await until(() => asked('Activity.MsgActPassCardGetGoodsReq').length > 0)
})

test('goods sell out, and a refused one takes no other’s reply', async () => {
  await openPass()
  const goods = (index: number, what: string) => inside(cell('goods', index), what)
  await tap('tabShop')
  await tap(goods(3, 'Buy'))
  await told('Not enough Trail tokens')
  spoil('Activity.MsgActPassCardGetGoodsReq', 'refused')
  await tap(goods(1, 'Buy'))
  await told('That isn’t possible right now')
  await tap(goods(0, 'Buy'))
  await sees(goods(0, 'Left: 1'), goods(1, 'Left: 5'), inside('Spent', 'Trail tokens'))
  expect(count('Spent')).toBe(1)
  await tap(goods(0, 'Buy'))
  await sees(goods(0, 'Sold out'), inside('tokens', '40'))
  await seconds(5)
  await picture('pass shop')
})

test.each([
  [-3, 30, 5],
  [2.5, 30, 5],
  [2.6, 30, 10],
  [7.6, 30, 15],
  [22.6, 28, 28],
])('scrolled by %d rows of %d, level %d is pinned', (scrolled, levels, pinned) => {
  expect(pinnedIndex(scrolled, levels) + 1).toBe(pinned)
})

test('gains are merged around the first, without what was reached already', () => {
  const one = (id: number) => ({ id, count: 1 })
  expect(merged([1, 2, 1, 3, 4, 5].map(one))).toEqual([one(5), one(3), { id: 1, count: 2 }, one(2), one(4)])
  const levelWith = (act: boolean, free: number, premium: number): Level => ({
    level: 1,
    act,
    free: { pos: 1, status: free, rewards: [one(1)] },
    premium: { pos: 2, status: premium, rewards: [one(2)] },
  })
  const levels = [levelWith(false, 0, 0), levelWith(true, 0, 0), levelWith(true, 2, 0), levelWith(true, 0, 1)]
  expect(levels.map((each) => gainsOf([each]).map(({ id }) => id))).toEqual([[1], [2, 1], [2], []])
})

test('after the season nobody tops up for the premium track', async () => {
  const season = offered('activities')[10330]!
  const { shownFor } = season
  onTestFinished(() => void Object.assign(season, { shownFor }))
  season.shownFor = 7
  await openPass()
  await skip(windowOf(10330).end + HOUR - now())
  await closeAll()
  await open(140)
  await tap('Go premium')
  await tap('Top up')
  await told('This event has ended')
  expect(views()).not.toContain('shop_recharge_pop')
})
