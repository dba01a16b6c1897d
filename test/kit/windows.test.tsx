import { afterEach, expect, it } from 'vitest'
import { instantiate, stage } from '#engine'
import { FullView, Pop } from '../../src/core/kit'
import { globals } from '../../src/global'
import { view_base } from '../../src/view/view_base'
import { frames, openViews } from '../common/world'
import { useTables } from '../core/world'

class shop_sys extends view_base {}

afterEach(() => {
  stage.scene.clear()
  frames(1)
})

it.each([
  ['full view', <FullView />, () => true],
  ['pop-up', <Pop />, (name: string) => name === 'window'],
] as const)('a %s comes in quickly, and ends in its place', (_, layout, moves) => {
  useTables({})
  globals.WinSize = stage.window
  openViews()
  const root = instantiate({ name: 'shop_sys', layout, type: shop_sys })
  stage.scene.addChild(root)
  const moving = root.find(({ name }) => moves(name))!
  const seen = [0, 3, 12].map((count) => {
    frames(count)
    return moving.opacity
  })
  expect([seen[0], seen[2]]).toEqual([0, 255])
  expect(seen[1]).toBeGreaterThan(0)
  frames(10)
  expect(root.worldBox).toEqual({ x: 0, y: 0, ...stage.window })
  expect(moving.scaleX).toBe(1)
})
