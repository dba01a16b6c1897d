import { expect, test } from 'vitest'
import { stage } from '#engine'
import { nodeOf, picture, play, sees } from '../play'
import { FIRST_FOE, FIRST_OWN, fight } from './fighting'
import { FISH, FOX, LEEK, troop } from './troops'

const sizeOf = (unit: string) => nodeOf(unit).scaleY

/** Where the skills' panel begins, from below. */
const PANEL = 324

test.each([
  [1, 2.8],
  [2, 2.4],
  [3, 2],
])('%i a side stand near, within the window and above the skills', async (count, least) => {
  await play('veteran')
  const species = [FOX, LEEK, FISH].slice(0, count)
  await fight({ team: troop(species, 30), foes: troop(species, 25) })
  await sees('Skip turn')
  await picture('a turn')
  for (const unit of [FIRST_OWN, FIRST_FOE]) {
    const { x, y } = nodeOf(unit).toWorld()
    expect(sizeOf(unit)).toBeGreaterThan(least)
    expect([x > 60, x < stage.window.width - 60, y > PANEL, y < stage.window.height - 200]).not.toContain(
      false,
    )
  }
})

test('each side stands by its own number, and from four on as far away as ever', async () => {
  await play('veteran')
  const pack = troop([LEEK], 25)
  const fighters = [1, 2, 3, 4].map((pos) => ({ ...pack.fighters[0]!, pos }))
  await fight({ foes: { ...pack, fighters } })
  await sees('Skip turn')
  await picture('one against four')
  expect([sizeOf(FIRST_OWN) > 2, sizeOf(FIRST_FOE)]).toEqual([true, 1])
})
