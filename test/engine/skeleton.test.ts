import { beforeEach, describe, expect, it, vi } from 'vitest'
import { copyNode, loop, Node, readSkeleton, Skeleton, type SkeletonFile, stage, Texture } from '#engine'

const ATLAS = `
skeleton.png
size: 200, 100
filter: Linear,Linear
box
  rotate: false
  xy: 10, 20
  size: 40, 20
  orig: 40, 20
  offset: 0, 0
  index: -1
turned
  rotate: true
  xy: 60, 20
  size: 40, 20
  orig: 60, 20
  offset: 20, 0
`

let node: Node
let skeleton: Skeleton

beforeEach(() => {
  stage.scene.clear()
  loop.step()
  node = new Node('skeleton')
  skeleton = node.addComponent(Skeleton)
  stage.scene.addChild(node)
})

function show(file: SkeletonFile): Skeleton {
  skeleton.data = readSkeleton(file, ATLAS)
  return skeleton
}

function pass(seconds: number) {
  for (let i = 0; i < Math.round(seconds * 100); i++) loop.step(0.01)
}

const round = (value: number) => Math.round(value * 100) / 100 + 0
/** x and y of the corners of what is drawn at this place in the order. */
const corners = (at = 0) => groups(at).map(([x, y]) => [x, y])
const pixels = (at = 0) => groups(at).map(([, , u, v]) => [u, v])
function groups(at: number): number[][] {
  const vertices = [...skeleton.paint()[at]!.vertices].map(round)
  return Array.from({ length: vertices.length / 4 }, (_, i) => vertices.slice(i * 4, i * 4 + 4))
}
function standing(name: string): number[] {
  const { worldX, worldY, worldRotation, worldScaleX, worldScaleY } = skeleton.bone(name)!
  return [worldX, worldY, worldRotation, worldScaleX, worldScaleY].map(round)
}

const ARM: SkeletonFile = {
  bones: [
    { name: 'root' },
    { name: 'arm', parent: 'root', x: 10, length: 50 },
    { name: 'hand', parent: 'arm', x: 50, length: 30 },
  ],
  slots: [{ name: 'glove', bone: 'hand', attachment: 'box' }],
  skins: [{ name: 'default', attachments: { glove: { box: { width: 40, height: 20 } } } }],
}

