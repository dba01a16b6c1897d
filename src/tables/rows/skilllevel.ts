import type { TextColumn } from '../columns'

/** A skill at a level, as far as its name plate shows it. */
export type SkillLevelRow = TextColumn<'name'>
