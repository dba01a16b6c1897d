import { offered } from '../../feature'
import { type Said, type Tables, words } from '../../tables'

/** The tabs of the hub. */
export const [DAILY, CHALLENGE, LIMITED] = [1, 2, 3]

/** A card of the adventure hub. */
export interface Mode {
  tab: number
  /** Its row of `buttonsort` gives the way and the level. */
  button: number
  name: Said
  /** "All day" unless set. */
  time?: Said
  /** One short line. */
  line: Said
  rules: Said
  /** As `art/painters/mode.ts` reads it. */
  picture: string
  /** The count group that it shows, or without a group the day's most. */
  count?: number
  max?: number
  /** Who leads into it. */
  npc?: number
}

/** By their rows of `adventure`, which is their order: what unlocks first comes first. */
export type Modes = Record<number, Mode>

declare module '../../feature' {
  interface Offers {
    modes: Modes
  }
}

const FIRST_RULES = 1_410_100
const ALL_DAY: Said = ['全天开放', 'All day', '종일 개방']

export function derivedTables(): Tables {
  const made: Required<Pick<Tables, 'adventure' | 'i18n'>> = { adventure: {}, i18n: {} }
  for (const [key, mode] of Object.entries(offered('modes'))) {
    const id = Number(key)
    made.adventure[id] = {
      type: mode.tab,
      buttonsortID: mode.button,
      name: words(...mode.name),
      time: words(...(mode.time ?? ALL_DAY)),
      reward: words(...mode.line),
      ruletitle: words(...mode.name),
      rule: FIRST_RULES + id,
      icon: mode.picture,
      npcID: mode.npc,
      globalcount: mode.count,
      max: mode.max ?? offered('counts')[mode.count ?? 0]?.daily,
    }
    made.i18n[FIRST_RULES + id] = { value: words(...mode.rules) }
  }
  return made
}
