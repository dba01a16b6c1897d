import type { NodeProps, NodeRecord, Vec2 } from '#engine'
import { BaseComponent } from '../component/base_component'
import { getCellHeadPath } from '../component/picture_paths'
import { type CreatureLike, factsOf } from './creature_facts'
import { Figure, Stand } from './figure'
import { Grip, type Load } from './grip'

/** The picture of a creature under the finger that carries it. */
export class Ghost extends BaseComponent {
  static layout(props: NodeProps): NodeRecord {
    return (
      <node opacity={0} {...props}>
        <Stand name="figure" size={150} y={-56} />
        <sprite name="head" width={112} height={112} />
      </node>
    )
  }

  /** It stays unseen until it is moved. */
  become(creature: CreatureLike, head = false): void {
    const facts = factsOf(creature)
    this.shown('figure', !!facts && !head)
    if (facts && !head) this.part('figure', Figure).showCreature(facts.card.image)
    this.picture('head', facts && head ? getCellHeadPath(facts.id) : undefined)
  }

  /** In window units. */
  moveTo(point: Vec2): void {
    this.node.position = this.node.parent!.fromWorld(point)
    this.node.opacity = 255
  }

  vanish(): void {
    this.node.opacity = 0
  }
}

/** A grip with its own ghost. It covers its view: make it the last child. */
export class TeamDrag extends Grip {
  static layout({ fromMove = 10, ...props }: NodeProps & { fromMove?: number }): NodeRecord {
    return (
      <node cover {...props} fields={{ fromMove }}>
        <Ghost name="ghost" />
      </node>
    )
  }

  private readonly ghost = this.part('ghost', Ghost)

  protected taken({ creature, head }: Load): void {
    this.ghost.become(creature, head)
  }

  protected moved(point: Vec2): void {
    this.ghost.moveTo(point)
  }

  protected released(): void {
    this.ghost.vanish()
  }
}
