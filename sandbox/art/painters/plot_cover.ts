import { mix } from '../colours'
import type { Painter } from '../painter'
import { box, circle, flat, glint, line, oval, shaded, solid } from '../svg'

// A clipped hedge that hides a plot of the secret land.

const HEDGES: Record<string, [leaves: string, blossoms: string]> = {
  garden: ['#4FA85A', '#FFD3E6'],
  autumngarden: ['#D9823A', '#FFE27A'],
  snowgarden: ['#7FB4DC', '#FFFFFF'],
}

export const path: Painter['path'] = /^adventureland\/item\/bg-(\w+)$/
export const samples = Object.keys(HEDGES).map((land) => `adventureland/item/bg-${land}`)

export const paint: Painter['paint'] = ([, land = '']) => {
  const [leaves, blossoms] = HEDGES[land] ?? HEDGES.garden!
  const [dark, light] = [mix(leaves, '#2B1B45', 0.45), mix(leaves, '#FFFFFF', 0.35)]
  const tufts = [
    [24, 42],
    [66, 30],
    [84, 66],
    [20, 84],
    [54, 92],
  ].map(([x, y]) => `M${x} ${y}q5 8 11 0q5 8 11 0`)
  return {
    width: 128,
    height: 128,
    markup:
      solid(box(4, 14, 120, 110, 20), dark) +
      shaded(box(4, 4, 120, 106, 20), [light, leaves, leaves], 4) +
      flat(oval(58, 58, 22, 13) + oval(98, 30, 13, 8) + oval(100, 92, 14, 8), light, 0.45) +
      line(tufts.join(''), dark, 3, 0.5) +
      flat(circle(48, 24, 4) + circle(104, 48, 4.5) + circle(36, 64, 3.5) + circle(90, 88, 3.5), blossoms) +
      glint('M13 30Q14 14 30 13', 4),
  }
}
