import { beforeEach, expect, test } from 'vitest'
import { dice } from '../../sandbox/dice'
import { held } from '../../sandbox/features/item/goods'
import { BISCUIT, RIBBON } from '../../sandbox/features/pet/levels'
import { petBag, track } from '../../sandbox/features/pet/pets'
import { SOAP } from '../../sandbox/features/pet/wash'
import { DIAMONDS } from '../../sandbox/rewards'
import { aptitudeOf, haloCount, nextHalo, PetGrowth, petStars } from '../../src/rules/pet'
import { Config } from '../../src/tables'
import { zqx } from '../../src/zqx'
import {
  answer,
  asked,
  cell,
  count,
  entries,
  forget,
  inside,
  nodeOf,
  open,
  picture,
  play,
  player,
  reconnect,
  relogin,
  seconds,
  sees,
  seesNo,
  spoil,
  tap,
  tapOutside,
  textOf,
  told,
} from '../play'
import { serve } from '../served'
import { CHIRRUP, mine, openPet, PUFFET, tick } from './pets'

const puffet = () => mine(PUFFET)[0]!
const advance = () => tap('btnAdvance')

beforeEach(() => play('veteran'))

async function chooseToAdvance(...lines: number[]) {
  await tap('slot')
  for (const line of lines) await tick(line)
  await tap(/^OK/)
}

async function openAdvance() {
  await openPet(PUFFET)
  await tap('Raise')
  await tap('Advance')
  await sees('Advance pet')
}

async function openOdds() {
  await tap('slot')
  await tick(0)
  await tap(/^OK/)
  await tap('btnWash')
}

test('an advance takes two of its kind, and brings a star and a halo', async () => {
  const [, highest, first, second, third] = mine(PUFFET).map(({ uid }) => uid)
  await openAdvance()
  await advance()
  await told('Choose the pets to use up first')
  await chooseToAdvance(0)
  await advance()
  await told('You haven’t chosen enough pets')
  await tap('slot')
  await sees('OK (0/2)')
  for (const line of [1, 1, 1, 0, 2]) await tick(line)
  await told('You’ve reached the limit')
  await picture('chooser')
  await tap(inside(cell('pet_system_pet_details_advance_look_unit', 0), 'Courage'))
  await sees(/attack by 3%/)
  await picture('a halo')
  await tap('ndCloseBtn')
  await tap('OK (2/2)')
  await picture('advance')
  await advance()
  await sees('Aura unlocked!', 'Insight')
  await picture('halo')
  expect(asked('Bag.MsgUpStarReq')).toMatchObject([{ uidList: [second, first] }])
  expect(
    mine(PUFFET)
      .map(({ uid }) => uid)
      .slice(1),
  ).toEqual([highest, third])
  expect([petStars(puffet()), nextHalo(puffet()), held(player, RIBBON)]).toEqual([2, undefined, 22])
  await seconds(1)
  expect([count('Aura unlocked!'), count('Tap to close')]).toEqual([1, 0])
  await seesNo('Aura unlocked!')
  await sees('Level up')
})

test('a pet that was chosen for an advance is not used up by a wash', async () => {
  await openAdvance()
  await chooseToAdvance(0, 1)
  await sees(inside('pet_system_pet_details_advance_pop', '2/2'))
  await tap('ndCloseBtn')
  await tap('tab0')
  await sees('0/1')
})

test('a refused advance presents no halo', async () => {
  await openAdvance()
  await chooseToAdvance(0, 1)
  spoil('Bag.MsgUpStarReq', 'refused')
  await advance()
  await told('That isn’t possible right now')
  await seconds(0.5)
  expect(count('Aura unlocked!')).toBe(0)
  await picture('ready to advance')
})

