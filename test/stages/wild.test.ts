import { expect, onTestFinished, test, vi } from 'vitest'
import { countOf } from '../../sandbox/features/item/counts'
import { eventsIn } from '../../sandbox/features/map/events'
import { tables } from '../../sandbox/tables'
import { entity_mapevent } from '../../src/entity/entity_mapevent'
import { Proto_MAP } from '../../src/protocol'
import { zqx } from '../../src/zqx'
import { win } from '../adventure/fights'
import {
  asked,
  enter,
  inside,
  open,
  picture,
  play,
  player,
  reconnect,
  relogin,
  seconds,
  spoil,
  tap,
  told,
  until,
  walkTo,
} from '../play'
import { battleCloses, battleOpens, CITY, FIELD, FIGHT } from './road'

const [CHEST, SPARKHOP] = [1, 11]
const WILD_COUNT = 41
const MEET = 'Scene.MsgMapEventReq'
const [WAITING, FOUGHT, GONE] = [0, 1, 2]

/** Makes it of this kind. The trainer begins to wander on longer walks. */
function nearestEvent(eventId: number) {
  const { point = [], bornpoint } = tables.map[FIELD]!
  const far = point.map(([x, y]) => Math.hypot(x - bornpoint[0], y - bornpoint[1]))
  return Object.assign(eventsIn(player.server, FIELD)[far.indexOf(Math.min(...far))]!, { eventId })
}

const figureOf = (key: number) =>
  zqx.SceneMgr.getCurMap()!.node.find((node) => node.getComponent(entity_mapevent)?.key === key)!

async function approach(key: number) {
  await enter(CITY)
  await enter(FIELD)
  await seconds(1)
  const creature = figureOf(key)
  await walkTo(creature)
  await tap(creature.find(({ name }) => name === 'ndAll')!)
}

/** Somebody else was faster, of which the trainer is still to hear. */
async function comeSecond(eventId: number) {
  await play('veteran')
  const event = nearestEvent(eventId)
  spoil(MEET, 'lost')
  await approach(event.key)
  await until(() => asked(MEET).length > 0)
  return event
}

async function challenge(key: number) {
  await approach(key)
  await picture('a wild creature', 0)
  await battleOpens()
}

test('who opens the next stage on the way to a wild creature fights the stage', async () => {
  await play('veteran')
  const event = nearestEvent(SPARKHOP)
  await approach(event.key)
  await open(31)
  await battleOpens()
  expect([asked(MEET), asked(FIGHT)]).toEqual([[], [{}]])
})

test('who comes second to a wild creature can fight elsewhere at once', async () => {
  const event = await comeSecond(SPARKHOP)
  player.send('Scene.MsgMapOneEventUpdate', { event: { ...event, status: FOUGHT } })
  player.refuse()
  await told('That isn’t possible right now')
  await open(31)
  await battleOpens()
})

test.each([
  [CHEST, GONE],
  [SPARKHOP, FOUGHT],
])('who comes second to event %i pays for nothing twice', async (eventId, status) => {
  const [BUY, buy] = ['Mall.MsgBuyMallItemReq', inside('bigShop_t_pop', 'Buy')] as const
  const event = await comeSecond(eventId)
  await open(89, { rewId: 21001 })
  spoil(BUY, 'late')
  await tap(buy)
  player.send('Scene.MsgMapOneEventUpdate', { event: { ...event, status } })
  player.refuse()
  await seconds(1)
  await tap(buy)
  expect(asked(BUY)).toHaveLength(1)
})

test('a chest without a limit is answered once it has opened', async () => {
  await play('veteran')
  const count = vi.spyOn(zqx.CodeBase, 'getOneTypeCount')
  onTestFinished(() => count.mockRestore())
  count.mockReturnValue({ type: 40, today: -1, todayall: -1, buy: 0 })
  const event = nearestEvent(CHEST)
  await approach(event.key)
  await until(() => event.status === GONE)
  event.status = WAITING
  await until(() => !zqx.Net.requests.awaits(Proto_MAP.Scene.MsgMapEventReq), 1)
})

test('a wild creature waits again after a loss; a reload does not end the fight', {
  timeout: 120_000,
}, async () => {
  await play('veteran')
  const event = nearestEvent(SPARKHOP)
  await challenge(event.key)
  expect(event.status).toBe(FOUGHT)
  await tap('Quit')
  await battleCloses()
  expect([event.status, countOf(player, WILD_COUNT).today]).toEqual([WAITING, 5])

  await challenge(event.key)
  await until('Skip turn')
  await relogin({ popUps: true })
  await until('Skip turn')
  await picture('after the reload')
  await tap('Auto')
  await until('Victory!')
  expect([event.status, countOf(player, WILD_COUNT).today]).toEqual([GONE, 4])
})

test('a wild creature has gone though the line broke in the middle of its last fight', async () => {
  await play('veteran')
  const event = Object.assign(nearestEvent(SPARKHOP), { status: WAITING })
  await challenge(event.key)
  await reconnect()
  await win()
  await seconds(1)
  expect([event.status, figureOf(event.key).active]).toEqual([GONE, false])
})

test('after the last wild creature of a field come others, whatever chests are left', async () => {
  await play('veteran')
  for (const other of eventsIn(player.server, FIELD))
    Object.assign(other, { eventId: CHEST, status: WAITING })
  const event = nearestEvent(SPARKHOP)
  await challenge(event.key)
  await tap('Auto')
  await until('Victory!')
  expect(event.status).toBe(GONE)
  expect(eventsIn(player.server, FIELD).some((one) => one.eventId >= SPARKHOP && !one.status)).toBe(true)
})
