/*
 * Paints either a tall valley with a winding road or one stronghold, whole or broken, depending on
 * whether the path carries a digit. The valley takes its scattered things from one seeded run of
 * dice, so its look depends on the order of the draws. The stronghold uses no dice: its two states
 * share one base line and one width, so one can take the other's place.
 */
import { Dice } from '../dice'
import type { Drawing, Painter } from '../painter'
import { meadow, shadow } from '../scenery'
import { at, box, flat, line, shaded, solid } from '../svg'
import { type ThingName, thing } from '../world/things'

// The long valley of the guild war, and a stronghold before and after its walls have given way.

export const path: Painter['path'] = /^zhengba\/(?:changjing\/ghzb_cj|stronghold-([01]))$/
export const samples = ['zhengba/changjing/ghzb_cj', 'zhengba/stronghold-0', 'zhengba/stronghold-1']

/**
 * The digit is still text here, so `0` counts as present and gives the whole stronghold; without a
 * digit it is the valley.
 */
export const paint: Painter['paint'] = ([, broken]) => (broken ? stronghold(broken === '1') : valley())

const [WIDTH, HEIGHT] = [960, 3620]
const WOODS: ThingName[] = ['fir', 'oak', 'fir', 'rock', 'oak', 'fir', 'bush']

function valley(): Drawing {
  const dice = new Dice(21)
  // Each bend starts and ends at x 480 and swings to the other side than the one before. The road
  // runs from y -100 to 3770, past both ends of the picture, so its round or cut ends stay out of
  // sight.
  const bends = Array.from(
    { length: 9 },
    (_, i) => `Q${i % 2 ? 180 : 780} ${i * 430 + 115} 480 ${i * 430 + 330}`,
  )
  const road = `M480-100${bends.join('')}`
  const edges = Array.from({ length: 200 }, (_, i) => {
    // Odd numbers go right and even ones left; two near things alternate with two farther ones.
    // The nearest reach of 345 clears the road, whose middle strays 150 at most and whose half
    // width is 56.
    const reach = i % 4 < 2 ? dice.between(345, 375) : dice.between(410, 475)
    // Tents come at 12, 41, 70 and so on; as 29 is odd, they change sides each time.
    const name = i % 29 === 12 ? 'tent' : dice.pick(WOODS)
    return at(480 + (i % 2 ? reach : -reach), Math.round(i * 18.6), thing(name).draw(dice))
  })
  return {
    width: WIDTH,
    height: HEIGHT,
    markup:
      shaded(box(0, 0, WIDTH, HEIGHT), ['#93CE6E', '#A9C96A', '#DDBE6E', '#C9A06A']) +
      meadow(dice, 0, 0, WIDTH, HEIGHT, '#5FA450') +
      line(road, '#9A7438', 112, 0.5) +
      line(road, '#EBD09A', 98) +
      line(road, '#F6E3B6', 44, 0.6) +
      edges.join(''),
  }
}

function stronghold(broken: boolean): Drawing {
  const stone = broken ? '#A396B4' : '#D8CCE8'
  const keep = broken ? 'M-44 0V-128L-24-140L-12-116L8-124L20-96L44-106V0Z' : box(-44, -140, 88, 140, 4)
  // Both outlines keep the same foot from -92 to 92; only the upper edge crumbles.
  const wall = broken
    ? 'M-92 0V-76H-70V-62H-52L-36-46L-10-58L22-40L50-52L66-28L92-36V0Q0 14-92 0Z'
    : 'M-92 0V-78H-68V-64H-50V-78H-26V-64H26V-78H50V-64H68V-78H92V0Q0 14-92 0Z'
  const top = broken
    ? line('M-8-112L4-92L-6-78', '#4D4458', 4)
    : line('M0-186V-216', '#6B4A32', 5) +
      solid('M2-218L40-208L2-196Z', '#FFC63F', 5) +
      solid('M-58-136L0-190L58-136Q0-126-58-136Z', '#E9584F', 7) +
      solid(box(-10, -118, 20, 32, 10), '#FFE27A', 5)
  const rubble = broken
    ? solid(box(62, -8, 26, 18, 5) + box(40, 2, 20, 14, 4) + box(-84, -2, 22, 15, 4), stone, 5)
    : ''
  // Painted from back to front: the wall has to come after the keep and its roof to hide their
  // feet.
  const markup =
    at(0, 6, shadow(240, 56)) +
    solid(keep, stone, 7) +
    top +
    solid(wall, stone, 7) +
    line('M-78-22H-54M-66-42H-44M46-18H72', '#6F5F92', 4, 0.45) +
    solid('M-20 7V-20A20 20 0 0 1 20-20V7Z', broken ? '#3D2A68' : '#B9824A', 5) +
    (broken ? '' : flat(box(-1.5, -38, 3, 45), '#6B4A32')) +
    rubble
  return { width: 260, height: 260, markup: at(130, 226, markup) }
}
