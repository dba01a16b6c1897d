import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { refuse } from './say'
import { getConfigRealStr } from './texts'

const TOO_FEW = 1001126

/** The item's name in the player's language, "" without a row. */
export const itemName = (id: number | string) => {
  const row = Config('item')?.[id]
  return row ? getConfigRealStr(row, 'name') : ''
}

/** How many of an item, or how much of a currency, the player has. */
export const heldOf = (id: number) => zqx.DataMgr.getDataInst('Bag').getItemCount(id)

/** Tells later whether some of it has been taken since. Who asks at each change learns it though more has come, too. */
export function watchHeld(id: number): () => boolean {
  let most = heldOf(id)
  return () => {
    most = Math.max(most, heldOf(id))
    return heldOf(id) < most
  }
}

/** Tells the player what there is too little of. */
export const refuseWithout = (id: number) => refuse(TOO_FEW, itemName(id))
