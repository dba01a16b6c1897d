import type { Friend } from '../../protocol'
import { configNumber } from '../../tables/config_value'
import { zqx } from '../../zqx'

/** In which of the lists a player stands. */
export enum Kind {
  friend,
  application,
  recommendation,
}

/** The values of `applyRes`. */
export const Applied = { asked: 1, friend: 2 } as const

/** A player of one of the lists, with what the lists note in the stored record. */
export interface Person extends Friend.FriendData {
  type?: Kind
  /** There is an unread message. */
  red?: boolean
  /** Stands beside the level of somebody who is no friend. */
  note?: string
}

const FRIEND_CAP = 10179

export const IS_FRIEND = 1002937
const TOO_MANY = 1001503

export const friends = (): readonly Person[] => zqx.NewStore.getData('friendInfo').list ?? []
/** Who wants to be a friend. */
export const applications = (): readonly Person[] => zqx.NewStore.getData('applyFriends').list ?? []

export const friendCap = () => configNumber(FRIEND_CAP)

export const onlineAhead = (people: readonly Person[]) =>
  people.toSorted((a, b) => Number(!!a.lastlogout) - Number(!!b.lastlogout))

export const isAmong = (people: readonly Person[], roleId: number) =>
  people.some((person) => person.roleId === roleId)

/** Why the trainer can't ask this player to be a friend; `hasApplied` is the text for one who has asked already. */
export function refusalToApply(roleId: number, hasApplied: number): number | undefined {
  if (isAmong(friends(), roleId)) return IS_FRIEND
  if (friends().length >= friendCap()) return TOO_MANY
  return isAmong(applications(), roleId) ? hasApplied : undefined
}
