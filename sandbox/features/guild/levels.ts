/*
 * Turns a guild's total contribution into a level from 1 to 10 and sets the member limit and
 * emblem of each.
 */
import { rows } from '../../rewards'
import type { Tables } from '../../tables'

const TOP = 10
const EMBLEMS = 7

/** The contribution at which a level ends. */
export const endOf = (lv: number) => 100 * lv * (lv + 1)
export const roomAt = (lv: number) => 8 + 2 * lv

/**
 * A total equal to the end of a level already counts as the next: 199 is level 1, 200 is level 2
 * and 600 is level 3. The top level has no end.
 */
export function levelAt(contribution: number): number {
  let lv = 1
  while (lv < TOP && contribution >= endOf(lv)) lv += 1
  return lv
}

export const tables: Tables = {
  alliancelevelup: rows(TOP, (lv) => ({
    limit: roomAt(lv),
    icon: String(Math.min(lv, EMBLEMS)),
    consumeAllianceExp: endOf(lv),
  })),
}
