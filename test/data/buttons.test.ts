import { beforeEach, describe, expect, it, vi } from 'vitest'
import { storage } from '#engine'
import { settings } from '../../src/config'
import { globals } from '../../src/global'
import { codeBase } from '../../src/mgrs/code_base'
import { DataMgr } from '../../src/mgrs/data_mgr'
import type { RedCfg } from '../../src/mgrs/redpoint_mgr/red_cfgs'
import { TaskMgr } from '../../src/mgrs/task_mgr'
import { zqx } from '../../src/zqx'
import { texts, useManagers, useTables } from '../core/world'
import { newStore, say } from '../store/client'

const NOON = Date.UTC(2026, 4, 12, 12) / 1000
const activity = {
  actId: 50,
  uid: 1,
  openTimeS: NOON - 100,
  openTimeE: NOON + 100,
  showTimeS: 0,
  showTimeE: 0,
}

let now = NOON
const showTips = vi.fn()
const openDesignatedUI = vi.fn()
const scene = { getCurMapId: () => 20001, enterScene: vi.fn(), selectNPC: vi.fn(), closeAllUI: vi.fn() }
const request = vi.fn()

/** The store's records by key, as servers would have filled them. */
function tell(records: Record<string, object>) {
  const store = zqx.NewStore as unknown as { _dataList: Map<string, object> }
  for (const [key, record] of Object.entries(records)) store._dataList.set(key, record)
}

function role(fields: object) {
  tell({ roleInfo: { roleData: { lv: 1, openSerDay: 0, trainerlv: 0, ...fields } } })
}

beforeEach(() => {
  now = NOON
  vi.clearAllMocks()
  for (const key of ['actRedInfo', 'ChangeNameTips']) storage.remove(key)
  Object.assign(globals, { BtnShowState: {}, reqProtoIds: {}, RoleId: 7, FirstOpenChangeName: false })
  Object.assign(settings, { PLANTFORM: 'zuvo', OpenBtnId: undefined })
  const store = newStore()
  useManagers({
    CodeBase: { ...codeBase, openDesignatedUI } as never,
    DataMgr: new DataMgr(),
    TaskMgr: new TaskMgr(),
    TimeMgr: { getServTimes: () => now, getServTimeZone: () => 8 } as never,
    ViewMgr: { showTips, closeAllUI: scene.closeAllUI, isUIShow: () => false } as never,
    SceneMgr: scene as never,
    Net: { request } as never,
  })
  vi.spyOn(store, 'requestByProtoId').mockImplementation(request)
  tell({ actListInfo: { actDataList: { list: [activity] } } })
})

const useButtons = (buttonsort: Record<number, object>, others = {}) =>
  useTables({
    buttonsort,
    i18n: texts({ 1001180: 'no guild', 1003197: 'wait', 1002228: 'at ${str0}' }),
    ...others,
  })
const isOpen = (id: number, skip?: boolean) => zqx.DataMgr.getDataInst('Role').getButtonOpenOrClose(id, skip)
const buttons = () => zqx.DataMgr.getDataInst('MainBtn')

describe('what a role has unlocked', () => {
  const OPEN = { opendays: [2], startTime: [{ start: 0, endl: 86400 }] }
  const CLOSED = { opendays: [2], startTime: [{ start: 0, endl: 3600 }] }

  it.each<[string, object, records: Record<string, object>, open: boolean]>([
    ['a level, written as text', { openType: 1, key: ['30'] }, { role: { lv: 30 } }, true],
    ['a level not reached', { openType: 1, key: ['30'] }, { role: { lv: 29 } }, false],
    ['no thresholds at all', { openType: 1 }, { role: { lv: 99 } }, false],
    [
      'a stage on too early a day',
      { openType: 3, key: [120, 5] },
      { role: { openSerDay: 3 }, PassLv: { passLv: 120 } },
      false,
    ],
    [
      'a stage on its day',
      { openType: 3, key: [120, 5] },
      { role: { openSerDay: 4 }, PassLv: { passLv: 120 } },
      true,
    ],
    ['a pet house that is not there', { openType: 6, key: [0] }, {}, false],
    ['a pet house', { openType: 6, key: [2] }, { petHouseInfo: { house: { lv: 2 } } }, true],
    ['a time window', { openType: 7, key: [1, [1]] }, {}, true],
    ['a time window that is over', { openType: 7, key: [1, [2]] }, {}, false],
    ['a task', { openType: 8, key: [5] }, { taskCompInfo: { taskId: [5] } }, true],
    ['a window for guilds, without one', { openType: 11, key: [1] }, {}, false],
    ['a window for guilds', { openType: 11, key: [2, 1] }, { role: { aid: 3 } }, true],
    ['never', { openType: 12, key: [1] }, {}, false],
    ['an account without a name', { openType: 14, key: [1] }, {}, true],
    ['a rule of another kind', { openType: 99, key: [1] }, {}, true],
    ['nothing, with an empty list', { openType: 0, key: [] }, {}, true],
    ['nothing, without a list', { openType: 0, key: 0 }, {}, false],
    ['a level, with an empty list', { openType: 1, key: [] }, { role: { lv: 99 } }, false],
    ['a second threshold that the row lacks', { openType: 10, key: [1] }, {}, false],
  ])('asks for %s', (_, row, { role: fields = {}, ...records }, open) => {
    useButtons({ 9: row }, { limitedtimeactive: { 1: OPEN, 2: CLOSED } })
    role(fields)
    tell(records)
    expect(isOpen(9)).toBe(open)
  })

  it('opens what has no id and locks what has no row', () => {
    useButtons({})
    expect([isOpen(0), isOpen(99999)]).toEqual([true, false])
  })

  it('locks an activity that is over, and one whose own condition fails', () => {
    const row = { openType: 1, key: [1] }
    useButtons({ 8: { ...row, activityId: [51] }, 1043: { ...row, activityId: [50] } })
    role({ lv: 5 })
    expect([isOpen(8), isOpen(8, true)]).toEqual([false, true])
    tell({ newRechargeInfo: { rechargeInfo: { status: [2, 2] } } })
    expect(isOpen(1043)).toBe(false)
    tell({ newRechargeInfo: { rechargeInfo: { status: [2, 1] } } })
    expect(isOpen(1043)).toBe(true)
  })
})

