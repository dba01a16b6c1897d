import { beforeEach, expect, test } from 'vitest'
import { total } from '../../sandbox/deeds'
import { dice } from '../../sandbox/dice'
import type { Feature } from '../../sandbox/feature'
import { addFeatures } from '../../sandbox/features'
import { heldOf } from '../../src/mgrs/code_base/items'
import { Proto_MAP } from '../../src/protocol'
import { zqx } from '../../src/zqx'
import { command, forget, heard, nodeOf, play, player, scrollTo, seconds, told, until } from '../play'
import { BEST_FLIERS, BUTTON, FEE, FLIGHTS, KITE, RACE, TASK } from './kite_race/kite_race'

addFeatures(import.meta.glob<Feature>('./kite_race/*.ts', { eager: true }))

beforeEach(async () => {
  // The client has no page that asks for this event.
  await play('veteran', { offCamera: true })
  dice.load(0.9, 0.9, 0.9, 0.9)
})

async function ask(...request: Parameters<typeof zqx.Net.request>) {
  zqx.Net.request(...request)
  await seconds(0.2)
}
const fly = () => ask(Proto_MAP.Activity.MsgActMakeItemReq, { index: RACE })
const claim = (id: number) => ask(Proto_MAP.Mall.MsgBuyMallItemReq, { id, count: 1, actId: RACE })
const buyFlights = (count: number) => ask(Proto_MAP.Count.MsgCountBuyReq, { groupId: FLIGHTS, count })

const role = () => zqx.NewStore.getData('roleInfo').roleData!
const kites = () => heldOf(KITE)
const flights = () => zqx.CodeBase.getNetCount(FLIGHTS)
const task = () => zqx.NewStore.getData('taskInfo').list?.find(({ id }) => id === TASK)
const statuses = () =>
  heard('Activity.MsgDailyRechargeInfoUpdate')
    .findLast(({ actId }) => actId === RACE)
    ?.awdStatus.map(({ status }) => status)

test('one folder adds an event with a price, a count, rewards and a ranking', async () => {
  const Active = zqx.DataMgr.getDataInst('Active')
  expect(Active.isActivityOpen(RACE)).toBe(true)
  expect(Active.getActOpenBtnBoolList()?.[BUTTON]).toBe(true)
  expect(Active.getActCacheCfgsById(RACE).data?.[0]).toEqual({
    key: 1,
    cond: [2],
    reward: [{ type: 'Item', id: 2, count: 500 }],
  })
  const { gold, coin } = role()
  const spent = total(player, 'spent')

  await fly()
  await claim(1)
  await told('You haven’t earned this yet')
  await fly()
  await fly()
  await told('No attempts left today')
  expect([gold - role().gold, kites(), flights(), statuses()]).toEqual([2 * FEE, 3, '0/2', [1, 0]])

  await claim(1)
  await claim(1)
  await told('You’ve already claimed this')
  expect([role().coin - coin, statuses()]).toEqual([500, [2, 0]])

  expect(zqx.CodeBase.getCountCfgData(FLIGHTS).costNum).toBe(10)
  await buyFlights(2)
  await buyFlights(2)
  await told('You can’t buy any more today')
  await fly()
  await fly()
  expect([gold - role().gold, total(player, 'spent') - spent]).toEqual([4 * FEE + 35, 4 * FEE + 35])

  await ask(Proto_MAP.RankList.MsgGetRankListReq, { type: BEST_FLIERS })
  const { list } = heard('RankList.MsgGetRankListRsp').at(-1)!
  expect(list.map(({ rankValue }) => rankValue[0])).toEqual([4, 3, 2])
  expect(list[0]!.name).toBe('Vera')
})

test('who cannot pay all pays nothing, and buys no flight', async () => {
  await command(`roledata gold ${FEE - 21}`)
  await fly()
  await told('Not enough diamonds')
  await buyFlights(1)
  await told('Not enough diamonds')
  expect([role().gold, kites(), flights()]).toEqual([FEE - 21, 5, '2/2'])
})

test('midnight renews counts and daily tasks; after its end the event only pays out, then goes', async () => {
  await fly()
  await fly()
  await ask(Proto_MAP.Task.MsgFinishTaskReq, { id: TASK })
  expect(task()).toBeUndefined()

  await command('clock thu 00:01')
  expect([flights(), task()?.value]).toEqual(['2/2', 0])
  expect(zqx.NewStore.getData('taskCompInfo').taskId).not.toContain(TASK)
  expect(zqx.CodeBase.getCurDayAndSecond()).toMatchObject({ day: 4 })
  await fly()
  await fly()

  await command('clock fri 08:00')
  await fly()
  await told('This event isn’t running')
  await claim(2)
  expect(statuses()).toEqual([1, 2])
  await scrollTo('Kite race')
  const button = nodeOf('Kite race')

  forget()
  await command('clock 1440')
  await until(() => !button.activeInHierarchy, 10)
  await claim(1)
  await told('This event isn’t running')
})
