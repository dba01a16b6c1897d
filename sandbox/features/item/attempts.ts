import { words } from '../../tables'
import type { Counts } from './counts'

/** What the buy-attempts pop-up sells, until each mode brings its own count. */
export const placeholder = true

export const counts: Counts = {
  39: { name: words('比赛', 'races', '경주'), daily: 3, prices: [20, 40, 60], pricesIn: ['consume', 42] },
}
