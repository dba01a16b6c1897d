import { expect, onTestFinished, test } from 'vitest'
import { track } from '../../sandbox/features/elves/creature'
import { addCreature, creaturesOf, grow } from '../../sandbox/features/elves/roster'
import { EVOLUTION_LAMP, MOONSTONE, RELIC } from '../../sandbox/features/elves/step_goods'
import { giveAll, held } from '../../sandbox/features/item/goods'
import { COINS, DIAMONDS, rewards } from '../../sandbox/rewards'
import { Proto_MAP } from '../../src/protocol'
import { Growth } from '../../src/rules/growth'
import { Config } from '../../src/tables'
import { giantRow } from '../../src/view/elves/evolution/evolution_rules'
import {
  asked,
  cell,
  command,
  entries,
  inClient,
  inside,
  nodeOf,
  picture,
  play,
  player,
  seconds,
  sees,
  seesNo,
  show,
  spoil,
  tap,
  textOf,
  told,
  views,
} from '../play'
import {
  BLAZEFOX,
  dismiss,
  EVOLUTION_TAB,
  GRANDLEEK,
  leave,
  member,
  NIGHTDRAKE,
  openTab,
  pick,
  promised,
  SHINEMOTH,
  setGrowth,
  statsOf,
  subTab,
  THUNDERHARE,
  TIDEFIN,
} from './steps'

const grown = (slot: number, type: number) => track(member(slot), type)
const press = () => tap('btnPay')
const powerAfter = () => Number(textOf(inside('after', 'txtPower')))

test('a step within the species gives the stats and the power that were shown', async () => {
  await openTab(EVOLUTION_TAB, TIDEFIN)
  await sees(inside('before', 'Tidefin'), inside('after', 'Tidefin+1'), '0/1')
  await seesNo('Friendship')
  await picture('a step')
  const [stats, power] = [promised(), powerAfter()]
  await press()
  await tap('OK')
  await sees(inside('elves_system_elvesStar_pop', 'Tidefin+1'))
  await picture('evolved')
  await dismiss('Evolved!')
  expect([statsOf(TIDEFIN), member(TIDEFIN).power]).toEqual([stats, power])
  await sees(inside('after', 'Surgefin'), 'Friendship')
})

test('a lamp that is short leads to the store, where it is chosen and costs the same', async () => {
  await openTab(EVOLUTION_TAB, TIDEFIN, (owner) => leave(owner, EVOLUTION_LAMP, 0))
  await tap(inside(cell('items', 0), 'costItem'))
  await sees('Where to find it', 'Daily dungeons')
  await picture('ways')
  await tap('General store')
  await sees(inside('detail', 'Evolution lamp'), inside('goods', 'Evolution lamp'), inside('btnBuy', '25'))
  await picture('in the store')
})

test('the first evolution is a new form, and waits for level and friendship', async () => {
  await play('new', {
    prepare(owner) {
      addCreature(owner, 1011, 15, { [Growth.INTIMACY]: 2 })
      giveAll(owner, rewards([EVOLUTION_LAMP, 2], [COINS, 6000]))
    },
  })
  const { uid } = creaturesOf(player).at(-1)!
  const evolve = () =>
    inClient(({ Net }, ...request) => Net.request(...request), Proto_MAP.Card.MsgEvolutionReq, {
      uid,
      index: 1,
    })
  await evolve()
  await told('It isn’t ready for that yet')
  const fox = creaturesOf(player).at(-1)!
  grow(player, fox, () => Object.assign(track(fox, Growth.LEVEL), { value: 16 }))
  await evolve()
  await seconds(1)
  expect([fox.id, held(player, EVOLUTION_LAMP)]).toEqual([1012, 0])
})

test('a creature that has left its first form can take its next step at once', async () => {
  await openTab(EVOLUTION_TAB, BLAZEFOX, (owner) => {
    member(BLAZEFOX, owner).id = 1011
    setGrowth(owner, BLAZEFOX, { [Growth.EVOLUTION]: 0 })
  })
  for (const form of ['Lampfox', 'Lampfox+1']) {
    await sees(inside('after', form))
    await press()
    await tap('OK')
    await dismiss('Evolved!')
  }
  expect(asked('Card.MsgEvolutionReq')).toHaveLength(2)
})

