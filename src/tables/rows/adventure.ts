import type { TextColumn } from '../columns'

/** The card of a mode in the adventure hub; `reward` is its one line of description. */
export interface AdventureRow extends TextColumn<'name' | 'time' | 'reward' | 'ruletitle'> {
  id: number
  /** Its tab, 1 to 3. */
  type: number
  /** 1 hides it. */
  block?: number | undefined
  buttonsortID?: number | undefined
  /** A picture in the folder "adventure". */
  icon: string
  /** Who leads into the mode. */
  npcID?: number | undefined
  /** The count group, and the day's most. */
  globalcount?: number | undefined
  max?: number | undefined
  /** The text of its rules. */
  rule?: number | undefined
}
