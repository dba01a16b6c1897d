/*
 * Checks the helpers that components inherit: a queue of jobs, delayed calls, countdowns and store
 * listeners, and with them the guard for open requests. Two clocks are at work. Delays and jobs
 * move with the frames that a test steps, while countdowns read the server time, which stands
 * still until a test changes it. Most of what is set up has to end with the node, so some tests
 * destroy it and go on.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { Node, stage } from '#engine'
import { BaseComponent } from '../../src/core/component/base_component'
import { Pending } from '../../src/core/component/pending'
import { codeBase } from '../../src/mgrs/code_base'
import { NewStore } from '../../src/newStore'
import { zqx } from '../../src/zqx'
import { frames } from '../common/world'
import { useManagers } from '../core/world'

class Clock extends BaseComponent {
  /**
   * As fields, the mocks are made anew for each clock, so calls counted in one test do not show up
   * in the next.
   */
  override timeDown = vi.fn()
  override timeEnd = vi.fn()
}

let clock: Clock
let now = 0

beforeEach(() => {
  now = 1000
  // The function reads the variable at each call, so assigning to it moves the server time of a
  // component that is already running.
  useManagers({ CodeBase: codeBase, NewStore: new NewStore(), TimeMgr: { getServTimes: () => now } })
  const node = new Node('clock')
  stage.scene.addChild(node)
  clock = node.addComponent(Clock)
})

afterEach(() => {
  stage.scene.clear()
  frames(1)
})

it('runs one job in a frame, and only while it works', () => {
  const done: number[] = []
  for (let i = 0; i < 5; i++) clock.addListFunc(() => done.push(i))
  frames(2)
  expect(done).toEqual([])
  clock.setListFunc(true)
  const seen = [1, 2, 3].map(() => {
    frames(1)
    return done.length
  })
  expect(seen).toEqual([1, 2, 3])
  // Stopping keeps the jobs that wait: 3 and 4 are still queued here. It takes clearListFunc() to
  // drop them, which is why only 9 runs after the restart.
  clock.setListFunc(false)
  frames(2)
  expect(done).toEqual([0, 1, 2])
  clock.clearListFunc()
  clock.setListFunc(true)
  clock.addListFunc(() => done.push(9))
  frames(2)
  expect(done).toEqual([0, 1, 2, 9])
})

it('delays calls by frame time, brings them forward, and drops them', () => {
  const called: string[] = []
  const delay = (name: string, seconds: number) => clock.delayFunction(() => called.push(name), seconds)
  delay('now', 0)
  delay('soon', 0.5)
  delay('late', 9)
  frames(1)
  expect(called).toEqual(['now'])
  // With the frame before, this makes 30 frames, the half second of 'soon'.
  frames(29)
  expect(called).toEqual(['now', 'soon'])
  // 'late' would be due after 540 frames; brought forward, it runs by the next one.
  clock.touchAllDelay()
  frames(1)
  expect(called).toEqual(['now', 'soon', 'late'])
  delay('dropped', 0.1)
  clock.clearAllDelayFunc()
  // This call is asked for after the clearing, so it is the end of the node that drops it.
  delay('gone', 0.1)
  clock.node.destroy()
  frames(60)
  expect(called).toEqual(['now', 'soon', 'late'])
})

it('counts down by the server clock, each countdown by itself', () => {
  const ended = vi.fn()
  const downcall = vi.fn()
  // 3661 seconds are one hour, one minute and one second. Hours, minutes and seconds come as text
  // with two digits, days as a number.
  clock.setDownTimestamp(1000 + 3661)
  clock.addTimedownData({ timestamp: 1001, endcall: ended })
  clock.addTimedownData({ timestamp: 1002, downcall })
  frames(1)
  expect(clock.timeDown).toHaveBeenLastCalledWith(
    expect.objectContaining({ D: 0, H: '01', M: '01', S: '01' }),
  )
  expect(downcall).toHaveBeenLastCalledWith(expect.objectContaining({ second: 2, S: '02' }))
  now = 1001
  // The first countdown reaches its end at 1001 and tells so once, although two frames run. The
  // other still has a second left and is called in both, which makes three calls with the one
  // before.
  frames(2)
  expect([ended.mock.calls.length, downcall.mock.calls.length]).toEqual([1, 3])
  // Zero calls the countdown off without timeEnd. The jump to 9999 also takes the other one past
  // its end, and its downcall is not called again.
  clock.setDownTimestamp(0)
  now = 9999
  frames(2)
  expect([clock.timeEnd.mock.calls.length, downcall.mock.calls.length]).toEqual([0, 3])
  // This one takes a length, not a moment: two seconds from 9999 end at 10001.
  clock.setDownTime(2)
  frames(1)
  now += 2
  frames(2)
  expect(clock.timeEnd).toHaveBeenCalledOnce()
})

it('hears the store until it ends', () => {
  const heard = vi.fn()
  const handle = clock.addStateLister(heard, 'openChat')
  clock.addStateLister(heard, 'ClickMask')
  clock.removeStateLister(handle)
  zqx.NewStore.triggerDesignListener('openChat')
  zqx.NewStore.triggerDesignListener('ClickMask')
  clock.node.destroy()
  frames(1)
  zqx.NewStore.triggerDesignListener('ClickMask')
  // Of the three triggers only the middle one counts: the first listener was removed by its
  // handle, and the last trigger comes after the node has ended.
  expect(heard).toHaveBeenCalledOnce()
})

it('holds back a second request until a new line', () => {
  const request = vi.fn()
  // The mock never answers, so the first request stays open until the reconnection ends it. A
  // request lost with the old line would otherwise block the button for good.
  Object.assign(zqx, { Net: { request } })
  const ended = vi.fn()
  const pending = new Pending(clock, ended)
  expect([pending.ask({ id: 1 }), pending.ask({ id: 1 })]).toEqual([true, false])
  expect(request).toHaveBeenCalledOnce()
  zqx.NewStore.dispatchEvent('NetReconnected')
  expect(ended.mock.calls).toEqual([['reconnected']])
  expect(pending.ask({ id: 1 })).toBe(true)
})
