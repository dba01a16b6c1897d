import { Config } from '../../tables'
import { getConfigRealStr } from './texts'

/** The item's name in the player's language, "" without a row. */
export const itemName = (id: number | string) => {
  const row = Config('item')?.[id]
  return row ? getConfigRealStr(row, 'name') : ''
}
