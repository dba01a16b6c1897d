import { mix } from '../colours'
import { type Genes, genesOf } from './genes'
import { beetle } from './plans/beetle'
import { bird } from './plans/bird'
import { boulder } from './plans/boulder'
import { bulb } from './plans/bulb'
import { coil } from './plans/coil'
import { crab } from './plans/crab'
import { cub } from './plans/cub'
import { finned } from './plans/finned'
import { hopper } from './plans/hopper'
import { jelly } from './plans/jelly'
import { moth } from './plans/moth'
import { runner } from './plans/runner'
import { shellback } from './plans/shellback'
import { snail } from './plans/snail'
import { stag } from './plans/stag'
import { toadstool } from './plans/toadstool'
import { Solid, type View } from './solid'

/** A body plan, and the size at which it fills the picture. The seed's place in this list never changes. */
const PLANS: readonly (readonly [plan: (body: Solid, genes: Genes) => void, size: number])[] = [
  [runner, 1.08],
  [cub, 1.16],
  [bird, 1.28],
  [coil, 1.17],
  [jelly, 1.06],
  [shellback, 1.27],
  [beetle, 1.33],
  [bulb, 1.3],
  [finned, 1.1],
  [moth, 0.98],
  [boulder, 1.22],
  [hopper, 1.12],
  [snail, 1.32],
  [stag, 1.09],
  [toadstool, 1.23],
  [crab, 1.19],
]

/** The element that a creature is born with: fire, water, leaf, spark, stone, wind, light, night. */
export const elementOf = (seed: number) => genesOf(seed).element

/**
 * Draws a creature as markup in a 200 x 200 picture that stands on (100, 172).
 * Steps 0 to 3: stand, left, stand, right. The stages 0, 1 and 2 are the small, middle and full-grown form.
 */
export function creature(seed: number, view: View = 'front', step = 0, stage?: number): string {
  const [plan, size] = PLANS[seed % PLANS.length]!
  const genes = genesOf(seed)
  if (stage) {
    genes.crest = stage > 1 ? 3 : 2
    genes.coat ||= 1
    genes.main = mix(genes.main, genes.second, stage * 0.14)
  }
  const growth = stage === undefined ? 1 : [0.78, 0.9, 1][stage]!
  const body = new Solid(view, step, size * growth)
  plan(body, genes)
  return body.draw()
}
