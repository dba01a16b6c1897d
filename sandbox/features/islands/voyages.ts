/*
 * Plays trips through the lantern isles. A trip is paid for with the nursery's mood and kept as a
 * `run` in the player's state; its points are taken one by one, and a door leads to the next map
 * once the monsters are beaten. Blessings and wounds stay in the run and are applied to the team
 * before each battle. Beating the boss marks the island as cleared and puts three prizes on offer,
 * which outlive the run. A cleared island can be skipped straight to that offer.
 */
import type { VarrowenIsland } from '../../../src/protocol'
import { dice } from '../../dice'
import type { Handlers } from '../../game'
import { type Player, state } from '../../player'
import { COINS, rewards } from '../../rewards'
import { tables } from '../../tables'
import { startBattle } from '../battle/battle'
import { type Team, teamOf, wildTeam } from '../battle/teams'
import { changeMood, houseOf } from '../breeding/house'
import { hatch } from '../elves/roster'
import { type Balls, putAway } from '../item/balls'
import { charge, give, reward } from '../item/goods'
import { gainOf, ISLES, prizesOf, traitAt } from './lantern_isles'

type Run = VarrowenIsland.SceneData
type Point = VarrowenIsland.PointData
type Prize = { id: number; count: number }

const [TRAIT, BOX, MONSTER, BOSS] = [1, 2, 3, 4]
/** Rows of `maprefresh`. */
const [CHEST, POUCH] = [1, 3]
const BATTLE = 27
/** Health is told in so many parts. */
const WHOLE = 10_000
/**
 * Must equal the number of prizes that `prizesOf` returns, as prices are looked up by it.
 */
const BALLS = 3

interface Voyager {
  cleared: Set<number>
  /**
   * Set when a trip starts and emptied when the player drops out; beating the boss doesn't end it.
   */
  run?: Run | undefined
  /** The island whose rewards are on offer. */
  offer?: { islandId: number; balls: Balls }
}

export const voyagerOf = state((): Voyager => ({ cleared: new Set() }))

/**
 * Counts the first island as cleared, so that it can be skipped without having been played.
 */
export function veteran(player: Player) {
  voyagerOf(player).cleared.add(1)
}

/**
 * Five points on each map. On the last one the boss takes the place of the second kind of monster.
 * Positions start at 1 and identify a point in later requests.
 */
function pointsOn(islandId: number, mapId: number): Point[] {
  const { species, maps } = ISLES[islandId - 1]!
  const step = tables.varrowenisland[islandId]!.mapID.indexOf(mapId)
  return [
    { type: TRAIT, id: traitAt(step) },
    { type: BOX, id: CHEST },
    { type: MONSTER, cardId: species[0] },
    step === maps - 1 ? { type: BOSS, cardId: species[2] } : { type: MONSTER, cardId: species[1] },
    { type: BOX, id: POUCH },
  ].map((point, at) => ({ ...point, pos: at + 1 }))
}

/**
 * Puts the boss first: [1021, 1061, 1023] becomes [1023, 1061, 1021]. `toReversed` makes a copy,
 * which leaves ISLES as it is.
 */
const bossTeam = ({ species }: (typeof ISLES)[number]) => species.toReversed()

/** Takes the mood for a trip; if the player can't go, they are refused. */
function setSail(player: Player, islandId: number): boolean {
  // An unknown island needs an infinite level, so it is refused like one that is still closed.
  const { rearing = Infinity, consume = 0 } = tables.varrowenisland[islandId] ?? {}
  const { lv, mood } = houseOf(player)
  const may = lv >= rearing && mood >= consume
  if (may) changeMood(player, -consume)
  else player.refuse()
  return may
}

function offerPrizes(player: Player, islandId: number): Prize[] {
  const prizes = prizesOf(islandId)
  const { offer } = voyagerOf(player)
  // Prizes left from an earlier offer are handed over before the new offer takes its place.
  if (offer) putAway(player, offer.balls)
  voyagerOf(player).offer = {
    islandId,
    balls: new Map(dice.shuffled(prizes).map((prize, at) => [at + 1, prize])),
  }
  return prizes
}

