import { type Amount, costsOf } from '../../core/kit'
import { heldOf, refuseWithout } from '../../mgrs/code_base/items'
import { tell, text } from '../../mgrs/code_base/say'
import type { BaseType } from '../../protocol'
import { Config } from '../../tables'
import { configNumbers } from '../../tables/config_value'
import { zqx } from '../../zqx'
import { type Gear, type GearEntry, starsOf } from '../gear'

export type Creature = BaseType.CardInfo
export type Carried = BaseType.BagData & { uid: number }

export const CARRY_BAG = 6
export const ORDINARY_SLOTS = [1, 2, 3, 4, 5, 6, 7, 8, 9]
export const GOLDEN_SLOTS = [1, 2, 3]
export const MOST_STARS = 5

const GOLDEN = 6
const THRESHOLDS = 10257
const LOCK_QUOTAS = 10255

const OPENS_AT = 1001968

export const carriedItems = () =>
  (zqx.NewStore.getData('bagInfo').carryBag ?? []).filter((item): item is Carried => item.uid !== undefined)
export const spareItems = () => carriedItems().filter(({ enter }) => !enter)
export const carriedItem = (uid: number | undefined) => carriedItems().find((item) => item.uid === uid)

export const qualityOf = ({ id }: Gear) => Config('item')?.[id]?.quality ?? 0
export const isGolden = (item: Gear) => qualityOf(item) === GOLDEN

export const ordinaryOf = ({ carryitem }: Creature) => carryitem.flatMap((uid) => carriedItem(uid) ?? [])
/** By slot, from 0. */
export const goldenOf = ({ supercarry }: Creature) =>
  GOLDEN_SLOTS.map((slot) => carriedItem(supercarry[slot - 1]))

export function locksOf(creature: Creature) {
  const quotas = configNumbers(LOCK_QUOTAS)
  return {
    used: ordinaryOf(creature).filter(({ lock }) => lock).length,
    quota: quotas[creature.carryitem.length] ?? quotas.at(-1) ?? 0,
  }
}

/** The golden slots of a creature that carries so many ordinary items; a closed one says when it opens. */
export function goldenCells(creature: Creature, carried: number, tap?: (item: Carried) => void): GearEntry[] {
  const thresholds = configNumbers(THRESHOLDS)
  const open = thresholds.filter((threshold) => threshold <= carried).length
  return goldenOf(creature).map((gear, at) =>
    gear || at < open
      ? { gear, tap: () => gear && tap?.(gear) }
      : { closed: `${carried}/${thresholds[at] ?? '?'}`, tap: () => tell(text(OPENS_AT, thresholds[at])) },
  )
}

export const describe = (id: number) => zqx.CodeBase.getConfigRealStr(Config('cardcarry')?.[id], 'des')

/** What a golden item does with so many stars. */
export function effectOf(item: Gear, stars = starsOf(item)): string {
  const trait = Config('cardcarry')?.[item.id]?.character?.[stars] ?? 0
  return zqx.CodeBase.getConfigRealStr(Config('cardcharacter')?.[trait], 'des')
}

const PRICES = { lock: 21, golden: 22, inherit: 23 }

export const costsOfDeed = (deed: keyof typeof PRICES): Amount[] => costsOf(PRICES[deed]).slice(0, 1)

/** If not, the player is told. */
export function canPay([price]: readonly Amount[]): boolean {
  if (!price || heldOf(price.id) >= price.count) return true
  refuseWithout(price.id)
  return false
}
