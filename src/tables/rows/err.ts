import type { TextColumn } from '../columns'

export type ErrorTextRow = TextColumn<'content'>