test('the second branch is taken, even when pushes come before the press and its confirmation', async () => {
  await openTab(EVOLUTION_TAB, SHINEMOTH)
  await sees(inside('after', 'Dawnmoth'), 'togMakeUp')
  await picture('first branch')
  await tap('btnRight')
  await sees(inside('after', 'Duskmoth'), 'Moonstone')
  await seesNo('btnRight', 'togMakeUp')
  await picture('second branch')
  for (const step of [press, () => tap('OK')]) {
    setGrowth(player, BLAZEFOX, {})
    await seconds(0.5)
    await step()
  }
  await seesNo('Evolved!')
  await sees(inside('elves_system_elvesStar_pop', 'Duskmoth'))
  await dismiss('Evolved!')
  expect([member(SHINEMOTH).id, grown(SHINEMOTH, Growth.EVOLUTION).value]).toEqual([1074, 0])
  expect(held(player, MOONSTONE)).toBe(0)
  await sees(inside('before', 'Duskmoth'))
})

test.each([
  ['level', { [Growth.LEVEL]: 31 }, 'This creature’s level is too low'],
  ['friendship', { [Growth.INTIMACY]: 3 }, 'Your friendship isn’t close enough yet'],
  ['lamps', {}, 'Not enough resources'],
])('a branch is not asked for without enough %s', async (_, growth, tip) => {
  await openTab(EVOLUTION_TAB, SHINEMOTH, (owner) => {
    setGrowth(owner, SHINEMOTH, growth)
    leave(owner, EVOLUTION_LAMP, 7)
  })
  await press()
  await tap('OK')
  await told(tip)
  await seconds(1)
  expect(asked('Card.MsgEvolutionReq')).toEqual([])
})

test('a giant direction is chosen after a look at its trait and its moves', async () => {
  await openTab(EVOLUTION_TAB, GRANDLEEK)
  await sees('Fully evolved', 'middle')
  await picture('fully evolved')
  await subTab(1)
  await picture('directions')
  await tap('Mountain')
  await sees(/15% less damage/)
  await picture('trait')
  await tap('ndCloseBtn')
  await tap('Might')
  await tap('Back')
  await tap('Guard')
  await sees('ndBooks', 'Turn giant')
  await picture('chosen')
  await tap(cell('vwBooks', 0))
  await sees('Giant moves', inside('face', 'sheetDes'))
  await picture('moves')
  await tap('ndCloseBtn')

  const diamonds = held(player, DIAMONDS)
  await press()
  // Not yet: a book asks for a giant level.
  await sees('Giant form!', 'A giant can wear one of these skill books')
  await picture('first giant form')
  await dismiss('Giant form!')
  await sees(inside('before', 'Guard Lv.0'), inside('after', 'Guard Lv.1'), 'Advance')
  expect(held(player, DIAMONDS)).toBe(diamonds - 100)
  const power = powerAfter()
  await press()
  await sees(inside('before', 'Guard Lv.1'))
  expect(member(GRANDLEEK).power).toBe(power)
})

test('a direction without a price of its own has the usual one, also where tables hold JSON text', async () => {
  await openTab(EVOLUTION_TAB, GRANDLEEK)
  const usual = Config('consume')![14]!
  const own = giantRow(1, 0)!
  const [{ consumeDefs }, { cost }] = [usual, own]
  onTestFinished(() => void [Object.assign(usual, { consumeDefs }), Object.assign(own, { cost })])
  usual.consumeDefs = JSON.stringify(consumeDefs)
  own.cost = '[]'
  await subTab(1)
  await tap('Might')
  await sees(inside('btnPay', '100'))
})

test('where one branch follows another, the next choice begins with its first', async () => {
  await openTab(EVOLUTION_TAB, SHINEMOTH)
  const card = Config('card')![1074]!
  const { cardid, maxevolution } = card
  onTestFinished(() => void Object.assign(card, { cardid, maxevolution }))
  Object.assign(card, { cardid: [1013, 1033], maxevolution: 0 })
  await tap('btnRight')
  await press()
  await tap('OK')
  await dismiss('Evolved!')
  await sees(inside('before', 'Duskmoth'), inside('after', 'Blazefox'))
})

test('what takes only items is not called free', async () => {
  await openTab(EVOLUTION_TAB, GRANDLEEK)
  const own = giantRow(1, 0)!
  const { cost } = own
  onTestFinished(() => void Object.assign(own, { cost }))
  Object.assign(own, { cost: [{ type: 'item', value: '6075:3' }] })
  await subTab(1)
  await tap('Might')
  await sees('Turn giant')
  await seesNo(inside('btnPay', /Free/))
})

