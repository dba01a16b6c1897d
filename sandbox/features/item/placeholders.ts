import { type Tables, words } from '../../tables'
import type { Counts } from './counts'
import { item } from './items'

export const placeholder = true

/** Counts that screens name, of modes that the world does not have yet. */
export const counts: Counts = {
  7: { name: words('探索', 'explorations'), daily: 30 },

  13: { name: words('经验副本', 'experience trips'), daily: 2 },
  14: { name: words('金币副本', 'coin trips'), daily: 2 },
  15: { name: words('突破副本', 'rank trips'), daily: 2 },
  16: { name: words('进化副本', 'evolution trips'), daily: 2 },
  17: { name: words('装备副本', 'gear trips'), daily: 2 },

  18: { name: words('试炼', 'trials'), daily: 3 },

  22: { name: words('派遣旅行', 'journeys'), daily: 3 },

  25: { name: words('道馆挑战', 'gym fights'), daily: 5 },

  34: { name: words('地下城战斗', 'underground fights'), daily: 10 },
}

export const tables: Tables = {
  item: { 8808: item('PROP', 3, 'compass', ['探索点', 'Exploration point']) },
}
