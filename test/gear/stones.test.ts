import { expect, onTestFinished, test } from 'vitest'
import {
  CAPACITY,
  DUST,
  EMERALD,
  RUBY,
  SAPPHIRE,
  stoneId,
  TOPAZ,
} from '../../sandbox/features/gear/stone_kinds'
import { bags } from '../../sandbox/features/item/bag'
import { give, held } from '../../sandbox/features/item/goods'
import { COINS } from '../../sandbox/rewards'
import { Growth } from '../../src/rules/growth'
import { Config } from '../../src/tables'
import { setGrowth } from '../elves/steps'
import {
  answer,
  asked,
  cell,
  count,
  entries,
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
  spoil,
  tap,
  tapOutside,
  textOf,
  told,
} from '../play'
import { creature, idsIn, openGear, slot, stone, THUNDERHARE, tapItem } from './steps'

const VIEW = 'p_rikiishi_sys'
const DETAILS = 'p_rikiishi_details_pop'
const [RUBY_1, RUBY_2, RUBY_5] = [stoneId(RUBY, 1), stoneId(RUBY, 2), stoneId(RUBY, 5)]
const [SAPPHIRE_2, EMERALD_4] = [stoneId(SAPPHIRE, 2), stoneId(EMERALD, 4)]
const [TOPAZ_3, TOPAZ_9] = [stoneId(TOPAZ, 3), stoneId(TOPAZ, 9)]

const powerShown = () => Number(textOf(inside(VIEW, 'power')))

async function socket(id: number) {
  await tapItem('stones', id)
  await tap('Socket')
}

test('stones go into the open sockets and out again; sockets, counter and power follow', async () => {
  await openGear('Stones')
  expect(idsIn('stones').slice(0, 5)).toEqual([TOPAZ_9, RUBY_5, EMERALD_4, TOPAZ_3, SAPPHIRE_2])
  await picture('empty sockets')
  await tap('socket3')
  await told('Opens at the creature’s third awakening')
  const bare = powerShown()
  await tap(inside(VIEW, 'Attack'))
  await sees('10 / 200')
  await socket(RUBY_5)
  await sees(inside('socket1', 'Lv.5'), '15 / 200')
  expect(powerShown()).toBeGreaterThan(bare)

  await socket(TOPAZ_9)
  await told('For creatures of Lv.64 and up')
  await picture('details')
  await tapOutside()
  await socket(EMERALD_4)
  await sees(inside('socket2', 'Lv.4'))
  await seesNo(inside('stones', 'arrow'))
  await picture('two stones')
  await socket(TOPAZ_3)
  await told('There’s no room for this stone')
  await tapOutside()

  await tap('socket1')
  await tap('Lock')
  await sees('Unlock')
  spoil('Card.MsgCardAddPowerReq', 'refused')
  await tap('Remove')
  await tap('Remove')
  await sees(inside('socket1', 'plus'), '15 / 200')
  expect(stone(RUBY_5).lock).toBe(1)
  await socket(TOPAZ_3)
  await sees(inside('socket1', 'Lv.3'))
})

test('the next stone goes to the creature that got the last', async () => {
  await openGear('Stones')
  await tap(slot(VIEW, THUNDERHARE))
  for (const id of [RUBY_5, EMERALD_4, TOPAZ_3]) await socket(id)
  await sees(inside('socket3', 'Lv.3'))
  expect(asked('Card.MsgCardAddPowerReq').map(({ uid, pos, key }) => [uid, pos, key])).toEqual(
    [1, 2, 3].map((key) => [creature(THUNDERHARE).uid, THUNDERHARE + 1, key]),
  )
})

test('a stone goes into an open socket, also while others sit in sockets that have closed again', async () => {
  await openGear('Stones')
  await tap(slot(VIEW, THUNDERHARE))
  for (const id of [RUBY_5, EMERALD_4, TOPAZ_3]) await socket(id)
  setGrowth(player, THUNDERHARE, { [Growth.LEVEL]: 20, [Growth.STAR]: 0, [Growth.AWAKENING]: 0 })
  await tap('socket1')
  await tap('Remove')
  await sees(inside('socket1', 'plus'), inside('stones', 'arrow'))
  await socket(RUBY_1)
  await sees(inside('socket1', 'Lv.1'))
})

test('a young creature has no socket, and a full bag takes no stone back', async () => {
  await openGear('Stones', (owner) => setGrowth(owner, 1, { [Growth.LEVEL]: 10 }))
  await socket(RUBY_5)
  give(player, RUBY_1, CAPACITY - 15)
  await sees('200 / 200')
  await tap('socket1')
  await tap('Remove')
  await told('There’s no room for this stone')
  await tapOutside()
  await tap(slot(VIEW, 1))
  await socket(SAPPHIRE_2)
  await told('It has no open socket yet')
  expect(asked('Card.MsgCardAddPowerReq')).toHaveLength(1)
})

