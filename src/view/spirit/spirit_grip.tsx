import type { NodeProps, NodeRecord, Vec2 } from '#engine'
import { type Drop, Grip, type Load } from '../../core/kit'
import { zqx } from '../../zqx'
import { type Creature, ownedCreatures } from './spirit_model'

export const [FROM_BAG, FROM_TEAM] = [1, 2]

interface Carried {
  data: Creature
  /** `FROM_BAG` or `FROM_TEAM`. */
  type: number
}

declare module '../../newStore' {
  interface DesignEvents {
    SpiritTouchStarts: Carried & { index: number; pos: Vec2 }
    SpiritTouchMove: Vec2
    /** Without a drop the touch was lost. */
    SpiritTouchEnd: Carried & { drop: Drop | undefined }
    /** A member was dropped outside its slot. */
    IconTouchEnd: Creature
    /** A creature of the bag was dropped outside every slot. */
    SpiritToBattle: { data: Creature; drop: Drop }
  }
}

/** Tells the older panel's frame, which has the ghost, what a finger does with a creature. */
export class SpiritGrip extends Grip {
  static layout({ from, ...props }: NodeProps & { from: number }): NodeRecord {
    return <node cover {...props} fields={{ from, fromMove: 3 }} />
  }

  from = FROM_BAG
  private carried: Carried | undefined

  protected taken({ creature, index = 0 }: Load, pos: Vec2): void {
    const uid = typeof creature === 'object' && 'uid' in creature ? creature.uid : undefined
    const data = ownedCreatures().find((owned) => owned.uid === uid)
    this.carried = data && { data, type: this.from }
    if (this.carried) zqx.NewStore.triggerDesignListener('SpiritTouchStarts', { ...this.carried, index, pos })
  }

  protected moved(point: Vec2): void {
    if (this.carried) zqx.NewStore.triggerDesignListener('SpiritTouchMove', point)
  }

  protected released(_load: Load, drop: Drop | undefined): void {
    if (this.carried) zqx.NewStore.triggerDesignListener('SpiritTouchEnd', { ...this.carried, drop })
  }
}
