import type { Vec2 } from '../geometry'
import { loop } from '../scene/loop'
import type { Node } from '../scene/node'
import { stage } from '../scene/stage'
import { deliver, Finger, FingerEvent, type Taker, type TouchType } from './finger'
import { aimedAt, hits } from './hit'

interface Input {
  readonly what: 'press' | 'move' | 'lift' | 'lose' | 'mouse-wheel' | 'mouse-up'
  /** The page's number for the finger. */
  readonly pointer: number
  point: Vec2
  readonly wheel: number
}

/** Hands out what the fingers and the mouse did since the last frame, in order. */
class Touches {
  private queue: Input[] = []
  private readonly fingers = new Map<number, Finger>()

  constructor() {
    loop.during('touch', () => this.dispatch())
  }

  // What a page, or a test, tells. Points are in window units from the bottom left.

  press(x: number, y: number, pointer = 0): void {
    this.queue.push({ what: 'press', pointer, point: { x, y }, wheel: 0 })
  }

  /** Moves of one finger within a frame become one. */
  move(x: number, y: number, pointer = 0): void {
    const last = this.queue.findLast((input) => input.pointer === pointer)
    if (last?.what === 'move') last.point = { x, y }
    else this.queue.push({ what: 'move', pointer, point: { x, y }, wheel: 0 })
  }

  lift(x: number, y: number, pointer = 0): void {
    this.queue.push({ what: 'lift', pointer, point: { x, y }, wheel: 0 })
  }

  /** The system took the finger away. */
  lose(pointer = 0): void {
    this.queue.push({ what: 'lose', pointer, point: { x: 0, y: 0 }, wheel: 0 })
  }

  wheel(x: number, y: number, way: number): void {
    this.queue.push({ what: 'mouse-wheel', pointer: -1, point: { x, y }, wheel: way })
  }

  mouseUp(x: number, y: number): void {
    this.queue.push({ what: 'mouse-up', pointer: -1, point: { x, y }, wheel: 0 })
  }

  dispatch(): void {
    for (const { what, pointer, point, wheel } of this.queue.splice(0)) {
      if (what === 'press') this.start(pointer, point)
      else if (what === 'move') this.go(pointer, point)
      else if (what === 'lift') this.end(pointer, point)
      else if (what === 'lose') this.end(pointer)
      else this.offer(what, new Finger(0, point), wheel)
    }
  }

  private start(pointer: number, point: Vec2): void {
    this.end(pointer)
    const used = [...this.fingers.values()].map((finger) => finger.id)
    let id = 0
    while (used.includes(id)) id += 1
    const finger = new Finger(id, point)
    this.fingers.set(pointer, finger)
    this.offer('touch-start', finger)
  }

  /** Offers something new to the nodes under the finger, topmost first, until one keeps it from the rest. */
  private offer(type: TouchType, finger: Finger, wheel = 0): void {
    const { takers } = finger
    for (const node of aimedAt(stage.scene, finger.point)) {
      if (!node.activeInHierarchy) continue
      if (!takers.some(({ path }) => path.includes(node))) {
        const path = pathOf(node, takers)
        takers.push({ path, cancelled: false })
        if (!deliver(new FingerEvent(type, finger, node, false, wheel), path)) break
      }
      if (!node.passTouches) break
    }
  }

  private go(pointer: number, point: Vec2): void {
    const finger = this.fingers.get(pointer)
    if (!finger) return
    finger.previous = finger.point
    finger.point = point
    for (const { path } of finger.takers) {
      const target = path[0]!
      if (!deliver(new FingerEvent('touch-move', finger, target), path) || keeps(target)) break
    }
  }

  /** Without a point the finger is lost. Whoever does not hear the end hears a cancel. */
  private end(pointer: number, point?: Vec2): void {
    const finger = this.fingers.get(pointer)
    if (!finger) return
    this.fingers.delete(pointer)
    finger.previous = finger.point
    finger.point = point ?? finger.point
    finger.lost = !point
    finger.isDown = false
    let kept = finger.lost
    for (const { path, cancelled } of finger.takers) {
      const target = path[0]!
      const inside = !kept && !cancelled && hits(target, finger.point)
      const event = new FingerEvent(inside ? 'touch-end' : 'touch-cancel', finger, target)
      if (!deliver(event, path) || keeps(target)) kept = true
    }
  }
}

/** The node and those above it; who hears the touch through another taker already is left out. */
function pathOf(node: Node, takers: readonly Taker[]): Node[] {
  const path: Node[] = []
  for (let above: Node | null = node; above; above = above.parent) {
    if (!takers.some((taker) => taker.path.includes(above!))) path.push(above)
  }
  return path
}

function keeps(node: Node): boolean {
  return node.activeInHierarchy && !node.passTouches
}

export const touches = new Touches()
