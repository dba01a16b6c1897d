import { expect, test } from 'vitest'
import { dice } from '../../sandbox/dice'
import {
  CLAWS,
  COLLAR,
  equipmentId,
  LUCK_STONE,
  MASK,
  POLISH,
  SCRAP,
} from '../../sandbox/features/gear/equipment_kinds'
import { give, held, reward } from '../../sandbox/features/item/goods'
import { COINS, DIAMONDS, rewards } from '../../sandbox/rewards'
import { Config } from '../../src/tables'
import { gradedLine } from '../../src/view/gear/equipment/pieces'
import { leave } from '../elves/steps'
import {
  answer,
  asked,
  cell,
  count,
  entries,
  heard,
  inside,
  open,
  picture,
  play,
  player,
  reconnect,
  relogin,
  seconds,
  sees,
  seesNo,
  showCells,
  slow,
  spoil,
  tap,
  tapOutside,
  textOf,
  texts,
  told,
} from '../play'
import { serve } from '../served'
import {
  BLAZEFOX,
  creature,
  IDLE,
  idsIn,
  openGear,
  piece,
  SECOND_LEADER,
  slot,
  TIDEFIN,
  tapItem,
} from './steps'

const VIEW = 'elf_equipment_sys'
const DETAILS = 'elf_equipment_details_pop'
const [TIN_COLLAR, MOSSY_COLLAR, TIDAL_COLLAR] = [
  equipmentId(COLLAR, 1),
  equipmentId(COLLAR, 2),
  equipmentId(COLLAR, 3),
]
const [TIDAL_CLAWS, TWILIGHT_CLAWS, SUNFIRE_CLAWS] = [
  equipmentId(CLAWS, 3),
  equipmentId(CLAWS, 4),
  equipmentId(CLAWS, 5),
]
const [TWILIGHT_MASK, SUNFIRE_MASK] = [equipmentId(MASK, 4), equipmentId(MASK, 5)]

const powerShown = () => Number(textOf(inside(VIEW, 'power')))
const isLit = (at: number) => count(inside(slot(VIEW, at), 'light')) > 0

async function openDetails(id: number, door?: string) {
  await tapItem('pieces', id)
  if (door) await tap(inside(DETAILS, door))
}

async function addLuck(stones: number) {
  for (let added = 0; added < stones; added++) await tap('ndAdd')
}

test('a piece is worn, locked and taken off, and the creature screen follows', async () => {
  await openGear('gear')
  expect(idsIn('pieces').slice(0, 4)).toEqual([TIDAL_CLAWS, SUNFIRE_MASK, SUNFIRE_CLAWS, TWILIGHT_MASK])
  await picture('nothing worn')
  const bare = powerShown()
  await openDetails(SUNFIRE_CLAWS, 'Lock')
  await sees('Unlock')
  await picture('details')
  await tap('Wear')
  await told('Gear equipped')
  await seesNo(DETAILS)
  expect(piece(SUNFIRE_CLAWS)).toMatchObject({ owner: creature(BLAZEFOX).uid, lock: 1, pos: 1 })
  expect(powerShown()).toBeGreaterThan(bare)
  await picture('worn')

  await openDetails(SUNFIRE_MASK, 'Wear')
  await sees(inside('ndWornPanel', 'Sunfire mask'))
  expect(piece(SUNFIRE_CLAWS).enter).toBeUndefined()
  await tap(inside(VIEW, 'btnBack'))
  await sees(inside('gear', '35 pts'))
  await seesNo(inside('gear', 'ndRed'))

  await tap('gear')
  spoil('Card.MsgCardEquipReq', 'late')
  await tap('Take off', { times: 2 })
  await answer()
  await sees('Pick a piece below to wear')
  expect(powerShown()).toBe(bare)
})

