import { creatureOf } from '../../mgrs/code_base/creatures'
import type { BaseType } from '../../protocol'
import { view_base } from '../view_base'

export type Creature = BaseType.CardInfo

/** A view of one creature, such as half of a tab. It knows only the uid; a released creature keeps its last drawing. */
export abstract class CreaturePanel extends view_base {
  protected uid = 0

  override initData(uid: number): void {
    this.uid = uid
  }

  setData(uid: number): void {
    this.uid = uid
    this.redraw()
  }

  protected get creature(): Creature | undefined {
    return creatureOf(this.uid)
  }

  protected redraw(): void {
    const { creature } = this
    if (creature) this.draw(creature)
  }

  protected abstract draw(creature: Creature): void
}
