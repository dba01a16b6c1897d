import { daily, type Player, state } from '../../player'
import { refusal } from '../../refusals'
import { giveAll, type Reward, reward } from './goods'

export const NOT_REACHED = 0
export const READY = 1
export const TAKEN = 2

const TOO_EARLY = refusal('还没有达到领取条件', 'You haven’t earned this yet', '아직 받을 수 없습니다')
const HAD_IT = refusal('已经领取过了', 'You’ve already claimed this', '이미 받은 보상입니다')

interface Rules {
  reached(player: Player, key: number): boolean
  /** Nothing for a key that does not exist. */
  reward(key: number, player: Player): Reward | undefined
  /** Can be claimed again each day. */
  daily?: boolean
  /** The client shows the reward by itself. */
  silent?: boolean
}

/** Rewards that each player can claim once, by a key such as a row's id or a box's place. */
export function claims(rules: Rules) {
  const takenOf = (rules.daily ? daily : state)(() => new Set<number>())

  function status(player: Player, key: number) {
    if (takenOf(player).has(key)) return TAKEN
    return rules.reached(player, key) ? READY : NOT_REACHED
  }

  /** Gives the reward, or refuses the player. */
  function claim(player: Player, key: number): boolean {
    const what = rules.reward(key, player)
    if (what === undefined || status(player, key) !== READY) {
      player.refuse(takenOf(player).has(key) ? HAD_IT : TOO_EARLY)
      return false
    }
    takenOf(player).add(key)
    if (rules.silent) giveAll(player, what)
    else reward(player, what)
    return true
  }

  return { status, claim, takenOf }
}

export type Claims = ReturnType<typeof claims>
