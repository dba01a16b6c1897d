import type { Handlers } from '../../game'
import { type Player, state } from '../../player'
import { tables } from '../../tables'
import { creaturesOf, regroup } from '../elves/roster'
import { lineupOf, TeamType } from '../formation/teams'
import { FirstTask, SECOND_CREATURE } from '../tasks/journey'
import { inFirstBattle } from './first_battle'
import { Guide } from './ids'

/** Guides that the player has finished, and the one under way. */
export const guidesOf = state(() => ({ finished: new Set<number>(), running: 0 }))

export function finishGuides(player: Player) {
  for (const id of Object.keys(tables.guide)) guidesOf(player).finished.add(Number(id))
}

export const veteran = finishGuides

/** The second creature waits in the roster, where a guide shows how it joins the team. */
export function finished(player: Player, taskId: number) {
  const gift = taskId === FirstTask.stage && creaturesOf(player).findLast(({ id }) => id === SECOND_CREATURE)
  const team = lineupOf(player, TeamType.battle, 1)
  if (!gift || !team?.members.includes(gift)) return
  regroup(
    player,
    team,
    team.members.map((member) => (member === gift ? undefined : member)),
  )
}

export const messages: Handlers = {
  'Setting.MsgGetGuideListReq'(player) {
    const list = new Set(guidesOf(player).finished)
    // Who comes back into the first battle needs its hints again.
    if (inFirstBattle(player)) list.delete(Guide.battle)
    // Who has not fought the rival yet meets him again.
    else if (!list.has(Guide.battle)) list.delete(Guide.rival)
    // With the first one finished, the client would take the whole opening for finished.
    if (!list.has(Guide.farewell)) list.delete(Guide.welcome)
    player.send('Setting.MsgGetGuideListRsp', { list: [...list] })
  },
  'Setting.MsgAddGuideReq'(player, { id }) {
    guidesOf(player).finished.add(id)
  },
  'Setting.MsgAddGuideIdReq'(player, { id }) {
    guidesOf(player).running = id
  },
}
