import type { TextColumn } from '../columns'

/** A function button: where it stands, how it looks, what unlocks it and what a tap opens. */
export interface ButtonRow extends Partial<TextColumn<'name'>> {
  /** The unlock rule. */
  openType?: number
  /** Its thresholds: an empty list for a rule that needs none. Without a list the button stays locked. */
  key?: readonly unknown[] | [] | string
  /** Activities that show the button while they are on. */
  activityId?: number[]
  hide?: unknown
  /** Its group on the screen, and its place there. */
  posType?: number
  order?: number
  /** It stands for the buttons of this group. */
  viewpos?: number
  /** Only on these platforms. */
  platform?: string[]
  /** Not where recharging is hidden. */
  screen?: unknown
  /** It is there while locked. */
  display?: unknown
  /** The group's fold button hides it. */
  fold?: unknown
  icon?: string
  /** Animation id. */
  halo?: number
  /** Without the disk behind it. */
  disk?: unknown
  /** Which disk: 0 the plain one, 1 the golden one. */
  bottom?: number
  btnheight?: number
  /** It shows how long its activity lasts. */
  showtime?: unknown
  /** Way id of the view that a tap opens. */
  type?: number
  /** The NPC that a tap walks to instead. */
  npcid?: number
  mapid?: number
  /** Messages that are sent when it first opens. */
  protoid?: number[]
  /** Its name as a picture, for tabs. */
  title?: string
  /** The game has what it leads to. */
  isOpen?: unknown
}
