import { spawnSync } from 'node:child_process'
import { expect, test } from 'vitest'

test.each(['5421.5', '0', '70000', 'abc'])('npm start says that %s is no port', (PORT) => {
  const { stderr } = spawnSync('node', ['tools/start.mjs'], {
    env: { ...process.env, PORT },
    encoding: 'utf8',
  })
  expect(stderr).toBe(`PORT is ${PORT}, which is no port: use a whole number up to 65535.\n`)
})
