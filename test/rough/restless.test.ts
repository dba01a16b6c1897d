import { readdirSync, readFileSync } from 'node:fs'
import { afterAll, expect, test } from 'vitest'
import { play } from '../play'
import type { Door } from './doors'
import { keepJournal } from './journal'
import { leftovers } from './leftovers'
import { RestlessPlayer } from './restless_player'
import { opened } from './watch'

/**
 * A long look by hand: `SEEDS=1-500 npx vitest run test/rough/restless`, longer with `MINUTES=20`;
 * with `DOOR=ruins`, another one of `doors`, or the number of a way, mostly behind that. `ORDER=each` has all late
 * answers overtake each other. After the same seeds before it a seed always plays the same: replay a failure from the
 * first of its range, and `JOURNAL=/tmp/played` tells all.
 */
const { SEEDS = '1-9', MINUTES = '1', DOOR } = process.env
const door = DOOR && ((Number(DOOR) || DOOR) as Door)
const [first = 1, last = first] = SEEDS.split('-').map(Number)

test.each(Array.from({ length: last - first + 1 }, (_, index) => first + index))(
  'seed %i: the game bears a restless player on a bad line',
  { timeout: 60_000 * (5 + Number(MINUTES)) },
  async (seed) => {
    const who = (['veteran', 'new', 'nobody'] as const)[seed % 3]
    await play(who, { settings: { OpenGuide: seed % 2 === 0 }, popUps: true })
    const player = new RestlessPlayer(seed, 'bad', door || undefined)
    await player.play(60 * Number(MINUTES))
    const faults = await player.end()
    keepJournal(`seed${seed}`)
    expect(faults).toBe('')
    const left = await leftovers()
    expect(left.nodes).toBeLessThan(150)
    expect(left.timers).toBeLessThan(11)
  },
)

/** How many of each folder's layouts have opened. */
afterAll(() => {
  const folders = readdirSync('src/generated')
    .filter((name) => name.startsWith('view_'))
    .map((name) => {
      const names = [...readFileSync(`src/generated/${name}`, 'utf8').matchAll(/as (\w+)/g)].map(
        ([, view]) => view!,
      )
      return `${name.slice(5, -3)} ${names.filter((view) => opened.has(view)).length}/${names.length}`
    })
  console.info(`Opened: ${folders.join(', ')}`)
})
