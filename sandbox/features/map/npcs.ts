import type { Land } from '../../art/world/land'
import { landOf } from '../../art/world/lands'
import { offered } from '../../feature'
import type { Texts } from '../../features'
import { type Rows, type Tables, tables, words } from '../../tables'
import type { Cell } from './way'

/** Somebody who stands in a scene, or a gate. */
export interface Person {
  scene: number
  name: [zh: string, en: string, kr: string]
  /** The figure's name among the pictures; a gate has none. */
  figure: string
  at: Cell
  line?: Texts[number]
  /** The way that opens, the button that must be open for it, or the scene behind a gate. */
  way?: number
  button?: number
  leadsTo?: number
  /** Further columns of the row of `npc`. */
  row?: Partial<Rows['npc']>
}

/** By their ids; rows, figures and lines follow from them. */
export type People = Record<number, Person>

declare module '../../feature' {
  interface Offers {
    people: People
  }
}

const FIRST_LINE = 1_080_000
const FIRST_FIGURE = 30_000
const PORTAL = 'effect/portal-5'

/** Cells between two who talk, so that a title over the trainer hides nobody; there is always room for the last. */
const AWAY = [6, 5, 4, 2] as const

/** One walks into a gate, and up to a person, but not behind a roof or a tree. */
function before([x, y]: Cell, land: Land): Cell {
  const isFree = (cells: number) =>
    !land.isShaded(x, y + cells) &&
    Array.from({ length: cells }, (_, i) => y + i + 1).every((row) => !land.isBlocked(x, row))
  return [x, y + (AWAY.find(isFree) ?? AWAY[3])]
}

/** Beside somebody who speaks there is room for the bubble over both heads. */
function facing([x, y]: Cell, land: Land): Cell | undefined {
  const [away] = AWAY
  const isFree = (way: number) =>
    !land.isShaded(x + way * away, y) &&
    Array.from({ length: away }, (_, i) => x + way * (i + 1)).every((column) => !land.isBlocked(column, y))
  const way = [1, -1].find(isFree)
  return way ? [x + way * away, y] : undefined
}

export function derivedTables(): Tables {
  const made: Required<Pick<Tables, 'npc' | 'animpath' | 'i18n'>> = { npc: {}, animpath: {}, i18n: {} }
  for (const [key, person] of Object.entries(offered('people'))) {
    const { scene, name, at, line, way, button, leadsTo, figure, row } = person
    const id = Number(key)
    const map = tables.map[scene]
    if (!map) throw new Error(`Person ${id} stands in scene ${scene}, which does not exist`)
    made.npc[id] = {
      name: words(...name),
      type: line ? 2 : 1,
      map: map.group,
      mapID: scene,
      location: at,
      fakepoint: (line && facing(at, landOf(map.res))) ?? (figure ? before(at, landOf(map.res)) : at),
      ...(line && { i18id: FIRST_LINE + id }),
      animpath: FIRST_FIGURE + id,
      scale: 100,
      size: [110, 150],
      buttonsort: way,
      buttonsortid: button,
      entermap: leadsTo,
      ...row,
    }
    made.animpath[FIRST_FIGURE + id] = { type: 0, path: figure ? `npc/${figure}` : PORTAL }
    if (line) made.i18n[FIRST_LINE + id] = { value: words(...line) }
  }
  return made
}
