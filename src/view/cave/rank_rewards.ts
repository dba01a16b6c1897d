import { type Amount, amountsOf } from '../../core/kit'
import { Config } from '../../tables'

/** So many places have a reward of their own; the next tier is for all others. */
export const RANKED = 10

export function tierReward(floor: number, tier: number): Amount | undefined {
  return amountsOf(Config('spelunkreward')?.[floor]?.reward[tier]?.[0])[0]
}

/** What the trainer gets who is the n-th to clear the floor. */
export function placeReward(floor: number, place: number): Amount | undefined {
  const spans = Config('spelunkreward')?.[floor]?.rank ?? []
  const tier = spans.findIndex(([low, high]) => low <= place && (high < 0 || place <= high))
  const isOpenEnded = (spans[tier]?.[1] ?? 0) < 0
  return tierReward(floor, isOpenEnded && place > RANKED ? RANKED : tier)
}
