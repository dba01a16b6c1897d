import { expect, type TestContext } from 'vitest'
import { zqx } from '../../src/zqx'
import { asUsual, player, reconnect, seconds, views } from '../play'
import { wire } from '../play/session'
import { disagreements } from './agreement'
import { keepJournal } from './journal'
import { paidTwice } from './purse'
import { RestlessPlayer } from './restless_player'

/** Another one than the journey's own, by hand: `SEEDS=226`. */
const { SEEDS } = process.env

/** Of the journey's name, so that it plays the same whatever ran before it. */
const seedOf = (name: string) =>
  [...name].reduce((seed, letter) => (seed * 31 + letter.charCodeAt(0)) % 10_000, 7)

/** After each journey the restless player goes on from where it has ended; so he reaches every screen. */
export async function goOn({ task }: TestContext): Promise<void> {
  if (!player || task.result?.state === 'fail') return
  // The developers' gallery opens what nothing in the game does.
  if (views().includes('kit_gallery')) return
  asUsual()
  wire.release()
  await seconds(0.1)
  // What the journey has said or done in the world's name is known to both after a new login.
  if (zqx.Game._loadFinish && zqx.Net.online && (await disagreements()).length) await reconnect()
  // The journey itself may have wished for the same twice.
  paidTwice.length = 0
  const restless = new RestlessPlayer(Number(SEEDS ?? seedOf(task.name)), 'bad')
  await restless.play(Number(process.env.RESTLESS))
  const faults = await restless.end()
  keepJournal(`${task.name.replace(/\W+/g, '-').slice(0, 60)}`)
  expect(faults).toBe('')
}
