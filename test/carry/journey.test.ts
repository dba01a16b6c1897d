import { expect, onTestFinished, test, vi } from 'vitest'
import { CLASP, treasure, WAX } from '../../sandbox/features/carry/kinds'
import { creaturesOf, dismiss } from '../../sandbox/features/elves/roster'
import { bags } from '../../sandbox/features/item/bag'
import { give } from '../../sandbox/features/item/goods'
import { fragmentOf } from '../../sandbox/features/zuvodex/fragments'
import { Config } from '../../src/tables'
import { carryOn_fuse_item_unit } from '../../src/view/carry/carryOn_fuse_item_unit'
import { withhold } from '../elves/steps'
import { held, mine } from '../elves/veteran'
import {
  answer,
  answerFirst,
  asked,
  cell,
  closeAll,
  command,
  count,
  entries,
  heard,
  inside,
  nodeOf,
  nth,
  open,
  picture,
  play,
  player,
  reconnect,
  scrollTo,
  seconds,
  sees,
  seesNo,
  slow,
  spoil,
  tap,
  tapOutside,
  told,
  until,
  views,
} from '../play'
import { serve } from '../served'

const [LAMPFOX, BLAZEFOX, BOULDERON, UMBRELLE] = [1012, 1013, 1053, 1121]
const inBag = (name: string) => nth(inside('bag', name), 0)
const spare = () => bags.carryBag.of(player).filter(({ enter }) => !enter).length

async function openFor(species: number) {
  await play('veteran')
  await open(69, { data: mine(species) })
  await sees('Amber apple')
}

/** Who carries an item stands in the creature's record, too. */
function leaveOutCarriers() {
  const { send } = player
  const sending = vi.spyOn(player, 'send').mockImplementation((name, content) => {
    send.call(
      player,
      name,
      JSON.parse(JSON.stringify(content, (key, value) => (key === 'owner' ? undefined : value))),
    )
  })
  onTestFinished(() => sending.mockRestore())
}

async function carry(name: string) {
  await tap(inBag(name))
  await tap('Carry')
}

test('items land one by one, open the next slots, and raise the power', async () => {
  await play('veteran')
  await open(21)
  await tap('Held')
  await sees('Locked 0 / 0', 'Amber apple')
  const { power } = mine(BLAZEFOX)
  await picture('empty')
  await tap(inBag('Amber apple'))
  await picture('an item')
  await tap('Carry')
  await seesNo('Amber apple', inside('ordinary2', 'closed'))
  expect(mine(BLAZEFOX).power).toBeGreaterThan(power)
  await tap('ordinary1')
  await tap('Lock')
  await told('It must carry more before you can lock any')
  await tap('ndCloseBtn')

  await carry('Amber horn')
  await sees('spAni', inside('ordinary3', 'closed'))
  await picture('roulette', 0)
  await carry('Amber candle')
  await until(() => !count(inside('golden1', 'closed')))
  await seesNo('spAni', inside('ordinary4', 'closed'), 'Item replaced')
  await tap('golden2')
  await told('Opens with 6 ordinary items carried')
  await tap('Codex')
  await sees('HP +1% for the creature that carries it.')
  await tap('qualities1')
  await tap(inside('kinds', 'Azure horn'))
  await sees('Attack +2% for the creature that carries it.')
  await picture('catalogue')
})

test('the store sells held items, what they need, and fragments', async () => {
  await play('veteran')
  await tap('Shop')
  const before = [spare(), held(WAX), held(fragmentOf(LAMPFOX))]
  for (const ware of ['Jade kite', 'Sealing wax', 'Lampfox fragment']) {
    await scrollTo(ware)
    await tap(ware)
    await picture(ware)
    await tap('Buy')
    await tap(inside('bigShop_t_pop', 'Buy'))
    await seconds(3)
  }
  expect([spare(), held(WAX), held(fragmentOf(LAMPFOX))].map((now, at) => now - before[at]!)).toEqual([
    1, 1, 5,
  ])
})

