import { expect, test } from 'vitest'
import { pieceOf } from '../../sandbox/features/equip/pieces'
import { bags, itemsOf } from '../../sandbox/features/item/bag'
import { changeRole, roleOf } from '../../sandbox/features/role/role'
import { passStages, STAR_SAND } from '../../sandbox/features/stages/stages'
import { EXAMINER } from '../../sandbox/features/trainer/degrees'
import { COINS } from '../../sandbox/rewards'
import { canUseTeam } from '../../src/mgrs/code_base/teams'
import { meets } from '../../src/rules/degrees'
import { has, spent, tapItem } from '../bag/trainer'
import {
  answer,
  asked,
  closeAll,
  command,
  count,
  enter,
  inside,
  npc,
  open,
  picture,
  play,
  player,
  sees,
  seesNo,
  spoil,
  tap,
  told,
  walkTo,
} from '../play'
import { battleCloses, battleOpens, FIELD, openStage } from '../stages/road'

const RAISE = 'Role.MsgTrainerUpReq'

test('the examiner raises the veteran to the third degree, once, and the third team opens', async () => {
  await play('veteran')
  await walkTo(npc(EXAMINER))
  await picture('the examiner')
  await tap(npc(EXAMINER))
  await sees('Rank 1 perks', 'ndNoNeed', 'ndNoNeed1', 'Completed')
  await picture('the first degree')
  await tap('tab3')
  await sees('Own 3 different species of Epic quality', 'Wear 1 × Lv.60 gear of Legendary quality')
  await seesNo('ndNoNeed')
  await picture('the third degree')
  const [coins, sand] = [has(COINS), has(STAR_SAND)]
  expect(canUseTeam(2)).toBe(false)
  spoil(RAISE, 'late')
  await tap('Advance')
  await tap('OK')
  expect(await spent()).toMatch(/Stardust\D*50$/)
  await tap('Advance')
  await told('Not so fast')
  await seesNo('OK')
  await answer()
  await sees(inside('stage', 'Rank 3'), 'Completed')
  await picture('advanced', 0.6)
  await tap('Completed')
  expect([asked(RAISE), coins - has(COINS), sand - has(STAR_SAND)]).toEqual([[{ id: 3 }], 200_000, 50])
  expect(canUseTeam(2)).toBe(true)
})

test('the boss of stage 60 leaves the gear that the third degree asks for', async () => {
  await play('veteran', {
    prepare(trainer) {
      passStages(trainer, 59)
      for (const piece of itemsOf(trainer))
        if (pieceOf(piece.id)?.quality === 5) bags.mapBag.take(trainer, piece)
    },
  })
  await enter(FIELD)
  await openStage()
  await battleOpens()
  await tap('Auto')
  await battleCloses()
  await tap('Bag')
  await tapItem(8401)
  await tap('Equip')
  await closeAll()
  await open(30)
  await tap('tab3')
  expect(count('ndUnmet')).toBe(0)
})

test('a new trainer meets no condition of the second degree, and may not look at the third', async () => {
  await play('new')
  await open(30)
  await tap('tab3')
  await told('Reach the rank before this one first')
  await tap('tab2')
  await tap('Advance')
  await told('You don’t meet all the requirements yet')
  await picture('unmet')
  expect([count('ndUnmet'), asked(RAISE)]).toEqual([3, []])
})

test('a condition that is met meanwhile leads on to the cost, and a refusal leaves the degree', async () => {
  await play('veteran', { prepare: (player) => changeRole(player, { lv: 39, coin: 0 }) })
  await open(30)
  await tap('tab3')
  expect(count('ndUnmet')).toBe(1)
  await command('setrolelv 40')
  await tap('Advance')
  await told('You can’t cover the cost yet')
  await command('additem 2 200000')
  spoil(RAISE, 'refused')
  for (const degree of [2, 3]) {
    await tap('Advance')
    await tap('OK')
    expect(roleOf(player).trainerlv).toBe(degree)
  }
})

test.each([
  [[2, 31], false],
  [[3, 7], true],
  [[3, 1], false],
  [[4, 2, 5, 70], true],
  [[4, 1, 5, 60], false],
  [[4, 1, 4, 70], false],
  [[5, 2, 4], true],
  [[5, 3, 4], false],
  [[9, 0], false],
])('the condition %j is met: %s', (condition, met) => {
  const gear = Array(2).fill({ quality: 5, lv: 70 })
  expect(meets(condition, { level: 50, stages: 30, gyms: [7], gear, species: [4, 5, 4] })).toBe(met)
})
