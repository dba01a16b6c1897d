/*
 * Paints a hint as a coloured disc with a white glow and a small picture on top. Pictures are laid
 * out in a square of 100 units, which inset enlarges to 200. The name in the path selects colour
 * and picture together.
 */
import { arrow, STAR, thing } from '../battle/shapes'
import { posed } from '../figures'
import type { Painter } from '../painter'
import { at, circle, glow, inset, solid } from '../svg'

// Ways to get stronger, shown after a lost battle.

const BETTER = at(74, 70, arrow('#7CC95A').markup, 0.36)

/**
 * The pictures are functions, so figures and things are drawn only for the hint that is asked for.
 */
const HINTS: Record<string, [colour: string, picture: () => string]> = {
  level: ['#57ADF3', () => posed('1', 46, 82, 88) + BETTER],
  star: [
    '#8A6FCB',
    () =>
      at(24, 60, STAR.markup, 0.34, -16) + at(76, 60, STAR.markup, 0.34, 16) + at(50, 44, STAR.markup, 0.6),
  ],
  gear: [
    '#F59A3A',
    () => at(38, 44, thing('sword-5').markup, 0.6) + at(56, 54, thing('helmet-8').markup, 0.52) + BETTER,
  ],
  team: [
    '#3FB3A2',
    () => posed('7', 27, 68, 58) + posed('2', 73, 68, 58, 'left') + posed('16', 50, 88, 68, 'front'),
  ],
}

export const path: Painter['path'] = /^defeatedicon\/([^/]+)$/
export const samples = Object.keys(HINTS).map((name) => `defeatedicon/${name}`)

export const paint: Painter['paint'] = ([, name]) => {
  // An unknown name falls back to the level hint.
  const [colour, picture] = HINTS[name!] ?? HINTS.level!
  const disc = solid(circle(50, 50, 45), colour, 4) + glow(50, 48, 40, ['#FFFFFF/0.8', '#FFFFFF/0'])
  return { width: 200, height: 200, markup: inset(0, 0, 200, 200, '0 0 100 100', disc + picture()) }
}