test('the further moves of a book unfold one by one', async () => {
  await play('veteran')
  await show('elves_system_giant_moves_sys', [30101, 30201, 30301])
  await tap(cell('vwMoves', 1))
  await sees(inside(cell('vwMoves', 1), 'txtDes'))
  await seesNo(inside(cell('vwMoves', 0), 'txtDes'))
  expect(entries('vwMoves')).toBe(2)
  await picture('several moves')
})

test('the last giant level shows the trait once, and the form can be forgotten', async () => {
  await openTab(EVOLUTION_TAB, BLAZEFOX)
  await subTab(1)
  await sees('Advance')
  await picture('below the cap')
  await press()
  await sees('Crushing blow')
  await picture('max pop')
  await dismiss('A true giant!')
  await sees('As big as it gets', inside('middle', 'Might Lv.10'), 'max')
  await picture('at the cap')

  await tap(`slot${NIGHTDRAKE}`)
  await subTab(1)
  await tap(`slot${BLAZEFOX}`)
  await subTab(1)
  await seconds(1)
  expect(views()).not.toContain('elves_system_evolution_hugeChange_max_sys')
  await tap('Forget')
  await sees(/for 200 diamonds/)
  await tap('OK')
  await sees('Choose a direction', inside('before', 'No giant form'))
})

test('a giant form needs a species that has one, fully evolved', async () => {
  await openTab(EVOLUTION_TAB, TIDEFIN)
  await subTab(1)
  await told('This species has no giant form')
  await tap(`slot${THUNDERHARE}`)
  await subTab(1)
  await tap('Swift')
  await press()
  await told('It has to finish evolving first')
  expect(asked('Card.MsgCardBiggerReq')).toEqual([])
})

test('the super-ancient form is activated with a copy, and raised with offerings of all three tabs', async () => {
  await openTab(EVOLUTION_TAB, TIDEFIN)
  await seesNo('Ancient')
  await command('stoneplate')
  await tap(`slot${BLAZEFOX}`)
  await tap('Ancient')
  await picture('asleep')
  await press()
  await told('Pick copies of this creature first')
  await pick(0)
  await press()
  await sees('Ancient power!')
  await picture('activated')
  await dismiss('Ancient power!')
  await sees('Ancient Lv.1', '0/3')

  await tap('ndFodder')
  await tap(cell('offers', 0))
  await picture('creatures')
  await tap('Stand-ins')
  await tap(cell('offers', 4))
  await tap('Relics')
  expect(entries('offers')).toBe(8)
  await tap(cell('offers', 0))
  await tap(cell('offers', 1))
  await told('You’ve picked enough')
  await tap('Stand-ins')
  await sees(inside(cell('offers', 4), 'tick'))
  await picture('stand-ins')
  await tap('Done')
  await picture('ready')

  spoil('Card.MsgArchaizeReq', 'refused')
  await press()
  await told('That isn’t possible right now')
  expect(nodeOf(inside('ndAncient', 'ndAnim')).children).toEqual([])
  const stats = promised()
  await press()
  await sees('Ancient Lv.2', '0/4')
  const itemList = [6045, RELIC].map((id) => ({ id, count: 1 }))
  expect(asked('Card.MsgArchaizeReq').at(-1)).toMatchObject({ uidList: [expect.any(Number)], itemList })
  expect(statsOf(BLAZEFOX)).toEqual(stats)

  setGrowth(player, BLAZEFOX, { [Growth.ANCIENT]: 10 })
  await sees('As ancient as it gets', 'middle')
  await seesNo('btnPay')
})

test('an offering that was locked since it was chosen is kept', async () => {
  await openTab(EVOLUTION_TAB, BLAZEFOX)
  await command('stoneplate')
  await tap('Ancient')
  await pick(0)
  const copy = creaturesOf(player).find(({ id, enter }) => id === member(BLAZEFOX).id && !enter)!
  grow(player, copy, () => Object.assign(copy, { lock: 1 }))
  await sees('0/1')
})

test('the last super-ancient level offers no further one, also where its row names no fodder', async () => {
  await openTab(EVOLUTION_TAB, BLAZEFOX, (owner) => setGrowth(owner, BLAZEFOX, { [Growth.ANCIENT]: 10 }))
  const row = Config('superancient')![10]!
  onTestFinished(() => {
    delete row.cardnum
  })
  row.cardnum = 0
  await command('stoneplate')
  await tap('Ancient')
  await sees('As ancient as it gets', 'middle')
})
