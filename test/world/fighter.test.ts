import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { Node, stage } from '#engine'
import { combat_data } from '../../src/entity/fighter/combat_data'
import { entity_data } from '../../src/entity/fighter/entity_data'
import type { FighterHooks } from '../../src/entity/fighter/hooks'
import { globals } from '../../src/global'
import { disEval } from '../../src/mgrs/code_base/arithmetic'
import { pass } from '../anim/files'
import { beginWorld } from './world'

const bonus = (key: string, effect: number | string, type = 0) => ({ value: [{ key, effect, type }] })

const EFFECTS = {
  1: { defType: 'ATTR_FACTOR', duration: 0.4, group: 'might', priority: 1, ...bonus('ATTACK', 10) },
  2: {
    defType: 'ATTR_FACTOR',
    group: 'might',
    priority: 2,
    ...bonus('ATTACK', 'ATTACK * job + #15 + #9', 1),
  },
  3: { defType: 'ATTR_FACTOR', map: [101], ...bonus('ATTACK', 1000) },
  4: { defType: 'POISON', duration: 2, periodicTime: 1, mergeTime: 2, ...bonus('HP', 7) },
  5: { defType: 'CURE', ...bonus('HP', 30) },
  6: { defType: 'DIZZY', duration: 3, group: 'BOSSBuff' },
}

beforeEach(() => {
  const rows = Object.entries(EFFECTS).map(([id, row]) => [id, { id: Number(id), ...row }])
  beginWorld({ effect: Object.fromEntries(rows) })
})
afterEach(() => vi.restoreAllMocks())

function fighter(attributes: Record<number, number>, hooks: FighterHooks = {}) {
  const one = new Node().addComponent(entity_data)
  one._aAttrs = attributes
  one.hooks = { ParAtt: { ATTACK: 9 }, isFight: () => true, ...hooks }
  stage.scene!.addChild(one.node)
  return one
}

test.each([
  ['1 + 2 * {0}', 7],
  ['-(1 + 2) * {1} / 4', -7.5],
  ['10 - 4 - 3', 3],
  ['{2} + 1', 0],
  ['(1 + 2', 0],
  ['1 / 0', 0],
  ['2 3', 0],
  ['alert(1)', 0],
])('"%s" is %d', (expression, value) => {
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  expect(disEval(expression, [3, 10])).toBe(value)
})

test.each([
  [6, { 6: 100, 7: 1000 }, 110],
  [6, { 6: 100, 67: 1, 7: 1000, 8: 5, 51: 40, 57: 5000 }, 137],
  [9, { 9: 100, 62: 10, 63: 99, 13: 10, 11: 5000, 14: 1, 12: 2, 91: 99, 92: 4, 89: 10, 90: 5000 }, 192],
  [10, { 10: 50, 62: 99, 63: 10, 58: 10, 52: 2500 }, 63],
  [15, { 15: 10, 65: 10, 41: 5000, 77: 3, 68: 4, 69: 5000 }, 35],
  [19, { 19: 10, 44: 10, 79: 5000, 78: 10_000 }, 60],
  [27, { 27: 1.5 }, 1.5],
  [6, { 6: 10, 8: -50 }, 0],
])('attribute %d of %o is %d', (id, attributes, final) => {
  expect(fighter(attributes).getFinalAttr(id)).toBe(final)
})

test('a better buff of the group drives the lesser out; bonuses hold only in their scenes and their time', async () => {
  const one = fighter({ 9: 100, 15: 5 }, { sceneGroup: () => 201 })
  one.job = 2
  one.addBuffer(3)
  one.addBuffer(1)
  expect(one.getFinalAttr(9)).toBe(110)
  await pass(0.5)
  expect(one.getFinalAttr(9)).toBe(100)

  expect([one.addBuffer(1), one.addBuffer(2), one.addBuffer(1)]).toEqual([true, true, false])
  await pass(5)
  expect([...one.getBufferInfos().keys()]).toEqual([3, 2])
  expect(one.getFinalAttr(9)).toBe(100 + 200 + 5 + 100)
})

test('poison stacks and bites by its period, a cure acts once, and nothing happens outside a fight', async () => {
  const sufferAttack = vi.fn()
  let fighting = false
  const one = fighter({}, { sufferAttack, isFight: () => fighting })
  expect([4, 4, 4, 5].map((id) => one.addBuffer(id))).toEqual([true, true, false, true])
  await pass(3)
  expect(sufferAttack).not.toHaveBeenCalled()
  fighting = true
  await pass(5)
  expect(sufferAttack.mock.calls.map(([damage]) => damage)).toEqual([-30, 7, 7, 7, 7])
  expect(one.getBufferInfos().size).toBe(0)
})

test.each([
  ['ZHU_CHENG', 1],
  ['ZHONG_LI', 0],
])('in %s a boss stuns %d times', async (type, times) => {
  const swim = vi.fn()
  fighter({}, { swim, sceneType: () => type, NotReliveSceneType: ['ZHONG_LI'] }).addBuffer(6)
  await pass(1)
  expect(swim).toHaveBeenCalledTimes(times)
})

test('a perfect attack primes the next, but not the one after; a bonus for one skill counts once', () => {
  const one = fighter({ 22: 10_000 }, { getDesignSkillAddConf: () => ({ attack: '100-200', rate: 50 }) })
  Object.assign(one, { touchOffPerfect: true, canAddAttck: 9, _nextSkillAdd: 1000 })
  one.getSpecialAttackRsu()
  one._aAttrs = {}
  expect(one.getSpecialAttackRsu()).toMatchObject({ PerfectAttack: true, canAddAttck: 9, Dodge: false })
  expect(one.getSpecialAttackRsu()).toMatchObject({ PerfectAttack: false, canAddAttck: 0 })
  vi.spyOn(Math, 'random').mockReturnValue(0.9999)
  expect([one.getFinalSkillAdd(1, null, 2), one.getFinalSkillAdd(1, null, 2)]).toEqual([1.13, 1.03])
})

test('records are compared in turn, unless the game runs by itself', () => {
  const records = new Node().addComponent<combat_data<string>>(combat_data)
  const compare = vi.fn()
  records.hooks = { compare }
  records.setFullData(['a', 'b', 'c'])
  globals.AutoRuning = true
  records.setFullData(['x', 'y'])
  globals.AutoRuning = false
  expect([records._curData, compare.mock.calls.join(' ')]).toEqual(['a', 'b,a c,b'])
})
