import { words } from '../../tables'
import type { Counts } from './counts'

export const placeholder = true

/** Counts that screens name, of modes that the world does not have yet. */
export const counts: Counts = {
  34: { name: words('地下城战斗', 'underground fights'), daily: 10 },
}
