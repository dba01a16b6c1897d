/*
 * Checks how a label measures, breaks and paints its text, by reading the node's size and the
 * result of `paint`. `show` puts a layout on the stage, lets one frame pass and hands back the
 * label with its change count at zero; `lines` turns what is painted into plain strings. With the
 * font in use here a Latin letter is half as wide as the font size and a Chinese one as wide as
 * it, and the expected numbers rest on that.
 */
import { afterEach, expect, it } from 'vitest'
import {
  copyNode,
  fontStyles,
  instantiate,
  Label,
  LabelOutline,
  loop,
  type NodeRecord,
  Overflow,
  stage,
  type Writing,
} from '#engine'
import { useOwnFont } from './own_font'

useOwnFont()

/** Shown in the middle of nowhere, and drawn once. */
function show(layout: NodeRecord): Label {
  const node = instantiate({ name: 'sample', layout })
  stage.scene.addChild(node)
  loop.step()
  // Sets aside whatever building and the first frame have counted, so that the count later holds
  // what the test itself caused.
  node._changes = 0
  return node.getComponent(Label)!
}

function lines(label: Label): string[] {
  return label.paint().map((line) => line.letters.map((letters) => letters.text).join(''))
}

afterEach(() => {
  stage.scene.clear()
  loop.step()
})

it('takes the size of its text at once, without a page too', () => {
  const label = show(<label size={20} lineHeight={30} text="Lv.12" />)
  expect(label.node.size).toEqual({ width: 50, height: 30 })
  const sizes: number[] = []
  label.node.on('size', () => sizes.push(label.node.width))
  label.string = '等级\n九'
  // Two Chinese letters of 20 make 40, two lines of 30 make 60. The listener has run by now, once,
  // and saw the new width.
  expect(label.node.size).toEqual({ width: 40, height: 60 })
  expect(sizes).toEqual([40])
})

it('costs nothing when what it is given is what it has', () => {
  const label = show(<label text="00:59" color="red" outline="black" size={24} />)
  label.string = '00:59'
  label.fontSize = 24
  label.horizontalAlign = 0
  label.node.color = 'red'
  label.node.getComponent(LabelOutline)!.color = 'black'
  expect(label.node._changes).toBe(0)
  label.string = '00:58'
  expect(label.node._changes).not.toBe(0)
})

const long = 'A small creature that sleeps in tall grass'

// At size 20 a line of 200 holds 20 letters and is 25 high. `that sleeps in tall` has 19 and would
// fit, but would leave `grass` alone, so `tall` goes down with it: three lines, 75. With room for
// two lines the rest is cut, and 19 letters and the ellipsis fill the 200.
it.each<[name: string, layout: NodeRecord, lines: string[], height: number]>([
  [
    'between words, with no word alone in the last line',
    <label size={20} width={200} text={long} />,
    ['A small creature', 'that sleeps in', 'tall grass'],
    75,
  ],
  [
    'between Chinese letters, with no stop in front',
    <label size={20} width={80} text="一二三四，五六" />,
    ['一二三', '四，五六'],
    50,
  ],
  [
    'after a Chinese stop rather than inside a word, where a letter would be alone',
    <label size={20} width={160} text="一二三四，五六七八九" />,
    ['一二三四，', '五六七八九'],
    50,
  ],
  [
    'between Korean words',
    <label size={20} width={160} text="작은 경험치를 얻습니다" />,
    ['작은 경험치를', '얻습니다'],
    50,
  ],
  ['inside a word that has no room', <label size={20} width={40} text="abcdefg" />, ['abcd', 'efg'], 50],
  [
    'until the node is full',
    <label size={20} width={200} height={50} text={long} />,
    ['A small creature', 'that sleeps in tall…'],
    50,
  ],
  [
    'with smaller letters where that is enough',
    <label size={24} width={100} height={30} overflow="shrink" text="123456789" />,
    ['123456789'],
    30,
  ],
  [
    'with smaller letters rather than inside a word',
    <label size={24} width={115} height={60} overflow="shrink" text="abcdefghij" />,
    ['abcdefghij'],
    60,
  ],
])('breaks a text %s', (_, layout, expected, height) => {
  const label = show(layout)
  expect(lines(label)).toEqual(expected)
  expect(label.node.height).toBe(height)
})

it('breaks the text anew when its node gets another width, and can go back to its natural size', () => {
  const label = show(<label size={20} text={long} />)
  label.overflow = Overflow.resizeHeight
  label.node.width = 200
  expect(label.node.height).toBe(75)
  label.node.width = 220
  // Now 22 letters fit: `A small creature that` has 21 and the rest 20, so two lines of 25 are
  // enough.
  expect(label.node.height).toBe(50)
  label.overflow = Overflow.none
  expect(label.node.size).toEqual({ width: long.length * 10, height: 25 })
})

it('stands where its alignments say', () => {
  const label = show(
    <label size={20} width={100} height={75} align="right" valign="center" text="one" anchor={[0, 0]} />,
  )
  // The text is 30 wide and ends at the right edge, 100, so it begins at 70. The line of 25 stands
  // in the middle of 75, from 25 to 50, and `top` is its upper edge, as y grows upwards.
  expect(label.paint()).toMatchObject([{ left: 70, top: 50, width: 30, height: 25 }])
})

it('shows the colour of its node and the rim of its outline, which may come and go', () => {
  const label = show(<label text="gold" color="#ffcc00" />)
  const look = () => (label.paint() as Writing[])[0]!.letters[0]
  expect(look()).toMatchObject({ color: 0xffcc00, rim: undefined })
  const outline = label.node.addComponent(LabelOutline)
  outline.color = '192041'
  expect(look()).toMatchObject({ rim: { color: 0x192041, width: 2 } })
  label.node._changes = 0
  outline.enabled = false
  expect(look()).toMatchObject({ rim: undefined })
  expect(label.node._changes).not.toBe(0)
})

it('takes its font from a style by name', () => {
  fontStyles.set('title', { family: 'Serif', size: 40, lineHeight: 44 })
  const label = show(<label font="title" size={30} text="ab" />)
  // The label's own size wins over the 40 of the style, while family and line height come from the
  // style.
  expect(label.font).toMatchObject({ family: 'Serif', size: 30, lineHeight: 44 })
  // The styles are shared by the tests here, and the clean-up after each test does not touch them.
  fontStyles.delete('title')
})

it('is copied with its text, font and room', () => {
  const label = show(<label size={20} width={200} outline="red" text={long} />)
  label.string = 'another text that is too long'
  const copy = copyNode(label.node).getComponent(Label)!
  expect(lines(copy)).toEqual(lines(label))
  expect(copy.paint()[0]!.look).toBe(label.paint()[0]!.look)
})
