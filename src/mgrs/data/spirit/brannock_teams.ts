import type { BaseType } from '../../../protocol'
import { Config } from '../../../tables'
import { creatureOf, teamsOf } from '../../code_base/creatures'

const BRANNOCK = 2

const placeOf = (member: BaseType.CardInfo | undefined) => member?.team?.pos[BRANNOCK - 1]
const teamAt = (number: number) => teamsOf(BRANNOCK).find(({ index }) => index === number + 1)

/** The creature's place and team in the trial. */
export function getBrannockPosFunc(uid: number) {
  for (const { index, info } of teamsOf(BRANNOCK)) {
    const member = info.find((creature) => creature?.uid === uid)
    if (member) return { pos: placeOf(member), index }
  }
  return undefined
}

/** The creature at a place of a team, both from 0. */
export const getBrannockUidFunc = (team: number, place: number) =>
  teamAt(team)?.info.find((member) => placeOf(member) === place + 1)?.uid ?? false

/** Whether a team of the type has a creature of the same line of evolution. */
export function getBrannockSameElvesFunc(teamType: number, _index: number, uid: number) {
  const lineOf = (id = 0) => Config('card')?.[id]?.changeway?.[0]
  const line = lineOf(creatureOf(uid)?.id)
  if (line === undefined) return false
  return teamsOf(teamType).some(({ info }) => info.some((member) => lineOf(member?.id) === line))
}

/** Whether the creature's team has an empty second place. */
export const getBrannockOnlyOneElvesFunc = (uid: number) =>
  teamsOf(BRANNOCK).some(({ info }) => !info[1] && info.some((member) => member?.uid === uid))

export function getBrannockFirstElvesFunc(team: number) {
  const members = teamAt(team)?.info.filter((member) => placeOf(member) !== undefined) ?? []
  return members.sort((a, b) => placeOf(a)! - placeOf(b)!)[0] ?? null
}

export const getBrannockRankRedPointFunc = (lastRank: number, status: number, ended: boolean) =>
  lastRank > 0 || (ended && status === 1)

export const getBrannockTaskRedPointFunc = (tasks: readonly { status?: number }[]) =>
  tasks.some(({ status }) => status === 1)
