import { beforeEach, describe, expect, it, vi } from 'vitest'
import { type AnimationClip, type Node, Skeleton, Sprite, stage } from '#engine'
import { zqx } from '../../src/zqx'
import { arrival, asked, begin, files, pass } from './files'

beforeEach(begin)

type Play = Parameters<typeof zqx.ResMgr.createAnimById>

/** The node in the scene, and how often its end was told. */
function show(...[id, loop]: Play) {
  const ended = vi.fn()
  const node = zqx.ResMgr.createAnimById(id, loop, ended)
  stage.scene.addChild(node)
  return { node, ended }
}

const users = (path: string) => zqx.CountMgr.users('Anim', path)

describe('an animation node', () => {
  it.each<[string, Play, number]>([
    ['a frame list once', [1, 1], 2 / 9],
    ['a frame list three times', [1, 3], 6 / 9],
    ['a frame list for ever', [1], Infinity],
    ['cells for ever, whatever was asked', [2, 1], Infinity],
    ['a tree twice', [3, 2], 2],
    ['the first movement of a skeleton twice', [4, 2], 2],
    ['a named movement once, as its options say nothing else', [4, { spineName: 'fall' }], 0.5],
    ['a named movement for ever', [4, { spineName: 'fall', loop: -1 }], Infinity],
    ['movements in a row', [4, { spineList: [{ name: 'fall' }, { name: 'rise' }] }], 1.5],
  ])('plays %s', async (_, play, seconds) => {
    const { node, ended } = show(...play)
    await arrival()
    await arrival()
    pass(Math.min(seconds, 10) - 0.03)
    expect([node.isValid, ended.mock.calls.length]).toEqual([true, 0])
    expect(users(node.name)).toBe(1)
    pass(0.06)
    expect(node.isValid).toBe(seconds === Infinity)
    node.destroy()
    node.destroy()
    pass(0.01)
    expect([users(node.name), ended.mock.calls.length]).toEqual([0, 1])
  })

  it('that is destroyed before its file comes gives it back then', async () => {
    const { node, ended } = show(1, 1)
    node.destroy()
    pass(0.01)
    expect(ended).not.toHaveBeenCalled()
    await arrival()
    expect([users('art/frames'), ended.mock.calls.length, node.components]).toEqual([0, 1, []])
  })

  it.each([
    ['a file', 5],
    ['a row', 99],
  ])('ends by itself without %s when it was not to play for ever', async (_, id) => {
    vi.spyOn(console, 'warn').mockImplementation(() => {})
    vi.spyOn(console, 'error').mockImplementation(() => {})
    const once = show(id, 1)
    const endless = show(id)
    for (let i = 0; i < 8; i++) {
      await arrival()
      pass(0.21)
    }
    expect([once.node.isValid, once.ended.mock.calls.length]).toEqual([false, 1])
    expect([endless.node.isValid, users('art/nowhere')]).toEqual([true, 0])
    endless.node.destroy()
    pass(0.01)
    expect(endless.ended).toHaveBeenCalledOnce()
    expect(asked.filter((path) => path === 'art/nowhere.png')).toHaveLength(id === 5 ? 6 : 0)
  })

  it('moves the parts of a tree from key to key and changes their pictures in steps', async () => {
    const { node } = show(3, -1)
    await arrival()
    pass(0.25)
    const hand = node.child('body')!.child('hand')!
    const seen = () => [Math.round(hand.x * 10) / 10, Math.round(hand.y), widthOf(hand)]
    expect(seen()).toEqual([5.5, 9, 20])
    pass(0.5)
    expect(seen()).toEqual([10.5, 19, 10])
    expect([hand.color, hand.rotation]).toEqual([0xff7f00, 90])
  })

  it('hangs other nodes on bones, and ends with them', async () => {
    const { node } = show(4, -1)
    const hat = zqx.ResMgr.createAnimById(1)
    const hatted = zqx.ResMgr.createAnimById(4, { loop: -1, follow: [{ bone: 'arm', node: hat }] })
    stage.scene.addChild(hatted)
    await arrival()
    await arrival()
    pass(0.5)
    expect([hat.parent, hat.x, Math.round(hat.angle)]).toEqual([hatted, 10, 45])
    expect(node.getComponent(Skeleton)!.data).toBe(hatted.getComponent(Skeleton)!.data)
    hatted.destroy()
    expect(hat.isValid).toBe(false)
  })
})

