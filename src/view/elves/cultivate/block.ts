import { BaseComponent } from '../../../core/component/base_component'
import { Pending } from '../../../core/component/pending'
import { creatureOf } from '../../../mgrs/code_base/creatures'
import type { Creature } from '../creature_panel'

/** What one sub-tab of the cultivate panel shows. */
export abstract class Block extends BaseComponent {
  /** Every step is answered by the changed creature. */
  protected readonly step = new Pending(this).until('MsgUpdateCardBagRsp', ({ list }) =>
    list.some(({ item }) => item.uid === this.uid),
  )
  private uid = 0

  show(creature: Creature): void {
    if (creature.uid !== this.uid) this.step.end()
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
