import { expect, test } from 'vitest'
import { DAY, MINUTE } from '../../sandbox/clock'
import { layEgg } from '../../sandbox/features/breeding/eggs'
import { held } from '../../sandbox/features/item/goods'
import { residentsOf } from '../../sandbox/features/pet/house'
import { newPet, petBag } from '../../sandbox/features/pet/pets'
import { COINS } from '../../sandbox/rewards'
import { Skeleton } from '../../src/engine'
import { BOBBLE, CHIRRUP, mine, openPet } from '../pet/pets'
import {
  answer,
  asked,
  closeAll,
  inside,
  nodeOf,
  open,
  picture,
  play,
  player,
  scrollTo,
  seconds,
  sees,
  seesNo,
  skip,
  spoil,
  tap,
  textOf,
  told,
  until,
  views,
} from '../play'

const CARE = 'PetHouse.MsgPetHouseFixUpReq'
const ARRIVAL = 'breedingRoom_consign_reward_pop'

const movementOf = (part: string) =>
  nodeOf('stage')
    .find(({ name }) => name === part)
    ?.find((node) => !!node.getComponent(Skeleton))
    ?.getComponent(Skeleton)?.playing[0]?.movement.name

async function choose(name: string) {
  await scrollTo(name)
  await tap(name)
}

/** An egg that the next care hatches, into a Chirrup. */
async function atRipeEgg() {
  await play('veteran', { prepare: (player) => void layEgg(player, 2, 95) })
  await open(223)
  await choose('Water egg')
}

test('a sick pet, reached from its details, is treated and then fed', async () => {
  await play('veteran')
  await openPet(BOBBLE)
  await tap('Pet room')
  await sees(/It’s sick and needs/, '0 / 100')
  expect(movementOf('pet')).toBe('3zhiliao')
  await picture('sick')
  await tap('Feed')
  await told('It’s sick. Treat it first')
  await tap('Clean')
  await told('It’s already clean')
  const coins = held(player, COINS)
  spoil(CARE, 'late')
  await tap('Treat')
  await tap('Treat')
  await seconds(2)
  await answer()
  expect(asked(CARE)).toHaveLength(1)
  await sees('34 / 100')
  await seesNo(/It’s sick and needs/)
  expect([movementOf('pet'), held(player, COINS)]).toEqual(['6daiji', coins - 2000])
  await tap('Feed')
  await sees('67 / 100', '10 / 40', 'spFood')
  await picture('fed')
  await skip(2 * DAY + MINUTE)
  await sees(/It’s sick and needs/, 'ndDirt')
  expect(movementOf('pet')).toBe('3zhiliao')
})

test('a dirty pet plays only once it is clean, and a refused game lifts no mood', async () => {
  await play('veteran')
  await open(223)
  await choose('Nibbin')
  await sees('ndDirt', '67 / 100')
  await picture('dirty')
  await tap('Play')
  await told('It’s grubby. Clean it first')
  await tap('Clean')
  await sees('34 / 100')
  await seesNo('ndDirt')
  await seconds(3)
  spoil(CARE, 'refused')
  await tap('Play')
  await seesNo('main_reward_tips')
  await tap('Play')
  await sees('117/120', 'main_reward_tips')
  await tap('Play')
  await sees('120/120')
  await tap('Play')
  await told('Your pets couldn’t be happier')
})

test('a pet strolls to both sides, talks at one tap and rejoices at two', async () => {
  await play('veteran')
  await open(223)
  for (const movement of ['2wanju_1', '2wanju_2', '2wanju_1', '6daiji'])
    await until(() => movementOf('pet') === movement, 6)
  await tap('btnTalk')
  await sees('ndTalk')
  await picture('talking', 0)
  await seesNo('ndTalk')
  await tap('btnTalk', { times: 2 })
  await seconds(0.5)
  expect(movementOf('pet')).toBe('1siyang')
  expect(nodeOf('chatter').child('ndTalk')?.active).toBe(false)
})

