import { PetSkillPop } from '../skill_pop'

export { SKILL_POP as layout } from '../skill_pop'

/** Tells of a halo on a pet's sheet. */
export class pet_system_pet_details_blackNode_pop extends PetSkillPop {}