/** With the traits that it has found and the wounds that it has got. */
function onTheRun(team: Team, { addCharacter, blood }: Run): Team {
  // Changes the fighters in place. Blessings come first, because health is a share of the raised
  // `maxHp`: with 5000 parts left of 10,000 and a `maxHp` of 333, a fighter starts with 167.
  for (const fighter of team.fighters) {
    for (const { stats, factor } of addCharacter.map(gainOf))
      for (const stat of stats) fighter[stat] = Math.ceil(fighter[stat] * factor)
    const left = blood.find(({ uid }) => uid === fighter.uid)?.blood ?? WHOLE
    fighter.hp = Math.ceil((fighter.maxHp * left) / WHOLE)
  }
  return team
}

function noteWounds(run: Run, { fighters }: Team) {
  // The old entry is dropped first, so each fighter has one. Rounding up keeps a fighter with any
  // health above 0 parts, and a missing `hp` counts as unhurt.
  for (const { uid = 0, maxHp, hp = maxHp } of fighters)
    run.blood = [
      ...run.blood.filter((one) => one.uid !== uid),
      { uid, blood: Math.ceil((WHOLE * hp) / maxHp) },
    ]
}

function settle(player: Player, run: Run, { pos }: Point, result: boolean, rwdList: Prize[] = []) {
  // A lost battle leaves its point on the map, to be tried again, and adds no progress.
  if (result) {
    run.point = run.point.filter((point) => point.pos !== pos)
    run.progress[0]! += 1
  }
  const { addCharacter, progress, blood } = run
  player.send('VarrowenIsland.MsgVarrowenIslandPointRsp', {
    result,
    pos,
    rwdList,
    addCharacter,
    progress,
    blood,
  })
}

function fight(player: Player, run: Run, point: Point, teamIdx: number) {
  const isle = ISLES[run.islandId - 1]!
  const boss = point.type === BOSS
  // A common monster fights as a pair of its kind; the boss brings both kinds along.
  startBattle(player, {
    type: BATTLE,
    team: onTheRun(teamOf(player, teamIdx), run),
    foes: wildTeam(boss ? bossTeam(isle) : [point.cardId!, point.cardId!], isle.level, { boss }),
    ended({ won, team }, result) {
      const { cleared } = voyagerOf(player)
      // Wounds count after a defeat as well, and must be noted before `settle` sends them.
      noteWounds(run, team)
      if (won && boss) {
        cleared.add(run.islandId)
        player.send('VarrowenIsland.MsgVarrowenIslandPassUpdate', { passIslandIdList: [...cleared] })
      }
      settle(player, run, point, won, won && boss ? offerPrizes(player, run.islandId) : [])
      result(won ? { reward: rewards([COINS, 100 * isle.level], [4, 100 * isle.level]) } : {})
    },
  })
}