test('an egg cracks under care, rests, and hatches into a pet of the list', async () => {
  await play('veteran')
  await open(223)
  await choose('Mineral egg')
  await sees('35 / 100', 'crack0')
  await tap('Stroke')
  await until(() => movementOf('egg') === 'lie2', 4)
  await sees('50 / 100', 'crack1')
  await tap('ndBlack')
  await told('Still on cooldown. Try again soon')
  await tap('Polish')
  await sees('crack2')
  await picture('cracked')
  await skip(10 * MINUTE)
  await seesNo('ndBlack')
  const pets = petBag.of(player).length
  await tap('Polish')
  await until(() => movementOf('egg') === 'liekai', 4)
  await sees(inside(ARRIVAL, /Tuftle/))
  await picture('hatched')
  await tap(inside(ARRIVAL, /Tuftle/), { force: true })
  await sees('Feed', /Tuftle/, 'Friendship Level 1')
  await seesNo('Mineral egg')
  await picture('the new pet')
  expect([asked(CARE).length, petBag.of(player).length]).toEqual([3, pets + 1])
})

test('a hatch that is told after the effect plays at once', async () => {
  await atRipeEgg()
  spoil(CARE, 'late')
  await tap('Stroke')
  await seconds(2.5)
  await answer()
  await until(() => movementOf('egg') === 'liekai', 1)
  await sees(inside(ARRIVAL, /Chirrup/))
})

test('a care that has to wait for the one of an earlier window is not shown', async () => {
  await play('veteran')
  await open(223)
  await choose('Mineral egg')
  spoil(CARE, 'late')
  await tap('Stroke')
  await closeAll()
  await open(223)
  await choose('Mineral egg')
  await tap('Polish')
  await told('Not so fast')
  expect(movementOf('effect')).toBeUndefined()
  await answer()
  await sees('crack1')
})

test.each(['before it is told', 'while it plays'])(
  'a hatch never plays over the egg that is chosen %s',
  async (when) => {
    await atRipeEgg()
    if (when === 'before it is told') spoil(CARE, 'late')
    await tap('Stroke')
    if (when === 'while it plays') await until(() => movementOf('egg') === 'liekai', 4)
    await choose('Mineral egg')
    if (when === 'before it is told') await answer()
    await sees(inside(ARRIVAL, /Chirrup/))
    expect(movementOf('egg')).toBeUndefined()
    await tap(inside(ARRIVAL, /Chirrup/), { force: true })
    await seesNo('Water egg')
    expect(textOf(inside('warmth', 'gaugeNumbers'))).toBe('35 / 100')
  },
)

test('an egg hatches, too, when its record becomes that of the pet', async () => {
  await atRipeEgg()
  const egg = residentsOf(player).at(-1)!
  egg.petUid = petBag.add(player, newPet(CHIRRUP)).uid
  player.send('PetHouse.MsgPetHousePetUpdate', { list: [{ opt: 2, pet: egg }] })
  await sees(inside(ARRIVAL, /Chirrup/))
  await tap(inside(ARRIVAL, /Chirrup/), { force: true })
  await sees('Feed')
  await seesNo('Water egg')
})

test('a pet that has kept the times of its egg is fed', async () => {
  await play('veteran')
  residentsOf(player)
    .find(({ petUid }) => petUid === mine(CHIRRUP)[0]!.uid)!
    .cdList.unshift({ type: 5, value: 1 })
  await openPet(CHIRRUP)
  await tap('Pet room')
  await tap('Feed')
  await sees('spFood')
})

test('a room that is closed during a hatch announces nothing', async () => {
  await atRipeEgg()
  await tap('Stroke')
  await until(() => movementOf('egg') === 'liekai', 4)
  await closeAll()
  await seconds(4)
  expect(views()).not.toContain(ARRIVAL)
})
