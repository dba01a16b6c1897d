import type { TextColumn } from '../columns'

/** The words of a task of the pass; `text` has a place for its goal. */
export type PassTaskRow = TextColumn<'title' | 'text'>
