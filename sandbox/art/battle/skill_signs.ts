import { at, circle, glow, line, onBothSides, oval, shaded, solid } from '../svg'
import type { Shape } from './reel'
import * as shapes from './shapes'

// A skill's sign, around (0, 0) and 100 wide: the element gives the thing, the kind of skill its arrangement.

const put = ({ markup }: Shape, x: number, y: number, scale: number, turn = 0) =>
  at(x, y, markup, scale, turn)

const GREAT = [
  shapes.STAR,
  shapes.FLAME,
  shapes.WAVE,
  shapes.BLOSSOM,
  shapes.LIGHTNING,
  shapes.CRAG,
  shapes.WHIRL,
  shapes.SUN,
  shapes.ORB,
]

const SIGNS = {
  strike: (token: Shape, colour: string) =>
    [-22, 0, 22]
      .map((x) => at(x + 6, x / 4 - 6, shaded('M18-34Q14 10-18 36Q-10-6 18-34Z', ['#FFFFFF', colour], 6)))
      .join('') + put(token, -22, 20, 0.54),
  bolt: (token: Shape, colour: string) =>
    put(shapes.trail(colour), 12, -12, 0.9, 225) + put(token, -14, 14, 0.68),
  volley: (token: Shape) =>
    put(token, -28, 12, 0.48, -24) + put(token, 28, 12, 0.48, 24) + put(token, 0, -4, 0.74),
  support: (token: Shape, colour: string) =>
    line(oval(0, 30, 40, 13), '#2B1B45', 10) +
    line(oval(0, 30, 40, 13), colour, 5) +
    put(token, 0, -6, 0.7) +
    put(shapes.STARLET, -34, -22, 0.28) +
    put(shapes.STARLET, 34, -6, 0.22),
}

export function levelSign(element: number, place: number): string {
  const { token, colour } = shapes.TOKENS[element] ?? shapes.TOKENS[0]!
  return (Object.values(SIGNS)[place - 1] ?? SIGNS.strike)(token, colour)
}

/** What the skill brings over the field, before a light; a giant one's stands on a dark disc with horns. */
export function greatSign(element: number, giant: boolean): string {
  const great = GREAT[element] ?? shapes.STAR
  if (!giant)
    return (
      glow(0, 0, 50, ['#FFFFFF', '#FFF3B0/0.8', '#FFF3B0/0']) +
      put(great, 0, 0, 0.92) +
      put(shapes.STARLET, -33, -33, 0.3)
    )
  const horn = solid('M-34-8Q-50-24-42-45Q-34-30-18-28Z', '#FFEDB0', 5)
  return onBothSides(horn) + solid(circle(0, 6, 39), '#B5313F', 6) + put(great, 0, 6, 0.66)
}
