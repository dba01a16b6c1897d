import type { TextColumn } from '../columns'

/** What waits in the fields: a box with the picture of an item, or a creature. */
export interface EventRow extends Partial<TextColumn<'name'>> {
  /** 1 is a box, anything else a creature. */
  eventtype: number
  /** The box's item picture, or the creature's id. */
  image: string | number
  /** Played when the event is over. */
  animation?: number
  /** 1 to 3, each with a daily count of its own. */
  type: number
  /** The activity whose count it takes in place of that. */
  actId?: number
  reward: number
}
