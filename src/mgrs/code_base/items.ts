import { Config, type TextColumn } from '../../tables'
import { getConfigRealStr } from './texts'

declare module '../../tables' {
  interface Tables {
    item: ItemRow
  }
}

export interface ItemRow extends TextColumn<'name' | 'describe' | 'getway' | 'usecondition'> {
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
  waybutton?: unknown[]
  /** Rows of `access` that lead to more of it. */
  way?: number[]
  /** How many of the wanted items one exchange item gives. */
  affect?: number
}

/** The item's name in the player's language, "" without a row. */
export const itemName = (id: number | string) => {
  const row = Config('item')?.[id]
  return row ? getConfigRealStr(row, 'name') : ''
}
