import { Growth, growthOf } from '../../../src/rules/growth'
import type { Handlers } from '../../game'
import { tables } from '../../tables'
import type { Creature } from '../elves/creature'
import { creatureOf } from '../elves/roster'
import { bags, type Entry } from '../item/bag'
import { charge, type Goods, give, singlyIn } from '../item/goods'
import { linesAt, rollStoneLine, SOCKETS } from './stone_kinds'
import { washing } from './washing'
import { decompose, lockGear, pushGear, putOn, sparesOf, takeOff, useUp, wornBy } from './wearing'

const STONES = 4
/** So many equal stones make one of the next level. */
const GROUP = 4

const bag = bags.stoneBag
const isStone = (id: number) => id in tables.pstone
const rowOf = ({ id }: { id: number }) => tables.pstone[id]!

export const goods: Goods = {
  powerStone: singlyIn(bag, isStone, (id) => {
    const row = rowOf({ id })
    return { equipdata: Array.from({ length: linesAt(row.lv) }, (_, at) => rollStoneLine(row, at)) }
  }),
}

function canWear(creature: Creature, stone: Entry, key: number): boolean {
  const [type, least] = SOCKETS[key - 1] ?? [0, Infinity]
  return (
    growthOf(creature, type).value >= least && growthOf(creature, Growth.LEVEL).value >= rowOf(stone).cardlv
  )
}

export const messages: Handlers = {
  ...washing({
    bagType: STONES,
    bag,
    is: isStone,
    prices: (stone) => ({ item: rowOf(stone).bathitem, money: rowOf(stone).bathgold }),
    roll: (stone, at) => rollStoneLine(rowOf(stone), at),
  }),

  'Card.MsgCardAddPowerReq'(player, { uid, euid, ...place }) {
    const stone = bag.find(player, euid)
    const creature = creatureOf(player, uid)
    if (!stone || !creature) return player.refuse()
    const worn = wornBy(player, bag, uid)
    const taken = worn.some(({ key }) => key === place.key)
    if (worn.includes(stone)) takeOff(stone)
    else if (stone.enter || taken || !canWear(creature, stone, place.key)) return player.refuse()
    else putOn(stone, creature, place)
    pushGear(player, bag, [stone])
  },

  'Bag.MsgLockReq': {
    when: ({ bagType }) => bagType === STONES,
    answer: (player, message) => lockGear(player, bag, message),
  },

  'Bag.MsgComposeReq': {
    when: ({ type }) => type === STONES,
    answer(player, { uidList, count = 1 }) {
      const id = bag.find(player, uidList[0] ?? 0)?.id ?? 0
      const stones = sparesOf(player, bag, uidList, (stone) => stone.id === id)
      if (stones.length !== GROUP * count || !isStone(id) || !isStone(id + 1)) return player.refuse()
      if (!charge(player, rowOf({ id }).cost, count)) return
      useUp(player, bag, stones, () => give(player, id + 1, count))
      player.send('Bag.MsgRewardUpdate', { list: [{ id: id + 1, count }] })
      player.send('Bag.MsgComposeRsp', { result: true })
    },
  },

  'Bag.MsgSellReq': {
    when: ({ type }) => type === STONES,
    answer: (player, { uidList }) =>
      decompose(
        player,
        bag,
        sparesOf(player, bag, uidList, ({ id }) => isStone(id)),
      ),
  },
}