test('with nine, an unlocked one is replaced and shown; a twin is refused', async () => {
  await openFor(BOULDERON)
  const wax = held(WAX)
  await tap('ordinary1')
  spoil('Bag.MsgLockReq', 'refused')
  await tap('Lock')
  await tap('Lock')
  await sees('Locked 1 / 4')
  expect(held(WAX)).toBe(wax - 1)
  await carry('Azure apple')
  await told('It already carries one of these')
  await tap('ndCloseBtn')
  const before = [...mine(BOULDERON).carryitem]
  await carry('Amber apple')
  await until('Item replaced')
  await sees(inside('after', 'Amber apple'))
  await picture('replaced')
  expect(mine(BOULDERON).carryitem.filter((uid, at) => uid !== before[at])).toHaveLength(1)
  expect(mine(BOULDERON).carryitem[0]).toBe(before[0])
})

test('on a slow line an item is locked for one price, though its window was closed', async () => {
  await openFor(BOULDERON)
  slow(5)
  for (const _ of [1, 2]) {
    await tap('ordinary1')
    await tap(inside('carryOn_details_pop', 'Lock'))
    await tap('ndCloseBtn')
  }
  await sees('Locked 1 / 4')
  expect(asked('Bag.MsgLockReq')).toHaveLength(1)
})

test('a golden item goes in for nothing; replacing it and taking it off are paid once', async () => {
  await openFor(BOULDERON)
  const clasps = held(CLASP)
  await tap(inBag('Sun crown'))
  await tap('choice2')
  await tap('Carry')
  await tap(inBag('Moon charm'))
  await tap('choice2')
  await picture('replace')
  await tap('Replace')
  await seesNo('Moon charm')
  await picture('carrying')
  await tap('golden2')
  await picture('in its slot')
  spoil('Card.MsgAddCarryItemReq', 'late')
  await tap('Take off')
  await seconds(2)
  await tap('Take off')
  await answer()
  await sees(inBag('Moon charm'))
  expect(held(CLASP)).toBe(clasps - 2)
  expect(asked('Card.MsgAddCarryItemReq').map(({ pos }) => pos ?? 0)).toEqual([2, 2, 0])
})

test('a golden item is in its slot, though the news of it come after the answer', async () => {
  await openFor(BOULDERON)
  answerFirst()
  await tap(inBag('Moon charm'))
  await tap('choice2')
  await tap('Carry')
  await tap('golden2')
  await sees('Take off')
})

test('items are fused by hand and with the fill button, and the bag follows', async () => {
  await openFor(BLAZEFOX)
  const before = spare()
  await tap('Fuse')
  const fuse = inside('carryOn_fuse_pop', 'btnRH')
  await tap(cell('candidates', 0))
  expect(entries('candidates')).toBe(5)
  await tap(fuse)
  await told('Add more items of one quality first')
  await tap('material0')
  await tap('Fill')
  await picture('filled')
  // As many news as a fuse would bring.
  const others = bags.carryBag.of(player).slice(-6)
  bags.carryBag.together(player, () => {
    for (const item of others) bags.carryBag.changed(player, item)
  })
  await seconds(1)
  expect(count('main_consume_tips')).toBe(0)
  await tap(fuse)
  await until(() => spare() === before - 4)
  await picture('fused', 0.3)
  await seconds(2)
  await tap(cell('candidates', 1))
  await tap('Fill')
  await tap(fuse)
  await until(() => spare() === before - 8)
  await tap('ndCloseBtn')
  await seesNo('Jade apple')
})

test('an item that no shop sells leads to the fuse that makes it', async () => {
  await openFor(BLAZEFOX)
  await tap(inBag('Amber apple'))
  await tap('Sources')
  await tap('Fuse held items')
  await sees('carryOn_fuse_pop', cell('candidates', 0))
})

test('who closes the window before a fuse is answered sees what it has brought', async () => {
  await openFor(BLAZEFOX)
  const before = spare()
  await tap('Fuse')
  await tap('Fill')
  slow(3)
  await tap(inside('carryOn_fuse_pop', 'btnRH'))
  await tap('ndCloseBtn')
  await until(() => views().includes('common_reward_sys'))
  expect(spare()).toBe(before - 4)
  await picture('won')
})

