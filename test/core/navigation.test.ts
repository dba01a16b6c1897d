import { beforeEach, describe, expect, it, vi } from 'vitest'
import { TaskViewNum, type WayEntry } from '../../src/global'
import { layoutNamed } from '../../src/layouts/names'
import { getBtnOpenTips } from '../../src/mgrs/code_base/buttons'
import { openItemView } from '../../src/mgrs/code_base/item_views'
import {
  goToDesignatedUI,
  goToTheWay,
  type OpenData,
  openDesignatedUI,
} from '../../src/mgrs/code_base/navigation'
import { texts, useManagers, useStore, useTables } from './world'

const showUI = vi.fn()
const showTips = vi.fn()
const showAlert = vi.fn()
const enterScene = vi.fn()
const TEST_WAY = 9999

/** Locked buttons; a "!" marks one that only its activity locks. */
let locked: (number | string)[]
let shownActivities: number[]

beforeEach(() => {
  vi.clearAllMocks()
  vi.spyOn(console, 'log').mockImplementation(() => {})
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  locked = []
  shownActivities = []
  const models = {
    Role: {
      getButtonOpenOrClose: (id: number, skipActivity?: boolean) =>
        !locked.includes(id) && (!!skipActivity || !locked.includes(`${id}!`)),
      twice: () => 4,
    },
    Active: { isActivityShow: (id: number) => shownActivities.includes(id) },
  }
  useManagers({
    ViewMgr: { showUI, showTips, showAlert, closeUI: () => true, getUIByName: () => null, closeAllUI() {} },
    SceneMgr: { enterScene, getCurMapId: () => 20001 },
    DataMgr: { getDataInst: ((name: keyof typeof models) => models[name]) as never },
  })
  useStore({ roleInfo: { roleData: { lv: 10, pets: 3 } } })
  useTables({
    i18n: texts({ 1002228: 'level ${str0}', 1006065: 'closed', 1036640: 'over', 7: 'sure?', 8: 'no' }),
    buttonsort: { 1: { openType: 1, key: [20], activityId: [5] } },
  })
})

/** What the opened view got, with its name. */
function opened() {
  const [name, , , data] = showUI.mock.lastCall ?? []
  return name && { name, ...data }
}

it.each<[number, OpenData | undefined, number]>([
  [5, undefined, 1],
  [5, { chooseNum: 2 }, 2],
  [4, { botNum: 3 }, 2],
  [4, { superrule: [{ key: '1' }] }, 1],
])('opens way %d with %o on tab %d', (way, data, tab) => {
  openDesignatedUI(way, data)
  expect(opened()).toMatchObject({
    name: 'common_uibase_sys',
    ComBaseId: 'common_bag_sys',
    goData: tab,
    chooseNum: tab,
  })
})

it('opens nothing without a way, an entry or proper data', () => {
  openDesignatedUI(0)
  expect(showTips).toHaveBeenCalledWith('功能未开放', '#FF0000')
  openDesignatedUI(210)
  openDesignatedUI(4, [] as unknown as OpenData)
  expect(showUI).not.toHaveBeenCalled()
})

describe('a way with conditions', () => {
  const way = (entry: WayEntry) => {
    TaskViewNum[TEST_WAY] = { viewName: layoutNamed('test_sys'), ...entry }
  }

  it.each<[NonNullable<WayEntry['cond']>[number], boolean]>([
    [{ name: 'lv', value: 10 }, false],
    [{ name: 'lv', value: 9 }, true],
    [{ name: 'lv', value: '10' }, true],
    [{ name: 'lv', value: '11' }, false],
    [{ name: 'lv' }, true],
    [{ name: 'unknown' }, false],
  ])('%o: %s', (condition, passes) => {
    way({ cond: [condition] })
    openDesignatedUI(TEST_WAY)
    expect(!!opened()).toBe(passes)
    expect(showTips.mock.calls).toEqual(passes ? [] : [['closed']])
  })

  it('lets a condition choose the tab', () => {
    way({ cond: [{ name: 'pets', defChoose: 1 }] })
    openDesignatedUI(TEST_WAY, { chooseNum: 1 })
    expect(opened().goData).toBe(2)
    way({ cond: [{ name: 'pets', roleFunc: 'twice' }] })
    openDesignatedUI(TEST_WAY)
    expect(opened().goData).toBe(3)
  })

  it('leads on to another way, when asked only after a question', () => {
    way({ cond: [{ name: 'lv', value: 99, viewId: 9, tips: 8, alart: 7 }] })
    openDesignatedUI(TEST_WAY, { item: 1 })
    expect(showTips).toHaveBeenCalledWith('no')
    expect([showAlert.mock.lastCall![0].describe, opened()]).toEqual(['sure?', undefined])
    showAlert.mock.lastCall![0].sureCallback()
    expect(opened()).toMatchObject({ name: 'item_detail_pop', item: 1 })
  })

  it.each([
    ['a locked button', [1], [5], 'level 20'],
    ['a closed activity', [], [], 'over'],
    ['a button that only its activity locks', ['1!'], [5], 'over'],
  ])('stays closed behind %s', (_, buttons, activities, tip) => {
    locked = buttons
    shownActivities = activities
    way({ btnId: 1, activeId: 5 })
    openDesignatedUI(TEST_WAY)
    expect([showTips.mock.calls, opened()]).toEqual([[[tip]], undefined])
  })

  it('opens behind the one button that locks nothing', () => {
    locked = [1150]
    way({ btnId: 1150 })
    openDesignatedUI(TEST_WAY)
    expect(opened()).toBeDefined()
  })
})

