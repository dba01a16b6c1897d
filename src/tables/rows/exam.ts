import type { TextColumn } from '../columns'

/** A kind of question in the quiz. */
export type ExamRow = TextColumn<'describe'>
