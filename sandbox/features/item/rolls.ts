import type { Bag, BaseType } from '../../../src/protocol'
import { type Player, state } from '../../player'

/** The last roll of each piece of gear and each pet, until it is kept. */
const rollsOf = state(() => new Map<number, Bag.MsgPracticeRsp>())

export function tellRoll(player: Player, roll: Bag.MsgPracticeRsp): void {
  takeRoll(player, roll.uid)
  rollsOf(player).set(roll.uid, roll)
  player.send('Bag.MsgPracticeRsp', roll)
}

/** Nobody can keep it any more. */
export function takeRoll(player: Player, uid: number): BaseType.EquipData[] | undefined {
  const roll = rollsOf(player).get(uid)
  rollsOf(player).delete(uid)
  return roll?.newList
}

/** It was paid for, and may have been lost with the line. */
export function joined(player: Player): void {
  const last = [...rollsOf(player).values()].at(-1)
  if (last) player.send('Bag.MsgPracticeRsp', last)
}
