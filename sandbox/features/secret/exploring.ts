/*
 * Plays a run through a land: uncovering plots, setting off what lies there, fighting, buying and
 * using items. A run starts in MsgCurLandInfoReq once useCount has let it, lives in
 * explorerOf(player).run, and closes in end, which marks its land as won or lost. A plot goes from
 * COVERED through OPENED to DONE, and plotOf hands it to a handler only in the state that the
 * handler asks for. Handlers change the run first and then send landOf, so the client gets the
 * land as it is afterwards.
 */
import { PLOTS } from '../../art/world/garden'
import { dice } from '../../dice'
import type { Handlers } from '../../game'
import type { Player } from '../../player'
import { refusal } from '../../refusals'
import { amountsOf, COINS, DIAMONDS, type RewardList, rewards } from '../../rewards'
import { tables as all, type Tables } from '../../tables'
import { startBattle } from '../battle/battle'
import { type Team, teamOf } from '../battle/teams'
import { useCount } from '../item/counts'
import { charge, giveAll, reward } from '../item/goods'
import { roleOf } from '../role/role'
import { foesOf } from './lands'
import { bonusOf, LOST, landsOf, OPEN, POINTS, refreshLands, spendMood, tellLands, WON } from './offers'
import {
  COVERED,
  DONE,
  explorerOf,
  FULL,
  healthOf,
  landOf,
  newRun,
  OPENED,
  type Plot,
  type Run,
  standOf,
} from './run'
import { BUFFS, FRESH_MAP, HEAL, PICK, REVIVE, TELEPORT, Thing, Type } from './things'

const BATTLE = 14
const KNOCKOUT = 2
const ACTION_PRICES = [10, 20, 30]
const BUSY = refusal('请先离开当前的秘境', 'Leave this land first', '먼저 지금의 비경에서 나가세요')

/**
 * The same prices that the handler charges, with a leading 0: 0|10|20|30.
 */
export const tables: Tables = { configvalue: { 10340: { content: [0, ...ACTION_PRICES].join('|') } } }

const runOf = (player: Player) => explorerOf(player).run

function end(player: Player) {
  const run = runOf(player)
  if (!run) return
  // Has to happen while the run is still there: pos and isFinished decide which land is marked,
  // and how.
  landsOf(player)[run.pos - 1]!.status = run.isFinished ? WON : LOST
  explorerOf(player).run = undefined
  if (run.isReached) spendMood(player)
  tellLands(player)
}

/**
 * The first test matters: with neither run nor scene, undefined would equal undefined.
 */
const isInside = (player: Player) => !!runOf(player) && runOf(player)?.sceneId === roleOf(player).scene?.id

/** Whoever leaves by another road has left too; who was never there can still come. */
export function entered(player: Player, sceneId: number) {
  const run = runOf(player)
  if (run?.sceneId === sceneId) run.isReached = true
  else if (run?.isReached) end(player)
}

const uncover = (plot: Plot) => {
  plot.status = plot.type ? OPENED : DONE
}

/** Takes one of a land's items, if there is one. */
function spend({ itemBag }: Run, itemId: number): boolean {
  const item = itemBag.find(({ id }) => id === itemId)
  if (!item?.leftCount) return false
  item.leftCount -= 1
  return true
}

/** Changes the health of all in a team who still stand. */
function affect(run: Run, stand: number[], change: number) {
  // The fallen are skipped, so healing can't raise them; the others stay between 0 and FULL.
  for (const uid of stand.filter((uid) => healthOf(run, uid)))
    run.health.set(uid, Math.max(0, Math.min(FULL, healthOf(run, uid) + change)))
}

/** A bomb opens the plots in its reach and smashes their boulders. */
function blast({ plots }: Run, { index, eventId = 0 }: Plot) {
  const [x, y] = PLOTS[index - 1]!
  const line = { [Thing.rowBomb]: [Infinity, 1], [Thing.columnBomb]: [1, Infinity] }[eventId]
  // The reach is compared strictly, so a width of 1 stays in the bomb's own column; a row bomb has
  // Infinity by 1 and clears its whole row.
  const [width = 1, height = 1] = line ?? all.adventurelandItem[eventId]!.range!
  for (const [at, plot] of plots.entries()) {
    const [left, top] = PLOTS[at]!
    if (Math.abs(left - x) >= width || Math.abs(top - y) >= height) continue
    // Boulders go whether covered or not; other things are laid open, not set off, so a bomb in
    // reach doesn't explode in turn.
    if (plot.type === Type.boulder) plot.status = DONE
    else if (plot.status === COVERED) uncover(plot)
  }
}

