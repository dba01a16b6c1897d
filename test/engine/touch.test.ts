/*
 * Checks which nodes hear a touch, in which order, and how a touch ends. `square` builds nodes of
 * known extent, `listen` makes them write into the shared `heard`, and `told` empties that log
 * while handing it back, so that a comparison sees what came since the one before. `press`, `move`
 * and `lift` collect input; the handlers run in `loop.step`, which a test must call before it
 * looks. A listening node keeps a touch from those beneath unless `passTouches` is set, and an
 * event travels from the nodes above down to its target and back up.
 */
import { afterEach, describe, expect, it, vi } from 'vitest'
import {
  type FingerEvent,
  faults,
  loop,
  Node,
  Polygon,
  stage,
  TouchTarget,
  type TouchType,
  touches,
  type Vec2,
} from '#engine'

const heard: string[] = []

function told(): string[] {
  return heard.splice(0)
}

/** A node of 100 × 100 at a place of its parent. */
function square(name: string, x: number, y: number, parent: Node = stage.scene): Node {
  const node = new Node(name)
  node.setPosition(x, y)
  node.setSize(100, 100)
  parent.addChild(node)
  return node
}

const TYPES: TouchType[] = ['touch-start', 'touch-move', 'touch-end', 'touch-cancel']

/** Writes down what the node hears. */
function listen(node: Node, act: (event: FingerEvent) => void = () => {}): Node {
  for (const type of TYPES) {
    node.on(type, (event) => {
      heard.push(`${node.name} ${type.slice(6)}`)
      act(event)
    })
  }
  return node
}

function tap(x: number, y: number): void {
  touches.press(x, y)
  touches.lift(x, y)
  loop.step()
}

afterEach(() => {
  stage.scene.clear()
  loop.step()
  told()
})

