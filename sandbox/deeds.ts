import type { Messages } from '../src/protocol'
import { dayStart } from './clock'
import { type Player, state } from './player'

/** What is counted for every player, day by day. A feature adds its own names by merging. */
export interface Deeds {
  /** Money paid, and the diamonds that it bought. */
  paid: true
  recharged: true
  /** Diamonds spent. */
  spent: true
}

/** Counted too: each request that was not refused, by its name, and each use of a count group. */
export type Deed = keyof Deeds | keyof Messages | `count ${number}`

/** How far a player has come: a deed that is added up, or any other answer. */
export type Progress = Deed | ((player: Player) => number)

const deedsOf = state(() => new Map<Deed, Map<number, number>>())

export function did(player: Player, deed: Deed, amount = 1, day = dayStart()) {
  const days = deedsOf(player).get(deed) ?? new Map<number, number>()
  days.set(day, (days.get(day) ?? 0) + amount)
  deedsOf(player).set(deed, days)
}

/** The sum of a deed from one midnight up to another. */
export function total(player: Player, deed: Deed, from = 0, to = Infinity): number {
  let sum = 0
  for (const [day, amount] of deedsOf(player).get(deed) ?? []) if (day >= from && day < to) sum += amount
  return sum
}

export const measure = (player: Player, progress: Progress, from?: number, to?: number) =>
  typeof progress === 'function' ? progress(player) : total(player, progress, from, to)
