/*
 * Paints one very tall sky from the top down to a dark wood: coloured mist, small stars,
 * constellations, the moon, then a hill with trees and glowcaps. One set of dice with a fixed seed
 * goes through all of it, so the picture repeats exactly. Adding or moving a roll shifts
 * everything that is rolled after it.
 */
import { Dice } from '../dice'
import type { Painter } from '../painter'
import { at, box, circle, flat, glow, line, repeated, shaded, star } from '../svg'
import { thing } from '../world/things'

// The sky of the zodiac trial: from a wood at dusk up to the moon.

const [WIDTH, HEIGHT] = [960, 2760]
/**
 * The hill's left end, at y = 2630; the small stars stop 150 above it.
 */
const GROUND = HEIGHT - 130

export const path: Painter['path'] = /^zodiac\/sky$/
export const samples = ['zodiac/sky']

function constellation(x: number, y: number, dice: Dice): string {
  // Five stars 42 apart, from x - 84 to x + 84, each up to 48 above or below y. The line joins
  // them from left to right.
  const stars = [0, 1, 2, 3, 4].map((i): [number, number] => [x + 42 * (i - 2), y + dice.between(-48, 48)])
  return (
    line(`M${stars.map((each) => each.join(' ')).join('L')}`, '#C9B7F0', 2, 0.4) +
    flat(stars.map(([sx, sy]) => star(sx, sy, dice.between(6, 11), 4, 0.35)).join(''), '#FFF3C4', 0.85)
  )
}

export const paint: Painter['paint'] = () => {
  const dice = new Dice(12)
  // Patches alternate between right and left, from y = 260 for the first to 2360 for the eighth.
  const mist = (i: number) => {
    const colour = ['#FF9AD5', '#7FE3F5', '#A98BFF'][i % 3]
    return glow(
      i % 2 ? 180 : 780,
      260 + 300 * i,
      420,
      [`${colour}/0.24`, `${colour}/0.08`, `${colour}/0`],
      260,
    )
  }
  return {
    width: WIDTH,
    height: HEIGHT,
    markup:
      shaded(box(0, 0, WIDTH, HEIGHT), ['#17133F', '#231A58', '#33257A', '#503987', '#B0669A']) +
      repeated(8, mist) +
      flat(
        repeated(420, () =>
          circle(dice.between(0, WIDTH), dice.between(0, GROUND - 150), dice.between(1, 2.6)),
        ),
        '#FFFFFF',
        0.7,
      ) +
      repeated(10, (i) =>
        constellation([480, 90, 870][i % 3]! + dice.between(-30, 30), 420 + 210 * i, dice),
      ) +
      glow(740, 190, 190, ['#FFFBE0/0.7', '#FFFBE0/0.15', '#FFFBE0/0']) +
      shaded(circle(740, 190, 64), ['#FFFDF3', '#FFE9A8']) +
      flat(circle(720, 170, 13) + circle(762, 206, 17) + circle(724, 220, 8), '#E8CB9C', 0.6) +
      shaded(`M0 ${GROUND}q240 -110 480 -20t480 -50V${HEIGHT}H0Z`, ['#3F7F8A', '#2B4B6B']) +
      repeated(9, (i) =>
        at(40 + 110 * i, HEIGHT - dice.between(4, 50), thing(i % 3 ? 'fir' : 'glowcap').draw(dice), 0.8),
      ),
  }
}
