import { face, shine } from '../face'
import type { Genes } from '../genes'
import { coat, emblem } from '../limbs'
import { pair } from '../pair'
import type { Solid } from '../solid'

export function crab(body: Solid, genes: Genes) {
  pair((side) => {
    for (const [z, phase] of [
      [10, 1],
      [-8, -1],
      [-24, 1],
    ] as const) {
      const step = body.swing * side * phase
      const raised = Math.max(0, step) * 5
      body.tube(
        genes.second,
        [side * 34, 28, z, 6],
        [side * 56, 26 + raised, z, 5.4],
        [side * 62, 4 + raised, z + step * 5, 2.6],
      )
    }
    const wave = body.swing * side * 5
    body.tube({ colour: genes.second, bias: 2 }, [side * 38, 40, 16, 7], [side * 58, 50 + wave, 24, 7])
    body.ball([side * 62, 66 + wave, 26], [15, 19, 12], genes.main, { turn: [0, 0, -side * 14], bias: 4 })
    body.tube({ colour: genes.main, bias: 5 }, [side * 52, 66 + wave, 28, 6.5], [side * 48, 84 + wave, 28, 2])
  })
  const trunk = body.ball([0, 42 + body.lift * 2, -2], [47, 29, 34], genes.main, { bias: 4 })
  coat(body, trunk, genes, 1, 2)
  body.mark(trunk, 0, -54, 72, 34, genes.belly)
  shine(trunk, 0.7)
  face(body, trunk, genes, { right: 24, up: 2, height: 16, width: 8 })
  for (const [x, height] of [
    [-22, 13],
    [22, 13],
    [0, 18],
  ] as const)
    body.tube(genes.accent, [x, 62, -12, 7], [x * 1.3, 64 + height, -18, 1.6])
  if (genes.crest > 1) emblem(body, [0, 68, 4], 11, genes.element, 4)
}
