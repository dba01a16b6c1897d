import { afterEach, expect, test } from 'vitest'
import { Component, instantiate, loop, stage, touches } from '#engine'
import { pressable } from '../../src/core/kit'

const taps: string[] = []

class shelf extends Component {
  tapped(_event: unknown, name: string): void {
    taps.push(name)
  }
}

const button = (name: string) => pressable(['tapped', name])

// Two small buttons, 20 apart, whose lower halves lie on a row that can be pressed too; a pane covers that half of the
// second. Over all lies what only hears the touches.
const layout = (
  <node x={300} y={300}>
    <node width={400} height={100} y={-50} use={button('row')}>
      <node width={40} height={40} y={50} use={button('first')} />
      <node width={40} height={40} x={60} y={50} use={button('second')} />
    </node>
    <node width={60} height={60} x={70} y={-30} use={{ type: 'block' }} />
    <node width={600} height={400} passTouches use={{ type: 'block' }} />
  </node>
)

afterEach(() => {
  stage.scene.clear()
  taps.length = 0
})

test.each([
  ['near a small button', -42, 42, ['first']],
  ['beyond a finger’s reach', -46, 10, []],
  ['on the row, near a small button on it', -22, -10, ['row']],
  ['on a button within reach of its neighbour', 18, 0, ['first']],
  ['between two, nearer to the lower one', 26, 10, ['first']],
  ['between two, nearer to the upper one', 34, 10, ['second']],
  ['on what covers a button', 60, -30, []],
])('a tap %s', (_, x, y, heard) => {
  stage.scene.addChild(instantiate({ name: 'shelf', layout, type: shelf }))
  loop.step()
  touches.press(300 + x, 300 + y)
  loop.step()
  touches.lift(300 + x, 300 + y)
  loop.step()
  expect(taps).toEqual(heard)
})
