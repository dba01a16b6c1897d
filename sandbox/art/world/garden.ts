/*
 * Makes a land whose walkable part is a plain rectangle of square plots, with everything around it
 * as scenery. The plot constants feed the places, the blocking test, the slabs and the earth
 * beneath, so a change to them carries through.
 */
import { box, flat } from '../svg'
import type { CountryName } from './country'
import { CELL, Land, type Places } from './land'
import type { Spot } from './strip'

export const [COLUMNS, ROWS] = [5, 7]
/** In cells. */
const SIDE = 4
const [LEFT, TOP] = [22, 18]
/**
 * The first column and row past the plots: 22 + 5 * 4 = 42 and 18 + 7 * 4 = 46.
 */
const [RIGHT, BOTTOM] = [LEFT + COLUMNS * SIDE, TOP + ROWS * SIDE]

/** The upper left cell of each plot, line by line. */
export const PLOTS = Array.from(
  { length: COLUMNS * ROWS },
  (_, at): Spot => [LEFT + SIDE * (at % COLUMNS), TOP + SIDE * Math.floor(at / COLUMNS)],
)
/** Where one arrives, from 1. */
export const BORN_PLOT = 23

const born = PLOTS[BORN_PLOT - 1]!
const places = { born, gate: born, folk: {}, wild: PLOTS } satisfies Places

/** One walks on its slabs and nowhere else. */
class Garden extends Land {
  /**
   * Replaces the inherited grid, so water and bodies do not count here; isShaded still uses that
   * grid.
   */
  override isBlocked(x: number, y: number): boolean {
    return x < LEFT || x >= RIGHT || y < TOP || y >= BOTTOM
  }

  override draw(): string {
    const slabs = (lower: number) =>
      PLOTS.map(([x, y]) =>
        box(x * CELL + 4, y * CELL + 3 + lower, SIDE * CELL - 8, SIDE * CELL - 10, 16),
      ).join('')
    // Slabs go over the finished picture, the darker set 4 pixels lower so that it shows as their
    // edge.
    return super.draw() + flat(slabs(4), '#B9986E') + flat(slabs(0), '#F4E2BC')
  }
}

/** A paved garden deep in a wood. */
export function gardens(seed: number, country: CountryName): Land {
  const land = new Garden(64, seed, places, country)
  for (let x = LEFT + 2; x < RIGHT; x += 2) land.ground('earth', 6.4, [x, TOP + 2], [x, BOTTOM - 2])
  for (const x of [LEFT - 2.4, RIGHT + 2.4]) land.put('column', [x, TOP + 2], [x, TOP + 15], [x, BOTTOM])
  return land
    .winding('water', 6, [22, 55], [28, 57])
    .winding('water', 5, [38, 9], [43, 8])
    .float(['lily', 'reeds'], 6, [18, 4, 48, 60])
    .scatter(['fir', 'oak', 'cherry', 'maple'], 170, [2, 2, 62, 66], 2.8)
    .scatter(['flowers', 'bush', 'glowcap', 'grass'], 80, [6, 4, 58, 62], 2)
}
