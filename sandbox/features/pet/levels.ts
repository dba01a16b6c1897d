/*
 * Makes the table of the 25 pet levels, with what each costs, asks for and gives back, and the two
 * items that pay for growth. Every figure comes from the level and its star, which rises after
 * each five levels.
 */
import { COINS, rewards } from '../../rewards'
import type { Rows, Tables } from '../../tables'
import { about, item } from '../item/items'

export const BISCUIT = 8011
export const RIBBON = 8012

const TOP_LEVEL = 25
const LEVELS_A_STAR = 5

/**
 * Levels 1 to 5 have no star, level 6 has one and level 25 has four.
 */
export const starsAt = (level: number) => Math.floor((level - 1) / LEVELS_A_STAR)
export const hpAt = (level: number) => 480 + 120 * level

function levelRow(level: number): Rows['petlevel'] {
  const star = starsAt(level)
  // True for levels 6, 11, 16 and 21, the first of each star. starsAt(0) is -1, so without the
  // first test level 1 would count too. Level 11 gives back 11 biscuits and 4 rosettes.
  const advanced = star > 0 && star > starsAt(level - 1)
  return {
    hp: hpAt(level),
    lvlimit: (star + 1) * LEVELS_A_STAR,
    cost: rewards([BISCUIT, 2 * level], [COINS, 500 * level]),
    star,
    intimacy: star + 1,
    costpet: star > 2 ? 3 : 2,
    starcost: rewards([RIBBON, 4 * Math.max(1, star)], [COINS, 5000 * Math.max(1, star)]),
    free: advanced ? rewards([BISCUIT, level], [RIBBON, 2 * star]) : rewards([BISCUIT, level]),
  }
}

export const tables: Tables = {
  petlevel: Object.fromEntries(Array.from({ length: TOP_LEVEL }, (_, at) => [at + 1, levelRow(at + 1)])),
  item: {
    [BISCUIT]: item(
      'PROP',
      3,
      'bone-4',
      ['宠物饼干', 'Pet biscuit', '펫 비스킷'],
      about('用于提升宠物等级。', 'Crunchy and filling. Raises a pet’s level.', '펫의 레벨을 올립니다.'),
    ),
    [RIBBON]: item(
      'PROP',
      4,
      'medal-6',
      ['宠物奖章', 'Pet rosette', '펫 메달'],
      about('用于宠物进阶。', 'A proud prize that a pet needs to advance.', '펫 승급에 필요합니다.'),
    ),
  },
}
