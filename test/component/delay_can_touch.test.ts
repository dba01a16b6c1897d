/*
 * Taps a child node once in each frame and counts the taps that get through while its parent holds
 * touches back.
 */
import { afterEach, expect, it } from 'vitest'
import { Node, stage, touches } from '#engine'
import { DelayCanTouch } from '../../src/core/component/delay_can_touch'
import { frames } from '../common/world'

afterEach(() => {
  stage.scene.clear()
  frames(1)
})

it('keeps all touches away for so many frames, or until it is told', () => {
  const top = new Node('game')
  top.setSize(200, 200)
  stage.scene.addChild(top)
  const delay = top.addComponent(DelayCanTouch)
  const below = new Node('button')
  below.setSize(100, 100)
  top.addChild(below)
  let taps = 0
  below.on('touch-end', () => {
    taps += 1
  })
  const tapsIn = (count: number) => {
    taps = 0
    for (let i = 0; i < count; i++) {
      touches.press(10, 10)
      touches.lift(10, 10)
      frames(1)
    }
    return taps
  }
  // Neither call holds anything back: the first says false, the second gives no frames.
  delay.delayTouch(false, 5)
  delay.delayTouch(true, 0)
  expect(tapsIn(3)).toBe(3)
  // Five of the eight taps fall in the blocked frames, so three arrive.
  delay.delayTouch(true, 5)
  expect(tapsIn(8)).toBe(3)
  delay.delayTouch(true, 5)
  // Ends the blocking at once, with all five frames still to go.
  delay.canTouch()
  expect(tapsIn(3)).toBe(3)
})
