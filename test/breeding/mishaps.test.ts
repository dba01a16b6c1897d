import { expect, test } from 'vitest'
import { HOUR, now } from '../../sandbox/clock'
import { layEgg } from '../../sandbox/features/breeding/eggs'
import { consignmentsOf, houseOf } from '../../sandbox/features/breeding/house'
import { held } from '../../sandbox/features/item/goods'
import { residentsOf } from '../../sandbox/features/pet/house'
import type { Player } from '../../sandbox/player'
import { COINS } from '../../sandbox/rewards'
import { residents } from '../../src/view/breeding/pet_room/residents'
import {
  answer,
  open,
  play,
  player,
  reconnect,
  scrollTo,
  seconds,
  sees,
  seesNo,
  spoil,
  tap,
  told,
} from '../play'

const CARE = 'PetHouse.MsgPetHouseFixUpReq'

test('a level whose answer is lost is bought once, and the next can be bought', async () => {
  await play('veteran')
  await open(221)
  spoil('PetHouse.MsgPetHouseLevelUpReq', 'unanswered')
  await tap('Upgrade')
  await reconnect()
  await seconds(2)
  expect(houseOf(player).lv).toBe(3)
  await sees('Level 3')
  await tap('Upgrade')
  await sees('Level 4')
})

test('a meal whose answer is lost is paid once, and the next can be given', async () => {
  await play('veteran')
  await open(223)
  const coins = held(player, COINS)
  spoil(CARE, 'unanswered')
  await tap('Feed')
  await reconnect()
  await seconds(3)
  expect(held(player, COINS)).toBe(coins - 1000)
  await tap('Feed')
  expect(held(player, COINS)).toBe(coins - 2000)
})

test('an egg whose hatch is never told is a pet after the reconnection', async () => {
  await play('veteran', { prepare: (player) => void layEgg(player, 2, 95) })
  await open(223)
  await scrollTo('Water egg')
  await tap('Water egg')
  spoil(CARE, 'unanswered')
  await tap('Stroke')
  await reconnect()
  await sees('Feed', 'Friendship Level 1')
  await seesNo('Water egg')
})

const consigned = (time: number, happy: number) => (player: Player) =>
  void consignmentsOf(player).push({ cardList: [1, 2], time, happy, free: false, pos: 1, group: 1 })

test('a pair whose egg comes while the player is asked is not taken back without it', async () => {
  await play('veteran', { prepare: (player) => consigned(now() + 15, 99)(player) })
  await open(222)
  await tap('Take them back')
  await seconds(20)
  await tap('OK')
  await told('Their egg has just come')
  await tap('Collect the egg')
  await sees('Field egg')
})

test('a pair that was hurried is not taken back without its egg, though the answer is late', async () => {
  await play('veteran', { prepare: (player) => consigned(now() + HOUR, 50)(player) })
  await open(222)
  spoil('PetHouse.MsgPetHouseLayCardBuyHappyReq', 'late')
  await tap('Speed up')
  await tap('OK')
  await tap('Take them back')
  await answer()
  await seconds(1)
  await tap('OK')
  await tap('Collect the egg')
  await sees('Field egg')
})

test('an egg that is told twice lies in the room once', async () => {
  await play('veteran', { prepare: consigned(1, 100) })
  await open(222)
  spoil('PetHouse.MsgPetHouseGetPetEggReq', 'doubled')
  await tap('Collect the egg')
  await sees('Field egg')
  expect(residents()).toHaveLength(residentsOf(player).length)
})
