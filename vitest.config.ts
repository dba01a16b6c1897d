import { existsSync } from 'node:fs'
import { dirname, join } from 'node:path'
import { defineConfig, mergeConfig, type Plugin } from 'vitest/config'
import { isJourney, testFiles } from './tools/setup.mjs'
import client from './vite.config.ts'

/** Journeys with a process of their own: they change for good what others need, or what came before would change them. */
const ALONE = ['test/rough/*.test.ts', 'test/sandbox/kite_race.test.ts', 'test/skin/login.test.ts']

const journeys = testFiles([]).filter(isJourney)
const inNode = {
  setupFiles: 'test/setup.ts',
  testTimeout: 120_000,
  hookTimeout: 120_000,
}

/** Compiled modules are kept between runs. What they became also depends on which other files there are. */
const freshModules: Plugin = {
  name: 'fresh-modules',
  configureVitest({ experimental_defineCacheKeyGenerator: defineKey }) {
    defineKey(({ id, sourceCode }) => {
      if (id.startsWith('\0') || sourceCode.includes('import.meta.glob')) return false
      return [...sourceCode.matchAll(/(?:from |import[ (])'(\.[^']*)'/g)]
        .map(([, path]) => ['.ts', '.tsx'].find((ending) => existsSync(join(dirname(id), path + ending))))
        .join()
    })
  },
}

export default mergeConfig(
  client,
  defineConfig({
    plugins: [freshModules],
    test: {
      // What a passing test writes is noise; a failing one shows it.
      silent: 'passed-only',
      experimental: { fsModuleCache: true, fsModuleCachePath: '.cache/modules' },
      projects: [
        {
          extends: true,
          test: {
            ...inNode,
            name: 'unit',
            include: ['test/**/*.test.{ts,tsx}'],
            exclude: ['test/browser/**', ...journeys, ...ALONE],
          },
        },
        {
          extends: true,
          // They share the whole game, where one account follows the other.
          test: { ...inNode, name: 'journeys', include: journeys, exclude: ALONE, isolate: false },
        },
        {
          extends: true,
          test: { ...inNode, name: 'alone', include: ALONE },
        },
        {
          extends: true,
          test: {
            name: 'browser',
            include: ['test/browser/**/*.test.ts'],
            globalSetup: 'test/browser/setup.mjs',
            sequence: { groupOrder: 1 },
            testTimeout: 120_000,
            hookTimeout: 120_000,
          },
        },
      ],
    },
  }),
)
