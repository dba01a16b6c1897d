/*
 * Taps and holds a button in a small layout and listens to what reaches the layout's code, the
 * tips or the opening of other views. open() puts the layout where tap() presses, and every tap
 * ends with one frame, which counts towards the pauses being measured. The array and the mocks are
 * shared by the tests and emptied before each of them.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import {
  Component,
  component,
  type FingerEvent,
  instantiate,
  type Node,
  type NodeRecord,
  stage,
  touches,
} from '#engine'
import { Button } from '../../src/core/component/button'
import { tagPrice } from '../../src/core/component/prices'
import { Touches } from '../../src/core/component/touches'
import { Btn } from '../../src/core/kit'
import { codeBase } from '../../src/mgrs/code_base'
import { frames } from '../common/world'
import { texts, useManagers, useTables } from '../core/world'

const heard: string[] = []
const showTips = vi.fn()
const openDesignatedUI = vi.fn()

class shop extends Component {
  tap(event: FingerEvent): void {
    // Keeps the end of the event's name, so 'touch-start' is noted as 'start'.
    heard.push(event.type.slice('touch-'.length))
  }
}

function open(layout: NodeRecord): Button {
  const root = instantiate({ name: 'shop', layout: <node>{layout}</node>, type: shop })
  root.setPosition(300, 300)
  stage.scene.addChild(root)
  return root.find((node: Node) => !!node.getComponent(Button))!.getComponent(Button)!
}

function tap(): void {
  touches.press(300, 300)
  touches.lift(300, 300)
  frames(1)
}

beforeEach(() => {
  heard.length = 0
  showTips.mockClear()
  openDesignatedUI.mockClear()
  useTables({
    i18n: texts({ 1006018: 'From level ${str0}' }),
    buttonsort: { 5: { type: 18 } },
  })
  useManagers({
    ViewMgr: { showTips },
    CodeBase: { ...codeBase, openDesignatedUI, isBtnOpen: (id) => id !== 6, getBtnOpenLv: () => 30 },
  })
})

afterEach(() => {
  // The touches are shared by all tests, so a finger that is still down must be gone before the
  // next one.
  touches.lose()
  stage.scene.clear()
  frames(1)
})

describe('a tap', () => {
  it('pays a new price at once, unless it repeats one for the old price', () => {
    const { node } = open(
      <node width={600} height={600} use={component(Touches)}>
        <Btn click="tap" />
      </node>,
    )
    const tapLater = (count: number) => {
      frames(count)
      tap()
      return heard.length
    }
    // The price changes before the first tap, so that tap cannot have been meant for the old one
    // and pays at once.
    for (const price of ['1', '2']) tagPrice(node, true, price)
    expect(tapLater(1)).toBe(1)
    frames(40)
    tagPrice(node, true, '3')
    // Ten frames after the new price, the tap may still be meant for the old one: it is refused
    // with a tip. Sixty frames later it pays.
    expect([tapLater(10), tapLater(60)]).toEqual([1, 2])
    expect(showTips).toHaveBeenCalledTimes(1)
  })

  it('counts once in half a second; more of them get a tip where the layout wants it', () => {
    open(<Btn click="tap" />).delayTips = true
    tap()
    // With the frame inside tap() the second tap comes 18 frames after the first, 0.3 seconds, and
    // is too early. The third comes after 31 frames, just over half a second, and counts: the
    // refused tap did not start the pause again.
    frames(17)
    tap()
    expect([heard.length, showTips.mock.calls]).toEqual([1, [['点击过快', '#FF0000']]])
    frames(12)
    tap()
    expect([heard.length, showTips.mock.calls.length]).toEqual([2, 1])
  })

  it('counts again at once on a button that was hidden meanwhile, which is not pressed any more', () => {
    const { node } = open(<Btn click="tap" />)
    tap()
    touches.press(300, 300)
    frames(10)
    expect(node.scaleX).toBeCloseTo(0.95)
    // Hiding the button clears both the pressed look and the pause. The next tap comes about 11
    // frames after the first and would not count otherwise.
    node.active = false
    node.active = true
    expect(node.scaleX).toBe(1)
    tap()
    expect(heard).toHaveLength(2)
  })

  // Each row holds the settings of a button, the views it opens and the tips it shows. The data is
  // given as JSON text and arrives parsed, and button 5 leads to the type 18 of its table row. The
  // closed button 6 opens nothing, even with a view of its own, and says why only if openTips is
  // set.
  it.each([
    [{ openUi: 7, initData: '{"a":1}' }, [[7, { a: 1 }]], []],
    [{ btnId: 5, goToBtnIdView: true }, [[18, undefined]], []],
    [{ btnId: 6, openUi: 7 }, [], []],
    [{ btnId: 6, openTips: true }, [], [['From level 30', '#FF0000']]],
  ])('with %j opens a way or says why not', (behaviour, opened, tips) => {
    open(<Btn click="tap" {...behaviour} />)
    tap()
    tap()
    // Both taps have their effect, although no pause lies between them, so each expected call is
    // listed twice.
    const twice = (calls: unknown[]) => calls.flatMap((call) => [call, call])
    expect(heard).toEqual([])
    expect(openDesignatedUI.mock.calls).toEqual(twice(opened))
    expect(showTips.mock.calls).toEqual(twice(tips))
  })

  it('goes to the callback of the code in place of the layout', () => {
    const callback = vi.fn()
    open(<Btn click="tap" />).setBtnCallfunc(callback)
    tap()
    expect([heard, callback.mock.calls.length]).toEqual([[], 1])
  })
})

describe('a held button', () => {
  it('repeats after half a second, then faster, and tells when it is let go', () => {
    open(<Btn click="tap" loginTouch />)
    touches.press(300, 300)
    frames(1)
    // The press itself gives the first 'start'. The second falls between frames 29 and 31, at half
    // a second, and from then on there is one more in every 12 frames.
    const counts = [28, 2, 12, 12, 12, 5].map((count) => {
      frames(count)
      return heard.length
    })
    expect(counts).toEqual([1, 2, 3, 4, 5, 5])
    touches.lift(300, 300)
    frames(60)
    expect(heard).toEqual(['start', 'start', 'start', 'start', 'start', 'end'])
  })

  it('stops when it is hidden, since the finger may be gone when it comes back', () => {
    const { node } = open(<Btn click="tap" loginTouch />)
    touches.press(300, 300)
    frames(1)
    node.active = false
    // The finger leaves while the button is hidden, so no 'end' arrives. Repeating must have
    // stopped with the hiding, or it would go on when the button is back.
    touches.lift(300, 300)
    frames(1)
    node.active = true
    frames(60)
    expect(heard).toEqual(['start'])
  })
})
