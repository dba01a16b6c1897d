/*
 * Paints the digging site, a single bone on a pebble, or a whole beast on a slab. The path allows
 * a number from 1 to 4 on all but the site, and that number chooses the colour of the rock and, on
 * a slab, the beast. Bones and beasts are drawn around an origin and then moved to the middle of
 * the picture.
 */
import { BONES, type BoneName, beast, ROCKS } from '../bones'
import { INK, mix } from '../colours'
import { Dice } from '../dice'
import { icon } from '../icons'
import type { Drawing, Painter } from '../painter'
import { lantern } from '../scenery'
import { at, box, flat, glow, inset, line, oval, shaded, solid } from '../svg'

// Fossils one by one, the beasts that they make on their slabs, and the pit in which they lie.

export const path: Painter['path'] = new RegExp(
  `^(?:itemicon/fossil/(${Object.keys(BONES).join('|')})|fossil/(suit|tab))-([1-4])$|^fossil/site$`,
)
export const samples = ['itemicon/fossil/skull-1', 'fossil/suit-2', 'fossil/tab-3', 'fossil/site']

const PEBBLE = 'M-62 30L-66-26L-30-62L34-64L66-22L60 40L16 66L-34 60Z'
const SLAB = 'M-176 60L-186-40L-130-112L-10-128L120-116L184-52L180 62L116 118L-20 126L-126 112Z'
/**
 * One bone stands for each number on the tabs: fossil/tab-3 shows the fin.
 */
const SIGNS: BoneName[] = ['plate', 'wing', 'fin', 'tusk']

function site(): Drawing {
  const [width, height] = [960, 960]
  const dice = new Dice(7)
  // Each layer reaches down to the bottom edge and the next covers it, from -30 in steps of 190,
  // so no gap can open between the waves.
  const strata = ['#8A5A4A', '#7A4C48', '#6A4048', '#5A3648', '#4A2C45'].map((colour, i) => {
    const y = 190 * i - 30
    return flat(`M0 ${y}Q240 ${y - 50} 480 ${y}T960 ${y}V960H0Z`, colour)
  })
  // The stones share one Dice and take four draws each, so another draw in between would shift
  // those after it.
  const stones = Array.from({ length: 70 }, () =>
    oval(dice.between(0, width), dice.between(0, height), dice.between(5, 18), dice.between(4, 9)),
  )
  const markup =
    shaded(box(0, 0, width, height), ['#9A6A4A', '#4A2C45']) +
    strata.join('') +
    flat(stones.join(''), '#E8CB9C', 0.16) +
    glow(480, 520, 430, ['#FFE27A/0.55', '#FFC274/0.25', '#FFC274/0']) +
    at(60, 250, lantern(260), 1.5) +
    at(900, 250, lantern(260), 1.5) +
    inset(16, 846, 100, 100, '0 0 64 64', icon('pick-8')) +
    inset(848, 850, 96, 96, '0 0 64 64', icon('sack-9'))
  return { width, height, markup }
}

export const paint: Painter['paint'] = ([, bone, view, number]) => {
  // Only the path of the site matches without a number.
  if (!number) return site()
  const suit = Number(number)
  const rock = ROCKS[suit - 1]!
  if (view !== 'suit') {
    // A tab names no bone, so its number supplies one.
    const shown = BONES[(bone as BoneName | undefined) ?? SIGNS[suit - 1]!]
    return { width: 160, height: 160, markup: at(80, 80, solid(PEBBLE, rock, 9) + at(0, 0, shown, 1.05)) }
  }
  // A darker copy, 10 lower, gives the slab its thickness.
  const slab =
    at(0, 10, solid(SLAB, mix(rock, INK, 0.45), 8)) +
    shaded(SLAB, [mix(rock, '#FFFFFF', 0.2), rock, mix(rock, INK, 0.2)], 8) +
    line('M-150-84l24 14l-4 20M150 88l-26-8l-10 18M96-116l-8 22', INK, 3, 0.3)
  return { width: 800, height: 600, markup: at(400, 290, slab + at(0, -2, beast(suit), 0.94), 2) }
}
