import { perLogin } from '../../lib/per_login'
import { amountsOf, type Goods, isCreature } from './goods'

/** What the player has claimed last. */
const claimed = perLogin(() => ({ creatures: [] as number[] }))

/** Call it with a claim: a creature among its rewards will be met on its stage when it comes. */
export function awaitFriends(rewards: Goods): void {
  claimed.creatures = amountsOf(rewards).flatMap(({ id }) => (isCreature(id) ? id : []))
}

/** Those among the gains that were awaited; nobody awaits them any more. */
export function friendsAmong<Gain extends { id: number }>(gains: readonly Gain[]): Gain[] {
  const friends = gains.filter(({ id }) => claimed.creatures.includes(id))
  if (friends.length) claimed.creatures = []
  return friends
}