describe('skeleton', () => {
  it('draws pictures on bones, cut from the atlas also where they lie turned and trimmed', () => {
    show({
      bones: [{ name: 'root', x: 5, rotation: 90 }],
      slots: [
        { name: 'a', bone: 'root', attachment: 'box', color: 'ff000080' },
        { name: 'b', bone: 'root', attachment: 'turned', blend: 'additive' },
      ],
      skins: [
        {
          name: 'default',
          attachments: {
            a: { box: { x: 10, width: 40, height: 20 } },
            b: { turned: { width: 60, height: 20 } },
          },
        },
      ],
    })
    // From the upper left, clockwise; up is now to the left.
    expect(corners()).toEqual([
      [-5, -10],
      [-5, 30],
      [15, 30],
      [15, -10],
    ])
    expect(pixels()).toEqual([
      [10, 20],
      [50, 20],
      [50, 40],
      [10, 40],
    ])
    expect(corners(1)).toEqual([
      [-5, -10],
      [-5, 30],
      [15, 30],
      [15, -10],
    ])
    expect(pixels(1)).toEqual([
      [60, 60],
      [60, 20],
      [80, 20],
      [80, 60],
    ])
    const [first, second] = skeleton.paint()
    expect([first!.color, round(first!.opacity), second!.glows]).toEqual([0xff0000, 0.5, true])
    const page = new Texture({ width: 200, height: 100 })
    skeleton.data!.atlas.setTexture('skeleton.png', page)
    expect(skeleton.paint()[0]!.texture).toBe(page)
  })

  it('bends a mesh between bones by weight, and by its own keys', () => {
    const bent = { ...ARM, slots: [{ name: 'glove', bone: 'root', attachment: 'box' }] }
    const vertices = [1, 0, 0, 0, 1, 2, 1, 20, 0, 0.5, 2, -30, 0, 0.5, 1, 2, 0, 10, 1]
    const mesh = { type: 'mesh', uvs: [0, 0, 1, 0, 1, 1], triangles: [0, 1, 2], vertices }
    show({
      ...bent,
      skins: [{ name: 'default', attachments: { glove: { box: mesh } } }],
      animations: {
        bend: {
          bones: { hand: { translate: [{ y: 0 }, { time: 1, y: 40 }] } },
          deform: { default: { glove: { box: [{}, { time: 1, offset: 6, vertices: [0, 8] }] } } },
        },
      },
    })
    expect(corners()).toEqual([
      [0, 0],
      [30, 0],
      [60, 10],
    ])
    skeleton.play('bend')
    pass(0.5)
    expect(corners()).toEqual([
      [0, 0],
      [30, 10],
      [60, 34],
    ])
  })

  it.each([
    ['normal', [0, 20, 116.57, 1.58, 1.58]],
    ['onlyTranslation', [0, 20, 45, 1, 1]],
    ['noRotationOrReflection', [0, 20, 63.43, 1.58, 1.58]],
    ['noScale', [0, 20, 116.57, 1, 1]],
  ])('lets a bone take over from a turned and stretched parent: %s', (transform, expected) => {
    const parent = { name: 'root', rotation: 90, scaleX: 2 }
    show({ bones: [parent, { name: 'tip', parent: 'root', x: 10, rotation: 45, transform }] })
    expect(standing('tip')).toEqual(expected)
  })

  it('moves by keys: steady, by steps, along curves of both versions, and turns the short way', () => {
    const way = (curve?: 'stepped' | number | number[]) => ({
      translate: [{ ...(curve === undefined ? {} : { curve }) }, { time: 1, x: 100 }],
    })
    const names = ['steady', 'stepped', 'curved', 'turning']
    const file = (spine: string, curve: number | number[]): SkeletonFile => ({
      skeleton: { spine },
      bones: names.map((name) => ({ name, x: 5 })),
      animations: {
        go: {
          bones: {
            steady: way(),
            stepped: way('stepped'),
            curved: way(curve),
            turning: { rotate: [{ angle: 170 }, { time: 1, angle: -170 }] },
          },
        },
      },
    })
    // Ease-in: slow at first.
    for (const old of [file('3.8.99', [0.5, 0, 1, 1]), file('4.1.0', [0.5, 0, 1, 100, 0.5, 0, 1, 0])]) {
      show(old)
      skeleton.play('go')
      pass(0.5)
      expect([standing('steady')[0], standing('stepped')[0]]).toEqual([55, 5])
      expect(standing('curved')[0]).toBeGreaterThan(15)
      expect(standing('curved')[0]).toBeLessThan(45)
      const turned = old.skeleton!.spine === '3.8.99' ? 180 : 0
      expect(Math.abs(standing('turning')[2]!)).toBe(turned)
    }
  })

  it.each([
    ['near, bent up', { x: 50, y: 30 }, true],
    ['near, bent down', { x: -20, y: 40 }, false],
  ])('reaches for a target: %s', (_name, goal, bendPositive) => {
    const bones = [...ARM.bones!, { name: 'tip', parent: 'hand', x: 30 }, { name: 'goal', ...goal }]
    show({ ...ARM, bones, ik: [{ name: 'grab', bones: ['arm', 'hand'], target: 'goal', bendPositive }] })
    expect(standing('tip').slice(0, 2)).toEqual([goal.x, goal.y])
    const turn = standing('hand')[2]! - standing('arm')[2]!
    expect(Math.sin((turn * Math.PI) / 180) > 0).toBe(bendPositive)
  })

  it('stretches out towards a target that is too far', () => {
    const bones = [...ARM.bones!, { name: 'goal', x: 10, y: 500 }]
    show({ ...ARM, bones, ik: [{ name: 'grab', bones: ['arm', 'hand'], target: 'goal' }] })
    expect(standing('hand').slice(0, 3)).toEqual([10, 50, 90])
  })

  it('lets a bone follow another one in part, with what hangs on it', () => {
    const bones = [...ARM.bones!, { name: 'model', x: 110, y: 40, rotation: 90 }]
    const shares = { rotateMix: 0.5, translateMix: 0.5, scaleMix: 0, shearMix: 0 }
    show({ ...ARM, bones, transform: [{ name: 'like', bones: ['arm'], target: 'model', ...shares }] })
    expect(standing('arm').slice(0, 3)).toEqual([60, 20, 45])
    expect(standing('hand').slice(0, 3)).toEqual([95.36, 55.36, 45])
  })

  it('shows other pictures, colours and orders while it moves, and other skins', () => {
    const slots = ['a', 'b', 'c'].map((name) => ({ name, bone: 'root', attachment: 'box' }))
    const box = { width: 40, height: 20 }
    const common = Object.fromEntries(slots.map(({ name }) => [name, { box, turned: box }]))
    show({
      bones: [{ name: 'root' }],
      slots,
      skins: [
        { name: 'default', attachments: common },
        { name: 'big', attachments: { a: { box: { width: 80, height: 20 } } } },
      ],
      animations: {
        change: {
          slots: {
            a: { color: [{ color: '000000ff' }, { time: 1, color: 'ffffffff' }] },
            b: { attachment: [{ name: 'box' }, { time: 0.5, name: null }] },
          },
          drawOrder: [{ time: 0.5, offsets: [{ slot: 'a', offset: 2 }] }, { time: 0.9 }],
        },
      },
    })
    skeleton.skin = 'big'
    const widths = () => skeleton.paint().map(({ vertices }) => vertices[4]! - vertices[0]!)
    expect(widths()).toEqual([80, 40, 40])
    skeleton.play('change')
    pass(0.5)
    expect(widths()).toEqual([40, 80])
    expect(skeleton.paint()[1]!.color).toBe(0x808080)
    skeleton.clear()
    expect(widths()).toEqual([80, 40, 40])
  })
})

