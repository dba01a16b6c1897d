import type { Scene } from '../../../src/protocol'
import { Dice } from '../../art/dice'
import type { Texts } from '../../features'
import type { Handlers } from '../../game'
import { tables as all, type Tables, words } from '../../tables'
import { type Counts, useCount } from '../item/counts'
import { reward } from '../item/goods'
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
const OVER = 2

export const counts: Counts = {
  [COUNTS]: { name: words('宝箱', 'boxes'), daily: 5 },
  [COUNTS + 1]: { name: words('野生精灵', 'wild creatures'), daily: 5 },
  [COUNTS + 2]: { name: words('稀有精灵', 'rare creatures'), daily: 2 },
}

const GONE = 14
const SLIPPED_AWAY = 16
export const refusals: Texts = {
  [GONE]: ['这里已经没有东西了', 'There’s nothing here any more', '여기에는 이제 아무것도 없습니다'],
  [SLIPPED_AWAY]: ['它一溜烟跑掉了', 'It slipped away into the grass', '풀숲으로 쏙 달아나 버렸습니다'],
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

export const messages: Handlers = {
  'Scene.MsgMapEventReq'(player, { sceneId, key }) {
    const events = eventsIn(player.server, sceneId)
    const event = events.find((one) => one.key === key && one.status === OPEN)
    if (!event) return player.refuse(GONE)
    const row = tables.maprefresh![event.eventId]!
    if (!useCount(player, COUNTS + row.type - 1)) return
    event.status = OVER
    // Creatures of the stand-in world do not fight.
    if (row.eventtype === BOX) reward(player, row.reward)
    else player.refuse(SLIPPED_AWAY)
    const watching = audience(player.server, sceneId)
    for (const other of watching) other.send('Scene.MsgMapOneEventUpdate', { event })
    if (events.some(({ status }) => status === OPEN)) return
    const list = deal(sceneId)
    fields.set(`${player.server}/${sceneId}`, list)
    for (const other of watching) other.send('Scene.MsgMapEventUpdate', { sceneId, list })
  },
}
