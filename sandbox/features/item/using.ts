import type { Bag } from '../../../src/protocol'
import { offered } from '../../feature'
import type { Handlers } from '../../game'
import type { Player } from '../../player'
import { CREATURE_EXPERIENCE, rewards } from '../../rewards'
import { tables as all, type Tables } from '../../tables'
import { bags, type Entry } from './bag'
import { reward } from './goods'
import { about, item } from './items'

const POUCH = 6081

/** What is used gives the row of `reward` with its own id: all of it, or the entry that the player chose. */
export const tables: Tables = {
  item: {
    [POUCH]: item('PROP', 4, 'pouch-4', ['百石囊', 'Prospector’s pouch', '탐광꾼의 주머니'], {
      ...about(
        '从三种材料中任选一种。',
        'Open it and take your pick of three materials.',
        '재료 세 가지 중 하나를 고릅니다.',
      ),
      effecttype: 'REWARD',
      effectvalue: [3],
      reward: POUCH,
      affect: 3,
      isuse: [2, 1],
    }),
  },
  reward: {
    [POUCH]: { rewardDefs: rewards([6022, 3], [6034, 3], [6038, 3]) },
    6061: { rewardDefs: rewards([2, 5000], [6051, 10], [6034, 5]) },
    6063: { rewardDefs: rewards([6038, 10], [6036, 5], [6037, 5]) },
  },
}

/** Uses so many of an entry, and tells what the reply shall add; false when that can't be done. */
type Use = (
  player: Player,
  entry: Entry,
  count: number,
  args: string[],
) => boolean | Partial<Bag.MsgUseMapBagItemRsp>

/** What using an item does, by its `effecttype`. The item is taken afterwards. */
export type Uses = Record<string, Use>

declare module '../../feature' {
  interface Offers {
    uses: Uses
  }
}

export const uses: Uses = {
  REWARD(player, { id }, count, [chosen]) {
    const gifts = all.reward[id]?.rewardDefs
    const choice = gifts?.[Number(chosen) - 1]
    if (gifts) reward(player, choice ? [choice] : gifts, count)
    return !!gifts
  },
  CARDEXPITEM(player, { id }, count) {
    const [experience = 0] = all.item[id]!.effectvalue!
    reward(player, rewards([CREATURE_EXPERIENCE, experience]), count)
    return true
  },
}

export const messages: Handlers = {
  // The stacks of one item are used as one.
  'Bag.MsgUseMapBagItemReq'(player, { list }) {
    const stacks = list.flatMap(({ id: uid, count, args }) => {
      const entry = bags.mapBag.find(player, uid)
      return entry && count >= 1 && count <= entry.count ? { entry, count, args } : []
    })
    const [first] = stacks
    const alike = stacks.filter(({ entry }) => entry.id === first?.entry.id)
    if (!first || new Set(alike.map(({ entry }) => entry)).size < list.length) return player.refuse()
    const use = offered('uses')[all.item[first.entry.id]?.effecttype ?? '']
    const total = stacks.reduce((sum, { count }) => sum + count, 0)
    const outcome = use?.(player, first.entry, total, first.args)
    if (!outcome) return player.refuse()
    for (const { entry, count } of stacks) bags.mapBag.take(player, entry, count)
    player.send('Bag.MsgUseMapBagItemRsp', { result: true, ...(outcome !== true && outcome) })
  },
}
