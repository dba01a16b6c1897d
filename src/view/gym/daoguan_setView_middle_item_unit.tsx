import { BaseComponent } from '../../core/component/base_component'
import { CreatureCell, factsOf, type Grip, Kinds } from '../../core/kit'
import type { Creature } from './team_draft'

const SIZE = 92

export const layout = (
  <node width={SIZE} height={SIZE}>
    <CreatureCell name="cell" size={SIZE} />
    <Kinds name="kinds" size={30} y={-66} />
  </node>
)

/** A slot of the gym team. */
export class daoguan_setView_middle_item_unit extends BaseComponent {
  private readonly cell = this.part('cell', CreatureCell)
  private member: Creature | undefined

  /** Once: it is empty, and lets the grip carry off whoever comes to sit in it. */
  initData(grip: Grip): void {
    const lifted = (away: boolean) => this.cell.showHead(!away)
    grip.grip(this.node, () => this.member && { creature: this.member, head: true, lifted })
    this.showView(0)
  }

  showView(_index: number, member?: Creature): void {
    this.member = member
    this.cell.show(member)
    this.part('kinds', Kinds).show(factsOf(member)?.card.attribute)
  }
}