describe('who takes a touch', () => {
  it('is the topmost listening node in draw order', () => {
    listen(square('low', 100, 100)).zIndex = -1
    listen(square('high', 100, 100))
    square('silent', 100, 100)
    tap(100, 100)
    expect(told()).toEqual(['high start', 'high end'])
  })

  // Unchanged, the node reaches from 250 to 350 both ways. Scaled by 2, its x runs from 200 to
  // 400, so 399 is in and 299 is out for its y of 351 alone. Turned by 45 degrees, a corner
  // reaches 70.7 along the axis, so 70 up is in, while 345, 345 lies 63.6 from the centre,
  // straight across a side that is 50 away.
  it.each<[string, (node: Node) => void, Vec2, Vec2]>([
    ['scaled', (node) => node.setScale(2, 1), { x: 399, y: 349 }, { x: 299, y: 351 }],
    ['mirrored', (node) => node.setScale(-1, 1), { x: 251, y: 251 }, { x: 249, y: 300 }],
    ['turned', (node) => (node.angle = 45), { x: 300, y: 370 }, { x: 345, y: 345 }],
    ['hung by its corner', (node) => node.setAnchor(0, 1), { x: 399, y: 201 }, { x: 299, y: 301 }],
    ['in a turned parent', (node) => (node.parent!.angle = 90), { x: -300, y: 300 }, { x: 300, y: 300 }],
    [
      'in a scaled parent',
      (node) => {
        node.parent!.scale = 0.5
      },
      { x: 126, y: 174 },
      { x: 124, y: 150 },
    ],
    ['flat', (node) => node.setScale(0, 1), { x: Number.POSITIVE_INFINITY, y: 0 }, { x: 300, y: 300 }],
  ])('is found when it is %s', (_case, change, inside, outside) => {
    const parent = square('parent', 0, 0)
    const node = listen(square('node', 300, 300, parent))
    change(node)
    tap(outside.x, outside.y)
    expect(told()).toEqual([])
    // A node of no width has no inside; the infinite x marks that case, and the tap outside is the
    // one made.
    if (Number.isFinite(inside.x)) tap(inside.x, inside.y)
    expect(told()).toEqual(Number.isFinite(inside.x) ? ['node start', 'node end'] : [])
  })

  it('is not what a mask above cuts off', () => {
    const list = square('list', 100, 100)
    // The point is one of the scene, not of the list: the cell covers y from 100 to 200, and of
    // that the part below 150 remains.
    list.clip = { holds: (point) => point.y < 150 }
    listen(square('cell', 0, 50, list))
    tap(100, 160)
    expect(told()).toEqual([])
    tap(100, 140)
    expect(told()).toEqual(['cell start', 'cell end'])
  })

  it('is decided by the outline of a polygon', () => {
    listen(square('below', 100, 100))
    const star = listen(square('star', 100, 100))
    star.addComponent(Polygon).points = [
      { x: -50, y: -50 },
      { x: 50, y: -50 },
      { x: 0, y: 50 },
    ]
    // The corners are at 50, 50, at 150, 50 and at 100, 150. At height 140 the triangle runs from
    // 95 to 105, so x 60 misses it although it lies within the square.
    tap(60, 140)
    tap(100, 140)
    expect(told()).toEqual(['below start', 'below end', 'star start', 'star end'])
  })

  it('is both when the upper one passes touches on, and each hears the whole touch', () => {
    listen(square('below', 100, 100))
    listen(square('above', 100, 100)).passTouches = true
    touches.press(100, 100)
    touches.move(110, 100)
    loop.step()
    touches.lift(300, 300)
    loop.step()
    expect(told()).toEqual([
      'above start',
      'below start',
      'above move',
      'below move',
      'above cancel',
      'below cancel',
    ])
  })

  it('may be decided inside the handler, for that very event', () => {
    listen(square('below', 100, 100))
    const overlay = listen(square('overlay', 100, 100), (event) => {
      // Read after the handler has run: true at the start lets the node below have it, false at
      // the end keeps the end back, and the node below gets a cancel in its place.
      overlay.passTouches = event.type !== 'touch-end'
    })
    tap(100, 100)
    // What was kept from the end must not wait for it for ever.
    expect(told()).toEqual(['overlay start', 'below start', 'overlay end', 'below cancel'])
  })

  it('skips what an earlier handler closed: a tap outside closes a view and still reaches the view beneath', () => {
    listen(square('beneath', 100, 100))
    const holder = listen(square('holder', 100, 100))
    // Setting `passTouches` lets the start go on to `beneath`. Destroying the holder takes it out
    // of the way of this very event, so it hears nothing, and the mask gets no end.
    const mask = listen(square('mask', 0, 0, holder), () => {
      mask.passTouches = true
      holder.destroy()
    })
    tap(100, 100)
    expect(told()).toEqual(['mask start', 'beneath start', 'beneath end'])
  })
})

describe('the way of an event', () => {
  it('leads down to the target and up again, never to siblings', () => {
    const top = listen(square('top', 100, 100))
    top.on('capture touch-start', (event) => heard.push(`top first, target ${event.target.name}`))
    listen(square('sibling', 0, 0, top))
    listen(square('inner', 0, 0, top), (event) => heard.push(`${event.phase} ${event.node.name}`))
    touches.press(100, 100)
    loop.step()
    expect(told()).toEqual(['top first, target inner', 'inner start', 'target inner', 'top start'])
  })

  it('ends where a handler stops it', () => {
    const top = listen(square('top', 100, 100))
    const inner = listen(square('inner', 0, 0, top), (event) => event.stop())
    tap(100, 100)
    expect(told()).toEqual(['inner start', 'inner end'])
    listen(square('beneath', 100, 100)).zIndex = -1
    inner.passTouches = true
    top.passTouches = true
    // Stopped on the way down, the start reaches neither the ordinary listener of `top` nor
    // `inner`, and `beneath` gets nothing either, although both nodes pass touches on.
    top.on('capture touch-start', (event) => event.stop())
    touches.press(100, 100)
    loop.step()
    expect(told()).toEqual([])
  })

  it('reaches a node above once, also when the node below passes touches on', () => {
    const top = listen(square('top', 100, 100))
    listen(square('inner', 0, 0, top)).passTouches = true
    tap(100, 100)
    expect(told()).toEqual(['inner start', 'top start', 'inner end', 'top end'])
  })

  it('goes on after a broken listener, and through all listeners of a node that its first one closed', () => {
    const report = vi.spyOn(faults, 'report').mockImplementation(() => {})
    const top = listen(square('top', 100, 100))
    const inner = square('inner', 0, 0, top)
    inner.on('touch-start', () => {
      throw new Error('broken')
    })
    inner.on('touch-end', () => inner.destroy())
    inner.on('touch-end', () => heard.push('guide'))
    tap(100, 100)
    expect(told()).toEqual(['top start', 'guide', 'top end'])
    expect(report).toHaveBeenCalledOnce()
    report.mockRestore()
  })
})

