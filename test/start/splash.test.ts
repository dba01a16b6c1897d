import { expect, onTestFinished, test, vi } from 'vitest'
import { assets, loop, stage, Texture } from '#engine'
import { openScene } from '../../src/scenes'

test('the pictures of the first scene fit the window, however large they are', async () => {
  const { width, height } = stage.window
  onTestFinished(() => {
    stage.scene.clear()
    stage.resize(width, height)
  })
  stage.resize(480, 640)
  assets.handle(['.png'], async (address) =>
    address.includes('logo1')
      ? new Texture({ width: 1156, height: 450 })
      : new Texture({ width: 720, height: 1280 }),
  )
  await openScene('init')
  loop.step(0.01)
  const [ground, logo] = stage.scene.children[0]!.children
  await vi.waitFor(() => expect(logo!.width).toBe(1156))
  expect(logo!.worldBox.width).toBeLessThan(stage.window.width)
  expect(ground!.worldBox.width).toBeGreaterThanOrEqual(stage.window.width)
})
