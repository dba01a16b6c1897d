import type { PetHouse } from '../../../src/protocol'
import { HATCH_VALUE } from '../../../src/rules/breeding'
import type { Player } from '../../player'
import { rewards, rows } from '../../rewards'
import { type Tables, words } from '../../tables'
import { ADD } from '../item/bag'
import { about, item } from '../item/items'
import { newResidentUid, residentsOf } from '../pet/house'
import { kindOf } from '../pet/kinds'
import { STRAW } from './house'

export const HATCHES_AT = 100
const FIRST = 1011100

/** By egg group; each holds a pet of that type. */
const NAMES: [zh: string, en: string, kr: string][] = [
  ['原野蛋', 'Field egg', '들판 알'],
  ['水域蛋', 'Water egg', '물가 알'],
  ['天空蛋', 'Sky egg', '하늘 알'],
  ['草木蛋', 'Plant egg', '초목 알'],
  ['矿石蛋', 'Mineral egg', '광물 알'],
  ['幻灵蛋', 'Spirit egg', '환령 알'],
]

const byGroup = <Row>(row: (name: (typeof NAMES)[number], group: number) => Row) =>
  Object.fromEntries(NAMES.map((name, at) => [FIRST + at + 1, row(name, at + 1)]))

export const tables: Tables = {
  eggGroup: rows(NAMES.length, (group) => ({
    egg: FIRST + group,
    consum: rewards([STRAW, 4 + group]),
    eggname: words(...NAMES[group - 1]!),
    eggicon: `egg${group}`,
    animpathid: FIRST + group,
  })),
  item: byGroup((name, group) =>
    item(
      'PROP',
      4,
      `pet/egg${group}`,
      name,
      about(
        '在宠物房里照顾它，就会孵化。',
        `A ${name[1].toLowerCase()}. Care for it in the pet room until it hatches.`,
        '펫 룸에서 돌보면 부화합니다.',
      ),
    ),
  ),
  animpath: byGroup((_, group) => ({ type: 1, path: `egg/${group}` })),
  configvalue: { 10361: { content: `0|10|40|70|${HATCHES_AT}` } },
}

export function layEgg(player: Player, group: number, value = 0): PetHouse.HousePet {
  const uid = newResidentUid(player)
  const egg = {
    uid,
    id: FIRST + group,
    petId: kindOf(group, uid),
    cultureAttr: [{ type: HATCH_VALUE, value }],
    cdList: [],
  }
  residentsOf(player).push(egg)
  player.send('PetHouse.MsgPetHousePetUpdate', { list: [{ opt: ADD, pet: egg }] })
  return egg
}

export function veteran(player: Player) {
  layEgg(player, 5, 35)
}
