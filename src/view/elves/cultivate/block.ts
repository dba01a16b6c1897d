import { BaseComponent } from '../../../core/component/base_component'
import { isChanged, Pending } from '../../../core/component/pending'
import { creatureOf } from '../../../mgrs/code_base/creatures'
import type { Creature } from '../creature_panel'

/** What one sub-tab of the cultivate panel shows. */
export abstract class Block extends BaseComponent {
  /** One at a time, also while another creature is shown. */
  protected readonly step = new Pending(this).until('MsgUpdateCardBagRsp', isChanged)
  private uid = 0

  show(creature: Creature): void {
    this.uid = creature.uid
    this.draw(creature)
  }

  /** Nothing once it has been released; the buttons then do nothing. */
  protected get creature(): Creature | undefined {
    return creatureOf(this.uid)
  }

  protected redraw(): void {
    if (this.creature) this.draw(this.creature)
  }

  protected abstract draw(creature: Creature): void
}
