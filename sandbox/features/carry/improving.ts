import { dice } from '../../dice'
import type { Handlers } from '../../game'
import type { Player } from '../../player'
import type { RewardList } from '../../rewards'
import { bags, type Entry } from '../item/bag'
import { charge, give } from '../item/goods'
import { CARRIED } from './carrying'
import { cardcarry, FUSED, trinket } from './kinds'

const bag = bags.carryBag
const BEST_ORDINARY = 5

const qualityOf = ({ id }: Entry) => cardcarry[id]?.quality ?? 0

/** None unless all are spare, and none is named twice. */
function spares(player: Player, uids: readonly number[]) {
  const items = bag.of(player).filter(({ uid, enter }) => !enter && uids.includes(uid))
  return items.length === uids.length ? items : []
}

/** One push: what is used first, the result last. */
function trade(player: Player, used: readonly Entry[], result: () => void) {
  bag.together(player, () => {
    for (const item of used) bag.take(player, item)
    result()
  })
}

export const messages: Handlers = {
  'Bag.MsgComposeReq': {
    when: ({ type }) => type === CARRIED,
    answer(player, { uidList }) {
      const used = spares(player, uidList)
      const [quality = 0, other] = new Set(used.map(qualityOf))
      if (other || used.length !== FUSED[quality - 1]) return player.refuse()
      trade(player, used, () =>
        give(player, trinket(Math.min(BEST_ORDINARY, quality + 1), 1 + dice.below(6)), 1),
      )
      player.send('Bag.MsgComposeRsp', { result: true })
    },
  },

  'Bag.MsgUpStarReq': {
    when: ({ bagType }) => bagType === CARRIED,
    answer(player, { uid, uidList }) {
      const item = bag.find(player, uid)
      const stars = item?.cultureAttr[0]?.value ?? 0
      const { starcost, samename, othercost } = cardcarry[item?.id ?? 0] ?? {}
      const price = starcost?.[stars] as RewardList | undefined
      if (!item || !price || uidList.includes(uid)) return player.refuse()
      const used = spares(player, uidList)
      const given = used.map((each) => (each.id === item.id ? 0 : qualityOf(each)))
      const needs = [[0, samename![stars]!] as const, ...othercost![stars]!]
      const needed = needs.flatMap(([quality, count]) => Array<number>(count).fill(quality))
      if (given.sort().join() !== needed.sort().join()) return player.refuse()
      if (!charge(player, price)) return
      item.cultureAttr = [{ type: 1, value: stars + 1 }]
      trade(player, used, () => bag.changed(player, item))
      player.send('Bag.MsgUpStarRsp', { result: true, item })
    },
  },
}
