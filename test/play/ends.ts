import type { RunnerTask } from 'vitest'

/** What the players' words do after each test and each file; there once they have been used. */
export const ends: { test?(task: RunnerTask): Promise<void>; file?(): Promise<void> } = {}
