import type { NodeProps, NodeRecord, Vec2 } from '#engine'
import { creatureOf } from '../../mgrs/code_base/creatures'
import type { BaseType } from '../../protocol'
import { zqx } from '../../zqx'
import { type Drop, Grip, type Load } from './grip'
import { Ghost } from './team_drag'

export const [FROM_SLOT, FROM_BAG] = [1, 2]

/** The screens with slots over a bench; their events begin with these words. */
type Screen = 'assist' | 'follow' | 'daoguan'

interface Carried {
  /** `FROM_SLOT` or `FROM_BAG`. */
  type: number
  data: BaseType.CardInfo
}

/** A move is told only once the creature is lifted. */
type FingerEvents = Record<`${Screen}_btn${'Start' | 'Move'}_bag`, Carried & { loca: Vec2 }>
/** Without a drop the touch was lost. */
type EndEvents = Record<`${Screen}_btnEnd_bag`, Carried & { drop: Drop | undefined }>

declare module '../../newStore' {
  interface DesignEvents extends FingerEvents, EndEvents {}
}

/** A drag that tells its screen what the finger does with a creature. Make it the view's last child. */
export class TeamGrip extends Grip {
  static layout({ screen, ...props }: NodeProps & { screen: Screen }): NodeRecord {
    return (
      <node cover {...props} fields={{ screen, fromMove: 10 }}>
        <Ghost name="ghost" />
      </node>
    )
  }

  screen!: Screen
  private readonly ghost = this.part('ghost', Ghost)
  private carried: Carried | undefined

  protected taken({ creature, head, index }: Load, loca: Vec2): void {
    const uid = typeof creature === 'object' && 'uid' in creature ? Number(creature.uid) : undefined
    const data = creatureOf(uid)
    this.ghost.become(creature, head)
    this.carried = data && { type: index === undefined ? FROM_SLOT : FROM_BAG, data }
    if (this.carried)
      zqx.NewStore.triggerDesignListener(`${this.screen}_btnStart_bag`, { ...this.carried, loca })
  }

  protected moved(loca: Vec2): void {
    this.ghost.moveTo(loca)
    if (this.carried)
      zqx.NewStore.triggerDesignListener(`${this.screen}_btnMove_bag`, { ...this.carried, loca })
  }

  protected released(_load: Load, drop: Drop | undefined): void {
    this.ghost.vanish()
    if (this.carried)
      zqx.NewStore.triggerDesignListener(`${this.screen}_btnEnd_bag`, { ...this.carried, drop })
  }
}
