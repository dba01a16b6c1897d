import { expect, test } from 'vitest'
import { WHETSTONE } from '../../sandbox/features/equip/pieces'
import { addCount, countOf } from '../../sandbox/features/item/counts'
import { charge, held } from '../../sandbox/features/item/goods'
import { FEATHER } from '../../sandbox/features/nest/nests'
import { changeRole } from '../../sandbox/features/role/role'
import { BENTOS } from '../../sandbox/features/travel/agency'
import type { Player } from '../../sandbox/player'
import { rewards } from '../../sandbox/rewards'
import type { Messages } from '../../src/protocol'
import { dismiss, GRANDLEEK, STAR_TAB, TIDEFIN } from '../elves/steps'
import {
  asked,
  cell,
  closeAll,
  inside,
  open,
  play,
  scrollTo,
  seconds,
  slow,
  spoilFetch,
  tap,
  told,
  type,
} from '../play'

// What is under way on a slow line changes the price of the next one

const [ADVANCED_ROLLS, MINT] = [30, 6035]

const prepare = (trainer: Player) => {
  changeRole(trainer, { gold: 9000, coin: 24000 })
  for (const group of [BENTOS, ADVANCED_ROLLS]) addCount(trainer, group, 1 - countOf(trainer, group).today)
  for (const [id, left] of [
    [FEATHER, 1],
    [MINT, 1],
    [WHETSTONE, 0],
  ] as const)
    charge(trainer, rewards([id, held(trainer, id) - left]))
}

type Buy = (isFirst: boolean) => Promise<void>

const enhance: Buy = async (isFirst) => {
  await tap('Bag')
  await tap(isFirst ? 'ndEquip3' : 'Enhance all')
  if (isFirst) await tap('Enhance')
  if (isFirst) await tap('makeUp')
  await tap('btnPay')
}

test.each<[string, keyof Messages, Buy]>([
  [
    'a level of the pass, then two',
    'Activity.MsgActPassCardBuyLvReq',
    async (isFirst) => {
      await tap('Buy levels')
      if (!isFirst) await tap('ndAdd')
      await tap('Buy')
      await tap('ndCloseBtn')
    },
  ],
  [
    'a name, then another',
    'Role.MsgChangeNameReq',
    async (isFirst) => {
      await open(3)
      await type('editName', isFirst ? 'Verity' : 'Violet')
      // The word check comes back after the tap.
      spoilFetch('checkBlockWord', { late: 1 })
      await tap('btnRename')
      await seconds(1.5)
    },
  ],
  [
    'the last free lunch',
    'VelkariTravel.MsgUpdateTravelBentoReq',
    async (isFirst) => {
      const trip = cell('slots', isFirst ? 2 : 4)
      await open(108)
      await scrollTo(trip)
      await tap(inside(trip, 'Book'))
      await tap('btnBento')
    },
  ],
  [
    'the last free roll of the training',
    'Training.MsgTrainingDiceReq',
    async (isFirst) => {
      await open(131)
      await tap('Advanced')
      await tap(cell('members', isFirst ? 0 : 1))
      await tap('Roll')
    },
  ],
  [
    'the last feather for the nests',
    'NestVenture.MsgManuallyRefreshReq',
    async (isFirst) => {
      await open(102)
      await tap(isFirst ? 'Tide Pool' : 'Ember Den')
      await tap('Refresh')
    },
  ],
  [
    'the last mint for a nature',
    'Card.MsgClearCharacterReq',
    async (isFirst) => {
      await tap('Creatures')
      await tap('tab0')
      await tap(`slot${isFirst ? 0 : 1}`)
      await tap('btnNature')
      await tap('Reroll')
      await tap('OK')
    },
  ],
  [
    'coins for one star',
    'Card.MsgCardUpStarReq',
    async (isFirst) => {
      await tap('Creatures')
      await tap(STAR_TAB)
      await tap(`slot${isFirst ? GRANDLEEK : TIDEFIN}`)
      await tap('btnPay')
      await tap('OK')
      if (isFirst) await dismiss('A new star!')
    },
  ],
  ['one piece of gear, then all', 'Equip.MsgStrengEquipLvReq', enhance],
  [
    'a turn of the wheel, then ten',
    'Activity.MsgCrossWheelDrawReq',
    async (isFirst) => {
      await open(277)
      await tap(isFirst ? 'Draw 1' : 'Draw 10')
    },
  ],
  [
    'an egg that is hit, then ten times',
    'Activity.MsgOpenGoldenEggReq',
    async (isFirst) => {
      await open(191)
      await tap('autoBuy')
      await tap(isFirst ? 'Hit 1' : 'Hit 10')
    },
  ],
  [
    'a run in the park, then ten',
    'Activity.MsgRushPassReq',
    async (isFirst) => {
      await open(188)
      await tap('autoBuy')
      await tap(isFirst ? 'Run 1' : 'Run 10')
    },
  ],
])('%s: the second waits for the first', async (_, request, buy) => {
  await play('veteran', { prepare, settings: { CloseCheckComments: false } })
  const staysOpen = request === 'Activity.MsgActPassCardBuyLvReq'
  if (staysOpen) await open(140)
  slow(5)
  await buy(true)
  if (!staysOpen) await closeAll()
  await buy(false)
  await told('Not so fast')
  expect(asked(request)).toHaveLength(1)
  await seconds(12)
})
