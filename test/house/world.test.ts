import { readdirSync, readFileSync } from 'node:fs'
import { expect, test } from 'vitest'

test('the stand-in world opens: no two features claim one id', async () => {
  await expect(import('../../sandbox/features')).resolves.toBeDefined()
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
