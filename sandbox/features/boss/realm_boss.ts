/*
 * Runs a boss that all players wear down together and that is replaced each day. The HP, the
 * ranking and the fights all reach the raid through `realmRaid`, whose first call on a new day
 * pays out the old raid and sets up the next. Apart from that shared raid, each player has a daily
 * number of finished fights, which opens chests. The opening hours, the battle and the damage are
 * handled by `Raid` under the rules given here.
 */
import { dayStart } from '../../clock'
import type { Handlers } from '../../game'
import { daily, type Player, shared } from '../../player'
import { type Tables, words } from '../../tables'
import { prizes } from '../activity/prizes'
import { native } from '../elves/natives'
import { teamsOf } from '../formation/teams'
import { claims } from '../item/claims'
import type { Counts } from '../item/counts'
import { button, level, NOWHERE } from '../main/button'
import { strollers } from '../map/strollers'
import { type Rankings, rankingOf } from '../rank/ranks'
import { playerWith, roleOf } from '../role/role'
import { everyDay, hours } from '../schedule/hours'
import { Raid, type RaidRules, rankingIn } from './raid'

export const REALM_BUTTON = 1150
const RANKING = 132
const [EARLY, LATE] = [hours(10, 14), hours(18, 22)]
const LEVEL = 55
/**
 * The boss must come first, because `Raid` multiplies the HP of the first fighter alone.
 */
const BROOD = [native('realm-boss'), 1082, 1082]
/** The hub reads the button's level as a day of the server. */
const FROM_DAY = 7
const [FOR_RANK, FOR_FIGHTS] = [1, 2]

/**
 * Bands must run from the best place down, as the payout takes the first whose last place is not
 * passed: place 11 gets the fourth band, and place 201 gets nothing. With a zeal of 0.6, a
 * stroller of power 10,000 counts as having dealt 6,000 from the start.
 */
export const REALM_RAID: RaidRules = {
  maxHp: 200_000,
  windows: [EARLY, LATE],
  battleType: 30,
  fights: 51,
  zeal: 0.6,
  letter: { title: 1_511_401, text: 1_511_402 },
  bands: [
    { ranking: [1, 1], reward: prizes({ diamonds: 300, goldStandIn: 1, lamp: 3 }) },
    { ranking: [2, 3], reward: prizes({ diamonds: 200, purpleStandIn: 1, lamp: 2 }) },
    { ranking: [4, 10], reward: prizes({ diamonds: 120, blueStandIn: 1, lamp: 1 }) },
    { ranking: [11, 30], reward: prizes({ diamonds: 60, stardust: 20 }) },
    { ranking: [31, 200], reward: prizes({ diamonds: 30, stardust: 10 }) },
  ],
}

/**
 * The last chest takes five fights: the three daily ones and the two priced in `counts`.
 */
const CHESTS = [
  { fights: 1, reward: prizes({ coins: 10_000, tonic: 3 }) },
  { fights: 2, reward: prizes({ diamonds: 20, stardust: 10 }) },
  { fights: 3, reward: prizes({ diamonds: 40, core: 2, whetstone: 5 }) },
  { fights: 5, reward: prizes({ diamonds: 80, chest: 1, lamp: 2 }) },
]

/**
 * Reward rows are numbered from 1, bands before chests, so the bands take 1 to 5 and the chests 6
 * to 9. A chest's `ranking` holds its number of fights instead of places.
 */
export const tables: Tables = {
  limitedtimeactive: { 4: everyDay(EARLY), 5: everyDay(LATE) },
  crossbossrwd: Object.fromEntries(
    [
      ...REALM_RAID.bands.map((band) => ({ type: FOR_RANK, ...band })),
      ...CHESTS.map(({ fights, reward }) => ({ type: FOR_FIGHTS, ranking: [fights], reward })),
    ].map((row, at) => [at + 1, row]),
  ),
  buttonsort: {
    [REALM_BUTTON]: button(
      NOWHERE,
      0,
      'helmet-6',
      ['跨服首领', 'Realm boss', '통합 보스'],
      level(FROM_DAY),
      260,
    ),
  },
}

export const counts: Counts = {
  [REALM_RAID.fights]: {
    name: words('跨服首领挑战', 'realm boss fights', '통합 보스 도전'),
    daily: 3,
    prices: [50, 100],
    pricesIn: ['consume', 47],
  },
}

const visit = shared(() => ({ day: dayStart(), raid: new Raid(REALM_RAID) }))

/** Each day has a boss of its own; the one before pays out. */
export function realmRaid(): Raid {
  const boss = visit()
  // The change of day is noticed only when somebody calls, so the payout waits for that call.
  if (boss.day !== dayStart()) {
    // The damage lives in the old raid, so it must be paid before the next line replaces it.
    boss.raid.pay()
    // The shared object is changed in place, so that the next visit finds the new raid too.
    Object.assign(boss, { day: dayStart(), raid: new Raid(REALM_RAID) })
  }
  return boss.raid
}

export const rankings: Rankings = { [RANKING]: rankingIn(realmRaid) }

/**
 * Goes up when a fight ends with a result, while the use in `counts` is spent when it begins. A
 * fight that is given up costs a use but brings no chest nearer.
 */
export const foughtToday = daily(() => ({ count: 0 }))

const chests = claims({
  daily: true,
  // Positions count from 1: `pos` 3 is the chest at index 2, reached with three fights.
  reached: (player, pos) => foughtToday(player).count >= CHESTS[pos - 1]!.fights,
  reward: (pos) => CHESTS[pos - 1]?.reward,
})

function tellChests(player: Player) {
  const countRwd = CHESTS.map((_, at) => ({ status: chests.status(player, at + 1) }))
  player.send('CrossBoss.MsgGetCountRwdDataRsp', { count: foughtToday(player).count, countRwd })
}

export function midnight(player: Player) {
  // Called only for its effect. The first player's call pays and replaces the old raid; for the
  // next ones the day already matches.
  realmRaid()
  tellChests(player)
}

/**
 * The leader may be a player or a stroller. A player's default team is numbered from 1, and if no
 * team is found the caller sends an empty list.
 */
function teamOfLeader(roleId: number) {
  const player = playerWith(roleId)
  if (player) return teamsOf(player)[roleOf(player).defaultteam - 1]?.info
  return strollers.find(({ look }) => look.roleId === roleId)?.team
}

export const messages: Handlers = {
  'CrossBoss.MsgGetCountRwdDataReq': tellChests,
  'CrossBoss.MsgGetCountRwdReq': (player, { pos }) => void chests.claim(player, pos),
  'CrossBoss.MsgGetHpReq': (player) => player.send('CrossBoss.MsgGetHpRsp', { hp: realmRaid().hp }),

  'CrossBoss.MsgGetClientDataReq'(player) {
    const { roleId, name, head, servid = 1 } = rankingOf(RANKING)[0]!
    player.send('CrossBoss.MsgGetClientDataRsp', {
      ...{ bossLv: LEVEL, maxHp: REALM_RAID.maxHp, name, head, servid },
      clientNmberOneData: { info: teamOfLeader(roleId) ?? [] },
    })
  },

  'CrossBoss.MsgBattleBossReq'(player) {
    // The callback runs before the result goes out, so the client has the new count and chests by
    // then.
    realmRaid().fight(player, BROOD, LEVEL, () => {
      foughtToday(player).count += 1
      tellChests(player)
    })
  },
}
