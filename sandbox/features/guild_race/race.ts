/*
 * Runs the guild race: starting a run, following its progress, reviving after a fall and opening
 * the boxes found. Starting lays a track and stores it with the player; updates then take picked
 * items off that track and move the distance on until the run is over. An ended run is recorded
 * for the standings, and paying for a revival reopens it. Boxes are kept apart from the run, so
 * they outlast it.
 */
import type { AllianceRun } from '../../../src/protocol'
import { dice } from '../../dice'
import type { Handlers } from '../../game'
import { type Player, state } from '../../player'
import { COINS, DIAMONDS, type RewardList, rewards } from '../../rewards'
import { type Tables, words } from '../../tables'
import { MERIT } from '../guild/donations'
import { guildOf, membership } from '../guild/guilds'
import { PIECES } from '../guild_research/fossil_suits'
import { RUNE_DUST } from '../guild_research/stones'
import { type Counts, useCount } from '../item/counts'
import { charge, giveAll, reward } from '../item/goods'
import { guildScore, recordOf, recordRun } from './standings'
import { BOX, COIN, DIAMOND, FINE_BOX, METRES, newTrack, POINTS_PER_METRE } from './track'

export const RUNS = 12
const MOST_BOXES = 99
/**
 * The first revival costs 20 diamonds and the second 50. The length of this list is also the limit
 * on revivals in one run.
 */
const REVIVALS = [20, 50].map((price) => rewards([DIAMONDS, price]))
const PICKED: Record<number, RewardList> = {
  [COIN]: rewards([COINS, 100]),
  [DIAMOND]: rewards([DIAMONDS, 2]),
}

export const counts: Counts = { [RUNS]: { name: words('竞速', 'race runs', '경주'), daily: 3, buyable: 0 } }

export const tables: Tables = { consume: { 46: { consumeDefs: REVIVALS.flat() } } }

interface Run {
  /** What has not been picked up. */
  track: AllianceRun.GroundData[]
  metres: number
  revivals: number
  over: boolean
}

/**
 * The first number counts plain boxes and the second fine ones. Requests name them 1 and 2.
 */
export const raceOf = state((): { boxes: number[]; run?: Run } => ({ boxes: [0, 0] }))

export function veteran(player: Player) {
  raceOf(player).boxes = [3, 1]
  recordOf(player).best = 3260
}

/**
 * An item counts only if lane, distance and type all match something still on the track. It is
 * taken off before it pays, so reporting it twice gives nothing more. Food, drinks and obstacles
 * are removed too but give no goods.
 */
function pickUp(player: Player, { track }: Run, { index, dist, type }: AllianceRun.GroundData) {
  const at = track.findIndex((item) => item.index === index && item.dist === dist && item.type === type)
  if (at < 0) return
  track.splice(at, 1)
  const { boxes } = raceOf(player)
  const kind = [BOX, FINE_BOX].indexOf(type)
  if (kind >= 0) boxes[kind] = Math.min(MOST_BOXES, boxes[kind]! + 1)
  giveAll(player, PICKED[type] ?? [])
}

/** So many boxes of a kind hold the same fossil. */
function contents(premium: boolean): RewardList {
  const fossil = dice.pick(PIECES).id
  return premium ? rewards([MERIT, 60], [RUNE_DUST, 5], [fossil, 2]) : rewards([MERIT, 20], [fossil, 1])
}

export const messages: Handlers = {
  'AllianceRun.MsgRunInfoReq'(player) {
    const guild = guildOf(player)
    player.send('AllianceRun.MsgRunInfoRsp', {
      box: raceOf(player).boxes,
      maxScore: recordOf(player).best,
      alliMaxScore: guild ? guildScore(guild) : 0,
    })
  },

  'AllianceRun.MsgStartRunReq'(player) {
    // Membership is tested first, so that a player without a guild doesn't use up one of the day's
    // runs.
    if (!membership(player) || !useCount(player, RUNS)) return
    const track = newTrack()
    raceOf(player).run = { track, metres: 0, revivals: 0, over: false }
    player.send('AllianceRun.MsgStartRunRsp', { list: track, relive: 0 })
  },

  'AllianceRun.MsgUpdateRunInfoReq'(player, { curDist, get, isEnd = false }) {
    const { run } = raceOf(player)
    // Once a run is over its state is frozen; late updates change nothing but still get the stored
    // figures back. With no run at all, the answer is zeros and an ended run.
    if (run && !run.over) {
      for (const item of get) pickUp(player, run, item)
      // The distance can't shrink or pass the finish: after 300, a report of 250 leaves 300, and
      // 900 becomes 700.
      run.metres = Math.min(METRES, Math.max(run.metres, curDist))
      run.over = isEnd
      if (isEnd) recordRun(player, POINTS_PER_METRE * run.metres)
    }
    const { metres = 0, revivals = 0, over = true } = run ?? {}
    player.send('AllianceRun.MsgUpdateRunInfoRsp', {
      runDist: metres,
      score: POINTS_PER_METRE * metres,
      isEnd: over,
      relive: revivals,
    })
  },

  'AllianceRun.MsgRunReliveReq'(player) {
    const { run } = raceOf(player)
    // The price is empty or false when there is no run, it is still going, it reached the finish,
    // or both revivals are used.
    const price = run?.over && run.metres < METRES && REVIVALS[run.revivals]
    if (!price) return player.refuse()
    if (!charge(player, price)) return
    // The score was already recorded when the run ended. A later end can only raise it, as the
    // record keeps the higher one.
    run.over = false
    run.revivals += 1
    player.send('AllianceRun.MsgRunReliveRsp', { result: true, relive: run.revivals })
  },

  'AllianceRun.MsgGetRunBoxReq'(player, { index, count }) {
    const { boxes } = raceOf(player)
    // An unknown index reads as zero boxes, so any count from 1 up is refused below.
    const have = boxes[index - 1] ?? 0
    if (count < 1 || count > have) return player.refuse()
    boxes[index - 1] = have - count
    reward(player, contents(index === 2), count)
    player.send('AllianceRun.MsgGetRunBoxRsp', { box: boxes })
  },
}
