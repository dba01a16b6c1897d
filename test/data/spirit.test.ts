import { beforeEach, describe, expect, it, vi } from 'vitest'
import { codeBase } from '../../src/mgrs/code_base'
import { Growth } from '../../src/mgrs/code_base/creatures'
import { DataMgr } from '../../src/mgrs/data_mgr'
import { zqx } from '../../src/zqx'
import { useManagers, useStore, useTables } from '../core/world'

const UID = 7
const spirit = () => zqx.DataMgr.getDataInst('Spirit')
const lit = vi.fn()

const cost = (count: number) => [{ type: 'item', value: `50:${count}` }]

const creature = {
  uid: UID,
  id: 25,
  power: 80,
  cultureAttr: [
    { type: Growth.LEVEL, value: 9 },
    { type: Growth.INTIMACY, value: 4 },
    { type: Growth.STAR, value: 2 },
    { type: Growth.AWAKENING, value: 1 },
    { type: Growth.RANK, value: 1, exp: 3 },
  ],
  effortAttr: [{ type: 3, value: 115, limitAdd: 5 }],
  selfAttr: [{ value: 10 }, { value: 20 }],
  attrList: [{ type: 2, value: 1000 }],
  team: { pos: [1, 3, 0, 0, 2], index: [1] },
}
const twin = { ...creature, uid: 8, power: 90 }

/** Tables and records with which a creature can take just the one step. */
const steps: Record<string, [tables: object, records: object, type: number]> = {
  getUpgradeRedPoint: [
    { cardlevel: { 9: { exp: 100 } }, configvalue: { 10166: { content: '10' } } },
    { roleInfo: { roleData: { lv: 10, cardexp: 100 } } },
    1,
  ],
  getEffortRedPoint: [
    {
      configvalue: { 10192: { content: '100|1' } },
      cardstar: { 2: { effort: 10 } },
      cardrank: { 1: { ranklv: 0, change: 1, strive: 1 }, 2: { ranklv: 1, change: 1, strive: 50 } },
    },
    { bagInfo: { countMgr: { 6029: 1 } } },
    1,
  ],
  getUpgradeStarRedPoint: [
    {
      card: { 25: { maxstar: 3 } },
      cardstar: { 3: { lv: 9, consume: cost(2) } },
      buttonsort: { 1087: { key: [20] } },
    },
    { roleInfo: { roleData: { lv: 20 } }, bagInfo: { countMgr: { 50: 2 } } },
    3,
  ],
  getAwakeningRedPoint: [
    {
      card: { 25: { maxawaken: 2, quality: 4 } },
      cardawaken: { 1: { cardid: 25, awaken: 1, needstar: 2, consumes: cost(1), samename: 3 } },
      configvalue: { 10215: { content: '60|61' } },
      item: { 60: { quality: 4 }, 61: { quality: 5 } },
    },
    {
      bagInfo: {
        countMgr: { 50: 1 },
        cardBag: [creature, twin],
        mapBag: [
          { id: 60, count: 2 },
          { id: 61, count: 9 },
        ],
      },
    },
    3,
  ],
  'getBreakthroughRedPoint, to the next rank': [
    {
      card: { 25: { maxrank: 2, quality: 4 } },
      cardrank: { 1: { ranklv: 1, exp: 3, change: 1, awakening: 1, samename: 2 } },
      configvalue: { 10216: { content: '60|61' } },
      item: { 60: { quality: 4 }, 61: { quality: 4 } },
    },
    { bagInfo: { cardBag: [creature, twin], mapBag: [{ id: 61, count: 1 }] } },
    3,
  ],
  'getBreakthroughRedPoint, by an injection': [
    { card: { 25: { maxrank: 2, quality: 4 } }, cardrank: { 1: { ranklv: 1, exp: 3, lv: 9, inject: '4' } } },
    { bagInfo: { cardBag: [creature] } },
    3,
  ],
  getEvolutionRedPoint: [
    {
      card: { 25: { maxevolution: 0, cardid: [26] } },
      cardevolution: { 1: { cardid: 25, lv: 0, qmlv: 4, needlv: 9 } },
    },
    {},
    4,
  ],
}

function useCreature(tables: object, records: { bagInfo?: object }, own: object = creature) {
  useTables({ ...tables })
  useStore({ ...records, bagInfo: { ...records.bagInfo, cardUidData: { [UID]: own } } })
  Object.assign(zqx.NewStore, { triggerDesignListener: lit })
}

beforeEach(() => {
  lit.mockClear()
  for (const log of ['log', 'warn'] as const) vi.spyOn(console, log).mockImplementation(() => {})
  useManagers({ CodeBase: codeBase, DataMgr: new DataMgr() })
})

