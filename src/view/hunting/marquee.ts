import type { LightStep } from '../../core/kit'

const FAST = 0.07
/** Also the time for which the last cell is lit before the marquee is over. */
export const SLOW = 0.2

/** The light's way over so many cells: it jumps fast, then slowly, and ends on the target. */
export function marquee(cells: number, target: number, random = Math.random): LightStep[] {
  const fast = Math.floor((0.7 * (200 * cells)) / 70)
  const jumps = fast + Math.floor((0.3 * (200 * cells)) / 70)
  const anyBut = (cell: number) =>
    cell < 0 ? Math.floor(random() * cells) : (cell + 1 + Math.floor(random() * (cells - 1))) % cells
  const steps: LightStep[] = []
  for (let at = 0; at <= jumps; at++) {
    const avoided = at === jumps - 1 ? target : (steps.at(-1)?.cell ?? -1)
    steps.push({ after: at <= fast ? FAST : SLOW, cell: at === jumps ? target : anyBut(avoided) })
  }
  return steps
}
