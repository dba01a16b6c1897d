import type { Handlers } from '../../game'
import { type Player, state } from '../../player'
import { tables } from '../../tables'
import { give, itemsOf } from '../item/bag'
import { roleOf } from '../role/role'

const SLOTS = [1, 2, 3, 4, 5, 6]
const COINS = 2
const STONES = 6022

/** What the trainer wears, by slot, and how far each slot is strengthened. */
const gearOf = state(() => SLOTS.map((type) => ({ type, uid: 0, value: 0 })))

const slotOf = (id: number) => tables.equipment[id]?.type

export function sendGear(player: Player) {
  const gear = gearOf(player)
  const list = itemsOf(player).filter(({ uid }) => gear.some((slot) => slot.uid === uid))
  player.send('Equip.MsgEquipInfoRsp', { list })
  player.send('Equip.MsgStrengEquipRsp', { list: gear.map(({ type, value }) => ({ type, value })) })
}

/** One step for a slot, if the trainer can pay for it. */
function strengthen(player: Player, slot: ReturnType<typeof gearOf>[number]) {
  const { cost = [], costcount = 0 } = tables.equipmentlv[slot.value] ?? {}
  const coins = Number(cost[0]?.value.split(':')[1])
  const stones = itemsOf(player).find(({ id }) => id === STONES)?.count ?? 0
  const { lv, coin } = roleOf(player)
  if (slot.value >= lv || !(coins <= coin) || costcount > stones) return
  give(player, COINS, -coins)
  give(player, STONES, -costcount)
  slot.value += 1
}

export const messages: Handlers = {
  'Equip.MsgRequestEquipReq'(player, { list }) {
    for (const { uid = 0, id } of itemsOf(player).filter((item) => list.includes(item.uid ?? 0))) {
      const slot = gearOf(player).find(({ type }) => type === slotOf(id))
      if (slot) slot.uid = uid
    }
    sendGear(player)
  },
  'Equip.MsgStrengEquipLvReq'(player, { list }) {
    for (const slot of gearOf(player)) if (list.includes(slot.uid)) strengthen(player, slot)
    sendGear(player)
  },
}
