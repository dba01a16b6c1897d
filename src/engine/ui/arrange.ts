import { faults, guarded } from '../scene/faults'
import { loop } from '../scene/loop'

/** What puts nodes in their places when something around them has changed. */
export interface Arranging {
  arrange(): void
}

const waiting = new Set<Arranging>()

/** More than any screen needs; two that undo each other's work would go on for ever. */
const MOST = 100_000

/** Has it arranged before the next frame is drawn, once, however often it is asked. */
export function arrangeLater(arranging: Arranging): void {
  waiting.add(arranging)
}

loop.during('arrange', () => {
  let runs = 0
  // The set also hands out what is added on the way.
  for (const arranging of waiting) {
    waiting.delete(arranging)
    guarded('A layout failed', () => arranging.arrange())
    runs += 1
    if (runs < MOST) continue
    faults.report('Layouts or widgets undo each other', arranging)
    waiting.clear()
  }
})
