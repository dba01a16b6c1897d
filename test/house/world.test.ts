import { expect, test } from 'vitest'
import { allFeatures } from '../../sandbox/feature'
import { protoMap } from '../../src/protocol/generated/protoMap.json'
import { sources } from './imports'

test('the stand-in world opens: no two features claim one id', async () => {
  await expect(import('../../sandbox/features')).resolves.toBeDefined()
})

const filesIn = (room: string) => [...sources].filter(([file]) => file.startsWith(`${room}/`))

test('the stand-in world answers every request that the client names', async () => {
  await import('../../sandbox/features')
  const named = new Set(filesIn('src').flatMap(([, text]) => text.match(/\b\w+\.M[se]g\w+Req\b/g) ?? []))
  const requests = Object.entries(protoMap).flatMap(([pack, entries]) =>
    Object.keys(entries).map((name) => `${pack}.${name}`),
  )
  const answered = new Set(allFeatures().flatMap(({ messages }) => Object.keys(messages ?? {})))
  const sent = requests.filter((name) => named.has(name))
  expect(sent.length).toBeGreaterThan(300)
  expect(sent.filter((name) => !answered.has(name))).toEqual([])
})

/** Tokens and ages follow the real calendar, and noise may be as random as it likes. */
const EXEMPT = /\/(login\/accounts|sound\/tune)\.ts$/

test('features take time from sandbox/clock and chance from sandbox/dice, so that tests can set both', () => {
  const wrong = filesIn('sandbox/features')
    .filter(([file]) => !EXEMPT.test(file))
    .filter(([, text]) => /Date\.now|new Date\(\)|Math\.random|set(Timeout|Interval)\(/.test(text))
  expect(wrong.map(([file]) => file)).toEqual([])
})
