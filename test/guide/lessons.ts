import { onTestFinished } from 'vitest'
import { Config } from '../../src/tables'
import type { GuideRow } from '../../src/tables/rows/guide'
import type { GuideStepRow } from '../../src/tables/rows/guidestep'
import { relogin } from '../play'
import { playWith } from './following'

export type Step = Omit<GuideStepRow, 'id'>
type Lesson = Partial<Omit<GuideRow, 'id' | 'step'>> & { steps: Step[] }

/** Rows for the client's tables, until the test ends. */
export function lend<Row>(
  table: Record<number, Row> | undefined,
  rows: Record<number, Omit<Row, 'id'>>,
): void {
  for (const [id, row] of Object.entries(rows)) {
    Reflect.set(table!, id, { id: Number(id), ...row })
    onTestFinished(() => void Reflect.deleteProperty(table!, id))
  }
}

/** A step that shows these words, and ends at any tap. */
export const says = (words: string, more: Step = {}): Step => ({
  chat: words,
  chat_en: words,
  dialog: 1,
  dialogpos: [40, 600],
  eventbg: 1,
  ...more,
})

/** A player whose only guides are these; without triggers of its own, each starts at once. */
export async function playLessons(lessons: Record<number, Lesson>, before?: () => void): Promise<void> {
  await playWith([], undefined, true)
  for (const [key, { steps, ...row }] of Object.entries(lessons)) {
    const ids = steps.map((_, at) => 100 * Number(key) + at)
    lend(Config('guide'), { [key]: { type: [1], ...row, step: ids } })
    lend(Config('guidestep'), Object.fromEntries(steps.map((step, at) => [ids[at], step])))
  }
  before?.()
  await relogin()
}
