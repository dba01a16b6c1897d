import { onTestFinished } from 'vitest'

/** Changes rows of the served tables until the test ends. */
export function serve<Row extends object>(rows: readonly Row[], changes: Partial<Row>): void {
  const usual = rows.map((row) => ({ ...row }))
  onTestFinished(() => rows.forEach((row, at) => void Object.assign(row, usual[at])))
  for (const row of rows) Object.assign(row, changes)
}
