import type { BaseType } from '../../../src/protocol'
import type { Handlers } from '../../game'
import { type Player, state } from '../../player'
import type { RewardList } from '../../rewards'
import { tables } from '../../tables'
import { purchasesOf } from '../bag/pages'
import { sendGear } from '../bag/worn'
import { addCreature, creaturesOf } from '../elves/roster'
import { changeRole, roleOf } from '../role/role'

const ADD = 1
const CHANGE = 2

/** The item bag of a player; everybody starts with a little. */
export const itemsOf = state((): BaseType.BagData[] =>
  Object.entries({ 6022: 20, 6034: 10, 6051: 5, 6061: 1, 6081: 5, 8101: 1 }).map(([id, count], i) => ({
    uid: i + 1,
    id: Number(id),
    count,
    equipdata: [],
    cultureAttr: [],
  })),
)

/** Gives currencies, items and creatures, each by its id. */
export function give(player: Player, id: number, count: number) {
  const currency = tables.currency[id]?.name as 'coin' | undefined
  if (currency) return changeRole(player, { [currency]: Math.max(0, roleOf(player)[currency] + count) })
  if (tables.card[id]) return addCreature(player, id)
  const items = itemsOf(player)
  const held = items.find((item) => item.id === id)
  if (held) held.count += count
  else
    items.push({
      uid: 1 + Math.max(0, ...items.map(({ uid }) => uid ?? 0)),
      id,
      count,
      equipdata: [],
      cultureAttr: [],
    })
  // A change carries the difference.
  const item = { ...(held ?? items.at(-1)!), count }
  player.send('Bag.MsgMapBagItemDataUpdate', { list: [{ opt: held ? CHANGE : ADD, item }] })
}

/** Gives a list of things and shows it: the list itself, or a row of the table `reward`. */
export function reward(player: Player, what: RewardList | number) {
  const list = typeof what === 'number' ? tables.reward[what]!.rewardDefs : what
  const gained = list.map(({ value }) => {
    const [id, count] = value.split(':').map(Number) as [number, number]
    return { id, count }
  })
  for (const { id, count } of gained) give(player, id, count)
  player.send('Bag.MsgRewardUpdate', { list: gained })
}

export const messages: Handlers = {
  // With the bags comes what the trainer wears.
  'Bag.MsgBagDataReq'(player) {
    const buygridcount = purchasesOf(player)
    player.send('Bag.MsgBagDataRsp', { cardBag: creaturesOf(player), mapBag: itemsOf(player), buygridcount })
    sendGear(player)
  },
}
