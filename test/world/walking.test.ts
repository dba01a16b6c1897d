import { beforeEach, describe, expect, it, vi } from 'vitest'
import type { Vec2 } from '#engine'
import type { entity_cityPlayer } from '../../src/entity/entity_cityPlayer'
import { map_entity } from '../../src/map/map_entity'
import { beginWorld, cellOf, openMap, pass, placeRole, tiles, until, zqx } from './world'

const at = (x: number, y: number): Vec2 => ({ x, y })
const wall = Array.from({ length: 8 }, (_, y) => at(8, y + 1))

let map: map_entity
let role: entity_cityPlayer

beforeEach(async () => {
  beginWorld()
  map = await openMap(map_entity, tiles(40, 40, { block: wall, shadow: [at(5, 7)] }))
  role = await placeRole(map, 5, 5)
})

const state = () => role._stateMachine.state

describe('a walker', () => {
  it('goes around what is blocked, turns as it goes, and tells of every cell', () => {
    const steps: number[][] = []
    const looks = new Set<number>()
    role.node.on('move-step', ({ x, y }) => steps.push([x, y]))
    const arrived = vi.fn()
    role.moveTo(at(9, 7), arrived)
    for (let i = 0; i < 400 && state() === 'M'; i++) {
      pass(0.01)
      looks.add(role._directionIndex)
    }
    expect(steps).toContainEqual([8, 9])
    expect(steps.some(([x, y]) => x === 8 && y! < 9)).toBe(false)
    expect(steps.at(-1)).toEqual([9, 7])
    expect([...looks].sort()).toEqual([0, 2, 4])
    expect(cellOf(map, role)).toEqual([9, 7])
    expect(arrived).toHaveBeenCalledOnce()
  })

  it('walks 130 map pixels a second', () => {
    role.moveTo(at(5, 35))
    const { y } = role.node
    pass(2)
    expect(y - role.node.y).toBeCloseTo(260, 0)
    expect(zqx.SoundMgr.playMusicByPath).toHaveBeenCalledTimes(3)
  })

  it.each([
    ['arrives at once where no way leads', at(8, 4), 1],
    ['does nothing for a cell outside', at(0, 4), 0],
  ])('%s', (_, goal, calls) => {
    const arrived = vi.fn()
    role.moveTo(goal, arrived)
    pass(0.1)
    expect(arrived).toHaveBeenCalledTimes(calls)
    expect(state()).toBe('F')
    expect(cellOf(map, role)).toEqual([5, 5])
  })

  it('ends the step under way when it is sent outside the map', () => {
    const arrived = vi.fn()
    role.moveTo(at(5, 20), arrived)
    pass(0.3)
    role.moveTo(at(0, 0))
    pass(1)
    expect(state()).toBe('F')
    expect(arrived).not.toHaveBeenCalled()
  })

  it('first reaches the cell it was heading for when it goes on after a stop', () => {
    role.moveTo(at(5, 20))
    pass(0.3)
    map.stopMainRole()
    const before = role.node.x
    role.moveTo(at(6, 20))
    pass(0.02)
    expect(role.node.x).toBe(before)
  })

  it('is dim where something hides it', () => {
    role.setGridPos(at(5, 7))
    expect(role.node.opacity).toBe(120)
    role.setGridPos(at(5, 8))
    expect(role.node.opacity).toBe(255)
  })

  it('is followed by the view, which stays inside the map', () => {
    const middle = () => map.node.toWorld(role.node.position)
    map._mapScale = 2
    map.newSize = { width: 320, height: 320 }
    role.setGridPos(at(20, 20))
    expect(middle()).toEqual({ x: 8, y: 8 })
    role.setGridPos(at(1, 39))
    expect(map.node.position).toEqual({ x: -80, y: -80 })
    role.setGridPos(at(39, 1))
    expect(map.node.position).toEqual({ x: -560, y: -560 })
  })
})

describe('a tap on the map', () => {
  it('sends the role there, with a mark on the goal until it arrives', async () => {
    const marks = () => map.node.child('wayObj')!.children.filter(({ isValid }) => isValid).length
    map.didClickMap(map.transfromPosByZQXGrid(at(5, 9)), undefined, true)
    expect(marks()).toBe(1)
    await until(() => state() === 'F')
    expect([marks(), cellOf(map, role)]).toEqual([0, [5, 9]])
    map.didClickMap(map.getPosByMapTile(at(8, 3)), undefined, true)
    expect([marks(), state()]).toEqual([2, 'F'])
  })

  it('does nothing during a forced walk', () => {
    map._moveStop = true
    map.didClickMap(map.transfromPosByZQXGrid(at(5, 9)))
    expect(state()).toBe('F')
  })
})

describe('the direction pad', () => {
  it('leads on while an arrow is held, and ends the walk before it', () => {
    const arrived = vi.fn()
    role.moveTo(at(5, 20), arrived)
    pass(0.5)
    role.setMoveDirect(2)
    pass(3)
    role.cleanMoveDirect()
    expect(role.node.x).toBeGreaterThan(25 * 16)
    expect(arrived).not.toHaveBeenCalled()
  })

  it.each([
    ['steps over a single blocked cell', 7, 9],
    ['never steps onto one', 6, 6],
  ])('%s', (_, from, to) => {
    role.setGridPos(at(from, 5))
    role.setMoveDirect(2)
    pass(0.05)
    role.cleanMoveDirect()
    pass(1)
    expect(cellOf(map, role)).toEqual([to, 5])
  })
})
