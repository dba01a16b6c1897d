import { expect, it } from 'vitest'
import { Node } from '#engine'
import {
  copyObj,
  dataOf,
  datasOf,
  deepCopy,
  deepCopyObj,
  elementAndLengthEqual,
  getSortOrder,
  indexOf,
  removeByValue,
  sortCallFunc,
  sortDatasStatus,
} from '../../src/mgrs/code_base/data'
import { calculateDirection, getAngle } from '../../src/mgrs/code_base/geometry'
import { convertToCurSpaceAR, removeNodeByTag, seekNodeByName } from '../../src/mgrs/code_base/nodes'
import { getRanList } from '../../src/mgrs/code_base/random'

const list = [
  { type: 3, level: 1 },
  { type: 3, level: 2 },
  { type: 3, level: 3 },
  { type: '5', level: undefined },
]

it.each([
  [['type', 'level'], [3, 2], 1],
  // A missing value repeats the one before it.
  [['type', 'level'], [3], 2],
  ['type', 5, 3],
  ['level', null, 3],
  ['type', 9, undefined],
])('finds the first element by %o = %o', (names, values, at) => {
  expect(dataOf(list, names, values)).toBe(at === undefined ? undefined : list[at])
  expect(dataOf({ ...list }, names, values)).toBe(at === undefined ? undefined : list[at])
})

it('finds elements in the kind of collection it searches', () => {
  const table = { 7: { type: 1 }, 8: { type: 2 }, 9: { type: '1' } }
  expect(datasOf(table, 'type', 1)).toEqual({ 7: { type: 1 }, 9: { type: '1' } })
  expect(datasOf(list, 'level', 1)).toEqual([list[0]])
  expect([
    indexOf(table, 'type', 2),
    indexOf(list, 'level', 3),
    indexOf(list, 'x', 1),
    indexOf(null, 'x', 1),
  ]).toEqual(['8', 2, -1, -1])
  expect(indexOf([{ pos: [1, 2] }], 'pos', [1, 2])).toBe(0)
})

it('copies as deep as each copy promises', () => {
  const record = { list: [{ a: 1 }] }
  expect(deepCopy(record)).toBe(record)
  expect(deepCopyObj(record)).toEqual(record)
  expect(deepCopyObj(record).list[0]).not.toBe(record.list[0])
  const target = { keep: 1, list: [{ b: 2 }] }
  copyObj(record, target)
  expect(target).toEqual({ keep: 1, list: [{ a: 1, b: 2 }] })
})

it('sorts', () => {
  const slots = [0, 2, 1, 3, 1].map((status, id) => ({ status, id }))
  expect(getSortOrder(slots).map(({ id }) => id)).toEqual([2, 4, 0, 1])
  const heads = [
    { id: 2, enough: false },
    { id: 3, enough: true },
    { id: 1, enough: true },
  ]
  heads.sort(
    sortCallFunc([
      ['enough', true],
      ['id', false],
    ]),
  )
  expect(heads.map(({ id }) => id)).toEqual([1, 3, 2])
  expect(getRanList(5).sort()).toEqual([0, 1, 2, 3, 4])
})

it.each([
  [0, 10, 0, 0],
  [10, 10, 1, 45],
  [10, 0, 2, 90],
  [0, -10, 4, 180],
  [-10, 0, 6, -90],
  [0, 0, 0, 0],
])('the way to (%d, %d) has direction %d and angle %d', (x, y, direction, angle) => {
  expect([calculateDirection({ x: 0, y: 0 }, { x, y }, true), getAngle({ x: 0, y: 0 }, { x, y })]).toEqual([
    direction,
    angle,
  ])
})

it('finds nodes by name or nickname, and where they stand', () => {
  const [root, box, cell] = [new Node('root'), new Node('box'), new Node('cell')]
  root.addChild(box)
  box.addChild(cell)
  cell._nickName = 3
  box.setPosition(10, 5)
  cell.setPosition(1, 1)
  expect([
    seekNodeByName(root, '3'),
    seekNodeByName(root, 'cell', 1),
    seekNodeByName(root, 'root', 0),
  ]).toEqual([cell, undefined, root])
  expect(convertToCurSpaceAR(root, cell)).toEqual({ x: 11, y: 6 })
  expect(convertToCurSpaceAR(root, undefined)).toEqual({ x: 0, y: 0 })
})

it('removes equal neighbours too, and compares lists by how often an element is there', () => {
  const ids = [5, '5', 5, 6]
  removeByValue(ids, 5)
  expect(ids).toEqual([6])
  expect(elementAndLengthEqual([1, 2, 2], [2, 1, 2])).toBe(true)
  expect(elementAndLengthEqual([1, 2, 2], [2, 1, 1])).toBe(false)
})

it('puts what can be claimed first, then the nearest goal', () => {
  const goals = [
    [2, 1],
    [0, 9],
    [1, 5],
    [0, 7],
  ].map(([status, needNum]) => ({ status, needNum }))
  expect(sortDatasStatus(goals).map(({ needNum }) => needNum)).toEqual([5, 7, 9, 1])
})

it('destroys the tagged nodes at any depth, and none for no tag', () => {
  const [root, first, second, plain, deep] = [0, 3, 3, 0, 3].map((tag) => Object.assign(new Node(), { tag }))
  for (const child of [first, second, plain]) root!.addChild(child!)
  plain!.addChild(deep!)
  removeNodeByTag(root!, 0)
  removeNodeByTag(root!, 3)
  expect([first, second, plain, deep].map((node) => node!.isValid)).toEqual([false, false, true, false])
})
