import type { Friend } from '../../protocol'
import { Config } from '../../tables'
import { zqx } from '../../zqx'

/** In which of the lists a player stands. */
export enum Kind {
  friend,
  application,
  recommendation,
}

/** A player of one of the lists, with what the lists note in the stored record. */
export interface Person extends Friend.FriendData {
  type?: Kind
  /** There is an unread message. */
  red?: boolean
}

const FRIEND_CAP = 10179

const IS_FRIEND = 1002937
const TOO_MANY = 1001503

export const friends = (): Person[] => zqx.NewStore.getData('friendInfo').list ?? []
/** Who wants to be a friend. */
export const applications = (): Person[] => zqx.NewStore.getData('applyFriends').list ?? []

export const isAmong = (people: readonly Person[], roleId: number) =>
  people.some((person) => person.roleId === roleId)

/** Why the trainer can't ask this player to be a friend; `hasApplied` is the text for one who has asked already. */
export function refusalToApply(roleId: number, hasApplied: number): number | undefined {
  const most = Number.parseInt(String(Config('configvalue')?.[FRIEND_CAP]?.content ?? '').slice(0, 2), 10)
  if (isAmong(friends(), roleId)) return IS_FRIEND
  if (friends().length >= most) return TOO_MANY
  return isAmong(applications(), roleId) ? hasApplied : undefined
}
