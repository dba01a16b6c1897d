import { heldOf } from '../../mgrs/code_base/items'

import { text } from '../../mgrs/code_base/say'
import { rowsOfShop } from '../shop'
import type { StandingBar } from './standing_bar'

const POINT_SHOP = 14

export const pointShopRows = () => rowsOfShop(POINT_SHOP)

/** The points are whatever the shop's first row is paid with. */
export function showPoints(bar: StandingBar): void {
  const id = pointShopRows()[0]?.costtype
  bar.show(id ?? 'ticket', text(1003081, id ? heldOf(id) : 0))
}
