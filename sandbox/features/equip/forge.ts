import type { BaseType } from '../../../src/protocol'
import { dice } from '../../dice'
import type { Handlers } from '../../game'
import { type Player, state } from '../../player'
import { DIAMONDS, rewards } from '../../rewards'
import { tables, words } from '../../tables'
import { bags, itemsOf } from '../item/bag'
import { type Counts, countOf, useCount } from '../item/counts'
import { charge, give } from '../item/goods'
import { roleOf } from '../role/role'
import { addPiece, firstLines, pieceOf, QUENCHING_OIL, SETS, SLOTS, SUNSTEEL } from './pieces'

const RENEWALS = 1
const RENEWAL_PRICE = 20
/** So many pieces in the fire leave a new one. */
const FOR_A_PIECE = 3

export const counts: Counts = {
  [RENEWALS]: {
    name: words('免费刷新', 'free refreshes', '무료 새로고침'),
    daily: 2,
    prices: [RENEWAL_PRICE],
    buyable: 0,
  },
}

const forgeOf = state((): { points: number; offer: number } => ({ points: 0, offer: SETS.ranger.id + 1 }))

export function veteran(player: Player) {
  Object.assign(forgeOf(player), { points: 1500, offer: SETS.starlit.id + 5 })
}

export function sendForge(player: Player, makelist: BaseType.BagData[] = [], makeup = false) {
  const { points, offer } = forgeOf(player)
  const list = [{ id: offer, count: 1, equipdata: firstLines(offer) }]
  player.send('Equip.MsgMakeEquipRsp', { smeltNum: points, list, makeup, makelist })
}

/** Any piece of the best set that is at most so many levels ahead of the trainer. */
function somePiece(player: Player, ahead: number, but?: number): number {
  const { id } = Object.values(SETS).findLast(({ lv }) => lv <= roleOf(player).lv + ahead)!
  return dice.pick(SLOTS.map((_, at) => id + at + 1).filter((piece) => piece !== but))
}

function renew(player: Player) {
  forgeOf(player).offer = somePiece(player, dice.pick([0, 20]), forgeOf(player).offer)
}

export const messages: Handlers = {
  'Equip.MsgEquipSmeltReq'(player, { list }) {
    const pieces = itemsOf(player).filter(({ id, uid, enter }) => list.includes(uid) && pieceOf(id) && !enter)
    if (!pieces.length || pieces.length < list.length) return player.refuse()
    const gains: BaseType.BagData[] = []
    const leave = (id: number, count: number) => {
      give(player, id, count)
      if (count) gains.push({ id, count, equipdata: [], cultureAttr: [] })
    }
    bags.mapBag.together(player, () => {
      for (const piece of pieces) {
        bags.mapBag.take(player, piece)
        forgeOf(player).points += tables.equipment[piece.id]!.smeltfales!
      }
      for (let left = pieces.length; left >= FOR_A_PIECE; left -= FOR_A_PIECE)
        gains.push(addPiece(player, somePiece(player, 0)))
      leave(SUNSTEEL, pieces.filter(({ id }) => pieceOf(id)!.quality >= SETS.starlit.quality).length)
      leave(QUENCHING_OIL, pieces.length)
    })
    sendForge(player, gains)
  },

  'Equip.MsgMakeEquipReq'(player, { makeup }) {
    const forge = forgeOf(player)
    if (!makeup) {
      const free = countOf(player, RENEWALS).today > 0
      if (!(free ? useCount(player, RENEWALS) : charge(player, rewards([DIAMONDS, RENEWAL_PRICE])))) return
      renew(player)
      return sendForge(player)
    }
    const { smeltfales = 0, lv } = tables.equipment[forge.offer]!
    const price = Math.floor((smeltfales * lv) / 4)
    if (forge.points < price) return player.refuse()
    forge.points -= price
    const built = addPiece(player, forge.offer)
    renew(player)
    sendForge(player, [built], true)
  },
}