function openBox(player: Player, run: Run, boxId: number): boolean {
  const { keyquantity = 0 } = all.adventurelandItem[boxId]!
  // Nothing has been taken or given yet, so a refusal leaves the box closed and the keys in hand.
  if (run.keyNum < keyquantity) return false
  const golden = boxId === Thing.goldenBox
  const finds = golden
    ? rewards([DIAMONDS, 10 * run.passId], [6036, 1], [FRESH_MAP, 1])
    : rewards([COINS, 2000 * run.passId], [6052, run.passId])
  run.keyNum -= keyquantity
  run.seckillCard += Number(golden)
  run.exploreReward.push(...amountsOf(finds))
  reward(player, finds)
  return true
}

/** False when it can't be done. Traps stay, and hurt each time. */
function setOff(player: Player, run: Run, plot: Plot, teamIndex?: number): boolean {
  const { type = 0, eventId = 0, num = 0 } = plot
  if (type === Type.spikes || type === Type.bog) {
    affect(run, standOf(player, teamIndex), type === Type.spikes ? -1000 : -500)
    return true
  }
  // The conditions do the work here: openBox and spend act while they are tested, and a false
  // answer leaves the plot as it was. A buff for a stat that already has one falls through to the
  // refusal.
  if (type === Type.keys) run.keyNum += num
  else if (type === Type.bomb) blast(run, plot)
  else if (type === Type.buff && !run.buffList.some((id) => BUFFS[id]!.stat === BUFFS[eventId]!.stat))
    run.buffList.push(eventId)
  else if (type === Type.box ? !openBox(player, run, eventId) : type !== Type.boulder || !spend(run, PICK))
    return false
  plot.status = DONE
  return true
}

/** A battle team with its wounds and its buffs. */
function teamIn(player: Player, run: Run, teamIndex: number): Team {
  const team = teamOf(player, teamIndex)
  for (const fighter of team.fighters) {
    // Rounded up, so a fighter with any health left enters with at least 1; at half health 333
    // becomes 167.
    fighter.hp = Math.ceil((fighter.maxHp * healthOf(run, fighter.uid ?? 0)) / FULL)
    for (const { stat, percent } of run.buffList.map((id) => BUFFS[id]!))
      for (const each of [stat, stat === 'attack' ? 'magic' : 'ward'] as const)
        fighter[each] = Math.ceil(fighter[each] * (1 + percent / 100))
  }
  return team
}

/** Gives the task's reward for the boss; answers what the monster itself is worth. */
function beat(player: Player, run: Run, plot: Plot): RewardList {
  const spoils = rewards([4, 500 * run.passId], [COINS, 500 * run.passId])
  plot.status = DONE
  run.exploreReward.push(...amountsOf(spoils))
  if (plot.type !== Type.boss) return spoils
  const { weight, otherReward = [] } = all.adventureland[run.passId]!
  // Both parts add up to one chance: weight 2500 and a bonus of 5 make 0.25 + 0.05 = 0.3.
  const lucky = dice.chance(weight / 10_000 + bonusOf(player) / 100)
  const gear = lucky ? rewards([landsOf(player)[run.pos - 1]!.equipId, 1]) : []
  // Lets end mark the land as WON; the run itself goes on until the player leaves.
  run.isFinished = true
  // The boss's own reward is paid here; the spoils are left to the caller, or a knockout would pay
  // them twice.
  run.passReward = giveAll(player, [...otherReward, ...gear])
  return spoils
}

/** The plot of that number, if it is in that state. */
function plotOf(player: Player, pos: number, status: number) {
  const run = runOf(player)
  const plot = run?.plots[pos - 1]
  // An empty object makes run and plot undefined together, so callers need to test run alone.
  return run && plot?.status === status ? { run, plot } : {}
}

