import type { Finger, FingerEvent, Node, NodeProps, NodeRecord, Vec2 } from '#engine'
import { BaseComponent } from '../component/base_component'
import { getCellHeadPath } from '../component/picture_paths'
import { type CreatureLike, factsOf } from './creature_facts'
import { Figure, Stand } from './figure'

/** Where a finger has let a creature go. */
export interface Drop {
  /** In window units. */
  point: Vec2
  /** Below the middle of the view. */
  below: boolean
  /** The first of the targets that is shown and whose origin is nearer than `reach`; -1 for none. */
  near(targets: readonly (Node | undefined)[], reach: number): number
}

/** What a finger has taken hold of. */
export interface Load {
  creature: CreatureLike
  /** Its head is carried in place of its figure. */
  head?: boolean
  /** Hides the picture that it came from, and shows it again before the drop. */
  lifted(away: boolean): void
  /** Also after a mere tap, and when the touch is cancelled. */
  dropped(drop: Drop): void
}

interface TeamDragProps extends NodeProps {
  /** The picture appears with this move of the finger, so that a tap shows none. */
  fromMove?: number
}

/** The picture of a creature under the finger that carries it. It covers its view: make it the last child. */
export class TeamDrag extends BaseComponent {
  static layout({ fromMove = 10, ...props }: TeamDragProps): NodeRecord {
    return (
      <node cover {...props} fields={{ fromMove }}>
        <node name="ghost" opacity={0}>
          <Stand name="figure" size={150} y={-56} />
          <sprite name="head" width={112} height={112} />
        </node>
      </node>
    )
  }

  fromMove = 0
  private readonly ghost = this.part('ghost')
  private held: { source: Node; finger: Finger; load: Load; moves: number } | undefined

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
    const facts = factsOf(load.creature)
    this.held = { source, finger: event.finger, load, moves: 0 }
    this.shown('figure', !!facts && !load.head)
    if (facts && !load.head) this.part('figure', Figure).showCreature(facts.card.image)
    this.picture('head', facts && load.head ? getCellHeadPath(facts.id) : undefined)
    this.schedule(this.watch, 0.1)
  }

  private readonly move = ({ finger }: FingerEvent): void => {
    const held = this.held!
    this.ghost.position = this.node.fromWorld(finger.point)
    if (++held.moves !== this.fromMove) return
    this.ghost.opacity = 255
    held.load.lifted(true)
  }

  private readonly drop = ({ finger: { point } }: FingerEvent): void => {
    const { load } = this.held!
    this.letGo()
    const isNear = (target: Node | undefined, reach: number) => {
      if (!target?.activeInHierarchy) return false
      const { x, y } = target.toWorld()
      return Math.hypot(x - point.x, y - point.y) < reach
    }
    load.dropped({
      point,
      below: this.node.fromWorld(point).y < 0,
      near: (targets, reach) => targets.findIndex((target) => isNear(target, reach)),
    })
  }

  /** A source that a push has hidden never hears the end of its touch. */
  private readonly watch = (): void => {
    if (!this.held?.source.activeInHierarchy) this.letGo()
  }

  private letGo(): void {
    this.unschedule(this.watch)
    this.ghost.opacity = 0
    if (this.held?.source.isValid) this.held.load.lifted(false)
    this.held = undefined
  }

  override onDisable(): void {
    this.letGo()
  }
}
