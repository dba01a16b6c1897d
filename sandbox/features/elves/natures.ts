/*
 * Turns a short list of natures into the table that describes them, with a bonus for the raised
 * attribute and a penalty for the lowered one.
 */
import type { Bonus } from '../../rewards'
import { type Said, type Tables, words } from '../../tables'

/** Each with the attribute that it raises and the one that it lowers. */
const NATURES: [name: Said, up: number, down: number][] = [
  [['平和', 'Calm', '차분'], 1, 1],
  [['勇敢', 'Brave', '용감'], 2, 6],
  [['聪慧', 'Bright', '총명'], 3, 2],
  [['沉稳', 'Steady', '듬직'], 4, 6],
  [['谨慎', 'Careful', '신중'], 5, 2],
  [['急躁', 'Hasty', '성급'], 6, 4],
  [['固执', 'Stubborn', '고집'], 2, 3],
  [['迷糊', 'Dreamy', '몽상'], 3, 4],
  [['淘气', 'Cheeky', '장난'], 4, 5],
  [['害羞', 'Shy', '수줍음'], 5, 6],
  [['开朗', 'Merry', '명랑'], 6, 3],
  [['悠闲', 'Laid-back', '느긋'], 1, 6],
]

/**
 * Attribute types count from 1, so the name of type 2 is at index 1.
 */
export const ATTRIBUTES: Said[] = [
  ['生命', 'HP', '체력'],
  ['物攻', 'Attack', '공격'],
  ['特攻', 'Magic', '특공'],
  ['物防', 'Defence', '방어'],
  ['特防', 'Ward', '특방'],
  ['速度', 'Speed', '속도'],
]

/**
 * For attribute 2 and a plus this gives "Attack +10%". The 10% is fixed here and must match the
 * 1000 ten-thousandths in the bonuses.
 */
function change(attribute: number, sign: string) {
  const [zh, en, kr] = ATTRIBUTES[attribute - 1]!
  return words(`${zh}${sign}10%`, `${en} ${sign}10%`, `${kr} ${sign}10%`)
}
const EVEN = words('能力均衡', 'Well balanced', '균형 잡힘')

function nature([name, up, down]: (typeof NATURES)[number]) {
  // The same attribute twice marks the neutral nature, which changes nothing.
  if (up === down) return { name: words(...name), des1: EVEN, des2: EVEN, attr: [] }
  const attr: Bonus[] = [
    [up, 1000, 1],
    [down, -1000, 1],
  ]
  return { name: words(...name), des1: change(up, '+'), des2: change(down, '-'), attr }
}

export const NATURE_COUNT = NATURES.length

export const tables: Tables = {
  character: Object.fromEntries(NATURES.map((row, i) => [i + 1, nature(row)])),
}