test('one wash is kept and one is dropped; a count is bought', async () => {
  await openPet(PUFFET)
  await tap('btnWash')
  await told('Choose a pet to use up first')
  await openOdds()
  await sees('Aptitude: Good', 'Auras: 2', 'Average (12.5%)', 'Great (25%)', 'Auras +1 (30%)')
  await picture('odds')
  dice.load(0.99, 0.99)
  await tap('Reroll')
  await sees(inside(nodeOf('after'), 'Aptitude: Great'), inside(nodeOf('before'), 'Aptitude: Good'))
  await picture('result')
  await tap('Keep it')
  expect([aptitudeOf(puffet()), haloCount(puffet())]).toEqual([3, 4])
  await sees('Great', '(2/3)', '0/1')

  await openOdds()
  await sees('Auras +0 (40%)')
  dice.load(0.99, 0)
  await tap('Reroll')
  await sees('Aptitude: Perfect')
  await seesNo(inside('pet_system_pet_details_advance_selece_pop', 'ndCloseBtn'))
  await tap('Drop it')
  expect([aptitudeOf(puffet()), mine(PUFFET).length, held(player, SOAP)]).toEqual([3, 3, 30])

  const diamonds = held(player, DIAMONDS)
  await tap('btnBuyCount')
  await tap('OK')
  await sees('(2/3)')
  expect(held(player, DIAMONDS)).toBe(diamonds - 50)
  track(puffet(), PetGrowth.washes).itemAdd = 2
  petBag.changed(player, puffet())
  await seconds(1)
  await tap('btnBuyCount')
  await told('Purchase limit reached')
})

test('a pet that was cared for since it was chosen is not used up', async () => {
  const other = petBag.of(player).find((pet) => pet.id === PUFFET && pet !== puffet())!
  track(other, PetGrowth.level).value = 9
  petBag.changed(player, other)
  await openPet(PUFFET)
  await tap('slot')
  await tick(0)
  await tap(/^OK/)
  await tap('Pet room')
  await tap(cell('svResidents', 3))
  await tap('Feed')
  await tap(inside('breedingRoom_pet_sys', 'btnBack'))
  await sees('0/1')
  await tap('btnWash')
  await told('Choose a pet to use up first')
})

test('a roll that the player has not decided on comes back after a reload, a dropped one doesn’t', async () => {
  await openPet(PUFFET)
  await openOdds()
  await tap('Reroll')
  await sees('New roll')
  await relogin()
  await openPet(PUFFET)
  await sees('New roll')
  await tap('Drop it')
  await relogin()
  await openPet(PUFFET)
  await seesNo('New roll')
})

test('the odds stay until a paid wash is answered, and can be left after a refusal', async () => {
  await openPet(PUFFET)
  await openOdds()
  spoil('Bag.MsgPracticeReq', 'refused')
  await tap('Reroll')
  await tap('Cancel')
  petBag.changed(player, mine(CHIRRUP)[0]!)
  await tap('btnWash')
  spoil('Bag.MsgPracticeReq', 'late')
  await tap('Reroll', { times: 2 })
  await tap('Cancel')
  await tapOutside()
  await answer()
  await tapOutside()
  await sees('New roll')
  await seesNo('Reroll odds')
  expect(asked('Bag.MsgPracticeReq')).toHaveLength(2)
})

test('a wash whose answer was lost shows its result after the login', async () => {
  await openPet(PUFFET)
  await openOdds()
  spoil('Bag.MsgPracticeReq', 'lost')
  await tap('Reroll')
  await reconnect()
  await told(/^No answer came/)
  spoil('Bag.MsgPracticeReq', 'unanswered')
  await tap('Reroll')
  await reconnect()
  await tap('Keep it')
  await seesNo('Reroll odds', 'New roll')
  expect(mine(PUFFET)).toHaveLength(4)
})

test('a dropped wash does not come back after a reload and a broken line', async () => {
  await openPet(PUFFET)
  await openOdds()
  await tap('Reroll')
  await tap('Drop it')
  await relogin()
  await openPet(PUFFET)
  await openOdds()
  await reconnect()
  await seesNo('New roll')
  await sees('Reroll odds')
})

