import { refuse } from '../../../mgrs/code_base/say'
import { zqx } from '../../../zqx'
import { PetSkillCell } from '../skill_cell'
import { type PetSkill, PetSkillKind } from '../skills'

declare module '../../../newStore' {
  interface DesignEvents {
    /** The player wants to read about a talent or a halo. */
    petLookSkill: { data: PetSkill }
  }
}

export const layout = PetSkillCell.layout({})

const LOCKED = { [PetSkillKind.talent]: 1002779, [PetSkillKind.halo]: 1002778 }

/** A talent or a halo in a pet's details. */
export class pet_system_pet_details_skill_unit extends PetSkillCell {
  protected tapped(data: PetSkill): void {
    if (data.cfg?.value) zqx.NewStore.triggerDesignListener('petLookSkill', { data })
    else refuse(LOCKED[data.type])
  }
}
