import { Growth, growthOf } from '../../../mgrs/code_base/creatures'
import { heldOf } from '../../../mgrs/code_base/items'
import { Config } from '../../../tables'
import { configNumber } from '../../../tables/config_value'
import type { Creature } from '../creature_panel'
import { COINS, diamondsToMakeUp } from '../steps/step_cost'

/** The item by which missing intimacy is priced. */
const STANDARD_ITEM = 7019
const DIAMONDS_PER_ITEM = 10197

/** The intimacy that an item gives, and the coins that it costs to use one. */
function worthOf(id: number) {
  const [gain = 0, price = 0] = Config('item')?.[id]?.effectvalue ?? []
  return { gain: gain || 1, price }
}

const loveItemsOf = ({ id }: Creature) => Config('card')?.[id]?.loveitem ?? []

/** What the rest of a creature's level of intimacy takes. */
export function intimacyPlan(creature: Creature) {
  const { value: level, exp } = growthOf(creature, Growth.INTIMACY)
  const list: { id: number; count: number }[] = []
  let rest = (Config('cardlevel')?.[level]?.qmexp ?? 0) - exp
  let coins = 0
  for (const id of loveItemsOf(creature)) {
    const { gain, price } = worthOf(id)
    const count = Math.min(heldOf(id), Math.ceil(rest / gain))
    if (count <= 0) continue
    list.push({ id, count })
    rest -= count * gain
    coins += count * price
  }
  const standard = worthOf(STANDARD_ITEM)
  const missing = Math.max(0, Math.ceil(rest / standard.gain))
  coins += missing * standard.price
  const forCoins = diamondsToMakeUp({ price: { id: COINS, count: coins }, items: [] })
  return { list, coins, suffice: !missing, diamonds: forCoins + missing * configNumber(DIAMONDS_PER_ITEM) }
}

/** The love items that the player holds; the standard one also without any, if it comes first. */
export function shownLoveItems(creature: Creature) {
  const items = loveItemsOf(creature).map((id) => ({ id, count: heldOf(id) }))
  return items.filter(
    ({ id, count }, at) =>
      count > 0 || (id === STANDARD_ITEM && items.slice(0, at).every((each) => !each.count)),
  )
}
