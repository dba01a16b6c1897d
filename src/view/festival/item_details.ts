import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { openItem, openSpecies } from '../common/open_ways'

const TITLE_WAY = 257

/** Tells of a creature, a title, or any other item. */
export function showItemDetails(id: number): void {
  const type = Config('item')?.[id]?.type
  if (type === 'CARD') openSpecies(id)
  else if (type === 'TITLEITEM') zqx.CodeBase.openDesignatedUI(TITLE_WAY, { id })
  else if (type) openItem({ id })
}
