import { type Tables, words } from '../../tables'
import type { Counts } from './counts'
import { about, item } from './items'

export const placeholder = true

/** Counts that screens name, of modes that the world does not have yet. */
export const counts: Counts = {
  7: { name: words('探索', 'explorations'), daily: 30 },

  34: { name: words('地下城战斗', 'underground fights'), daily: 10 },
}

export const tables: Tables = {
  item: {
    8808: item(
      'PROP',
      3,
      'compass',
      ['探索点', 'Exploration point', '탐험 포인트'],
      about('在野外探索时获得。', 'Earned by exploring the field.', '필드를 탐험하면 얻습니다.'),
    ),
  },
}
