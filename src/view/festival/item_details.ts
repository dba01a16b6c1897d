import { Config } from '../../tables'
import { zqx } from '../../zqx'

const ITEM_WAY = 9
const TITLE_WAY = 257

export function showSpecies(id: number): void {
  zqx.ViewMgr.showUI('elves_system_details_sys', null, 0, { id, type: 0 })
}

/** Tells of a creature, a title, or any other item. */
export function showItemDetails(id: number): void {
  const type = Config('item')?.[id]?.type
  if (type === 'CARD') showSpecies(id)
  else if (type === 'TITLEITEM') zqx.CodeBase.openDesignatedUI(TITLE_WAY, { id })
  else if (type) zqx.CodeBase.openDesignatedUI(ITEM_WAY, { item: { id } })
}
