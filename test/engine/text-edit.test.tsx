/*
 * Runs edit boxes inside a small view on the stage and checks what the player's typing leads to.
 * `open` builds the view around a box and lets one frame pass; the tests then tap, type or move
 * the focus, and the view's handlers write what they were told into `heard`. That log and the
 * stage are shared, so both are emptied after each test.
 */
import { afterEach, expect, it, vi } from 'vitest'
import { Component, copyNode, EditBox, instantiate, loop, type NodeRecord, stage, touches } from '#engine'

const heard: string[] = []

class buy_pop extends Component {
  box = this.part('amount', EditBox)

  /** More than 99 are not sold. */
  editBoxChanged(text: string) {
    heard.push(`changed ${text}`)
    // An empty text counts as 0 and passes; a text that is no number becomes NaN, fails the
    // comparison and is replaced by 99 like a number that is too large.
    if (Number(text) <= 99) return
    this.box.string = 99
    this.box.blur()
    this.box.focus()
  }
  editBoxEnded(box: EditBox) {
    heard.push(`ended ${box.string}`)
  }
  search(box: EditBox, custom: string) {
    heard.push(`${custom} ${box.string}`)
  }
}

function open(box: NodeRecord): EditBox {
  const root = instantiate({ name: 'buy_pop', layout: <node>{box}</node>, type: buy_pop })
  root.setPosition(300, 300)
  stage.scene.addChild(root)
  loop.step()
  return root.getComponent(buy_pop)!.box
}

function tap(): void {
  touches.press(300, 300)
  touches.lift(300, 300)
  loop.step()
}

afterEach(() => {
  stage.scene.clear()
  loop.step()
  heard.length = 0
})

it('tells what the player types, and lets the handler write another text back', () => {
  const box = open(
    <editbox name="amount" width={200} height={60} changed="editBoxChanged" ended="editBoxEnded" />,
  )
  box.string = 7
  tap()
  expect(box.isFocused).toBe(true)
  box.type('45')
  box.type('45')
  expect(heard.splice(0)).toEqual(['changed 45'])
  box.type('450')
  expect(box.string).toBe('99')
  expect(box.isFocused).toBe(true)
  // There is no `changed 99`, since a text set by code is not reported. The `ended 99` comes from
  // the `blur` inside the handler, and the `focus` after it keeps the box entered.
  expect(heard.splice(0)).toEqual(['changed 450', 'ended 99'])
  box.node.parent!.destroy()
  expect(box.isFocused).toBe(false)
})

it('takes so many letters and no more, and ends at the return key', () => {
  const returned = vi.fn()
  stage.on('typing-returned', returned)
  const box = open(<editbox name="amount" width={200} maxLength={3} returned={['search', 'find']} />)
  box.focus()
  // The frog takes two UTF-16 units but counts as one letter, so the three letters are the frog,
  // the fish and `a`.
  box.type('🐸鱼ab')
  box.pressReturn()
  expect(heard).toEqual(['find 🐸鱼a'])
  expect(returned).toHaveBeenCalledWith(box)
  expect(box.isFocused).toBe(false)
  stage.off('typing-returned', returned)
})

it('leaves one box when another is entered', () => {
  const first = open(<editbox name="amount" width={200} ended="editBoxEnded" />)
  const second = copyNode(first.node).getComponent(EditBox)!
  first.node.parent!.addChild(second.node)
  first.focus()
  second.focus()
  expect([first.isFocused, second.isFocused]).toEqual([false, true])
  expect(heard).toEqual(['ended '])
})

it('shows its text in one line, a password as dots, and the placeholder while it is empty', () => {
  const box = open(
    <editbox name="amount" width={100} size={20} color="black" placeholder="Name" placeholderColor="red" />,
  )
  const shown = () => box.paint().flatMap(({ letters }) => letters.map(({ text, color }) => [text, color]))
  expect(shown()).toEqual([['Name', 0xff0000]])
  box.string = 'a name without an end'
  expect(shown()).toEqual([['a name wi…', 0]])
  box.password = true
  box.string = 'abc'
  expect(shown()).toEqual([['•••', 0]])
})

it('leads the tab key through the boxes of one view by their index', () => {
  const box = (name: string, tabIndex: number) => (
    <editbox name={name} width={200} height={60} tabIndex={tabIndex} />
  )
  open(box('amount', 0))
  const first = open(<node>{[box('amount', 1), box('last', 3), box('never', -1), box('middle', 2)]}</node>)
  const boxes = first.node.parent!.children.map((node) => node.getComponent(EditBox)!)
  const focused = () => boxes.find(({ isFocused }) => isFocused)
  first.focus()
  const visited = [false, false, false, true].map((back) => {
    focused()?.pressTab(back)
    return focused()?.node.name
  })
  // Index -1 is left out. From `last` the key wraps round to `amount`, and going back from there
  // wraps to `last` again.
  expect(visited).toEqual(['middle', 'last', 'amount', 'last'])
})
