import { expect, test } from 'vitest'
import { type Node, Sprite, stage } from '#engine'
import { inClient, picture, play, seconds, show, tap } from '../play'

function all(name: string): Node[] {
  const found: Node[] = []
  stage.scene.find((node) => {
    if (node.name === name && node.activeInHierarchy) found.push(node)
    return false
  })
  return found
}

const dimming = () => all('maskNode').map((mask) => mask.getComponent(Sprite)!.alpha)

test('stacked windows dim the game once, with the mask that is drawn last', async () => {
  await play()
  await inClient((zqx) => zqx.ViewMgr.showAlert({ describe: 'In front', load: true }))
  await show('role_detail_sys')
  await seconds(0.5)
  expect(dimming()).toEqual([0, 1])
  await picture('two windows')
  await tap('Cancel')
  await seconds(0.5)
  expect(dimming()).toEqual([1])
})

test('what is spent never lies on what is gained', async () => {
  await play()
  const items = [1, 2, 3, 4, 6022, 6034, 6035, 6036, 6063].map((id) => ({ id, count: 250_000 }))
  await inClient((zqx, items) => {
    zqx.ViewMgr.showConsumeItemTips(items)
    zqx.ViewMgr.showGetItemTips([...items, ...items, ...items])
  }, items)
  let seen = 0
  for (let step = 0; step < 40; step++) {
    await seconds(0.1)
    const boxes = all('notice').map(({ worldBox }) => worldBox)
    seen = Math.max(seen, boxes.length)
    for (const [at, one] of boxes.entries()) {
      for (const other of boxes.slice(at + 1)) {
        const apart = Math.max(one.y - other.y - other.height, other.y - one.y - one.height)
        expect(apart).toBeGreaterThanOrEqual(0)
      }
    }
  }
  expect(seen).toBeGreaterThan(2)
})
