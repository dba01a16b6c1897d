import { afterEach, expect, it, vi } from 'vitest'
import {
  Component,
  component,
  instantiate,
  loop,
  type NodeRecord,
  pretendHost,
  registerPrefab,
  Sprite,
  stage,
  touches,
} from '#engine'
import { SpecialClick } from '../../src/core/component/special_click'
import { PageArrows, PageGrid, PageMarks, PageView } from '../../src/core/kit'
import { frames } from '../common/world'

afterEach(() => {
  stage.scene.clear()
  pretendHost()
  frames(1)
})

/** With its middle at 300, 300. */
function open(layout: NodeRecord) {
  const root = instantiate({ name: 'book', layout: <node>{layout}</node> })
  root.setPosition(300, 300)
  stage.scene.addChild(root)
  frames(2)
  return root.parts!
}

function touch(x: number, y: number, way = 0): void {
  touches.press(x, y)
  touches.move(x + way, y)
  touches.lift(x + way, y)
  frames(30)
}

it('pages turn by swipe and arrow; only what is seen is active, and the controls follow', () => {
  const parts = open(
    <node width={200} height={200}>
      <PageView name="pages" cover scrollSensitivity={2}>
        <node cover />
        <node width={200} height={200} />
      </PageView>
      <PageArrows of="pages" width={400} height={100} />
      <PageMarks name="dots" of="pages" />
    </node>,
  )
  const pages = parts.component('pages', PageView)
  pages.addPage(instantiate({ name: 'third', layout: <node cover /> }))
  frames(1)
  const ended: number[] = []
  pages.setEndScollCall((index) => ended.push(index))
  const active = () => pages.getPages().map((page) => page.active)
  const arrows = () => ['btnPrevious', 'btnNext'].filter((name) => parts.get(name).active)
  expect([active(), arrows()]).toEqual([[true, false, false], ['btnNext']])

  touches.press(300, 300)
  touches.move(260, 300)
  frames(10)
  expect([pages.offset.x, active()]).toEqual([80, [true, true, false]])
  touches.lift(260, 300)
  frames(30)
  expect([ended, active(), arrows().length]).toEqual([[1], [false, true, false], 2])

  touch(470, 300)
  expect([ended, arrows()]).toEqual([[1, 2], ['btnPrevious']])
  expect(pages.getCurrentPage()!.worldBox).toEqual({ x: 200, y: 200, width: 200, height: 200 })
  const dots = parts.get('dots').children.map((dot) => dot.getComponent(Sprite)!.spriteFrame!.name)
  expect(dots).toEqual(['radio-off', 'radio-off', 'slider-knob'])
})

class word_unit extends Component {
  word = ''
  setData({ word }: { word: string }): void {
    this.word = word
  }
}
registerPrefab({ name: 'word_unit', layout: <node width={40} height={40} />, type: word_unit })

function openGrid(cells: number) {
  const grid = open(<PageGrid name="grid" width={200} height={200} />).component('grid', PageGrid)
  grid.setConfig({ grid: cells, prefab: 'word_unit', page: { name: 'page', layout: <grid cover /> } })
  const seen = () => {
    frames(3)
    const cells = grid.getPageView().getCurrentPage()?.children ?? []
    return cells.map((cell) => (cell.activeInHierarchy ? cell.getComponent(word_unit)!.word : '')).join('')
  }
  return { grid, seen }
}
const words = (letters: string) => [...letters].map((word) => ({ word }))

it('a grid fills the page in view, and draws anew what it is told to', () => {
  const { grid, seen } = openGrid(8)
  const entries = words('abcdefghijklmnopq')
  grid.setDatas(entries)
  expect([seen(), grid.getPageView().getPage(1)!.children]).toEqual(['abcdefgh', []])
  entries[0]!.word = 'A'
  grid.setDatas(entries)
  expect(seen()).toBe('abcdefgh')
  grid.updateDatas(entries)
  grid.updateData({ word: 'B' }, 1)
  grid.updateData({ word: 'Q' }, 16)
  expect(seen()).toBe('ABcdefgh')
  grid.setCurrentPageIndex(2)
  expect(seen()).toBe('Q')
  grid.updateDatas(words('xyz'))
  expect([seen(), grid.getCurrentPageIndex()]).toEqual(['xyz', 0])
  grid.updateDatas([])
  expect(seen()).toBe('')
})

it('a grid of no cells makes no pages', () => {
  const { grid } = openGrid(0)
  grid.setDatas(words('abc'))
  expect(grid.getPageView().getPages()).toEqual([])
})

it('an old Android keeps only the cells in view', () => {
  pretendHost({ system: 'Android', systemVersion: 6 })
  const { grid, seen } = openGrid(2)
  grid.setDatas(words('abcd'))
  touch(350, 300, -100)
  expect([seen(), grid.getPageView().getPage(0)!.children]).toEqual(['cd', []])
  touch(250, 300, 100)
  expect(seen()).toBe('ab')
})

it('a touch beside an outline goes to the picture beneath', () => {
  const points = [
    { x: -50, y: -50 },
    { x: 50, y: -50 },
    { x: 0, y: 50 },
  ]
  const parts = open(
    <node>
      <node name="below" width={100} height={100} use={component(SpecialClick)} />
      <node name="above" width={100} height={100} use={component(SpecialClick, { points })} />
    </node>,
  )
  const hits: string[] = []
  for (const name of ['below', 'above'])
    parts.component(name, SpecialClick).setClickFunc(() => hits.push(name))
  touch(300, 300)
  touch(260, 340)
  expect(hits).toEqual(['above', 'below'])
})

it('pages that come after drawing, and go with the same frame, are not laid out', () => {
  const pages = (
    <PageView width={200} height={200}>
      <node cover />
    </PageView>
  )
  loop.afterDraw(() => {
    stage.scene.addChild(instantiate({ name: 'book', layout: <node>{pages}</node> }))
    stage.scene.clear()
  })
  const complain = vi.spyOn(console, 'error')
  frames(2)
  expect(complain).not.toHaveBeenCalled()
})
