/*
 * Rewards the first players to clear certain stages. Every entry of GIFTS gets a ranking by
 * clearing time with limited places, and holding a place in it is what makes the gift claimable.
 * Rankings, rows and statuses are matched by index, so the order of GIFTS ties them together.
 */
import { MINUTE, now } from '../../clock'
import type { Handlers } from '../../game'
import { type Player, state } from '../../player'
import { placeIn, type Ranking, type Rankings, rankingOf } from '../rank/ranks'
import { stagesOf } from '../stages/stages'
import { type Activities, claimRow, statusesOf, windowOf } from './activities'
import { type Prizes, prizes } from './prizes'

const RUSH = 10228
const FIRST_RANKING = 1610501

const GIFTS: { stage: number; limit: number; gift: Prizes }[] = [
  { stage: 10, limit: 100, gift: { diamonds: 50, tonic: 10 } },
  { stage: 30, limit: 50, gift: { diamonds: 100, whetstone: 40, chest: 1 } },
  { stage: 65, limit: 20, gift: { diamonds: 200, stardust: 80, purpleStandIn: 1 } },
  { stage: 75, limit: 15, gift: { diamonds: 300, core: 15, chest: 2 } },
  { stage: 90, limit: 10, gift: { diamonds: 500, lamp: 5, giftBox: 1 } },
  { stage: 100, limit: 3, gift: { grovestag: 1, diamonds: 1000, giftBox: 2 } },
]

const timesOf = state(() => new Map<number, number>())

/** When the player was first seen beyond the stage; 0 before. */
function clearedAt(player: Player, stage: number): number {
  const times = timesOf(player)
  // Stores the time at the first call that finds the stage cleared, and later calls return it
  // unchanged. Without the has test the time would move forward with each look.
  if (!times.has(stage) && stagesOf(player) >= stage) times.set(stage, now())
  return times.get(stage) ?? 0
}

/**
 * Strangers get a made-up time from their level. At level 50 the reach is 70, so stage 65 counts
 * as cleared and stage 75 does not; for index 2 the time at stage 65 is 1,374 minutes after the
 * event starts.
 */
function firstToClear(stage: number, places: number): Ranking {
  const at = (time: number) => [time, stage, time]
  return {
    merit: (player) => at(clearedAt(player, stage)),
    stranger: ({ lv }, i) =>
      at(lv * 1.4 >= stage ? windowOf(RUSH).start + (20 * stage + 37 * i) * MINUTE : 0),
    rising: true,
    places,
  }
}

export const rankings: Rankings = Object.fromEntries(
  GIFTS.map(({ stage, limit }, i) => [FIRST_RANKING + i, firstToClear(stage, limit)]),
)

const giftsOf = (player: Player) =>
  statusesOf(player, RUSH).map((status, i) => ({
    ...status,
    cond: GIFTS[i]!.stage,
    count: rankingOf(FIRST_RANKING + i).length,
    rankId: FIRST_RANKING + i,
  }))

export const activities: Activities = {
  [RUSH]: {
    rows: GIFTS.map(({ stage, limit, gift }) => ({ cond: [0, stage, limit], reward: prizes(gift) })),
    // Position 1 belongs to FIRST_RANKING itself, hence the minus one.
    reached: (player, _, pos) => placeIn(FIRST_RANKING + pos - 1, player) > 0,
    changed: (player) => player.send('Activity.MsgRushRankUpdate', { rwdStatus: giftsOf(player) }),
  },
}

export const messages: Handlers = {
  'Activity.MsgRushPassInfoReq': (player) =>
    player.send('Activity.MsgRushPassInfoRsp', { rwdStatus: giftsOf(player) }),
  'Activity.MsgRushPassRwdReq'(player, { pos }) {
    if (claimRow(player, RUSH, pos))
      player.send('Activity.MsgRushPassRwdRsp', { result: true, rwdStatus: giftsOf(player) })
  },
}
