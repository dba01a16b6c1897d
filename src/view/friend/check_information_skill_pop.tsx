import { PetSkillPop } from '../pet'

export { SKILL_POP as layout } from '../pet'

/** Tells of a talent or a halo of another trainer's pet. */
export class check_information_skill_pop extends PetSkillPop {}
