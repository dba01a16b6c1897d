import type { TextColumn } from '../columns'

/** A riddle that a mail can quote. */
export type RiddleRow = TextColumn<'question'>
