import { readdirSync, readFileSync } from 'node:fs'
import { afterAll, expect, test } from 'vitest'
import { play } from '../play'
import type { Door } from './doors'
import { leftovers } from './leftovers'
import { RestlessPlayer } from './restless_player'
import type { Trouble } from './trouble'
import { opened } from './watch'

/**
 * A long look by hand: `SEEDS=1-20 MINUTES=20 npx vitest run --project unit --silent=false test/rough/restless`;
 * with `DOOR=ruins`, another one of `doors`, or the number of a way, mostly behind that.
 */
const { SEEDS = '1', MINUTES = '1', DOOR } = process.env
const door = DOOR && ((Number(DOOR) || DOOR) as Door)
const [first = 1, last = first] = SEEDS.split('-').map(Number)

const cases = Array.from({ length: last - first + 1 }, (_, index) => first + index).flatMap((seed) =>
  (['calm', 'cuts', 'refusals'] as const satisfies Trouble[]).flatMap((trouble) =>
    (['veteran', 'new', 'nobody'] as const).map((who) => ({ seed, trouble, who })),
  ),
)

test.each(cases)(
  'seed $seed, $trouble, $who: the game bears a restless player',
  {
    timeout: 60_000 * (5 + Number(MINUTES)),
  },
  async ({ seed, trouble, who }) => {
    await play(who, { settings: { OpenGuide: seed % 2 === 0 }, popUps: true })
    const player = new RestlessPlayer(seed, trouble, door || undefined)
    await player.play(60 * Number(MINUTES))
    expect(await player.end()).toBe('')
    const left = await leftovers()
    expect(left.nodes).toBeLessThan(150)
    expect(left.timers).toBeLessThan(10)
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
