import type { TextColumn } from '../columns'

/** Traits, each strength a row. */
export interface TraitRow extends TextColumn<'name' | 'des' | 'describe'>, Partial<TextColumn<'des2'>> {
  icon: string
  /** The animation that plays when it is picked up in a nest or on an island. */
  effect?: number
  /** As the cave's buff: 1 helps those who have it, as does none; anything else hinders them. */
  gain?: number
  /** It is listed without a lock or a tick. */
  nosp?: number
  /** What it does to attributes gets no label in a battle. */
  hide?: number
}
