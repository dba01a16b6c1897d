/*
 * Checks rich text from its markup to the tap on a link. `show` puts a text on the stage at 300,
 * 300, and `looks` reduces its painted lines to text, colour and rim for comparison. A tapped link
 * calls a method by name on a script of the same node, here `openUrl`, which writes the address
 * into `heard`. Stage and log are shared and emptied after each test.
 */
import { afterEach, expect, it, vi } from 'vitest'
import {
  Component,
  copyNode,
  escapeMarkup,
  faults,
  instantiate,
  Label,
  loop,
  type NodeRecord,
  plainText,
  RichText,
  registerClass,
  stage,
  touches,
} from '#engine'
import { readMarkup } from '../../src/engine/text/markup'
import { useOwnFont } from './own_font'

useOwnFont()

const heard: unknown[] = []

class ChatLinks extends Component {
  openUrl(_event: unknown, address?: string) {
    heard.push(address)
  }
}
registerClass(ChatLinks)

function show(layout: NodeRecord): RichText {
  const node = instantiate({ name: 'line', layout })
  node.setPosition(300, 300)
  stage.scene.addChild(node)
  loop.step()
  return node.getComponent(RichText)!
}

function tap(x: number, y: number): void {
  touches.press(x, y)
  touches.lift(x, y)
  loop.step()
}

/** Text, colour and rim of each piece, line by line; white is the colour of the node. */
function looks(text: string): (string | number)[][] {
  const rich = show(<richtext text={text} />)
  return rich.paint().flatMap(({ letters }) =>
    letters.map(({ text, color, rim }) => {
      const look: (string | number)[] = [text]
      // A rim brings the colour along even when it is white, so that the numbers keep their
      // places: text, colour, rim colour, rim width.
      if (color !== 0xffffff || rim) look.push(color)
      if (rim) look.push(rim.color, rim.width)
      return look
    }),
  )
}

afterEach(() => {
  stage.scene.clear()
  loop.step()
  heard.length = 0
})

const RED = 0xff0000

// An unknown text colour leaves the piece white, and an unknown outline colour gives 0. A closing
// tag ends its own kind alone: in `<color=red>a<outline>b</color>c` the red stops before `c`,
// while the outline, 0 and 2 wide when nothing is given, runs on to the end. A `<` that opens no
// complete tag stays as text.
it.each<[text: string, looks: (string | number)[][]]>([
  [
    'got <outline width=2 color=192041><color=ff3737>Leafcat</color> x3</outline>!',
    [['got '], ['Leafcat', 0xff3737, 0x192041, 2], [' x3', 0xffffff, 0x192041, 2], ['!']],
  ],
  [
    '<color = red>a</color><color=#00F >b</color>',
    [
      ['a', RED],
      ['b', 0x0000ff],
    ],
  ],
  [
    '<color=ff0000>a<color=00ff00>b</color>c</color>',
    [
      ['a', RED],
      ['b', 0x00ff00],
      ['c', RED],
    ],
  ],
  ['<outline width=2 color=block>7</outline>', [['7', 0xffffff, 0, 2]]],
  ['<color=nothing>a</color>', [['a']]],
  // Broken ones.
  ['a</color>b', [['a'], ['b']]],
  ['<color=red>a', [['a', RED]]],
  [
    '<color=red>a<outline>b</color>c',
    [
      ['a', RED],
      ['b', RED, 0, 2],
      ['c', 0xffffff, 0, 2],
    ],
  ],
  ['a <color=red', [['a <color=red']]],
  ['1 < 2, 3 > 2, <3, <>', [['1 < 2, 3 > 2, <3, <>']]],
  ["<on click='x>a</on>", [['a']]],
  ['', []],
])('reads "%s"', (text, expected) => {
  expect(looks(text)).toEqual(expected)
})

it('gives the plain text alone, and shows an escaped one as it stands', () => {
  expect(plainText("<color=red>Hi</color> <on click='a'>you</on>\n<b>there</b>")).toBe('Hi you\nthere')
  const typed = '<color=red>&lt; a & b'
  expect(looks(escapeMarkup(typed))).toEqual([[typed]])
})

it('leaves out signs that draw nothing, but no emoji', () => {
  // A Hangul filler, a direction override and a blank braille cell disappear from what is painted,
  // while the joiners of the family and the variation sign of the heart remain. `string` keeps the
  // text as it was typed.
  const typed = 'An\u3164n\u202ea\u2800 👨‍👩‍👧 ❤️'
  const label = instantiate({ name: 'line', layout: <label text={typed} /> }).getComponent(Label)!
  for (const shown of [label, show(<richtext text={typed} />)]) {
    expect(shown.string).toBe(typed)
    expect(shown.paint()[0]?.letters[0]?.text).toBe('Anna 👨‍👩‍👧 ❤️')
  }
})

