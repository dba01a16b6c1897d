/*
 * Spends the draws won underground on a wheel of ten prizes. Drawing and claiming are two
 * requests: the drawn row is stored in the descent and cleared once its prize is given, so a
 * second claim gives nothing.
 */
import { dice } from '../../dice'
import type { Handlers } from '../../game'
import { COINS, DIAMONDS, rewards, rows } from '../../rewards'
import type { Tables } from '../../tables'
import { CLAWS, equipmentId, LUCK_STONE, MASK, POLISH, SCRAP } from '../gear/equipment_kinds'
import { RUBY, SAPPHIRE, stoneId } from '../gear/stone_kinds'
import { giveAll } from '../item/goods'
import { descentOf, SEASON } from './season'

/**
 * The weights add up to 100 and so read as per cent: the 300 diamonds come up in 2 of 100 draws on
 * average.
 */
const SLOTS: [item: number, count: number, weight: number][] = [
  [DIAMONDS, 300, 2],
  [SCRAP, 20, 20],
  [stoneId(RUBY, 3), 1, 10],
  [COINS, 30_000, 20],
  [equipmentId(CLAWS, 4), 1, 4],
  [POLISH, 5, 14],
  [DIAMONDS, 50, 10],
  [stoneId(SAPPHIRE, 4), 1, 6],
  [LUCK_STONE, 2, 12],
  [equipmentId(MASK, 5), 1, 2],
]

function prizeOf(row: number) {
  const [item, count] = SLOTS[row - 1]!
  return rewards([item, count])
}

export const tables: Tables = {
  dungeonturntable: rows(SLOTS.length, (row) => ({ quarter: SEASON, reward: prizeOf(row) })),
}

export const messages: Handlers = {
  // A draw that was never claimed is told again, and costs nothing.
  'Dungeons.MsgGetFateRingRewardIdReq'(player) {
    const descent = descentOf(player)
    if (!descent.drawn) {
      if (descent.draws <= 0) return player.refuse()
      descent.draws -= 1
      // Rows count from 1, which matches the table and keeps a drawn row from being 0, since 0
      // would pass for no draw.
      descent.drawn = 1 + SLOTS.indexOf(dice.weighted(SLOTS, ([, , weight]) => weight))
    }
    player.send('Dungeons.MsgGetFateRingRewardIdRsp', { rewardId: descent.drawn, fateCount: descent.draws })
  },

  'Dungeons.MsgGetFateRingReq'(player) {
    const descent = descentOf(player)
    if (descent.drawn) giveAll(player, prizeOf(descent.drawn))
    descent.drawn = undefined
  },
}
