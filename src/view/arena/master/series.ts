import type { Wash } from '../../../core/kit'
import { text } from '../../../mgrs/code_base/say'

/** By series, from 0. */
// biome-ignore format: a table
const WASHES: Wash[] = [
  'fire', 'water', 'leaf', 'spark', 'stone', 'wind', 'light', 'night', 'water',
  'spark', 'leaf', 'fire', 'night', 'spark', 'light', 'wind', 'night', 'stone',
]

export const SERIES = WASHES.length
const [FIRST_ELEMENT, FIRST_TITLE] = [1001523, 1002635]

export const elementName = (series: number) => text(FIRST_ELEMENT + series)
export const masterTitle = (series: number) => text(FIRST_TITLE + series)
export const washOf = (series: number) => WASHES[series]
