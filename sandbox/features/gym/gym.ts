/*
 * Runs the daily climb through the gyms. The run holds the current gym, how many of its trainers
 * are beaten and the wounds so far; a battle reads it at the start and a real one writes it at the
 * end. Wins and skips both advance through `beat`, which also adds to the lasting list of passed
 * gyms, and `pushRun` then shows the client the result.
 */
import type { Handlers } from '../../game'
import { daily, type Player, state } from '../../player'
import { tables, words } from '../../tables'
import { CHALLENGE, type Modes } from '../adventure/modes'
import { startBattle } from '../battle/battle'
import type { Team } from '../battle/teams'
import { TEAM_SIZE } from '../elves/roster'
import { type Lineup, TeamType } from '../formation/teams'
import { type Counts, hasCount, useCount } from '../item/counts'
import { reward } from '../item/goods'
import { gymTeamOf } from './gym_team'
import { FIRST_GYM, foesOf, GYM_IDS } from './gyms'

export const BATTLE = 12
/**
 * Keys of `counts`, for real and practice battles.
 */
export const [REAL, FAKE] = [25, 26]
const FULL = 10_000

export const counts: Counts = {
  [REAL]: { name: words('道馆挑战', 'gym battles', '도장 도전'), daily: 9 },
  [FAKE]: { name: words('模拟战', 'practice battles', '모의전'), daily: 10 },
}

export const modes: Modes = {
  10: {
    tab: CHALLENGE,
    button: 1099,
    name: ['道馆', 'Gyms', '도장'],
    line: [
      '击败馆主，占领道馆。',
      'Beat the leaders and hold a gym of your own.',
      '관장을 이기고 도장을 차지하세요.',
    ],
    rules: [
      '依次击败道馆里的训练师，即可前往下一座道馆。每天从第一座道馆重新开始，通过的道馆可以扫荡或占领。',
      'Beat a gym’s trainers one by one to move on to the next gym. Each day starts at the first gym again; those that you’ve beaten can be skipped or seized.',
      '도장의 트레이너를 차례로 이기면 다음 도장으로 갑니다. 매일 첫 도장부터 다시 시작하며, 통과한 도장은 소탕하거나 점령할 수 있습니다.',
    ],
    picture: 'gym_none_flint',
    count: REAL,
  },
}

/** `health` is that of who has fought, by uid, in parts of ten thousand. */
export const runOf = daily(() => ({ gym: FIRST_GYM, beaten: 0, health: new Map<number, number>() }))
/**
 * Unlike the run, this isn't made by `daily`. holders.ts reads it to tell which gyms may be
 * seized.
 */
export const passedBy = state((): number[] => [])

/** Each gym that is passed opens a slot of the assist team. */
export const gymsPassed = (player: Player) => passedBy(player).length

/**
 * Adds without looking for duplicates, so it needs a player who has passed none of these four;
 * `gymsPassed` would count a repeated one twice.
 */
export function veteran(player: Player) {
  passedBy(player).push(...GYM_IDS.slice(0, 4))
}

const trainersLeft = ({ gym, beaten }: ReturnType<typeof runOf>) => tables.pavilion[gym]!.npcid.slice(beaten)

/** By the team's slots; an empty one is ready for somebody fresh. */
const healthOf = (player: Player, { fighters }: Team) =>
  Array.from({ length: TEAM_SIZE }, (_, slot) => runOf(player).health.get(fighters[slot]?.uid ?? 0) ?? FULL)

function pushRun(player: Player) {
  const run = runOf(player)
  // The first of these is the next opponent. The list is empty only once the last gym is done, as
  // `beat` moves on from the others.
  const robotId = trainersLeft(run)
  player.send('Budokan.MsgEnterBudokanRsp', {
    budokanId: run.gym,
    allCount: run.beaten + robotId.length,
    robotId,
    status: robotId.length === 0,
    curHp: healthOf(player, gymTeamOf(player)),
  })
}

