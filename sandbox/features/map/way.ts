import type { Land } from '../../art/world/land'

export type Cell = readonly [x: number, y: number]

const STEPS: Cell[] = [
  [0, -1],
  [1, 0],
  [0, 1],
  [-1, 0],
]

/** The shortest way over free cells, without the first one; empty when there is none. */
export function wayBetween(land: Land, from: Cell, to: Cell): Cell[] {
  const key = ([x, y]: Cell) => x * land.size + y
  // Searched from the goal, so that each cell knows the next one.
  const next = new Map<number, Cell | undefined>([[key(to), undefined]])
  const open = [to]
  for (const cell of open) {
    if (next.has(key(from))) break
    for (const [dx, dy] of STEPS) {
      const near: Cell = [cell[0] + dx, cell[1] + dy]
      if (near[0] < 1 || near[1] < 1 || land.isBlocked(...near) || next.has(key(near))) continue
      next.set(key(near), cell)
      open.push(near)
    }
  }
  const way: Cell[] = []
  for (let cell = next.get(key(from)); cell; cell = next.get(key(cell))) way.push(cell)
  return way
}
