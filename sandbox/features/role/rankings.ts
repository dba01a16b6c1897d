/*
 * Ranks by level and by power, reading a stranger's value from the stranger's own data.
 */
import type { Rankings } from '../rank/ranks'
import { roleOf } from './role'

export const rankings: Rankings = {
  10: { merit: (player) => [roleOf(player).lv], stranger: ({ lv }) => [lv] },
  124: { merit: (player) => [roleOf(player).power], stranger: ({ power }) => [power] },
}
