/** Turns the share of time that has passed, 0 to 1, into the share of the way. */
export type Easing = (share: number) => number

export const linear: Easing = (share) => share

/** Slow at first: the share to the given power. */
export const easeIn =
  (power = 2): Easing =>
  (share) =>
    share ** power

/** Slow at the end. */
export const easeOut =
  (power = 2): Easing =>
  (share) =>
    1 - (1 - share) ** power

/** Slow at both ends. */
export const easeInOut =
  (power = 2): Easing =>
  (share) =>
    share < 0.5 ? (2 * share) ** power / 2 : 1 - (2 - 2 * share) ** power / 2

export const sineOut: Easing = (share) => Math.sin((share * Math.PI) / 2)
