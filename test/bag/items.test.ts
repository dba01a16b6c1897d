import { expect, test, vi } from 'vitest'
import { blank } from '../../sandbox/blank'
import { DAY, now } from '../../sandbox/clock'
import { SPLINTER, TIMBER, WHISTLE } from '../../sandbox/features/bag/trinkets'
import { PET_TOY } from '../../sandbox/features/breeding/house'
import { creaturesOf } from '../../sandbox/features/elves/roster'
import { bags, itemsOf, limitStacks } from '../../sandbox/features/item/bag'
import { give } from '../../sandbox/features/item/goods'
import { COINS, CREATURE_EXPERIENCE, DIAMONDS, rewards } from '../../sandbox/rewards'
import { tables } from '../../sandbox/tables'
import { Config } from '../../src/tables'
import {
  answer,
  answerFirst,
  asked,
  cell,
  closeAll,
  command,
  count,
  forget,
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
  skip,
  slow,
  spoil,
  tap,
  tapOutside,
  tips,
  told,
  views,
} from '../play'
import { serve } from '../served'
import { atTheBag, counted, has, spent, tapItem } from './trainer'

const USE = 'Bag.MsgUseMapBagItemReq'
const [HOME_COINS, TONIC, CHEST, GIFT_BOX, RANK_CORE] = [8, 6051, 6061, 6063, 6036]
const [WHETSTONE, POUCH] = [6022, 6081]
const [VOUCHER, OLD_VOUCHER] = [1110802, 1110803]

test('a page is bought; an item is used once, ten times, sold, and used up', async () => {
  await atTheBag([TIMBER])
  await scrollTo(cell('svPages', 15))
  await tap(cell('svPages', 15))
  await tap('OK')
  await sees(/\/320$/)
  const [coins, homeCoins] = [has(COINS), has(HOME_COINS)]
  await tapItem(TIMBER)
  await picture('an item')
  spoil(USE, 'late')
  await tap('Use', { times: 2 })
  await answer()
  await sees('X29')
  await tapItem(TIMBER)
  await tap('Use 10')
  await tapItem(TIMBER)
  await tap('Sell')
  await tap('ndAdd')
  await tap('ndAdd')
  await sees('600')
  await picture('selling')
  await tap(inside('item_sell_pop', 'btnSell'))
  await sees('X16')
  await tapItem(TIMBER)
  await tap('Use all')
  expect([counted(TIMBER), has(COINS) - coins, has(HOME_COINS) - homeCoins]).toEqual([0, 600, 27 * 50])
})

test('tonics become experience for the creatures', async () => {
  await atTheBag([TONIC])
  const [tonics, before] = [has(TONIC), has(CREATURE_EXPERIENCE)]
  await tapItem(TONIC)
  await picture('a tonic')
  await tap('Use 10')
  await tapItem(TONIC)
  await tap('Use all')
  expect([has(CREATURE_EXPERIENCE) - before, counted(TONIC)]).toEqual([100 * tonics, 0])
})

test('a summon shows what it can call, and then what came', async () => {
  await atTheBag([WHISTLE])
  const before = creaturesOf(player).length
  await tapItem(WHISTLE)
  await tap('Preview')
  expect(count('common_sumPreview_unit')).toBe(4)
  await tapOutside()
  await tap('Summon')
  await sees('A new friend!')
  expect([creaturesOf(player).length - before, counted(WHISTLE)]).toEqual([1, 4])
})

test('of an item with several stacks more than one holds is used, summoned and chosen from', async () => {
  await atTheBag([TIMBER, WHISTLE, GIFT_BOX], (vera) => {
    give(vera, GIFT_BOX, 4)
    limitStacks(vera, 6)
  })
  const before = { kits: has(TIMBER), notes: has(WHISTLE), cores: has(RANK_CORE) }
  await tapItem(TIMBER)
  await tap('Use 10')
  await tapItem(GIFT_BOX)
  await tap('Breaker core')
  await tap('Use all')
  await tapItem(WHISTLE)
  await tap('Summon')
  await sees('A new friend!')
  expect([before.kits - has(TIMBER), before.notes - has(WHISTLE), has(GIFT_BOX)]).toEqual([10, 10, 0])
  expect(has(RANK_CORE) - before.cores).toBe(7 * 5)
  expect(asked(USE).map(({ list }) => list.map(({ count }) => count))).toEqual([
    [6, 4],
    [6, 1],
    [6, 4],
  ])
})

test('stacks that end on different days are used as one, but none that has ended', async () => {
  await atTheBag([WHISTLE, GIFT_BOX], (vera) => {
    const [entry] = itemsOf(vera).filter(({ id }) => id === WHISTLE)
    bags.mapBag.take(vera, entry!, entry!.count - 4)
    bags.mapBag.add(vera, { id: WHISTLE, count: 5, expire: now() - DAY })
    bags.mapBag.add(vera, { id: WHISTLE, count: 7, expire: now() + DAY })
    bags.mapBag.add(vera, { id: GIFT_BOX, count: 5, expire: now() - DAY })
  })
  const boxes = has(GIFT_BOX)
  await tapItem(GIFT_BOX)
  await tap('Breaker core')
  await tap('Use all')
  await tapOutside()
  expect([boxes > 5, has(GIFT_BOX)]).toEqual([true, 5])
  forget()
  await tapItem(WHISTLE)
  await tap('Summon')
  await sees('A new friend!')
  expect(asked(USE).map(({ list }) => list.map(({ count }) => count))).toEqual([[4, 6]])
})

