/*
 * Answers the request for dungeon information with a fixed first floor and a weekly season, and
 * supplies twenty like floors on one map along with a ranking entry.
 */
import { field } from '../../art/world/field'
import { DAY, now } from '../../clock'
import type { Handlers } from '../../game'
import { rows } from '../../rewards'
import type { Tables } from '../../tables'
import type { Rankings } from '../rank/ranks'

const { born, folk, gate } = field.places
const FLOORS = 20

export const tables: Tables = {
  dungeonpass: rows(FLOORS, () => ({ map: 100101, born: folk.ranger ?? born, door: gate })),
  configvalue: {
    // Seconds before the end of a season without fights.
    10359: { content: '600' },
  },
}

const SEASON = 7 * DAY

/**
 * Strangers get a quarter of their level, rounded down: level 30 gives 7.
 */
export const rankings: Rankings = { 123: { merit: () => [1], stranger: ({ lv }) => [Math.floor(lv / 4)] } }

export const messages: Handlers = {
  // A season of the city below ends every week.
  'Dungeons.MsgGetDungeonsInfoReq'(player) {
    // Taking off the remainder goes back to a whole multiple of seven days on the clock, so
    // requests within the same week get the same start.
    const seasonStartTime = now() - (now() % SEASON)
    player.send('Dungeons.MsgGetDungeonsInfoRsp', {
      season: Math.floor(now() / SEASON) % 100,
      percent: 0,
      robotPoolId: 1,
      passId: 1,
      fateCount: 0,
      seasonStartTime,
      seasonEndTime: seasonStartTime + SEASON,
      seasonReward: false,
      passAll: false,
    })
  },
}

export const placeholder = true
