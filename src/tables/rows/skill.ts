import type { TextColumn } from '../columns'

export interface SkillRow extends TextColumn<'name' | 'des'> {
  id: number
  icon?: string
  /** Its element. */
  attribute?: number
  /** 0 ordinary, 1 awakening, 2 giant. */
  skilltype: number
  /** Its kind, 1 to 6: physical, special, guard, heal, boost, hex. */
  atktype: number
  /** Its range, 1 to 4: itself, one, a row, all. */
  type: number
  /** How many it reaches: in a battle, and as the giant skills' cards tell it. */
  targetnum: number
  num?: number
  /** 1 aims at the opponents, 2 at the own side. */
  friend: number
  /** 1 never at its user, 2 only at its user. */
  incude?: number
  power: number
  sp: number
  /** It is listed without a lock or a tick. */
  nosp?: number
  /** Where its user goes: 1 up to the target, 2 nowhere, else to the middle. */
  action: number
  /** The wind-up: 1 a step back, 2 swells for a moment, 3 and 4 grows. */
  act: number
  /** Rows of `skillshow` for its four phases: cast, projectile, field effect, hit. */
  effect1?: number
  effect2?: number
  effect3?: number
  effect4?: number
  /** The projectile goes from target to target. */
  isshoot?: number
  shake?: number
  /** The phase, then in seconds: delay, fading in, holding, fading out. */
  dark?: number[]
  /** The phase, a delay in seconds, and the number of flashes. */
  light?: number[]
  /** Rows of `sound`; the first is played. */
  music?: number[]
}
