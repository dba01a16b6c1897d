import type { Player } from '../../player'
import { COINS, DIAMONDS, rewards } from '../../rewards'
import { tables as served, type Tables, words } from '../../tables'
import { diamondsFor } from '../elves/make_up'
import { BOOKS } from '../elves/skill_books'
import { BISCUIT } from '../elves/species'
import {
  COMET_ORE,
  DAWN_DEW,
  EVOLUTION_LAMP,
  MINT,
  MOONSTONE,
  PRISM,
  RELIC,
  STAR_HEART,
  STARDUST,
  TITAN_SEED,
} from '../elves/step_goods'
import { manualOf } from '../formation/formations'
import { giveAll } from '../item/goods'
import { button, level, NOWHERE } from '../main/button'
import { changeRole, roleOf } from '../role/role'
import type { Shops, Wares } from './mall'
import { type Line, shelf } from './shelves'

const [STORE, GUILD, TAILOR, ATELIER, ARENA, MARKET, STONES, ZODIAC] = [1, 4, 7, 8, 9, 16, 17, 18]
const [ARENA_POINTS, CONTRIBUTION, GYM_POINTS, STAR_COINS] = [10, 11, 12, 13]
const ATELIER_BUTTON = 1710201

export const tables: Tables = {
  configvalue: {
    10280: {
      content: words(
        '1:杂货铺:0|4:公会与道馆:0|9:竞技场:0',
        '1:General store:0|4:Guild & gym:0|9:Arena:0',
        '1:잡화점:0|4:길드·도장:0|9:투기장:0',
      ),
    },
    10281: {
      content: words(
        '16:集市:0|17:力量石:0|18:星座:0',
        '16:Market:0|17:Stones:0|18:Zodiac:0',
        '16:장터:0|17:힘의 돌:0|18:별자리:0',
      ),
    },
    10282: {
      content: words(
        `7:裁缝铺:0|8:名匠坊:${ATELIER_BUTTON}`,
        `7:Tailor:0|8:Atelier:${ATELIER_BUTTON}`,
        `7:양복점:0|8:아틀리에:${ATELIER_BUTTON}`,
      ),
    },
  },
  buttonsort: {
    [ATELIER_BUTTON]: button(NOWHERE, 0, 'coat-7', ['名匠坊', 'Atelier', '아틀리에'], level(60)),
  },
}

const refreshes = [20, 40]

export const shops: Shops = {
  [TAILOR]: {},
  [ATELIER]: {},
  [ARENA]: {},
  [MARKET]: {
    stock: {
      size: 12,
      refreshes: [0, ...refreshes],
      open: (player) => served.vip[roleOf(player).vip]?.buynum ?? 0,
    },
  },
  [STONES]: { stock: { size: 9, refreshes } },
  [ZODIAC]: { stock: { size: 9, refreshes } },
}

/** What the growth of creatures asks for costs the same wherever it is paid in diamonds. */
const growth = (id: number, count: number): Line => [id, count, DIAMONDS, diamondsFor(id, count)]

/** Pieces of the outfits that are made of them; odd outfits are for boys. */
const pieces = (count: number, price: number, daily: number, discount = 10) =>
  [9, 10, 11, 12].map(
    (outfit): Line => [
      8700 + outfit,
      count,
      DIAMONDS,
      price,
      { daily, discount, row: { sexlimit: 2 - (outfit % 2) } },
    ],
  )

