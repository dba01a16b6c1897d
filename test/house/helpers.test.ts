import { readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path/posix'
import { expect, test } from 'vitest'

const helpers = readdirSync('test', { recursive: true, encoding: 'utf8' }).filter(
  (file) => /(?<!\.test)\.tsx?$/.test(file) && !/^(browser\/|setup\.ts)/.test(file),
)

test('helpers of tests set no hooks while they are imported', () => {
  const wrong = helpers.filter((file) =>
    /^(before|after)(Each|All)\(/m.test(readFileSync(join('test', file), 'utf8')),
  )
  expect(
    wrong,
    'Test files share a process, and only the first that imports the helper would get the hook: set it in a function that each calls.',
  ).toEqual([])
})
