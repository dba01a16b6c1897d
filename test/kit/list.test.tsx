/*
 * Tests the virtual list of the kit, which makes cells just for the entries near its window. Each
 * test builds a small root with a List, hands entries to its ScrollView and steps the loop by hand
 * until the cells are in place. The helper seen() turns the cells into texts and distances from
 * the list's upper left corner, and most checks compare those. A counter of built cells and a
 * clean-up after each test keep the tests independent of each other.
 */
import { afterEach, beforeEach, describe, expect, it } from 'vitest'
import {
  Component,
  instantiate,
  loop,
  type Node,
  type NodeRecord,
  registerPrefab,
  stage,
  touches,
} from '#engine'
import { ScrollView } from '../../src/core/component/scroll_view'
import { List } from '../../src/core/kit'

/**
 * Counts the constructed cells, which tells whether the list uses them again.
 */
let made = 0

/** Shows its entry as its text; an entry of the form "name:height" makes it that high. */
class shop_unit extends Component {
  text = ''
  clicks = 0
  /**
   * Filled in by the list and not by this class; calling it removes the cell's own entry.
   */
  removeSelf?: () => void

  constructor() {
    super()
    made += 1
  }

  initData(index: number, entry: string): void {
    this.text = `${index} ${entry}`
    // Without a height in the entry the number is NaN, and 100 is used, the same as in the layout.
    this.node.height = Number(entry.split(':')[1]) || 100
  }

  tap(): void {
    this.clicks += 1
  }
}
registerPrefab({
  name: 'shop_unit',
  layout: <button width={200} height={100} click="tap" duration={0} />,
  type: shop_unit,
})

const entries = (count: number) => Array.from({ length: count }, (_, i) => `item${i}`)

function open(layout: NodeRecord): ScrollView<unknown> {
  const root = instantiate({ name: 'shop', layout })
  // The list's centre ends up at 300, 300, so one of height 300 reaches from 150 to 450. The touch
  // tests rely on this.
  root.setPosition(300, 300)
  stage.scene.addChild(root)
  frames(2)
  return root.parts!.component<ScrollView<unknown>>('list', ScrollView)
}

function frames(count: number): void {
  for (let i = 0; i < count; i++) loop.step()
}

/**
 * The list wraps each cell in a slot of its own, so the unit is the slot's first child.
 */
const cellOf = (slot: Node) => slot.children[0]!.getComponent(shop_unit)!

/** The texts of the cells in sight, with the distance of each cell from the upper left of the list. */
function seen(list: ScrollView<unknown>): [text: string, x: number, y: number][] {
  const view = list.node.worldBox
  return list
    .getAllChilden()
    .map((slot): [string, number, number] => {
      const { x, y, height } = cellOf(slot).node.worldBox
      // World y grows upwards, so the distance from the top is the list's upper edge minus the
      // cell's upper edge.
      return [cellOf(slot).text, x - view.x, view.y + view.height - y - height]
    })
    .sort((a, b) => a[2] - b[2] || a[1] - b[1])
}

beforeEach(() => {
  made = 0
})

afterEach(() => {
  // One test ends with the finger still down; without this the next test would begin in the middle
  // of a touch.
  touches.lose()
  stage.scene.clear()
  // A last frame lets the loop deal with the removal before the next test.
  loop.step()
})