const pushPassed = (player: Player) =>
  player.send('Budokan.MsgGetAllPassBudokanIdRsp', { pass: passedBy(player) })

/** Takes so many trainers out of the way, and answers with their prizes. */
function beat(player: Player, trainers: number) {
  const run = runOf(player)
  // Read before `beaten` rises: with one beaten and two to go, this takes the second and third
  // prizes.
  const prizes = tables.pavilion[run.gym]!.reward.slice(run.beaten, run.beaten + trainers)
  run.beaten += trainers
  if (trainersLeft(run).length === 0) {
    if (!passedBy(player).includes(run.gym)) passedBy(player).push(run.gym)
    pushPassed(player)
    // The last gym has no successor, so the run stays there with nobody left. The run is changed
    // in place, which keeps the comparison in `ended` valid, and its wounds carry over to the next
    // gym.
    if (GYM_IDS.includes(run.gym + 1)) Object.assign(run, { gym: run.gym + 1, beaten: 0 })
  }
  return prizes.flatMap((id) => tables.reward[id]!.rewardDefs)
}

/**
 * Rounded up, so 5,000 parts of 851 hp give 426 and only a share of zero gives zero.
 */
const wounded = (team: Team, health: readonly number[]): Team => ({
  ...team,
  fighters: team.fighters.map((each, slot) => ({
    ...each,
    hp: Math.ceil((each.maxHp * health[slot]!) / FULL),
  })),
})

export const midnight = pushRun

/** Others bring their own health. */
export function regrouped(player: Player, { teamType }: Lineup) {
  // The battle team counts too, since `gymTeamOf` falls back on it while the gym team is empty.
  if (teamType === TeamType.gym || teamType === TeamType.battle) pushRun(player)
}

export const messages: Handlers = {
  'Budokan.MsgEnterBudokanReq': pushRun,
  'Budokan.MsgGetAllPassBudokanIdReq': pushPassed,
  'Budokan.MsgGetPassCountReq': (player) =>
    player.send('Budokan.MsgGetPassCountRsp', { count: gymsPassed(player) }),

  'Budokan.MsgStartBattleReq'(player, { budokanId, fake }) {
    const run = runOf(player)
    if (budokanId !== run.gym || trainersLeft(run).length === 0) return player.refuse()
    if (!hasCount(player, fake ? FAKE : REAL)) return
    // The foes are measured against this unhurt team, so wounds don't make them weaker.
    const ours = gymTeamOf(player)
    startBattle(player, {
      type: BATTLE,
      team: fake ? ours : wounded(ours, healthOf(player, ours)),
      foes: foesOf(run.gym, run.beaten, ours),
      ended({ won, team }, result) {
        // Taken before the check of the day, so an outlasted battle still costs an attempt.
        useCount(player, fake ? FAKE : REAL)
        // A battle that has outlasted its day changes nothing of the new one.
        if (fake || run !== runOf(player)) return result()
        // Kept by uid, so wounds follow a creature to another slot. Rounding up keeps a survivor
        // with 1 hp of 50,000 at 1 part, not 0.
        for (const { uid = 0, hp = 0, maxHp } of team.fighters)
          run.health.set(uid, Math.ceil((FULL * hp) / maxHp))
        const prize = won ? beat(player, 1) : []
        pushRun(player)
        result({ reward: prize })
      },
    })
  },

  'Budokan.MsgBudokanMopUpReq'(player, { budokanId }) {
    const run = runOf(player)
    const { length } = trainersLeft(run)
    // A skip pays only for the trainers still standing, and costs neither attempts nor health.
    if (budokanId !== run.gym || !length || !passedBy(player).includes(budokanId)) return player.refuse()
    reward(player, beat(player, length))
    pushRun(player)
    player.send('Budokan.MsgBudokanMopUpRsp', { budokanId, status: 1 })
  },
}