test('on a slow line the answer to a box does not hide whom a whistle has brought', async () => {
  await atTheBag([WHISTLE, GIFT_BOX])
  slow(4)
  await tapItem(GIFT_BOX)
  await tap('Breaker core')
  await tap('Use')
  await tapOutside()
  await seconds(1)
  await tapItem(WHISTLE)
  await tap('Summon')
  await sees('A new friend!')
})

test('toys lift the mood as far as it goes, and a refused one never does', async () => {
  await atTheBag([PET_TOY])
  // While an answer is due, nobody knows what was refused.
  spoil('PetHouse.MsgPetHouseDataReq', 'late')
  await tapItem(PET_TOY)
  spoil(USE, 'refused')
  await tap('Use')
  await command('additem 6051 1')
  await seesNo(/Mood/)
  await answer()
  await tap('Use all')
  await sees(/Mood/)
  expect(counted(PET_TOY)).toBe(4)
  await tapItem(PET_TOY)
  await tap('Use')
  await told('Your pets couldn’t be happier')
})

test('toys lift the mood, though the bag tells of them after the answer', async () => {
  await atTheBag([PET_TOY])
  answerFirst()
  await tapItem(PET_TOY)
  await tap('Use')
  await sees(/Mood/)
  expect(views()).not.toContain('item_detail_pop')
})

test('from a currency strip the bag’s entry is used; without one nothing is sent', async () => {
  await atTheBag([TIMBER])
  await open(9, { item: { id: TIMBER, count: 0 }, isBag: true })
  await tap('Use all')
  expect(has(TIMBER)).toBe(0)
  expect(await spent()).toMatch(/30/)
  await seconds(5)
  await open(9, { item: { id: TIMBER, count: 0 }, isBag: true })
  await tap('Use')
  expect([asked(USE).length, await spent()]).toEqual([1, ''])
})

test('what is used again from a new window before the answer is refused aloud, and spent once', async () => {
  await atTheBag([TIMBER])
  spoil(USE, 'late')
  await tapItem(TIMBER)
  await tap('Use')
  expect(await spent()).toMatch(/X1$/)
  await tap('ndCloseBtn')
  await tapItem(TIMBER)
  await tap('Use')
  await told('Not so fast')
  expect(await spent()).toBe('')
  await answer()
  expect([has(TIMBER), views().includes('item_detail_pop')]).toEqual([29, false])
})

test('who summons again from a new window before the answer is refused aloud', async () => {
  await atTheBag([WHISTLE])
  spoil(USE, 'late')
  for (const _ of [0, 1]) {
    await tapItem(WHISTLE)
    await tap('Summon')
    await tap('ndCloseBtn')
  }
  await told('Not so fast')
  expect(asked(USE)).toHaveLength(1)
})

test('a choice box gives what was chosen, one and then all', async () => {
  await atTheBag([GIFT_BOX])
  await tapItem(GIFT_BOX)
  await tap('Use')
  await told('Choose a gift first')
  await tap('Breaker core')
  await picture('a choice')
  spoil(USE, 'unanswered')
  await tap('Use')
  await reconnect()
  await sees('You have 2')
  await tap('Use all')
  expect([has(RANK_CORE), views().includes('item_choice_sys')]).toEqual([15, false])
  await closeAll()
  await open(11, { item: { id: GIFT_BOX } })
  await seesNo('Use')
})

test('pieces are put together, also from a mere cell and after the bag has changed', async () => {
  await atTheBag([SPLINTER])
  await tapItem(SPLINTER)
  for (let taps = 0; taps < 3; taps++) await tap('ndAdd')
  await tap('btnCraft')
  await told('Not enough Chest splinter')
  await show('item_fuse_pop', { item: { id: SPLINTER, count: 1 } })
  await command('additem 6051 1')
  await tap('ndMax')
  await sees('35/30', 'Craft up to 3')
  await picture('pieces')
  await tap('btnCraft')
  expect([has(SPLINTER), has(CHEST)]).toEqual([5, 3])
})

test('pieces are put together whichever of their stacks is used up', async () => {
  await atTheBag([SPLINTER])
  limitStacks(player, 20)
  for (const stack of itemsOf(player).filter(({ id }) => id === SPLINTER)) {
    await show('item_fuse_pop', { item: { ...stack } })
    await tap('btnCraft')
    await seconds(1)
    await seesNo('btnCraft')
  }
  expect(has(CHEST)).toBe(2)
})

