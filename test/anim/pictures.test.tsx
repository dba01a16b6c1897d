import { beforeEach, describe, expect, it } from 'vitest'
import {
  component,
  instantiate,
  loop,
  type Node,
  type NodeRecord,
  Sprite,
  SpriteAtlas,
  SpriteFrame,
  stage,
  Texture,
} from '#engine'
import { InertiaMove } from '../../src/core/component/inertia_move'
import { KzvNumber } from '../../src/core/component/kzv_number'
import { looks, SpriteList } from '../../src/core/component/sprite_list'
import { globals } from '../../src/global'

const sheet = new Texture({ width: 100, height: 10 })
const atlas = new SpriteAtlas('digits')
for (const [at, ending] of ['0', '1', '2', '3', '4', '5', '6', 'xg'].entries()) {
  atlas.add(
    new SpriteFrame(sheet, { name: `n_${ending}`, rect: { x: at * 10, y: 0, width: 10 + at, height: 10 } }),
  )
}
const digit = (name: number | string) => atlas.getSpriteFrame(`n_${name}`)!
const [zero, one, two, three] = [0, 1, 2, 3].map(digit) as [
  SpriteFrame,
  SpriteFrame,
  SpriteFrame,
  SpriteFrame,
]

const shown = (node: Node) => node.getComponent(Sprite)?.spriteFrame?.name.slice(2)

function show(layout: NodeRecord): Node {
  const node = instantiate({ name: 'shown', layout })
  stage.scene.addChild(node)
  return node
}

beforeEach(() => {
  stage.scene.clear()
  loop.step()
  globals.LanguageIndex = 0
})

describe('a sprite with several looks', () => {
  it.each([
    [4, '1'],
    [-1, '2'],
    ['x', '0'],
    ['2', '2'],
    [true, '1'],
    [undefined, '0'],
  ])('reads the index %s', (index, picture) => {
    const node = show(<sprite use={looks(zero, one, two)} />)
    node.getComponent(SpriteList)!.index = index
    expect(shown(node)).toBe(picture)
  })

  it('changes its children with it, and clears one that has no such look', () => {
    const node = show(
      <sprite
        use={{ type: 'spriteList', index: 1, spriteList: [{ sprite: [zero, one] }, { sprite: [two] }] }}
      >
        <sprite />
        <sprite frame="" />
      </sprite>,
    )
    expect([node, ...node.children].map(shown)).toEqual(['1', undefined, undefined])
    node.getComponent(SpriteList)!.index = 0
    expect([node, ...node.children].map(shown)).toEqual(['0', '2', undefined])
  })

  it('has looks of its own in a language, or else the common ones', () => {
    const node = show(
      <sprite
        use={{
          type: 'spriteList',
          spriteList: [{ sprite: [zero, one] }],
          spriteListKr: [{ sprite: [two, three] }],
        }}
      />,
    )
    const inLanguages = ([0, 1, 2] as const).map((language) => {
      globals.LanguageIndex = language
      node.getComponent(SpriteList)!.index = 1
      return shown(node)
    })
    expect(inLanguages).toEqual(['1', '1', '3'])
  })
})

describe('a number of pictures', () => {
  it('has one for each character that the atlas knows, in order', () => {
    const node = show(<node use={component(KzvNumber, { frame: digit(5), number: '1/2', spacing: 2 })} />)
    const number = node.getComponent(KzvNumber)!
    const text = () => node.children.map(shown).join(' ')
    loop.step()
    expect([text(), node.width, node.height]).toEqual(['1 xg 2', 11 + 17 + 12 + 4, 10])
    const texts = [1234, '56', '1?2', {}, '3'].map((value) => {
      number.setNumber(value)
      loop.step()
      return text()
    })
    expect(texts).toEqual(['1 2 3 4', '5 6', '1 2', '', '3'])
  })
})

it('glides on after a drag, less with each frame, for a second and a half', () => {
  const node = show(<node use={component(InertiaMove)} />)
  const points: number[] = []
  const map = { bindCameraOnPos: ({ x }: { x: number }) => points.push(x) }
  node.getComponent(InertiaMove)!.setMovePos(
    [
      { x: 0, y: 0 },
      { x: 30, y: 0 },
    ],
    map,
  )
  for (let i = 0; i < 200; i++) loop.step()
  const steps = points.map((x, i) => x - (points[i - 1] ?? 30))
  expect(steps[0]).toBe(10)
  expect(steps.every((step, i) => i === 0 || step < steps[i - 1]!)).toBe(true)
  expect(points.length / 60).toBeCloseTo(1.5, 1)
})