describe('the function buttons', () => {
  const free = { openType: 0, key: [1] }

  it('are shown by platform, and all are unlocked by the deployment’s list', () => {
    settings.OpenBtnId = [3]
    useButtons({
      1: { ...free, posType: 2, platform: ['other'] },
      2: { ...free, posType: 2, platform: ['zuvo'] },
      3: { openType: 1, key: [90], posType: 2 },
    })
    role({})
    expect(Object.keys(buttons().getPosBtnCfgs(2))).toEqual(['2', '3'])
    expect(isOpen(3)).toBe(true)
  })

  it('are looked at ten in a frame; a gathering one follows its members', () => {
    const rows = Object.fromEntries(Array.from({ length: 25 }, (_, i) => [i + 1, { ...free, posType: 1 }]))
    useButtons({ ...rows, 2: { ...free, viewpos: 7 }, 25: { openType: 1, key: [10], posType: 7 } })
    role({ lv: 9 })
    const told: [number, boolean][] = []
    for (const id of [1, 2, 11, 25]) buttons().setOpenFunc(id, (open) => told.push([id, open]))
    buttons().updateBtnOpen()
    expect(told).toEqual([
      [1, true],
      [25, false],
      [2, false],
    ])
    role({ lv: 10 })
    now += 1
    for (let frame = 0; frame < 3; frame++) buttons().updateBtnOpen()
    expect(told.slice(3)).toEqual([
      [11, true],
      [25, true],
      [1, true],
      [2, true],
    ])
  })

  it('ask for their data once, when they first open', () => {
    useButtons({ 1: { ...free, protoid: [101, 102] } })
    role({})
    for (const open of [false, true, false, true]) buttons().setOpenState(1, open)
    expect(request.mock.calls.filter(([id]) => typeof id === 'number')).toEqual([[101], [102]])
  })

  it('lock when everything behind them is claimed', () => {
    useButtons({ 1158: free, 1159: free })
    role({})
    buttons()
    say('Activity.MsgWeekLoginUpdate', { weekInfo: [{ day: 1, status: 1 }] })()
    expect(buttons().getOpenBtnIds([1158, 1159])).toEqual([1158, 1159])
    say('Activity.MsgWeekLoginUpdate', { weekInfo: [{ day: 1, status: 2 }] })()
    expect(buttons().getOpenBtnIds([1158, 1159])).toEqual([])
  })

  it('leave no listener behind after a reset', () => {
    useButtons({}, { map: { 30001: { group: 301 } } })
    role({ aid: 0 })
    const update = () => say('Role.MsgRoleAttrUpdate', { data: [{ name: 'aid', value: '0' }] })()
    scene.getCurMapId = () => 30001
    for (let login = 0; login < 3; login++) {
      zqx.DataMgr.clear()
      buttons()
    }
    update()
    expect(scene.enterScene.mock.calls).toEqual([[20001]])
    scene.getCurMapId = () => 20001
  })

  it('wear their first mark again on the next day only', () => {
    useButtons({})
    buttons().saveActFirstRed(1021, false)
    zqx.DataMgr.clear()
    buttons()
    expect(globals.FirstRedBtnIds).toEqual({ 1021: false, 1067: true })
    // Midnight of the server's day is at 16:00 UTC.
    now = NOON + 5 * 3600
    zqx.DataMgr.clear()
    buttons()
    expect(globals.FirstRedBtnIds).toEqual({ 1021: true, 1067: true })
  })

  it('gather the red points of their members, again after each login', () => {
    useButtons({
      1: { ...free, viewpos: 7 },
      2: { ...free, posType: 7 },
      3: { openType: 12, key: [1], posType: 7 },
    })
    role({})
    const decide = vi.fn(() => false)
    const cfgs: Record<number, RedCfg> = {
      1: { func: 'getHeadPoint', event: ['MsgBagDataRsp'] },
      2: { func: 'getBindRedPoint', event: ['HideBindRedPoint'] },
    }
    useManagers({ RPMgr: { getRedCfgs: () => cfgs, initRedPointMgr: vi.fn(), ask: decide } })
    for (let login = 0; login < 3; login++) {
      zqx.DataMgr.clear()
      Object.assign(globals, { FirstRedBtnIds: {} })
      expect(buttons().actBtnsRed(1)).toBe(false)
    }
    const asked = [
      ['getBindRedPoint', 2],
      ['getHeadPoint', 1],
    ]
    expect(decide.mock.calls).toEqual([...asked, ...asked, ...asked])
    expect(cfgs[1]?.event).toEqual(['MsgBagDataRsp', 'HideBindRedPoint'])
    const told: boolean[] = []
    zqx.NewStore.addStateLister(() => told.push(buttons().actBtnsRed(1)), 'buttonsChanged')
    for (const member of [3, 2]) buttons().saveActFirstRed(member, true)
    expect(told).toEqual([false, true])
  })

  it('that gather others go dark when nothing behind the open ones waits', () => {
    useButtons({ 1026: { ...free, viewpos: 7 }, 1031: { openType: 12, key: [1], posType: 7 } })
    role({})
    const cfgs: Record<number, RedCfg> = {
      1026: { func: 'getLimitActivitiesRepoint', event: [] },
      1031: { func: 'getDailyConsumptionRedPoint', event: [] },
    }
    useManagers({ RPMgr: { getRedCfgs: () => cfgs, initRedPointMgr: vi.fn(), ask: () => true } })
    zqx.DataMgr.clear()
    Object.assign(globals, { FirstRedBtnIds: {} })
    expect(buttons().actBtnsRed(1026)).toBe(false)
  })

  it('lead where their row says, or say why not', () => {
    useButtons(
      {
        1: { ...free, type: 21.4 },
        2: { ...free, npcid: 5 },
        3: { ...free, npcid: 6 },
        1095: { openType: 1, key: [40] },
        1116: free,
        1118: free,
        1139: free,
      },
      { npc: { 5: { mapID: 20001 }, 6: { mapID: 10001 } }, dungeonpass: { 4: { map: 100101 } } },
    )
    role({ lv: 39 })
    const dataStatistics = vi.fn()
    useManagers({ SdkMgr: { dataStatistics } })
    tell({ onlineInfo: { status: 0, time: 120 }, dungeonsData: { passId: 4 } })
    for (const id of [1, 2, 3, 1116, 1118, 1139, 77]) buttons().btnClick(id, { from: id })
    expect(dataStatistics.mock.calls.flat()).toEqual([1, 2, 3, 1116, 1118, 1139, 77])
    expect(openDesignatedUI.mock.calls).toEqual([[21, { from: 1 }]])
    expect(scene.selectNPC.mock.calls).toEqual([[5]])
    expect(scene.enterScene.mock.calls).toEqual([[10001, { npcId: 6 }]])
    expect(showTips.mock.calls.map(([tip]) => tip)).toEqual([
      'no guild',
      'wait',
      expect.stringContaining('at 40'),
    ])
    role({ lv: 40 })
    buttons().btnClick(1139)
    expect(scene.enterScene).toHaveBeenLastCalledWith(100101)
  })
})

describe('main tasks', () => {
  it('show one task of each chain, what can be claimed first', () => {
    const task = (exeVal: number, sametype: number, index: number) => ({ type: 4, exeVal, sametype, index })
    useTables({
      task: { 1: task(1, 9, 1), 2: task(5, 9, 2), 3: task(5, 9, 3), 4: task(3, 8, 4), 5: task(3, 7, 5) },
      maintask: { 2: { taskid: [1, 2, 3, 4, 5, 6] } },
    })
    const list = [
      { id: 2, value: 4 },
      { id: 3, value: 0 },
      { id: 5, value: 3 },
    ]
    tell({ taskStage: { stage: 2 }, taskInfo: { list }, taskCompInfo: { taskId: [1, 4] } })
    expect(zqx.TaskMgr.getMainTaskByStage()).toEqual([
      { id: 5, value: 3, canGet: true, finished: false, isMainTask: true },
      { id: 2, value: 4, canGet: false, finished: false, isMainTask: true },
      { id: 4, canGet: false, finished: true, isMainTask: true },
    ])
  })
})
