import { expect, test } from 'vitest'
import { strollers } from '../../sandbox/features/map/strollers'
import { changeRole } from '../../sandbox/features/role/role'
import { passStages } from '../../sandbox/features/stages/stages'
import type { Player } from '../../sandbox/player'
import { closeAll, open, play, seconds, views } from '../play'
import { textsIn, viewRoots } from '../play/screen'
import { leftovers } from './leftovers'
import { RestlessPlayer } from './restless_player'
import { screens } from './screens'

/** More by hand: `ROUNDS=10`. */
const ROUNDS = Number(process.env.ROUNDS ?? 1)

/** The world's chat and rolling figures change by themselves. */
const lasting = (words: string) =>
  !/^…$|^\d$/.test(words) && !strollers.some(({ look }) => words.startsWith(`${look.name}: `))

/** Two visits may fall on either side of a second. */
const SECONDS = /(?<=\d+:\d\d):\d\d/g

/** Through all screens; gives what each of them said. */
async function tour(): Promise<Record<string, string>> {
  const said: Record<string, string> = {}
  for (const way of screens()) {
    await open(way)
    await seconds(0.2)
    const view = views().at(-1)
    if (view)
      said[`${way} ${view}`] = textsIn(viewRoots().at(-1)!).filter(lasting).join(' | ').replace(SECONDS, '')
    await closeAll()
  }
  return said
}

/** A new account whose doors are open. */
const newcomer = () =>
  play('new', {
    prepare(player: Player) {
      changeRole(player, { lv: 42, vip: 5, viplv: 5, trainerlv: 2 })
      passStages(player, 60)
    },
  })

test('a logout leaves nothing behind, and the next account sees nothing of the last', {
  timeout: 600_000 * ROUNDS,
}, async () => {
  await newcomer()
  const said = await tour()
  const left = await leftovers()
  expect(Object.keys(said).length).toBeGreaterThan(100)
  for (let round = 1; round <= ROUNDS; round++) {
    await play('veteran')
    await new RestlessPlayer(round).play(60)
    await newcomer()
    expect(await tour()).toEqual(said)
    expect(await leftovers()).toEqual(left)
  }
})
