/*
 * Builds the state of one exploration and the view of it that is sent out. newRun lays the plots
 * for a chosen land and starts with an empty health map; explorerOf has room for one run per
 * player. landOf then joins the run with the teams' current stands, hides what lies under covered
 * plots and adds the totals of what the land holds.
 */
import type { Adventureland } from '../../../src/protocol'
import { BORN_PLOT, COLUMNS, PLOTS } from '../../art/world/garden'
import { dice } from '../../dice'
import { type Player, state } from '../../player'
import { teamsOf } from '../formation/teams'
import { ELITE, poolOf, sceneOf } from './lands'
import { BUFFS, HEAL, PICK, REVIVE, TELEPORT, Thing, Type } from './things'

export const [COVERED, OPENED, DONE] = [0, 1, 2]
export const FULL = 10_000

export type Plot = Adventureland.GridData
export type Event = Pick<Plot, 'type' | 'eventId' | 'num'>

/** A land that is being explored. */
export interface Run extends Omit<Adventureland.CurLandData, 'team' | 'gridInfo' | 'eventInfo'> {
  plots: Plot[]
  /** In parts of ten thousand, by the creatures' uids; who isn't there is unhurt. */
  health: Map<number, number>
  /** The trainer has been there. */
  isReached?: boolean
}

export const explorerOf = state((): { run?: Run | undefined } => ({}))

const several = (count: number, type: number, eventId: number): Event[] =>
  Array(count).fill({ type, eventId })

/** The boss waits in one of the two northern lines; all else lies anywhere. */
function layPlots({ passId, bossIndex }: Adventureland.LandListData): Plot[] {
  // These are twenty events, so the board needs at least twenty covered plots besides the lair, or
  // free[at] runs out and Object.assign throws. The key plots hold 1, 1 and 2, just the four that
  // the two oak chests and the gold one ask for in things.ts.
  const events: Event[] = [
    ...[1, 1, 2].map((num) => ({ type: Type.keys, eventId: Thing.keys, num })),
    ...several(2, Type.box, Thing.box),
    ...several(1, Type.box, Thing.goldenBox),
    ...Object.keys(BUFFS).map((id) => ({ type: Type.buff, eventId: Number(id) })),
    ...several(1, Type.spikes, Thing.spikes),
    ...several(1, Type.bog, Thing.bog),
    ...[Thing.rowBomb, Thing.columnBomb, Thing.bomb].map((eventId) => ({ type: Type.bomb, eventId })),
    ...several(2, Type.boulder, Thing.boulder),
    ...[1, 2, 3].map((pack) => ({ type: Type.pack, eventId: poolOf(passId, pack) })),
    ...several(1, Type.elite, poolOf(passId, ELITE)),
  ]
  const plots = PLOTS.map((_, at): Plot => ({ index: at + 1, status: at + 1 === BORN_PLOT ? DONE : COVERED }))
  const lair = dice.pick(plots.slice(0, 2 * COLUMNS))
  // bossIndex counts from 1: in land 3 the second boss is 100 * 3 + 4 + 2 = 306.
  Object.assign(lair, { type: Type.boss, eventId: poolOf(passId, ELITE + bossIndex) })
  // The lair is still covered, so it has to be left out explicitly, or another event could
  // overwrite the boss.
  const free = dice.shuffled(plots.filter((plot) => plot !== lair && plot.status === COVERED))
  for (const [at, event] of events.entries()) Object.assign(free[at]!, event)
  return plots
}

export const newRun = (pos: number, land: Adventureland.LandListData): Run => ({
  pos,
  passId: land.passId,
  sceneId: sceneOf(land.passId),
  bornPoint: BORN_PLOT,
  action: 18,
  actionBuyCount: 0,
  keyNum: 0,
  seckillCard: 1,
  buffList: [],
  itemBag: [TELEPORT, PICK, REVIVE, HEAL].map((id) => ({
    id,
    leftCount: Number(id === PICK || id === HEAL),
    buyCount: 0,
    buyLimit: 3,
  })),
  passReward: [],
  exploreReward: [],
  isFinished: false,
  plots: layPlots(land),
  health: new Map(),
})

/** The uids on a battle team's places; 0 where nobody stands. */
export const standOf = (player: Player, teamIndex = 1) => teamsOf(player)[teamIndex - 1]?.form?.stand ?? []

/**
 * Place 0 is empty and has no health. A stored 0 stays 0, because ?? falls back to FULL only when
 * the uid is missing.
 */
export const healthOf = ({ health }: Run, uid: number) => (uid ? (health.get(uid) ?? FULL) : 0)

function totalsOf(plots: Plot[]): Adventureland.EventData[] {
  const totals = new Map<string, Adventureland.EventData>()
  for (const { type: occType, eventId: occId = 0 } of plots) {
    // Joins both numbers so that oak and gold chests, which share a type, are counted apart.
    const kind = `${occType} ${occId}`
    if (occType) totals.set(kind, { occType, occId, occNum: 1 + (totals.get(kind)?.occNum ?? 0) })
  }
  return [...totals.values()]
}

/** As the client may know it: covered plots keep their secret. */
export function landOf(player: Player, run: Run): Adventureland.CurLandData {
  // Takes out the fields that must not go out as they are; a new private field of Run has to be
  // named here too, or it is sent along with known.
  const { plots, health, isReached, ...known } = run
  return {
    ...known,
    team: [1, 2, 3].map((index) => ({ curHp: standOf(player, index).map((uid) => healthOf(run, uid)) })),
    gridInfo: plots.map((plot) => (plot.status === COVERED ? { index: plot.index, status: COVERED } : plot)),
    eventInfo: totalsOf(plots),
  }
}
