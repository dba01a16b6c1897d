import { afterEach, beforeEach, describe, expect, it } from 'vitest'
import {
  Button,
  Component,
  copyNode,
  type FingerEvent,
  instantiate,
  loop,
  type Node,
  type NodeRecord,
  PageView,
  ScrollView,
  stage,
  touches,
} from '#engine'

const heard: string[] = []
const NOTICES = ['scroll-began', 'scrolling', 'scroll-released', 'scroll-ended'] as const

/** What a view told, without repeats. */
function told(): string[] {
  return heard.splice(0).filter((notice, i, all) => notice !== all[i - 1])
}

class bag_sys extends Component {
  list = this.part('list', ScrollView)
  clicked: string[] = []
  clickCell(event: FingerEvent) {
    this.clicked.push(event.node.name)
  }
}

function open(layout: NodeRecord): bag_sys {
  const root = instantiate({ name: 'bag_sys', layout, type: bag_sys })
  root.setPosition(200, 200)
  stage.scene.addChild(root)
  loop.step()
  const view = root.getComponent(bag_sys)!
  for (const notice of NOTICES) view.list.node.on(notice, () => heard.push(notice))
  return view
}

function frames(count: number): void {
  for (let i = 0; i < count; i++) loop.step()
}

/** From a point so far in steps of one frame, without lifting the finger. */
function drag(x: number, y: number, wayX: number, wayY: number, steps = 10): void {
  touches.press(x, y)
  loop.step()
  for (let i = 1; i <= steps; i++) {
    touches.move(x + (wayX * i) / steps, y + (wayY * i) / steps)
    loop.step()
  }
}

const cells = (count: number) =>
  Array.from({ length: count }, (_, i) => (
    <button name={`cell${i}`} width={100} height={100} click="clickCell" duration={0} />
  ))

afterEach(() => {
  touches.lose()
  stage.scene.clear()
  loop.step()
  told()
})

