import { BaseComponent } from '../../../core/component/base_component'
import { AnimHolder, Piece } from '../../../core/kit'
import { Config } from '../../../tables'
import { zqx } from '../../../zqx'
import { pictureOfThing } from '../race'
import { THINGS } from './things'
import type { Ground, Slot } from './track'

declare module '../../../newStore' {
  interface DesignEvents {
    /** An item of the race has reached the runner's line. */
    guild_match_game_prop_start: Slot
    /** The runner has used it up. */
    guild_match_game_prop_end: Slot
  }
}

/** Obstacles fill their lane. */
const [OBSTACLE, PICKUP] = [160, 104]

export const layout = (
  <node hidden>
    <Piece is="shadow" width={96} height={32} y={-44} />
    <sprite name="spIcon" width={PICKUP} height={PICKUP} />
    <AnimHolder name="ndAnim" />
  </node>
)

/** Shows whatever lies in one slot of the track. */
export class guild_match_game_prop_unit extends BaseComponent {
  private slot!: Slot
  private item: Ground | undefined
  private animation: number | undefined

  setSlot(slot: Slot): void {
    this.slot = slot
  }

  override initWidget(): void {
    this.addStateLister((slot) => slot === this.slot && this.remove(), 'guild_match_game_prop_end')
  }

  /** Goes where its slot is. */
  keepUp(): void {
    const { item, y } = this.slot
    if (item) this.node.y = y
    if (item === this.item) return
    this.item = item
    this.node.active = !!item
    if (item) this.draw(item.type)
  }

  reachRunner(): void {
    zqx.NewStore.triggerDesignListener('guild_match_game_prop_start', this.slot)
  }

  private draw(type: number): void {
    const { moves, health = 0 } = THINGS[type]!
    const size = health < 0 ? OBSTACLE : PICKUP
    this.part('spIcon').setSize(size, size)
    this.picture('spIcon', moves ? undefined : pictureOfThing(type))
    const animation = moves ? Config('alliraceshow')?.[type]?.anime : undefined
    if (animation === this.animation) return
    this.animation = animation
    const holder = this.part('ndAnim', AnimHolder)
    if (animation) holder.play(animation, -1)
    else holder.clear()
  }

  private remove(): void {
    const type = THINGS[this.item?.type ?? 0]?.currency
    if (type)
      zqx.NewStore.triggerDesignListener('ani_common_currency', { type, effect: 1, ndSelfNode: this.node })
    this.slot.item = undefined
    this.keepUp()
  }
}
