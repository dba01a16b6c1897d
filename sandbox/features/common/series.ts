/*
 * Lays out lists of translated names as texts with consecutive ids. `series` gives each entry the
 * first id plus its place, so a list's order is part of its meaning, and one list can be laid out
 * under several first ids.
 */
import type { Texts } from '../../features'

type Series = Texts[number][]

/** Texts that the client finds by counting on from the id of the first. */
export const series = (first: number, texts: Series): Texts =>
  Object.fromEntries(texts.map((text, index) => [first + index, text]))

const QUALITIES: Series = [
  ['普通', 'Common', '일반'],
  ['优秀', 'Fine', '고급'],
  ['稀有', 'Rare', '희귀'],
  ['史诗', 'Epic', '영웅'],
  ['传说', 'Legendary', '전설'],
  ['神话', 'Mythic', '신화'],
  ['辉耀', 'Radiant', '찬란'],
]
const ATTACK_KINDS: Series = [
  ['物理', 'Physical', '물리'],
  ['特殊', 'Special', '특수'],
  ['防护', 'Guard', '방어'],
  ['治疗', 'Heal', '치료'],
  ['强化', 'Boost', '강화'],
  ['干扰', 'Hex', '방해'],
]
const RANGES: Series = [
  ['自身', 'Self', '자신'],
  ['单体', 'Single', '단일'],
  ['群体', 'Group', '다수'],
  ['全体', 'All', '전체'],
]
const EGG_GROUPS: Series = [
  ['原野', 'Field', '들판'],
  ['水域', 'Water', '물가'],
  ['天空', 'Sky', '하늘'],
  ['草木', 'Plant', '초목'],
  ['矿石', 'Mineral', '광물'],
  ['幻灵', 'Spirit', '환령'],
]
const APTITUDES: Series = [
  ['平凡', 'Average', '평범'],
  ['良好', 'Good', '양호'],
  ['优秀', 'Great', '우수'],
  ['完美', 'Perfect', '완벽'],
]
const NUMERALS = '一 二 三 四 五 六 七 八 九 十 十一 十二'.split(' ')
/**
 * Calls `text` with 1 up to and including `last`. NUMERALS has twelve entries, so texts that use
 * it can't go past 12.
 */
const upTo = (last: number, text: (n: number) => Texts[number]) =>
  Array.from({ length: last }, (_, index) => text(index + 1))

const TRAINER_RANKS = upTo(3, (n) => [`${NUMERALS[n - 1]}阶`, `Rank ${n}`, `${n}단계`])
/** By the tenths of the price that are still paid. */
const DISCOUNTS = upTo(9, (n) => [`${n}折`, `${100 - 10 * n}% off`, `${100 - 10 * n}% 할인`])
const NUMBERS = upTo(12, (n) => [NUMERALS[n - 1]!, `${n}`, `${n}`])

/**
 * Later spreads win where ids meet. The six attack kinds from 1001923 end at 1001928, right before
 * the ranges, so a seventh kind would be overwritten by 'Self'. The third discount lands on
 * 1002300 and reads '70% off', as three tenths are still paid.
 */
export const i18n: Texts = {
  ...series(1001278, ATTACK_KINDS),
  ...series(1001541, QUALITIES),
  ...series(1001549, EGG_GROUPS),
  ...series(1001565, TRAINER_RANKS),
  ...series(1001769, QUALITIES.slice(0, 5)),
  ...series(1001923, ATTACK_KINDS),
  ...series(1001929, RANGES),
  ...series(1002298, DISCOUNTS),
  ...series(1002396, EGG_GROUPS),
  ...series(1002403, APTITUDES),
  ...series(1003633, NUMBERS),
}
