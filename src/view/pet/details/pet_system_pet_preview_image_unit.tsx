import { ChoiceCell } from '../../../core/component/choice'
import type { SkillFacts } from '../skills'
import { SkillTile } from './skill_tile'

export const layout = <SkillTile />

/** A talent or a halo in the catalogue. */
export class pet_system_pet_preview_image_unit extends ChoiceCell<SkillFacts> {
  protected draw({ name, picture }: SkillFacts): void {
    this.picture('spIcon', picture)
    this.write('txtName', name)
  }
}
