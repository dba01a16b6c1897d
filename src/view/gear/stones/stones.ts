import { type Amount, amountsOf } from '../../../core/kit'
import type { BaseType } from '../../../protocol'
import { Config } from '../../../tables'
import { configNumber, configNumbers } from '../../../tables/config_value'
import { zqx } from '../../../zqx'
import { isSpare, type Owned, piecesIn, STONE_BAG } from '../bags'
import type { Gear } from '../gear_cell'
import { type Line, percentage } from '../lines'

/** So many equal stones make one of the next level. */
export const GROUP = 4
export const LEVEL = 1001710

const TOP_LEVEL = 9
const CAPACITY = 10275
const PERCENTAGES = 10327
const SHOP_WAY = 72
const STONE_SHOP = 17

export const rowOf = ({ id }: Gear) => Config('pstone')?.[id]
export const levelOf = (stone: Gear) => rowOf(stone)?.lv ?? 0

/** How many free stones the bag holds. */
export const capacity = () => configNumber(CAPACITY)

/** The best first. */
export const freeStones = () =>
  piecesIn(STONE_BAG)
    .filter(({ enter }) => !enter)
    .sort((a, b) => levelOf(b) - levelOf(a) || a.id - b.id)

/** Those that may be used up, the least first. */
export const spareStones = () =>
  piecesIn(STONE_BAG)
    .filter(isSpare)
    .sort((a, b) => levelOf(a) - levelOf(b) || a.id - b.id)

/** Those of which a better one can be made. */
export const rawStones = () => spareStones().filter((stone) => levelOf(stone) !== TOP_LEVEL)

export const equalsOf = ({ id }: Gear) => rawStones().filter((stone) => stone.id === id)

/** The stone with up to three others of its kind, in the order of the bag. */
export function groupWith(stone: Owned): Owned[] {
  const equals = equalsOf(stone)
  const others = equals.filter(({ uid }) => uid !== stone.uid).slice(0, GROUP - 1)
  return equals.filter((each) => each.uid === stone.uid || others.includes(each))
}

/** Of making so many stones of this kind's. */
export function synthesisPrice(stone: Gear, count = 1): Amount | undefined {
  const [price] = amountsOf(rowOf(stone)?.cost)
  return price && { id: price.id, count: price.count * count }
}

export const stoneLine = ({ type, value = 0, percent }: BaseType.EquipData): Line => ({
  type,
  value: percent || configNumbers(PERCENTAGES)[type - 1] === 1 ? percentage(value) : `${value}`,
})

export const openStoneShop = () => zqx.CodeBase.openDesignatedUI(SHOP_WAY, { openType: STONE_SHOP })
