import { Container, Sprite, Text, TextStyle, Texture } from 'pixi.js'
import { instantiate, loop, type NodeRecord, stage } from '../src/engine'
import type { Figure } from './figure'

/** A cell of a bag, with eight nodes: a ground, a picture, a name, a count and a row of marks. */
const cell: NodeRecord = {
  size: { w: 120, h: 140 },
  coms: [{ type: 'button' }],
  childs: [
    { name: 'ground', size: { w: 120, h: 140 }, coms: [{ type: 'sprite' }] },
    { name: 'picture', pos: { x: 0, y: 10 }, size: { w: 90, h: 90 }, coms: [{ type: 'sprite' }] },
    { name: 'txtName', pos: { x: 0, y: -55 }, coms: [{ type: 'label', str: '灯谷', size: 22 }] },
    { name: 'txtCount', pos: { x: 40, y: -30 }, coms: [{ type: 'label', str: '99', size: 20 }] },
    {
      name: 'marks',
      pos: { x: 0, y: 60 },
      coms: [{ type: 'layout', tm: 1 }],
      childs: [1, 2].map((i) => ({ name: `mark${i}`, size: { w: 20, h: 20 }, coms: [{ type: 'sprite' }] })),
    },
  ],
}
const NODES = 8

const name = new TextStyle({ fontSize: 22 })
const count = new TextStyle({ fontSize: 20 })

function bareCell(): Container {
  const sprite = (label: string, width: number, height: number, x = 0, y = 0) =>
    new Sprite({ texture: Texture.WHITE, label, width, height, position: { x, y }, anchor: 0.5 })
  const text = (label: string, words: string, style: TextStyle, x: number, y: number) =>
    new Text({ text: words, label, style, position: { x, y }, anchor: 0.5 })
  const marks = new Container({ label: 'marks', position: { x: 0, y: -60 } })
  marks.addChild(sprite('mark1', 20, 20), sprite('mark2', 20, 20))
  const root = new Container({ eventMode: 'static' })
  root.on('pointertap', () => {})
  root.addChild(
    sprite('ground', 120, 140),
    sprite('picture', 90, 90, 0, -10),
    text('txtName', '灯谷', name, 0, 55),
    text('txtCount', '99', count, 40, 30),
    marks,
  )
  // What a layout does by itself.
  let x = -marks.width / 2
  for (const mark of marks.children) {
    mark.x = x + mark.width / 2
    x += mark.width
  }
  return root
}

const CELLS = 500

/** A cell is there when it stands in the scene with its row lined up and its texts measured. */
const sides = [
  () => {
    for (let i = 0; i < CELLS; i++) stage.scene.addChild(instantiate({ name: 'cell', layout: cell }))
    loop.step()
    return () => {
      stage.scene.clear()
      loop.step()
    }
  },
  () => {
    const scene = new Container()
    for (let i = 0; i < CELLS; i++) scene.addChild(bareCell())
    scene.getBounds()
    return () => scene.destroy({ children: true })
  },
]

/** Records made into nodes with their components, against bare PixiJS objects that show the same. */
export async function bench(): Promise<Figure[]> {
  const best = [Number.POSITIVE_INFINITY, Number.POSITIVE_INFINITY]
  for (let turn = 0; turn < 20; turn++) {
    for (const [side, make] of sides.entries()) {
      const start = performance.now()
      const clear = make()
      best[side] = Math.min(best[side]!, ((performance.now() - start) * 1000) / CELLS)
      clear()
    }
  }
  const [value, peer] = best as [number, number]
  return [
    {
      name: `build a cell of ${NODES} nodes from its layout record`,
      value: +value.toFixed(1),
      unit: 'µs',
      peer: +peer.toFixed(1),
      ratio: +(value / peer).toFixed(2),
    },
  ]
}
