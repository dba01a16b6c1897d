import type { Handlers } from '../../game'
import { type Player, state } from '../../player'
import { amountsOf, rewards } from '../../rewards'
import { tables } from '../../tables'
import type { StatSources } from '../elves/stats'
import { itemsOf } from '../item/bag'
import { charge, held } from '../item/goods'
import { roleOf } from '../role/role'

const SLOTS = [1, 2, 3, 4, 5, 6]
const STONES = 6022

/** What the trainer wears, by slot, and how far each slot is strengthened. */
const gearOf = state(() => SLOTS.map((type) => ({ type, uid: 0, value: 0 })))

const slotOf = (id: number) => tables.equipment[id]?.type

const wornOf = (player: Player) => ({
  list: itemsOf(player).filter(({ uid }) => gearOf(player).some((slot) => slot.uid === uid)),
})
const strengthOf = (player: Player) => ({ list: gearOf(player).map(({ type, value }) => ({ type, value })) })

export const statSources: StatSources = { equipData: wornOf, equipStrengData: strengthOf }

export function sendGear(player: Player) {
  player.send('Equip.MsgEquipInfoRsp', wornOf(player))
  player.send('Equip.MsgStrengEquipRsp', strengthOf(player))
}

/** One step for a slot, if the trainer can pay for it. */
function strengthen(player: Player, slot: ReturnType<typeof gearOf>[number]) {
  const step = tables.equipmentlv[slot.value]
  if (!step?.cost || slot.value >= roleOf(player).lv) return
  const price = [...step.cost, ...rewards([STONES, step.costcount ?? 0])]
  // One request names many slots; those for which nothing is left are passed over.
  if (amountsOf(price).some(({ id, count }) => held(player, id) < count) || !charge(player, price)) return
  slot.value += 1
}

export const messages: Handlers = {
  'Equip.MsgRequestEquipReq'(player, { list }) {
    for (const { uid, id } of itemsOf(player).filter((item) => list.includes(item.uid))) {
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
