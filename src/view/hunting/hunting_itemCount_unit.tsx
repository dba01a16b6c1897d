import { BaseComponent } from '../../core/component/base_component'
import { type Amount, Cost } from '../../core/kit'

export const layout = (
  <row>
    <Cost name="cost" held />
  </row>
)

/** The tickets that are held, and those that a reroll takes. */
export class hunting_itemCount_unit extends BaseComponent {
  setData(tickets: Amount): void {
    this.part('cost', Cost).show(tickets)
  }
}
