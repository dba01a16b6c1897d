import { lang } from '../../global'
import { refuse } from '../../mgrs/code_base/say'
import { levelOfSlot } from '../../mgrs/code_base/teams'
import type { Sent } from '../../mgrs/requests'
import { type CardTeam, type Payload, Proto_MAP } from '../../protocol'
import { zqx } from '../../zqx'
import type { TeamChange } from './events'
import { roleLevel } from './gates'

const ASSIST = 5

const IN_ASSIST_TEAM = 1001904
const SAME_KIND = 1002191
const ONLY_ONE = 1001735
const TOO_MANY = 1001736

/** Why a battle team can't be changed so, as a text id. `slots` are the team's. */
export function refusalOfChange(
  { uid, index, replace, id = 0 }: TeamChange,
  slots: readonly (object | undefined)[],
): number | undefined {
  // A team keeps one creature.
  if (!replace) return slots[1] ? undefined : ONLY_ONE
  const { getTeamFunc, getTeamTravelFunc } = zqx.CodeBase
  const { getSameElvesFunc } = zqx.DataMgr.getDataInst('Spirit')
  for (const member of getTeamFunc(ASSIST, 0) ?? []) {
    if (member?.uid === uid) return IN_ASSIST_TEAM
    if (member && getSameElvesFunc(member.id, id)) return SAME_KIND
  }
  if (getTeamTravelFunc().some(({ cfg }) => getSameElvesFunc(cfg.id, id))) return SAME_KIND
  const members = slots.filter((member) => member).length
  return !slots[index] && roleLevel() < levelOfSlot(members) ? TOO_MANY : undefined
}

/** Nothing for whom the last change moves: until its answer the slots don't tell where they are. */
export function sendChange(change: Payload<CardTeam.MsgReplaceCardReq>): Sent | undefined {
  const { MsgReplaceCardReq } = Proto_MAP.CardTeam
  const { uid, taruid } = change
  const last = zqx.Net.requests.awaits(MsgReplaceCardReq) && zqx.Net.lastAsked(MsgReplaceCardReq)
  const isMoving = last && [uid, taruid].some((each) => each && [last.uid, last.taruid].includes(each))
  if (!isMoving) return zqx.Net.request(MsgReplaceCardReq, change)
  refuse(lang.ClickOver)
  return undefined
}