export const messages: Handlers = {
  'Adventureland.MsgLandInfoReq': tellLands,

  'Adventureland.MsgRefreshLandListReq'(player) {
    if (isInside(player)) player.refuse(BUSY)
    else refreshLands(player, runOf(player)?.pos)
  },

  'Adventureland.MsgCurLandInfoReq'(player, { pos }) {
    // Asking for the current land again costs nothing and just sends it.
    if (runOf(player)?.pos !== pos) {
      if (isInside(player)) return player.refuse(BUSY)
      const land = landsOf(player)[pos - 1]
      if (land?.status !== OPEN) return player.refuse()
      // Checked before end, so that a player without enough attempts keeps the run they had.
      if (!useCount(player, POINTS, [], all.adventureland[land.passId]!.challenge)) return
      end(player)
      explorerOf(player).run = newRun(pos, land)
    }
    tellRun(player)
  },

  'Adventureland.MsgOpenGridReq'(player, { pos }) {
    const { run, plot } = plotOf(player, pos, COVERED)
    if (!run?.action) return player.refuse()
    run.action -= 1
    uncover(plot)
    player.send('Adventureland.MsgOpenGridRsp', { pos, result: true, curLandInfo: landOf(player, run) })
  },

  'Adventureland.MsgGridEventReq'(player, { pos, teamIndex }) {
    const { run, plot } = plotOf(player, pos, OPENED)
    if (!run || !setOff(player, run, plot, teamIndex)) return player.refuse()
    player.send('Adventureland.MsgGridEventRsp', { pos, curLandInfo: landOf(player, run) })
  },

  'Adventureland.MsgBuyActionReq'(player) {
    const run = runOf(player)
    if (!run) return player.refuse()
    // Prices go 10, 20, 30 and stay at 30.
    if (!charge(player, rewards([DIAMONDS, ACTION_PRICES[run.actionBuyCount] ?? ACTION_PRICES.at(-1)!])))
      return
    run.actionBuyCount += 1
    run.action += 3
    player.send('Adventureland.MsgBuyActionRsp', { result: true, curLandInfo: landOf(player, run) })
  },

  'Adventureland.MsgBuyLandItemReq'(player, { id, count }) {
    const run = runOf(player)
    const item = run?.itemBag.find((each) => each.id === id)
    if (!run || !item || item.buyCount + count > item.buyLimit) return player.refuse()
    if (!charge(player, all.adventurelandItem[id]!.price!, count)) return
    item.buyCount += count
    item.leftCount += count
    player.send('Adventureland.MsgBuyLandItemRsp', { result: true, curLandInfo: landOf(player, run) })
  },

  'Adventureland.MsgUseLandItemReq'(player, { id, teamIndex, zuvoIndex = 0 }) {
    const run = runOf(player)
    const stand = standOf(player, teamIndex)
    // Counted from 1; the default 0 finds nobody, which only a revival minds.
    const fallen = stand[zuvoIndex - 1]
    const fits = id === REVIVE ? fallen && run?.health.get(fallen) === 0 : id === HEAL || id === TELEPORT
    // The call to spend comes last, so an item that doesn't fit isn't used up.
    if (!run || !fits || !spend(run, id)) return player.refuse()
    let pos = 0
    if (id === TELEPORT) {
      // Prefers a covered plot with nothing on it; when none is left, the plot of bornPoint
      // serves.
      const clear = run.plots.filter(({ status, type }) => status === COVERED && !type)
      const plot = clear.length ? dice.pick(clear) : run.plots[run.bornPoint - 1]!
      uncover(plot)
      pos = plot.index
    } else if (id === HEAL) affect(run, stand, FULL / 2)
    else run.health.delete(fallen!)
    player.send('Adventureland.MsgUseLandItemRsp', {
      result: true,
      id,
      pos,
      curLandInfo: landOf(player, run),
    })
  },

  'Adventureland.MsgLandZuvoBattleReq'(player, { pos, type, teamIndex }) {
    const { run, plot } = plotOf(player, pos, OPENED)
    // Relies on the order of Type: pack and whatever comes after it are fights.
    if (!run || (plot.type ?? 0) < Type.pack) return player.refuse()
    const answer = () =>
      player.send('Adventureland.MsgLandZuvoBattleRsp', { pos, curLandInfo: landOf(player, run) })
    if (type === KNOCKOUT) {
      if (!run.seckillCard || plot.type === Type.boss) return player.refuse()
      run.seckillCard -= 1
      reward(player, beat(player, run, plot))
      return answer()
    }
    startBattle(player, {
      type: BATTLE,
      team: teamIn(player, run, teamIndex),
      foes: foesOf(plot.eventId!),
      ended({ won, team }, result) {
        // Wounds count after a defeat too. They are kept as a share of FULL, and hp that is
        // missing counts as unhurt; rounding up keeps a survivor above 0.
        for (const { uid = 0, maxHp, hp = maxHp } of team.fighters)
          run.health.set(uid, Math.min(FULL, Math.ceil((FULL * hp) / maxHp)))
        // Has to come before answer, which reads the plot and the run that beat changes.
        const spoils = won ? beat(player, run, plot) : []
        answer()
        result({ reward: spoils })
      },
    })
  },

  'Adventureland.MsgExitLandPassReq'(player) {
    end(player)
    player.send('Adventureland.MsgExitLandPassRsp', { landList: landsOf(player) })
  },
}

function tellRun(player: Player) {
  // Silent without a run, since logins pass through here as well as requests.
  const run = runOf(player)
  if (run) player.send('Adventureland.MsgCurLandInfoRsp', { curLandInfo: landOf(player, run) })
}

/** A client that logs in has to know the land before it returns to its scene. */
export const joined = tellRun
