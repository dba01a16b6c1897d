/*
 * Draws a winged shield whose field and sign both follow from one number, the seed of the name in
 * the path. Both lists have seven entries, so colour and sign stay paired and repeat after seven.
 */
import { icon } from '../icons'
import { seedOf } from '../names'
import type { Painter } from '../painter'
import { at, inset, mirrored, solid } from '../svg'

// Coats of arms of guilds and of ranks: the higher the number, the richer.

const SHIELDS = ['#B8794A', '#B9C6DA', '#FFC63F', '#7CC95A', '#57ADF3', '#8A6FCB', '#F05B50']
const SIGNS = ['herb', 'star-2', 'flame', 'moon-2', 'crown', 'lamp', 'gem']

export const path: Painter['path'] = /^(?:alliance|brannock|shipan\/ditu\/huizhang)\/([^/]+)$/
export const samples = [1, 2, 3, 4, 5, 6, 7].map((rank) => `alliance/${rank}`)

export const paint: Painter['paint'] = ([, name]) => {
  // A seed of 1 gives 7 and so the first entry; a seed of 0 gives 6, the last, where subtracting
  // alone would give a negative index.
  const rank = seedOf(name!) + SHIELDS.length - 1
  const wing = solid('M70 110Q20 112 8 60Q30 74 62 66ZM66 88Q24 76 22 34Q42 52 72 46Z', '#FFF1D2', 6)
  const shield =
    solid('M100 18L152 34V92Q148 142 100 172Q52 142 48 92V34Z', '#F5C04E', 9) +
    solid('M100 36L136 47V92Q133 128 100 150Q67 128 64 92V47Z', SHIELDS[rank % SHIELDS.length]!, 5)
  const sign = inset(70, 58, 60, 60, '0 0 64 64', icon(SIGNS[rank % SIGNS.length]!))
  // Moves the middle of the shield from 100 to 96, half the width.
  return { width: 192, height: 192, markup: at(-4, 0, wing + mirrored(wing) + shield + sign) }
}