it('keeps an escaped text within the quotes of a setting', () => {
  const typed = `' click='logOut" click="logOut`
  // The typed text holds both kinds of quote, so whichever one encloses `param`, an unescaped one
  // would end the value early and the rest would be read as a second `click`.
  for (const quote of `'"`) {
    const [run] = readMarkup(`<on click='show' param=${quote}${escapeMarkup(typed)}${quote}>a</on>`)
    expect(run?.link).toEqual({ handler: 'show', param: typed })
  }
})

it('knows its size at once, and breaks lines across its pieces', () => {
  const rich = show(<richtext size={20} maxWidth={100} text="one <color=red>two</color>" />)
  expect(rich.node.size).toEqual({ width: 70, height: 25 })
  rich.string = 'one <color=red>two three</color> four'
  // `one two` is 70 wide and `three four` 100, so the break falls inside the red piece, which is
  // then painted in two parts, one in each line.
  expect(rich.node.size).toEqual({ width: 100, height: 50 })
  expect(rich.paint().map((line) => line.letters.map((letters) => letters.text))).toEqual([
    ['one ', 'two'],
    ['three', ' four'],
  ])
  // Zero means no limit: all 18 letters stand in one line.
  rich.maxWidth = 0
  expect(rich.node.width).toBe(180)
})

it('keeps a width that its layout gives, and fills it with another one', () => {
  const rich = show(<richtext size={20} width={100} align="right" text="one two three" />)
  expect(rich.node.size).toEqual({ width: 100, height: 50 })
  // The node reaches from -50 to 50. Flush right, `one two` with its 70 starts at -20 and `three`
  // with its 50 at 0.
  expect(rich.paint().map(({ left }) => left)).toEqual([-20, 0])
  rich.node.width = 200
  expect(rich.node.height).toBe(25)
})

const link = "read <on click='openUrl' param='https://a.example/?b=1'>this</on>"

it('calls the method that a tapped link names, and not the button around it', () => {
  const clicked = vi.fn()
  const rich = show(<richtext size={20} text={link} use={{ type: 'script', js: ChatLinks }} />)
  const cell = instantiate({ name: 'cell', layout: <button x={300} y={300} width={200} height={100} /> })
  cell.on('click', clicked)
  stage.scene.addChild(cell)
  cell.addChild(rich.node)
  // Without this the text would keep 300, 300 as its place within the button and lie at 600, 600.
  rich.node.setPosition(0, 0)
  // Ninety wide around 300; the link is the last 40.
  tap(320, 300)
  expect(heard).toEqual(['https://a.example/?b=1'])
  expect(clicked).not.toHaveBeenCalled()
  tap(270, 300)
  expect(heard).toHaveLength(1)
  expect(clicked).toHaveBeenCalledOnce()
})

it('takes touches only while it has links to tap', () => {
  const below = vi.fn()
  const node = instantiate({ name: 'below', layout: <node x={300} y={300} width={200} height={100} /> })
  node.on('touch-end', below)
  stage.scene.addChild(node)
  const rich = show(<richtext size={20} text="plain" use={{ type: 'script', js: ChatLinks }} />)
  tap(300, 300)
  expect(below).toHaveBeenCalledTimes(1)
  // The text lies above the other node, and a link makes it take the touch. This link has no
  // `param`, so `undefined` is logged and the length alone tells that the call came.
  rich.string = "<on click='openUrl'>link</on>"
  tap(300, 300)
  expect(below).toHaveBeenCalledTimes(1)
  expect(heard).toHaveLength(1)
  rich.handlesTouch = false
  tap(300, 300)
  expect(below).toHaveBeenCalledTimes(2)
})

it.each(['destroy', 'refit', 'missing'])('does not let a text call "%s"', (method) => {
  const report = vi.spyOn(faults, 'report').mockImplementation(() => {})
  const rich = show(
    <richtext text={`<on click='${method}'>link</on>`} use={{ type: 'script', js: ChatLinks }} />,
  )
  tap(300, 300)
  expect(rich.isValid).toBe(true)
  // Components do have a `destroy`, yet a link that names it is answered like one that names
  // nothing, and the text stays valid.
  expect(report).toHaveBeenCalledWith(`line: a link calls "${method}", which does not exist`, rich.string)
  report.mockRestore()
})

it('is copied with its text and limits', () => {
  const rich = show(<richtext size={20} maxWidth={100} outline="red" text="one two three" />)
  const copy = copyNode(rich.node).getComponent(RichText)!
  expect(copy.paint().map(({ look }) => look)).toEqual(rich.paint().map(({ look }) => look))
})