test('an item tapped twice before the list is redrawn fills one slot', async () => {
  await openFor(BLAZEFOX)
  const before = spare()
  await tap('Fuse')
  await sees(cell('candidates', 0))
  const first = nodeOf(cell('candidates', 0)).getComponent(carryOn_fuse_item_unit)!
  first.clickTypeFunc()
  first.clickTypeFunc()
  await tap('Fill')
  await tap(inside('carryOn_fuse_pop', 'btnRH'))
  await until(() => spare() < before, 10)
  expect(spare()).toBe(before - 4)
})

test('a golden item wins a star with its twin and chosen materials', async () => {
  await openFor(BLAZEFOX)
  const before = spare()
  await tap(inBag('Sun crown'))
  await tap('Star up')
  await tap(inside(cell('needs', 0), 'cell'))
  await sees('Chosen: 0 / 1')
  expect(entries('materials')).toBe(1)
  await tap(cell('materials', 0))
  await tap('Confirm')
  await tap('Star up')
  await told('Choose all the materials first')
  await tap(inside(cell('needs', 1), 'cell'))
  for (const at of [0, 1, 2]) await tap(cell('materials', at))
  await told('That’s all it takes')
  await picture('materials')
  await tap('Confirm')
  await picture('ready')
  await tap('Star up')
  await sees('A new star!', 'Lands critical hits 6% more often.')
  await picture('a star')
  expect(spare()).toBe(before - 3)
})

test('a star may take nothing but twins, which a table may write as 0', async () => {
  await openFor(BLAZEFOX)
  serve([Config('cardcarry')![treasure(0)]!], { othercost: [0, 0, 0, 0, 0] as never })
  await tap(inBag('Sun crown'))
  await tap('Star up')
  await sees(inside(cell('needs', 0), '0 / 1'))
  expect(entries('needs')).toBe(1)
})

test('the news of the bag end the step to a star, and the next one follows at once', async () => {
  await play('veteran', { prepare: (owner) => give(owner, treasure(0), 1) })
  await open(69, { data: mine(BLAZEFOX) })
  withhold('Bag.MsgUpStarRsp')
  await tap(inBag('Sun crown'))
  for (const star of [1, 2]) {
    await tap('Star up')
    for (const [need, materials] of [[0], [0, 1]].entries()) {
      await tap(inside(cell('needs', need), 'cell'))
      for (const at of materials) await tap(cell('materials', at))
      await tap('Confirm')
    }
    await tap('Star up')
    await tap('Tap to close')
    expect(asked('Bag.MsgUpStarReq')).toHaveLength(star)
  }
})

test('inheriting swaps the ordinary items, and the golden slots follow', async () => {
  await openFor(BOULDERON)
  await tap('Swap items')
  await tap('Swap')
  await told('Pick a creature first')
  await tap('Umbrelle')
  await picture('donor')
  await tap('Swap')
  await picture('question')
  await tap('Confirm')
  await seesNo('carryOn_JC_pop')
  await tap('Items')
  await sees(inside('ordinary5', 'closed'), inside('golden2', 'closed'))
  expect([BOULDERON, UMBRELLE].map((species) => mine(species).carryitem.length)).toEqual([3, 9])
})

test('two creatures that carry nothing are told to have nothing to swap', async () => {
  await openFor(BLAZEFOX)
  await tap('Swap items')
  await tap('Grovestag')
  await tap('Swap')
  await tap('Confirm')
  await told('Neither of them has an item to swap')
})

test('items that were swapped can be swapped back at once', async () => {
  await openFor(BOULDERON)
  await tap('Swap items')
  for (const carried of [3, 9]) {
    await tap('Umbrelle')
    await tap('Swap')
    await tap('Confirm')
    await seconds(1)
    expect(mine(BOULDERON).carryitem).toHaveLength(carried)
  }
})

