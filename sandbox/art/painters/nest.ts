/*
 * Turns a nest path into a picture: a wide landscape with a dark opening under a sky chosen by
 * grade, a tall cavern, or, for the remaining name, a nest by itself. The builders join their
 * shapes from back to front, since later SVG markup covers earlier. Things of the world are set
 * down in groups through one helper, so a later group lies over the one before.
 */
import { Dice } from '../dice'
import type { Painter } from '../painter'
import { at, box, flat, glow, oval, shaded } from '../svg'
import { thing } from '../world/things'

// A nest on the map, its mouth in the light of each grade, and the hollow inside.

export const path: Painter['path'] = /^nest\/(plain|hollow|mouth)(?:-(\d+))?$/
export const samples = ['nest/plain', 'nest/hollow', 'nest/mouth-2']

const SKIES = [
  ['#57ADF3', '#D3F3E6'],
  ['#8F3A5C', '#FFB27A'],
  ['#17133F', '#9A5FC4'],
] as const

type Strewn = readonly [name: Parameters<typeof thing>[0], x: number, y: number, scale: number]

/**
 * The dice start from the same seed at each call, so a list comes out alike every time. Its things
 * share those dice in order: whatever one rolls shifts the rolls of the next, so reordering a list
 * can alter shapes as well as overlap.
 */
function strewn(...things: Strewn[]): string {
  const dice = new Dice(5)
  return things.map(([name, x, y, scale]) => at(x, y, thing(name).draw(dice), scale)).join('')
}

const mouth = (sky: readonly string[]) => ({
  width: 912,
  height: 420,
  markup:
    shaded(box(0, 0, 912, 340), sky) +
    shaded('M0 300Q160 220 340 280T912 250V420H0Z', ['#7FB69A', '#4F9A6C']) +
    shaded('M380 360Q400 50 640 44T900 360Z', ['#A592B8', '#5B4880'], 6) +
    shaded('M490 360Q500 130 640 126T790 360Z', ['#17133F', '#3D2A68']) +
    shaded('M0 350Q450 320 912 350V420H0Z', ['#8ED07F', '#4F9A6C']) +
    glow(640, 290, 170, ['#FFE27A/0.8', '#FFE27A/0']) +
    strewn(['nest', 640, 368, 2.1], ['glowcap', 440, 380, 1.3], ['crystal', 840, 385, 1.3]) +
    strewn(['bush', 250, 385, 1.4], ['flowers', 140, 392, 1.6], ['grass', 50, 400, 1.6]),
})

const hollow = () => ({
  width: 900,
  height: 1200,
  markup:
    shaded(box(0, 0, 900, 1200), ['#2B1B45', '#4A3A78', '#3F6670', '#2E5B5C']) +
    glow(450, 700, 560, ['#FFE9A8/0.5', '#FFE9A8/0.15', '#FFE9A8/0']) +
    flat(
      'M0 0H900V90L850 220L800 80L700 150L640 60L470 130L400 50L270 140L190 70L90 240L0 110Z',
      '#17133F',
      0.7,
    ) +
    flat(oval(250, 900, 150, 30) + oval(640, 520, 130, 26) + oval(520, 1090, 170, 30), '#17133F', 0.15) +
    strewn(
      ['crystal', 330, 240, 1.1],
      ['glowcap', 150, 250, 1.2],
      ['nest', 470, 240, 1.1],
      ['rock', 760, 250, 1.1],
    ) +
    strewn(['glowcap', 860, 760, 1.4], ['crystal', 40, 700, 1.4], ['glowcap', 640, 1150, 1.6]) +
    strewn(['crystal', 790, 1160, 1.8], ['rock', 90, 1190, 1.8]),
})

export const paint: Painter['paint'] = ([, name, grade]) => {
  if (name === 'hollow') return hollow()
  // Grades count from 1, so 'nest/mouth-2' takes index 1. Without a grade the index is NaN, which,
  // like a grade of 0 or 4, finds no entry and falls back to the first sky.
  if (name === 'mouth') return mouth(SKIES[Number(grade) - 1] ?? SKIES[0])
  return { width: 264, height: 264, markup: strewn(['nest', 132, 214, 2.1]) }
}
