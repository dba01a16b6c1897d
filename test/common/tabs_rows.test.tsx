import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { instantiate, Label, type NodeRecord, ref, registerPrefab, stage } from '#engine'
import { Choice } from '../../src/core/component/choice'
import { ScrollView } from '../../src/core/component/scroll_view'
import { List } from '../../src/core/kit'
import { globals } from '../../src/global'
import type { common_btn_base, RowButton } from '../../src/view/common/common_btn_base'
import * as cardTab from '../../src/view/common/common_btn_unit'
import { common_button_unit } from '../../src/view/common/common_button_unit'
import * as restingTab from '../../src/view/common/common_topbtn_unit'
import { pageLines } from '../../src/view/common/common_webview_pop'
import * as pageTab from '../../src/view/common/page_btn_item'
import { page_list } from '../../src/view/common/page_list'
import { zqx } from '../../src/zqx'
import { useManagers, useTables } from '../core/world'
import { makeViews, slowViews } from '../view_mgr/world'
import { frames } from './world'

let { arrive, open }: ReturnType<typeof slowViews> = {} as never

beforeEach(() => {
  ;({ arrive, open } = slowViews())
  useTables({ i18n: { 1: { value: 'one' }, 2: { value: 'two' } }, err: {}, color: {} })
  useManagers({ RPMgr: { addRPListener: () => 1, removeRPListener() {}, getRPData: () => false } })
  registerPrefab({ name: 'common_btn_unit', layout: cardTab.layout, type: cardTab.common_btn_unit })
  registerPrefab({
    name: 'common_topbtn_unit',
    layout: restingTab.layout,
    type: restingTab.common_topbtn_unit,
  })
  registerPrefab({ name: 'page_btn_item', layout: pageTab.layout, type: pageTab.page_btn_item })
})

afterEach(() => {
  globals.BtnToCd = undefined
})

function stand(layout: NodeRecord) {
  const root = instantiate({ name: 'row', layout })
  stage.scene.addChild(root)
  return root
}

it('a row of buttons chooses after a moment, and asks before another choice', () => {
  const root = stand(
    <node>
      <row name="content" />
      <node name="template">
        <node name="light" />
        <label name="txtName" />
      </node>
    </node>,
  )
  const row = root.addComponent(common_button_unit)
  Object.assign(row, { ndButton: root.child('template'), content: root.child('content') })
  const click = vi.fn()
  const seen = () =>
    row.content.children
      .filter(({ active }) => active)
      .map(({ children: [light, name] }) => name!.getComponent(Label)!.string + (light!.active ? '*' : ''))
  row.setData({ list: ['a', 'b', 'c'], select: 2, click, boolClick: (n) => n !== 3 })
  expect(seen()).toEqual(['a', 'b', 'c'])
  frames(8)
  expect(seen()).toEqual(['a', 'b*', 'c'])
  expect([row.didClickBtn(3), row.didClickBtn(1)]).toEqual([false, true])
  expect(seen()).toEqual(['a*', 'b', 'c'])
  row.setData({ list: ['d', 'e'], click })
  frames(8)
  expect([seen(), click.mock.calls]).toEqual([
    ['d*', 'e'],
    [[2], [1], [1]],
  ])
})

/** A list of tabs of which the first is chosen; the one named "locked" can't be. */
function tabList(cell: string, tabs: RowButton[]) {
  const root = stand(<List cell={cell} direction="horizontal" width={600} height={76} />)
  const list = root.getComponent<ScrollView<RowButton>>(ScrollView)!
  const chosen: unknown[] = []
  const choice = new Choice(list, {
    chosen: ({ name }) => chosen.push(name),
    may: ({ name }) => name !== 'locked',
    key: ({ name = '' }) => name,
  })
  choice.show(tabs)
  choice.choose(0)
  frames(2)
  const tap = (index: number) =>
    (list.getItem(index)!.getComponent(cell) as common_btn_base).didClickThisBtn()
  /** The names of the lit cells. */
  const lit = () => {
    frames(8)
    const lights = list.getAllChilden().map((slot) => slot.find(({ name }) => name === 'ndSelect')!)
    return lights
      .filter(({ active }) => active)
      .map(({ children }) => children[0]!.getComponent(Label)!.string)
  }
  return { list, choice, chosen, tap, lit }
}

