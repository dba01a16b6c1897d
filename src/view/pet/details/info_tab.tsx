import type { NodeProps, NodeRecord } from '#engine'
import { BaseComponent } from '../../../core/component/base_component'
import { StatGrid, Txt } from '../../../core/kit'
import type { Pet } from '../../../rules/pet'
import { petStats } from '../record'
import { CellLine } from '../skill_cell'
import { halosOf, talentsOf } from '../skills'
import { WashBlock } from '../wash/wash_block'
import { pet_system_pet_details_skill_unit } from './pet_system_pet_details_skill_unit'

/** A pet's numbers, talents and halos, over its wash. */
export class InfoTab extends BaseComponent {
  static layout(props: NodeProps): NodeRecord {
    return (
      <node {...props}>
        <StatGrid name="stats" left={0} right={0} top={0} />
        <column left={4} top={64} gap={2} align="start">
          <Txt as="label" role="note" text={1002410} />
          <CellLine name="svTalents" cell="pet_system_pet_details_skill_unit" width={264} />
        </column>
        <column right={4} top={64} gap={2} align="start">
          <Txt as="label" role="note" text={1002417} />
          <CellLine name="svHalos" cell="pet_system_pet_details_skill_unit" width={354} />
        </column>
        <WashBlock name="wash" left={0} right={0} bottom={0} />
      </node>
    )
  }

  show(pet: Pet): void {
    this.part('stats', StatGrid).show(petStats(pet))
    this.list('svTalents', pet_system_pet_details_skill_unit).showItem(talentsOf(pet))
    this.list('svHalos', pet_system_pet_details_skill_unit).showItem(halosOf(pet))
    this.part('wash', WashBlock).show(pet)
  }
}
