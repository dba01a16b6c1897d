import type { BattleTag } from '../../../src/protocol'

export type TagName = keyof typeof BattleTag

/** What each deed needs to know. A `share` is in percent. */
export interface Deeds {
  /** A further blow that cannot miss. */
  strike: { power: number; tag?: TagName }
  /** Takes a share of the greatest HP. */
  wound: { share: number; tag?: TagName }
  /** Gives a share of the greatest HP. */
  heal: { share: number; tag?: TagName }
  /** Gives a share of the damage just dealt. */
  leech: { share: number }
  shield: { share: number }
  sp: { amount: number; tag?: TagName }
  rage: { amount: number }
  buff: { id: number; rounds: number; value?: number[] }
  /** Ends the bad buffs. */
  cleanse: object
  /** Lets all buffs last longer. */
  prolong: { rounds: number }
  weather: { id: number }
  /** Another turn, at once. */
  again: object
  /** More uses of every skill. */
  uses: { count: number }
  learn: { skill: number }
  /** Takes the next form of its line. */
  grow: object
  /** Takes the elements of the other. */
  mirror: object
}

/** What a skill, a trait or a buff does beyond a plain blow. */
export type Extra<Does extends keyof Deeds = keyof Deeds> = {
  [Name in Does]: Deeds[Name] & {
    does: Name
    /** Whom it reaches: the other one unless set, who does it, or one who stands beside the other. */
    on?: 'self' | 'beside'
    /** In percent; always unless set. */
    chance?: number
  }
}[Does]

export const Buff = { burn: 1, curse: 2, numb: 4, stats: 7, sleep: 20, taunt: 26, wilt: 27 } as const

/** The stats that a buff can change, by their rows in the table `attribute`. */
export const Stat = { attack: 2, magic: 3, defence: 4, ward: 5, speed: 6 } as const

/** A buff that changes stats by so many percent. */
export const stats = (rounds: number, percent: number, ...names: (keyof typeof Stat)[]): Extra<'buff'> => ({
  does: 'buff',
  id: Buff.stats,
  rounds,
  value: names.flatMap((name) => [Stat[name], percent]),
})

export const buff = (name: keyof typeof Buff, rounds: number, chance = 100): Extra<'buff'> => ({
  does: 'buff',
  id: Buff[name],
  rounds,
  chance,
})

/** Buffs that cost their bearer its turns. */
export const HOLDS: readonly number[] = [Buff.numb, Buff.sleep]

/** What a buff does to its bearer after each of its turns. */
export const TICKS: Record<number, Extra> = {
  [Buff.burn]: { does: 'wound', share: 5 },
  [Buff.curse]: { does: 'wound', share: 8, tag: 'Curse' },
}
