import { ChoiceCell } from '../../../core/component/choice'
import { Piece } from '../../../core/kit'
import { showLock } from '../skill_cell'
import { factsOfSkill, type PetSkill } from '../skills'
import { SkillTile } from './skill_tile'

export const layout = (
  <SkillTile>
    <Piece name="ndLock" is="lock" width={40} height={40} />
  </SkillTile>
)

/** One of the four places of the halo tab. */
export class pet_system_pet_details_aureole_unit extends ChoiceCell<PetSkill> {
  protected draw(halo: PetSkill): void {
    const facts = factsOfSkill(halo)
    this.picture('spIcon', facts?.picture)
    this.write('txtName', facts?.name)
    showLock(this.part('ndLock'), this.part('spIcon'), halo)
  }
}
