import { zqx } from '../../../zqx'
import { PetSkillCell } from '../skill_cell'
import { factsOfSkill, type PetSkill, PetSkillKind } from '../skills'

export const layout = PetSkillCell.layout({ named: true })

/** A talent or a halo on a pet's sheet; a halo bears its name, and a tap tells more of it. */
export class pet_system_pet_details_advance_look_image_unit extends PetSkillCell {
  override initData(index: number, skill: PetSkill): void {
    super.initData(index, skill)
    this.write('txtName', skill.type === PetSkillKind.halo ? factsOfSkill(skill)?.name : '')
  }

  protected tapped(skill: PetSkill): void {
    if (skill.type === PetSkillKind.halo && skill.cfg)
      zqx.ViewMgr.showUI('pet_system_pet_details_blackNode_pop', null, 0, skill)
  }
}
