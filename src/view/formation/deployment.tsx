import type { Node, NodeProps, NodeRecord, Vec2 } from '#engine'
import {
  type Bench,
  type BenchRules,
  type CreatureCell,
  type Drop,
  factsOf,
  Ghost,
  Grip,
  type Load,
} from '../../core/kit'
import { creatureOf } from '../../mgrs/code_base/creatures'
import { zqx } from '../../zqx'
import type { Creature } from './assist_team'

/** A creature that a finger has lifted. */
interface Lifted {
  uid: number
  image: number | undefined
  /** In window units. */
  pos: Vec2
  /** 0 from a slot, 1 from the bench. */
  type: 0 | 1
  /** The cell that it came from. */
  sprite: Node
}

interface LiftEvents {
  clickArenaPopElves: Lifted
  clickBrannockElves: Lifted
  clickZodiacElves: Lifted
}

declare module '../../newStore' {
  interface DesignEvents extends LiftEvents {}
}

export interface DeployRules extends Pick<BenchRules, 'marks'> {
  /** Tells of each creature that is lifted. */
  event: keyof LiftEvents
  bench: Bench
  slots: readonly CreatureCell[]
  /** Nothing where there is nothing to carry off. */
  memberOn(slot: number): Creature | undefined
  /** A creature of the bench has no slot. */
  tapped?(creature: Creature, slot?: number): void
  /** One of the bench was dropped anywhere; `slot` is the one under the finger, or -1. */
  fromBench(creature: Creature, slot: number, drop: Drop): void
  /** A member was dropped anywhere. */
  fromSlot(creature: Creature, onBench: boolean): void
}

/** Carries creatures between a bench and the slots of a mode's team. It covers its view: make it the last child. */
export class Deployment extends Grip {
  static layout(props: NodeProps): NodeRecord {
    return (
      <node cover {...props} fields={{ fromMove: 1 }}>
        <Ghost name="ghost" />
      </node>
    )
  }

  private readonly ghost = this.part('ghost', Ghost)
  private rules!: DeployRules
  /** Until its first move. */
  private touched: Load | undefined

  /** Once, before the bench is first shown. */
  obey(rules: DeployRules): void {
    const { bench, slots, marks = () => ({}) } = rules
    const slotAt = ({ within }: Drop) => slots.findIndex(({ node }) => within(node))
    this.rules = rules
    this.addStateLister(({ uid }) => this.ghost.become(creatureOf(uid) ?? 0), rules.event)
    bench.obey({
      drag: this,
      counted: true,
      marks,
      dropped: (creature, drop) =>
        drop.isTap ? rules.tapped?.(creature) : rules.fromBench(creature, slotAt(drop), drop),
    })
    for (const [index, slot] of slots.entries()) this.grip(slot.node, () => this.take(index))
  }

  private take(index: number): Load | undefined {
    const { bench, slots, memberOn, tapped, fromSlot } = this.rules
    const creature = memberOn(index)
    if (!creature) return undefined
    return {
      creature,
      index,
      lifted: (away) => slots[index]!.showHead(!away),
      dropped: ({ isTap, within }) =>
        isTap ? tapped?.(creature, index) : fromSlot(creature, within(bench.node)),
    }
  }

  protected taken(load: Load): void {
    this.touched = load
  }

  protected moved(point: Vec2): void {
    if (this.touched) this.announce(this.touched)
    this.touched = undefined
    this.ghost.moveTo(point)
  }

  protected released(): void {
    this.ghost.vanish()
  }

  private announce({ creature, index = 0 }: Load): void {
    const { event, bench, slots, memberOn } = this.rules
    const isMember = memberOn(index) === creature
    const sprite = (isMember ? slots : bench.cards)[index]!.node
    zqx.NewStore.triggerDesignListener(event, {
      uid: (typeof creature === 'object' && creature.uid) || 0,
      image: factsOf(creature)?.card.image,
      pos: sprite.toWorld(),
      type: isMember ? 0 : 1,
      sprite,
    })
  }
}
