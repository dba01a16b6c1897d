import type { StatValue } from '../../core/kit'
import { askBattle } from '../../entity/ask_battle'
import { perLogin } from '../../lib/per_login'
import { usesLeft } from '../../mgrs/code_base/counts'
import { _getDateByTimeStamp } from '../../mgrs/code_base/dates'
import { formationRow } from '../../mgrs/code_base/formations'
import { isMe } from '../../mgrs/code_base/role'
import { refuse } from '../../mgrs/code_base/say'
import { type AlliFight, Proto_MAP } from '../../protocol'
import type { Bonus } from '../../tables/columns'
import { configNumbers } from '../../tables/config_value'
import { zqx } from '../../zqx'

export type Stronghold = AlliFight.StrongHold

/** What the menu hands to the views that it opens. */
export interface MenuEntry {
  name: string
  index: number
  alli: AlliFight.AlliFightData
  /** Something can be claimed there. */
  waits?: boolean
}

/** Rows of `limitedtimeactive`. */
export const Phase = { war: 20, truce: 21, fight: 23 } as const
/** A stronghold that has lost so many stars is ruins. */
export const STARS = 3
/** Challenges 1 to 3 are the difficulties. */
export const RUINS = 4
export const [POWER, CHALLENGES_LEFT] = [1002608, 1003680]

const CHALLENGES = 52
const [RULES, DIFFICULTIES] = [10389, 10393]
const [NOT_NOW, TOO_NEW, OWN_STRONGHOLD, NONE_LEFT] = [1003649, 1003657, 1003659, 1002333]
const [ONESELF, A_ROBOT] = [1003851, 1003854]

/** `isOwnAlli` is 1 while the map shows the opponent's strongholds: it means the opposite of its name. */
export const warMap = perLogin(() => ({ isOwnAlli: 1 }))

export const isOn = (phase: number) => zqx.CodeBase.getActOpenData(phase) > 0
export const challengesLeft = () => usesLeft(CHALLENGES)

export function shownStrongholds(): Stronghold[] {
  const { weAlli, otherAlli } = zqx.NewStore.getData('AlliFightData')
  return (warMap.isOwnAlli ? otherAlli : weAlli)?.strongHoldData ?? []
}

export function openStronghold(alli: Stronghold): void {
  if (isOn(Phase.truce)) refuse(NOT_NOW)
  else zqx.ViewMgr.showUI('guild_hegemony_challenge_sys', null, 0, { id: alli.pos, alli })
}

/** The tip for who has not been in the guild long enough. */
export function tooNew(): number | undefined {
  const { time = 0 } = zqx.NewStore.getData('AlliInTime')
  return zqx.CodeBase.getServTime() - time < (configNumbers(RULES)[4] ?? 0) ? TOO_NEW : undefined
}

function objection(type: number, ruinsLeft: number): number | undefined {
  if (!warMap.isOwnAlli) return OWN_STRONGHOLD
  if (tooNew()) return TOO_NEW
  if (challengesLeft() <= 0 || (type === RUINS && ruinsLeft <= 0)) return NONE_LEFT
  return type !== RUINS && isOn(Phase.truce) ? NOT_NOW : undefined
}

/** Asks for the battle and closes the challenge, or says why not. */
export function challenge(pos: number, type: number, ruinsLeft = 0): void {
  const why = objection(type, ruinsLeft)
  if (why) return refuse(why)
  if (askBattle(() => zqx.Net.request(Proto_MAP.AlliFight.MsgAlliFightBattleReq, { pos, type })))
    zqx.ViewMgr.closeUI('guild_hegemony_challenge_sys')
}

export const difficultyOf = (type: number) => `${(configNumbers(DIFFICULTIES)[type - 1] ?? 0) / 100}%`

/** `isRobot` is true for a player. */
export function askProfile({ roleId = 0, isRobot }: Pick<Stronghold, 'roleId' | 'isRobot'>): void {
  if (!isRobot) refuse(A_ROBOT)
  else if (isMe(roleId)) refuse(ONESELF)
  else zqx.CodeBase.reqRoleInfo(roleId)
}

export const formationName = (type = 0) => zqx.CodeBase.getConfigRealStr(formationRow(type), 'name')

/** Any third element makes a buff a percentage. */
export const buffStat = (buff: Bonus): StatValue => ({
  type: buff[0],
  value: buff[1],
  percent: buff.length > 2,
})

/** On the device's own clock. */
export function momentOf(time: number): string {
  const { Y, Mo, D, H, Mi, S } = _getDateByTimeStamp(time)
  return `${Y}-${Mo}-${D}  ${H}:${Mi}:${S}`
}
