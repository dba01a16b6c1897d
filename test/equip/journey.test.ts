import { expect, test } from 'vitest'
import { dice } from '../../sandbox/dice'
import { addPiece, QUENCHING_OIL, SUNSTEEL, WHETSTONE } from '../../sandbox/features/equip/pieces'
import { slotsOf, wornBy } from '../../sandbox/features/equip/worn'
import { itemsOf } from '../../sandbox/features/item/bag'
import { changeRole, roleOf } from '../../sandbox/features/role/role'
import type { Player } from '../../sandbox/player'
import { COINS, DIAMONDS } from '../../sandbox/rewards'
import { common_item_unit } from '../../src/view/item/common_item_unit'
import { atTheBag, has, spent, stock, tapItem } from '../bag/trainer'
import {
  answer,
  asked,
  cell,
  command,
  entries,
  inside,
  nodeOf,
  open,
  picture,
  play,
  player,
  reconnect,
  seconds,
  sees,
  seesNo,
  show,
  slow,
  spoil,
  tap,
  tapOutside,
  texts,
  told,
  views,
} from '../play'

const STRENGTHEN = 'Equip.MsgStrengEquipLvReq'
const [CLOAK, LANTERN, VANE] = [8302, 8401, 8402]

const levels = () => slotsOf(player).map(({ value }) => value)
const worn = () => wornBy(player).map(({ id }) => id)
const setLevels = (player: Player, ...values: number[]) => {
  for (const [at, slot] of slotsOf(player).entries()) slot.value = values[at] ?? values[0]!
}
const close = (view: string) => tap(inside(view, 'ndCloseBtn'))

