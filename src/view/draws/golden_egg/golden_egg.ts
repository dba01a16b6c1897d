import { amountsOf } from '../../../core/kit'
import { Config } from '../../../tables'
import { rowsOf } from '../../activity'

export const GOLDEN_EGG = 10223
export const HAMMER = 8380

/** The first rewards of the rows whose mark is wanted: any but 0 makes a prize, 1 one that the page shows off. */
export const eggPrizes = (wanted: (mark: number) => boolean) =>
  (rowsOf(GOLDEN_EGG) ?? [])
    .filter(({ cond }) => wanted(Number(cond[4]) || 0))
    .flatMap(({ reward }) => amountsOf(reward).slice(0, 1))
    .filter(({ id }) => Config('item')?.[id])
