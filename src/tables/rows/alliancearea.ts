import type { Cell, TextColumn } from '../columns'

/** Areas of the guild's wilds. */
export interface GuildAreaRow extends TextColumn<'name'> {
  location: Cell
}
