/*
 * Builds the table of six assist slots and keeps teams within the slots a player has opened. Each
 * gym passed opens one more slot.
 */
import type { Help } from '../../../src/tables/rows/spiritHelp'
import { rows } from '../../rewards'
import { type Tables, words } from '../../tables'
import { gymsPassed } from '../gym/gym'
import type { TeamRules } from './members'
import { TeamType } from './teams'

/** What each kind of condition asks on a slot, and adds; the first is the base. */
const CONDITIONS = (slot: number): [threshold: number, rate: number][] => [
  [0, 500],
  [15 + 5 * slot, 300],
  [slot > 2 ? 5 : 4, 400],
  [1 + Math.ceil(slot / 2), 400],
  [slot > 4 ? 2 : 1, 500],
  [45 + 3 * slot, 400],
]

/**
 * The rates don't depend on the slot, so each slot's attribute adds up to 500 + 300 + 400 + 400 +
 * 500 + 400 = 2500. The thresholds do: slot 1 asks 20, 4, 2, 1 and 48 after the base.
 */
export const tables: Tables = {
  spiritHelp: rows(6, (slot) => ({
    name: words(`助战位${slot}`, `Slot ${slot}`, `지원 칸 ${slot}`),
    open: words(
      `通过${slot}个道馆开启`,
      slot > 1 ? `Beat ${slot} gyms to unlock` : 'Beat a gym to unlock',
      `도장 ${slot}곳 클리어 시 개방`,
    ),
    attribute: [[slot, CONDITIONS(slot).reduce((sum, [, rate]) => sum + rate, 0), 1]],
    condition: CONDITIONS(slot).map(([threshold, rate], kind): Help => [kind, threshold, slot, rate, 1]),
  })),
}

export const teamRules: TeamRules = {
  [TeamType.assist](player, members) {
    // With two gyms passed, the first two members may be filled and the rest must be empty.
    const open = !members.slice(gymsPassed(player)).some(Boolean)
    if (!open) player.refuse()
    return open
  },
}
