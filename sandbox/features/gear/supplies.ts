import type { Player } from '../../player'
import { COINS, DIAMONDS, rewards } from '../../rewards'
import { creatureOf } from '../elves/roster'
import { teamsOf } from '../formation/teams'
import { bags } from '../item/bag'
import { give, giveAll } from '../item/goods'
import type { Wares } from '../shop/mall'
import { type Line, shelf } from '../shop/shelves'
import {
  CLAWS,
  COLLAR,
  equipmentId,
  GREAT_LUCK_STONE,
  LUCK_STONE,
  MASK,
  POLISH,
  SCRAP,
} from './equipment_kinds'
import { DUST, EMERALD, RUBY, SAPPHIRE, SPRING_WATER, stoneId, TOPAZ } from './stone_kinds'
import { putOn } from './wearing'

const [STORE, STONE_SHOP] = [1, 17]

const PIECES = [
  [COLLAR, 1],
  [COLLAR, 2],
  [CLAWS, 2],
  [COLLAR, 3],
  [MASK, 3],
  [COLLAR, 4],
  [CLAWS, 4],
  [MASK, 4],
  [CLAWS, 5],
  [MASK, 5],
] as const

const STONES = [
  [RUBY, 1, 9],
  [SAPPHIRE, 2, 3],
  [EMERALD, 4, 1],
  [RUBY, 5, 1],
  [TOPAZ, 3, 1],
  [TOPAZ, 9, 1],
] as const

export function veteran(player: Player) {
  for (const [shape, quality] of PIECES) give(player, equipmentId(shape, quality), 1)
  for (const [kind, level, count] of STONES) give(player, stoneId(kind, level), count)
  giveAll(
    player,
    rewards(
      [SCRAP, 200],
      [POLISH, 30],
      [LUCK_STONE, 8],
      [GREAT_LUCK_STONE, 5],
      [SPRING_WATER, 30],
      [DUST, 300],
    ),
  )
  // The leader of the second team wears a piece.
  const wearer = creatureOf(player, teamsOf(player)[1]!.info[0]!.uid)!
  give(player, equipmentId(CLAWS, 3), 1)
  putOn(bags.mapBag.free(player, equipmentId(CLAWS, 3))[0]!, wearer, { pos: 1, key: 1 })
}

export const wares: Wares = {
  ...shelf(STORE, 9102011, [
    [equipmentId(COLLAR, 2), 1, COINS, 20_000],
    [equipmentId(CLAWS, 3), 1, DIAMONDS, 120],
    [equipmentId(MASK, 4), 1, DIAMONDS, 400],
    [POLISH, 5, DIAMONDS, 40],
    [LUCK_STONE, 1, DIAMONDS, 20],
    [GREAT_LUCK_STONE, 1, DIAMONDS, 60],
    [SPRING_WATER, 5, DIAMONDS, 40],
  ]),
  ...shelf(
    STONE_SHOP,
    9112011,
    [RUBY, SAPPHIRE, EMERALD, TOPAZ].flatMap((kind): Line[] => [
      [stoneId(kind, 1), 1, COINS, 10_000],
      [stoneId(kind, 2), 1, DUST, 80],
      [stoneId(kind, 3), 1, DUST, 240],
    ]),
    { daily: 4, discount: 10 },
  ),
}
