import type { NodeProps, NodeRecord } from '#engine'
import { type Amount, amountsOf, type Goods } from '../../core/kit'
import { heldOf } from '../../mgrs/code_base/items'
import { refuse } from '../../mgrs/code_base/say'
import { zqx } from '../../zqx'
import { CellLine } from './skill_cell'

const COINS = 2
const TOO_FEW_ITEMS = 1001460

export const coinsOf = (cost: Goods) => amountsOf(cost).filter(({ id }) => id === COINS)
export const itemsOf = (cost: Goods) => amountsOf(cost).filter(({ id }) => id !== COINS)
export const firstShort = (amounts: readonly Amount[]) => amounts.find(({ id, count }) => heldOf(id) < count)

/** Offers the shop to who has too few. */
export const checkCoins = (cost: Goods) =>
  coinsOf(cost).every(({ id, count }) =>
    zqx.CodeBase.priceEnough({ id, price: count, showpop: true }, 1, false),
  )

/** Says so when something is short. */
export function checkItems(amounts: readonly Amount[]): boolean {
  const short = firstShort(amounts)
  if (short) refuse(TOO_FEW_ITEMS)
  return !short
}

/** The list of what a step takes; as long as its cells, up to `most`. */
export const CostLine = ({ most, ...props }: NodeProps & { most: number }): NodeRecord => (
  <CellLine
    cell="pet_system_pet_details_prop_unit"
    gap={2}
    width={112}
    height={186}
    maxLength={most}
    {...props}
  />
)
