import type { BaseType } from '../../protocol'
import { zqx } from '../../zqx'

/** Team types of trial, gym, zodiac, assist, arena, arena master and casino. */
const TEAMS = [2, 3, 4, 5, 6, 7, 8]
/** A task of the underground city comes after them. */
const CITY = TEAMS.length

/** Where a creature outside the battle teams is: the places in the order of the team types, from 0. */
export function placesOf({ uid, team }: BaseType.CardInfo): number[] {
  const places = TEAMS.flatMap((type, place) => (team?.index[type - 1] ? [place] : []))
  const tasks = zqx.NewStore.getData('dungeonsData').task ?? []
  return tasks.some(({ uidList }) => uidList.includes(uid)) ? [...places, CITY] : places
}
