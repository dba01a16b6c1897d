import { expect, type TestContext } from 'vitest'
import { zqx } from '../../src/zqx'
import { asUsual, isByHand, player, reconnect, seconds } from '../play'
import { wire } from '../play/session'
import { disagreements } from './agreement'
import { keepJournal } from './journal'
import { paidTwice } from './purse'
import { RestlessPlayer } from './restless_player'
import { opened } from './watch'

/** Another one than the journey's own, by hand: `SEEDS=226`. */
const { SEEDS } = process.env

/** Of the journey's name, so that it plays the same whatever ran before it. */
const seedOf = (name: string) =>
  [...name].reduce((seed, letter) => (seed * 31 + letter.charCodeAt(0)) % 10_000, 7)

/** The developers' own screens do what nothing in the game does. */
const WORKSHOPS = ['kit_gallery', 'gm_sys']

/** What the restless player has opened is none of the next test's doing. */
export const begin = () => opened.clear()

/** After each journey the restless player goes on from where it has ended; so he reaches every screen. */
export async function goOn({ task }: TestContext): Promise<void> {
  const hasPlayed = player && opened.size > 0 && !isByHand && !WORKSHOPS.some((view) => opened.has(view))
  if (!hasPlayed || !zqx.Game._loadFinish || task.result?.state === 'fail') return
  asUsual()
  wire.release()
  await seconds(0.1)
  // What the journey has said or done in the world's name is known to both after a new login.
  if (zqx.Net.online && (await disagreements()).length) await reconnect()
  // The journey itself may have wished for the same twice.
  paidTwice.length = 0
  const restless = new RestlessPlayer(Number(SEEDS ?? seedOf(task.name)), 'bad')
  await restless.play(Number(process.env.RESTLESS))
  const faults = await restless.end()
  keepJournal(`${task.name.replace(/\W+/g, '-').slice(0, 60)}`)
  expect(faults).toBe('')
}
