import { beforeEach, expect, it } from 'vitest'
import { Node, Sprite, stage } from '#engine'
import { PicMap } from '../../src/map/pic_map'
import { files } from '../anim/files'
import { beginWorld, pass, until, zqx } from './world'

beforeEach(() => beginWorld())

/** 3 × 2 slices of 100 pixels, seen through a window of 100 × 100. */
async function openSlices(): Promise<PicMap> {
  const tiles = ['a', 'b', 'c', 'd', 'e', 'f'].map((name) => ({ Name: name, pic: `${name}.png` }))
  files['map/field.json'] = {
    map: { w: 30, h: 20, tw: 10, th: 10, pw: 100, ph: 100 },
    tiles: [{ Name: 'block', pic: '' }, ...tiles],
  }
  for (const { pic } of tiles) files[`map/field/${pic}`] = 100
  const map = new Node().addComponent(PicMap)
  map.config = 'field'
  map.newSize = { width: 100, height: 100 }
  stage.scene.addChild(map.node)
  await until(() => map._mapSize.width || undefined)
  return map
}

const shown = (map: PicMap) =>
  map.node.children.flatMap(({ name, components }) => {
    const sprite = components.find((part) => part instanceof Sprite)
    return sprite?.spriteFrame ? [name] : []
  })

/** The slices that have their pictures once these have come. */
const settled = async (map: PicMap, names: string[]) =>
  until(() => (String(shown(map)) === String(names) ? true : undefined))

it('a sliced map has pictures only where it is looked at', async () => {
  const map = await openSlices()
  map.bindCameraOnPos({ x: -95, y: 55 })
  await settled(map, ['a.png'])
  // A followed figure stands below the middle, so the upper row is seen.
  const figure = new Node()
  map.node.addChild(figure)
  figure.setPosition(105, -45)
  map.bindCameraOnNode(figure)
  await settled(map, ['c.png'])
  map.node.destroy()
  pass(2)
  expect(zqx.CountMgr.users('Res', 'map/field/c.png')).toBeFalsy()
})
