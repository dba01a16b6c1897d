/*
 * Draws a framed card with a pointed tip on top, one large sign in a bright disc and a smaller
 * sign twice beside it. The captured name settles just the colour and the two signs; the rest is
 * common to both cards.
 */
import { icon } from '../icons'
import type { Painter } from '../painter'
import { box, circle, flat, inset, solid, star } from '../svg'

// The small offers that hang under a function button.

export const path: Painter['path'] = /^uibg\/offer_(gift|blessing)$/
export const samples = ['uibg/offer_gift', 'uibg/offer_blessing']

const [GOLD, LIGHT] = ['#FFC63F', '#FFF6D0']

export const paint: Painter['paint'] = ([, name]) => {
  // The path pattern admits two names, so whatever is not 'gift' is 'blessing'.
  const [colour, main, side] =
    name === 'gift' ? ['#F05B50', 'gift', 'diamond'] : ['#8A6FCB', 'potion', 'attack']
  const markup =
    solid('M204 52L240 10L276 52Z', GOLD, 8) +
    solid(box(10, 44, 460, 226, 40), GOLD, 10) +
    flat(box(28, 62, 424, 190, 26), colour) +
    flat(circle(240, 157, 84), LIGHT) +
    inset(172, 89, 136, 136, '0 0 64 64', icon(main)) +
    [52, 340].map((x) => inset(x, 130, 88, 88, '0 0 64 64', icon(side))).join('') +
    flat(star(78, 96, 20, 4, 0.3) + star(350, 98, 14, 4, 0.3), LIGHT)
  return { width: 480, height: 280, markup }
}
