import type { TextColumn } from '../columns'

/** The task of a secret land; both texts have a place for the boss's name. */
export interface SecretTaskRow extends TextColumn<'name'>, TextColumn<'describe'> {}
