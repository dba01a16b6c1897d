/*
 * Checks which picture a sprite ends up with, and that every loaded picture is given back as often
 * as it was taken. The fake resource manager counts a user when a load is asked for and takes one
 * off on release, while arrive() lets a test choose when and in which order the answers come. Six
 * frames get a component past its short wait before loading, and callbacks may need one more.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { assets, Node, Sprite, SpriteFrame, stage, Texture } from '#engine'
import { settings } from '../../src/config'
import { BaseComponent } from '../../src/core/component/base_component'
import { frames } from '../common/world'
import { useManagers } from '../core/world'

type Answer = (error: unknown, frame: SpriteFrame | null) => void

/** The loads under way, and how many users each address has. */
let loads: { path: string; answer: Answer }[] = []
let users: Record<string, number> = {}

let owner: BaseComponent
let sprite: Sprite
const picture = () => new SpriteFrame(new Texture({ width: 8, height: 8 }))
const pictures: Record<string, SpriteFrame> = { a: picture(), b: picture() }

function arrive(path: string, error?: unknown): void {
  const [load] = loads.splice(
    loads.findIndex((each) => each.path === path),
    1,
  )
  // A failed load leaves no user behind, so the count goes down here and the component must not
  // release it again.
  if (error) users[path]! -= 1
  load!.answer(error, error ? null : pictures[path]!)
}

function component(): BaseComponent {
  const node = new Node('owner')
  stage.scene.addChild(node)
  return node.addComponent(class extends BaseComponent {})
}

beforeEach(() => {
  loads = []
  users = {}
  useManagers({
    ResMgr: {
      getSpriteFrameFromNet(path, answer) {
        // The user counts from the request on, not from the answer, so a picture that is dropped
        // while it loads has to be released too.
        users[path] = (users[path] ?? 0) + 1
        loads.push({ path, answer })
      },
      release(address) {
        // Releases name the full address, so the server in front and the ending are cut off to get
        // back to the path.
        const path = String(address).slice(settings.RES_SERVER.length, -'.png'.length)
        users[path]! -= 1
      },
    },
  })
  owner = component()
  sprite = owner.node.addComponent(Sprite)
})

afterEach(() => {
  vi.restoreAllMocks()
  stage.scene.clear()
  frames(1)
})

it('the last picture asked for wins, and the others are given back', () => {
  owner.autoSetSprite(sprite, 'a')
  frames(6)
  owner.autoSetSprite(sprite, 'b')
  frames(6)
  arrive('b')
  // The answer for 'a' comes after 'b' is drawn. It must not replace 'b', and its user is given
  // back straight away.
  arrive('a')
  expect([sprite.spriteFrame, users]).toEqual([pictures.b, { a: 0, b: 1 }])
  owner.node.destroy()
  frames(1)
  expect(users).toEqual({ a: 0, b: 0 })
})

it('what flies by within a moment is never loaded', () => {
  for (const path of ['a', 'b', 'c']) {
    owner.autoSetSprite(sprite, path)
    // Two frames are less than the wait before a load, so 'a' and 'b' are replaced before they are
    // asked for.
    frames(2)
  }
  frames(6)
  expect(loads.map(({ path }) => path)).toEqual(['c'])
})

it('each path is loaded once, and its asker hears when it was drawn', () => {
  const heard = [vi.fn(), vi.fn(), vi.fn()] as const
  owner.autoSetSprite(sprite, 'a', heard[0])
  // The same path is already on its way for this sprite, so no second load starts, and this second
  // callback is never called.
  owner.autoSetSprite(sprite, 'a', heard[1])
  frames(6)
  expect(loads).toHaveLength(1)
  arrive('a')
  expect(heard[0]).not.toHaveBeenCalled()
  frames(1)
  // The picture is already there, so the answer comes within the call, with false in place of null
  // and without another user.
  owner.autoSetSprite(sprite, 'a', heard[2])
  const answers = heard.map((call) => call.mock.calls)
  expect(answers).toEqual([[[null, sprite, pictures.a]], [], [[false, sprite, pictures.a]]])
  expect(users).toEqual({ a: 1 })
})

