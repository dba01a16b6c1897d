/*
 * Derives roof, sign and tree from the seed of the name, so a path keeps its building. Seed 1
 * gives the second roof if there are several, the drop as its sign and a green tree.
 */
import { icon } from '../icons'
import { seedOf } from '../names'
import type { Painter } from '../painter'
import { house, ROOFS, streetLamp, tree } from '../scenery'
import { at, inset } from '../svg'

export const path: Painter['path'] = /^pavilion\/([^/]+)$/
export const samples = ['pavilion/1', 'pavilion/2']

const SIGNS = ['flame', 'drop', 'herb', 'battery', 'ore', 'feather', 'star-2', 'moon-2']

export const paint: Painter['paint'] = ([, name]) => {
  const seed = seedOf(name!)
  const roofs = Object.keys(ROOFS) as (keyof typeof ROOFS)[]
  const badge = inset(-14, -14, 28, 28, '0 0 64 64', icon(SIGNS[seed % SIGNS.length]!))
  const plot =
    at(-116, 4, tree(seed % 2 ? 'green' : 'pink')) +
    house(roofs[seed % roofs.length]!, 190, badge) +
    at(122, 12, streetLamp())
  return { width: 360, height: 280, markup: at(180, 258, plot, 1.08) }
}
