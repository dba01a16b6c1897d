/*
 * Draws one island with the plants of its flora, or a full-screen sea with an island of each
 * flora. Both go through `islet`, which works around (0, 0) and is placed and scaled by its
 * caller. The dice are seeded from the whole path, so a name keeps its picture.
 */
import { Dice } from '../dice'
import { seedOf } from '../names'
import type { Painter } from '../painter'
import { cloud, sun } from '../scenery'
import { at, box, flat, line, oval, shaded } from '../svg'
import { FLORA, type Flora } from '../world/atoll'
import { thing } from '../world/things'

// An island on clear ground, named by what grows on it; and the open sea with some of them.

export const path: Painter['path'] = /^(?:island\/island|home\/tormeli\/([^/]+))$/
export const samples = ['island/island', 'home/tormeli/palm', 'home/tormeli/frost']

const TURF: Record<Flora, [light: string, dark: string]> = {
  palm: ['#A5DE7C', '#5FAE5B'],
  blossom: ['#D5F0A0', '#7DC470'],
  amber: ['#F2CB72', '#C98A3E'],
  frost: ['#FFFFFF', '#BFD5EE'],
  crystal: ['#A99BDB', '#5D4BA6'],
}
const FLORAS = Object.keys(FLORA) as Flora[]
const TREES = [
  [6, -26, 1],
  [-84, -6, 0.74],
  [92, -2, 0.8],
] as const

/** Its middle is at (0, 0). */
function islet(flora: Flora, dice: Dice): string {
  // The three spots for trees go round the list, so with two kinds the third spot repeats the
  // first. `low` has to hold at least two things.
  const [trees, low] = FLORA[flora]
  return (
    flat(oval(0, 26, 232, 74), '#D9F6FF', 0.55) +
    line(oval(0, 26, 214, 64), '#FFFFFF', 5, 0.8) +
    shaded('M-196 22Q-190-30-90-40T100-38T198 24Q190 72 60 78T-110 72T-196 22Z', ['#FFF3D2', '#E0B87C'], 7) +
    shaded('M-150 8Q-130-56-10-60T152 8Q130 48 10 46T-150 8Z', TURF[flora], 6) +
    TREES.map(([x, y, scale], i) => at(x, y, thing(trees[i % trees.length]!).draw(dice), scale)).join('') +
    at(-30, 34, thing(low[0]!).draw(dice)) +
    at(54, 36, thing(low[1]!).draw(dice), 0.8)
  )
}

/**
 * Wave crests start at y 340, just below the horizon at 320. The islands alternate between x 80
 * and 890 and grow from half size downwards, which makes the lower ones seem nearer; they are
 * wider than the margin, so the picture's edge cuts them.
 */
function openSea(dice: Dice): string {
  const waves = Array.from(
    { length: 70 },
    () => `M${dice.below(960)} ${340 + dice.below(1340)}q14 10 28 0t28 0`,
  )
  return (
    shaded(box(0, 0, 960, 320), ['#57ADF3', '#D3F3F6']) +
    at(700, 150, sun(48)) +
    [150, 520, 860].map((x, i) => at(x, 110 + 60 * i, cloud(['#FFFFFF', '#F4FBFF', '#D8EEF6']))).join('') +
    shaded(box(0, 320, 960, 1360), ['#62D0EA', '#3D9BE0', '#2F74C9']) +
    line(waves.join(''), '#FFFFFF', 4, 0.45) +
    FLORAS.map((flora, i) => at(i % 2 ? 890 : 80, 400 + 290 * i, islet(flora, dice), 0.5 + i / 12)).join('')
  )
}

export const paint: Painter['paint'] = ([whole, name]) => {
  const seed = seedOf(whole)
  if (!name) return { width: 960, height: 1680, markup: openSea(new Dice(seed)) }
  // An unknown name still gets an island: the seed picks a flora, the same one each time.
  const flora = FLORAS.find((one) => one === name) ?? FLORAS[seed % FLORAS.length]!
  return { width: 480, height: 320, markup: at(240, 216, islet(flora, new Dice(seed))) }
}
