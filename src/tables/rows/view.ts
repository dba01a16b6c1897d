import type { WayEntry } from '../../global/ways'

/** A way to a screen that the client does not know, or knows differently. */
export interface WayRow extends WayEntry {
  id?: number
}
