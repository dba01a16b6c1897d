import { expect, test } from 'vitest'
import { give } from '../../sandbox/features/item/goods'
import { changeRole } from '../../sandbox/features/role/role'
import { held } from '../activity/events'
import {
  answer,
  asked,
  cell,
  count,
  inside,
  open,
  picture,
  play,
  player,
  reconnect,
  seconds,
  sees,
  spoil,
  tap,
} from '../play'

const POINTS = 22
const CASH = 'Activity.MsgCrossWheelCashReq'
const TRADE = inside(cell('wares', 0), 'Trade')
const SPENT = inside('main_consume_tips', 'Wheel points')

test.each([
  ['Try your luck', 275, 'Activity.MsgGetFortuneDiamondsReq'],
  ['Run 1', 188, 'Activity.MsgRushPassReq'],
  ['Draw 1', 277, 'Activity.MsgCrossWheelDrawReq'],
  ['Buy', 337, 'Activity.MsgActGroupBuyingSuperReq'],
] as const)('"%s" is paid once over a lost connection, and works again', async (button, way, request) => {
  const paid = () => asked(request).filter((sent) => !('key' in sent) || sent.key)
  await play('veteran')
  await open(way)
  spoil(request, 'unanswered')
  await tap(button)
  await tap(button)
  await reconnect()
  expect(paid()).toHaveLength(1)
  await tap(button)
  expect(paid()).toHaveLength(2)
})

async function openShop() {
  await play('veteran', { prepare: (trainer) => give(trainer, POINTS, 100) })
  await open(277)
  await tap('Shop')
}

test.each([
  ['lost', 0],
  ['unanswered', 1],
] as const)('a purchase that is %s is announced %i times after a new login', async (how, bought) => {
  await openShop()
  const points = held(POINTS)
  spoil(CASH, how)
  await tap(TRADE)
  await reconnect()
  await seconds(0.3)
  expect([count(SPENT), points - held(POINTS)]).toEqual([bought, 20 * bought])
})

test('an unasked state does not announce a purchase that is still on its way', async () => {
  await openShop()
  spoil(CASH, 'late')
  await tap(TRADE)
  const state = { returnEnd: 0, goldPool: 5, msgList: [], cashList: [], rwdList: [] }
  player.send('Activity.MsgCrossWheelUpdate', state)
  await seconds(0.5)
  expect(count(SPENT)).toBe(0)
  await answer()
  await sees(SPENT)
})

test.each([
  [275, 'Try your luck'],
  [188, 'Run 1'],
  [277, 'Draw 1'],
  [337, 'Buy'],
])('a beginner can open way %i', async (way, button) => {
  await play('new', { prepare: (trainer) => changeRole(trainer, { lv: 30 }) })
  await open(way)
  await sees(button)
  await picture(`new at ${way}`)
})
