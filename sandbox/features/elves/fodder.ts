import type { Player } from '../../player'
import { refusal } from '../../refusals'
import { type RewardList, rewards } from '../../rewards'
import type { Creature } from './creature'
import { creatureOf } from './roster'
import { card } from './species'
import { STAND_INS } from './step_goods'

export const NOT_READY = refusal('条件不足', 'It isn’t ready for that yet', '아직 조건이 부족합니다')
const LOCKED = refusal('材料中有已锁定的精灵', 'One of those creatures is locked', '잠긴 정령이 있습니다')

/** The creatures that a step is to use up; nothing, and a refusal, unless all are idle and fit. */
export function fodderFor(
  player: Player,
  creature: Creature,
  uids: readonly number[],
  fits: (other: Creature) => boolean,
): Creature[] | undefined {
  const fodder = [...new Set(uids)]
    .flatMap((uid) => creatureOf(player, uid) ?? [])
    .filter((other) => other !== creature && !other.enter && fits(other))
  if (fodder.length < uids.length) player.refuse()
  else if (fodder.some(({ lock }) => lock)) player.refuse(LOCKED)
  else return fodder
  return undefined
}

/** So many copies of a creature: those that were named, and for the rest stand-ins as a price. */
export function copiesFor(player: Player, creature: Creature, uids: readonly number[], needed: number) {
  const gone = fodderFor(player, creature, uids, ({ id }) => id === creature.id)
  if (!gone) return undefined
  const missing = needed - gone.length
  const standIn = STAND_INS[card[creature.id]!.quality - 1]
  if (missing < 0 || (missing > 0 && !standIn)) return void player.refuse()
  const standIns: RewardList = missing && standIn ? rewards([standIn, missing]) : []
  return { gone, standIns }
}
