/*
 * Supplies small tables for one island, one map with a gate and five nests.
 */
import { field } from '../../art/world/field'
import { type Tables, words } from '../../tables'

const { gate } = field.places

/**
 * A nest's id is its place in this list, counted from 1, so new ones belong at the end.
 */
const NESTS: [zh: string, en: string, x: number, y: number][] = [
  ['炉火巢穴', 'Ember nest', 620, 1160],
  ['潮汐巢穴', 'Tide nest', 1180, 1120],
  ['藤蔓巢穴', 'Vine nest', 560, 760],
  ['风眼巢穴', 'Gale nest', 1240, 700],
  ['长夜巢穴', 'Night nest', 900, 480],
]

export const tables: Tables = {
  island: { 1: { name: words('神兽岛', 'Isle of Beasts'), sceneid: 50001 } },
  varrowenmap: { 1: { mapID: 15101, delivery: [{ pos: gate }] } },
  nest: Object.fromEntries(NESTS.map(([zh, en, x, y], i) => [i + 1, { name: words(zh, en), place: [x, y] }])),
}

export const placeholder = true
