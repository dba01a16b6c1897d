import type { SinglePass } from '../../../src/protocol'
import { dice } from '../../dice'
import type { Handlers } from '../../game'
import { type Player, state } from '../../player'
import { amountsOf, COINS, DIAMONDS, rewards } from '../../rewards'
import { tables } from '../../tables'
import { startBattle } from '../battle/battle'
import { teamOf, wildTeam } from '../battle/teams'
import { type Balls, putAway } from '../item/balls'
import { useCount } from '../item/counts'
import { charge, give, reward } from '../item/goods'
import { roleOf } from '../role/role'
import { LOCKED_BOX, RUNS, TRAILS } from './trails'

const BATTLE = 4
const ALL_AT_ONCE = 2
const BALLS = [1, 2, 3]

interface Walker {
  cleared: Set<number>
  run?: SinglePass.CurPassInfo | undefined
  balls: Balls
}

export const walkerOf = state((): Walker => ({ cleared: new Set(), balls: new Map() }))

const tellCleared = (player: Player) =>
  player.send('SinglePass.MsgPassedListRsp', { passedList: [...walkerOf(player).cleared] })

function end(player: Player) {
  const walker = walkerOf(player)
  putAway(player, walker.balls)
  walker.run = undefined
}

function begin(player: Player, passId: number): SinglePass.CurPassInfo {
  end(player)
  const { sceneID, showMonster, boxpos, keypos } = tables.singleInstance[passId]!
  const all = (things: unknown[] = [], status = false) => things.map(() => ({ status }))
  const sceneInfo = sceneID.map((sceneId, at) => ({
    sceneId,
    monInfo: all(showMonster[at], true),
    boxInfo: all(boxpos?.[at]),
    boxKeyInfo: all(keypos?.[at]),
  }))
  const run = { passId, sceneInfo, boxKeyNum: 0, finished: false, flopRwdList: [], flopTimes: 0 }
  Object.assign(walkerOf(player), { run, balls: new Map() })
  return run
}

function finish(player: Player, run: SinglePass.CurPassInfo) {
  const { passId } = run
  const prizes = amountsOf(rewards([6037, passId], [6034, 10 * passId], [6052, 2 * passId]))
  run.finished = true
  run.flopRwdList = prizes
  walkerOf(player).balls = new Map(dice.shuffled(prizes).map((prize, at) => [at + 1, prize]))
  walkerOf(player).cleared.add(passId)
  tellCleared(player)
}

/** The run and the scene that a request names, if that is where the player is. */
function placeOf(player: Player, { passId, sceneId }: { passId: number; sceneId: number }) {
  const { run } = walkerOf(player)
  const at = run?.sceneInfo.findIndex((scene) => scene.sceneId === sceneId) ?? -1
  if (run?.passId !== passId || at < 0) return undefined
  return { run, at, scene: run.sceneInfo[at]!, row: tables.singleInstance[passId]! }
}

export const messages: Handlers = {
  'SinglePass.MsgPassedListReq': tellCleared,

  'SinglePass.MsgCurPassDataReq'(player, { passId }) {
    const row = tables.singleInstance[passId]
    const { scene, power, trainerlv } = roleOf(player)
    const resumed = placeOf(player, { passId, sceneId: scene?.id ?? 0 })
    if (resumed) return player.send('SinglePass.MsgCurPassDataRsp', { curPassInfo: resumed.run })
    if (!row || power < row.fightPower || trainerlv < row.needworld) return player.refuse()
    if (row.copyID && !walkerOf(player).cleared.has(row.copyID)) return player.refuse()
    if (useCount(player, RUNS))
      player.send('SinglePass.MsgCurPassDataRsp', { curPassInfo: begin(player, passId) })
  },

  'SinglePass.MsgSinglePassBattleReq'(player, request) {
    const place = placeOf(player, request)
    const boss = place?.scene.monInfo[request.monIndex - 1]
    if (!place || !boss?.status) return player.refuse()
    const { run, row, at } = place
    const species = row.showMonster[at]![request.monIndex - 1]!.id
    const isGoal = request.sceneId === row.clear[1] && species === row.clear[2]
    const { bosses, level } = TRAILS[run.passId - 1]!
    startBattle(player, {
      type: BATTLE,
      team: teamOf(player, request.teamIndex),
      foes: wildTeam(isGoal ? bosses.toReversed() : [species, species], level, { boss: isGoal }),
      ended({ won }, result) {
        boss.status = !won
        if (won && isGoal) finish(player, run)
        player.send('SinglePass.MsgSinglePassBattleRsp', { curPassInfo: run })
        result(won ? { reward: rewards([COINS, 200 * level], [4, 100 * level]) } : {})
      },
    })
  },

  'SinglePass.MsgPickBoxKeyReq'(player, request) {
    const place = placeOf(player, request)
    const key = place?.scene.boxKeyInfo[request.keyIndex - 1]
    if (!place || !key || key.status) return player.refuse()
    key.status = true
    place.run.boxKeyNum += 1
    player.send('SinglePass.MsgPickBoxKeyRsp', { curPassInfo: place.run })
  },

  'SinglePass.MsgOpenBoxReq'(player, request) {
    const place = placeOf(player, request)
    const box = place?.scene.boxInfo[request.boxIndex - 1]
    if (!place || !box || box.status) return player.refuse()
    const { run, row, at } = place
    const locked = row.boxpos?.[at]?.[request.boxIndex - 1]?.id === LOCKED_BOX
    if (locked && !run.boxKeyNum) return player.refuse()
    box.status = true
    run.boxKeyNum -= Number(locked)
    reward(player, locked ? rewards([DIAMONDS, 20], [6036, 1]) : rewards([COINS, 3000]), run.passId)
    player.send('SinglePass.MsgOpenBoxRsp', { curPassInfo: run })
  },

  'SinglePass.MsgMopingUpReq'(player, { passId }) {
    if (!walkerOf(player).cleared.has(passId) || roleOf(player).vip < tables.singleInstance[passId]!.vip)
      return player.refuse()
    if (!useCount(player, RUNS)) return
    const run = begin(player, passId)
    finish(player, run)
    player.send('SinglePass.MsgMopingUpRsp', { mopUpInfo: run })
  },

  'SinglePass.MsgFlopReq'(player, { type, pos = 0 }) {
    const { run, balls } = walkerOf(player)
    const all = type === ALL_AT_ONCE
    const picked = all ? BALLS : [pos]
    if (!run || !picked.every((ball) => balls.has(ball))) return player.refuse()
    const { price } = tables.passReward[tables.singleInstance[run.passId]!.passReward]!
    if (!charge(player, [price[all ? BALLS.length : run.flopTimes]!])) return
    const rwdList = picked.map((ball) => balls.get(ball)!)
    for (const ball of picked) balls.delete(ball)
    for (const { id, count } of rwdList) give(player, id, count)
    run.flopTimes += picked.length
    player.send('SinglePass.MsgFlopRsp', { ...(!all && { pos }), rwdList, curPassInfo: run })
  },

  'SinglePass.MsgExitReq': end,
}
