import type { BaseType } from '../../../src/protocol'
import { did } from '../../deeds'
import { offered, tellFeatures } from '../../feature'
import { readBy } from '../../language'
import type { Player } from '../../player'
import { refusal } from '../../refusals'
import { amountsOf, DIAMONDS, type RewardList } from '../../rewards'
import { tables, Words } from '../../tables'
import { changeRole, roleOf } from '../role/role'
import { type Bag, bags } from './bag'

/** How things of one kind come to a player; without `held` and `take` they are no means of payment. */
export interface Kind {
  is(id: number): boolean
  give(player: Player, id: number, count: number): void
  held?(player: Player, id: number): number
  take?(player: Player, id: number, count: number): void
}

/** Kinds by a name of their own. What belongs to none is a currency, or stacks in the item bag. */
export type Goods = Record<string, Kind>

declare module '../../feature' {
  interface Offers {
    goods: Goods
  }
  interface Moments {
    spent(player: Player, diamonds: number): void
  }
}

/** Things that lie in a bag, those of one id on one stack. */
export const stackedIn = (bag: Bag, is: Kind['is']): Kind => ({
  is,
  give: (player, id, count) => bag.stack(player, id, count),
  held: (player, id) => bag.free(player, id).reduce((sum, { count }) => sum + count, 0),
  take(player, id, count) {
    let owed = count
    for (const entry of bag.free(player, id)) {
      const share = Math.min(owed, entry.count)
      owed -= share
      if (share > 0) bag.take(player, entry, share)
    }
  },
})

/** Things that lie in a bag one by one, each as `make` has made it. */
export const singlyIn = (
  bag: Bag,
  is: Kind['is'],
  make: (id: number, player: Player) => Partial<BaseType.BagData>,
): Kind => ({
  ...stackedIn(bag, is),
  give(player, id, count) {
    for (let i = 0; i < count; i++) bag.add(player, { ...make(id, player), id, count: 1 })
  },
})

/** The role's field for a currency; all of them are numbers, as `coin` is. */
const fieldOf = (id: number) => tables.currency[id]?.name as 'coin'
const balance = (player: Player, id: number) => roleOf(player)[fieldOf(id)]

const currency: Kind = {
  is: (id) => id in tables.currency,
  held: balance,
  give: (player, id, count) => changeRole(player, { [fieldOf(id)]: balance(player, id) + count }),
  take: (player, id, count) => changeRole(player, { [fieldOf(id)]: balance(player, id) - count }),
}

const items = stackedIn(bags.mapBag, () => true)

const kindOf = (id: number) =>
  [...Object.values(offered('goods')), currency].find(({ is }) => is(id)) ?? items

/** How many the player can spend. */
export const held = (player: Player, id: number) => kindOf(id).held?.(player, id) ?? 0

/** Gives anything by its id, without showing it. */
export function give(player: Player, id: number, count: number) {
  if (count > 0) kindOf(id).give(player, id, count)
}

/** A list of things, or the row of the table `reward` that holds one. */
export type Reward = RewardList | number

/** Gives a reward without showing it, and tells what it was. */
export function giveAll(player: Player, what: Reward, times = 1) {
  const gained = amountsOf(typeof what === 'number' ? tables.reward[what]!.rewardDefs : what, times)
  for (const { id, count } of gained) give(player, id, count)
  return gained
}

/** Gives a reward and shows it. */
export function reward(player: Player, what: Reward, times = 1) {
  const list = giveAll(player, what, times)
  if (list.length > 0) player.send('Bag.MsgRewardUpdate', { list })
}

const TOO_FEW_DIAMONDS = refusal('钻石不足', 'Not enough diamonds', '다이아가 부족합니다')
const TOO_FEW = refusal('${str0}不足', 'Not enough ${str0}', '${str0} 부족')
const TOO_DEAR = refusal('所需物品不足', 'You don’t have enough for that', '필요한 재료가 부족합니다')

function refuseFor(player: Player, lacking: number) {
  const name = tables.item[lacking]?.name
  if (lacking === DIAMONDS) player.refuse(TOO_FEW_DIAMONDS)
  else if (name instanceof Words) player.refuse(TOO_FEW, readBy(player, name))
  else player.refuse(TOO_DEAR)
}

/** Takes a price so many times: all of it, or nothing and the player is refused. */
export function charge(player: Player, price: RewardList, times = 1): boolean {
  const owed = new Map<number, number>()
  for (const { id, count } of amountsOf(price, times)) owed.set(id, (owed.get(id) ?? 0) + count)
  if (!(times >= 1) || ![...owed.values()].every((count) => count >= 0)) {
    player.refuse()
    return false
  }
  const [lacking] = [...owed].find(([id, count]) => held(player, id) < count) ?? []
  if (lacking !== undefined) {
    refuseFor(player, lacking)
    return false
  }
  if (player.repeats && [...owed.values()].some((count) => count > 0))
    throw new Error(
      `${player.repeats} pays, but after a cut line it is sent again: take \`back\` from its entry in the schema`,
    )
  for (const [id, count] of owed) if (count > 0) kindOf(id).take?.(player, id, count)
  const diamonds = owed.get(DIAMONDS)
  if (diamonds) {
    did(player, 'spent', diamonds)
    tellFeatures('spent', player, diamonds)
  }
  return true
}
