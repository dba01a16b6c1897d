/** The first number of a condition of a trainer's degree. */
export const Demand = { level: 1, stage: 2, gym: 3, gear: 4, species: 5 } as const

/** What a trainer has to show. */
export interface Standing {
  level: number
  stages: number
  /** Ids of the gyms that are cleared. */
  gyms: readonly number[]
  /** The rows of the worn pieces. */
  gear: readonly { quality: number; lv: number }[]
  /** The quality of each species among the creatures. */
  species: readonly number[]
}

/** Qualities and levels of gear count only when they are exactly those asked for. Nobody meets an unknown kind. */
export function meets([kind, amount = 0, quality, lv]: readonly number[], has: Standing): boolean {
  switch (kind) {
    case Demand.level:
      return has.level >= amount
    case Demand.stage:
      return has.stages >= amount
    case Demand.gym:
      return has.gyms.includes(amount)
    case Demand.gear:
      return has.gear.filter((piece) => piece.quality === quality && piece.lv === lv).length >= amount
    case Demand.species:
      return has.species.filter((each) => each === quality).length >= amount
    default:
      return false
  }
}
