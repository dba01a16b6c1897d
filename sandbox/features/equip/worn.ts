import type { Handlers } from '../../game'
import { type Player, state } from '../../player'
import { rewards } from '../../rewards'
import { tables } from '../../tables'
import type { StatSources } from '../elves/stats'
import { bags, type Entry, itemsOf } from '../item/bag'
import { charge, giveAll } from '../item/goods'
import { takeRoll } from '../item/rolls'
import { addPiece, pieceOf, QUENCHING_OIL, SETS, SLOTS, SUNSTEEL } from './pieces'

const ADVANCED = { type: 6, value: 1 }

/** How far each slot is strengthened. */
export const slotsOf = state(() => SLOTS.map((_, at) => ({ type: at + 1, value: 0 })))

export const wornBy = (player: Player) => itemsOf(player).filter(({ id, enter }) => enter && pieceOf(id))

export const statSources: StatSources = {
  equipData: (player) => ({ list: wornBy(player) }),
  equipStrengData: (player) => ({ list: slotsOf(player) }),
}

export const sendWorn = (player: Player) => player.send('Equip.MsgEquipInfoRsp', { list: wornBy(player) })

/** Only at the login and after a strengthening, which the client celebrates. */
export const sendSlots = (player: Player) => player.send('Equip.MsgStrengEquipRsp', { list: slotsOf(player) })

function wear(player: Player, entry: Entry) {
  const former = wornBy(player).find(({ id }) => pieceOf(id)?.type === pieceOf(entry.id)?.type)
  if (former === entry) return
  for (const piece of former ? [former, entry] : [entry]) {
    piece.enter = piece === entry
    bags.mapBag.changed(player, piece)
  }
}

export function veteran(player: Player) {
  const { patched, ranger, daybreak, ember } = SETS
  for (const id of [daybreak.id + 1, ...[2, 3, 4, 5, 6].map((slot) => ranger.id + slot)])
    wear(player, addPiece(player, id))
  for (const [at, level] of [20, 15, 12, 12, 15, 14].entries()) slotsOf(player)[at]!.value = level
  for (const id of [patched.id + 4, 8102, 8103, 8204, 8301, 8302, ember.id + 2]) addPiece(player, id)
  giveAll(player, rewards([daybreak.id + 1, 1], [QUENCHING_OIL, 30], [SUNSTEEL, 8]))
}

export const messages: Handlers = {
  'Equip.MsgRequestEquipReq'(player, { list }) {
    const pieces = itemsOf(player).filter(({ id, uid }) => list.includes(uid) && pieceOf(id))
    if (!pieces.length) return player.refuse()
    bags.mapBag.together(player, () => {
      for (const piece of pieces) wear(player, piece)
    })
    sendWorn(player)
  },

  'Equip.MsgEquipRankReq'(player, { uid }) {
    const item = wornBy(player).find((piece) => piece.uid === uid)
    const cost = item && tables.equipAdvanced[item.id]?.cost
    if (!cost || item.cultureAttr.length > 0) return player.refuse()
    if (!charge(player, cost)) return
    takeRoll(player, item.uid)
    item.cultureAttr = [{ ...ADVANCED }]
    for (const line of item.equipdata) line.value = line.value! + Math.trunc(line.value! / 5)
    bags.mapBag.changed(player, item)
    player.send('Equip.MsgEquipRankRsp', { item })
  },
}
