import { zqx } from '../../zqx'
import { type PetSkill, PetSkillCell } from '../pet'

export const layout = PetSkillCell.layout({})

/** A talent or halo of another trainer's pet; a tap tells more about it. */
export class check_information_pop_pet_unit extends PetSkillCell {
  protected tapped(skill: PetSkill): void {
    if (skill.cfg) zqx.ViewMgr.showUI('check_information_skill_pop', null, 0, skill)
  }
}
