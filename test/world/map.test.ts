import { beforeEach, describe, expect, it, vi } from 'vitest'
import { Node, stage, TileMap, touches } from '#engine'
import { globals } from '../../src/global'
import { map_entity } from '../../src/map/map_entity'
import { MapMove } from '../../src/map/map_move'
import { files } from '../anim/files'
import { beginWorld, openMap, pass, placeRole, SCENE, tiles, until, zqx } from './world'

beforeEach(() => beginWorld())

const load = (map: map_entity, sceneId = SCENE) => new Promise((resolve) => map.loadMaps(sceneId, resolve))

function newMap(): map_entity {
  const node = new Node()
  stage.scene.addChild(node)
  return node.addComponent(map_entity)
}

describe('loading a map', () => {
  it.each([
    ['a scene that no table knows', SCENE + 1, tiles(9, 9)],
    ['a missing tile file', SCENE, 0],
    ['a broken tile file', SCENE, 'Not found'],
  ])('tells of %s', async (_, sceneId, file) => {
    const log = vi.spyOn(console, 'error').mockImplementation(() => {})
    Object.assign(files, { 'map/city.tmx': file })
    expect(await load(newMap(), sceneId)).toBeInstanceOf(Error)
    log.mockRestore()
  })

  it('tells of a missing picture', async () => {
    const log = vi.spyOn(console, 'error').mockImplementation(() => {})
    Object.assign(files, { 'map/city.tmx': tiles(9, 9), 'map/city.png': undefined })
    expect(await load(newMap())).toBeInstanceOf(Error)
    log.mockRestore()
  })
})

it('a layer of a map may be a picture, and the map is there without it too', async () => {
  const log = vi.spyOn(console, 'error').mockImplementation(() => {})
  Object.assign(files, { 'map/sky.png': 32 })
  const layers = ['sky', 'gone'].map(
    (name) => `<imagelayer name="${name}"><image source="${name}.png"/></imagelayer>`,
  )
  const map = await openMap(map_entity, tiles(9, 9).replace('</map>', `${layers.join('')}</map>`))
  expect(map.getComponent(TileMap)!.paint()).toHaveLength(1)
  expect(log).toHaveBeenCalledOnce()
  log.mockRestore()
})

describe('what stands on a map', () => {
  it('comes one in a frame, those who walk first', async () => {
    const map = await openMap(map_entity)
    const things = [1, 2, 3].map((id) => ({ node: new Node(`thing ${id}`) }))
    for (const thing of things) map.addOtherObject(thing, { x: 50, y: 50 })
    const role = await new Promise<Parameters<typeof map.addObject>[0]>((made) =>
      zqx.EntityMgr.createNewCityPlayer(made),
    )
    map.addObject(role, { x: 3, y: 3 })
    const placed = () => [map._objects.size, map._otherObjects.size]
    const counts = [1, 2, 3, 4].map(() => {
      pass(0.01)
      return placed()
    })
    expect(counts).toEqual([
      [1, 0],
      [1, 1],
      [1, 2],
      [1, 3],
    ])
  })

  it('is drawn in front of what stands higher', async () => {
    const map = await openMap(map_entity)
    const role = await placeRole(map, 5, 5)
    const tree = { node: new Node('tree') }
    map.addOtherObject(tree, map.transfromPosByZQXGrid({ x: 5, y: 10 }), 7, true)
    pass(0.02)
    const isInFront = () => role.node.parent!.children.indexOf(role.node) > 0
    expect(isInFront()).toBe(false)
    role.moveTo({ x: 5, y: 12 })
    await until(() => role._stateMachine.state === 'F')
    expect(isInFront()).toBe(true)
  })

  it('ends with the map, also what is still on its way', async () => {
    const map = await openMap(map_entity)
    const role = await placeRole(map, 5, 5)
    const late = { node: new Node() }
    map.addOtherObject(late, { x: 1, y: 1 })
    map.leaveMap()
    expect([role.isValid, late.node.isValid, map.mainRole]).toEqual([false, false, undefined])
  })
})

it('a stroll on a map without a free cell leads nowhere', async () => {
  const all = Array.from({ length: 81 }, (_, i) => ({ x: i % 9, y: Math.floor(i / 9) }))
  const map = await openMap(map_entity, tiles(9, 9, { block: all }))
  expect(map.calcRandomPos({ x: 4, y: 4 })).toEqual({ x: 4, y: 4 })
  map.setGirdBlock({ x: 8, y: 2 }, false)
  expect(map.calcRandomPos({ x: 4, y: 4 })).toEqual({ x: 8, y: 2 })
})

it('the view reaches every edge of the map on a narrow screen, where the views are shrunk', async () => {
  const map = await openMap(map_entity, tiles(100, 100))
  const { width, height } = stage.window
  globals.WinSize = { width: width / 0.8, height: height / 0.8 }
  map.updatePos(0, 0)
  expect([map.node.x, map.node.y]).toEqual([-width / 2, -height / 2])
  map.updatePos(1600, 1600)
  expect([map.node.x, map.node.y]).toEqual([width / 2 - 1600, height / 2 - 1600])
})

describe('a map in another view', () => {
  async function drag(...points: [number, number][]) {
    const map = await openMap(map_entity)
    map.newSize = { width: 200, height: 200 }
    const frame = new Node()
    frame.size = { width: 2000, height: 2000 }
    stage.scene.addChild(frame)
    frame.addChild(map.node)
    map.bindCameraOnPos({ x: 308, y: 308 })
    frame.addComponent(MapMove).setMapInfo(frame, map)
    const tapped = vi.spyOn(map, 'didClickMap')
    const [first, ...others] = points
    touches.press(...first!)
    for (const point of others) {
      touches.move(...point)
      pass(0.01)
    }
    touches.lift(...points.at(-1)!)
    pass(0.01)
    return { map, tapped }
  }

  it('follows the finger and glides on', async () => {
    const { map, tapped } = await drag([300, 300], [310, 300], [340, 300])
    const { x } = map.node
    expect(x).toBeGreaterThanOrEqual(-260)
    pass(2)
    const far = map.node.x
    expect(far).toBeGreaterThan(x + 30)
    pass(1)
    expect(map.node.x).toBe(far)
    expect(tapped).not.toHaveBeenCalled()
  })

  it('takes a tap of a finger that hardly moved', async () => {
    const { map, tapped } = await drag([300, 300], [302, 300])
    expect(tapped).toHaveBeenCalledWith(map.node.fromWorld({ x: 302, y: 300 }))
  })
})
