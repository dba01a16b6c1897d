import { beforeEach, describe, expect, it, vi } from 'vitest'
import { globals } from '../../src/global'
import { codeBase } from '../../src/mgrs/code_base'
import { DataMgr } from '../../src/mgrs/data_mgr'
import type { HttpRequest } from '../../src/mgrs/http'
import type { ButtonRow } from '../../src/tables/rows/buttonsort'
import type { TimedActivityRow } from '../../src/tables/rows/limitedtimeactive'
import { zqx } from '../../src/zqx'
import { useManagers, useStore, useTables } from '../core/world'
import { expectError } from '../play/slips'

/** Monday, 15 January 2024, 12:30 in the server's zone. */
const NOW = Date.UTC(2024, 0, 15, 12, 30) / 1000

const active = () => zqx.DataMgr.getDataInst('Active')

/** An activity that can be seen until an hour from now. */
const entry = (actId: number, uid: number, openTimeE: number) => ({
  ...{ actId, uid, openTimeS: NOW - 100, openTimeE, showTimeS: NOW - 100, showTimeE: NOW + 3600 },
})

const useActivities = (...list: object[]) => useStore({ actListInfo: { actDataList: { list } } })

let sent: HttpRequest<unknown>[]
const requestList = vi.fn()

beforeEach(() => {
  sent = []
  requestList.mockClear()
  useTables({})
  useActivities(entry(10001, 7, NOW + 10), entry(10002, 8, NOW - 10), entry(10086, 9, 0), entry(10001, 10, 0))
  useManagers({
    CodeBase: codeBase,
    DataMgr: new DataMgr(),
    TimeMgr: { getServTimes: () => NOW, getServTimeZone: () => 0 },
    SdkMgr: { getPLANTFORM: () => 'web', requestRecharge: vi.fn() },
    Http: { getJson: ((request: HttpRequest<unknown>) => sent.push(request)) as never },
    Net: { requestList },
  })
  Object.assign(zqx.NewStore, { getOpenProto: (list: unknown[]) => list, triggerDesignListener: vi.fn() })
})

it('tells when one can take part in an activity and when it can be seen', () => {
  expect([10001, 10002, 10086, 5].map((id) => active().isActivityOpen(id))).toEqual([
    true,
    false,
    false,
    false,
  ])
  expect([10001, 10002, 5].map((id) => active().isActivityShow(id))).toEqual([true, true, false])
  expect([active().getActUidByActId(10001), active().getActIdByActUid(8)]).toEqual([7, 10002])
})

it('flags the buttons of activities', () => {
  useActivities(entry(10001, 7, NOW + 10), { ...entry(10002, 8, 0), showTimeE: NOW - 1 })
  const buttons = { 1: [10001, 10002], 2: [10002], 3: [10003] }
  const rows = Object.entries(buttons).map(([id, activityId]): [string, ButtonRow] => [id, { activityId }])
  const models = { MainBtn: { getActBtnCfgs: () => Object.fromEntries(rows) }, Active: active() }
  useManagers({ DataMgr: { getDataInst: ((name: keyof typeof models) => models[name]) as never } })
  expect(active().getActOpenBtnBoolList()).toEqual({ 1: true, 2: false })
})

describe('reward rows', () => {
  const answer = {
    data: {
      7: [
        {
          cond: [5],
          reward: [
            [20, 3, { expire: 9 }],
            [21, 1],
          ],
        },
        { cond: ['8'], reward: [] },
      ],
      9: [{ cond: [1, '30'], reward: [] }],
    },
  }

  it('come from the navigation service, and the requests that waited for them go out', () => {
    globals.ActProtoDatas = [[{ id: 5 } as never]]
    active().updateAct()
    expect(sent[0]!.param).toMatchObject({ func: 'GetActivityInfo', plat: 'web', uid: '7,8,9,10', v: NOW })
    sent[0]!.succ!(answer)
    const { data } = active().getActCacheCfgsById(10001)
    expect(data).toEqual([
      {
        key: 1,
        cond: [5],
        reward: [
          { type: 'Item', id: 20, count: 3, expire: 9 },
          { type: 'Item', id: 21, count: 1 },
        ],
      },
      { key: 2, cond: ['8'], reward: [] },
    ])
    expect(active().getActCfgsAtCond(8, 0, data)).toEqual([data![1]])
    expect(active().getActCacheCfgsById(10086).data![0]!.key).toBe(30)
    expect(active().getActCacheCfgsById(10002).result).toBe(false)
    expect(requestList).toHaveBeenCalledWith(globals.ActProtoDatas)
  })

  it('lose a malformed one alone, and keep their keys', () => {
    for (const words of ['Reward row 2 ', 'Reward row 3 ', 'Reward row 4 ', 'uid 8 ']) expectError(words)
    const sound = { cond: [1, 30], reward: [[20, 3]] }
    active().updateAct()
    sent[0]!.succ!({
      data: { 7: [sound, null, { reward: [5] }, { cond: null }, sound], 8: 'none', 9: [sound] },
    })
    const keys = (actId: number) =>
      active()
        .getActCacheCfgsById(actId)
        .data?.map(({ key }) => key)
    expect([10001, 10002, 10086].map(keys)).toEqual([[1, 5], undefined, [30]])
  })

  it('that come after a reset are nobody’s', () => {
    active().updateAct()
    zqx.DataMgr.clear()
    sent[0]!.succ!(answer)
    expect(requestList).not.toHaveBeenCalled()
    expect(active().getActCacheCfgsById(10001).result).toBe(false)
  })
})

