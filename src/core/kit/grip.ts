import { type Finger, type FingerEvent, type Node, rectHolds, type Vec2 } from '#engine'
import { noteTap } from '../../mgrs/code_base/refusal'
import { BaseComponent } from '../component/base_component'
import type { CreatureLike } from './creature_facts'

/** Where a finger has let a creature go. */
export interface Drop {
  /** In window units. */
  point: Vec2
  /** Below the middle of the view. */
  below: boolean
  /** The first of the targets that is shown and whose origin is nearer than `reach`; -1 for none. */
  near(targets: readonly (Node | undefined)[], reach: number): number
  /** Inside the rectangle of a node that is shown. */
  within(target: Node): boolean
  /** The finger has hardly left the place where it came down. */
  isTap: boolean
}

/** A finger that travels less has only trembled. */
const TREMBLE = 16

/** What a finger has taken hold of. */
export interface Load {
  creature: CreatureLike
  /** Its place among those that can be taken. */
  index?: number
  /** Its head is carried in place of its figure. */
  head?: boolean
  /** Hides the picture that it came from, and shows it again before the drop. */
  lifted(away: boolean): void
  /** Also after a mere tap, and when the touch is cancelled. */
  dropped?(drop: Drop): void
}

/** Follows the finger that carries a creature. Its node covers the view. */
export abstract class Grip extends BaseComponent {
  /** The creature is lifted with this move of the finger, so that a tap lifts none. */
  fromMove = 0
  private held: { source: Node; finger: Finger; load: Load; moves: number } | undefined

  protected abstract taken(load: Load, point: Vec2): void
  /** Only once it is lifted. */
  protected abstract moved(point: Vec2): void
  /** Without a drop when its source has gone. */
  protected abstract released(load: Load, drop: Drop | undefined): void

  /**
   * Lets creatures be carried off a node, one at a time. `take` hears each touch, and answers with nothing where
   * there is nothing to carry. Lists and pages around the node hear nothing of a touch that carries.
   */
  grip(source: Node, take: () => Load | undefined): void {
    const ours = (act: (event: FingerEvent) => void) => (event: FingerEvent) => {
      if (event.finger === this.held?.finger) act(event)
    }
    source.on('touch-start', (event) => this.begin(event, source, take))
    source.on('touch-move', ours(this.move))
    source.on('touch-end', ours(this.drop))
    source.on('touch-cancel', ours(this.drop))
  }

  private begin(event: FingerEvent, source: Node, take: () => Load | undefined): void {
    const load = this.held ? undefined : take()
    if (!load) return
    event.stop()
    event.finger.cancelAbove(source)
    this.held = { source, finger: event.finger, load, moves: 0 }
    this.taken(load, event.finger.point)
    this.schedule(this.watch, 0.1)
  }

  private readonly move = ({ finger }: FingerEvent): void => {
    const held = this.held!
    if (++held.moves === this.fromMove) held.load.lifted(true)
    if (held.moves >= this.fromMove) this.moved(finger.point)
  }

  private readonly drop = ({ finger: { point, travel } }: FingerEvent): void => {
    const isNear = (target: Node | undefined, reach: number) => {
      if (!target?.activeInHierarchy) return false
      const { x, y } = target.toWorld()
      return Math.hypot(x - point.x, y - point.y) < reach
    }
    this.letGo({
      point,
      below: this.node.fromWorld(point).y < 0,
      near: (targets, reach) => targets.findIndex((target) => isNear(target, reach)),
      within: (target) => target.activeInHierarchy && rectHolds(target.box, target.fromWorld(point)),
      isTap: travel < TREMBLE,
    })
  }

  /** A source that a push has hidden never hears the end of its touch. */
  private readonly watch = (): void => {
    if (!this.held?.source.activeInHierarchy) this.letGo()
  }

  /** Without a drop the creature just goes back. */
  letGo(drop?: Drop): void {
    const { held } = this
    if (!held) return
    this.held = undefined
    this.unschedule(this.watch)
    if (held.source.isValid) held.load.lifted(false)
    this.released(held.load, drop)
    if (!drop) return
    noteTap(held.source)
    held.load.dropped?.(drop)
  }

  override onDisable(): void {
    this.letGo()
  }
}
