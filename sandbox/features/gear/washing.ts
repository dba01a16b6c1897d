import type { BaseType } from '../../../src/protocol'
import type { Handlers } from '../../game'
import type { Player } from '../../player'
import type { RewardList } from '../../rewards'
import type { Bag, Entry } from '../item/bag'
import { charge } from '../item/goods'
import { takeRoll, tellRoll } from '../item/rolls'
import { pushGear } from './wearing'

interface Washable {
  bagType: number
  bag: Bag
  is(id: number): boolean
  /** By the number of locked lines. */
  prices(piece: Entry): { item: RewardList[]; money: RewardList[] }
  roll(piece: Entry, at: number): BaseType.EquipData
}

/** The two requests of a wash, for one kind of gear. */
export function washing({ bagType, bag, is, prices, roll }: Washable): Handlers {
  const when = (message: { bagType: number; uid: number }, player: Player) =>
    message.bagType === bagType && is(bag.find(player, message.uid)?.id ?? 0)
  return {
    'Bag.MsgPracticeReq': {
      when,
      answer(player, { uid, lock, useItem }) {
        const piece = bag.find(player, uid)!
        const oldList = piece.equipdata
        const locked = oldList.filter((_, at) => lock.includes(at + 1))
        const price = prices(piece)[useItem ? 'item' : 'money'][locked.length]
        if (!price || locked.length === oldList.length) return player.refuse()
        if (!charge(player, price)) return
        const newList = oldList.map((line, at) => (locked.includes(line) ? line : roll(piece, at)))
        tellRoll(player, { bagType, uid, oldList, newList })
      },
    },
    'Bag.MsgPracticeSaveReq': {
      when,
      answer(player, { uid, save }) {
        const piece = bag.find(player, uid)!
        const rolled = takeRoll(player, uid)
        if (!rolled) return player.refuse()
        if (!save) return
        piece.equipdata = rolled
        pushGear(player, bag, [piece])
      },
    },
  }
}