it("goes to the role's own map first", () => {
  goToDesignatedUI([2, 71])
  expect(opened()).toMatchObject({ ComBaseId: 'bigShop_sys' })
  showUI.mockClear()
  useStore({ roleInfo: { roleData: { lastfield: 30001 } } })
  goToDesignatedUI(['2', 71])
  expect([enterScene.mock.lastCall![0], opened()]).toEqual([30001, undefined])
  enterScene.mock.lastCall![1].entered()
  expect(opened()).toBeDefined()
})

it('hands on the caller’s data where a row of access has an empty list for its own', () => {
  useTables({ access: { 3: { param: [], link: [{ key: 1, value: 4 }] } } })
  goToTheWay(3, { chooseNum: 2 })
  expect(opened()).toMatchObject({ goData: 2 })
})

it('follows a row of access with a copy of its own data', () => {
  const param = { chooseNum: 1, list: [1] }
  useTables({ access: { 3: { param, link: [{ key: 1, value: 4 }] } } })
  goToTheWay(3, { chooseNum: 2 })
  goToTheWay(3)
  expect(opened()).toMatchObject({ goData: 1, list: [1] })
  const [first, second] = showUI.mock.calls.map(([, , , data]) => data)
  expect(first.list).not.toBe(second.list)
})

it.each([
  [{ openType: 3, key: [5, 2] }, { passLv: 4 }, 'stage 5'],
  [{ openType: 3, key: [5, 2] }, { passLv: 5 }, 'day 2'],
  [{ openType: 5, key: [3, 40] }, {}, 'day 3'],
  [{ openType: 10, key: [5, 2] }, {}, 'trainer 2'],
  [{ openType: 11, key: [1] }, {}, false],
])('explains the lock of %o', (row, PassLv, tip) => {
  useTables({
    buttonsort: { 1: row },
    i18n: texts({ 1001156: 'stage ${str0}', 1003902: 'day ${str0}', 1003907: 'trainer 2' }),
  })
  useStore({ PassLv, roleInfo: { roleData: { lv: 10, openSerDay: 1 } } })
  expect(getBtnOpenTips(1)).toBe(tip)
})

it.each([
  [{ type: 'PROP', effecttype: 'CHIP' }, 'item_fuse_pop', { item: { id: 6, count: 2 } }],
  [{ type: 'PROP', effecttype: 'REWARD', effectvalue: [2] }, 'item_detail_pop', {}],
  [{ type: 'PROP', effecttype: 'REWARD', effectvalue: [1] }, 'item_choice_sys', {}],
  [
    { type: 'CHIP', effecttype: 'CARDCHIP', effectvalue: [3, 25] },
    'elves_system_details_sys',
    { id: 25, type: 0 },
  ],
  [{ type: 'CARDEQUIP' }, 'elf_equipment_details_pop', { type: 'reward' }],
  [{ type: 'UNKNOWN' }, undefined, {}],
])('shows an item of %o in %s', (row, name, data) => {
  useTables({ item: { 6: row } })
  openItemView({ id: 6, count: 2 })
  if (name) expect(opened()).toMatchObject({ name, ...data })
  else expect(opened()).toBeUndefined()
})
