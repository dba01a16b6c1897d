/** An effect in a battle. */
export interface SkillShowRow {
  /** A row of `animpath`. */
  animpath: number
  /** Milliseconds until the skill goes on, or that a projectile flies. */
  time?: number
  /** Milliseconds until the target flinches. */
  hitdelay?: number
  /** How fast it plays, in parts of ten thousand. */
  speed?: number
  /** From the place where it is played: x, y. */
  deviation?: number[]
  /** In percent. */
  scale?: number
  /** Degrees, counter-clockwise, by which a projectile is turned besides. */
  flyangle?: number
}