export const messages: Handlers = {
  'VarrowenIsland.MsgVarrowenIslandDataReq'(player) {
    const { cleared, run } = voyagerOf(player)
    const islandData = {
      petHouseLv: houseOf(player).lv,
      petHouseMood: houseOf(player).mood,
      passIslandIdList: [...cleared],
      islandBossPowers: ISLES.map((isle) =>
        bossTeam(isle).reduce((sum, id) => sum + hatch(0, id, isle.level).power, 0),
      ),
      ...(run && { sceneData: run, mapId: run.mapId }),
    }
    player.send('VarrowenIsland.MsgVarrowenIslandDataRsp', { islandData })
  },

  'VarrowenIsland.MsgVarrowenIslandProbeReq'(player, { islandId }) {
    if (!setSail(player, islandId)) return
    const maps = tables.varrowenisland[islandId]!.mapID
    const mapId = maps[0]!
    const point = pointsOn(islandId, mapId)
    // Progress is points done and points in total: two maps of five points give [0, 10]. A new
    // trip replaces one that is still under way.
    const run = {
      islandId,
      mapId,
      point,
      addCharacter: [],
      progress: [0, maps.length * point.length],
      blood: [],
    }
    voyagerOf(player).run = run
    player.send('VarrowenIsland.MsgVarrowenIslandProbeRsp', {
      petHouseMood: houseOf(player).mood,
      sceneData: run,
    })
  },

  'VarrowenIsland.MsgVarrowenIslandQuickReq'(player, { islandId }) {
    // Checked before `setSail`, so that a refusal costs no mood.
    if (!voyagerOf(player).cleared.has(islandId)) return player.refuse()
    if (setSail(player, islandId))
      player.send('VarrowenIsland.MsgVarrowenIslandQuickRsp', { rwdList: offerPrizes(player, islandId) })
  },

  'VarrowenIsland.MsgVarrowenIslandPointReq'(player, { pos, teamIdx }) {
    const { run } = voyagerOf(player)
    const point = run?.point.find((one) => one.pos === pos)
    if (!run || !point) return player.refuse()
    // Blessings and chests are settled at once below. A battle returns early instead, and settles
    // its point when it ends.
    if (point.type === TRAIT) run.addCharacter.push(point.id!)
    else if (point.type === BOX)
      reward(player, rewards(point.id === CHEST ? [COINS, 3000] : [6034, 3]), run.islandId)
    else return fight(player, run, point, teamIdx)
    settle(player, run, point, true)
  },

  'VarrowenIsland.MsgVarrowenIslandToNextReq'(player, { mapId }) {
    const { run } = voyagerOf(player)
    if (!run) return player.refuse()
    // Whoever has not heard the answer asks again.
    if (run.mapId !== mapId) {
      const hasDoor = tables.varrowenmap[run.mapId]!.delivery?.some(({ id }) => id === mapId)
      // Blessings and chests may be left behind, though they then can't be fetched later. The boss
      // needs no check, as its map has no door.
      if (!hasDoor || run.point.some(({ type }) => type === MONSTER)) return player.refuse()
      // Replaces just the map and its points; blessings, wounds and progress carry over.
      Object.assign(run, { mapId, point: pointsOn(run.islandId, mapId) })
    }
    player.send('VarrowenIsland.MsgVarrowenIslandToNextRsp', { sceneData: run })
  },

  'VarrowenIsland.MsgVarrowenIslandDropOutReq'(player) {
    // The mood isn't given back, but cleared islands and prizes on offer remain.
    voyagerOf(player).run = undefined
    player.send('VarrowenIsland.MsgVarrowenIslandDropOutRsp', {})
  },

  'VarrowenIsland.MsgVarrowenIslandSelectRwdReq'(player, { pos }) {
    const { offer } = voyagerOf(player)
    // Counts different balls that are still there, so a repeated or missing one makes the count
    // fall short of the request and is refused.
    const count = new Set(pos.filter((ball) => offer?.balls.has(ball))).size
    if (!offer || count !== pos.length || (count !== 1 && count !== BALLS)) return player.refuse()
    const { price } = tables.passReward[tables.varrowenisland[offer.islandId]!.passReward]!
    // Single picks cost more as balls run out: 0 diamonds with three left, 15 with two, 30 with
    // one. Taking the three at once costs 40.
    if (!charge(player, [price[count === BALLS ? BALLS : BALLS - offer.balls.size]!])) return
    const rwdList = pos.map((ball) => offer.balls.get(ball)!)
    // Picked balls leave the offer, so they can't be claimed again or be put away with the rest.
    for (const ball of pos) offer.balls.delete(ball)
    for (const { id, count } of rwdList) give(player, id, count)
    player.send('VarrowenIsland.MsgVarrowenIslandSelectRwdRsp', { result: true, pos, rwdList })
  },
}
