import type { TextColumn } from '../columns'

export type TextRow = TextColumn<'value'>
