import { expect, type TestContext } from 'vitest'
import { player, views } from '../play'
import { paidTwice } from './purse'
import { RestlessPlayer } from './restless_player'

let journeys = 0

/** After each journey the restless player goes on from where it has ended; so he reaches every screen. */
export async function goOn({ task }: TestContext): Promise<void> {
  if (!player || task.result?.state === 'fail') return
  // The developers' gallery opens what nothing in the game does.
  if (views().includes('kit_gallery')) return
  // The journey itself may have wished for the same twice.
  paidTwice.length = 0
  const restless = new RestlessPlayer(++journeys, 'bad')
  await restless.play(Number(process.env.RESTLESS))
  expect(await restless.end()).toBe('')
}