it.each([
  ['its owner ends', () => owner.node.destroy(), { a: 0 }],
  ['its sprite is emptied', () => owner.releaseNetPath(sprite), { a: 0 }],
  ['another one takes its place', () => owner.autoSetSprite(sprite, 'b'), { a: 0, b: 1 }],
])(
  'a picture that is there already has its user at once, and is given back when %s before the answer',
  (_, next, left) => {
    // Every address now counts as present, so the sprite gets its texture without the wait, while
    // the answer of the load is still to come.
    vi.spyOn(assets, 'get').mockReturnValue(pictures.a!.texture)
    owner.autoSetSprite(sprite, 'a')
    expect([sprite.spriteFrame?.texture, users]).toEqual([pictures.a!.texture, { a: 1 }])
    next()
    frames(1)
    // arrive() takes loads out of the list, so the loop goes over a copy.
    for (const { path } of [...loads]) arrive(path)
    expect(users).toEqual(left)
  },
)

it('a picture comes again when another was put in its place', () => {
  owner.autoSetSprite(sprite, 'a')
  frames(6)
  arrive('a')
  // Another hand empties the sprite. Remembering the path alone would not do here: the component
  // has to see that its picture is no longer shown and load it again.
  sprite.spriteFrame = null
  owner.autoSetSprite(sprite, 'a')
  frames(6)
  arrive('a')
  expect(sprite.spriteFrame).toBe(pictures.a)
})

it('an emptied sprite stays empty, and the old picture can stay until the new one is there', () => {
  owner.autoSetSprite(sprite, 'a')
  frames(6)
  arrive('a')
  owner.autoSetSprite(sprite, 'b', undefined, true)
  frames(6)
  expect(sprite.spriteFrame).toBe(pictures.a)
  // Naming 'a' also calls off 'b', which is still loading. When 'b' arrives it is given back, and
  // the sprite stays empty.
  owner.releaseNetPath(sprite, 'a')
  arrive('b')
  expect([sprite.spriteFrame, users]).toEqual([null, { a: 0, b: 0 }])
})

it('a failed load is told, and takes nothing from others who show the picture', () => {
  const heard = vi.fn()
  owner.autoSetSprite(sprite, 'a', heard)
  frames(6)
  arrive('a', 'offline')
  frames(1)
  expect(heard).toHaveBeenCalledWith('offline', sprite, null)
  const other = component()
  other.autoSetSprite(other.node.addComponent(Sprite), 'a')
  frames(6)
  arrive('a')
  // The owner's load failed, so it has nothing to give back. If it released 'a' here, the count
  // would drop to 0 under the other component, which still shows it.
  owner.node.destroy()
  frames(1)
  expect(users).toEqual({ a: 1 })
})

it('a component that is gone hears nothing', () => {
  const heard = vi.fn()
  owner.autoSetSprite(sprite, 'a', heard)
  frames(6)
  owner.node.destroy()
  frames(1)
  // The answer finds its component gone: the callback is not called, but the user is still given
  // back.
  arrive('a')
  frames(1)
  expect([heard.mock.calls, users]).toEqual([[], { a: 0 }])
})

it('several pictures call back together', () => {
  const heard = vi.fn()
  const other = component().node.addComponent(Sprite)
  owner.autoSetSpriteBat(
    [
      [sprite, 'a'],
      [other, 'b'],
    ],
    heard,
  )
  frames(6)
  arrive('a')
  frames(1)
  expect(heard).not.toHaveBeenCalled()
  // A failure counts as an answer too, so one missing picture does not keep the common callback
  // waiting.
  arrive('b', 'offline')
  frames(1)
  expect(heard).toHaveBeenCalledOnce()
})

it('a late picture fades in whatever its node does, and one that replaces another does not', () => {
  sprite.node.opacity = 150
  owner.autoSetSprite(sprite, 'a')
  frames(6)
  arrive('a')
  expect(sprite.alpha).toBe(0)
  // The fade runs on the alpha of the sprite and not as an action of the node. Stopping the
  // actions does not leave the picture half faded, and the node keeps its own opacity of 150.
  sprite.node.stopAllActions()
  frames(15)
  expect([sprite.alpha, sprite.node.opacity]).toEqual([1, 150])

  // Here the old picture stays until the new one is there, so nothing was empty and the new one is
  // drawn in full at once.
  owner.autoSetSprite(sprite, 'b', undefined, true)
  frames(6)
  arrive('b')
  expect(sprite.alpha).toBe(1)
})
