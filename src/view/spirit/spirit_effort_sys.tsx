import { StatGrid } from '../../core/kit'
import type { Creature } from './spirit_model'
import { SpiritPanel } from './spirit_panel'

export const layout = (
  <node cover>
    <StatGrid name="values" columns={1} left={0} right={0} centerY={0} />
  </node>
)

/** A creature's effort values. */
export class spirit_effort_sys extends SpiritPanel {
  protected draw({ effortAttr }: Creature): void {
    this.part('values', StatGrid).show(effortAttr)
  }
}
