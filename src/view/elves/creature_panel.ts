import type { BaseType } from '../../protocol'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'

export type Creature = BaseType.CardInfo

/** Nothing once the creature has been released. */
export const creatureOf = (uid: number): Creature | undefined =>
  zqx.NewStore.getData('bagInfo').cardUidData?.[uid]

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
