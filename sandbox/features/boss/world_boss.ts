/*
 * Runs a boss that all players share, open in two daily windows and fought through a Raid. No
 * timer drives it: worldBoss() brings the shared state up to date whenever someone asks, paying
 * out a closed window and then setting up the next, so other code here reaches the raid through
 * it. Players who asked for the boss's state are told again at each window edge by a timer of
 * their own, until left() stops it. The tables are built from the same constants that the rules
 * use.
 */
import { after, DAY, dayStart, now } from '../../clock'
import { dice } from '../../dice'
import type { Handlers } from '../../game'
import { type Player, shared, state } from '../../player'
import { amountsOf } from '../../rewards'
import { type Tables, words } from '../../tables'
import { prizes } from '../activity/prizes'
import { native } from '../elves/natives'
import type { Counts } from '../item/counts'
import { post } from '../mail/mail'
import { button, level, NOWHERE } from '../main/button'
import { strollers } from '../map/strollers'
import type { Rankings } from '../rank/ranks'
import { roleOf, trainers } from '../role/role'
import { everyDay, hours } from '../schedule/hours'
import { Raid, type RaidRules, rankingIn } from './raid'

const ID = 1
const HOURS = 6
/** The id of its button, its ranking and its lucky reward, and the first of its prizes. */
export const WORLD = 1_511_300
/**
 * The raid's own letter takes WORLD + 1 and WORLD + 2, so these ids start after it.
 */
export const LUCKY_LETTER = { title: WORLD + 3, text: WORLD + 4 }
const LUCKY_PRIZE = prizes({ diamonds: 50, chest: 1, largeTonic: 2 })
const BOSS = native('world-boss')
/** Its levels, one for each window in turn. */
const LEVELS = [60, 62, 65]

/**
 * The bands must follow on from each other without gaps, as their order numbers the rows in the
 * tables. `fights` is the id of a count, not a number of fights.
 */
export const WORLD_RAID: RaidRules = {
  maxHp: 80_000,
  windows: [hours(12, 13), hours(20, 21)],
  battleType: 10,
  fights: 8,
  zeal: 0.3,
  letter: { title: WORLD + 1, text: WORLD + 2 },
  bands: [
    { ranking: [1, 1], reward: prizes({ diamonds: 200, purpleStandIn: 1, core: 3 }) },
    { ranking: [2, 2], reward: prizes({ diamonds: 150, blueStandIn: 1, core: 2 }) },
    { ranking: [3, 3], reward: prizes({ diamonds: 100, core: 2, coins: 20_000 }) },
    { ranking: [4, 10], reward: prizes({ diamonds: 60, core: 1, coins: 15_000 }) },
    { ranking: [11, 100], reward: prizes({ diamonds: 30, coins: 10_000 }) },
  ],
}
const { windows, bands, maxHp } = WORLD_RAID

/**
 * A band's place in the list gives its id: the fourth, [4, 10], becomes WORLD + 4 with the rank
 * '4-10'. The Set folds [1, 1] into plain '1'.
 */
export const tables: Tables = {
  boss: {
    [ID]: {
      cardid: LEVELS.map(() => BOSS),
      point: [92, 50],
      activeid: HOURS,
      ranktype: LEVELS.map(() => WORLD),
      luckyreward: LEVELS.map(() => WORLD),
    },
  },
  worldboss: Object.fromEntries(LEVELS.map((lv, at) => [at + 1, { lv }])),
  limitedtimeactive: { [HOURS]: everyDay(...windows) },
  rankingawards: Object.fromEntries(
    bands.map(({ ranking }, at) => [
      WORLD + 1 + at,
      { rankid: WORLD, rank: [...new Set(ranking)].join('-'), reward: WORLD + 1 + at },
    ]),
  ),
  reward: {
    [WORLD]: { rewardDefs: LUCKY_PRIZE },
    ...Object.fromEntries(bands.map(({ reward }, at) => [WORLD + 1 + at, { rewardDefs: reward }])),
  },
  buttonsort: {
    [WORLD]: button(NOWHERE, 0, 'bone-6', ['世界首领', 'World boss', '월드 보스'], level(20), 121),
  },
}