test('the chosen creature stays chosen over a push, in any team', async () => {
  await openGear('gear')
  await tap(slot(VIEW, TIDEFIN))
  for (const id of [MOSSY_COLLAR, TIDAL_COLLAR]) await openDetails(id, 'Wear')
  await sees(inside('ndWornPanel', 'Tidal collar'))
  expect(asked('Card.MsgCardEquipReq').map(({ uid, pos }) => [uid, pos])).toEqual([
    [creature(TIDEFIN).uid, 2],
    [creature(TIDEFIN).uid, 2],
  ])
  expect([isLit(BLAZEFOX), isLit(TIDEFIN)]).toEqual([false, true])

  await tap(inside(VIEW, 'Team 3'))
  await told('Unlocks at trainer rank 3')
  await tap(inside(VIEW, 'Team 2'))
  await sees(inside('ndWornPanel', 'Tidal claws'))
  await openDetails(SUNFIRE_MASK, 'Wear')
  await told('This creature’s level is too low')
  await tapOutside()
  // What another creature wears comes off that one.
  await openDetails(TIDAL_COLLAR, 'Take off')
  await seesNo(DETAILS)
  expect(asked('Card.MsgCardEquipReq').at(-1)).toMatchObject({ uid: creature(TIDEFIN).uid, index: 1, pos: 2 })
  expect(piece(TIDAL_CLAWS).owner).toBe(creature(SECOND_LEADER).uid)
})

test('an empty slot leads to the roster, and closing that leads back', async () => {
  await openGear('gear')
  await tap(inside(VIEW, 'Team 2'))
  await tap(slot(VIEW, 4))
  await sees('elves_system_backpack_sys')
  await seesNo(VIEW)
  await tap(inside('elves_system_backpack_sys', 'btnBack'))
  await sees(inside('ndWornPanel', 'Tidal claws'))
  expect(isLit(0)).toBe(true)
  await tap(inside(VIEW, 'btnBack'))
  await seesNo(VIEW)
  await sees('elves_system_sys')
})

test('opened from the roster it leads back there', async () => {
  await play('veteran')
  await open(21, { open: 2 })
  await tap('area0')
  await tap(inside('elves_system_backpack_sys', 'gear'))
  await sees(inside(VIEW, 'Blazefox+1'))
  await tap(inside(VIEW, 'btnBack'))
  await seesNo(VIEW)
  await sees('elves_system_backpack_sys')
})

test('opened by its way alone it shows the first creature, or one in no team, which wears nothing', async () => {
  await play('veteran')
  await open(49)
  await sees(inside(VIEW, 'Blazefox+1'))
  await tap(inside(VIEW, 'btnBack'))
  await open(49, { data: structuredClone(creature(IDLE)) })
  await openDetails(SUNFIRE_CLAWS, 'Wear')
  await told('It isn’t on a battle team')
  expect(isLit(BLAZEFOX)).toBe(false)
  await tapOutside()
  await tap(inside(VIEW, 'Team 2'))
  await tap(slot(VIEW, 5))
  await sees('elves_system_backpack_sys')
  await tap(inside('elves_system_backpack_sys', 'btnBack'))
  await sees(VIEW)
})

test('after a refusal the button still wears, and a refused lock swallows no push', async () => {
  await openGear('gear')
  await openDetails(TIDAL_COLLAR)
  spoil('Bag.MsgLockReq', 'refused')
  await tap('Lock')
  spoil('Card.MsgCardEquipReq', 'refused')
  await tap('Wear')
  give(player, SUNFIRE_CLAWS, 1)
  await tap('Wear')
  await told('Gear equipped')
  await seesNo(DETAILS)
  expect(piece(TIDAL_COLLAR).enter).toBe(true)
})

test('the catalogue shows each quality, and what the trainer’s rank still closes', async () => {
  await openGear('gear')
  await tap('Codex')
  await sees(inside('head', 'Tin collar'), 'No bonus stats')
  await tap('Rare')
  await tap(cell('kinds', 2))
  await told('Unlocks at trainer rank 3')
  await sees(inside('head', 'Tidal mask'), 'Random bonus stats: 2')
  expect([0, 1, 2].map((at) => count(inside(cell('kinds', at), 'closed')))).toEqual([0, 0, 1])
  await picture('catalogue')
})

