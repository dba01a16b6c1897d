import { expect, test } from 'vitest'
import { addCount, countOf } from '../../sandbox/features/item/counts'
import { give, held } from '../../sandbox/features/item/goods'
import { FREE_REFRESHES, POINTS } from '../../sandbox/features/secret/offers'
import { explorerOf } from '../../sandbox/features/secret/run'
import { FRESH_MAP } from '../../sandbox/features/secret/things'
import type { Player } from '../../sandbox/player'
import { zqx } from '../../src/zqx'
import {
  answer,
  asked,
  cell,
  closeAll,
  inside,
  open,
  picture,
  play,
  player,
  reconnect,
  scrollTo,
  seconds,
  sees,
  seesNo,
  show,
  spoil,
  spoilFetch,
  tap,
  told,
  until,
  views,
} from '../play'

const RENEW = 'Adventureland.MsgRenewFeelingReq'
const REFRESH = 'Adventureland.MsgRefreshLandListReq'
const ENTER = 'Adventureland.MsgCurLandInfoReq'
const first = (target: string) => inside(cell('lands', 0), target)

async function openList(prepare?: (player: Player) => void) {
  await play('veteran', prepare && { prepare })
  await open(200)
  await sees('Mood')
}

test('a better mood raises the rates, up to five hearts and a hundred percent', async () => {
  await openList()
  await sees('Gear chance bonus: None', first('85%'))
  await picture('the list')
  spoil(RENEW, 'late')
  await tap('Treat yourself')
  await seconds(2)
  await tap('Treat yourself')
  await answer()
  await sees(first('(+10%)'))
  await picture('cheered up', 0.3)
  expect(asked(RENEW)).toEqual([{ type: 2 }])
  for (const bonus of ['(+20%)', '(+25%)']) {
    await seconds(1)
    await tap('Treat yourself')
    await sees(first(bonus))
  }
  await tap('Try your luck')
  await told('Your mood couldn’t be better')
  await tap(first('btnMore'))
  await sees('You may find')
  await picture('unfolded')
  await tap(first('btnFight'))
  await sees('100%')
  await picture('the entry')
})

test('a land stays unfolded while the mood gets better, and new lands come folded', async () => {
  await openList()
  await tap(first('btnMore'))
  await tap('Treat yourself')
  await sees(first('(+10%)'), 'You may find')
  await seconds(1)
  await tap('Free x2')
  await sees('Free x1')
  await seesNo('You may find')
})

test('a refresh is free, then takes a map, then diamonds', async () => {
  await openList((player) => {
    addCount(player, FREE_REFRESHES, -1)
    give(player, FRESH_MAP, 1)
  })
  const diamonds = held(player, 1)
  await tap('Free x1')
  await sees(inside('ndPrice', 'x1'))
  await tap('Treat yourself')
  await told('Not so fast')
  expect(asked(RENEW)).toEqual([])
  await seconds(1)
  await tap('Refresh')
  await sees(inside('ndPrice', 'x20'))
  await picture('for diamonds')
  await seconds(1)
  await tap('Refresh')
  await seconds(1)
  expect([asked(REFRESH).length, diamonds - held(player, 1)]).toEqual([3, 20])
  await tap('btnHelp')
  await sees('Exploring a secret land')
})

test('who taps on through a refresh pays nothing but what the first tap has cost', async () => {
  await openList((player) => {
    addCount(player, FREE_REFRESHES, -2)
    give(player, FRESH_MAP, 1)
  })
  const diamonds = held(player, 1)
  await tap('Refresh', { times: 8, apart: 0.7 })
  expect([held(player, FRESH_MAP), diamonds - held(player, 1)]).toEqual([0, 0])
})

test('the last exploration points lead from the hub into a land, also after a refusal', async () => {
  await play('veteran', { prepare: (player) => addCount(player, POINTS, -24) })
  await tap('Adventure')
  await tap('Challenges')
  await scrollTo('Secret land')
  await tap('Secret land')
  await sees('6/30')
  await tap(inside(cell('lands', 1), 'btnFight'))
  await tap('Enter')
  await told('Not enough exploration points')
  await tap('ndCloseBtn')
  await tap(first('btnFight'))
  spoil(ENTER, 'refused')
  await tap('Enter')
  await told('That isn’t possible right now')
  await tap('Enter')
  await until(() => zqx.SceneMgr.getCurMapId() === 90001 && !views().includes('loading_map_sys'))
  await seesNo('Mood', 'Challenges')
  await sees('0%', 'Leave')
  expect(countOf(player, POINTS).today).toBe(0)
})

