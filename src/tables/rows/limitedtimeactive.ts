import type { TextColumn } from '../columns'

/** Events at fixed hours; a window counts in seconds since midnight, Sunday is day 0. */
export interface TimedActivityRow extends Partial<TextColumn<'bubbledesc'>> {
  id: number
  /** Its button on the main screen. */
  buttonid?: number
  index?: number
  /** Weekdays, Sunday 0. */
  opendays: number[]
  /** When one can take part. */
  startTime: TimeWindow[]
  /** When it can be seen. */
  showtime?: TimeWindow[]
  doubledays?: number[]
  /** When rewards are doubled. */
  doubletime?: TimeWindow[]
  /** When its button has a speech bubble. */
  specialtime?: TimeWindow[]
}

/** From `start` until before `endl`, in seconds of the server's day. */
export interface TimeWindow {
  start: number
  endl: number
}
