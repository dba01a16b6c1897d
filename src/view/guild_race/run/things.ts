/** What a thing on the track does to the runner who meets it. */
export interface Thing {
  health?: number
  mana?: number
  /** 0 an ordinary box, 1 a premium one. */
  box?: number
  currency?: number
  bursts?: boolean
  /** It is still there afterwards. */
  stays?: boolean
  /** It is shown by an animation, not a picture. */
  moves?: boolean
}

/** By their types. */
export const THINGS: Readonly<Record<number, Thing>> = {
  10001: { mana: 1 },
  10002: { mana: 2 },
  20001: { health: 1 },
  20002: { health: 2 },
  30001: { box: 0 },
  30002: { box: 1 },
  40001: { currency: 2, moves: true },
  40002: { currency: 1, moves: true },
  50001: { health: -1, stays: true },
  50002: { health: -1, stays: true },
  50003: { health: -1, bursts: true },
  50004: { health: -2, stays: true, moves: true },
  50005: { health: -2, stays: true, moves: true },
}