test.each([
  ['Bag.MsgComposeReq', SPLINTER, ['btnCraft']],
  ['Bag.MsgSellReq', TIMBER, ['Sell', 'btnSell']],
] as const)('%s is not repeated while its answer is late', async (request, item, buttons) => {
  await atTheBag([item])
  spoil(request, 'late')
  await tapItem(item)
  for (const button of buttons) await tap(button)
  await tap(buttons.at(-1)!)
  await answer()
  await seesNo(buttons.at(-1)!)
  expect(asked(request)).toHaveLength(1)
})

test('a sale ends with its payment, though more of the same has come meanwhile', async () => {
  await atTheBag([TIMBER])
  spoil('Bag.MsgSellReq', 'late')
  await tapItem(TIMBER)
  for (const button of ['Sell', 'btnSell']) await tap(button)
  give(player, TIMBER, 5)
  await seconds(1)
  await sees('btnSell')
  await answer()
  await seesNo('btnSell')
})

test('a voucher that is tapped before its answers are there is used once they come', async () => {
  await atTheBag([VOUCHER])
  const diamonds = has(DIAMONDS)
  slow(4)
  await tapItem(VOUCHER)
  await tap('Use', { times: 2, apart: 2 })
  await seconds(9)
  expect([has(DIAMONDS) - diamonds, tips().filter((tip) => tip.startsWith('Buy'))]).toEqual([60, []])
})

test('a voucher is used once for today’s recharge, and sold when it has ended', async () => {
  await atTheBag([VOUCHER, OLD_VOUCHER])
  const [diamonds, coins] = [has(DIAMONDS), has(COINS)]
  await tapItem(VOUCHER)
  await picture('a voucher')
  await tap('Use')
  await tapItem(OLD_VOUCHER)
  await sees('Expired')
  await picture('an old voucher')
  await tap('Sell')
  expect([has(DIAMONDS) - diamonds, has(COINS) - coins, has(OLD_VOUCHER)]).toEqual([60, 3000, 0])
  await tapItem(VOUCHER)
  await tap('Use')
  await told('Buy the matching pack today to use this')
  await skip(3 * DAY)
  await sees('Expired', 'Sell')
})

test('an exchange counts what the bag holds, though the server tells of it after its answer', async () => {
  await play('veteran', { prepare: (trainer) => trainer.quietly(() => give(trainer, POUCH, 20)) })
  await show('common_exchange_pop', { id: WHETSTONE, count: counted(WHETSTONE) + 10 })
  spoil('Bag.MsgUseMapBagItemReq', 'lost')
  await tap('Use')
  player.send('Bag.MsgUseMapBagItemRsp', { result: true, list: [] })
  await seconds(1)
  give(player, WHETSTONE, 12)
  await seconds(1)
  await tap('Use')
  expect(asked('Bag.MsgUseMapBagItemReq').map(({ list }) => list[0]!.count)).toEqual([4, 1])
})

test('who closes the window too soon sees whom a whistle has brought', async () => {
  await atTheBag([WHISTLE])
  slow(2)
  await tapItem(WHISTLE)
  await tap('Summon')
  await tap('ndCloseBtn')
  await sees('A new friend!')
})

test('a summon that brings no creature shows what has come, too', async () => {
  await atTheBag([WHISTLE])
  serve([Config('reward')![WHISTLE]!, tables.reward[WHISTLE]!], { rewardDefs: rewards([TONIC, 5]) })
  await tapItem(WHISTLE)
  await tap('Summon')
  await sees('Rewards!', 'Small tonic')
})

test('who has summoned is told when the line breaks over it, also after closing the window', async () => {
  await atTheBag([WHISTLE], (vera) => give(vera, WHISTLE, 20))
  for (const closes of [true, false]) {
    await tapItem(WHISTLE)
    spoil(USE, 'unanswered')
    await tap('Summon')
    if (closes) await tap('ndCloseBtn')
    await reconnect()
    await told(/^No answer came/)
    forget()
  }
  await tapItem(WHISTLE)
  await tap('Summon')
  await sees('A new friend!')
})

test.each(['an error', 'its answer'])(
  'a summon that %s refused shows nobody whom another item brings',
  async (how) => {
    await atTheBag([WHISTLE])
    await tapItem(WHISTLE)
    spoil(USE, how === 'an error' ? 'refused' : 'lost')
    await tap('Summon')
    if (how === 'its answer') player.send('Bag.MsgUseMapBagItemRsp', { result: false, list: [] })
    await seconds(1)
    const list = [{ ...blank('BaseType.BagData'), id: 1011, count: 1 }]
    player.send('Bag.MsgUseMapBagItemRsp', { result: true, list })
    await seconds(1)
    expect(views()).not.toContain('common_reward_sys')
  },
)

test('a summon is over once the bag tells of its price, though the answer names nobody', async () => {
  await atTheBag([WHISTLE])
  const { send } = player
  vi.spyOn(player, 'send').mockImplementation((name, content) => {
    send.call(player, name, name === 'Bag.MsgUseMapBagItemRsp' ? { ...content, list: [] } : content)
  })
  for (const order of ['news first', 'answer first']) {
    if (order === 'answer first') answerFirst()
    give(player, WHISTLE, 10)
    await tapItem(WHISTLE)
    await tap('Summon')
    await seconds(1)
    await seesNo('item_detail_pop')
  }
})
