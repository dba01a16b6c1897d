import { expect, test } from 'vitest'
import { creaturesOf, dismiss } from '../../sandbox/features/elves/roster'
import { give } from '../../sandbox/features/item/goods'
import { fragmentOf } from '../../sandbox/features/zuvodex/fragments'
import { zqx } from '../../src/zqx'
import { lit } from '../activity/events'
import {
  answer,
  asked,
  cell,
  closeAll,
  count,
  entries,
  inside,
  open,
  picture,
  play,
  player,
  reconnect,
  relogin,
  rows,
  scrollTo,
  seconds,
  sees,
  seesNo,
  slow,
  spoil,
  tap,
  tapOutside,
  texts,
  told,
  until,
  views,
} from '../play'

const [SPECIES, SETS, FRAGMENTS] = [27, 28, 29]
const LAMPFOX = 1012
const registered = () => zqx.NewStore.getData('AtlasData').list

test('filters narrow the species together, and All clears them', async () => {
  await play('veteran')
  await tap('Codex')
  await sees('Sparkhop')
  const all = entries('species')
  await picture('species')
  await tap('Type: All')
  await picture('types')
  await scrollTo('Type: Night')
  await tap('Type: Night')
  expect(entries('species')).toBe(5)
  await sees('Duskoil')
  await tap('Quality: All')
  await seesNo('Quality: Radiant')
  await tap('Quality: Legendary')
  expect(entries('species')).toBe(2)
  await sees('Duskmoth', inside(cell('species', 0), '?'))
  expect(texts(cell('species', 1))).not.toContain('?')
  await tap('Egg: All')
  await tap('Egg: Mineral')
  await sees('No species matches these filters')
  await picture('none')
  await tap('filter0')
  expect(entries('species')).toBe(all)
  await sees('Type: All', 'Quality: All', 'Egg: All')
})

test('the filters outlast a broken line', async () => {
  await play('veteran')
  await open(SPECIES)
  await tap('Type: All')
  await scrollTo('Type: Night')
  await tap('Type: Night')
  await reconnect()
  await seconds(1)
  await sees('Type: Night')
  expect(entries('species')).toBe(5)
})

test.each([
  ['Details', 'elves_system_details_sys'],
  ['Types', 'elves_system_restraint_sys'],
  ['Sources', 'common_getway_pop'],
])('the door %s opens', async (door, view) => {
  await play('new')
  await open(SPECIES)
  await tap(door)
  await sees(view)
})

test('a set unfolds, and only complete sets count in the totals', async () => {
  await play('veteran')
  await open(SETS)
  await sees('1/9', inside(cell('sets', 0), 'Collected 66%'))
  await tap('Lantern bearers')
  await sees(inside(cell('sets', 0), '1%'))
  await picture('sets')
  await tap('All bonuses')
  await sees('0.5%')
  expect(rows('totals').filter(([, value = '']) => Number.parseFloat(value))).toEqual([
    ['HP', '20'],
    ['Attack', '4'],
    ['Magic', '4'],
    ['Defence bonus', '0.5%'],
  ])
  await picture('totals')
  await tapOutside()
  await scrollTo('Keepers of the valley')
})

test('composing spends the fragments once, registers the species for good and completes its set', async () => {
  await play('veteran')
  await open(FRAGMENTS)
  await sees('Owned: 36/30')
  expect(lit('getZuvodexFragmentPoint')).toBe(true)
  await picture('fragments')
  const power = creaturesOf(player)[0]!.power
  spoil('Bag.MsgComposeReq', 'late')
  await tap('Combine', { times: 2 })
  await answer()
  expect(asked('Bag.MsgComposeReq')).toHaveLength(1)
  await until(() => !!registered()?.includes(LAMPFOX))
  await picture('composed')
  expect(lit('getZuvodexPoint')).toBe(false)
  expect(creaturesOf(player)[0]!.power).toBeGreaterThan(power)
  await closeAll()
  await open(SETS)
  await sees('2/9', inside(cell('sets', 0), 'Collected 100%'))
  dismiss(
    player,
    creaturesOf(player).filter(({ id }) => id === LAMPFOX),
  )
  await relogin()
  expect(registered()).toContain(LAMPFOX)
})

test('fragments that come meanwhile do not let the same creature be made twice', async () => {
  await play('veteran', { prepare: (player) => give(player, fragmentOf(LAMPFOX), 30) })
  await open(FRAGMENTS)
  slow(5)
  give(player, fragmentOf(LAMPFOX), 5)
  await seconds(3)
  await tap('Combine')
  await sees('Owned: 71/30')
  await tap('Combine')
  await seconds(10)
  expect(asked('Bag.MsgComposeReq')).toHaveLength(1)
})

test('who taps on through a new friend makes no other from the fragments that are left', async () => {
  await play('veteran', { prepare: (player) => give(player, fragmentOf(LAMPFOX), 30) })
  await open(FRAGMENTS)
  await tap('Combine', { times: 10, apart: 0.7 })
  expect(asked('Bag.MsgComposeReq')).toHaveLength(1)
  await told('Not so fast')
})

test('fragments that went into a creature whose answer was lost are gone after the reconnect', async () => {
  await play('veteran')
  await open(FRAGMENTS)
  spoil('Bag.MsgComposeReq', 'unanswered')
  await tap('Combine')
  await reconnect()
  await sees('Owned: 6/30')
})

test('after an answer that says no, fragments can be combined again', async () => {
  await play('veteran')
  await open(FRAGMENTS)
  spoil('Bag.MsgComposeReq', 'lost')
  await tap('Combine')
  player.send('Bag.MsgComposeRsp', { result: false })
  await seconds(1)
  await tap('Combine')
  await sees('A new friend!')
})

test('a new trainer has no fragments', async () => {
  await play('new')
  await open(FRAGMENTS)
  await sees('No creature fragments yet')
})

test('the roster leads to the fragments, and they lead back', async () => {
  await play('veteran')
  await open(21)
  await tap('btnRoster')
  await tap('Fragments')
  await sees('Combine')
  await tap('btnBack')
  await seesNo('zuvodex_fragment_sys')
  await sees('elves_system_sys')
})

test('within the book, a composed species loses its grey and its set advances', async () => {
  await play('veteran')
  await tap('Codex')
  await sees('Sparkhop')
  await tap('Quality: All')
  await tap('Quality: Rare')
  const grey = count('?')
  await tap('Sets')
  await sees('1/9')
  await tap('Fragments')
  await tap('Combine')
  await until('common_reward_sys')
  while (views().includes('common_reward_sys')) await tapOutside()
  await tap('Sets')
  await sees('2/9')
  await tap(inside('svTabs', 'Creatures'))
  await tap('Quality: All')
  await tap('Quality: Rare')
  expect(count('?')).toBe(grey - 1)
})
