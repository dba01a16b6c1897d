/*
 * Plays a new trainer's first steps by obeying the guide's hand. `follow` taps where the hand
 * points until a condition holds, and the conditions read the sandbox's own state of nell or look
 * for a button. Her role has to exist before `enterGame`, which reads its level to decide whether
 * pop-ups are to be closed.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { track } from '../../sandbox/features/elves/creature'
import { creaturesOf } from '../../sandbox/features/elves/roster'
import { createRole } from '../../sandbox/features/role/role'
import { stagesOf } from '../../sandbox/features/stages/stages'
import { FirstTask } from '../../sandbox/features/tasks/journey'
import { isDone } from '../../sandbox/features/tasks/tasks'
import { playerOf } from '../../sandbox/player'
import { Growth } from '../../src/rules/growth'
import { enterGame, look, press, see } from './player'
import { useWorld } from './world'

const open = useWorld()

/** Taps where the hand points, on words that wait for a tap, or else on the button, until that is so. */
async function follow(page: Page, arrived: () => unknown, button?: string): Promise<void> {
  // The condition is awaited, so it may give a value or a promise, and 0 or undefined means to go
  // on. The 240 seconds hold for one call, not for the whole test.
  for (const end = Date.now() + 240_000; !(await arrived()); await page.waitForTimeout(200)) {
    if (Date.now() > end) throw new Error(`The guide does not lead to ${arrived}`)
    const place =
      (await look(page, 'ndHandPos')) ??
      (await look(page, 'ndTopCon')) ??
      (button && (await look(page, button)))
    // A tap while touches are blocked would be lost, so the next round looks again.
    if (place && !place.blocked) await page.mouse.click(place.x, place.y, { delay: 50 })
  }
}

test('the hand leads a new trainer to the first reward', { timeout: 600_000 }, async () => {
  const nell = playerOf('nell')
  createRole(nell, 'nell', 2)
  const page = await open('/?uid=nell')
  await enterGame(page)
  await see(page, '点击继续')
  expect(await look(page, '背包')).toBeUndefined()

  await follow(page, () => creaturesOf(nell).length, '就是你了')
  await follow(page, () => creaturesOf(nell).some((creature) => track(creature, Growth.LEVEL).value === 2))

  await follow(page, () => look(page, 'btnAuto'))
  await press(page, 'btnAuto')
  await follow(page, () => isDone(nell, FirstTask.creature))
  expect(stagesOf(nell)).toBe(1)
})
