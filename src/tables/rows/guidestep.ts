import type { TextColumn } from '../columns'
import type { ActionRef } from './guideaction'

/** One step of a guide. Places count from the bottom left of the design; a facing is 1, or 2 for mirrored. */
export interface GuideStepRow extends Partial<TextColumn<'chat'> & TextColumn<'npcname'>> {
  id: number

  /** The path that must be there; its view must be the top one. */
  view?: string
  /** A row of `guidenode`: the target. */
  node?: number
  /** Fixed holes, each x, y, width and height. With an empty list the step points at nothing. */
  rect?: number[][] | []
  /** The target is among what `getItems` of that component answers. */
  item?: { view: string; script: string; item: number | string }[]
  /** The step lies over all views, not in its own. */
  top?: number

  /** It shows only while these hold. */
  canshowaction?: ActionRef[]
  /** It is done as soon as these hold. */
  checkfinishaction?: ActionRef[]
  /** It cannot end unless these hold. */
  finishaction?: ActionRef[]
  startaction?: ActionRef[]
  endaction?: ActionRef[]
  /** Run again and again while it shows. */
  checkaction?: ActionRef[]

  dialog?: number
  dialogpos?: number[]
  dialogsize?: number[]
  /** The text's corner, from the top left of the dialog. */
  talkpos?: number[]
  /** The dialog says that a tap goes on. */
  txtclick?: number
  /** An animation beside the dialog. */
  keel?: number

  girl?: number
  girlpos?: number[]
  /** The speaker's picture; −1 for the player's own. */
  girlpng?: string | number
  /** In percent. */
  girlscale?: number

  /** A direction, 1 to 4. */
  arrows?: number
  arrowspos?: number[]
  arrowsdist?: number

  hand?: number
  handpos?: number[]
  handdist?: number
  /** In hundredths of a second. */
  handdelay?: number
  /** The hand slides along `direction`. */
  handmove?: number
  /** The way of a drag. */
  direction?: { start: AlignedPoint; ended: AlignedPoint }[]
  showbigarrows?: number
  lightcircle?: number
  graybg?: number

  /** Rows of `guidewidget`; for the holes one for all, or one each. */
  rectwidget?: number | number[]
  dialogwidget?: number
  girlwidget?: number
  handwidget?: number
  arrowswidget?: number

  /** The holes, from 1, that count for touches; else all. */
  piercerects?: number[]
  /** Taps, and moves, reach the game: inside the holes, and with "bg" outside. */
  pierce?: number
  piercebg?: number
  movepicrece?: number
  movepicrecebg?: number
  /** With 1, the end of any touch, or of one that moved, ends the step. */
  event?: number
  eventbg?: number
  moveevent?: number
  moveeventbg?: number
  /** Nothing is shown while a finger that came down in a hole stays down. */
  touchhide?: number
  touchhidebigarraows?: number
  /** Seconds until touches are taken, and until a step with `event` ends by itself. */
  timetouch?: number
  timeend?: number
}

export interface AlignedPoint {
  x: number
  y: number
  widget?: number
}
