import { beforeAll, expect, it, vi } from 'vitest'
import { Growth } from '../../src/mgrs/code_base/creatures'
import { getUpLevelFunc } from '../../src/mgrs/code_base/stats'
import type { StatBasis } from '../../src/rules/stat_bonuses'
import { creatureStat } from '../../src/rules/stats'
import { Config } from '../../src/tables'
import { zqx } from '../../src/zqx'
import { useManagers, useStore, useTables } from './world'

const HP = 0
const ATTACK = 1
const UID = 7

const creature = {
  uid: UID,
  id: 25,
  character: 3,
  selfAttr: [{ value: 10 }, { value: 20 }],
  effortAttr: [{ value: 5 }, { value: 6 }],
  cultureAttr: [
    { type: Growth.LEVEL, value: 9 },
    { type: Growth.STAR, value: 1 },
    { type: Growth.RANK, value: 2, exp: 3 },
    { type: Growth.EVOLUTION, value: 1 },
    { type: Growth.GIANT, value: 1, exp: 4 },
  ],
  team: { pos: [1], index: [1] },
}

beforeAll(() => {
  vi.spyOn(console, 'warn').mockImplementation(() => {})
})

/** Every creature has 1000 of everything before the bonuses. */
const plain = {
  card: { 25: { hp: 1, phyattack: 1, quality: 1, assess: 1 } },
  configvalue: {
    10381: { content: '1|0|0|1|0|1|1000|1' },
    10382: { content: '1|0|0|1|0|1|1000|1' },
    10183: { content: '1' },
  },
}

const worn = { enter: true, owner: UID, equipdata: [{ type: 1, value: 500, percent: true }] }
const team = { teamType: 1, index: 1, info: [creature], form: { formId: 2, stand: [0, UID] }, formInfo: [3] }
const stone = { stoneId: 40, stoneStatus: 2, badgeInfo: [{ badgeId: 50, badgeLv: 6 }] }
const stones = { alliburrstone: { 1: { itemid: 40, type: 1, attribute: [2, 1, 0] } } }

/** Tables, store records, and the HP that the one source makes of 1000. */
const sources: Record<string, [tables: object, records: object, hp: number]> = {
  'trainer level': [
    {
      protagonist: {
        30: {
          property: [
            [9, 70.9],
            [9, 1],
          ],
        },
      },
    },
    { roleInfo: { roleData: { lv: 30 } } },
    1070,
  ],
  'trainer equipment, strengthened': [
    {
      equipment: {
        5: {
          type: 2,
          initial: [
            [1, 10, 0],
            [2, 99, 0],
          ],
        },
      },
      equipmentlv: {
        8: {
          attr: [
            [1, 1000, 1],
            [2, 99, 0],
          ],
        },
      },
    },
    {
      equipData: { list: [{ id: 5, uid: 1 }] },
      equipStrengData: {
        list: [
          { type: 2, value: 8 },
          { type: 3, value: 8 },
        ],
      },
    },
    1111,
  ],
  "a piece's own values": [
    {},
    {
      equipData: { list: [{ id: 5, uid: 1 }] },
      bagInfo: { mapBag: [{ uid: 1, equipdata: [{ type: 1, value: 40 }] }] },
    },
    1040,
  ],
  'all equipment strengthened': [
    { equipmentMaster: { 20: { attribute: [[1, 60, 0]] }, 30: { attribute: [[1, 1, 0]] } } },
    {
      equipStrengData: {
        list: [
          { type: 1, value: 29 },
          { type: 2, value: 31 },
        ],
      },
    },
    1060,
  ],
  'no strengthening at all': [{ equipmentMaster: { 10000: { attribute: [[1, 5, 0]] } } }, {}, 1005],
  outfits: [{ wardrobe: { 3: { attr1: [[1, 30, 0]] } } }, { wardrobeInfo: { list: [{ id: 3 }] } }, 1030],
  'collection sets': [
    {
      atlas: {
        1: { combination: [1, 2], property: [[1, 7, 0]] },
        2: { combination: [1], property: [[1, 8, 0]] },
      },
    },
    { AtlasData: { atlasList: [{ info: [1] }, { info: [1] }] } },
    1008,
  ],
  'creature equipment': [
    { cardequipment: { 6: { attr: [[], [[1, 100, 0]]] } } },
    // A skill book lies in the same bag.
    {
      bagInfo: {
        mapBag: [
          { ...worn, id: 5 },
          { ...worn, id: 6, cultureAttr: [{ type: 1, value: 1 }] },
        ],
      },
    },
    1155,
  ],
  'carried items': [
    { cardcarry: { 8: { attribute: [[1, 11, 0]] } } },
    {
      bagInfo: {
        carryBag: [
          { ...worn, id: 8 },
          { id: 8, owner: UID },
        ],
      },
    },
    1011,
  ],
  'power stones': [{}, { bagInfo: { stoneBag: [worn, { ...worn, owner: 8 }] } }, 1050],
  formation: [
    { embattle: { 1: { type: 2, lv: 3, attribute: [[[1, 1, 0]], [[1, 12, 0]]] } } },
    { teamInfo: { list: [team] } },
    1012,
  ],
  'rank injection': [
    {
      cardrank: {
        1: { ranklv: 2, exp: 2, attributes: [[1, 13, 0]] },
        2: { ranklv: 2, exp: 3, attributes: [[1, 1, 0]] },
      },
    },
    {},
    1013,
  ],
  'giant form': [
    {
      cardgiant: {
        1: { type: 1, lv: 4, attribute: [[1, 14, 0]] },
        2: { type: 2, lv: 4, attribute: [[1, 1, 0]] },
      },
    },
    {},
    1014,
  ],
  'titles that are won': [
    {
      title: {
        1: { id: 1, attr: [[1, 15, 0]] },
        2: { id: 2, attr: [[1, 1, 0]] },
      },
    },
    {
      titleInfo: {
        list: [
          { id: 1, acitived: true },
          { id: 2, condition: 4 },
        ],
      },
    },
    1015,
  ],
  'guild fossils and their suit': [
    {
      alliancefossilsuit: { 1: { type: 1, lv: 2, attr: [[1, 10, 0]], extraattr: [[1, 6, 0]] } },
      alliancefossil: {
        1: { itemid: 3, lv: 1, position: [1], attr: [[1, 1, 0]] },
        2: { itemid: 3, lv: 1, position: [2], attr: [[1, 20, 0]] },
      },
    },
    { FossilData: { fossilSuitInfo: [{ type: 1, level: 2, itemInfo: [{ itemId: 3, level: 1 }] }] } },
    1036,
  ],
  'a stone, a hundredth of its percentage': [
    { alliburrstone: { 1: { itemid: 40, type: 1, attribute: [1, 20000, 1] } } },
    { Burrstone: { stoneInfo: [stone] } },
    1020,
  ],
  'stone plate research': [
    { ...stones, alliburrstonelvup: { 1: { id: 4, attr: [[1, 17, 0]] } } },
    { Burrstone: { stoneInfo: [stone], burrInfo: { burrStatus: 1, burrLv: 4 } } },
    1017,
  ],
  'badges and badge sets': [
    {
      ...stones,
      allibadgelvup: { 1: { itemid: 50, level: 6, located: [2], attr: [[1, 18, 0]] } },
      allibadgecharacter: {
        1: { itemid: 40, level: 6 },
        2: { itemid: 40, level: 6, special: [[1, 100, 0]] },
      },
    },
    { Burrstone: { stoneInfo: [stone] } },
    1118,
  ],
  'no stone, so no badge either': [
    { allibadgelvup: { 1: { itemid: 50, level: 6, located: [2], attr: [[1, 18, 0]] } } },
    { Burrstone: { stoneInfo: [stone] } },
    1000,
  ],
  'super-ancient form': [{ superancient: { 2: { attr: [[1, 19, 0]] } } }, {}, 1019],
  nature: [{ character: { 3: { attr: [[1, 1000, 0]] } } }, {}, 1100],
}