test('four stones become one, by hand or all at once', async () => {
  await openGear('Stones', (owner) => give(owner, RUBY_1, 4))
  await tap('Combine')
  const POP = 'p_rikiishi_synthesis_pop'
  await tap(cell('offered', 0))
  await tap('input0')
  await picture('nothing chosen')
  const rubies = bags.stoneBag.free(player, RUBY_1).map(({ uid }) => uid)
  await tap(cell('offered', 5))
  await picture('four chosen')
  spoil('Bag.MsgComposeReq', 'late')
  await tap('btnMake', { times: 2 })
  await answer()
  expect(asked('Bag.MsgComposeReq').map(({ uidList }) => uidList)).toEqual([
    [...rubies.slice(0, 3), rubies[5]],
  ])
  await seconds(3)

  const coins = held(player, COINS)
  await tap('Combine all')
  await sees('Turn 8 × Ruby Lv.1 into 2 × Ruby Lv.2?')
  await picture('all at once')
  await tap('Combine')
  await seesNo('p_rikiishi_synthesisAll_pop')
  expect([held(player, RUBY_1), held(player, RUBY_2), coins - held(player, COINS)]).toEqual([1, 3, 2000])
  await seconds(3)
  await tap('Combine all')
  await told('You don’t have four equal stones to spare')
  await tap(cell('offered', 1))
  await tap('btnMake')
  await told('It takes four equal stones')
  await seesNo(inside(POP, 'Topaz Lv.9'))
})

test('stones that cost only stones are not combined for free', async () => {
  await openGear('Stones', (owner) => give(owner, RUBY_1, 4))
  const row = Config('pstone')![RUBY_1]!
  const { cost } = row
  onTestFinished(() => void Object.assign(row, { cost }))
  Object.assign(row, { cost: [] })
  await tap('Combine')
  await tap(cell('offered', 5))
  await seesNo(/Free/)
  await tap('Combine all')
  await sees('p_rikiishi_synthesisAll_pop')
  await seesNo(/Free/)
})

test('a stone that comes meanwhile leaves the choice alone', async () => {
  await openGear('Stones', (owner) => give(owner, RUBY_1, 4))
  await tap('Salvage')
  await tap(cell('spares', 0))
  const gain = textOf(inside('dust', 'gain'))
  give(player, RUBY_1, 1)
  await seconds(1)
  expect([textOf(inside('dust', 'gain')), count(inside('spares', 'tick'))]).toEqual([gain, 1])
  await tapOutside()
  await tap('Combine')
  await tap(cell('offered', 5))
  give(player, RUBY_1, 1)
  await seconds(1)
  await tap('btnMake')
  expect(asked('Bag.MsgComposeReq')).toHaveLength(1)
})

test('decomposing yields the dust that was shown, and a role update leaves the choice alone', async () => {
  await openGear('Stones')
  await tap('Salvage')
  await tap('btnDecompose')
  await told('Choose some stones first')
  const lights = () => ['low', 'all'].map((box) => count(inside(box, 'ticked')))
  const ticks = () => [0, 1].map((at) => count(inside(cell('spares', at), 'tick')))
  await tap('All stones')
  expect(lights()).toEqual([0, 1])
  expect(ticks()).toEqual([1, 1])
  await tap('All stones')
  expect(lights()).toEqual([0, 0])
  expect(ticks()).toEqual([0, 0])
  await tap('Levels 1 to 3')
  await tap(cell('spares', 0))
  expect(lights()).toEqual([1, 0])
  expect(ticks()).toEqual([0, 1])
  give(player, DUST, 5)
  await sees('Stone dust : 305', '(+260)')
  await picture('low stones')
  await tap('btnDecompose')
  await sees('Stone dust : 565')
  await seesNo('(+260)')
  expect(bags.stoneBag.of(player).map(({ id }) => id)).toEqual([RUBY_1, EMERALD_4, RUBY_5, TOPAZ_9])
  await seconds(3)
  await tap(inside('p_rikiishi_decompose_pop', 'Shop'))
  await sees('bigShop_sys')
  const isStone = (row: string[]) => /(Ruby|Sapphire|Emerald|Topaz) Lv/.test(row.join(' '))
  expect([entries('goods'), rows('goods').filter((row) => !isStone(row))]).toEqual([9, []])
  await picture('shop')
})

test('a wash stays with its stone; a roll is dropped or kept, but not by a tap outside', async () => {
  await openGear('Stones')
  await tapItem('stones', RUBY_5)
  await tap('Reroll')
  const before = structuredClone(stone(RUBY_5).equipdata)
  for (const line of [0, 1, 2, 1]) await tap(cell('lines', line))
  await picture('one line locked')
  await tap('btnItem')
  await sees('New roll')
  expect(count('New')).toBe(2)
  await picture('a roll')
  await tapOutside()
  await tap('Drop it')
  expect(stone(RUBY_5).equipdata).toEqual(before)

  give(player, TOPAZ_3, 1)
  await tap('btnMoney')
  await tap('Keep it')
  await seesNo('New roll', DETAILS)
  expect(stone(RUBY_5).equipdata[0]).toEqual(before[0])
  expect(stone(RUBY_5).equipdata).not.toEqual(before)
  await tap('btnItem')
  await sees('New roll')
  expect(asked('Bag.MsgPracticeReq').map(({ uid, lock }) => [uid, lock])).toEqual(
    Array(3).fill([stone(RUBY_5).uid, [1]]),
  )
})

test('a stone can be washed on though the answer to the kept roll went down with the line', async () => {
  await openGear('Stones')
  await tapItem('stones', RUBY_5)
  await tap('Reroll')
  await tap('btnItem')
  spoil('Bag.MsgPracticeSaveReq', 'unanswered')
  await tap('Keep it')
  await reconnect()
  await seesNo('New roll')
  await tap('btnItem')
  await sees('New roll')
})

test('a line that a roll adds is marked as new', async () => {
  await play('veteran')
  const line = (type: number) => ({ id: type, type, value: 50, range: [] })
  const { uid } = stone(RUBY_5)
  const roll = { bagType: 4, uid, oldList: [line(1)], newList: [line(1), line(2)] }
  await show('p_rikiishi_clearOver_pop', { data: roll })
  await sees('New roll')
  expect(count('New')).toBe(1)
})
