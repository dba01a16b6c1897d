import { Config } from '../../../tables'
import { configNumbers } from '../../../tables/config_value'

const LUCK_STONES = 10242
const BASE_RATES = 10243
export const CERTAIN = 100

/** The item that helps a fuse of that quality; 0 where none does. */
export const luckStoneOf = (quality: number) => configNumbers(LUCK_STONES)[quality - 1] || 0

/** In percent, with so many luck stones. */
export function fuseRate(quality: number, stones: number): number {
  const base = Math.floor((configNumbers(BASE_RATES)[quality - 1] || 0) / 100)
  const gain = Config('item')?.[luckStoneOf(quality)]?.effectvalue?.[0] ?? 0
  return Math.min(CERTAIN, (base * 100 + stones * gain) / 100)
}