/** The creature stands second in its formation. */
function basis(tables: object, records: object): StatBasis {
  useTables({ ...plain, ...tables })
  useStore(records as Record<string, unknown>)
  return {
    tables: Config,
    store: zqx.NewStore.getData as StatBasis['store'],
    creature: creature as unknown as StatBasis['creature'],
    growth: { [Growth.GIANT]: 4, [Growth.ANCIENT]: 2 },
    place: 2,
    assist: [],
  }
}

it.each(Object.entries(sources))('adds what comes from %s', (_, [tables, records, hp]) => {
  expect(creatureStat(basis(tables, records), HP)).toBe(hp)
})

it('gives super-ancient level 0 no bonus', () => {
  const ordinary = {
    ...basis({ superancient: { 0: { attr: [[1, 19, 0]] } } }, {}),
    growth: { [Growth.ANCIENT]: 0 },
  }
  expect(creatureStat(ordinary, HP)).toBe(1000)
})

it('gives the gear of a creature outside the battle teams no value', () => {
  const [tables, records] = sources['creature equipment']!
  const resting = { ...basis(tables, records), creature: { ...creature, team: { pos: [0], index: [0] } } }
  expect(creatureStat(resting as unknown as StatBasis, HP)).toBe(1000)
})

it.each([
  ['as it is', 9, 190],
  ['after a level', 0, 212],
  ['after an evolution', 3, 215],
])('previews an attribute %s', (_, step, attack) => {
  const content = (content: string) => ({ content })
  useTables({
    card: { 25: { phyattack: 45, quality: 2, assess: 3 } },
    configvalue: {
      10382: content('2|2|1|10|4|50|5|1'),
      10169: content('1|3'),
      10181: content('9|2'),
      10170: content('0.2|0.4'),
      10183: content('1|1.2|1.5'),
    },
  })
  useStore({ bagInfo: { cardUidData: { [UID]: creature } } })
  const spirit = { getMainTeamPos: () => 0, getCheerTeamPos: () => [[2, 10.5]] }
  useManagers({ DataMgr: { getDataInst: (() => spirit) as never } })
  expect(getUpLevelFunc(UID, step, ATTACK)).toBe(attack + 10)

  // The assist team does not help its own members.
  useStore({
    bagInfo: { cardUidData: { [UID]: creature } },
    teamInfo: { list: [{ teamType: 5, index: 1, info: [creature] }] },
  })
  expect(getUpLevelFunc(UID, step, ATTACK)).toBe(attack)
  expect(getUpLevelFunc(99, step, ATTACK)).toBe(0)
})
