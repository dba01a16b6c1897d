import { beforeEach, expect, it, vi } from 'vitest'
import { instantiate, Label, Node, stage } from '#engine'
import { globals } from '../../src/global'
import type { SceneMgr } from '../../src/mgrs/scene_mgr'
import { layout, litmap_unit } from '../../src/view/map/litmap_unit'
import { pass, until, zqx } from '../world/world'
import { CITY, HARBOUR, standInCity } from './world'

let scenes: SceneMgr
let corner: litmap_unit
let slide: Node

/** The small map once it has its marker. */
const loaded = () => until(() => corner.node.find((node) => node.name === 'ndRole' && node.active))
const inCorner = (name: string) => corner.node.find((node) => node.name === name)!
const cell = () => ['txtPosX', 'txtPosY'].map((name) => inCorner(name).getComponent(Label)!.string)

beforeEach(async () => {
  scenes = await standInCity()
  const node = instantiate({ name: 'litmap_unit', layout, type: litmap_unit })
  corner = node.getComponent(litmap_unit)!
  slide = new Node('slide')
  slide.x = 300
  corner.setMapId(CITY, slide)
  corner.addMask()
  stage.scene.addChild(slide)
  stage.scene.addChild(node)
  await loaded()
})

it('the marker goes with the role and opens the fog', async () => {
  const fog = corner.node.find((node) => node.name === 'ndMapMask' && node.active)!
  pass(0.3)
  const map = scenes.getCurMap()!
  map.moveTo({ x: 25, y: 5 })
  pass(4)
  const { x, y } = map.getMainRoleGrid()!
  expect([(await loaded()).position, cell()]).toEqual([map.getMainRolePos(), [`x:${x}`, `y:${y}`]])
  const sees = (x: number) => fog.clip!.holds(fog.parent!.toWorld({ x: x * 16, y: map.mainRole!.node.y }))
  expect([5, 15, 25, 35].map(sees)).toEqual([false, false, false, true])
})

it('another scene begins with fog everywhere', async () => {
  const open = vi.fn()
  zqx.ViewMgr.showUI = open
  scenes.getCurMap()!.moveTo({ x: 9, y: 5 })
  pass(1)
  corner.refreshMap(HARBOUR)
  await loaded()
  corner.didClickMap()
  expect(open.mock.calls[0]![3]).toMatchObject({
    mapId: HARBOUR,
    pos: [scenes.getCurMap()!.getMainRoleGrid()],
  })
})

it('a tap does nothing while a battle opens', () => {
  const open = vi.fn()
  zqx.ViewMgr.showUI = open
  globals.showNowBatUI = true
  corner.didClickMap()
  globals.showNowBatUI = false
  expect(open).not.toHaveBeenCalled()
})

it('folding twice, however fast, brings all back to its place', () => {
  const places = () => [inCorner('ndMap').x, slide.x]
  corner.didClickArrow()
  pass(0.3)
  expect(places()).toEqual([-186, 60])
  corner.didClickArrow()
  pass(0.1)
  corner.didClickArrow()
  corner.didClickArrow()
  pass(0.3)
  expect(places()).toEqual([0, 300])
})

it('the scene forgets a map that is gone', () => {
  const map = scenes.getCurMap()!
  expect(map._litMap).toBe(corner)
  corner.node.destroy()
  pass(0.1)
  expect(map._litMap).toBeUndefined()
})
