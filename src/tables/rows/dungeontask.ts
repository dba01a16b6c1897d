import type { TextColumn } from '../columns'

/** The difficulties of the treasure hunt. */
export interface HuntTaskRow extends TextColumn<'taskname'> {}
