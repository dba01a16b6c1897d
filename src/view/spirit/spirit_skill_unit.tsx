import { SkillSheet } from '../elves'

export const layout = SkillSheet.layout({})

/** The first skill of the creature whose nature is reset. */
export class spirit_skill_unit extends SkillSheet {}
