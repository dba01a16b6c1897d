import { qualityOf } from '../../mgrs/code_base/assist'
import { creatureOf, Growth, growthOf } from '../../mgrs/code_base/creatures'
import { SLOTS } from '../../mgrs/code_base/teams'
import { zqx } from '../../zqx'
import type { Creature } from './assist_team'

export const levelOf = (creature: Creature) => growthOf(creature, Growth.LEVEL).value

/** The player's creatures that fit: by `first`, then by the other of the two, then by species, the highest first. */
export function candidates(first: 'level' | 'quality', fits: (creature: Creature) => boolean): Creature[] {
  const [major, minor] = first === 'level' ? [levelOf, qualityOf] : [qualityOf, levelOf]
  return (zqx.NewStore.getData('bagInfo').cardBag ?? [])
    .filter(fits)
    .sort((a, b) => major(b) - major(a) || minor(b) - minor(a) || b.id - a.id)
}

/** A team's members without its gaps. */
export const uidsOf = (members: readonly ({ uid: number } | undefined)[] = []) =>
  members.flatMap((member) => member?.uid ?? [])

/** One of the list is of the creature's family. */
export function hasKin(list: readonly number[], { id }: Creature): boolean {
  const { getSameElvesFunc } = zqx.DataMgr.getDataInst('Spirit')
  return list.some((uid) => getSameElvesFunc(id, creatureOf(uid)?.id ?? 0))
}

/** A newcomer takes the place of the one on the slot, or else goes to the end; a full list has no end. */
export function deployed(list: readonly number[], uid: number, slot: number): readonly number[] {
  if (list[slot] !== undefined) return list.with(slot, uid)
  return list.length < SLOTS.length ? [...list, uid] : list
}