test('a piece is put on: slot and power follow, and the old one is back in the bag', async () => {
  await atTheBag([CLOAK, 8102, 8301, WHETSTONE])
  await picture('the bag')
  const { power } = roleOf(player)
  await tapItem(CLOAK)
  await picture('a spare piece')
  await tap('Equip')
  await sees(inside('ndEquip2', 'Lv.41'))
  expect(roleOf(player).power).toBeGreaterThan(power)
  await tapItem(8202)
  await sees('Ranger’s cloak')
  await seesNo(/^\(\+/)
  await tapOutside()
  await tap('ndEquip2')
  await sees('+49', '(+15)')
  await seesNo('Advance')
})

test('a piece among rewards has no buttons', async () => {
  await play('new')
  await open(8, { showUnderBtn: true, item: { id: CLOAK, count: 1 }, outside: true })
  await sees(/^Trainer gear/)
  await seesNo('Equip', 'Get more', 'Enhance')
  await picture('a piece among rewards')
})

test('of three offers two are put on and one is passed over', async () => {
  await play('new', { prepare: (player) => [8202, 8203, 8204].map((id) => addPiece(player, id)) })
  const pieces = itemsOf(player).filter(({ id }) => id > 8200 && id < 8300)
  await show(
    'item_getEquip_pop',
    pieces.map((item) => ({ item, count: 'Lv.21', showUp: true })),
  )
  await picture('an offer')
  await tap('Equip')
  await close('item_getEquip_pop')
  await tap('Equip', { times: 2 })
  await seconds(0.6)
  expect([worn(), asked('Equip.MsgRequestEquipReq').length, views()]).toEqual([[8202, 8204], 2, []])
  await show('get_smelt_pop', { item: pieces[1]! })
  await tap('Equip')
  expect([worn().length, views()]).toEqual([3, ['get_smelt_pop']])
})

test('a slot is strengthened with stones, then with diamonds for what is short', async () => {
  await atTheBag([], (player) => stock(player, WHETSTONE, 4))
  await tap('ndEquip6')
  await tap('Enhance')
  await picture('one slot')
  spoil(STRENGTHEN, 'late')
  await tap('btnPay', { times: 2 })
  await answer()
  expect([levels()[5], has(WHETSTONE)]).toEqual([15, 1])
  // The step from 14 took three stones, the next one takes four.
  expect(await spent()).toMatch(/Whetstone\D*3\b/)
  await tap('btnPay')
  await told('Not enough Whetstone')
  const diamonds = has(DIAMONDS)
  await sees(inside('ndPrice', '15'))
  await tap('makeUp')
  await tap('btnPay')
  expect([levels()[5], has(WHETSTONE), diamonds - has(DIAMONDS)]).toEqual([16, 0, 15])
})

test('coins that fall short are bought whole, and the trainer’s level is the limit', async () => {
  await atTheBag([WHETSTONE], (player) => {
    setLevels(player, 41)
    changeRole(player, { coin: 8000 })
  })
  const diamonds = has(DIAMONDS)
  await tap('ndEquip1')
  await tap('Enhance')
  await tap('makeUp')
  await sees(inside('ndPrice', '20'))
  await tap('btnPay')
  expect([levels()[0], has(COINS), diamonds - has(DIAMONDS)]).toEqual([42, 8000, 20])
  await tap('btnPay')
  await told('Your gear is as strong as your level allows')
  expect(asked(STRENGTHEN)).toHaveLength(1)
})

test('the weakest slots grow by the bag’s button, and for diamonds by its window', async () => {
  await atTheBag([], (player) => stock(player, WHETSTONE, 7))
  spoil(STRENGTHEN, 'refused')
  await tap('Enhance all')
  await reconnect()
  expect(await spent()).toBe('')
  await tap('Enhance all')
  expect(levels()).toEqual([20, 15, 13, 13, 15, 14])
  const diamonds = has(DIAMONDS)
  await tap('Enhance all')
  await sees(inside('btnPay', '25'))
  await picture('all slots')
  await tap('btnPay')
  expect([levels(), diamonds - has(DIAMONDS)]).toEqual([[20, 15, 14, 14, 15, 14], 25])
})

test.each([
  [
    [30, 27, 45, 45, 45, 45],
    ['Mastery 2', 'Mastery 3'],
  ],
  [
    [20, 20, 20, 20, 20, 150],
    ['Mastery 2', 'Mastery 3'],
  ],
  [[150], ['Mastery 15']],
])('with slots at %j the master shows %j', async (at, tiers) => {
  await atTheBag([], (player) => setLevels(player, ...at))
  await tap('Mastery')
  await picture('the master')
  expect(texts('equip_master_pop').filter((words) => /^Mastery \d/.test(words))).toEqual(tiers)
})

test('a trainer who wears nothing has no tier, and nothing to smelt but his lantern', async () => {
  await play('new')
  await open(13)
  await sees('Mastery 0', 'Not equipped', '0/0')
  await picture('no tier')
  await open(14)
  await tap(cell('pieces', 0))
  await picture('nothing to melt')
  await tap('Melt')
  await told('There’s nothing to melt')
  await tap('Forge')
  await tap('btnBuild')
  await told('Not enough forge points')
})

test('who taps on through the gains of a fire melts no piece that was spared', async () => {
  await atTheBag([8102, 8103, 8204])
  await tap('Melt')
  await tapItem(8204, 'pieces')
  await tap(inside('item_smelt_pop', 'Melt'), { times: 10, apart: 0.7 })
  expect(asked('Equip.MsgEquipSmeltReq')).toHaveLength(1)
  await told('Not so fast')
})

test('smelting spares a piece that was tapped out, heeds no tap while it burns, and offers its gains', async () => {
  await atTheBag([1110904, 8102, 8103, 8204, 8301])
  await tap('Melt')
  await tapItem(8204, 'pieces')
  player.send('Bag.MsgMapBagItemDataUpdate', { list: [] })
  await picture('the smeltery')
  dice.load(0.5)
  await tap(inside('item_smelt_pop', 'Melt'))
  await tapItem(8102, 'pieces')
  await tap('onlyPlain')
  expect(entries('pieces')).toBe(3)
  await told('Forge points +50')
  await sees('Quenching oil', 'X3')
  await picture('left by the fire')
  await tap('OK')
  await sees('Better gear!', 'Starlit boots')
  await tap('Equip')
  await seesNo('Better gear!')
  expect(worn()).toContain(8304)
  expect(itemsOf(player).flatMap(({ id, enter }) => (enter ? [] : id))).toEqual([
    8204,
    8204,
    8301,
    QUENCHING_OIL,
  ])
  expect(entries('pieces')).toBe(2)
  await tap('onlyPlain')
  expect(entries('pieces')).toBe(3)
})

test('an offer is built; renewals are free without diamonds, then cost some', async () => {
  await atTheBag([], (player) => changeRole(player, { gold: 0 }))
  await tap('Melt')
  await tap('Forge')
  await sees('Starlit charm', '1500 / 410')
  await picture('the forge')
  await tap('btnBuild')
  await told('Forged! It’s in your bag')
  await tap('Equip')
  await seesNo('Better gear!')
  expect(worn()).toContain(8305)
  await tap('btnRenew')
  await tap('btnRenew')
  await sees(inside('btnRenew', '20'))
  await command('additem 1 25')
  await tap('btnRenew')
  await tap('btnRenew')
  expect([has(DIAMONDS), asked('Equip.MsgMakeEquipReq').length]).toEqual([5, 4])
  await sees('$5')
})

test('the late answer to one advance leaves the window of another piece open', async () => {
  await atTheBag([SUNSTEEL], (owner) => void addPiece(owner, VANE))
  await tapItem(VANE)
  await tap('Equip')
  await sees(inside('ndEquip2', 'Lv.60'))
  slow(5)
  for (const target of ['ndEquip1', 'Advance', 'btnPay']) await tap(target)
  for (const _ of [1, 2]) await tapOutside()
  for (const target of ['ndEquip2', 'Advance']) await tap(target)
  await sees('Advanced!', 'equip_advanced_pop')
})

test('a worn orange piece advances once, and glows', async () => {
  await atTheBag([SUNSTEEL])
  await tap('ndEquip1')
  await picture('a worn piece')
  await tap('Advance')
  await sees('+350', '+100', '(+20)')
  await picture('before the advance')
  await tap('btnPay')
  await sees('Advanced!', inside('equip_upSuccess_pop', '+120'))
  await picture('advanced')
  await tapOutside()
  await sees('Completed', '+350', '+120')
  expect(has(SUNSTEEL)).toBe(3)
  expect(nodeOf('ndEquip1').getComponent(common_item_unit)?._data).toMatchObject({
    item: { id: LANTERN },
    upAni: true,
  })
})

test('a wash leaves locked lines alone; one roll is kept and another dropped', async () => {
  await atTheBag([QUENCHING_OIL])
  const lantern = wornBy(player).find(({ id }) => id === LANTERN)!
  const [first, coins] = [structuredClone(lantern.equipdata), has(COINS)]
  await tap('ndEquip1')
  await tap('Reroll')
  await sees(inside('equip_clean_pop', `${levels()[0]}`))
  for (const line of [2, 0, 1, 3, 1]) await tap(cell('lines', line))
  await picture('two lines locked')
  spoil('Bag.MsgPracticeReq', 'refused')
  await tap('btnItem')
  await tap('btnItem')
  await picture('a new roll')
  await tap('Keep it')
  const kept = structuredClone(lantern.equipdata)
  expect([kept[0], kept[2], has(QUENCHING_OIL)]).toEqual([first[0], first[2], 26])
  expect(kept).not.toEqual(first)
  await tap('btnMoney')
  await tap('Drop it')
  expect([lantern.equipdata, coins - has(COINS)]).toEqual([kept, 40_000])
  await close('equip_clean_pop')
  for (const { value } of kept) await sees(inside('extra', `+${value}`))
})

test('without coins a wash leads to the recharge shop', async () => {
  await atTheBag([], (player) => changeRole(player, { coin: 0 }))
  await tap('ndEquip2')
  await tap('Reroll')
  await tap('btnMoney')
  await tap('Go')
  await sees('$5')
  expect([asked('Bag.MsgPracticeReq'), views().includes('equip_clean_pop')]).toEqual([[], false])
})

test('coins that come while the bag is open mark what can be enhanced', async () => {
  await atTheBag([WHETSTONE], (player) => changeRole(player, { coin: 0 }))
  await seesNo('spRedTips', inside('ndEquip1', 'ndUp'))
  await command('additem 2 900000')
  await sees('spRedTips', inside('ndEquip1', 'ndUp'))
})

test('where the table ends, no further step is offered to higher trainers', async () => {
  await atTheBag([], (player) => {
    setLevels(player, 150)
    changeRole(player, { lv: 151 })
  })
  await tap('Enhance all')
  await told('All your gear is fully enhanced')
  await open(7)
  await seesNo(inside('btnPay', /Free/))
  await tap('btnPay')
  expect(asked(STRENGTHEN)).toEqual([])
})
