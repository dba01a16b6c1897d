import { onAll, rewards, rows } from '../../rewards'
import type { Tables } from '../../tables'
import { card, LINEAGES } from '../elves/species'
import { about, item } from '../item/items'

const PIECES: [zh: string, en: string, icon: string][] = [
  ['提灯', 'lantern', 'lantern'],
  ['斗篷', 'cloak', 'coat'],
  ['手套', 'gloves', 'gloves'],
  ['长靴', 'boots', 'boots'],
  ['护符', 'charm', 'amulet'],
  ['背包', 'backpack', 'sack'],
]
const SETS: [zh: string, en: string][] = [
  ['旅人', 'Traveller’s'],
  ['守林', 'Ranger’s'],
  ['星辉', 'Starlit'],
  ['晨曦', 'Daybreak'],
]

/** The pieces of the trainer's equipment: item 8102 is the cloak of the first set. */
const pieces = SETS.flatMap(([zhSet, enSet], set) =>
  PIECES.map(([zh, en, icon], i) => ({
    id: 8000 + 100 * (set + 1) + i + 1,
    name: [`${zhSet}${zh}`, `${enSet} ${en}`] as [string, string],
    icon: `${icon}-${set + 1}`,
    type: i + 1,
    lv: 1 + set * 20,
    quality: set + 2,
  })),
)

const strengthening = (lv: number) => ({
  cost: rewards([2, 200 * (lv + 1)]),
  costid: 6022,
  costcount: 1 + Math.floor(lv / 5),
  attr: onAll(4 * lv),
})

export const tables: Tables = {
  protagonist: rows(100, (lv) => ({ exp: lv === 100 ? 0 : 50 * lv * lv, property: onAll(lv) })),
  item: Object.fromEntries(
    pieces.map(({ id, quality, icon, name, type }) => [
      id,
      item('EQUIPMENT', quality, icon, name, {
        equipmenttype: type,
        ...about(
          '训练师的装备，穿上后全队都会变强。',
          'Trainer gear. Wear it and your whole team grows stronger.',
        ),
      }),
    ]),
  ),
  equipment: Object.fromEntries(
    pieces.map(({ id, type, lv, quality }) => [id, { type, lv, quality, initial: [[type, 10 * lv, 0]] }]),
  ),
  equipmentlv: { 0: strengthening(0), ...rows(100, strengthening) },
  // All pieces strengthened to a multiple of ten.
  equipmentMaster: Object.fromEntries(
    [10, 20, 30, 40, 50, 60, 70, 80, 90, 100].map((lv) => [lv, { attribute: onAll(lv * 5) }]),
  ),
  equipmentAttribute: rows(6, () => ({ num: [10, 500] })),
  cardcarry: { 8601: { attribute: [[6, 500, 1]] }, 8602: { attribute: [[1, 500, 1]] } },
  // One set for each line of creatures.
  atlas: Object.fromEntries(
    LINEAGES.map((line, i) => [
      i + 1,
      { name: card[line[0]!]!.name, combination: line, property: onAll(line.length) },
    ]),
  ),
}

export const placeholder = true