const isInside = () => zqx.SceneMgr.getCurMapId() === 90001 && !views().includes('loading_map_sys')

test.each([
  ['the answer comes after the pop-up was closed', 'late', () => tap('ndCloseBtn').then(answer)],
  ['the answer comes after both windows were closed', 'late', () => closeAll().then(answer)],
  ['the request is lost', 'lost', () => reconnect().then(() => tap('Enter'))],
  ['the answer is lost', 'unanswered', reconnect],
  ['the answer comes twice', 'doubled', () => seconds(0)],
] as const)('a land is paid once and entered when %s', async (_, mishap, then) => {
  await openList()
  await tap(first('btnFight'))
  spoil(ENTER, mishap)
  await tap('Enter')
  await then()
  await until(isInside, 20)
  await sees('0%', 'Leave', '18')
  await seesNo('Mood')
  expect([countOf(player, POINTS).today, explorerOf(player).run?.pos]).toEqual([24, 1])
})

test('a land that took the last points is entered though its answer was lost and its windows closed', async () => {
  await openList((player) => addCount(player, POINTS, -24))
  await tap(first('btnFight'))
  spoil(ENTER, 'unanswered')
  await tap('Enter')
  await closeAll()
  await reconnect()
  await until(isInside, 20)
  expect([countOf(player, POINTS).today, asked(ENTER).length]).toEqual([0, 1])
})

/** The first land is paid for, but opens only when the trainer is on the way to the field. */
async function goElsewhere(arrive = async () => {}) {
  await openList()
  await tap(first('btnFight'))
  spoil(ENTER, 'late')
  await tap('Enter')
  await closeAll()
  await tap('Field')
  await arrive()
  await answer()
  await told('The secret land is open. You can enter it later')
  await until(() => zqx.SceneMgr.isIn(10001), 20)
  await open(200)
}

test('who has gone elsewhere before a paid land opens can enter it later, for nothing', async () => {
  await goElsewhere()
  await tap(first('btnFight'))
  await tap('Enter')
  await until(isInside, 20)
  expect(countOf(player, POINTS).today).toBe(24)
})

test('who stands in the field by the time a paid land opens stays there', async () => {
  await goElsewhere(() => until(() => zqx.SceneMgr.isIn(10001)))
})

test('who only looks at another land while the line breaks is not led into the one that waits', async () => {
  await goElsewhere()
  await tap(inside(cell('lands', 1), 'btnFight'))
  await reconnect()
  await seconds(3)
  await sees('Ready to explore?')
  expect(zqx.SceneMgr.isIn(10001)).toBe(true)
})

test('a paid land that waits costs no better mood, and stays when there are new ones', async () => {
  await goElsewhere()
  await tap('Treat yourself')
  await sees(first('(+10%)'))
  await seconds(1)
  await tap('Free x2')
  await sees('Free x1', first('(+10%)'))
  await tap(first('btnFight'))
  await sees(inside('secret_fight_pop', '0'))
  await tap('Enter')
  await until(isInside, 20)
  expect(countOf(player, POINTS).today).toBe(24)
})

test.each([
  ['refused', 0],
  ['lost', 1],
] as const)(
  'after a wish that was %s a new connection leads into no land of before',
  async (mishap, land) => {
    await openList()
    await tap(first('btnFight'))
    await tap('Enter')
    await until(isInside, 20)
    const { run } = explorerOf(player)
    await openList()
    await tap(inside(cell('lands', land), 'btnFight'))
    spoil(ENTER, mishap)
    await tap('Enter')
    await closeAll()
    await reconnect(() => Object.assign(explorerOf(player), { run }))
    await seconds(3)
    expect(isInside()).toBe(false)
  },
)

test('a renewal whose answer is lost is paid once; the buttons are free before the events have come anew', async () => {
  await openList()
  const diamonds = held(player, 1)
  spoilFetch('GetActivityInfo', { late: 10 })
  spoil(RENEW, 'unanswered')
  await tap('Treat yourself')
  await reconnect()
  await sees(first('(+10%)'))
  await seconds(1)
  await tap('Treat yourself')
  await sees(first('(+20%)'))
  expect(diamonds - held(player, 1)).toBe(40)
})

test('a new trainer’s list stands, and leads to the gear book', async () => {
  await play('new')
  await show('secret_main_sys')
  await sees('Wanderer', 'Gear chance bonus: None')
  await picture('a new trainer')
  await openList()
  await tap('Gear codex')
  await until(() => views().includes('elf_equipment_atlas_pop'), 10)
})