test('a piece that nobody owns can only be looked at; one in the bag can’t be worn from there', async () => {
  await play('veteran')
  await showCells('common_itemicon_unit', [{ id: SUNFIRE_MASK, count: 1 }])
  await tap(cell('common_itemicon_unit', 0))
  await sees('Sunfire mask', 'Random bonus stats: 3')
  await picture('a reward')
  await tapOutside()
  await open(50, { data: { cfg: { id: SUNFIRE_MASK } }, type: 'bag' })
  await sees('Sunfire mask')
  await seesNo('Lock', 'Star up', 'Fuse', 'Reroll', 'Wear')
  await tapOutside()
  await open(50, { data: { cfg: piece(TIN_COLLAR) }, type: 'bag' })
  await tap('Reroll')
  await told('It has no bonus stats to reroll')
  await seesNo('Wear')
  await tap('Fuse')
  await sees('This piece can’t be fused')
  await seesNo('btnFuse')
})

test('an extra line is coloured by the fifths of its range', async () => {
  await play('new')
  const lines = [100, 199, 200, 599, 600].map((value) => gradedLine({ id: 8, type: 2, value, range: [] }))
  expect(lines.map(({ value, colorId }) => [value, colorId])).toEqual([
    ['1.00%', 9],
    ['1.99%', 9],
    ['2.00%', 1],
    ['5.99%', 4],
    ['6.00%', 5],
  ])
})

test('stars rise step by step up to the third', async () => {
  await openGear('gear')
  await openDetails(TWILIGHT_MASK, 'Star up')
  await sees('0 / 10')
  await picture('star up')
  await tap('btnRaise')
  await sees('A new star!')
  expect(texts('before')).toContain('+57')
  expect(texts(inside('elf_equipment_risingStarReward_pop', 'after'))).toContain('+75')
  await picture('a new star')
  await tap('A new star!')
  await tap('btnRaise')
  await sees('10 / 20')
  await seesNo('A new star!')
  for (const rises of [true, false, false, true]) {
    await tap('btnRaise')
    if (rises) await tap('A new star!')
  }
  await sees('0 / 30')
  await tap('btnRaise')
  await told('Already at max stars')
  expect(asked('Bag.MsgUpStarReq')).toHaveLength(6)
})

test('a fuse fails or brings a line, and luck stones are counted anew', async () => {
  await openGear('gear', (owner) => leave(owner, LUCK_STONE, 7))
  await openDetails(TWILIGHT_MASK, 'Fuse')
  expect(idsIn('materials')).toEqual([TWILIGHT_CLAWS, equipmentId(COLLAR, 4)])
  await tap('btnFuse')
  await told('Choose a piece to fuse in first')
  await picture('no material')

  await tap(cell('materials', 0))
  await addLuck(2)
  await sees('Chance: 60%')
  await picture('two luck stones')
  dice.load(0.99)
  await tap('btnFuse')
  await told('The fusion failed, and the material is gone')
  await sees('Held: Luck stone x 5', 'Chance: 0%')

  await tap(cell('materials', 0))
  await addLuck(8)
  await sees('Chance: 100%', 'Luck stone x 6')
  await tap('btnFuse')
  await told('Not enough Luck stone')
  await tap('ndLess')
  dice.load(0)
  await tap('btnFuse')
  await sees('Fused!')
  expect(count(inside('sheet', 'value'))).toBe(3)
  expect(held(player, LUCK_STONE)).toBe(0)
  await picture('fused')
})

test('the late answer to one fuse leaves the window of another piece as it is', async () => {
  await openGear('gear')
  await openDetails(TWILIGHT_MASK, 'Fuse')
  await tap(cell('materials', 0))
  slow(5)
  dice.load(0)
  await tap('btnFuse')
  for (const _ of [1, 2]) await tapOutside()
  await openDetails(SUNFIRE_MASK, 'Fuse')
  await tap(cell('materials', 0))
  await tap('Fused!')
  await sees(inside('target', 'Sunfire mask'))
  await tap('btnFuse')
  expect(asked('Bag.MsgMergeItemReq').at(-1)!.uid).toBe(piece(SUNFIRE_MASK).uid)
})