describe('daily activities', () => {
  const at = (hour: number, until: number) => ({ start: hour * 3600, endl: until * 3600 })
  const row = (fields: Partial<TimedActivityRow>) => ({ id: 1, opendays: [1], startTime: [], ...fields })

  it.each([
    ['the window of now', row({ startTime: [at(8, 9), at(12, 13)] }), 12, true],
    ["the day's first when none is open", row({ startTime: [at(20, 21), at(8, 9)] }), 8, false],
    ['the next open day', row({ opendays: [0, 3], startTime: [at(12, 13)] }), 60, false],
    [
      'seconds that are texts',
      row({ opendays: [3], startTime: [{ start: '43200', endl: '46800' } as never] }),
      60,
      false,
    ],
  ])('have %s', (_, cfg, hour, inside) => {
    const midnight = NOW - 12.5 * 3600
    expect(active().getLimitActOpen(cfg)).toMatchObject({ timeS: midnight + hour * 3600, inside })
  })

  it('are listed by red point, then the latest first', () => {
    const open = { startTime: [at(12, 13)], showtime: [at(10, 20)] }
    useTables({
      buttonsort: { 1: {}, 2: {}, 3: {}, 4: {} },
      limitedtimeactive: {
        1: row({ id: 1, buttonid: 1, ...open }),
        2: row({ id: 2, buttonid: 2, ...open, startTime: [at(15, 16)] }),
        3: row({ id: 3, buttonid: 3, ...open }),
        4: row({ id: 4, buttonid: 4, ...open }),
        5: row({ id: 5, buttonid: 5, ...open }),
        6: row({ id: 6, ...open }),
      },
    })
    const check = vi.fn((id: number) => id === 3)
    const models = {
      Active: active(),
      Role: { getButtonOpenOrClose: (id: number) => id !== 4 },
    }
    useManagers({
      DataMgr: { getDataInst: ((name: keyof typeof models) => models[name]) as never },
      RPMgr: { check },
    })
    expect(
      active()
        .getOpenLimitActCfgs()
        .map(({ cfg }) => cfg.id),
    ).toEqual([3, 2, 1])
    // The third gives a tip only while its rewards are doubled.
    expect(active().getOpenLimitActTipsCfgs()).toEqual([])
    expect(check.mock.calls.slice(0, 2)).toEqual([[1], [3]])
  })
})

it('lists what the recharge shop still sells', () => {
  const row = (isshow: number) => ({
    currency: 'cny:6|usd:1',
    diamonds: '1:60',
    productName: 'a:Pack',
    name: 'Top',
    isshow,
  })
  useTables({ recharge: { 1: row(2), 2: row(0), 3: row(1), 119: row(3), 120: row(4) } })
  useStore({
    GrowthFundInfo: { buyFund: true },
    ActWealCardData: { list: [{ id: 4, status: 2 }] },
    DoubleRecharge: { list: [{ id: 3, count: 5 }] },
  })
  const shop = active().getFirstData()
  expect(shop.map(({ buyid, buyCount }) => [buyid, buyCount])).toEqual([
    [3, 5],
    [1, 0],
  ])
  expect(shop[0]).toMatchObject({ price: '6', diamond: '60', name: 'Pack', topName: 'Top' })
  shop[0]!.click(shop[0]!)
  expect(zqx.SdkMgr.requestRecharge).toHaveBeenCalledWith({ payId: 3, left: Infinity })
})