describe('a creature can grow', () => {
  it.each(Object.entries(steps))('%s', (step, [tables, records, type]) => {
    const predicate = step.split(',')[0] as 'getUpgradeRedPoint'
    useCreature(tables, records)
    expect(spirit()[predicate](UID)).toBe(true)
    expect(spirit().getElvesAllRedPoint(UID)).toBe(true)
    expect(lit.mock.calls).toEqual(Array(2).fill(['elvesCultivateRedPoint', { type, uid: UID }]))
  })

  it.each(Object.entries(steps))('not without what %s takes', (step, [tables]) => {
    const predicate = step.split(',')[0] as 'getUpgradeRedPoint'
    useCreature(tables, {}, { ...creature, cultureAttr: [] })
    expect(spirit()[predicate](UID)).toBe(false)
    expect(spirit()[predicate](99)).toBe(false)
    expect(lit).not.toHaveBeenCalled()
  })
})

it('counts a limit of evolutions below 0 as none, and gives star 0 no effort', () => {
  const [tables] = steps.getEvolutionRedPoint!
  useCreature({ ...tables, card: { 25: { maxevolution: -1, cardid: [26] } } }, {})
  expect(spirit().getEvolutionRedPoint(UID)).toBe(true)

  const caps = { configvalue: { 10192: { content: '110' } }, cardstar: { 0: { effort: 10 } } }
  useCreature(caps, { bagInfo: { countMgr: { 6029: 1 } } }, { ...creature, cultureAttr: [] })
  expect(spirit().getEffortRedPoint(UID)).toBe(false)
})

it('offers free equipment to a creature that wears none', () => {
  const item = { 5: { type: 'CARDEQUIP' } }
  const free = { id: 5, count: 1 }
  useCreature({ item }, { bagInfo: { mapBag: [free] } })
  expect(spirit().getElvesAllRedPoint(UID)).toBe(true)
  useCreature({ item }, { bagInfo: { mapBag: [free, { ...free, enter: true, owner: UID }] } })
  expect(spirit().getElvesAllRedPoint(UID)).toBe(false)
})

it.each([
  [
    'the suit',
    {
      type: 1,
      level: 1,
      itemInfo: [
        { itemId: 70, level: 2 },
        { itemId: 71, level: 2 },
      ],
    },
    true,
  ],
  ['a piece that is still missing', { type: 1, level: 1, itemInfo: [{ itemId: 71, level: 2 }] }, true],
  [
    'nothing',
    {
      type: 1,
      level: 2,
      itemInfo: [
        { itemId: 70, level: 2 },
        { itemId: 71, level: 2 },
      ],
    },
    false,
  ],
])('can raise %s of the guild fossils', (_, suit, can) => {
  useTables({
    alliancefossilsuit: { 1: { type: 1, suit: [70, 71] } },
    alliancefossil: {
      1: { itemid: 70, lv: 1, consume: cost(1) },
      2: { itemid: 70, lv: 3, consume: cost(2) },
    },
  })
  useStore({ FossilData: { fossilSuitInfo: [suit] }, bagInfo: { countMgr: { 50: 1 } } })
  expect(spirit().getSuitAndFossilRedPoint()).toBe(can)
})

it('sums up what the assist team gives', () => {
  useTables({
    card: { 25: { quality: 4 } },
    spiritHelp: {
      2: {
        condition: [
          [0, 0, 2, 100],
          [1, 9, 2, 200],
          [2, 5, 2, 400],
          [5, 30, 2, 800],
          [9, 99, 2, 1600],
          [0, 0, 3, 1],
        ],
      },
    },
  })
  useStore({ teamInfo: { list: [{ teamType: 5, index: 1, info: [undefined, creature] }] } })
  expect(spirit().getCheerTeamPos()).toEqual([[2, 270]])
})

it('knows where a creature stands', () => {
  const team = (teamType: number, index: number, info: unknown[], stand: number[] = []) => ({
    ...{ teamType, index, info, form: { formId: 1, stand }, formInfo: [] },
  })
  useTables({ card: { 25: { changeway: [3] }, 26: { changeway: [3] } } })
  useStore({
    bagInfo: { cardBag: [creature, twin], cardUidData: { [UID]: creature, 9: { id: 26 } } },
    teamInfo: {
      list: [team(1, 1, [twin]), team(1, 2, [creature], [0, UID]), team(2, 1, [twin, undefined, creature])],
    },
  })
  const model = spirit()
  expect([model.getTeamIndexFunc(UID), model.getMainTeamPos(UID), model.getMainTeamPos(8)]).toEqual([1, 2, 0])
  expect([model.getMainTeamElvesFunc(9), model.getMainTeamFunc(UID), model.getTeamMaxPowerFunc()]).toEqual([
    false,
    true,
    90,
  ])
  expect([model.getBrannockPosFunc(UID), model.getBrannockPosFunc(9)]).toEqual([
    { pos: 3, index: 1 },
    undefined,
  ])
  expect([model.getBrannockUidFunc(0, 2), model.getBrannockUidFunc(0, 0)]).toEqual([8, false])
  expect([model.getBrannockSameElvesFunc(2, 1, 9), model.getBrannockOnlyOneElvesFunc(UID)]).toEqual([
    true,
    true,
  ])
})
