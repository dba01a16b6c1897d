import { dice } from '../../dice'
import type { Player } from '../../player'
import { type RewardList, rewards } from '../../rewards'
import type { Activity, ActivityRow } from '../activity/activities'
import { type Prizes, prizes } from '../activity/prizes'
import { giveAll } from '../item/goods'
import type { Ranking } from '../rank/ranks'

// What the draws, games and festivals have in common.

/** From yesterday to next week. */
export const THIS_WEEK: NonNullable<Activity['days']> = [-1, 7]

const PLACES = 10

/** A prize, and how likely it is beside the others of its pool. */
export interface Lot {
  reward: RewardList
  weight: number
}

/** The prize is one of those that the events give away, or an id and a count. */
export const lot = (weight: number, prize: Prizes | [id: number, count: number]): Lot => ({
  weight,
  reward: Array.isArray(prize) ? rewards(prize) : prizes(prize),
})

export const drawLots = <Each extends Lot>(pool: readonly Each[], times = 1): Each[] =>
  Array.from({ length: times }, () => dice.weighted(pool, ({ weight }) => weight))

/** Gives the prizes without showing them, and tells what they were: a `rwdList`. */
export const handOut = (player: Player, won: readonly Lot[]) =>
  won.flatMap(({ reward }) => giveAll(player, reward))

/** The rows of the ten places: the winner's prize, and less of the goods for each place after. */
export const rankRows = (
  winner: Prizes,
  goods: keyof Prizes,
  most: number,
  cond: (place: number) => ActivityRow['cond'] = (place) => [1, place],
): ActivityRow[] =>
  Array.from({ length: PLACES }, (_, at) => ({
    cond: cond(at + 1),
    reward: prizes({
      ...(at === 0 ? winner : { diamonds: 50 * Math.ceil(20 / (at + 1)) }),
      [goods]: Math.ceil(most / (at + 1)),
    }),
  }))

/** Ten places, of which strangers hold nine: the best has `best`, the last a ninth of it. */
export const tenBest = (event: number, merit: (player: Player) => number, best: number): Ranking => ({
  merit: (player) => [merit(player)],
  stranger: (_, at) => [Math.max(0, Math.round((best * (PLACES - 1 - at)) / (PLACES - 1)))],
  places: PLACES,
  pays: { event },
})
