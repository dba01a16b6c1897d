import { perLogin } from '../../../lib/per_login'

/** Choices that hold for every creature, also after the screen was closed. */
export const remembered = perLogin(() => ({
  /** The effort stone that was tapped last, 0 for none. */
  effortStoneId: 0,
  /** The attributes that a reroll of individual values leaves alone. */
  individual: new Set<number>(),
}))