const named = (...names: string[]) => names.map((name) => ({ name }))

it('a tab tells of its choice once, and only it is lit, whichever cell serves it', () => {
  const { list, chosen, tap, lit } = tabList('common_btn_unit', named('a', 'b', 'locked', ...'cdefghijklmn'))
  for (const index of [0, 1, 1, 2]) tap(index)
  expect(lit()).toEqual(['b'])
  list.setIndex(14)
  expect(lit()).toEqual([])
  list.setIndex(0)
  expect(lit()).toEqual(['b'])
  list.setIndex(14)
  lit()
  tap(14)
  list.setIndex(0)
  expect([lit(), chosen]).toEqual([[], ['a', 'b', 'n']])
})

it('the choice follows its entry through changes of the list, and ends with it', () => {
  const { choice, chosen, lit } = tabList('common_btn_unit', named('a', 'b', 'c'))
  choice.show(named('c', 'b', 'a'))
  expect([lit(), choice.index]).toEqual([['a'], 2])
  choice.remove(0)
  expect([lit(), choice.index]).toEqual([['a'], 1])
  choice.remove(1)
  expect([lit(), choice.entry, chosen]).toEqual([[], undefined, ['a']])
})

it('the tab of an offer goes with the offer', () => {
  vi.spyOn(zqx.CodeBase, 'getCountDownByTimeStamp').mockImplementation((end) => Number(end) - 100)
  const { list } = tabList('common_btn_unit', [
    { name: 'over', endTime: 100, viewId: 18 },
    { name: 'on', endTime: 200, viewId: 18 },
    { name: 'other', endTime: 100 },
  ])
  frames(2)
  expect(list.getItemLength()).toBe(2)
})

it('tabs that rest take no tap until they have rested', () => {
  const { chosen, tap } = tabList('common_topbtn_unit', [
    { name: 'a' },
    { name: 'b', btnCd: 1 },
    { name: 'c' },
  ])
  tap(1)
  tap(2)
  globals.BtnToCd = undefined
  tap(2)
  expect(chosen).toEqual(['a', 'b', 'c'])
})

it('a page list makes each page once, and shows that of the chosen tab', () => {
  makeViews(['one_sys', 'two_sys'])
  const layout = (
    <node
      fields={{
        i18Info: [1, 2],
        viewNames: ['one_sys', 'two_sys'],
        ndBtns: ref('tabs'),
        ndViews: ref('pages'),
      }}
    >
      <row name="tabs" />
      <node name="pages" />
    </node>
  )
  registerPrefab({ name: 'raise_sys', layout, type: class extends page_list {} })
  const view = open('raise_sys', ['first', 'second']) as page_list
  const choose = (index: number) =>
    view.ndBtns.children[index]!.getComponent(pageTab.page_btn_item)!.didClick()
  choose(1)
  choose(0)
  choose(1)
  arrive('two_sys')
  arrive('one_sys')
  const shown = () => view.ndViews.children.filter(({ active }) => active).map(({ name }) => name)
  expect(shown()).toEqual(['two_sys'])
  choose(0)
  expect(shown()).toEqual(['one_sys'])
  expect(() => arrive('one_sys')).toThrow('Nobody waits')
})

it.each([
  ['one\r\ntwo\n\r\n', ['one', 'two\n']],
  [`one\n${' '.repeat(8)}<br>\ntwo`, ['one', 'two']],
  ["Read<br>our <a href='http://x'>terms</a> first", ['Read<br>our \nterms\n first']],
])('reads the lines of the page %j', (text, lines) => {
  expect(pageLines(text)).toEqual(lines)
})
