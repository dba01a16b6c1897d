import type { Scene } from '../../../src/protocol'
import { Dice } from '../../art/dice'
import type { Texts } from '../../features'
import type { Handlers } from '../../game'
import type { Player } from '../../player'
import { tables as all, type Tables, words } from '../../tables'
import { inBattle, startBattle } from '../battle/battle'
import { teamOf, wildTeam } from '../battle/teams'
import { addCount, type Counts, useCount } from '../item/counts'
import { reward } from '../item/goods'
import { heldBack, levelAt } from '../stages/foes'
import { stagesOf } from '../stages/stages'
import { audience } from './presence'

const BOX = 1
const CREATURE = 2
const CHEST_OPENS = 14009
const PUFF = 10056

const box = (image: string, reward: number) => ({
  eventtype: BOX,
  image,
  animation: CHEST_OPENS,
  type: 1,
  actId: 0,
  reward,
})
const creature = (image: number, type: number) => ({
  eventtype: CREATURE,
  image,
  animation: PUFF,
  type,
  actId: 0,
  reward: 1,
})

export const tables: Tables = {
  maprefresh: {
    1: box('chest', 1),
    2: box('egg-3', 2),
    3: box('pouch', 1),
    11: creature(1041, 2),
    12: creature(1051, 2),
    13: creature(1061, 2),
    14: creature(1031, 2),
    21: creature(1071, 3),
    22: creature(1081, 3),
  },
}

const FIELD_MAPS = 101
/** Group of the daily count of kind 1. */
const COUNTS = 40
const OPEN = 0
const FOUGHT = 1
const OVER = 2
const RARE = 3
const WILD_BATTLE = 2

export const counts: Counts = {
  [COUNTS]: { name: words('宝箱', 'chests', '상자'), daily: 5 },
  [COUNTS + 1]: { name: words('野生精灵', 'wild creatures', '야생 정령'), daily: 5 },
  [COUNTS + 2]: { name: words('稀有精灵', 'rare creatures', '희귀 정령'), daily: 2 },
}

const GONE = 14
export const refusals: Texts = {
  [GONE]: ['这里已经没有东西了', 'There’s nothing here any more', '여기에는 이제 아무것도 없습니다'],
}

const dice = new Dice(3)
const deal = (sceneId: number): Scene.MapEvent[] =>
  all.map[sceneId]!.point!.map((_, i) => ({
    key: i + 1,
    eventId: Number(dice.pick(Object.keys(tables.maprefresh!))),
    status: OPEN,
  }))

/** All players of a server share the events of a field. */
const fields = new Map<string, Scene.MapEvent[]>()

export function eventsIn(server: number, sceneId: number): Scene.MapEvent[] {
  if (all.map[sceneId]?.group !== FIELD_MAPS) return []
  const key = `${server}/${sceneId}`
  const events = fields.get(key) ?? deal(sceneId)
  fields.set(key, events)
  return events
}

function setStatus(server: number, sceneId: number, event: Scene.MapEvent, status: number) {
  // Somebody else has won it meanwhile.
  if (event.status === OVER) return
  event.status = status
  const watching = audience(server, sceneId)
  for (const other of watching) other.send('Scene.MsgMapOneEventUpdate', { event })
  // Chests may wait for ever, but somebody always wants to meet a wild creature.
  const isWild = ({ eventId }: Scene.MapEvent) => tables.maprefresh![eventId]!.eventtype === CREATURE
  if (eventsIn(server, sceneId).some((one) => one.status !== OVER && isWild(one))) return
  const list = deal(sceneId)
  fields.set(`${server}/${sceneId}`, list)
  for (const other of watching) other.send('Scene.MsgMapEventUpdate', { sceneId, list })
}

/** A wild creature is a match for the trainer's stage; a rare one is stronger. */
export function wildOne(player: Player, species: number, kind: number) {
  const stage = stagesOf(player) + 1
  const strength = kind === RARE ? 2 : 1.5
  return heldBack(wildTeam([species], Math.ceil(strength * levelAt(stage))), stage)
}

export const messages: Handlers = {
  'Scene.MsgMapEventReq'(player, { sceneId, key }) {
    const event = eventsIn(player.server, sceneId).find((one) => one.key === key && one.status === OPEN)
    if (!event) return player.refuse(GONE)
    const row = tables.maprefresh![event.eventId]!
    const become = (status: number) => setStatus(player.server, sceneId, event, status)
    if (inBattle(player)) return player.refuse()
    if (!useCount(player, COUNTS + row.type - 1)) return
    if (row.eventtype === BOX) {
      reward(player, row.reward)
      return become(OVER)
    }
    // Only a win uses up the attempt.
    const giveBack = () => addCount(player, COUNTS + row.type - 1, 1)
    const started = startBattle(player, {
      type: WILD_BATTLE,
      team: teamOf(player),
      foes: wildOne(player, Number(row.image), row.type),
      ended({ won }, result) {
        become(won ? OVER : OPEN)
        if (!won) giveBack()
        result(won ? { reward: row.reward } : {})
      },
      left: () => become(OPEN),
    })
    if (started) become(FOUGHT)
    else giveBack()
  },
}
