import { BaseComponent } from '../../../core/component/base_component'
import { growth, Pending } from '../../../core/component/pending'
import { creatureOf } from '../../../mgrs/code_base/creatures'
import type { Creature } from '../creature_panel'

/** What one sub-tab of the cultivate panel shows. */
export abstract class Block extends BaseComponent {
  /** One at a time for each creature. */
  protected step = this.guard()
  private uid = 0

  protected guard(): Pending {
    return new Pending(this).untilDiffers(growth)
  }

  show(creature: Creature): void {
    if (creature.uid !== this.uid && this.step.waiting) {
      this.step.abandon()
      this.step = this.guard()
    }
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
