import { beforeEach, describe, expect, it, onTestFinished, vi } from 'vitest'
import { frameNamed, Label, type Node, registerPrefab, Sprite } from '#engine'
import { BaseComponent } from '../../src/core/component/base_component'
import { ScrollView } from '../../src/core/component/scroll_view'
import { BaseUiData, globals } from '../../src/global'
import { layoutNamed } from '../../src/layouts/names'
import * as container from '../../src/view/common/common_uibase_sys'
import * as strip from '../../src/view/common/uibase_btn_unit'
import * as cell from '../../src/view/common/under_btn_unit'
import { view_base } from '../../src/view/view_base'
import { zqx } from '../../src/zqx'
import { useManagers, useTables } from '../core/world'
import { expectError } from '../play/slips'
import { slowViews } from '../view_mgr/world'
import { frames } from './world'

const HOST = 'common_uibase_sys'
const LOCKED = 3

let { views, arrive, open }: ReturnType<typeof slowViews> = {} as never
/** What each panel was opened with. */
let panels: [name: string, data: container.PanelData][]

beforeEach(() => {
  registerPrefab({ name: HOST, layout: container.layout, type: container.common_uibase_sys })
  registerPrefab({ name: 'uibase_btn_unit', layout: strip.layout, type: strip.uibase_btn_unit })
  registerPrefab({ name: 'under_btn_unit', layout: cell.layout, type: cell.under_btn_unit })
  panels = []
  for (const name of ['items_sys', 'coats_sys', 'titles_sys']) {
    const type = class extends view_base {
      override initData(data: container.PanelData): void {
        panels.push([name, data])
      }
    }
    registerPrefab({ name, layout: <node fields={{ closeUIBase: true }} />, type })
  }
  ;({ views, arrive, open } = slowViews())
  const row = (id: number) => [id, { name: `tab ${id}`, openType: 1, key: [9] }]
  useTables({
    i18n: { 1002228: { value: 'from level ${str0}' } },
    err: {},
    buttonsort: Object.fromEntries([1, 2, LOCKED].map(row)),
  })
  const model = { getButtonOpenOrClose: (id: number) => id !== LOCKED, getItemCount: (id: number) => id * 10 }
  useManagers({
    RPMgr: { addRPListener: () => 1, removeRPListener() {}, getRPData: (key) => key === 2 },
    DataMgr: { getDataInst: (() => model) as never },
  })
  vi.spyOn(views, 'showTips').mockReturnValue()
  const list = [
    { panelUI: 'items_sys', btnId: 1 },
    { panelUI: 'coats_sys', btnId: 2, args: 7 },
    { panelUI: 'titles_sys', btnId: LOCKED },
  ]
  const alone = { list: list.slice(0, 1), hideUnderBtn: true }
  Object.assign(BaseUiData, {
    bag: { list },
    arena: { ...alone, hideUnderBg: true, hideBtnClose: true, fullUI: true },
    hunt: { ...alone, floorTop: true },
  })
})

function openTabs(ComBaseId: string, data: object = {}) {
  const host = open(HOST, { ComBaseId, ...data }, ComBaseId) as container.common_uibase_sys
  frames(2)
  return host
}

const named = (host: view_base, name: string) => host.getChild(name)!
const shown = (host: view_base, name: string) => named(host, name).activeInHierarchy

function tabs(host: view_base): cell.under_btn_unit[] {
  const found: cell.under_btn_unit[] = []
  host.node.find((node) => {
    const tab = node.getComponent(cell.under_btn_unit)
    if (tab) found.push(tab)
    return false
  })
  return found
}

/** The tabs as the player sees them: "*" the chosen one, "!" with a red point. */
const strips = (host: view_base) =>
  tabs(host).map(({ node }) => {
    const part = (name: string) => node.find((each) => each.name === name) as Node
    const lit = node.getComponent(Sprite)?.spriteFrame === frameNamed('skin/slot-on')
    return part('txtName').getComponent(Label)?.string + (lit ? '*' : '') + (part('rpNode').active ? '!' : '')
  })