test('a wash that was paid for stays in sight until the server has kept it', async () => {
  const SAVE = 'Bag.MsgPracticeSaveReq'
  await openPet(PUFFET)
  await openOdds()
  dice.load(0.99, 0.99)
  await tap('Reroll')
  spoil(SAVE, 'lost')
  await tap('Keep it')
  petBag.changed(player, mine(CHIRRUP)[0]!)
  await seconds(1)
  await sees('New roll')
  await reconnect()
  await sees('New roll')
  spoil(SAVE, 'unanswered')
  await tap('Keep it')
  await reconnect()
  await seesNo('New roll')
  expect([aptitudeOf(puffet()), asked(SAVE).length]).toEqual([3, 2])
})

test('a count and a release whose answers are lost are made once, and shown after the reconnect', async () => {
  track(puffet(), PetGrowth.washes).exp = 0
  petBag.changed(player, puffet())
  await openPet(PUFFET)
  spoil('Bag.MsgBuyPracticeCountReq', 'unanswered')
  await tap('btnBuyCount')
  await tap('OK')
  await reconnect()
  await sees('(1/3)')
  await tap('btnBack')
  await tap('Release pets')
  await tap('Add lowest level')
  spoil('Bag.MsgSellReq', 'unanswered')
  await tap('Release')
  await reconnect()
  expect([entries('staying'), entries('leaving')]).toEqual([9, 0])
  await tap('btnBack')
  await sees('9/100')
})

test('only pets outside the teams are used up, and the player hears so', async () => {
  await play('veteran', {
    prepare(trainer) {
      for (const pet of petBag.of(trainer)) pet.enter = true
    },
  })
  await openPet(PUFFET)
  await tap('slot')
  await told('No pet of its kind outside your teams')
})

test('released pets leave the materials shown; one in a team is not offered', async () => {
  await openPet(PUFFET)
  await tap('Team 1')
  await tap('btnBack')
  await tap('Release pets')
  await sees('Not in a team')
  expect(entries('staying')).toBe(11)
  await tap('Add lowest level')
  expect(entries('leaving')).toBe(3)
  await tap(cell('leaving', 0))
  await tap(inside(nodeOf('staying'), 'Chirrup'))
  const shown = () => [0, 1].map((at) => Number(textOf(inside(cell('svMaterials', at), 'txtCount'))))
  expect(shown()).toEqual([171, 12])
  await picture('release')
  await tap('Release')
  await sees(/high-level pet/)
  await tap('OK')
  expect([held(player, BISCUIT), held(player, RIBBON)]).toEqual([240 + 171, 30 + 12])
  expect([entries('staying'), entries('leaving'), shown()]).toEqual([8, 0, [0, 0]])
  expect(zqx.NewStore.getData('petHouseInfo').list?.flatMap(({ petUid }) => petUid ?? [])).toEqual(
    petBag.of(player).map(({ uid }) => uid),
  )
})

test('a refused release announces nothing, and a second tap releases nobody twice', async () => {
  await open(119)
  await tap('Release pets')
  await tap('Add lowest level')
  spoil('Bag.MsgSellReq', 'refused')
  await tap('Release')
  await seesNo('main_consume_tips')
  forget()
  spoil('Bag.MsgSellReq', 'late')
  await tap('Release')
  petBag.changed(player, mine(CHIRRUP)[0]!)
  await seconds(1)
  expect(count('main_consume_tips')).toBe(0)
  await tap('Add lowest level')
  await tap('Release')
  await answer()
  await sees('main_consume_tips')
  expect([asked('Bag.MsgSellReq').length, petBag.of(player).length]).toEqual([1, 9])
})

test('a star that takes no pets needs none chosen', async () => {
  await play('veteran')
  serve(Object.values(Config('petlevel')!), { costpet: 0 })
  await openAdvance()
  await advance()
  expect(asked('Bag.MsgUpStarReq').map(({ uidList }) => uidList)).toEqual([[]])
})
