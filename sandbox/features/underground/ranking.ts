import type { Handlers } from '../../game'
import type { Player } from '../../player'
import { COINS, DIAMONDS, rewards, rows } from '../../rewards'
import type { Tables } from '../../tables'
import { stoneId, TOPAZ } from '../gear/stone_kinds'
import { reward } from '../item/goods'
import { placeIn, type Rankings, rankingOf } from '../rank/ranks'
import { clearedBy, type Descent, descentOf, SEASON } from './season'

const RANKING = 129
/** Nobody descends before. */
const FROM_LEVEL = 30
const CHAMPIONS_PRIZE = 1121
const [ONE_PLACE, SHARE] = [1, 2]

/** A place each for the first four, then shares of the ranking in percent. */
const TIERS = [
  { diamonds: 1000, stone: 5 },
  { diamonds: 800, stone: 5 },
  { diamonds: 600, stone: 4 },
  { diamonds: 400, stone: 4 },
  { diamonds: 300, stone: 3, share: 50 },
  { diamonds: 200, stone: 3, share: 75 },
  { diamonds: 100, stone: 2, share: 100 },
]

function prizeOf(row: number) {
  const { diamonds, stone } = TIERS[row - 1]!
  const prize = rewards([DIAMONDS, diamonds], [stoneId(TOPAZ, stone), 1], [COINS, 100 * diamonds])
  return row === 1 ? [...rewards([CHAMPIONS_PRIZE, 1]), ...prize] : prize
}

/** Where the three leaders stand in the city above: south of the fountain, where no button of the main screen lies. */
const STATUES = [
  [50, 56],
  [46, 58],
  [54, 58],
]

export const tables: Tables = {
  dungeon: { [SEASON]: { showcard: CHAMPIONS_PRIZE } },
  dungeonreward: rows(TIERS.length, (row) => {
    const { share } = TIERS[row - 1]!
    return {
      quarter: SEASON,
      reward: prizeOf(row),
      rewardtype: share ? SHARE : ONE_PLACE,
      ranking: share ? share * 10_000 : row,
    }
  }),
  configvalue: { 10370: { content: JSON.stringify(STATUES) } },
}

export const rankings: Rankings = {
  [RANKING]: {
    merit: (player) => [clearedBy(player)],
    stranger: ({ lv }) => [Math.max(0, lv + 1 - FROM_LEVEL)],
  },
}

/** What the player would earn if the season ended now; nothing without a cleared floor. */
export function settlementOf(player: Player): Descent['settlement'] {
  const place = placeIn(RANKING, player)
  if (!place) return undefined
  const percent = (100 * place) / rankingOf(RANKING).length
  const row = 1 + TIERS.findIndex(({ share }, i) => (share ? percent <= share : place === i + 1))
  return { floors: clearedBy(player), row }
}

export const messages: Handlers = {
  'Dungeons.MsgGetStatueDataReq': (player) =>
    player.send('Dungeons.MsgGetStatueDataRsp', { statueData: rankingOf(RANKING).slice(0, STATUES.length) }),

  'Dungeons.MsgSendRwdByPlayerReq'(player) {
    const { floors = 0, row = 0 } = descentOf(player).settlement ?? {}
    player.send('Dungeons.MsgSendRwdByPlayerRsp', {
      season: SEASON,
      beforePassIdCount: floors,
      rewardId: row,
    })
  },

  'Dungeons.MsgGetRwdByPlayerReq'(player) {
    const descent = descentOf(player)
    if (descent.settlement) reward(player, prizeOf(descent.settlement.row))
    descent.settlement = undefined
    player.send('Dungeons.MsgGetRwdByPlayerRsp', { stauts: true })
  },
}