test('a wash keeps what is locked; only a kept roll counts', async () => {
  await openGear('gear')
  await openDetails(SUNFIRE_MASK, 'Reroll')
  const before = structuredClone(piece(SUNFIRE_MASK).equipdata)
  for (const line of [2, 0, 1]) await tap(cell('lines', line))
  await sees(inside('itemPrice', '30/4'))
  await picture('two lines locked')
  spoil('Bag.MsgPracticeReq', 'refused')
  await tap('btnItem')
  await tap('btnItem')
  await sees('New roll')
  await picture('a roll')
  await tapOutside()
  await seesNo(inside('elf_equipment_clearOver_pop', 'ndCloseBtn'))
  await tap('Drop it')
  expect(piece(SUNFIRE_MASK).equipdata).toEqual(before)
  expect(held(player, POLISH)).toBe(26)

  await tap('btnMoney')
  const rolled = texts(inside('elf_equipment_clearOver_pop', inside('after', 'tiles')))
  spoil('Bag.MsgPracticeSaveReq', 'lost')
  await tap('Keep it')
  await reconnect()
  await tap('Keep it')
  await seesNo('New roll')
  const after = piece(SUNFIRE_MASK).equipdata
  expect([after[0], after[2]]).toEqual([before[0], before[2]])
  expect(after[1]).not.toEqual(before[1])
  expect(texts(cell('lines', 1))).toContain(`${rolled[2]}:`)
  expect(asked('Bag.MsgPracticeReq').at(-1)).toMatchObject({ lock: [3, 1], useItem: false })
})

test('the window of a wash stays until the roll that was paid for has come', async () => {
  await openGear('gear')
  await openDetails(SUNFIRE_MASK, 'Reroll')
  slow(5)
  await tap('btnItem')
  await tapOutside()
  await seconds(8)
  await tap('Keep it')
  await seconds(8)
  await seesNo('New roll')
  expect(asked('Bag.MsgPracticeSaveReq')).toHaveLength(1)
})

test('a paid roll whose answer was lost comes after the login, and a dropped one only once', async () => {
  await openGear('gear')
  await openDetails(SUNFIRE_MASK, 'Reroll')
  const before = held(player, POLISH)
  spoil('Bag.MsgPracticeReq', 'unanswered')
  await tap('btnItem')
  await reconnect()
  await sees('New roll')
  expect(held(player, POLISH)).toBe(before - 1)
  await tap('Drop it')
  await reconnect()
  await seesNo('New roll')
  spoil('Bag.MsgPracticeReq', 'lost')
  await tap('btnItem')
  await reconnect()
  await told(/^No answer came/)
  await seesNo('New roll')
  await tap('btnItem')
  spoil('Bag.MsgPracticeSaveReq', 'unanswered')
  await tap('Keep it')
  await reconnect()
  await seesNo('New roll')
  expect(held(player, POLISH)).toBe(before - 2)
})

test('a dropped roll does not come back after a reload and a broken line', async () => {
  await openGear('gear')
  await openDetails(SUNFIRE_MASK, 'Reroll')
  await tap('btnItem')
  await tap('Drop it')
  await relogin()
  for (const door of ['Creatures', 'tab0', 'gear']) await tap(door)
  await openDetails(SUNFIRE_MASK, 'Reroll')
  await reconnect()
  await seesNo('New roll')
  spoil('Bag.MsgPracticeReq', 'unanswered')
  await tap('btnItem')
  await reconnect()
  await sees('New roll')
})

test('a roll that the player has not decided on is there again after a reload', async () => {
  await openGear('gear')
  await openDetails(SUNFIRE_MASK, 'Reroll')
  await tap('btnItem')
  await sees('New roll')
  await relogin()
  for (const door of ['Creatures', 'tab0', 'gear']) await tap(door)
  await openDetails(SUNFIRE_MASK, 'Reroll')
  const { newList } = heard('Bag.MsgPracticeRsp').at(-1)!
  await tap('Keep it')
  expect(piece(SUNFIRE_MASK).equipdata).toMatchObject(newList!)
})

test('a wash that has rolled nothing leaves its window free', async () => {
  await openGear('gear')
  await openDetails(SUNFIRE_MASK, 'Reroll')
  spoil('Bag.MsgPracticeReq', 'lost')
  await tap('btnItem')
  const { uid } = piece(SUNFIRE_MASK)
  player.send('Bag.MsgPracticeRsp', { bagType: 2, uid, oldList: [], newList: [] })
  await seconds(1)
  await tapOutside()
  await seesNo('btnItem')
})

