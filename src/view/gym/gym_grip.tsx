import type { NodeProps, NodeRecord, Vec2 } from '#engine'
import { type Drop, Grip, type Load } from '../../core/kit'
import { zqx } from '../../zqx'
import type { Creature } from './team_draft'

export const [FROM_SLOT, FROM_BAG] = [1, 2]

interface Carried {
  /** `FROM_SLOT` or `FROM_BAG`. */
  type: number
  data: Creature
}

declare module '../../newStore' {
  interface DesignEvents {
    daoguan_btnStart_bag: Carried & { loca: Vec2 }
    /** Only once the creature is lifted. */
    daoguan_btnMove_bag: Carried & { loca: Vec2 }
    /** Without a drop the touch was lost. */
    daoguan_btnEnd_bag: Carried & { drop: Drop | undefined }
  }
}

/** Tells the gym team's editor what a finger does with the creature of a cell. */
export class GymGrip extends Grip {
  static layout(props: NodeProps): NodeRecord {
    return <node cover {...props} fields={{ fromMove: 10 }} />
  }

  private carried: Carried | undefined

  protected taken({ creature, head }: Load, loca: Vec2): void {
    const uid = typeof creature === 'object' && 'uid' in creature ? Number(creature.uid) : 0
    const data = zqx.NewStore.getData('bagInfo').cardUidData?.[uid]
    this.carried = data && { type: head ? FROM_SLOT : FROM_BAG, data }
    if (this.carried) zqx.NewStore.triggerDesignListener('daoguan_btnStart_bag', { ...this.carried, loca })
  }

  protected moved(loca: Vec2): void {
    if (this.carried) zqx.NewStore.triggerDesignListener('daoguan_btnMove_bag', { ...this.carried, loca })
  }

  protected released(_load: Load, drop: Drop | undefined): void {
    if (this.carried) zqx.NewStore.triggerDesignListener('daoguan_btnEnd_bag', { ...this.carried, drop })
  }
}
