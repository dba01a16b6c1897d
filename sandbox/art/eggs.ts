import { circle, flat, glint, solid } from './svg'

// An egg in a picture of 200 x 200, with spots of a colour.

export const CREAM = '#FFEBC8'
/** Red, blue and yellow; their spots are darker by this share. */
export const TWISTED_EGGS = ['#FF7A68', '#6FBBFF', '#FFD84F'] as const
export const SPOT_SHADE = 0.22

export const shell = (outline: string, colour = CREAM) => solid(outline, colour, 8)

export const lowerSpots = (colour: string) =>
  flat(circle(76, 140, 15) + circle(124, 152, 11) + circle(104, 118, 7), colour)

export const upperSpots = (colour: string) =>
  flat(circle(80, 62, 12) + circle(128, 66, 16), colour) + glint('M58 62Q68 38 84 30', 7)

export const wholeEgg = (colour: string, ground = CREAM) =>
  shell('M100 12Q160 14 180 98Q184 186 100 188Q16 186 20 98Q40 14 100 12Z', ground) +
  lowerSpots(colour) +
  upperSpots(colour)