export const counts: Counts = {
  [WORLD_RAID.fights]: { name: words('世界首领挑战', 'world boss fights', '월드 보스 도전'), daily: 3 },
}

/** The windows from yesterday to tomorrow, as stamps. */
const windowsAround = () =>
  [-DAY, 0, DAY].flatMap((day) =>
    windows.map(({ start, endl }) => ({ start: dayStart() + day + start, end: dayStart() + day + endl })),
  )
/**
 * Yesterday's windows have begun at any hour, so there is one to find even before noon.
 */
const lastWindow = () => windowsAround().findLast(({ start }) => start <= now())!

/**
 * Shared by all players. The window's start and end are kept with the raid, so a later call can
 * tell that time has moved on.
 */
const visit = shared(() => ({
  ...lastWindow(),
  turn: 0,
  raid: new Raid(WORLD_RAID),
  /** Those of the last draw. */
  luck: strollers.slice(3, 6).map(({ look }) => ({ name: look.name })),
}))

/**
 * Draws three different winners from those who did damage and the strollers together. Only real
 * players get the letter; a stroller just lends a name.
 */
function drawLots({ damage }: Raid) {
  const entrants = [...damage.keys(), ...strollers]
  return dice
    .shuffled(entrants)
    .slice(0, 3)
    .map((lucky) => {
      if ('look' in lucky) return { name: lucky.look.name }
      post(lucky, LUCKY_LETTER, amountsOf(LUCKY_PRIZE))
      return { name: roleOf(lucky).name }
    })
}

/** A window that has closed pays out; the next one brings the next boss. */
export function worldBoss() {
  const boss = visit()
  // This must come before the swap below, which throws the old raid away together with its damage
  // list. The lots are drawn only when pay() reports true.
  if (now() >= boss.end && boss.raid.pay()) boss.luck = drawLots(boss.raid)
  // The turn goes 0, 1, 2 and back to 0, one step per swap, however many windows went by since the
  // last call.
  if (lastWindow().start !== boss.start)
    Object.assign(boss, lastWindow(), { turn: (boss.turn + 1) % LEVELS.length, raid: new Raid(WORLD_RAID) })
  return boss
}

/**
 * A function rather than the raid itself, since the raid is replaced with each new window.
 */
export const rankings: Rankings = { [WORLD]: rankingIn(() => worldBoss().raid) }

const watchOf = state((): { stop?(): void } => ({}))

/** Tells how the boss stands, now and whenever a window opens or closes. */
function keepTold(player: Player) {
  const { turn, raid, luck } = worldBoss()
  player.send('WorldBoss.MsgWorldBossInfoRsp', {
    bossInfo: { id: ID, index: turn + 1, bossId: turn + 1, hp: raid.hp, maxhp: maxHp, luck },
    myDamage: raid.damage.get(player) ?? 0,
  })
  // Strictly later than now, so a timer that fires right on an edge moves on to the next one.
  // Tomorrow's windows make sure that one is found.
  const next = windowsAround()
    .flatMap(({ start, end }) => [start, end])
    .find((edge) => edge > now())!
  // Drops the timer before, so that repeated requests don't leave several running for one player.
  left(player)
  watchOf(player).stop = after(next - now(), () => keepTold(player))
}

export const left = (player: Player) => watchOf(player).stop?.()

export const messages: Handlers = {
  'WorldBoss.MsgWorldBossInfoReq': keepTold,

  'WorldBoss.MsgBossBattleReq'(player) {
    const { turn, raid } = worldBoss()
    // The callback tells every trainer online, since they all share the boss's health.
    raid.fight(player, [BOSS], LEVELS[turn]!, () => {
      for (const each of trainers()) if (each.online) keepTold(each)
    })
  },
}
