/*
 * Draws plants, stones and shells as SVG text by joining shapes in painting order, so whatever
 * comes later covers what came before. Shadows and glows therefore stand first and glints last.
 * Heights are negative because y grows downwards. Functions that take dice vary by themselves,
 * while the others give the same picture for the same arguments and leave a change of size to
 * their caller.
 */
import type { Dice } from '../dice'
import { flower, shadow } from '../scenery'
import { at, box, circle, flat, glint, glow, line, oval, shaded, solid } from '../svg'

// What grows or lies about, standing on (0, 0).

export const BARK = '#A8693C'

const PETALS = ['#FFF3C4', '#FFB0CC', '#C9B7F8', '#FF9D7C']

export function fir(needles = ['#7FCB8A', '#2F8B6B']): string {
  // The skirts are 46 high but only 26 apart, so each overlaps the one below by 20. They are
  // joined from the lowest up, which lets each upper hem cover the tip beneath it: the first tip
  // is at -62, the second hem at -42.
  const skirt = (y: number, half: number) =>
    shaded(`M0 ${y - 46}L${half} ${y}Q0 ${y + 12} ${-half} ${y}Z`, needles, 6)
  return (
    at(0, 2, shadow(84, 28)) +
    solid(box(-7, -22, 14, 24, 4), BARK, 6) +
    skirt(-16, 40) +
    skirt(-42, 33) +
    skirt(-68, 25) +
    glint('M-8-92L-14-80', 4)
  )
}

export function palm(): string {
  // A negative length mirrors the leaf to the left. The height takes the absolute value, so -0.95
  // scales by "-0.95 0.95" and the leaf is not turned upside down as well.
  const leaf = (turn: number, length: number) =>
    at(
      10,
      -84,
      solid('M0 0Q22-26 58-6Q66 2 62 12Q30-8 0 6Z', '#5BB04E', 5),
      `${length} ${Math.abs(length)}`,
      turn,
    )
  return (
    at(2, 2, shadow(92, 28)) +
    solid('M-9 2Q-4-44 5-84H16Q10-40 9 2Q0 7-9 2Z', '#B97C48', 6) +
    line('M-5-20H9M-2-42H11M2-64H13', '#7A4A2C', 3, 0.6) +
    leaf(30, -0.95) +
    leaf(-30, 0.95) +
    leaf(8, -1) +
    leaf(-8, 1) +
    leaf(-62, 0.8) +
    solid(circle(2, -78, 6) + circle(17, -77, 6), '#A8693C', 4)
  )
}

export function flowers(dice: Dice): string {
  // Picked once before the loop, so all five flowers share a colour while each rolls its own size.
  // Moving the pick inside would also change the order of the dice rolls.
  const colour = dice.pick(PETALS)
  return [
    [-22, -4],
    [-6, 8],
    [8, -10],
    [24, 2],
    [-2, -22],
  ]
    .map(([x, y]) => at(x!, y!, flower(colour), dice.between(1, 1.5)))
    .join('')
}

/** High grass, where creatures like to hide; colours from back to front. */
export function tallGrass(colours = ['#3F8A4A', '#5FB04E', '#86CC58']): string {
  // Blades lean away from the middle by a third of their x: the one at 30 bends 10 to the right,
  // the one at -30 bends 10 to the left. Each has a shorter side blade that leans left.
  const blades = (y: number, colour: string) =>
    line(
      [-30, -18, -6, 6, 18, 30]
        .map((x) => `M${x} ${y}q${x / 6} -14 ${x / 3} -26M${x} ${y}q-6 -8 -9 -16`)
        .join(''),
      colour,
      6,
    )
  // Each colour is a row 9 lower than the last, at -10, -1 and 8 for three colours, so the front
  // row is painted over those behind.
  return at(0, 2, shadow(84, 24)) + colours.map((colour, i) => blades(-10 + i * 9, colour)).join('')
}

export function rock(): string {
  return (
    at(0, 2, shadow(84, 26)) +
    solid('M-34 2Q-38-24-14-36Q8-46 26-26Q38-12 32 2Q0 10-34 2Z', '#B7ACC4', 6) +
    glint('M-18-24Q-8-34 4-32', 4) +
    flat(oval(-20, -1, 12, 5), '#7CB85A')
  )
}

export function stump(): string {
  return (
    at(0, 2, shadow(60, 20)) +
    solid('M-20-18L-24 2Q0 12 24 2L20-18Z', BARK, 6) +
    shaded(oval(0, -18, 20, 9), ['#F3D9AC', '#D9B47E'], 5) +
    line(`${oval(0, -18, 11, 4.5)}${oval(0, -18, 4, 1.5)}`, BARK, 2)
  )
}

export const lily = () =>
  flat(oval(0, 4, 25, 11), '#2F78AE', 0.5) +
  shaded('M0 0L22-6A25 11 0 1 1 8-10Z', ['#8FDB7E', '#4C9F56'], 4) +
  at(-8, -6, flower('#FFD9E6'), 1.3)

/**
 * The brown heads start exactly where the three stems end, at (-19, -34), (-2, -44) and (16, -28);
 * move a stem and its head must move too.
 */
export const reeds = () =>
  line('M-14 4Q-15-20-19-34M-4 6Q-4-24-2-44M8 4Q10-16 16-28', '#5E9C4C', 5) +
  line('M-19-34l-2-12M-2-44v-14M16-28l3-11', '#8A5638', 8)

export function shell(): string {
  return (
    at(0, 2, shadow(44, 14)) +
    solid('M0 2Q-24-2-20-18Q-12-30 0-28Q12-30 20-18Q24-2 0 2Z', '#FFB0CC', 5) +
    line('M0 0V-24M-4 0L-12-20M4 0L12-20', '#B5567F', 2.5, 0.7)
  )
}

/**
 * The tall middle splinter comes last so that it stands in front of the two side ones.
 */
const SPLINTERS = [
  'M-26 2L-34-22L-24-40L-12-24L-10 4Z',
  'M8 4L12-28L24-44L34-26L28 2Z',
  'M-14 6L-16-46L0-74L14-44L12 6Z',
]

/** Lights up the dark below the ground. */
export function crystal(dice: Dice): string {
  const colour = dice.pick(['#7FDCF2', '#C79BFF', '#FF9AD0', '#8FF0C0'])
  return (
    glow(0, -26, 70, [`${colour}/0.6`, `${colour}/0`]) +
    at(0, 2, shadow(80, 24)) +
    SPLINTERS.map((shape) => solid(shape, colour, 5)).join('') +
    glint('M-8-44L0-58', 4)
  )
}

export function glowcap(): string {
  const one = (x: number, y: number, scale: number) =>
    at(
      x,
      y,
      solid('M-6 2Q-4-14-6-26H6Q4-14 6 2Z', '#FFF1D2', 5) +
        solid('M-24-22Q-20-46 0-46Q20-46 24-22Q0-14-24-22Z', '#3FB3A2', 5) +
        flat(circle(-9, -32, 4) + circle(6, -36, 5) + circle(14, -27, 3), '#D9FFF2'),
      scale,
    )
  return (
    glow(0, -24, 62, ['#8FF0C0/0.55', '#8FF0C0/0']) +
    at(0, 2, shadow(70, 20)) +
    one(-14, -2, 0.8) +
    one(10, 2, 1.1)
  )
}
