import type { RewardList, TextColumn } from '../columns'

/** What lies on a plot of the secret land, or is sold there. */
export interface SecretThingRow
  extends TextColumn<'name'>,
    Partial<TextColumn<'describe'>>,
    Partial<TextColumn<'get'>> {
  showname?: number
  icon?: string
  /** Plays as long as it lies there. */
  animpath?: number
  /** The first plays when it is set off. */
  anipathid?: readonly number[]
  /** That a box takes. */
  keyquantity?: number
  /** Of a bomb, in cells from corner to corner. */
  range?: readonly [width: number, height: number]
  /** The buff that it gives, and its group: of each group only one is in force. */
  cardcharacterID?: number
  bufftype?: number
  price?: RewardList
}
