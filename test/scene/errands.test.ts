import { expect, it, vi } from 'vitest'
import type { entity_cityPlayer } from '../../src/entity/entity_cityPlayer'
import { asked, cellOf, pass } from '../world/world'
import { CITY, FIELD, standInCity, tap, wanted } from './world'

const npc = (id: number, more: object) => ({ [id]: { id, type: 1, map: 201, fakepoint: [9, 5], ...more } })

const SHOP = 1
const TALKER = 2
const GATE = 3
const LOCKED = 4
const LIBRARY = 5
const PET_ROOM = 6
const STRANGER = 7
const DOOR = 8

const TABLES = {
  npc: {
    ...npc(SHOP, { buttonsort: 71, npcPara: { tab: 2 } }),
    ...npc(TALKER, { type: 2, buttonsort: 71, location: [9, 3], i18id: 1 }),
    ...npc(GATE, { entermap: FIELD, born: [20, 21] }),
    ...npc(LOCKED, { buttonsort: 71, buttonsortid: 50 }),
    ...npc(LIBRARY, { buttonsort: 219 }),
    ...npc(PET_ROOM, { buttonsort: 223 }),
    ...npc(STRANGER, { map: 101 }),
    ...npc(DOOR, { fakepoint: undefined, location: [9.2, 5], entermap: FIELD }),
  },
  buttonsort: { 50: { openType: 1, key: [20] }, 1032: { openType: 6, key: [3] } },
  i18n: Object.fromEntries(
    [1002228, 1003286, 1003287, 1003288, 1003535].map((id) => [id, { value: `${id} \${str0}` }]),
  ),
}

const walk = async (npcId: number, records?: Record<string, object>) => {
  const scenes = await standInCity(TABLES, records)
  scenes.selectNPC(npcId)
  return scenes
}

it('the role walks up to somebody, and then their way opens', async () => {
  const scenes = await walk(SHOP)
  pass(0.2)
  expect([scenes._selectNPC, asked.ways]).toEqual([SHOP, []])
  scenes.selectNPC(GATE)
  pass(1)
  const map = scenes.getCurMap()!
  expect(cellOf(map, map.mainRole!)).toEqual([9, 5])
  expect([scenes._selectNPC, asked.ways, wanted()]).toEqual([undefined, [[71, { tab: 2 }]], [CITY]])
})

it('a door without a place to stand is walked up to, and keeps nobody from the next', async () => {
  const scenes = await walk(DOOR)
  const map = scenes.getCurMap()!
  pass(2)
  expect(cellOf(map, map.mainRole!)).toEqual([9, 5])
  expect(wanted()).toEqual([CITY, FIELD])
  expect(scenes._selectNPC).toBeUndefined()
})

it('a tap on the way is another wish', async () => {
  const scenes = await walk(SHOP)
  pass(0.2)
  tap(scenes, 12, 12)
  pass(3)
  expect([scenes._selectNPC, asked.ways]).toEqual([undefined, []])
})

it.each<[string, (role: entity_cityPlayer) => void]>([
  ['another walk', (role) => role.moveTo({ x: 12, y: 12 })],
  ['the direction pad', (role) => role.setMoveDirect(3)],
])('after %s has cut off the walk, somebody else can be visited', async (_, cutOff) => {
  const scenes = await walk(GATE)
  const role = scenes.getCurMap()!.mainRole!
  pass(0.2)
  cutOff(role)
  role.cleanMoveDirect()
  expect(scenes._selectNPC).toBeUndefined()
  scenes.selectNPC(SHOP)
  pass(3)
  expect([asked.ways, wanted()]).toEqual([[[71, { tab: 2 }]], [CITY]])
})

it('a gate leads to its cell of another scene', async () => {
  const scenes = await walk(GATE)
  const enter = vi.spyOn(scenes, 'enterScene')
  pass(2)
  expect(enter.mock.calls).toEqual([[FIELD, { born: { x: 20, y: 21 } }]])
})

it('somebody on a field is only remembered until the next tap', async () => {
  const scenes = await walk(STRANGER)
  expect(scenes._selectNPC).toBe(STRANGER)
  tap(scenes, 9, 9)
  expect(scenes._selectNPC).toBeUndefined()
})

it.each<[string, npcId: number, tip: string, records?: Record<string, object>]>([
  ['a locked function', LOCKED, '1002228 20'],
  ['a library that wants a larger room', LIBRARY, '1003287 3', { CheckExam: { status: 1 } }],
  ['a library between two examinations', LIBRARY, '1003286 ', { CheckExam: { status: 2 } }],
  ['a library after the examination', LIBRARY, '1003288 ', { CheckExam: { status: 3 } }],
  ['an empty room for pets', PET_ROOM, '1003535 '],
])('%s says why, and the next errand can begin', async (_, npcId, tip, records) => {
  const scenes = await walk(npcId, records)
  pass(1)
  expect([asked.tips.map((text) => text.replace('${str0}', '')), asked.ways]).toEqual([[tip], []])
  scenes.selectNPC(SHOP)
  expect(scenes._selectNPC).toBe(SHOP)
})
