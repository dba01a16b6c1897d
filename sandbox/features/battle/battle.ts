import type { Payload, Battle as Wire } from '../../../src/protocol'
import { after } from '../../clock'
import type { Handlers } from '../../game'
import { type Player, state } from '../../player'
import { refusal } from '../../refusals'
import { tables } from '../../tables'
import { giveAll, type Reward } from '../item/goods'
import { weatherIn } from '../map/weather'
import { roleOf } from '../role/role'
import { Course, type Match, type Outcome, replays, type Script } from './course'
import type { Choice, Round } from './fight'
import type { Team } from './teams'

/**
 * Pays the reward, a list or a row of the table `reward`, and sends the result. `won` is there when more than this fight
 * decides it. `more` tells what follows from it, and runs again for a client that has not heard the result.
 */
export type Result = (result?: { reward?: Reward; args?: number[]; won?: boolean; more?(): void }) => void

export interface Battle extends Match {
  /** Runs exactly once, and has to call `result`. */
  ended(outcome: Outcome, result: Result): void
  /** The player has gone, and may come back to fight on. */
  left?(): void
}

/** Against another player every turn is a batch, and the other takes so many seconds to think. */
const SPAR = 6
const THINKING = 2
const IN_BATTLE = refusal('你正在战斗中', 'You’re already in a battle', '이미 전투 중입니다')
const NO_REPLAY = refusal(
  '这场战斗的录像已过期',
  'That replay is no longer available',
  '이 전투 기록은 만료되었습니다',
)
const NO_TEAM = refusal(
  '队伍里没有能战斗的精灵',
  'Nobody in your team can fight',
  '팀에 싸울 수 있는 정령이 없습니다',
)

interface Seat {
  setting: { speed: number; autoBattle: number }
  running?: ({ course: Course } & Pick<Battle, 'ended' | 'left'>) | undefined
  /** For a client that has not heard it. */
  lastResult: Payload<Wire.MsgBattleResultRsp>
  tellMore?: (() => void) | undefined
  stopThinking?(): void
}

const seatOf = state((): Seat => ({ setting: { speed: 1, autoBattle: 1 }, lastResult: { type: 0 } }))

/** In one of that type, or in any. */
export function inBattle(player: Player, type?: number): boolean {
  const match = seatOf(player).running?.course.match
  return match !== undefined && (type ?? match.type) === match.type
}

/** The fight that the player is in. */
export const fightOf = (player: Player) => seatOf(player).running?.course.fight

const FORMATIONS = 1050

/** Nobody uses formations against a trainer who hasn't heard of them. */
function asLearned(player: Player, match: Match): Match {
  if (roleOf(player).lv >= Number(tables.buttonsort[FORMATIONS]!.key![0])) return match
  const without = (team: Team): Team => ({ ...team, formation: 0 })
  return { ...match, team: without(match.team), foes: [match.foes].flat().map(without) }
}

/** False, with a refusal, when the player is in a battle already or has nobody to send. */
export function startBattle(player: Player, { ended, left, ...match }: Battle): boolean {
  const running = seatOf(player).running?.course
  if (running || match.team.fighters.every(({ hp }) => hp === 0)) {
    player.refuse(running ? IN_BATTLE : NO_TEAM)
    // A client that asks for another may have failed to show this one.
    if (running) show(player, running.standing())
    return false
  }
  const course = new Course({ weather: weatherIn(roleOf(player).scene?.id), ...asLearned(player, match) })
  seatOf(player).running = { course, ended, left }
  goOn(player, course)
  show(player, structuredClone(course.bouts.map(({ script }) => script)))
  return true
}

function show(player: Player, scripts: Script[], isHis = false) {
  const list = scripts.map((script) => ({ ...script, setting: seatOf(player).setting, isHis }))
  if (list.length === 1) player.send('Battle.MsgBattleDataUpdate', list[0]!)
  else player.send('Battle.MsgMultiBattleDataUpdate', { type: list[0]!.type, list, isHis })
}

/** Plays the turns that need no choice of the player: at once, or in a spar one by one. */
function goOn(player: Player, course: Course): Round[] {
  if (course.match.type !== SPAR) return course.playWhile(() => !course.asks)
  const seat = seatOf(player)
  seat.stopThinking?.()
  if (course.fight.next && !course.asks) seat.stopThinking = after(THINKING, () => act(player, course))
  return []
}

function act(player: Player, course: Course, choice?: Choice) {
  player.send('Battle.MsgBattleActionUpdate', { action: [course.play(choice), ...goOn(player, course)] })
}

function tellResult(player: Player) {
  const { lastResult, tellMore } = seatOf(player)
  player.send('Battle.MsgBattleResultRsp', lastResult)
  tellMore?.()
}

function settle(player: Player, quit = false) {
  const seat = seatOf(player)
  if (!seat.running) return tellResult(player)
  const { course, ended } = seat.running
  if (course.fight.next && !quit) return
  seat.running = undefined
  seat.stopThinking?.()
  const outcome = course.outcome(quit)
  ended(outcome, ({ reward = [], args = [], won = outcome.won, more } = {}) => {
    const gained = giveAll(player, reward)
    const winSide = won ? course.side : 3 - course.side
    seat.lastResult = { type: course.match.type, winSide, reward: gained, damage: [outcome.damage], args }
    seat.tellMore = more
    tellResult(player)
  })
}

export function joined(player: Player) {
  const course = seatOf(player).running?.course
  if (!course) return
  if (!course.fight.next) return settle(player)
  show(player, course.standing())
  goOn(player, course)
}

export function left(player: Player) {
  seatOf(player).stopThinking?.()
  if (inBattle(player)) settle(player)
  seatOf(player).running?.left?.()
}

/** Shows a replay. */
export function watch(player: Player, hisId: number): void {
  const scripts = replays.get(hisId)
  if (!scripts || inBattle(player)) return player.refuse(scripts ? IN_BATTLE : NO_REPLAY)
  show(player, scripts, true)
}

export const messages: Handlers = {
  'Battle.MsgUnitActionReq'(player, { uid, ...choice }) {
    const course = seatOf(player).running?.course
    if (course?.fight.next?.uid === uid) act(player, course, course.asks ? choice : {})
  },

  'Battle.MsgBattleSettingReq'(player, { setting: { speed = 0, autoBattle = 0 } = {} }) {
    const { setting } = seatOf(player)
    if ([1, 2, 3].includes(speed)) setting.speed = speed
    if ([1, 2].includes(autoBattle)) setting.autoBattle = autoBattle
    player.send('Battle.MsgBattleSettingRsp', { setting })
  },

  'Battle.MsgBattleResultReq': (player) => settle(player),
  'Battle.MsgMultiBattleResultReq': (player) => settle(player),
  'Battle.MsgBattleQuitReq': (player) => settle(player, true),

  'Battle.MsgWatchHistoryReq': (player, { hisId }) => watch(player, hisId),
  'History.MsgCheckHistoryReq': (player) => player.send('History.MsgCheckHistoryRsp', {}),
}
