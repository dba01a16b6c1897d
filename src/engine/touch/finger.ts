import type { Vec2 } from '../geometry'
import { screen } from '../scene/changes'
import type { Component } from '../scene/component'
import { guarded } from '../scene/faults'
import type { Node } from '../scene/node'

export type TouchType =
  | 'touch-start'
  | 'touch-move'
  /** Lifted inside the node that took the touch. */
  | 'touch-end'
  /** Lifted outside, or taken away. */
  | 'touch-cancel'
  | 'mouse-wheel'
  | 'mouse-up'

type TouchEvents = { [K in TouchType | `capture ${TouchType}`]: [event: FingerEvent] }

declare module '../scene/node' {
  /** With "capture " in front they are heard on the way down, before the nodes below hear them. */
  interface NodeEvents extends TouchEvents {}
}

/** What a component does with the touches of its node. It hears them before the node's listeners. */
export interface TouchHearer {
  hear(event: FingerEvent): void
}

/** A node that took a touch, and after it the nodes above that hear along. */
export interface Taker {
  path: readonly Node[]
  /** A node above has taken the touch over. */
  cancelled: boolean
}

/** One touch from its start to its end. Points are in window units from the bottom left. */
export class Finger {
  /** By the loop's time. */
  readonly began = screen.time
  previous: Vec2
  point: Vec2
  /** Neither lifted nor lost yet. */
  isDown = true
  /** Taken away by the system, not lifted. */
  lost = false
  /** The innermost control that answers this touch; those around it leave it alone. */
  control: Component | undefined
  /** Topmost first. */
  takers: Taker[] = []

  /** `id`: 0 for the first finger on the screen. */
  constructor(
    readonly id: number,
    public start: Vec2,
  ) {
    this.previous = start
    this.point = start
  }

  /** The way since the last event. */
  get delta(): Vec2 {
    return { x: this.point.x - this.previous.x, y: this.point.y - this.previous.y }
  }

  /** The distance from the start. */
  get travel(): number {
    return Math.hypot(this.point.x - this.start.x, this.point.y - this.start.y)
  }

  /**
   * Takes the touch over from the nodes below: each hears a simulated cancel now, and a real one when the finger
   * is lifted.
   */
  cancelBelow(node: Node): void {
    for (const taker of this.takers) {
      if (taker.cancelled || !node.holds(taker.path[0]!)) continue
      taker.cancelled = true
      deliver(new FingerEvent('touch-cancel', this, taker.path[0]!, true), taker.path)
    }
  }

  /** The node keeps the touch to itself: those above it hear a cancel now, and nothing more. */
  cancelAbove(node: Node): void {
    for (const taker of this.takers) {
      const kept = taker.path.indexOf(node) + 1
      const above = taker.path.slice(kept)
      if (!kept || !above[0]) continue
      taker.path = taker.path.slice(0, kept)
      deliver(new FingerEvent('touch-cancel', this, above[0]), above)
    }
  }
}

/** What a finger or the mouse did, on its way through the nodes. */
export class FingerEvent {
  phase: 'capture' | 'target' | 'bubble' = 'capture'
  /** The node that hears it now. */
  node: Node
  stopped = false

  constructor(
    readonly type: TouchType,
    readonly finger: Finger,
    readonly target: Node,
    readonly simulated = false,
    /** How far the mouse wheel was turned, in window units; down is positive. */
    readonly wheel = 0,
  ) {
    this.node = target
  }

  /** No further node hears it. */
  stop(): void {
    this.stopped = true
  }
}

/** Down to the target and up again. False when it was stopped before the target. */
export function deliver(event: FingerEvent, path: readonly Node[]): boolean {
  for (let i = path.length - 1; i > 0; i--) {
    tell(event, path[i]!, 'capture')
    if (event.stopped) return false
  }
  tell(event, path[0]!, 'target')
  for (let i = 1; i < path.length && !event.stopped; i++) tell(event, path[i]!, 'bubble')
  return true
}

function tell(event: FingerEvent, node: Node, phase: FingerEvent['phase']): void {
  if (!node.activeInHierarchy) return
  event.node = node
  event.phase = phase
  for (const hearer of node._touchHearers ?? []) {
    guarded(`${node.name}: a touch failed`, () => hearer.hear(event))
  }
  if (phase !== 'bubble') emit(event, node, `capture ${event.type}`)
  if (phase !== 'capture') emit(event, node, event.type)
}

function emit(event: FingerEvent, node: Node, type: keyof TouchEvents): void {
  if (node.hears(type)) guarded(`${node.name}: a listener of "${type}" failed`, () => node.emit(type, event))
}