describe('a touch', () => {
  it('belongs to those who took its start, wherever it goes, and ends outside as a cancel', () => {
    listen(square('start', 100, 100))
    listen(square('other', 300, 100))
    touches.press(100, 100)
    touches.move(300, 100)
    touches.lift(300, 100)
    touches.press(300, 100)
    touches.lose()
    loop.step()
    expect(told()).toEqual(['start start', 'start move', 'start cancel', 'other start', 'other cancel'])
  })

  it('goes on for the nodes above when its target is hidden or destroyed', () => {
    const list = listen(square('list', 100, 100))
    const cell = listen(square('cell', 0, 0, list))
    touches.press(100, 100)
    loop.step()
    cell.active = false
    touches.move(100, 110)
    loop.step()
    cell.destroy()
    loop.step()
    touches.move(100, 120)
    touches.lift(100, 120)
    loop.step()
    // The finger was lifted within the list, yet the list hears a cancel, since the target that
    // took the start is gone by then.
    expect(told()).toEqual(['cell start', 'list start', 'list move', 'list move', 'list cancel'])
  })

  it('can be taken over by a node above: one simulated cancel at once, the real one at the end', () => {
    const simulated: boolean[] = []
    const list = square('list', 100, 100)
    // Asked on both moves, but the simulated cancel comes once, ahead of the first move, as
    // capture runs before the target. The real moves still arrive after it, so a listener has to
    // remember that it was cancelled. The lift inside the cell ends as a cancel too.
    list.on('capture touch-move', (event) => event.finger.cancelBelow(list))
    listen(square('cell', 0, 0, list), (event) => simulated.push(event.simulated))
    touches.press(100, 100)
    for (const y of [110, 120]) {
      touches.move(100, y)
      loop.step()
    }
    touches.lift(100, 120)
    loop.step()
    expect(told()).toEqual(['cell start', 'cell cancel', 'cell move', 'cell move', 'cell cancel'])
    expect(simulated).toEqual([false, true, false, false, false])
  })

  it('tells its points, and several have numbers of their own', () => {
    const seen: (number | Vec2)[] = []
    const node = square('node', 100, 100)
    node.on('touch-move', ({ finger }) => seen.push(finger.id, finger.start, finger.delta))
    touches.press(100, 100, 7)
    touches.press(120, 100, 9)
    loop.step()
    touches.move(121, 100, 9)
    touches.move(101, 100, 7)
    // Two moves of one finger within a frame become one event, from 120 to 125, so `delta` is 5.
    // The numbers are the engine's own: 7 and 9 become 0 and 1, and 11 gets the 0 that lifting 7
    // has freed.
    touches.move(125, 100, 9)
    loop.step()
    touches.lift(101, 100, 7)
    touches.press(90, 90, 11)
    touches.move(90, 95, 11)
    loop.step()
    expect(seen).toEqual([
      1,
      { x: 120, y: 100 },
      { x: 5, y: 0 },
      0,
      { x: 100, y: 100 },
      { x: 1, y: 0 },
      0,
      { x: 90, y: 90 },
      { x: 0, y: 5 },
    ])
  })

  it('reaches a component whatever happens to the listeners of its node', () => {
    const node = square('node', 100, 100)
    const target = node.addComponent(TouchTarget)
    const end = vi.spyOn(target, 'onTouchEnd')
    // Takes away the node's listeners of this type, yet the component is still called, and it goes
    // on keeping the touch from the node below until it is disabled.
    node.off('touch-end')
    tap(100, 100)
    expect(end).toHaveBeenCalledOnce()
    listen(square('below', 100, 100)).zIndex = -1
    tap(100, 100)
    expect(told()).toEqual([])
    target.enabled = false
    tap(100, 100)
    expect(told()).toEqual(['below start', 'below end'])
  })
})
