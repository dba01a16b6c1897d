import { readdirSync, readFileSync } from 'node:fs'
import { expect, test } from 'vitest'
import { allFeatures } from '../../sandbox/feature'
import { protoMap } from '../../src/protocol/generated/protoMap.json'

test('the stand-in world opens: no two features claim one id', async () => {
  await expect(import('../../sandbox/features')).resolves.toBeDefined()
})

const sourcesOf = (room: string) =>
  readdirSync(room, { recursive: true, encoding: 'utf8' })
    .filter((file) => /\.tsx?$/.test(file) && !file.includes('generated'))
    .map((file) => readFileSync(`${room}/${file}`, 'utf8'))
    .join('\n')

test('the stand-in world answers every request that the client names', async () => {
  await import('../../sandbox/features')
  const named = new Set(sourcesOf('src').match(/\b\w+\.M[se]g\w+Req\b/g))
  const requests = Object.entries(protoMap).flatMap(([pack, entries]) =>
    Object.keys(entries).map((name) => `${pack}.${name}`),
  )
  const answered = new Set(allFeatures().flatMap(({ messages }) => Object.keys(messages ?? {})))
  const sent = requests.filter((name) => named.has(name))
  expect(sent.length).toBeGreaterThan(300)
  expect(sent.filter((name) => !answered.has(name))).toEqual([])
})

/** Tokens and ages follow the real calendar, and noise may be as random as it likes. */
const EXEMPT = ['login/accounts.ts', 'sound/tune.ts']

test('features take time from sandbox/clock and chance from sandbox/dice, so that tests can set both', () => {
  const wrong = readdirSync('sandbox/features', { recursive: true, encoding: 'utf8' })
    .filter((file) => file.endsWith('.ts') && !EXEMPT.includes(file))
    .filter((file) =>
      /Date\.now|new Date\(\)|Math\.random|set(Timeout|Interval)\(/.test(
        readFileSync(`sandbox/features/${file}`, 'utf8'),
      ),
    )
  expect(wrong).toEqual([])
})
