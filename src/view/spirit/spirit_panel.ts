import { creatureOf } from '../../mgrs/code_base/creatures'
import { view_base } from '../view_base'
import type { Creature } from './spirit_model'

declare module '../../newStore' {
  interface DesignEvents {
    /** Opens an overlay in the lower or the upper layer. */
    TopPopShow: { viewName: 'spirit_bag_sys' | 'spirit_character_sys'; level: 0 | 1 }
    HideView: undefined
    UpdateCurShowSpirit: Creature
    /** While the bag is open, members can be dragged out of the team. */
    InSpiritBag: boolean
  }
}

/** A part of the older creature panel: it shows the current creature, as the store has it now. */
export abstract class SpiritPanel extends view_base {
  private given: Creature | undefined
  protected abstract draw(creature: Creature): void

  override initData(creature?: Creature): void {
    this.given = creature
  }

  override initWidget(): void {
    this.addStateLister((creature) => {
      this.given = creature
      this.redraw()
    }, 'UpdateCurShowSpirit')
    this.follow(this.redraw)
  }

  protected get creature(): Creature | undefined {
    return creatureOf(this.given?.uid)
  }

  protected redraw(): void {
    const { creature } = this
    if (creature) this.draw(creature)
  }
}
