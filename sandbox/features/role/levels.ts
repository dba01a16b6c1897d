/*
 * Defines the hundred levels and banks experience as an item whose balance is the trainer's
 * progress within the current level.
 */
import { onAll, rows } from '../../rewards'
import { tables as all, type Tables } from '../../tables'
import type { Goods } from '../item/goods'
import { changeRole, roleOf } from './role'

export const EXPERIENCE = 3

export const tables: Tables = {
  protagonist: rows(100, (lv) => ({ exp: lv === 100 ? 0 : 50 * lv * lv, property: onAll(lv) })),
}

/** The trainer's experience turns into levels, as far as there are any. */
export const goods: Goods = {
  experience: {
    is: (id) => id === EXPERIENCE,
    held: (player) => roleOf(player).exp,
    give(player, _id, count) {
      let { lv, exp } = roleOf(player)
      const needed = () => all.protagonist[lv]?.exp || Infinity
      // From level 1 with nothing, 300 pays 50 and 200 and ends at level 3 with 50; the last row's
      // 0 becomes Infinity and stops the climb.
      for (exp += count; exp >= needed(); lv++) exp -= needed()
      changeRole(player, lv === roleOf(player).lv ? { exp } : { lv, exp })
    },
  },
}