describe('a scroll view', () => {
  let bag: bag_sys
  let list: ScrollView
  /** Ten cells of 100 in a window of 300 around (200, 200). */
  beforeEach(() => {
    bag = open(
      <node>
        <scroll name="list" width={100} height={300} anchor={[0.5, 1]} y={150}>
          <column>{cells(10)}</column>
        </scroll>
      </node>,
    )
    list = bag.list
  })

  it('begins at the top and scrolls to offsets, at once or over a time, never beyond its ends', () => {
    expect([list.offset, list.range]).toEqual([
      { x: 0, y: 0 },
      { x: 0, y: 700 },
    ])
    list.scrollTo({ y: 250 })
    expect([list.offset.y, told()]).toEqual([250, ['scrolling', 'scroll-ended']])
    list.scrollTo({ y: 250 })
    expect(told()).toEqual([])
    list.scrollTo({ y: Number.POSITIVE_INFINITY }, 0.5)
    frames(15)
    expect(list.offset.y).toBeGreaterThan(300)
    expect(list.offset.y).toBeLessThan(700)
    frames(16)
    expect([list.offset.y, told()]).toEqual([700, ['scrolling', 'scroll-ended']])
    list.scrollTo({ y: 0 }, 1)
    frames(5)
    list.stopScrolling()
    const { y } = list.offset
    frames(60)
    expect(list.offset.y).toBe(y)
  })

  it('follows a finger that began on a button, and takes the touch from it', () => {
    touches.press(200, 200)
    touches.lift(200, 200)
    loop.step()
    expect(bag.clicked).toEqual(['cell1'])
    told()
    const pressed = () => list.content!.child('cell1')!.getComponent(Button)!.pressed
    drag(200, 200, 0, 6, 1)
    expect([list.offset.y, pressed()]).toEqual([6, true])
    touches.move(200, 207)
    loop.step()
    expect([list.offset.y, pressed()]).toEqual([7, false])
    touches.move(200, 260)
    loop.step()
    touches.lift(200, 260)
    loop.step()
    expect(bag.clicked).toEqual(['cell1'])
    expect(told().slice(0, 3)).toEqual(['scroll-began', 'scrolling', 'scroll-released'])
  })

  it('goes on with the drag when the cell under the finger is hidden', () => {
    drag(200, 200, 0, 100)
    list.content!.child('cell1')!.active = false
    touches.move(200, 350)
    touches.move(200, 400)
    loop.step()
    expect(list.offset.y).toBe(200)
  })

  it('glides on after a swipe and ends on its own; a finger that rested first leaves it where it is', () => {
    drag(200, 200, 0, 100)
    const { y } = list.offset
    touches.lift(200, 300)
    frames(5)
    expect(list.offset.y).toBeGreaterThan(y + 30)
    frames(300)
    expect(told().at(-1)).toBe('scroll-ended')
    list.scrollTo({ y: 0 })
    drag(200, 200, 0, 100)
    frames(10)
    touches.lift(200, 300)
    frames(60)
    expect(list.offset.y).toBe(100)
  })

  it.each([
    ['a tap that stops a fast glide presses nothing', 5, []],
    ['one on a glide that is nearly over does', 60, ['cell5']],
  ])('%s', (_case, glided, clicked) => {
    drag(200, 100, 0, 150)
    touches.lift(200, 250)
    frames(glided)
    touches.press(200, 200)
    touches.lift(200, 200)
    loop.step()
    expect(bag.clicked).toEqual(clicked)
  })

  it.each([
    ['can be drawn beyond its end and comes back', true, -55],
    ['or stops dead there', false, 0],
  ])('%s', (_case, elastic, offset) => {
    list.elastic = elastic
    drag(200, 200, 0, -100)
    expect(list.offset.y).toBeCloseTo(offset)
    frames(10)
    touches.lift(200, 100)
    frames(60)
    expect(list.offset.y).toBeCloseTo(0)
    list.scrollTo({ y: 690 })
    drag(200, 100, 0, 200)
    touches.lift(200, 300)
    frames(120)
    expect(list.offset.y).toBeCloseTo(700)
  })

  it('comes back from beyond its end also when a tap stopped it on the way, and a tap at rest says nothing', () => {
    const tap = () => {
      touches.press(200, 200)
      frames(2)
      touches.lift(200, 200)
      frames(60)
    }
    drag(200, 200, 0, -100)
    touches.lift(200, 100)
    frames(2)
    expect(list.offset.y).toBeLessThan(-10)
    tap()
    expect(list.offset.y).toBeCloseTo(0)
    told()
    tap()
    expect(told()).toEqual(['scroll-released'])
  })

  it('stays in range when its content gets shorter, and keeps its top when the window changes', () => {
    list.scrollTo({ y: 650 })
    for (const cell of list.content!.children.slice(5)) cell.active = false
    loop.step()
    expect(list.offset.y).toBe(200)
    list.scrollTo({ y: 90 })
    list.node.height = 400
    expect(list.offset.y).toBe(90)
    list.node.height = 480
    expect(list.offset.y).toBe(20)
    list.node.height = 900
    expect(list.offset.y).toBe(0)
  })

  it('neither moves nor takes the touch while it may not scroll, also when that is decided in the touch', () => {
    const cell = list.content!.child('cell1')!
    cell.on('touch-start', () => {
      list.vertical = false
    })
    const cancel: boolean[] = []
    cell.on('touch-cancel', (event) => cancel.push(event.simulated))
    drag(200, 200, 0, 100)
    expect([list.offset.y, cancel]).toEqual([0, []])
    touches.lift(500, 100)
    loop.step()
    expect(cancel).toEqual([false])
  })

  it('turns with the mouse wheel', () => {
    touches.wheel(200, 200, 120)
    loop.step()
    expect(list.offset.y).toBe(120)
  })

  it('brings into view what its edge cuts', () => {
    const strip = (
      <scroll name="list" width={250} height={100} direction="horizontal">
        <row>{cells(5)}</row>
      </scroll>
    )
    const { list } = open(<node>{strip}</node>)
    const reveal = (cell: number) => {
      list.reveal(list.node.find(({ name }) => name === `cell${cell}`))
      return list.offset.x
    }
    expect([1, 2, 4, 3, 2, 1].map(reveal)).toEqual([0, 50, 250, 250, 200, 100])
  })

  it('can be copied with its content', () => {
    const copy = copyNode(list.node).getComponent(ScrollView)!
    expect(copy.content!.parent).toBe(copy.node)
    expect(copy.range.y).toBe(700)
  })
})

