/*
 * Runs the reward views frame by frame and checks when things appear, when a view may close and
 * what it reports. The world has one plain item and one creature, with stubs for animations and
 * actors. Time passes through frames() alone, so each delay is a number of frames and the results
 * do not depend on the speed of the machine.
 */
import { beforeEach, expect, it } from 'vitest'
import { Node } from '#engine'
import type { common_currency_unit } from '../../src/view/item/common_currency_unit'
import type { common_get_sys } from '../../src/view/item/common_get_sys'
import type { common_gettank_sys } from '../../src/view/item/common_gettank_sys'
import { zqx } from '../../src/zqx'
import { frames } from '../common/world'
import { texts, useManagers } from '../core/world'
import { show, useWorld } from './world'

/**
 * The loop's frames per second, so 0.2 * SECOND is 12 frames.
 */
const SECOND = 60

beforeEach(() => {
  useWorld({
    i18n: texts({ 1001055: 'tap', 1002276: '${str0} s' }),
    item: { 5: { name: 'Stone', type: 'PROP', quality: 3 }, 11: { name: 'Fox', type: 'CARD', quality: 2 } },
    card: { 11: { name: 'Fox', quality: 2, image: 3, model: 3, head: 'fox', assess: 2 } },
  })
  // The views add the animation to their nodes, so the stub has to return a real node.
  zqx.ResMgr.createAnimById = () => new Node('burst')
  useManagers({ EntityMgr: { createRolePlayerById() {} } as never })
})

it('several rewards appear one after the other, and then what is no creature lies in cells', async () => {
  // Id 404 is in no table and is dropped, which leaves three slots for four entries.
  const list = [5, 11, 404, 5].map((id) => ({ id, count: 1 }))
  const { node } = await show('common_reward_sys', { data: list })
  // One boolean for each slot: whether its icon cell has been put in yet.
  const opened = () => node.parts!.get('slots').children.map((slot) => !!slot.child('common_itemicon_unit'))
  frames(0.2 * SECOND)
  expect(opened()).toEqual([true, false, false])
  frames(0.2 * SECOND)
  expect(opened()).toEqual([true, true, false])
  // The creature in the second slot holds up the third one, hence the longer wait.
  frames(1.1 * SECOND)
  expect(opened()).toEqual([true, true, true])
  // The two stones lie in cells in the end; the creature is not among them.
  expect(node.parts!.get('upper').children).toHaveLength(2)
})

it.each([
  ['common_reward_sys', 'data'],
  ['common_get_sys', 'itemList'],
])('%s does not stay when it can show nothing', async (name, list) => {
  // All entries are unknown, so the view must be gone after one frame instead of staying empty.
  const view = await show(name, { [list]: [{ id: 404, count: 1 }] })
  frames(1)
  expect(view.isValid).toBe(false)
})

it('the video is offered for a while, and its answer comes once', async () => {
  const answers: boolean[] = []
  const open = () =>
    show<common_get_sys>('common_get_sys', {
      itemList: [{ id: 5, count: 1 }],
      viewBack: (seen: boolean) => answers.push(seen),
    })
  const ignored = await open()
  // The offer lasts between 19.5 and 20.5 seconds. When it runs out, the view closes and answers
  // false.
  frames(19.5 * SECOND)
  expect([ignored.isValid, answers]).toEqual([true, []])
  frames(SECOND)
  expect([ignored.isValid, answers]).toEqual([false, [false]])
  ;(await open()).didClickVideoBtn()
  // The click answers true. Opening the third view clears the scene with the second one in it, and
  // this must not bring another answer. Removing the third from outside counts as a refusal, so
  // three views give three answers.
  frames(1)
  ;(await open()).node.parent!.clear()
  frames(1)
  expect(answers).toEqual([false, true, false])
})

it('new creatures stay for a moment each', async () => {
  // Entries may be bare ids or objects with an id.
  const view = await show<common_gettank_sys>('common_gettank_sys', { list: [11, { id: 11 }, 11] })
  frames(2.5 * SECOND)
  // After 2.5 seconds close() is still refused, as three creatures have to be shown; 0.2 seconds
  // later it works.
  view.close()
  expect(view.isValid).toBe(true)
  frames(0.2 * SECOND)
  view.close()
  expect(view.isValid).toBe(false)
})

it('at most ten coins fly to their purse at a time', async () => {
  const bar = await show<common_currency_unit>('common_currency_unit', { type: 2 })
  const coins = () => bar.node.children.filter(({ name }) => name === 'coin').length
  const pick = (type: number) =>
    zqx.NewStore.triggerDesignListener('ani_common_currency', { type, effect: 1, ndSelfNode: bar.node })
  // Eleven picks of alternating types make ten coins: both types share the limit, and the pick
  // beyond it is dropped.
  for (let i = 0; i < 11; i++) pick(1 + (i % 2))
  expect(coins()).toBe(10)
  // The coins have landed and are removed, which makes room for the next one.
  frames(0.7 * SECOND)
  expect(coins()).toBe(0)
  pick(2)
  expect(coins()).toBe(1)
})
