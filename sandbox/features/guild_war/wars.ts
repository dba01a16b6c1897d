/*
 * Keeps the one war each guild has per day and writes the results of attacks into it. The first
 * request of a day makes both sides and plays a few attacks by strollers, so the log isn't empty.
 * Those and the players' battles end in the same settle, which updates stars, buff experience,
 * history and log together. Scores and the records sent out are derived from the holds on demand,
 * so there is no separate total to keep in step.
 */
import type { AlliFight } from '../../../src/protocol'
import { dayStart, MINUTE, now } from '../../clock'
import { onAll } from '../../rewards'
import { fightUnseen, type Outcome } from '../battle/course'
import { teamFrom } from '../battle/teams'
import { allGuilds, type Guild, levelOf, memberIn } from '../guild/guilds'
import { playerWith } from '../role/role'
import { BUFFS, DIFFICULTIES, RUINS, STARS } from './rules'
import { buffed, type Hold, holdRecord, manned, type Warrior, warriorOf } from './strongholds'
import { ATTACK, RAID } from './texts'

export interface Side {
  guild: Guild
  holds: Hold[]
}

/** A guild's war of one day. Its rival is always a guild of strollers. */
export interface War {
  day: number
  ours: Side
  theirs: Side
  buffExp: number
  /** The latest first. */
  log: AlliFight.AlliFightLog[]
}

const RAID_EXP = 40

/**
 * Keyed by the guild object itself, so an entry goes when its guild does; a copy of a guild would
 * find nothing.
 */
export const wars = new WeakMap<Guild, War>()

/**
 * A war from another day is replaced, not continued. Take what you need from the old one through
 * `wars` before calling this.
 */
export function warOf(guild: Guild): War {
  const last = wars.get(guild)
  if (last?.day === dayStart()) return last
  const ids = ({ members }: Guild) => members.map(({ roleId }) => roleId)
  const rival = allGuilds().find((other) => other !== guild)!
  const war = {
    day: dayStart(),
    ours: { guild, holds: manned(ids(guild)) },
    theirs: { guild: rival, holds: manned(ids(rival).filter((id) => !memberIn(guild, id))) },
    buffExp: 130,
    log: [],
  }
  wars.set(guild, war)
  skirmish(war)
  return war
}

/** Type and the defender's place of the attacks that strollers have made before the player comes. */
const SKIRMISHES: [side: 'ours' | 'theirs', type: number, pos: number][] = [
  ['ours', 3, 3],
  ['theirs', 2, 1],
  ['ours', 1, 2],
  ['theirs', 1, 4],
  ['ours', 3, 20],
]

function skirmish(war: War) {
  for (const [at, [side, type, pos]] of SKIRMISHES.entries()) {
    // Holds are sorted by ascending power, so the last match is the strongest stroller. Robots and
    // real players never attack here, and a side without strollers skips its turn.
    const strongest = war[side].holds.findLast(
      ({ defender }) => !defender.robot && !playerWith(defender.roleId),
    )
    if (!strongest) continue
    const attacker = warriorOf(strongest.defender.roleId)
    const hold = war[side === 'ours' ? 'theirs' : 'ours'].holds[pos - 1]!
    const outcome = fightUnseen({
      type: BATTLE,
      team: teamFrom(attacker.team),
      foes: defenceOf(hold, type),
      seed: at,
    })
    // The attacks lie 85, 68, 51, 34 and 17 minutes back, but not before the day began. Going from
    // oldest to latest lets settle put each at the front.
    const time = Math.max(war.day, now() - 17 * MINUTE * (SKIRMISHES.length - at))
    settle(war, { attacker, hold, type, time }, outcome)
  }
}

export const BATTLE = 27

/**
 * The table is relative to 10,000: type 1 gives 8000 - 10,000 = -2000, a fifth weaker, type 3 is
 * 30% stronger, and types 2 and 4 leave the defenders as they are.
 */
export const defenceOf = ({ defender }: Hold, type: number) =>
  buffed(teamFrom(defender.team), onAll(DIFFICULTIES[type - 1]! - 10_000, 1))

export const starsLost = ({ holds }: Side) => holds.reduce((sum, { stars }) => sum + stars, 0)
/**
 * Counts the thresholds reached. The starting 130 passes 0 and 100, so a war begins at level 2,
 * and five won raids of 40 bring it to 330 and level 3.
 */
export const buffLevel = ({ buffExp }: War) => Object.values(BUFFS).filter(({ exp }) => exp <= buffExp).length

interface Attack {
  attacker: Warrior
  hold: Hold
  type: number
  time: number
}

/** Writes what an attack has done into the stronghold, its records and the log. */
export function settle(war: War, { attacker, hold, type, time }: Attack, { won, hisId }: Outcome) {
  // The side is found by identity, so the hold must be the war's own object and not a copy.
  const own = war.theirs.holds.includes(hold)
  const [side, other] = own ? [war.ours, war.theirs] : [war.theirs, war.ours]
  // A win can't take more stars than are left: type 3 against a hold with 2 stars gains 1. This
  // also covers a hold that others have hit while the fight was running.
  const gained = won && type !== RUINS ? Math.min(type, STARS - hold.stars) : 0
  hold.stars += gained
  if (won && type === RUINS) war.buffExp += RAID_EXP
  const { name, roleId, team } = attacker
  hold.attacks.unshift({ challengerName: name, roleId, time, battleData: team, success: won, type, hisId })
  const { defender } = hold
  // The stars must be added before this, because the list includes the new total. Its order is
  // positional, so new values belong at the end.
  const args = [
    side.guild.name,
    name,
    defender.name,
    +won,
    hold.pos,
    gained,
    starsLost(other),
    defender.roleId,
    +defender.robot,
  ]
  war.log.unshift({ selfLog: +own, time, logId: type === RUINS ? RAID : ATTACK, args: args.map(String) })
}

/** Score, points for wins and losses, and stars. Guilds without a player's war have those of their level. */
export function standingOf(guild: Guild, stars = 3 * levelOf(guild)): [number, number, number] {
  // A level 5 guild without a war gets 15 stars and 100 points, so a score of 250. With 0 stars
  // passed in, it has just the 100.
  const points = 20 * levelOf(guild)
  return [points + 10 * stars, points, stars]
}

function sideRecord(side: Side, other: Side): AlliFight.AlliFightData {
  const { name, id } = side.guild
  const [allScore, winFailScore, stars] = standingOf(side.guild, starsLost(other))
  const strongHoldData = side.holds.map(holdRecord)
  return {
    alliName: name,
    aid: id,
    servid: 1,
    strongHoldData,
    stars,
    boundStars: stars,
    winFailScore,
    allScore,
  }
}

export const mainData = ({ ours, theirs }: War) => ({
  weAlli: sideRecord(ours, theirs),
  otherAlli: sideRecord(theirs, ours),
})
