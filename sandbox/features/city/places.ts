/*
 * Declares what a map row and an NPC row look like by merging them into `Rows`, then fills in one
 * map and two NPCs standing on it.
 */
import { type Tables, words } from '../../tables'

declare module '../../tables' {
  interface Rows {
    map: { name: Words; group: number; bornpoint: [x: number, y: number] }
    /** `fakepoint` is the cell where a trainer stands to talk. */
    npc: { name: Words; map: number; location: [x: number, y: number]; fakepoint: [x: number, y: number] }
  }
}

/**
 * An NPC's `map` must be a key of the map table, here 20001. Doctor Wick at [54, 46] is talked to
 * from [54, 48], two cells along y.
 */
export const tables: Tables = {
  map: { 20001: { name: words('灯谷城', 'Lantern City'), group: 201, bornpoint: [50, 50] } },
  npc: {
    17: { name: words('灯谷博士', 'Doctor Wick'), map: 20001, location: [54, 46], fakepoint: [54, 48] },
    18: { name: words('小试牛刀', 'Young rival'), map: 20001, location: [60, 50], fakepoint: [58, 50] },
  },
}