describe('the tab container', () => {
  it('shows the tabs in order, and the panel of the one that the way chose', () => {
    const data = { goData: 1, chooseNum: 0 }
    const host = openTabs('bag', data)
    expect(host.getPreUiJs('coats_sys')).toBe(false)
    arrive('coats_sys')
    expect(strips(host)).toEqual(['tab 1', 'tab 2*!', 'tab 3'])
    expect(panels).toEqual([['coats_sys', { initData: { ComBaseId: 'bag', ...data }, args: 7, openId: 1 }]])
    expect(views.getUIByName(layoutNamed('bag'))).toBe(host.node)
    expect(host.getUINode()?.name).toBe('coats_sys')
  })

  it('puts each panel in the place of the one before, and leaves locked tabs alone', () => {
    const host = openTabs('bag')
    arrive('items_sys')
    const [first, second, locked] = tabs(host)
    const old = host.getUINode()
    locked!.didClick()
    first!.didClick()
    expect(views.showTips).toHaveBeenCalledWith('from level 9')
    second!.didClick()
    expect(old!.isValid).toBe(true)
    arrive('coats_sys')
    expect([old!.isValid, panels.length]).toEqual([false, 2])
    // A list that lies anew gives its cells their tabs again.
    named(host, 'svTabs').getComponent(ScrollView)!.resort()
    frames(2)
    expect(strips(host)).toEqual(['tab 1', 'tab 2*!', 'tab 3'])
  })

  it('names its tabs where the tables have one language only', () => {
    globals.LanguageIndex = 1
    onTestFinished(() => {
      globals.LanguageIndex = 0
    })
    const names = Object.entries({ 1: 'Items', 2: 'Coats', [LOCKED]: 'Titles' })
    const rows = names.map(([id, name_en]) => [id, { name_en, openType: 1, key: [9] }])
    useTables({ i18n: {}, err: {}, buttonsort: Object.fromEntries(rows) })
    expect(strips(openTabs('bag', { goData: 2 }))).toEqual(['Items', 'Coats!', 'Titles'])
  })

  it('shows the names of its tabs as pictures where the table has no words for them', () => {
    useTables({ i18n: {}, err: {}, buttonsort: { 1: { title: 'Items', openType: 1, key: [9] } } })
    const picture = vi.spyOn(BaseComponent.prototype, 'autoSetSprite')
    const host = openTabs('bag')
    expect(picture.mock.calls.map(([sprite, path]) => [sprite?.node.name, path])).toEqual(
      ['spTitle', 'spName'].map((name) => [name, expect.stringMatching('buttonsort/Items$')]),
    )
    expect(strips(host)[0]).toBe('*')
  })

  it('begins with its first tab where it lacks the one that is asked for', () => {
    openTabs('arena', { goData: 2 })
    expect(panels).toHaveLength(0)
    arrive('items_sys')
    expect(panels).toHaveLength(1)
  })

  it('opens without a panel when its tab is locked', () => {
    const host = openTabs('bag', { goData: 2 })
    expect([strips(host), panels]).toEqual([['tab 1', 'tab 2!', 'tab 3'], []])
    tabs(host)[0]!.didClick()
    arrive('items_sys')
    expect(strips(host)[0]).toBe('tab 1*')
  })

  it('shows the tab chosen last, whichever panel comes first', () => {
    const host = openTabs('bag')
    host.chooseRightBtn(1)
    host.chooseRightBtn(2)
    arrive('titles_sys')
    expect(globals.SHOWMASK).toBe(true)
    arrive('coats_sys')
    arrive('items_sys')
    expect([host.getUINode()!.name, globals.SHOWMASK]).toEqual(['titles_sys', false])
  })

  it('lets the player go on when a panel fails or the container closes too soon', () => {
    expectError('items_sys could not be loaded')
    const host = openTabs('arena')
    expect(shown(host, 'btnBack')).toBe(false)
    arrive('items_sys', 'offline')
    expect([shown(host, 'btnBack'), globals.SHOWMASK]).toEqual([true, false])
    host.chooseRightBtn(0)
    expect(globals.SHOWMASK).toBe(true)
    host.close()
    frames(1)
    arrive('items_sys')
    expect(globals.SHOWMASK).toBe(false)
  })

  it('keeps the panel and its tab when another fails, which can then be chosen again', () => {
    expectError('coats_sys could not be loaded')
    const host = openTabs('bag')
    arrive('items_sys')
    for (const problem of ['offline', undefined]) {
      tabs(host)[1]!.didClick()
      arrive('coats_sys', problem)
      const chosen = problem ? 0 : 1
      expect(strips(host)[chosen]).toMatch('*')
      expect(host.getUINode()!.name).toBe(['items_sys', 'coats_sys'][chosen])
    }
  })

  it.each([
    ['bag', 'ndPanel', true, true],
    ['arena', 'ndFull', false, false],
    ['hunt', HOST, false, true],
  ])('lays out the tab set "%s"', (set, place, footer, back) => {
    const host = openTabs(set)
    arrive('items_sys')
    expect(host.getUINode()!.parent!.name).toBe(place)
    expect([shown(host, 'ndUnder'), shown(host, 'btnBack')]).toEqual([footer, back])
  })

  it('shows a third currency only while a panel deals in it', () => {
    const host = openTabs('bag')
    const purse = () => {
      const node = named(host, 'third')
      return node.active && node.children[1]!.getComponent(Label)!.string
    }
    const deal = (costtype: number) => zqx.NewStore.triggerDesignListener('buyIcon', { costtype })
    const seen = [8, 2, 7].map((currency) => {
      deal(currency)
      return purse()
    })
    host.chooseRightBtn(1)
    expect([...seen, purse()]).toEqual(['80', false, '70', false])
  })

  it('stays open when its panel says so', () => {
    const host = openTabs('bag')
    arrive('items_sys')
    host.setCloseCallBack(() => 1)
    host.close()
    expect(host.isValid).toBe(true)
    host.setCloseCallBack(() => 0)
    host.getUINode()!.getComponent(view_base)!.close()
    expect(host.isValid).toBe(false)
  })
})
