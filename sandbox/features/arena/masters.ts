/*
 * Keeps a ranking of ten places for each master series. The strangers in it are worked out from
 * series and place whenever a list is needed; only the player's own place is stored, and rankingOf
 * inserts the player there. A won battle can improve that place, and midnight mails a prize for
 * each series fought in where the player holds one. Teams for a series may contain only creatures
 * of its attribute.
 */
import type { Handlers } from '../../game'
import { type Player, state } from '../../player'
import { refusal } from '../../refusals'
import { amountsOf, COINS, DIAMONDS, rewards, rows } from '../../rewards'
import { type Tables, words } from '../../tables'
import { startBattle } from '../battle/battle'
import { teamOfPower } from '../battle/might'
import { teamFrom } from '../battle/teams'
import { card } from '../elves/species'
import type { TeamRules } from '../formation/members'
import { lineupOf, lineupsOf, recordOf, TEAM_KINDS, TeamType } from '../formation/teams'
import { type Counts, hasCount, useCount } from '../item/counts'
import { post } from '../mail/mail'
import { roleOf } from '../role/role'
import { ARENA_BATTLE, ARENA_POINTS, type Rival, rivalAt } from './rivals'
import { LETTERS } from './texts'

export const MASTER = 38
/**
 * Series are numbered from 1, and the same number serves as lineup index, attribute and key of the
 * player's places.
 */
const SERIES = Array.from({ length: TEAM_KINDS[TeamType.master]!.teams }, (_, at) => at + 1)
const PLACES = 10

const OWN_PLACE = refusal('这是你自己的名次', 'That place is yours already', '이미 내 순위입니다')

export const counts: Counts = {
  [MASTER]: { name: words('大师挑战', 'master challenges', '마스터 도전'), daily: 5, prices: [30, 50, 80] },
}

/**
 * Each place is worth one share more than the next: place 1 gets ten shares, or 50 diamonds, 15000
 * coins and 150 points, and place 10 a single one.
 */
function prizeFor(place: number) {
  const worth = PLACES + 1 - place
  return rewards([DIAMONDS, 5 * worth], [COINS, 1500 * worth], [ARENA_POINTS, 15 * worth])
}

export const tables: Tables = {
  arearankmasterwd: rows(SERIES.length * PLACES, (id) => {
    // Ids run through the places of one series before the next: id 13 is place 3 of attribute 2.
    const rank = 1 + ((id - 1) % PLACES)
    return { attribute: Math.ceil(id / PLACES), rank, reward: prizeFor(rank) }
  }),
}

const isOfSeries = (species: number, series: number) => !!card[species]?.attribute?.includes(series)

export const teamRules: TeamRules = {
  [TeamType.master](player, members, { index }) {
    // Empty slots pass, so a team need not be full.
    const fits = members.every((member) => !member || isOfSeries(member.id, index))
    if (!fits) player.refuse()
    return fits
  },
}

/** The player's place by series; none where the player is not ranked. */
export const placesOf = state((): Record<number, number> => ({}))
/** The series in which the player has fought since the last payout. */
const foughtBy = state(() => new Set<number>())

export function veteran(player: Player) {
  placesOf(player)[1] = 7
}

/**
 * The player as a list entry. The flag isRobot is true for a person, as in rivalAt. Level and
 * species may stay empty because nobody fights this entry: a challenge to one's own place is
 * refused. Without a lineup the power shows as 0.
 */
function self(player: Player, series: number): Rival {
  const { roleId, name, sex, head, title, wardrobe } = roleOf(player)
  const lineup = lineupsOf(player).find(
    ({ teamType, index }) => teamType === TeamType.master && index === series,
  )
  const power = (lineup && recordOf(player, lineup).power) ?? 0
  return { roleId, name, sex, head, title, wardrobe, isRobot: true, power, level: 0, species: [] }
}

/**
 * The strangers' ladder ranks spread out quadratically, so power falls down the list: series 1
 * takes ranks 61, 86, 161 and so on.
 */
function rankingOf(player: Player, series: number): Rival[] {
  const strangers = Array.from({ length: PLACES }, (_, at) =>
    rivalAt(60 + series + 25 * at * at, (series + at) % 3 === 0),
  )
  const place = placesOf(player)[series]
  // The player pushes the strangers from that place on down by one, and the last drops out to keep
  // ten. At place 7, the former seventh is shown eighth.
  return place ? strangers.toSpliced(place - 1, 0, self(player, series)).slice(0, PLACES) : strangers
}

const pushSeries = (player: Player, series: number) =>
  player.send('ZuvoArena.MsgGetMasterSeriesDataRsp', { masterSeriesData: rankingOf(player, series) })

/** Up to three of the series' element. */
function foesOf({ level, power, species }: Rival, series: number) {
  const kin = Object.keys(card)
    .map(Number)
    .filter((id) => isOfSeries(id, series))
  // Integer keys are listed in ascending order, so this takes the three highest ids of the series.
  // The rival's own species step in when the series has no creature at all.
  return teamOfPower((kin.length > 0 ? kin : species).slice(-3), level, power)
}

export function midnight(player: Player) {
  for (const series of foughtBy(player)) {
    const place = placesOf(player)[series]
    // Fighting without ever winning a place earns no letter.
    if (place) post(player, LETTERS.master, amountsOf(prizeFor(place)), [`${place}`])
  }
  foughtBy(player).clear()
}

export const messages: Handlers = {
  'ZuvoArena.MsgGetMasterAllDataReq': (player) =>
    player.send('ZuvoArena.MsgGetMasterAllDataRsp', {
      masterAllData: SERIES.map((series) => rankingOf(player, series)[0]!),
    }),

  'ZuvoArena.MsgGetMasterSeriesDataReq': (player, { series }) =>
    SERIES.includes(series) ? pushSeries(player, series) : player.refuse(),

  'ZuvoArena.MsgGetRankMasterReq': (player) =>
    player.send('ZuvoArena.MsgGetRankMasterRsp', {
      rank: SERIES.map((series) => placesOf(player)[series] ?? 0),
    }),

  'ZuvoArena.MsgBattleMasterReq'(player, { pos, series }) {
    const lineup = lineupOf(player, TeamType.master, series)
    const foe = lineup && rankingOf(player, series)[pos - 1]
    // An unranked player counts as eleventh, so a win against any listed place brings a first
    // ranking.
    const before = placesOf(player)[series] ?? PLACES + 1
    if (!lineup || !foe) return player.refuse()
    if (pos === before) return player.refuse(OWN_PLACE)
    if (!hasCount(player, MASTER)) return
    const started = startBattle(player, {
      type: ARENA_BATTLE,
      team: teamFrom(recordOf(player, lineup)),
      foes: foesOf(foe, series),
      ended({ won }, result) {
        // The place only improves: from 7, beating place 3 gives 3, while beating place 9 changes
        // nothing.
        if (won && pos < before) placesOf(player)[series] = pos
        // Sent after the place is stored, so that the list already shows the new order.
        pushSeries(player, series)
        result({
          reward: rewards([ARENA_POINTS, won ? 30 : 10]),
          args: [placesOf(player)[series] ?? before, before],
        })
      },
    })
    if (!started) return
    // As on the ladder, the attempt and the claim to a prize count only for a battle that began.
    useCount(player, MASTER)
    foughtBy(player).add(series)
  },
}