test('a piece that was tapped out survives, whatever is pushed meanwhile', async () => {
  await openGear('gear')
  await openDetails(MOSSY_COLLAR, 'Lock')
  await tapOutside()
  await tap('Salvage')
  expect(idsIn('chosen')).toHaveLength(7)
  await tap('Keep Legendary gear')
  expect(idsIn('chosen')).toHaveLength(9)
  await tap('Keep Legendary gear')
  await tapItem('chosen', TWILIGHT_MASK)
  await picture('decompose')
  give(player, TIDAL_COLLAR, 1)
  reward(player, rewards([COINS, 1]))
  await seconds(3)
  const scrap = held(player, SCRAP)
  await tap('btnDecompose')
  await sees('Nothing to salvage', `Gear scrap : ${held(player, SCRAP)}`)
  expect(held(player, SCRAP)).toBeGreaterThan(scrap)
  await picture('decomposed')
  await tapOutside()
  expect(idsIn('pieces')).toEqual([
    TIDAL_CLAWS,
    SUNFIRE_MASK,
    SUNFIRE_CLAWS,
    TWILIGHT_MASK,
    TIDAL_COLLAR,
    MOSSY_COLLAR,
  ])
})

test('a decompose of nothing waits for nothing; one under way is not asked for again after other news', async () => {
  const SELL = 'Bag.MsgSellReq'
  await openGear('gear')
  await tap('Salvage')
  for (let left = entries('chosen'); left > 0; left--) await tap(cell('chosen', 0))
  spoil(SELL, 'lost')
  await tap('btnDecompose')
  await tap('Select all')
  spoil(SELL, 'late')
  await tap('btnDecompose')
  const sold = asked(SELL).map(({ uidList }) => uidList.length)
  give(player, TIDAL_COLLAR, 1)
  reward(player, rewards([COINS, 1]))
  await seconds(1)
  await tap('btnDecompose')
  await answer()
  await sees('Nothing to salvage')
  expect([sold, asked(SELL).length]).toEqual([[0, 8], 2])
})

test('other news of the bag free no button whose second tap would undo the first', async () => {
  await openGear('gear')
  await openDetails(TIDAL_COLLAR, 'Wear')
  await sees('Take off')
  slow(5)
  give(player, LUCK_STONE, 1)
  await seconds(2)
  await tap('Take off')
  await seconds(4)
  await tap('Take off')
  await seconds(6)
  expect(piece(TIDAL_COLLAR).enter).toBeFalsy()
})

test('the answer to its lock does not let a piece be put on twice', async () => {
  await openGear('gear')
  await openDetails(TIDAL_COLLAR)
  slow(5)
  await tap(inside(DETAILS, 'Lock'))
  await seconds(2)
  for (const _ of [1, 2]) {
    await tap(inside(DETAILS, 'Wear'))
    await seconds(4)
  }
  await seconds(4)
  expect(piece(TIDAL_COLLAR)).toMatchObject({ lock: 1, enter: true })
})

test('on a slow line a window that is opened anew undoes nothing before the answer, and may after it', async () => {
  await openGear('gear')
  slow(5)
  for (const _ of [1, 2]) {
    await openDetails(TIDAL_COLLAR)
    await tap('Wear')
    await seconds(1)
    await tapOutside()
  }
  await seconds(5)
  expect(piece(TIDAL_COLLAR).enter).toBe(true)
  await openDetails(TIDAL_COLLAR, 'Take off')
  await seconds(6)
  expect(piece(TIDAL_COLLAR).enter).toBeFalsy()
})

test('no more lines are locked than the reroll has prices', async () => {
  await openGear('gear')
  for (const [row, id] of [
    [12, LUCK_STONE],
    [13, DIAMONDS],
  ] as const)
    serve([Config('consume')![row]!], { consumeDefs: [rewards([id, 1]), rewards([id, 2])] })
  await tapItem('pieces', equipmentId(CLAWS, 5))
  await tap('Reroll')
  for (const line of [0, 1]) await tap(cell('lines', line))
  await seesNo(/Free/)
  await tap('btnMoney')
  expect(asked('Bag.MsgPracticeReq').map(({ lock }) => lock)).toEqual([[1]])
})
