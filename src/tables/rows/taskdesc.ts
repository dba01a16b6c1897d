import type { TextColumn } from '../columns'

export type TaskTextRow = TextColumn<'txt'>
