import type { TextColumn } from '../columns'

/** A buff, as far as its name plate shows it. */
export type BuffRow = TextColumn<'name'>
