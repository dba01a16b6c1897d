import { StatGrid } from '../../core/kit'
import type { Creature } from './spirit_model'
import { SpiritPanel } from './spirit_panel'

export { layout } from './spirit_effort_sys'

/** A creature's individual values. */
export class spirit_individual_sys extends SpiritPanel {
  protected draw({ selfAttr }: Creature): void {
    this.part('values', StatGrid).show(selfAttr)
  }
}
