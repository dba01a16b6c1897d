// From how many seconds on a tap pays, after another one there.
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { Component, component, instantiate, loop, type Node, stage, touches } from '#engine'
import { tagPrice } from '../../src/core/component/prices'
import { Touches } from '../../src/core/component/touches'
import { Btn } from '../../src/core/kit'
import { codeBase } from '../../src/mgrs/code_base'
import { Requests } from '../../src/mgrs/requests'
import { frames } from '../common/world'
import { useManagers } from '../core/world'

const MIDDLE = 300
const showTips = vi.fn()
const bought = vi.fn()

class shop extends Component {
  buy(): void {
    bought()
  }
  close(): void {}
}

/**
 * One object serves all tests, which is why its spentAt is set back before each of them.
 */
const requests = new Requests()
let guard: Touches
let buy: Node
let window: Node

function tap(): void {
  touches.press(MIDDLE, MIDDLE)
  touches.lift(MIDDLE, MIDDLE)
  frames(1)
}

beforeEach(() => {
  // Minus infinity puts the last spending endlessly far back, so the same call that plays a
  // refusal also clears what an earlier test spent.
  isRefused()
  useManagers({ ViewMgr: { showTips }, CodeBase: codeBase, Net: { requests } })
  const layout = (
    <node width={600} height={600} use={component(Touches)}>
      <Btn name="buy" click="buy" />
      <Btn name="window" click="close" />
    </node>
  )
  const root = instantiate({ name: 'shop', layout, type: shop })
  root.setPosition(MIDDLE, MIDDLE)
  stage.scene.addChild(root)
  guard = root.getComponent(Touches)!
  buy = root.find(({ name }: Node) => name === 'buy')!
  window = root.find(({ name }: Node) => name === 'window')!
})

afterEach(() => {
  touches.lose()
  stage.scene.clear()
  frames(1)
})

const diamonds = () => tagPrice(buy, true, '5')
const coins = () => tagPrice(buy, false, '5', true)
const free = () => tagPrice(buy, false, '')
const dearer = () => tagPrice(buy, true, '10')
const pays = () => {
  // Sets the time of spending to now; called again later, it stands for an answer that came late.
  requests.spentAt = loop.time
}
const isRefused = () => {
  requests.spentAt = Number.NEGATIVE_INFINITY
}
const closes = () => {
  window.active = false
}
const sheetGoes = () => guard.rest()

/** What happens, by seconds after the first tap. */
type Events = Record<number, () => void>

/** What the last tap does, so many seconds after the first. */
function tapAfter(seconds: number, price: () => void, events: Events): string {
  price()
  // The window has to be back for the second run as well, since the event of the first one hid it.
  window.active = Object.values(events).includes(closes)
  // Two seconds go by first, so that setting the price or showing the window does not count as a
  // change just before the first tap.
  frames(120)
  tap()
  for (let frame = 0; frame < Math.round(seconds * 60); frame++) {
    // Moments are rounded to whole frames: 0.7 seconds is frame 42. An event at 0 comes straight
    // after the first tap, and events run before the frame is stepped.
    for (const at in events) if (Math.round(Number(at) * 60) === frame) events[at]!()
    frames(1)
  }
  // Forgets the first tap and any tap among the events, so that the result tells of the last one
  // alone.
  bought.mockClear()
  showTips.mockClear()
  tap()
  return bought.mock.calls.length ? 'pays' : showTips.mock.calls.length ? 'is refused' : 'does nothing'
}

// The number is the moment from which a tap pays, and the last column says what a tap does shortly
// before. A late event moves the moment to half a second after itself, 0.7 + 0.5 = 1.2. A refused
// tap starts a pause of 0.85 anew: 0.6 + 0.85 = 1.45. After the host's sheet it is a full second,
// 0.5 + 1 = 1.5.
test.each<[string, price: () => void, Events, from: number, before: string]>([
  ['nothing was paid', diamonds, {}, 0.5, 'does nothing'],
  ['it pays', diamonds, { 0: pays }, 0.85, 'is refused'],
  ['it pays, and the answer comes late', diamonds, { 0: pays, 0.7: pays }, 1.2, 'is refused'],
  ['it pays, and the server refuses', diamonds, { 0: pays, 0.2: isRefused }, 0.5, 'does nothing'],
  ['it pays, and the player taps on', diamonds, { 0: pays, 0.6: tap }, 1.45, 'is refused'],
  ['it takes coins', coins, { 0: pays }, 0.5, 'does nothing'],
  ['the price rises', diamonds, { 0.2: dearer }, 0.85, 'is refused'],
  ['the price rises late', diamonds, { 0.7: dearer }, 1.2, 'is refused'],
  ['a window closes there', diamonds, { 0: closes }, 1, 'is refused'],
  ['a window closes there late', diamonds, { 0.7: closes }, 1.2, 'is refused'],
  ['a window closes there, and one tap was refused', diamonds, { 0: closes, 0.9: tap }, 1.75, 'is refused'],
  ['a window closes over what takes coins', coins, { 0: closes }, 1, 'is refused'],
  ['a window closes over what is free', free, { 0: closes }, 0.3, 'does nothing'],
  ['the host’s sheet closes', diamonds, { 0.5: sheetGoes }, 1.5, 'is refused'],
])('%s', (_, price, events, from, before) => {
  // Both sides of the limit are tried, three frames away from it. For 0.85 the last tap comes
  // after 48 frames and is refused, and after 54 it pays.
  expect(tapAfter(from - 0.05, price, events)).toBe(before)
  // Twenty seconds of rest keep the first run from weighing on the second.
  frames(1200)
  expect(tapAfter(from + 0.05, price, events)).toBe('pays')
})
