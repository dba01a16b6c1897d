import type { HomeBuild } from '../../../src/protocol'
import {
  BUILT,
  Collect,
  type Output,
  PlotChange,
  periodsPassed,
  storedAmount,
} from '../../../src/rules/homeland'
import { HOUR, MINUTE, now } from '../../clock'
import type { Handlers } from '../../game'
import { type Player, state } from '../../player'
import { amountsOf, rewards } from '../../rewards'
import { tables } from '../../tables'
import { changeMood, houseOf } from '../breeding/house'
import { charge, give, reward } from '../item/goods'
import { levelId, STATUE, STONE } from './buildings'

type Building = Required<HomeBuild.BuildData>

export const buildingsOf = state((): Building[] => [])

const buildingAt = (player: Player, plot: number) => buildingsOf(player).find(({ pos }) => pos === plot)
const rowOf = ({ type, level }: Pick<Building, 'type' | 'level'>) => tables.homeBuild[levelId(type, level)]!

function outputOf(building: Building): Output | undefined {
  const { yield: makes, time, capacity } = rowOf(building)
  const [product] = amountsOf(makes)
  return product && { ...product, minutes: time[0]!, capacity }
}

/** Puts what was made into the store; the period that has begun goes on. */
function settle(building: Building) {
  const output = outputOf(building)
  if (!output) return
  const periods = periodsPassed(building, output, now())
  building.storage = storedAmount(building, output, now())
  building.startTime += periods * output.minutes * MINUTE
}

/** False when nothing was stored. */
function collect(player: Player, buildings: readonly Building[]): boolean {
  const gains = new Map<number, number>()
  for (const building of buildings) {
    const id = outputOf(building)?.id
    settle(building)
    if (id && building.storage) gains.set(id, building.storage + (gains.get(id) ?? 0))
    building.storage = 0
  }
  if (gains.size) reward(player, rewards(...gains))
  return gains.size > 0
}

const list = (player: Player) =>
  player.send('HomeBuild.MsgHomelandInfoRsp', { buildInfo: buildingsOf(player) })

/** The update carries no data, so the whole list goes before it. */
function push(player: Player, type: number, index: number) {
  list(player)
  player.send('HomeBuild.MsgHomeBuildUpdate', { type, index })
}

const put = (player: Player, pos: number, type: number, startTime = now()) =>
  buildingsOf(player).push({ pos, type, level: 1, status: BUILT, startTime, storage: 0 })

export function veteran(player: Player) {
  put(player, 3, 1, now() - 4 * HOUR)
  give(player, STONE, 30)
}

export function midnight(player: Player) {
  for (const building of buildingsOf(player))
    if (tables.build[building.type]!.buildtype === STATUE) changeMood(player, rowOf(building).everyday)
}

export const messages: Handlers = {
  'HomeBuild.MsgHomelandInfoReq': list,

  'HomeBuild.MsgBuildReq'(player, { type, index }) {
    const [plot, kind] = [tables.buildposition[index], tables.build[type]]
    const owned = buildingsOf(player).filter((building) => building.type === type).length
    if (!plot || kind?.buildtype !== plot.type || owned >= kind.nummax) return player.refuse()
    if (houseOf(player).lv < plot.limit || buildingAt(player, index)) return player.refuse()
    if (!charge(player, rowOf({ type, level: 0 }).expend)) return
    put(player, index, type)
    push(player, PlotChange.built, index)
  },

  'HomeBuild.MsgUpgradeReq'(player, { index }) {
    const building = buildingAt(player, index)
    if (!building || !rowOf(building).expend.length) return player.refuse()
    if (!charge(player, rowOf(building).expend)) return
    settle(building)
    building.level += 1
    push(player, PlotChange.upgraded, index)
  },

  'HomeBuild.MsgDemolishReq'(player, { index }) {
    const building = buildingAt(player, index)
    if (!building) return player.refuse()
    collect(player, [building])
    buildingsOf(player).splice(buildingsOf(player).indexOf(building), 1)
    push(player, PlotChange.demolished, index)
  },

  'HomeBuild.MsgGetResourceReq'(player, { type, index }) {
    const all = type === Collect.all
    if (
      !collect(
        player,
        buildingsOf(player).filter(({ pos }) => all || pos === index),
      )
    )
      return player.refuse()
    push(player, all ? PlotChange.all : PlotChange.collected, index)
  },
}
