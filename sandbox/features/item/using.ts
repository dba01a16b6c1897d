import type { Handlers } from '../../game'
import type { Player } from '../../player'
import { rewards } from '../../rewards'
import { tables as all, type Tables } from '../../tables'
import { itemsOf, reward } from './bag'
import { item } from './items'

const POUCH = 6081
const OLD_SOCK = 6082
const RAINBOW_CHEST = 6083
const REMOVE = 3
const CHANGE = 2

/** What is used gives the row of `reward` with its own id: all of it, or the entry that the player chose. */
export const tables: Tables = {
  item: {
    [POUCH]: item('PROP', 4, 'bag', ['百石囊', 'Pouch of any stone'], {
      effecttype: 'REWARD',
      effectvalue: [1],
      affect: 3,
      isuse: [2, 1],
    }),
    [OLD_SOCK]: item('PROP', 1, 'coat', ['旧袜子', 'Old sock'], { effecttype: 'REWARD', effectvalue: [2] }),
    [RAINBOW_CHEST]: item('PROP', 7, 'chest-6', ['彩虹宝箱', 'Rainbow chest'], {
      effecttype: 'REWARD',
      effectvalue: [2],
    }),
  },
  reward: {
    [POUCH]: { rewardDefs: rewards([6022, 3], [6034, 3], [6035, 3]) },
    [OLD_SOCK]: { rewardDefs: rewards([2, 3]) },
    [RAINBOW_CHEST]: { rewardDefs: rewards([1, 1000], [2, 1_000_000], [6035, 50], [6036, 50]) },
    6061: { rewardDefs: rewards([2, 5000], [6051, 10], [6034, 5]) },
    6062: { rewardDefs: rewards([6035, 10], [6036, 5], [6037, 5]) },
  },
}

/** Takes so many out of a bag entry; answers the item's id, or nothing when there are too few. */
function take(player: Player, uid: number, count: number): number | undefined {
  const items = itemsOf(player)
  const held = items.find((entry) => entry.uid === uid)
  if (!held || count < 1 || held.count < count) return undefined
  held.count -= count
  if (!held.count) items.splice(items.indexOf(held), 1)
  const change = held.count ? { opt: CHANGE, item: { ...held, count: -count } } : { opt: REMOVE, item: held }
  player.send('Bag.MsgMapBagItemDataUpdate', { list: [change] })
  return held.id
}

export const messages: Handlers = {
  'Bag.MsgUseMapBagItemReq'(player, { list }) {
    let result = list.length > 0
    for (const { id: uid, count, args } of list) {
      const id = take(player, uid, count)
      const gifts = id ? all.reward[id]?.rewardDefs : undefined
      if (!gifts) {
        result = false
        continue
      }
      const choice = gifts[Number(args[0]) - 1]
      const chosen = choice ? [choice] : gifts
      reward(
        player,
        chosen.map(({ type, value }) => {
          const [gift, each] = value.split(':').map(Number) as [number, number]
          return { type, value: `${gift}:${each * count}` }
        }),
      )
    }
    player.send('Bag.MsgUseMapBagItemRsp', { result })
  },
}