export const wares: Wares = {
  ...shelf(STORE, 1710201, [
    growth(COINS, 20_000),
    growth(COINS, 250_000),
    [6051, 5, COINS, 2_000],
    [6052, 5, DIAMONDS, 30],
    [6022, 10, COINS, 8_000],
    growth(STARDUST, 10),
    growth(DAWN_DEW, 10),
    [6036, 5, DIAMONDS, 60],
    growth(EVOLUTION_LAMP, 1),
    growth(BISCUIT, 10),
    growth(PRISM, 5),
    growth(MINT, 1),
    [811101, 1, DIAMONDS, 50],
    [811102, 1, DIAMONDS, 200],
    [813021, 5, DIAMONDS, 60],
    growth(COMET_ORE, 1),
  ]),
  ...shelf(
    GUILD,
    1710321,
    // Who comes from a gym and who comes for the guild both see at once what they can buy.
    [
      [6038, 10, CONTRIBUTION, 100],
      [6036, 5, CONTRIBUTION, 150],
      [6042, 1, CONTRIBUTION, 300],
      [COINS, 30_000, GYM_POINTS, 60],
      [6034, 20, GYM_POINTS, 80],
      [6052, 10, GYM_POINTS, 100],
      ...[6027, 6028, 6029, 6030, 6031, 6032].map((stone): Line => [stone, 2, CONTRIBUTION, 50]),
    ],
    { row: { disattr: 'allimallrate' } },
  ),
  ...shelf(TAILOR, 1710231, [...pieces(3, 180, 2, 8), ...pieces(1, 60, 3)]),
  ...shelf(ATELIER, 1710241, pieces(10, 580, 1)),
  ...shelf(
    MARKET,
    1710251,
    [
      [6051, 10, COINS, 3_000, { daily: 5 }],
      [6022, 20, COINS, 12_000, { daily: 5 }],
      [6034, 20, COINS, 30_000],
      [6052, 10, DIAMONDS, 50],
      [8203, 1, COINS, 40_000, { daily: 1 }],
      [6038, 10, COINS, 60_000],
      [6041, 1, COINS, 50_000],
      [6061, 1, DIAMONDS, 60],
      [6036, 10, DIAMONDS, 100],
      [8304, 1, DIAMONDS, 240, { daily: 1 }],
      [6042, 1, DIAMONDS, 120],
      [EVOLUTION_LAMP, 3, DIAMONDS, 65],
      [6043, 1, DIAMONDS, 300],
      [6063, 1, DIAMONDS, 360],
      [6044, 1, DIAMONDS, 880, { daily: 1 }],
      [1111, 1, DIAMONDS, 3_600, { daily: 1, row: { showimage: 1111 } }],
    ],
    { daily: 2 },
  ),
  ...shelf(
    ARENA,
    1710501,
    [
      ...[1, 2, 3, 4, 5, 6, 7].map((formId): Line => [manualOf(formId), 2, ARENA_POINTS, 100]),
      [6036, 5, ARENA_POINTS, 200],
      [6043, 1, ARENA_POINTS, 600],
      [6022, 30, ARENA_POINTS, 80],
      [6052, 10, ARENA_POINTS, 120],
      [COINS, 50_000, ARENA_POINTS, 150],
      // What only the last steps of growth ask for.
      [TITAN_SEED, 20, ARENA_POINTS, 150],
      [RELIC, 1, ARENA_POINTS, 300],
      [MOONSTONE, 1, ARENA_POINTS, 400],
      [STAR_HEART, 1, ARENA_POINTS, 600],
      ...BOOKS.map(({ piece }): Line => [piece, 5, ARENA_POINTS, 250]),
    ],
    { daily: 3, discount: 10 },
  ),
  ...shelf(
    ZODIAC,
    1710281,
    [
      [6034, 30, STAR_COINS, 60],
      [6052, 10, STAR_COINS, 60],
      [6038, 20, STAR_COINS, 100],
      [6036, 10, STAR_COINS, 150],
      [6042, 1, STAR_COINS, 150],
      [6037, 2, STAR_COINS, 200],
      [6063, 1, STAR_COINS, 400],
      [6044, 1, STAR_COINS, 900],
      [6022, 40, STAR_COINS, 50],
      [6061, 1, STAR_COINS, 80],
      [6043, 1, STAR_COINS, 350],
      [COINS, 100_000, STAR_COINS, 120],
    ],
    { daily: 2 },
  ),
}

export function veteran(player: Player) {
  giveAll(player, rewards([ARENA_POINTS, 800], [CONTRIBUTION, 600], [STAR_COINS, 500]))
  changeRole(player, { allimallrate: 8 })
}
