import type { Painter } from '../painter'
import * as mode from './mode'

// The cards of the three hunting grounds are pictures of modes.

const PICTURES = ['meadow_tent_hare', 'autumn_campfire_stag', 'night_lanternTree_jelly']

export const path: Painter['path'] = /^hunting\/([1-3])$/
export const samples = ['hunting/1']

export const paint: Painter['paint'] = ([, number], language) =>
  mode.paint(mode.path.exec(`adventure/${PICTURES[Number(number) - 1]}`)!, language)
