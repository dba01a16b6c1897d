import type { WayCondition, WayEntry } from '../../global/ways'

/** A way to a screen that the client does not know, or knows differently. */
export interface WayRow extends WayEntry {
  id?: number
  /** Named once more: an empty cell is known only in a column that stands here. */
  cond?: WayCondition[]
}
