/*
 * Fills tables with 24 faces, two stop words and five robots that grow stronger by place: the
 * third, Dusty, has power 1500 and level 15.
 */
import { rows } from '../../rewards'
import type { Tables } from '../../tables'

const NAMES = ['Bramble', 'Cinder', 'Dusty', 'Ember', 'Fennel']

export const tables: Tables = {
  faces: rows(24, (position) => ({ position })),
  stopword: { 1: { word: 'darn' }, 2: { word: '笨蛋' } },
  robot: Object.fromEntries(
    NAMES.map((name, i) => [i + 1, { name, head: `m${i + 20}`, power: 500 * (i + 1), lv: 5 * (i + 1) }]),
  ),
  robotpool: { 1: { robotid: NAMES.map((_, i) => [i + 1, i + 1]) } },
}
