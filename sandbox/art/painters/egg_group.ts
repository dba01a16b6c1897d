import { icon } from '../icons'
import type { Painter } from '../painter'
import { inset } from '../svg'

export const path: Painter['path'] = /^attribute\/danzu\/(\d+)$/
export const samples = [1, 2, 3, 4, 5, 6].map((group) => `attribute/danzu/${group}`)

/** By group, the egg whose colour fits its name: field, water, sky, plant, mineral, spirit. */
const EGGS = [1, 5, 4, 3, 2, 6]

export const paint: Painter['paint'] = ([, group]) => ({
  width: 96,
  height: 96,
  markup: inset(0, 0, 96, 96, '0 0 64 64', icon(`egg-${EGGS[Number(group) - 1] ?? group}`)),
})
