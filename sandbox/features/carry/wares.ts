import { COINS, DIAMONDS } from '../../rewards'
import type { Wares } from '../shop/mall'
import { type Line, shelf } from '../shop/shelves'
import { CLASP, treasure, trinket, WAX } from './kinds'

const STORE = 1
const JADE = 2

/** Better trinkets come from fusing the jade ones. */
export const wares: Wares = shelf(STORE, 9106011, [
  ...[1, 2, 3, 4, 5, 6].map((attribute): Line => [trinket(JADE, attribute), 1, COINS, 4_000]),
  ...[0, 1, 2, 3].map((at): Line => [treasure(at), 1, DIAMONDS, 600]),
  [WAX, 1, DIAMONDS, 20],
  [CLASP, 1, DIAMONDS, 50],
])
