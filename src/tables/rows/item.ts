import type { RewardList, TextColumn } from '../columns'

export interface ItemRow
  extends TextColumn<'name' | 'describe' | 'getway'>,
    Partial<TextColumn<'usecondition'>>,
    Partial<Omit<TextColumn<'affect'>, 'affect'>> {
  /** "PROP", "EQUIPMENT", "CHIP", "CARD" and others. */
  type: string
  effecttype?: string
  effectvalue?: number[]
  quality: number
  /** Where the trainer wears it, from 1. */
  equipmenttype?: number
  icon?: string | number
  /** A colour row other than the quality's. */
  outline?: number
  /** The name is outlined by its own colour row alone. */
  goldline?: number
  waybutton?: number[]
  /** Rows of `access` that lead to more of it. */
  way?: number[]
  /** How many of the wanted items one exchange item gives; of others, what they do in a few words. */
  affect?: number | string
  /** How many lie in one cell of the bag. */
  overLimit?: number
  /** What can be done with it: 1 use, 2 use all, 3 sell, 5 get more, 7 close, 12 summon, 13 use ten. */
  isuse?: number[]
  /** Shown on the cell in a guild item's window. */
  count?: number
  /** Of a choice box: the row of `reward` with its gifts. */
  reward?: number
  sellreturn?: RewardList
}
