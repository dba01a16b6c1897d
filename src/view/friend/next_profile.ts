import { perLogin } from '../../lib/per_login'

/** Who asks for another player's record says here what becomes of the answer. */
export const nextProfile = perLogin(() => ({
  /** The profile offers no duel. */
  duel: false,
  /** No profile opens. */
  HideRoleUI: false,
}))