it('a scroll view inside another takes the touch; joined by hand, both move', () => {
  const { list: outer } = open(
    <node>
      <scroll name="list" width={300} height={300}>
        <column>
          <scroll name="strip" width={300} height={100} direction="horizontal">
            <row>{cells(6)}</row>
          </scroll>
          <node width={300} height={600} />
        </column>
      </scroll>
    </node>,
  )
  const strip = outer.content!.child('strip')!.getComponent(ScrollView)!
  drag(200, 300, -40, 30)
  expect([strip.offset.x, outer.offset.y]).toEqual([40, 0])
  touches.lift(160, 330)
  frames(120)
  strip.scrollTo({ x: 0 })

  strip.onTouchStart = ({ finger }) => {
    outer.press(finger)
    strip.press(finger)
  }
  strip.onTouchMove = ({ finger }) => {
    outer.follow(finger)
    strip.follow(finger)
  }
  drag(200, 300, -40, 30)
  expect([strip.offset.x, outer.offset.y]).toEqual([40, 30])
})

it('described scroll views get the nodes that their description leaves out', () => {
  const root = instantiate({
    name: 'described',
    layout: {
      size: { w: 200, h: 300 },
      coms: [{ type: 'scrollview', svv: 1, svh: 0, tm: 2, y: 10 }],
    },
  })
  stage.scene.addChild(root)
  const { content, vertical } = root.getComponent(ScrollView)!
  expect([content?.name, content?.parent?.name, content?.width, vertical]).toEqual([
    'content',
    'mask',
    200,
    true,
  ])
})

describe('a page view', () => {
  let pages: PageView
  const turned: number[] = []

  beforeEach(() => {
    const root = instantiate({
      name: 'pages',
      layout: (
        <pages width={300} height={200}>
          <row>
            {[0, 1, 2].map(() => (
              <node width={300} height={200} />
            ))}
          </row>
        </pages>
      ),
    })
    root.setPosition(200, 200)
    stage.scene.addChild(root)
    loop.step()
    pages = root.getComponent(PageView)!
    root.on('page-turned', (view) => turned.push(view.getCurrentPageIndex()))
    turned.length = 0
  })

  it.each<[string, number, number, () => void, number]>([
    ['a swipe, however short', -60, 3, () => touches.lift(140, 200), 1],
    ['a slow drag over a third of the page', -120, 40, () => touches.lift(80, 200), 1],
    ['not a slow drag of less', -60, 40, () => touches.lift(140, 200), 0],
    ['not a touch that was taken away', -250, 5, () => touches.lose(), 0],
    ['not a swipe before the first page', 200, 3, () => touches.lift(400, 200), 0],
  ])('is turned by %s', (_case, way, steps, end, page) => {
    drag(200, 200, way, 0, steps)
    if (steps > 5) frames(10)
    end()
    frames(60)
    expect([pages.getCurrentPageIndex(), pages.offset.x]).toEqual([page, page * 300])
    expect(turned).toEqual(page ? [page] : [])
  })

  it('goes on to the page when a tap stopped it on the way', () => {
    pages.turnTo(2)
    frames(5)
    touches.press(200, 200)
    frames(5)
    touches.lift(200, 200)
    frames(60)
    expect([pages.getCurrentPageIndex(), pages.offset.x]).toEqual([2, 600])
  })

  it('jumps, ignores pages that are not there, and takes new ones at their place', () => {
    pages.horizontal = false
    pages.setCurrentPageIndex(2)
    expect(pages.offset.x).toBe(600)
    pages.horizontal = true
    pages.turnTo(3)
    pages.setCurrentPageIndex(-1)
    expect(pages.getCurrentPageIndex()).toBe(2)
    const page = copyNode(pages.getPages()[0] as Node)
    pages.insertPage(page, 1)
    loop.step()
    expect(pages.getPages().indexOf(page)).toBe(1)
    pages.setCurrentPageIndex(3)
    expect(pages.offset.x).toBe(900)
  })

  it('keeps the current page in view when the pages change', () => {
    pages.setCurrentPageIndex(1)
    pages.node.width = 400
    for (const page of pages.getPages()) page.width = 400
    loop.step()
    expect(pages.offset.x).toBe(400)
    for (const page of pages.getPages().slice(1)) page.active = false
    loop.step()
    expect([pages.offset.x, pages.getCurrentPageIndex()]).toEqual([0, 0])
  })
})
