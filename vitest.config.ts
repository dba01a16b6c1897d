import { defineConfig, mergeConfig } from 'vitest/config'
import client from './vite.config.ts'

export default mergeConfig(
  client,
  defineConfig({
    test: {
      // What a passing test writes is noise; a failing one shows it.
      silent: 'passed-only',
      projects: [
        {
          extends: true,
          test: {
            name: 'unit',
            setupFiles: 'test/setup.ts',
            testTimeout: 120_000,
            hookTimeout: 120_000,
            include: ['test/**/*.test.{ts,tsx}'],
            exclude: ['test/browser/**'],
          },
        },
        {
          extends: true,
          test: {
            name: 'browser',
            include: ['test/browser/**/*.test.ts'],
            globalSetup: 'test/browser/setup.mjs',
            sequence: { groupOrder: 1 },
            testTimeout: 60_000,
            hookTimeout: 60_000,
          },
        },
      ],
    },
  }),
)
