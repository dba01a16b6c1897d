import { beforeEach, expect, it, vi } from 'vitest'
import { Animation, type Node, Sprite, SpriteState, stage } from '#engine'
import type { entity_static_player } from '../../src/entity/entity_static_player'
import { asked, files } from '../anim/files'
import { beginWorld, pass, until, zqx } from './world'

beforeEach(() => {
  beginWorld()
  for (const direction of [0, 45, 90, 135, 180]) {
    files[`art/card/7/${direction}.png`] = 40
    files[`art/card/7/${direction}.json`] = files['art/frames.json']!
  }
})

/** The node that shows the clips, and its direction. */
const picture = ({ node }: { node: Node }) => node.find(({ name }) => name === 'ani')!
const clip = (figure: entity_static_player) => {
  const playing = picture(figure).getComponent(Animation)?.playing
  return playing && [playing.name, playing.speed, Math.sign(picture(figure).parent!.scaleX)]
}

async function make(...[id, animate, isCard, direction]: [number, boolean, boolean?, number?]) {
  const figure = await new Promise<entity_static_player>((made) =>
    zqx.EntityMgr.createRolePlayerById(id, animate, made, isCard, direction),
  )
  stage.scene.addChild(figure.node)
  return figure
}

it.each([
  ['a creature', [7, true, true], ['art/card/7/135', 1.2, 1]],
  ['a trainer', [1, true], ['art/role/m1/180', 0.8, 1]],
  ['a creature that looks up', [7, true, true, 0], ['art/card/7/0', 1.2, 1]],
  ['a creature that looks left', [7, true, true, 6], ['art/card/7/90', 1.2, -1]],
] as const)('%s stands in a view', async (_, args, shown) => {
  const figure = await make(...(args as unknown as Parameters<typeof make>))
  expect(await until(() => clip(figure))).toEqual(shown)
})

it('a hidden figure has no picture, and plays again when it is shown', async () => {
  const figure = await make(7, true, true)
  await until(() => clip(figure))
  figure.setShow(false)
  expect(picture(figure).getComponent(Sprite)!.spriteFrame).toBeNull()
  figure.setShow(true)
  expect(clip(figure)?.[0]).toBe('art/card/7/135')
})

it('nobody stands under another’s name while the new picture is on its way', async () => {
  const figure = await make(1, true)
  await until(() => clip(figure))
  pass(1)
  const seen = () => picture(figure).getComponent(Sprite)!.alpha
  figure.setRoleImage(7, true, true)
  pass(0.4)
  expect(seen()).toBe(0)
  await until(() => clip(figure)?.[0] === 'art/card/7/180')
  pass(0.4)
  expect(seen()).toBe(1)
})

it('who has been fetched before takes the place of another at once, without a blink', async () => {
  const [figure, other] = [await make(1, true), await make(7, true, true, 4)]
  await until(() => clip(figure) && clip(other))
  pass(1)
  figure.setRoleImage(7, true, true)
  expect(clip(figure)?.[0]).toBe('art/card/7/180')
  expect(picture(figure).getComponent(Sprite)!.alpha).toBe(1)
})

it('a statue is still of stone when its picture has come', async () => {
  const figure = await make(1, false)
  figure.turnToStone()
  await until(() => clip(figure))
  expect(picture(figure).getComponent(Sprite)!.getState()).toBe(SpriteState.grey)
})

it('each clip is fetched once, and given back at the end', async () => {
  const figure = await make(7, true, true)
  for (const direction of [2, 6, 2, 4, 6]) {
    figure.updateDiretion(direction)
    pass(0.2)
    await until(() => clip(figure)?.[0])
  }
  expect(asked.filter((path) => path === 'art/card/7/90.png')).toHaveLength(1)
  const users = () => zqx.CountMgr.users('Anim', 'art/card/7/90')
  expect(users()).toBe(1)
  figure.node.destroy()
  pass(0.1)
  expect(users()).toBe(0)
})

it('a figure without a row in the table stays empty', async () => {
  const log = vi.spyOn(console, 'warn').mockImplementation(() => {})
  const figure = await make(99, true)
  pass(0.5)
  expect([clip(figure), log.mock.calls.length]).toEqual([undefined, 1])
  log.mockRestore()
})

it('walks along points and tells of its arrival once', async () => {
  const figure = await make(7, true, true)
  const arrived = vi.fn()
  figure.moveByPath(
    [
      { x: 50, y: 0 },
      { x: 50, y: 60 },
    ],
    arrived,
  )
  pass(2)
  expect(arrived).toHaveBeenCalledOnce()
  expect(Math.hypot(figure.node.x - 50, figure.node.y - 60)).toBeLessThan(8)
  expect(figure._directionIndex).toBe(0)
})
