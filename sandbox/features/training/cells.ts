import { MINUTE } from '../../clock'
import { DIAMONDS, rewards } from '../../rewards'
import { type Rows, type Tables, words } from '../../tables'
import type { Counts } from '../item/counts'

export const [NORMAL, ADVANCED] = [1, 2]
export const [ROLLS, ADVANCED_ROLLS, GOLDEN_ROLLS] = [29, 30, 31]
export const MISHAP = 2

export const PRICES = {
  chosen: rewards([DIAMONDS, 10]),
  chosenAdvanced: rewards([DIAMONDS, 30]),
  treatment: rewards([DIAMONDS, 20]),
  /** Of advanced rolls beyond the free ones. */
  extra: [10, 20, 40],
}

const EFFORTS = [
  ['health', '生命', 'HP', '체력'],
  ['attack', '物攻', 'Attack', '공격'],
  ['magic', '特攻', 'Magic', '특공'],
  ['defence', '物防', 'Defence', '방어'],
  ['ward', '特防', 'Ward', '특방'],
  ['speed', '速度', 'Speed', '속도'],
] as const

const [SPARKLE, SMOKE] = [10028, 10059]

/** The normal board adds to an effort value, the advanced one to its cap. */
function gains(type: number, amount: number, quality: number): Rows['training'][] {
  const [zhCap, enCap, krCap] = type === NORMAL ? ['', '', ''] : ['上限', ' cap', ' 상한']
  return EFFORTS.map(([pic, zh, en, kr], at) => ({
    name: words(`${zh}${zhCap} +${amount}`, `${en}${enCap} +${amount}`, `${kr}${krCap} +${amount}`),
    ...{ type, quality, pic, anim: SPARKLE, attribuType: 1, attribu: [at + 1, amount] },
  }))
}

const pitfall = (type: number): Rows['training'] => ({
  name: words('绊脚石', 'Loose rock', '걸림돌'),
  ...{ type, quality: 6, pic: 'ore-9', anim: SMOKE, attribuType: MISHAP, attribu: [] },
})

const CELLS = [
  ...[...gains(NORMAL, 2, 2), ...gains(NORMAL, 5, 4), pitfall(NORMAL)],
  ...[...gains(ADVANCED, 1, 3), ...gains(ADVANCED, 2, 5), pitfall(ADVANCED)],
]

export const tables: Tables = {
  training: Object.fromEntries(CELLS.map((cell, at) => [at + 1, cell])),
  consume: {
    31: { consumeDefs: PRICES.chosen },
    32: { consumeDefs: PRICES.chosenAdvanced },
    34: { consumeDefs: PRICES.treatment },
  },
  configvalue: { 10283: { content: ['gold', ...PRICES.extra].join('|') } },
}

export const counts: Counts = {
  [ROLLS]: { name: words('训练', 'training rolls', '훈련'), daily: 10, buyable: 0, recovers: 30 * MINUTE },
  [ADVANCED_ROLLS]: { name: words('高级训练', 'advanced rolls', '고급 훈련'), daily: 3, buyable: 0 },
  [GOLDEN_ROLLS]: { name: words('黄金骰子', 'golden dice', '황금 주사위'), daily: 3, buyable: 0 },
}
