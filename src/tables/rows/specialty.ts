import type { TextColumn } from '../columns'

export type SpecialtyRow = TextColumn<'describe'>