describe('movements of a skeleton', () => {
  const slide = (x: number, duration: number) => ({
    bones: { arm: { translate: [{ x }, { time: duration, x }] } },
  })
  const FILE: SkeletonFile = {
    ...ARM,
    events: { step: { int: 3 } },
    animations: {
      near: { ...slide(10, 0.2), events: [{ name: 'step' }, { time: 0.1, name: 'step', string: 'left' }] },
      far: slide(100, 0.3),
      raised: { bones: { hand: { translate: [{ y: 7 }] } } },
    },
  }
  let notices: string[]

  beforeEach(() => {
    notices = []
    node.on('movement-passed', ({ movement, track }) => notices.push(`${movement.name} on ${track}`))
    node.on('movement-event', ({ name, int, string }) => notices.push(`${name} ${int}${string}`))
  })

  const at = () => standing('hand').slice(0, 2)

  it('plays the first one by itself, tells passes and signs, and changes at once', () => {
    show(FILE).play(undefined, true)
    expect(at()).toEqual([70, 0])
    pass(0.25)
    expect(notices).toEqual(['step 3', 'step 3left', 'near on 0', 'step 3'])
    skeleton.play('far')
    expect(at()).toEqual([160, 0])
    pass(1)
    expect(notices.slice(4)).toEqual(['far on 0'])
    expect(at()).toEqual([160, 0])
  })

  it('queues after the present one, with a delay, and lays tracks over each other', () => {
    show(FILE).queue('far', false, 1, 0.1)
    expect(at()).toEqual([60, 0])
    skeleton.queue('near', true, 1)
    skeleton.play('raised')
    pass(0.2)
    expect(at()).toEqual([160, 7])
    pass(0.3)
    expect(at()).toEqual([70, 7])
    expect(notices.slice(0, 2)).toEqual(['raised on 0', 'far on 1'])
  })

  it('passes over gradually, at its own speed, also on a copy', () => {
    show(FILE).play('near')
    skeleton.paint()
    skeleton.fade = 0.2
    skeleton.speed = 0.5
    skeleton.play('far')
    pass(0.1)
    expect(at()).toEqual([115, 0])
    const copy = copyNode(node).getComponent(Skeleton)!
    expect([copy.data, copy.speed, copy.playing[0]!.movement.name]).toEqual([skeleton.data, 0.5, 'far'])
    pass(0.4)
    expect(notices).not.toContain('far on 0')
    pass(0.2)
    expect(notices).toContain('far on 0')
    expect(at()).toEqual([160, 0])
  })

  it('may lose its data at the end of a pass, and ignores movements it lacks', () => {
    const warned = vi.spyOn(console, 'warn').mockImplementation(() => {})
    show(FILE).play('near', true)
    expect(skeleton.play('sing')).toBeUndefined()
    expect(warned).toHaveBeenCalledWith('Skeleton: there is no movement "sing"')
    warned.mockRestore()
    node.on('movement-passed', () => {
      skeleton.data = undefined
    })
    loop.step(5)
    expect(notices.filter((notice) => notice === 'near on 0')).toHaveLength(1)
    expect(skeleton.paint()).toEqual([])
  })
})
