import type { NodeProps, NodeRecord } from '#engine'
import { BaseComponent } from '../../../core/component/base_component'
import { Piece, Txt } from '../../../core/kit'
import type { Pet } from '../../../rules/pet'
import { PetPortrait } from '../pet_portrait'
import { aptitudeLine } from '../record'
import { CellLine } from '../skill_cell'
import { halosOf, talentsOf } from '../skills'
import { pet_system_pet_details_advance_look_image_unit } from './pet_system_pet_details_advance_look_image_unit'

const SKILLS = { cell: 'pet_system_pet_details_advance_look_image_unit', gap: 0 }

/** A pet with all that tells it from others of its kind. "ndLight" makes it stand out. */
export class PetSheet extends BaseComponent {
  static layout({ children, ...props }: NodeProps): NodeRecord {
    return (
      <node width={616} height={250} {...props}>
        <Piece is="row" cover />
        <Piece name="ndLight" is="row-on" cover hidden />
        <PetPortrait name="portrait" width={188} height={222} left={10} top={10} />
        <Txt
          name="txtAptitude"
          as="label"
          left={214}
          top={14}
          width={190}
          height={76}
          valign="center"
          overflow="shrink"
        />
        <CellLine
          name="svTalents"
          {...SKILLS}
          cellScale={0.8}
          right={10}
          top={16}
          width={80}
          maxLength={200}
          height={108}
        />
        <CellLine name="svHalos" {...SKILLS} right={10} top={96} width={400} height={136} />
        {children}
      </node>
    )
  }

  protected showPet(pet: Pet, sick?: boolean): void {
    this.part('portrait', PetPortrait).show(pet, sick)
    this.write('txtAptitude', aptitudeLine(pet))
    this.list('svTalents', pet_system_pet_details_advance_look_image_unit).showItem(talentsOf(pet))
    this.list('svHalos', pet_system_pet_details_advance_look_image_unit).showItem(halosOf(pet))
  }
}
