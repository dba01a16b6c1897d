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
  const gaps: number[] = []
  for (let step = 0; step < 40; step++) {
    await seconds(0.1)
    const [gained, spent] = all('ndAddTip').map(({ worldBox }) => worldBox)
    if (gained?.height && spent?.height) gaps.push(gained.y - spent.y - spent.height)
  }
  expect(gaps.length).toBeGreaterThan(20)
  expect(Math.min(...gaps)).toBeGreaterThanOrEqual(0)
})
