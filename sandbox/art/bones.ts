/*
 * Builds beast skeletons as SVG markup from a small set of bone drawings. The bones are strings
 * made once when the module loads, and the beasts are tables that place them by name, position,
 * scale and turn. Drawing a beast only joins the placed strings, so the order in a table decides
 * what covers what.
 */
import { INK } from './colours'
import { at, box, circle, flat, line, oval, repeated, shaded } from './svg'

// Bones around (0, 0), about 100 across, and the beasts that they make.

const IVORY = ['#FFFDF0', '#F6E3B8', '#DDBE8C']
const bone = (shape: string) => shaded(shape, IVORY, 7)
/**
 * The dark line is 7 wider and lies below, which leaves an outline of 3.5 on either side. Since
 * the whole shape is inked before any ivory, rods that cross within one shape merge without a line
 * between them.
 */
const rod = (shape: string, width = 9) => line(shape, INK, width + 7) + line(shape, IVORY[1]!, width)
/**
 * Must be joined after the bone it belongs to, or the bone would cover the opening.
 */
const hollow = (shape: string) => flat(shape, '#5A3A40')

/**
 * Within an entry, later parts cover earlier ones: the teeth come before the skull and the jaw,
 * which hide their roots. The tail grows towards the body, from radius 6 at (44, -34) to 14.8 at
 * (-34, 16).
 */
export const BONES = {
  skull:
    bone(repeated(4, (i) => `M${-42 + 13 * i} 14l6 18l6-18Z`)) +
    bone('M-48 14Q-52-8-28-14Q-10-18 0-32Q40-44 47-6Q50 24 24 26Q12 26 8 16Z') +
    hollow(oval(18, -10, 12, 13) + oval(-34, -2, 5, 4)),
  jaw:
    bone(repeated(4, (i) => `M${-42 + 15 * i} 6l7-22l7 22Z`)) +
    bone('M-47 2H18L28-26Q46-30 46-8Q46 28 14 28H-26Q-46 24-47 2Z'),
  fang: bone('M-26-38Q0-50 26-36Q32 14-14 46Q-4 4-26-38Z') + line('M-18-22Q4-32 25-20', '#B58A5E', 4),
  spine: repeated(4, (i) => at(-36 + 24 * i, 8, bone('M-7-8L2-34L8-8Z') + bone(box(-10, -12, 20, 28, 7)))),
  ribs:
    rod(
      repeated(4, (i) => `M${-28 + 21 * i}-30q-22 ${30 - 3 * i} -2 ${68 - 9 * i}`),
      8,
    ) + rod('M-42-32Q0-42 44-30', 11),
  hip:
    bone('M0-18Q-22-46-42-30Q-52-4-26 12Q-30 40-8 36L0 26L8 36Q30 40 26 12Q52-4 42-30Q22-46 0-18Z') +
    hollow(oval(-14, 18, 5, 8) + oval(14, 18, 5, 8)),
  leg: at(
    0,
    0,
    bone(
      'M-8-26Q-26-30-18-44Q-8-52 0-42Q8-52 18-44Q26-30 8-26V26Q26 30 18 44Q8 52 0 42Q-8 52-18 44Q-26 30-8 26Z',
    ),
    1,
    20,
  ),
  claw:
    [-38, 0, 38].map((turn) => at(0, -26, bone('M-9 12H9Q14 46-4 70Q-2 40-9 12Z'), 1, turn)).join('') +
    bone(oval(0, -24, 22, 17)),
  tail: repeated(5, (i) =>
    at(44 - [6, 20, 37, 56, 78][i]!, -34 + [0, 20, 36, 46, 50][i]!, bone(circle(0, 0, 6 + 2.2 * i))),
  ),
  plate: bone('M0-46L34-4L20 38H-20L-34-4Z') + line('M0-26V30M0 14L-16-4M0 14L16-4', '#B58A5E', 4),
  wing:
    flat('M-14-34L46-26Q30-10 40 14Q18 10 14 40Q-10 20-42 36Z', '#FFF6E2', 0.4) +
    rod('M-42 36L-14-34L46-26M-14-34L40 14M-14-34L14 40', 7),
  fin:
    rod(
      repeated(5, (i) => `M-34 0L${[24, 38, 44, 38, 24][i]} ${-42 + 21 * i}`),
      6,
    ) + bone(oval(-34, 0, 12, 15)),
  tusk: bone('M24-42L46-30Q34 44-22 38Q-48 30-44-8Q-34 18-12 14Q18 8 24-42Z'),
}
/**
 * Taken from the keys, so a table that names a bone without a drawing does not compile.
 */
export type BoneName = keyof typeof BONES

type Placed = [bone: BoneName, x: number, y: number, scale: number, turn?: number]

/** From back to front; 400 wide, looking left. */
// biome-ignore format: a table
const BEASTS: Placed[][] = [
  [['plate', -34, -62, 0.5, -14], ['plate', 8, -70, 0.62], ['plate', 52, -60, 0.5, 16], ['tail', 128, -34, 0.95], ['leg', -40, 44, 0.6], ['claw', -52, 86, 0.4, 30], ['leg', 66, 36, 0.8, -20], ['claw', 60, 86, 0.46, 30], ['ribs', 4, 2, 1.05], ['hip', 66, -16, 0.55], ['spine', -66, -30, 0.5, 20], ['jaw', -120, -6, 0.72, -14], ['skull', -122, -46, 0.92]],
  [['wing', 66, -46, 1.5, -14], ['tail', 116, 40, 0.85, 20], ['leg', 30, 58, 0.52], ['claw', 16, 92, 0.36, 30], ['ribs', 4, 28, 0.85], ['wing', -6, -58, 1.05, -40], ['spine', -58, -6, 0.55, 30], ['jaw', -116, 4, 0.62, -14], ['skull', -114, -28, 0.8]],
  [['fin', 10, -52, 0.7, -60], ['fin', 0, 62, 0.6, 60], ['fin', 136, 0, 1.05], ['spine', 72, -6, 0.7], ['ribs', -4, 20, 1.1], ['jaw', -104, 38, 0.95, -12], ['skull', -104, -14, 1.2]],
  [['tail', 138, -36, 0.6], ['leg', -22, 46, 0.85, -20], ['leg', 84, 44, 0.9, -20], ['claw', -24, 92, 0.36], ['claw', 84, 92, 0.36], ['spine', 20, -62, 1], ['ribs', 24, -4, 1.3], ['hip', 94, -22, 0.62], ['tusk', -132, 10, 0.9], ['skull', -80, -44, 1.05, -20], ['tusk', -108, 26, 0.95]],
]

/** Of the suits 1 to 4. */
export const ROCKS = ['#C9885A', '#6FA3C9', '#7F78C4', '#C97A8A']

/**
 * Suits count from 1 and the table from 0, so suit 1 reads entry 0. A number outside 1 to 4 finds
 * no table and throws.
 */
export const beast = (suit: number) =>
  BEASTS[suit - 1]!.map(([name, x, y, scale, turn]) => at(x, y, BONES[name], scale, turn)).join('')
