import { beforeEach, expect, it, vi } from 'vitest'
import { registerPrefab } from '#engine'
import { TaskViewNum } from '../../src/global'
import * as cell from '../../src/view/common/common_actbtn_unit'
import * as host from '../../src/view/common/common_actlist_base'
import { zqx } from '../../src/zqx'
import { useManagers, useTables } from '../core/world'
import { expectError } from '../play/slips'
import { makeViews, slowViews } from '../view_mgr/world'
import { frames } from './world'

const HOST = 'common_actlist_base'
const GATHERING = 10
const [FIRST, SECOND, THIRD, PAGELESS, CLOSED] = [14, 12, 13, 15, 16]
const GROUP = 30

let { views, arrive, open }: ReturnType<typeof slowViews> = {} as never
const told = new Map<number, (open: boolean) => void>()
const check = vi.fn()
let early = false
let closed = CLOSED

beforeEach(() => {
  registerPrefab({ name: HOST, layout: host.layout, type: host.common_actlist_base })
  registerPrefab({ name: 'common_actbtn_unit', layout: cell.layout, type: cell.common_actbtn_unit })
  makeViews(['a_sys', 'b_sys', 'c_sys'])
  ;({ views, arrive, open } = slowViews())
  const row = (order: number, type: number) => ({ posType: GROUP, order, type, name: 'event' })
  const buttonsort = {
    [GATHERING]: { viewpos: GROUP, posType: 1 },
    [FIRST]: row(1, 901),
    [SECOND]: row(2, 902),
    [THIRD]: row(2, 903),
    [PAGELESS]: row(3, 904),
    [CLOSED]: row(0, 901),
  }
  useTables({ i18n: {}, err: {}, buttonsort })
  for (const [way, ComBaseId] of ['a_sys', 'b_sys', 'c_sys', ''].entries())
    TaskViewNum[901 + way] = { ComBaseId }
  told.clear()
  check.mockClear()
  early = false
  closed = CLOSED
  const { [GATHERING]: _, ...rows } = buttonsort
  const model = {
    getPosBtnCfgs: (place: number) => (place === GROUP ? rows : {}),
    getOpenBtnIds: (ids: number[]) => ids.filter((id) => id !== closed),
    setOpenFunc: (id: number, call: (open: boolean) => void) => told.set(id, call).size,
    delOpenFunc: (_: number, id: number) => told.delete(id),
    saveActFirstRed() {},
    getItemCount: () => 0,
    awaitsRows: () => early,
    awaitsRowsOf: () => false,
  }
  useManagers({
    RPMgr: { addRPListener: () => 1, removeRPListener() {}, getRPData: () => false, check },
    DataMgr: { getDataInst: (() => model) as never },
  })
})

function openHost(data: object) {
  const view = open(HOST, data) as host.common_actlist_base
  frames(3)
  return view
}

/** The buttons from left to right; the chosen one is negative. */
function strip(view: host.common_actlist_base): number[] {
  const cells: cell.common_actbtn_unit[] = []
  view.node.find((node) => {
    const found = node.activeInHierarchy && node.getComponent(cell.common_actbtn_unit)
    if (found) cells.push(found)
    return false
  })
  cells.sort((a, b) => a.node.worldBox.x - b.node.worldBox.x)
  return cells.map(({ btnId, node }) => (node.child('ndSelect')!.active ? -btnId : btnId))
}

function tap(view: host.common_actlist_base, btnId: number): void {
  view.node.find((node) => {
    const found = node.getComponent(cell.common_actbtn_unit)
    if (found?.btnId === btnId) found.didClick()
    return false
  })
}

const page = (view: host.common_actlist_base) => view.getChild('ndPage')!.children.map(({ name }) => name)

it.each([
  [{ btnId: GATHERING, chooseBtn: SECOND }, [FIRST, -SECOND, THIRD, PAGELESS], 'b_sys'],
  [{ btnId: GATHERING, chooseBtn: CLOSED }, [-FIRST, SECOND, THIRD, PAGELESS], 'a_sys'],
  [{ btnId: THIRD, chooseBtn: 0 }, [FIRST, SECOND, -THIRD, PAGELESS], 'c_sys'],
])('opened with %o it shows the open buttons of the group, and one page', (data, buttons, name) => {
  const view = openHost(data)
  expect(strip(view)).toEqual(buttons)
  arrive(name)
  expect(page(view)).toEqual([name])
  expect(() => arrive(name)).toThrow('Nobody waits')
})

it('shows the page of the button tapped last, whichever comes first', () => {
  const view = openHost({ btnId: FIRST })
  arrive('a_sys')
  check.mockClear()
  tap(view, FIRST)
  tap(view, SECOND)
  tap(view, THIRD)
  expect(check.mock.calls).toEqual([[SECOND], [THIRD]])
  arrive('c_sys')
  arrive('b_sys')
  frames(1)
  expect(page(view)).toEqual(['c_sys'])
  tap(view, PAGELESS)
  expect([strip(view), page(view)]).toEqual([[FIRST, SECOND, THIRD, -PAGELESS], ['c_sys']])
})

it('keeps the page and its button when another fails, which can then be chosen again', () => {
  expectError('b_sys could not be loaded')
  const view = openHost({ btnId: FIRST })
  arrive('a_sys')
  tap(view, SECOND)
  arrive('b_sys', 'offline')
  expect([strip(view)[0], page(view)]).toEqual([-FIRST, ['a_sys']])
  tap(view, SECOND)
  arrive('b_sys')
  frames(1)
  expect([strip(view)[1], page(view)]).toEqual([-SECOND, ['b_sys']])
})

it('loses the button of an activity that ends, and closes with that of the page', () => {
  const view = openHost({ btnId: SECOND })
  told.get(FIRST)!(false)
  told.get(SECOND)!(true)
  frames(3)
  expect(strip(view)).toEqual([-SECOND, THIRD, PAGELESS])
  told.get(SECOND)!(false)
  expect(views.isUIShow(HOST)).toBe(false)
  frames(1)
  expect(told.size).toBe(0)
})

it('gets the button of an activity that begins, and the page stays', () => {
  const view = openHost({ btnId: FIRST })
  arrive('a_sys')
  closed = PAGELESS
  told.get(CLOSED)!(true)
  frames(3)
  expect([strip(view), page(view)]).toEqual([[CLOSED, -FIRST, SECOND, THIRD], ['a_sys']])
})

it('turns to the page that was wanted when the late rows open it, and only then', () => {
  early = true
  closed = SECOND
  const view = openHost({ btnId: SECOND })
  arrive('a_sys')
  expect(strip(view)[0]).toBe(-CLOSED)
  closed = CLOSED
  for (const times of [1, 2]) {
    zqx.NewStore.triggerDesignListener('UpdateActData')
    if (times === 1) arrive('b_sys')
    frames(1)
    expect([strip(view), page(view)]).toEqual([[FIRST, -SECOND, THIRD, PAGELESS], ['b_sys']])
  }
  expect(() => arrive('b_sys')).toThrow('Nobody waits')
})
