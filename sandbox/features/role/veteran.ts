import { tellFeatures } from '../../feature'
import type { Player } from '../../player'
import { veteranCreatures } from '../elves/supplies'
import { passStages } from '../stages/stages'
import { changeRole, createRole, roleOf } from './role'

declare module '../../feature' {
  interface Moments {
    /** Adds what a trainer who has come far has of this feature; level, creatures and stages are there. */
    veteran(player: Player): void
    /** Takes what waits, without its reward: what is left is today's. */
    caughtUp(player: Player): void
  }
}

/** Makes a trainer who has come far. */
export function makeVeteran(player: Player, name: string, { caughtUp = false } = {}) {
  if (roleOf(player).roleId > 0) return
  createRole(player, name, 2)
  changeRole(player, { lv: 42, exp: 31_750, vip: 5, viplv: 5, trainerlv: 2, lastfield: 10001 })
  veteranCreatures(player)
  passStages(player, 60)
  tellFeatures('veteran', player)
  if (caughtUp) tellFeatures('caughtUp', player)
  // Or the power that follows from all this would come as news after the login.
  tellFeatures('settled', player)
}
