import { DIAMONDS } from '../../../global'
import { heldOf } from '../../../mgrs/code_base/items'
import { configNumbers } from '../../../tables/config_value'

const PRICES = 10186

/** What a new nature costs: the item, or diamonds when there is none. */
export function naturePrices() {
  const [id = 0, count = 0, , diamonds = 0] = configNumbers(PRICES)
  return { item: { id, count }, diamonds: { id: DIAMONDS, count: diamonds } }
}

/** What the next one is paid with. */
export function naturePayment(): number {
  const { item, diamonds } = naturePrices()
  return heldOf(item.id) ? item.id : diamonds.id
}