test('a swap that moves only golden items is over with its news', async () => {
  await openFor(BLAZEFOX)
  await tap('Swap items')
  const [heir, donor] = [mine(BLAZEFOX), mine(UMBRELLE)]
  const tell = (supercarry: number[]) => {
    const list = [{ ...heir, supercarry }, donor].map((item) => ({ opt: 2, item }))
    player.send('Bag.MsgUpdateCardBagRsp', { list })
  }
  for (let swaps = 0; swaps < 2; swaps++) {
    await tap('Umbrelle')
    await tap('Swap')
    spoil('Card.MsgInheritCarryItemReq', 'lost')
    await tap('Confirm')
    tell([1])
    await seconds(1)
    // As the world has it.
    tell([])
  }
  expect(asked('Card.MsgInheritCarryItemReq')).toHaveLength(2)
})

test('other news of the heir do not let the items be swapped back', async () => {
  await openFor(BOULDERON)
  await tap('Swap items')
  await tap('Umbrelle')
  await tap('Swap')
  slow(5)
  player.send('Bag.MsgUpdateCardBagRsp', { list: [{ opt: 2, item: mine(BOULDERON) }] })
  await seconds(3)
  await tap('Confirm')
  await seconds(2.5)
  await tap('Confirm')
  await seconds(10)
  expect(mine(BOULDERON).carryitem).toHaveLength(3)
})

test('on a slow line a question that is asked anew does not swap the items back', async () => {
  await openFor(BOULDERON)
  await tap('Swap items')
  await tap('Umbrelle')
  slow(5)
  for (const _ of [1, 2]) {
    await tap('Swap')
    await tap('Confirm')
    await seconds(1)
    await tapOutside()
  }
  await seconds(10)
  expect(mine(BOULDERON).carryitem).toHaveLength(3)
})

test('the late answer of one item does not close the window of another', async () => {
  await openFor(BLAZEFOX)
  slow(5)
  await carry('Amber apple')
  await tap('ndCloseBtn')
  await tap(inBag('Amber horn'))
  await until(() => heard('Card.MsgAddCarryItemRsp').length > 0)
  await sees('Carry')
  await tap('Carry')
  await seesNo('Carry')
  expect(mine(BLAZEFOX).carryitem).toHaveLength(2)
})

test.each([true, false])(
  'a late answer that names its creature (%s) brings nothing to another',
  async (named) => {
    await openFor(BLAZEFOX)
    if (!named) leaveOutCarriers()
    slow(5)
    await carry('Amber apple')
    await closeAll()
    await open(69, { data: mine(UMBRELLE) })
    await until(() => heard('Card.MsgAddCarryItemRsp').length > 0)
    await seconds(5)
    await seesNo('Item replaced')
    await tap('ordinary1')
    await seesNo('Amber apple')
  },
)

test('what was paid for is not paid again when its answer is lost, and shows after the reconnect', async () => {
  await openFor(BOULDERON)
  const clasps = held(CLASP)
  await carry('Sun crown')
  await tap(inBag('Moon charm'))
  spoil('Card.MsgAddCarryItemReq', 'unanswered')
  await tap('Replace')
  await reconnect()
  await seesNo('carryOn_details_JS_pop', inBag('Moon charm'))
  expect([held(CLASP), asked('Card.MsgAddCarryItemReq').length]).toEqual([clasps - 1, 2])

  await tap('Swap items')
  await tap('Umbrelle')
  await tap('Swap')
  spoil('Card.MsgInheritCarryItemReq', 'unanswered')
  await tap('Confirm')
  await reconnect()
  await seesNo('carryOn_JC_pop')
  await tap('Items')
  await sees(inside('ordinary5', 'closed'))

  await tap(inBag('Sun crown'))
  await tap('Star up')
  for (const [need, materials] of [[0], [0, 1]].entries()) {
    await tap(inside(cell('needs', need), 'cell'))
    for (const at of materials) await tap(cell('materials', at))
    await tap('Confirm')
  }
  spoil('Bag.MsgUpStarReq', 'unanswered')
  await tap('Star up')
  await reconnect()
  await seesNo('carryOn_risingStar_pop')
  await sees('Lands critical hits 6% more often.')
})

test('what a creature carried comes back to the bag when it leaves', async () => {
  await openFor(BLAZEFOX)
  await seesNo('Violet candle')
  dismiss(
    player,
    creaturesOf(player).filter(({ id }) => id === UMBRELLE),
  )
  await command('additem 2 1')
  await sees(inBag('Violet candle'))
})