const widthOf = (node: Node) => node.getComponent(Sprite)!.spriteFrame!.rect.width

describe('the animation files', () => {
  it('are fetched once for all who wait, and come at once afterwards', async () => {
    const heard: string[] = []
    zqx.ResMgr.getAnimFile('art/frames', () => heard.push('first'))
    zqx.ResMgr.getAnimFile('art/frames', () => heard.push('second'))
    await arrival()
    expect(heard).toEqual(['second', 'first'])
    zqx.ResMgr.getAnimFile('art/frames', () => heard.push('third'))
    expect(heard).toHaveLength(3)
    expect(asked).toEqual(['art/frames.png', 'art/frames.json'])
  })

  it('hold a clip for each run of pictures with one name', async () => {
    const came = vi.fn()
    zqx.ResMgr.getAnimFile('art/frames', came)
    await arrival()
    const [clips] = came.mock.lastCall as [AnimationClip[]]
    expect(clips.map(({ name, duration }) => [name, Math.round(duration * 9)])).toEqual([
      ['a', 2],
      ['b', 1],
      ['a', 1],
    ])
    const { node } = show(1)
    pass(1 / 9 + 0.01)
    expect([node.scaleX, node.scaleY, node.anchorY]).toEqual([2, 1, 0])
  })

  it('hold four clips of four equal cells', async () => {
    const came = vi.fn()
    zqx.ResMgr.getEquallyAnimFile('art/cells', came)
    await arrival()
    const [clips] = came.mock.lastCall as [AnimationClip[]]
    expect(clips.map(({ name, duration }) => [name, duration])).toEqual(
      ['1', '2', '3', '4'].map((name) => [name, 4 / 9]),
    )
    expect(clips[2]!.tracks[0]!.values[1]).toMatchObject({ rect: { x: 64, y: 128, width: 64, height: 64 } })
  })

  it('stay for a minute after their last use', async () => {
    const clock = vi.spyOn(Date, 'now')
    const requestsAfter = async (...seconds: number[]) => {
      for (const second of seconds) {
        clock.mockReturnValue(second * 1000)
        pass(6)
      }
      zqx.ResMgr.getAnimFile('art/frames', () => {})
      await arrival()
      return asked.length
    }
    clock.mockReturnValue(0)
    const { node } = show(1)
    await arrival()
    node.destroy()
    pass(0.01)
    expect(await requestsAfter(59)).toBe(2)
    expect(await requestsAfter(61, 63)).toBe(4)
    clock.mockRestore()
  })

  it('hold no images while nobody shows them', async () => {
    vi.stubGlobal('createImageBitmap', async () => ({ width: 40, height: 40, close() {} }))
    const clock = vi.spyOn(Date, 'now').mockReturnValue(0)
    const { node } = show(1)
    await arrival()
    const { texture } = node.getComponent(Sprite)!.spriteFrame!
    await texture.read(new Blob())
    const heldAfter = (seconds: number) => {
      clock.mockReturnValue(seconds * 1000)
      pass(6)
      return texture.image !== undefined
    }
    expect(heldAfter(30)).toBe(true)
    node.destroy()
    pass(0.01)
    expect([heldAfter(40), heldAfter(50)]).toEqual([true, false])
    zqx.ResMgr.getAnimFile('art/frames', () => {})
    await arrival()
    expect(texture.image).toBeDefined()
    clock.mockRestore()
    vi.unstubAllGlobals()
  })

  it('come whole or not at all: a page that fails is fetched again with all the others', async () => {
    vi.spyOn(console, 'warn').mockImplementation(() => {})
    const came = vi.fn()
    const page = files['art/skeleton/skeleton2.png']!
    delete files['art/skeleton/skeleton2.png']
    zqx.ResMgr.getSkeletonAnim('art/skeleton', came)
    await arrival()
    await arrival()
    files['art/skeleton/skeleton2.png'] = page
    pass(0.21)
    expect(came).not.toHaveBeenCalled()
    await arrival()
    await arrival()
    expect(came).toHaveBeenCalledOnce()
  })
})
