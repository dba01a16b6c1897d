import type { TextColumn } from '../columns'

/** What robots are called in the arena, the trials and the guild war. */
export interface RobotNameRow extends TextColumn<'name'> {}
