/*
 * Takes a player down the floors of the undercity, one fight at a time, until the season turns. A
 * win only marks the floor as won; the next request for information moves the player down, and
 * until then another fight is refused. Progress is kept in the object from descentOf, which is
 * changed in place because a running battle holds on to it. At the turn of a season newDay puts
 * the trainers back on the first floor and tells them so.
 */
import { dayStart } from '../../clock'
import type { Handlers } from '../../game'
import type { Player } from '../../player'
import { type Tables, tables as table, words } from '../../tables'
import { CHALLENGE, type Modes } from '../adventure/modes'
import { startBattle } from '../battle/battle'
import { type Counts, hasCount, useCount } from '../item/counts'
import { trainers } from '../role/role'
import { teamBelow } from './bonus'
import { FLOORS, foesOn, grantsDraw, speciesOn, traitsOn } from './floors'
import { settlementOf } from './ranking'
import { CLOSING, clearedBy, descentOf, isSeasonOn, SEASON, seasonBounds } from './season'
import { stockUp } from './treasure_hunt'

const BATTLE = 14
export const FIGHTS = 34

export const counts: Counts = {
  [FIGHTS]: { name: words('地下城战斗', 'Undercity fights', '지하 도시 전투'), daily: 10 },
}

export const tables: Tables = { configvalue: { 10359: { content: String(CLOSING) } } }

export const modes: Modes = {
  14: {
    tab: CHALLENGE,
    button: 1095,
    name: ['地下城', 'Undercity', '지하 도시'],
    line: [
      '深入地下，赢取装备和力量石。',
      'Go deep for gear and power stones.',
      '깊이 내려가 장비와 힘의 돌을 얻으세요.',
    ],
    rules: [
      '击败每层的怪物即可继续向下。赛季结束时按排名发放奖励。',
      'Beat each floor’s monster to go further down. The season ends with rewards by rank.',
      '층마다 몬스터를 이기면 더 내려갈 수 있습니다. 시즌이 끝나면 순위 보상을 받습니다.',
    ],
    picture: 'depths_none_jelly',
    count: FIGHTS,
  },
}

export function veteran(player: Player) {
  Object.assign(descentOf(player), { floor: 8, draws: 2, settlement: { floors: 16, row: 4 } })
}

function pushFloor(player: Player) {
  const { floor, draws, settlement } = descentOf(player)
  const { start, end } = seasonBounds()
  const cardIds = speciesOn(floor)
  player.send('Dungeons.MsgGetDungeonsInfoRsp', {
    season: SEASON,
    percent: (100 * clearedBy(player)) / FLOORS,
    robotPoolId: cardIds[0]!,
    characterIndex: traitsOn(floor),
    cardIds,
    passId: floor,
    fateCount: draws,
    seasonStartTime: start,
    // Its last second, since the page prints the day.
    seasonEndTime: end - 1,
    seasonReward: !!settlement,
    passAll: clearedBy(player) === FLOORS,
  })
}

/** A new season: all places are taken down before anybody goes back to the first floor. */
export function newDay() {
  if (dayStart() !== seasonBounds().start) return
  for (const [player, settlement] of trainers().map((player) => [player, settlementOf(player)] as const)) {
    // Only these fields start over, so unused draws are kept. When settlementOf gives nothing,
    // Object.assign skips it and an earlier settlement stays.
    Object.assign(descentOf(player), { floor: 1, won: false, earned: {} }, settlement && { settlement })
    pushFloor(player)
  }
}

export const messages: Handlers = {
  'Dungeons.MsgGetDungeonsInfoReq'(player) {
    const descent = descentOf(player)
    // The last floor has nothing below it, so won stays set there and further fights are refused
    // until the season turns.
    if (descent.won && descent.floor < FLOORS)
      Object.assign(descent, { floor: descent.floor + 1, won: false })
    pushFloor(player)
  },

  'Dungeons.MsgFightReq'(player) {
    const descent = descentOf(player)
    const { floor } = descent
    if (descent.won) return player.refuse()
    // The count is checked here but spent when the battle ends, so a lost fight costs one too.
    if (!isSeasonOn(player) || !hasCount(player, FIGHTS)) return
    startBattle(player, {
      type: BATTLE,
      team: teamBelow(player),
      foes: foesOn(floor),
      // If newDay has put the player back during the battle, a win on floor 8 meets floor 1 here
      // and is reported as lost, with no draw, no stock and no reward.
      ended(outcome, result) {
        // The season may have turned meanwhile.
        const won = outcome.won && descent.floor === floor
        const getFateCount = won && grantsDraw(floor)
        useCount(player, FIGHTS)
        descent.won = won
        if (getFateCount) descent.draws += 1
        if (won) stockUp(player)
        player.send('Dungeons.MsgBattleResRsp', { res: won, getFateCount, passAll: won && floor === FLOORS })
        result(won ? { reward: table.dungeonpass[floor]!.reward } : {})
      },
    })
  },
}
