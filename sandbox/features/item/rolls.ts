import type { Bag, BaseType } from '../../../src/protocol'
import { type Player, state } from '../../player'

/** The last roll of a piece of gear or a pet, until it is kept. */
const rollOf = state((): { last?: Bag.MsgPracticeRsp | undefined } => ({}))

export function tellRoll(player: Player, roll: Bag.MsgPracticeRsp): void {
  rollOf(player).last = roll
  player.send('Bag.MsgPracticeRsp', roll)
}

/** Nobody can keep it any more. */
export function takeRoll(player: Player, uid: number): BaseType.EquipData[] | undefined {
  const { last } = rollOf(player)
  if (last?.uid !== uid) return undefined
  rollOf(player).last = undefined
  return last.newList
}

/** It was paid for, and may have been lost with the line. */
export function joined(player: Player): void {
  const { last } = rollOf(player)
  if (last) player.send('Bag.MsgPracticeRsp', last)
}
