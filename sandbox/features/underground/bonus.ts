/*
 * Raises a player's team for the fights underground by the floors cleared and the attributes
 * earned, and reports the same bonus to the client. The battle, the list of bonuses and the
 * displayed team take their numbers from bonusOn, so they agree.
 */
import type { Handlers } from '../../game'
import type { Player } from '../../player'
import { type Team, teamOf } from '../battle/teams'
import { teamsOf } from '../formation/teams'
import { roleOf } from '../role/role'
import { clearedBy, descentOf } from './season'

/** In the order of the attributes, with what each cleared floor adds. */
const STATS = [
  ['maxHp', 10],
  ['attack', 2],
  ['magic', 2],
  ['defence', 2],
  ['ward', 2],
  ['speed', 1],
] as const

/**
 * Attributes count from 1, so attack is 2: six cleared floors give it 12, plus what was earned. A
 * number outside STATS gets nothing for floors.
 */
const bonusOn = (player: Player, attribute: number) =>
  (STATS[attribute - 1]?.[1] ?? 0) * clearedBy(player) + (descentOf(player).earned[attribute] ?? 0)

/** The default team, as it fights down here. */
export function teamBelow(player: Player): Team {
  const team = teamOf(player)
  for (const fighter of team.fighters)
    for (const [i, [stat]] of STATS.entries()) fighter[stat] += bonusOn(player, i + 1)
  return team
}

const total = (attributes: readonly { value: number }[]) =>
  attributes.reduce((sum, { value }) => sum + value, 0)

export const messages: Handlers = {
  'Dungeons.MsgGetAttrReq'(player) {
    const attr = STATS.map((_, i) => ({ id: i + 1, count: bonusOn(player, i + 1) }))
    player.send('Dungeons.MsgGetAttrRsp', { attr: attr.filter(({ count }) => count > 0) })
  },

  'Dungeons.MsgGetDungeonsAttrDataReq'(player) {
    const members = teamsOf(player)[roleOf(player).defaultteam - 1]?.info ?? []
    const msg = members.map(({ uid, power, attrList }) => {
      const own = attrList.slice(0, STATS.length)
      const raised = own.map(({ type, value }) => ({ type, value: value + bonusOn(player, type) }))
      // Power grows in proportion to the sum of the values: when that goes from 500 to 550, a
      // power of 1000 becomes 1100.
      return { uid, power: Math.round((power * total(raised)) / total(own)), attrList: raised }
    })
    player.send('Dungeons.MsgGetDungeonsAttrDataRsp', { msg })
  },
}
