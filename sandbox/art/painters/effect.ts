import { EFFECTS } from '../effects'
import { colourOf } from '../icons'
import type { Drawing, Painter } from '../painter'
import { frameList, GROUND } from '../sheet'

export const path: Painter['path'] = /^effect\/([a-z]+)(?:-(\d+))?$/
export const samples = Object.keys(EFFECTS).map((name, i) => `effect/${name}-${i}`)

export const paint: Painter['paint'] = ([, name, colour]) => effect(name!, Number(colour ?? 2))

export function effect(name: string, colour: number, count = 8): Drawing {
  const { size, stands, once, draw } = EFFECTS[name] ?? EFFECTS.burst!
  // one that plays once ends on its last moment, a loop just before it begins again
  const last = once ? count - 1 : count
  const frames = Array.from({ length: count }, (_, i) => draw(i / last, colourOf(colour)))
  return frameList(name, size, frames, stands ? { anchor: GROUND } : {})
}
