import { onAll, rows } from '../../rewards'
import type { Tables } from '../../tables'
import { card, LINEAGES } from '../elves/species'

export const tables: Tables = {
  protagonist: rows(100, (lv) => ({ exp: lv === 100 ? 0 : 50 * lv * lv, property: onAll(lv) })),
  cardcarry: { 8601: { attribute: [[6, 500, 1]] }, 8602: { attribute: [[1, 500, 1]] } },
  // One set for each line of creatures.
  atlas: Object.fromEntries(
    LINEAGES.map((line, i) => [
      i + 1,
      { name: card[line[0]!]!.name, combination: line, property: onAll(line.length) },
    ]),
  ),
}

export const placeholder = true