describe('a list', () => {
  const column = (
    <node>
      <List name="list" cell="shop_unit" width={200} height={300} gap={0} />
    </node>
  )

  it('has cells only for what is seen, however far it is scrolled', () => {
    const list = open(column)
    list.showItem(entries(5000))
    frames(20)
    // Three cells of 100 fill the window, and the fourth starts exactly at its lower edge.
    expect(seen(list).slice(0, 4)).toEqual([
      ['0 item0', 0, 0],
      ['1 item1', 0, 100],
      ['2 item2', 0, 200],
      ['3 item3', 0, 300],
    ])
    for (let line = 10; line < 5000; line += 499) {
      list.setIndex(line)
      frames(5)
      expect(seen(list)).toContainEqual([`${line} item${line}`, 0, 0])
    }
    // Five thousand entries and ten jumps through them have been served by fewer than eight cells.
    expect(made).toBeLessThan(8)
    // The furthest offset is the height of all entries less the window: 500000 - 300.
    expect(list.range.y).toBe(5000 * 100 - 300)
  })

  it('shows the last of several lists, and stays where it was scrolled to', () => {
    const list = open(column)
    list.showItem(entries(3))
    // The second call comes before any frame has passed, and only its entries may appear.
    list.showItem(entries(50), 20)
    frames(20)
    expect(seen(list)).toContainEqual(['20 item20', 0, 0])
    list.showItem(entries(60).map((entry) => `new ${entry}`))
    frames(2)
    expect(seen(list)).toContainEqual(['20 new item20', 0, 0])
    // Two entries are shorter than the window, so the old offset can't be kept and the list
    // returns to its start.
    list.showItem(entries(2))
    frames(20)
    expect(seen(list)).toEqual([
      ['0 item0', 0, 0],
      ['1 item1', 0, 100],
    ])
    list.showItem(undefined)
    frames(2)
    expect(seen(list)).toEqual([])
  })

  it('shows its new entries in all cells in the same frame', () => {
    const list = open(
      <node>
        <List name="list" cell="shop_unit" width={200} height={1000} gap={0} />
      </node>,
    )
    list.showItem(entries(30))
    frames(20)
    list.showItem(entries(30).slice(1))
    // A single frame: if the cells were refilled one by one over several frames, old and new
    // entries would stand mixed.
    frames(1)
    const texts = seen(list).map(([text]) => text)
    expect(texts.slice(0, 10)).toEqual(entries(10).map((_, i) => `${i} item${i + 1}`))
  })

  it('makes room for cells that grow', () => {
    const list = open(column)
    list.showItem(['a:40', 'b:150', 'c'])
    frames(20)
    expect(seen(list).map(([, , y]) => y)).toEqual([0, 40, 190])
    // A cell may change its height after it was filled. The cells below move without a frame in
    // between: 60 + 150 puts the third at 210, and its 100 brings the content to 310.
    cellOf(list.getAllChilden()[0]!).node.height = 60
    expect(seen(list).map(([, , y]) => y)).toEqual([0, 60, 210])
    expect(list.content!.height).toBe(310)
  })

  it('changes single entries and leaves the array of its user alone', () => {
    const list = open(column)
    const mine = ['b', 'a', 'c']
    // Nothing has been shown yet, so this removal must simply do nothing. The same goes for index
    // 7 further down, with four entries in the list.
    list.removeItem(0)
    list.showItem(mine)
    frames(20)
    list.addItemData('d')
    list.updateItemData(0, 'e')
    list.removeItem(7)
    list.resort((a, b) => String(a).localeCompare(String(b)))
    // The steps before give e, a, c, d and then, sorted, a, c, d, e. The second cell holds c, and
    // its removal leaves a, d, e.
    cellOf(list.getAllChilden()[1]!).removeSelf!()
    frames(2)
    expect(seen(list).map(([text]) => text)).toEqual(['0 a', '1 d', '2 e'])
    expect(mine).toEqual(['b', 'a', 'c'])
  })

  it('holds what is seen when entries above it come, go or turn out longer', () => {
    const list = open(column)
    // The cells turn out 150 high while the layout says 100, so the list has to correct its guess
    // as it goes.
    const long = entries(50).map((entry) => `${entry}:150`)
    list.showItem(long, 20)
    frames(20)
    // The cell that crosses or touches the upper edge of the window.
    const top = () => seen(list).find(([, , y]) => y > -150 && y <= 0)
    expect(top()).toEqual(['20 item20:150', 0, 0])
    // An entry put in above shifts item20 to index 21, but it must not move on the screen. The two
    // removals below then take it to 19.
    list.addItemData('new', 3)
    frames(20)
    expect(top()).toEqual(['21 item20:150', 0, 0])
    list.removeItem(5)
    list.removeItem(0)
    frames(20)
    expect(top()).toEqual(['19 item20:150', 0, 0])
    // The cells that come into view from above are longer than their layout said.
    for (let way = 0; way < 300; way += 10) {
      // Thirty steps of 10 are 300 pixels, exactly two cells of 150, so index 19 becomes 17. Any
      // jump from a corrected height would show in the offset of 0.
      list.setOffset(0, list.offset.y - 10)
      frames(1)
    }
    expect(top()).toEqual(['17 item18:150', 0, 0])
    // This time the top cell itself goes, and the next entry takes its place at the same index.
    list.removeItem(17)
    frames(20)
    expect(top()).toEqual(['17 item19:150', 0, 0])
  })

  it('counts from the far end when its content hangs there', () => {
    const list = open(column)
    // With its anchor at the bottom the content hangs at the far end, and offsets are measured
    // from there.
    list.content!.anchorY = 0
    list.showItem(entries(50), 19)
    frames(20)
    const { height } = list.content!
    // Thirty of the fifty entries come after index 19, hence the share of the height. The
    // precision of -2 allows a difference of just under 50.
    expect(list.offset.y).toBeCloseTo(height * (30 / 50), -2)
    list.setOffset(0, 1000)
    expect(list.offset.y).toBeCloseTo(height - 1000)
  })

  it('goes to the newest entry however long the last ones are', () => {
    const list = open(column)
    list.showItem(
      entries(40).map((entry, i) => `${entry}:${100 + i * 5}`),
      39,
    )
    frames(20)
    const last = seen(list).at(-1)!
    // The last cell is 100 + 39 * 5 = 295 high, so in a window of 300 it starts at 5 when the list
    // is at its end.
    expect([last[0], last[2]]).toEqual(['39 item39:295', 5])
    // An index past the last entry is held at the end and changes nothing.
    list.setIndex(40)
    frames(5)
    expect(seen(list).at(-1)).toEqual(last)
  })

  it('keeps the cells of entries that count as the same', () => {
    const list = open(column)
    // Tells the list that an entry equals an old one, so its cell is moved instead of filled
    // again.
    list.compareData = (entry, old) => entry === old
    list.showItem(['a', 'b'])
    frames(20)
    list.showItem(['new', 'a', 'b'])
    frames(20)
    // The cell of a still says 0 although it is now the second, which proves that initData() was
    // not called again for it.
    expect(seen(list)).toEqual([
      ['0 new', 0, 0],
      ['0 a', 0, 100],
      ['1 b', 0, 200],
    ])
  })

  it('leaves a tap to the cell until the finger has gone 40 pixels', () => {
    const list = open(column)
    list.showItem(entries(10))
    frames(20)
    // Moves the finger pixel by pixel, upwards for 0 and sideways for 1, and returns the clicks of
    // all cells so far.
    const drag = (way: number, across: 0 | 1) => {
      const along = 1 - across
      touches.press(300, 300)
      for (let at = 1; at <= way; at++) touches.move(300 + across * at, 300 + along * at)
      touches.lift(300 + across * way, 300 + along * way)
      // The list may still glide after the finger is lifted, so it gets time to come to rest
      // before the next drag.
      frames(60)
      return list.getAllChilden().reduce((sum, slot) => sum + cellOf(slot).clicks, 0)
    }
    // The sums grow with a drag of 39 and stay with one of 40, in either direction, even across
    // the way the list scrolls.
    expect([drag(39, 0), drag(40, 0), drag(39, 1), drag(40, 1)]).toEqual([1, 1, 2, 2])
  })

  it('follows the wheel, and a finger as long as that is near', () => {
    const list = open(column)
    list.showItem(entries(50))
    frames(20)
    touches.wheel(300, 300, 120)
    frames(1)
    expect(list.offset.y).toBe(120)
    touches.press(300, 300)
    for (let y = 300; y <= 700; y += 10) {
      touches.move(300, y)
      frames(1)
    }
    // The list ends at 450, and a cell is 100 high.
    expect(list.offset.y).toBe(120 + 250)
  })
})

it('stands in as many columns as fit, or runs sideways', () => {
  const grid = open(
    <node>
      <List name="list" cell="shop_unit" width={630} height={300} gap={10} columns={0} />
    </node>,
  )
  grid.showItem(entries(4), 0)
  frames(20)
  // Three cells of 200 with two gaps of 10 take 620 of the 630, and the rest is split into 5 on
  // each side. A fourth column does not fit, so the next entry starts a line at 110.
  expect(seen(grid).map(([, x, y]) => [x, y])).toEqual([
    [5, 0],
    [215, 0],
    [425, 0],
    [5, 110],
  ])
  grid.showItem(entries(60), 31)
  frames(20)
  // With three in a line, 31 is 10 * 3 + 1, so it stands in the second column of the line that was
  // scrolled to.
  expect(seen(grid)).toContainEqual(['31 item31', 215, 0])
  const strip = open(
    <node>
      <List name="list" cell="shop_unit" width={400} height={100} gap={10} direction="horizontal" />
    </node>,
  )
  strip.showItem(entries(9), 2)
  frames(20)
  // The index counts along the width here: cell 2 begins at 2 * 210 = 420 in the content and is
  // brought to the left edge.
  expect(seen(strip)).toContainEqual(['2 item2', 0, 0])
})
