/*
 * Tells creatures from other prizes and lays a pool out as table rows with consecutive ids.
 */
import { amountsOf } from '../../rewards'
import type { Rows } from '../../tables'
import { card } from '../elves/species'
import type { Lot } from './draws'

/**
 * Judges a lot by its first reward, so a lot needs at least one.
 */
export const idOf = ({ reward }: Lot) => amountsOf(reward)[0]!.id
export const isCreature = (lot: Lot) => idOf(lot) in card

/** A pool as rows of `treasurepool`, from this id on. */
export const poolRows = (
  type: number,
  firstId: number,
  pool: readonly Lot[],
): Record<number, Rows['treasurepool']> =>
  Object.fromEntries(
    pool.map((lot, order) => [
      firstId + order,
      { type, order, rewardtype: isCreature(lot) ? 2 : 1, reward: lot.reward },
    ]),
  )
