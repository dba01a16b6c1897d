/*
 * Computes the tables for stars, awakenings, ranks, evolution and giant forms from row numbers.
 * Where a table has two dimensions, division picks the outer one and the remainder the inner one,
 * so the block sizes in the formulas must agree with the row counts.
 */
import { onAll, rewards, rows } from '../../rewards'
import type { Tables } from '../../tables'
import { card } from './species'

const COINS = 2
const STAR_SAND = 6034
const DAWN_DEW = 6038
const RANK_CORE = 6036
const EVOLUTION_LAMP = 6037

export const tables: Tables = {
  cardstar: rows(10, (star) => ({
    lv: star * 8,
    consume: rewards([COINS, 1000 * star], [STAR_SAND, 5 * star]),
    effort: 10,
  })),
  cardawaken: rows(5 * Object.keys(card).length, (row) => {
    // Five awakenings for each species, in ascending order of id: row 7 is the second species at
    // awakening 1, which needs 3 stars.
    const awaken = (row - 1) % 5
    return {
      cardid: Number(Object.keys(card)[Math.floor((row - 1) / 5)]),
      awaken,
      needstar: awaken + 2,
      consumes: rewards([COINS, 5000 * (awaken + 1)], [DAWN_DEW, 10 * (awaken + 1)]),
      samename: 1 + Math.floor(awaken / 2),
    }
  }),
  cardrank: rows(24, (row) => {
    // Six ranks of four rows. The first three light up parts of the rank and the fourth is the
    // breakthrough: row 8 is rank 1 with exp 3, and needs level 20 + 12 + 9 = 41.
    const ranklv = Math.floor((row - 1) / 4)
    const exp = (row - 1) % 4
    const breakthrough = exp === 3
    return {
      ranklv,
      exp,
      change: breakthrough ? 1 : 0,
      awakening: breakthrough ? Math.min(ranklv, 5) : 0,
      consumes: breakthrough ? rewards([COINS, 20000 * (ranklv + 1)], [RANK_CORE, 5 * (ranklv + 1)]) : [],
      samename: breakthrough ? 1 : 0,
      lv: 20 + ranklv * 12 + exp * 3,
      lighten: breakthrough ? [] : rewards([RANK_CORE, exp + 1]),
      inject: Math.min(ranklv + 1, 4),
      strive: breakthrough ? 10 : 0,
      attributes: onAll(10 * (ranklv + 1)),
    }
  }),
  cardevolution: Object.fromEntries(
    Object.entries(card)
      .filter(([, species]) => species.maxevolution > 0)
      .map(([id, { quality }]) => [
        id,
        {
          cardid: Number(id),
          lv: 0,
          qmlv: quality,
          needlv: quality * 8,
          consume: [rewards([COINS, 3000 * quality], [EVOLUTION_LAMP, quality])],
        },
      ]),
  ),
  cardgiant: rows(20, (row) => ({
    type: row > 10 ? 2 : 1,
    lv: ((row - 1) % 10) + 1,
    attribute: onAll(100 * (((row - 1) % 10) + 1), 1),
    cost: rewards([COINS, 10000 * row]),
  })),
  superancient: rows(10, (lv) => ({ attr: onAll(50 * lv) })),
}
