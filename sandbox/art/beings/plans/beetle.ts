import { INK, mix } from '../../colours'
import { face, shine } from '../face'
import type { Genes } from '../genes'
import { pair } from '../pair'
import type { Solid } from '../solid'

export function beetle(body: Solid, genes: Genes) {
  pair((side) => {
    for (const [z, phase] of [
      [12, 1],
      [-10, -1],
      [-32, 1],
    ] as const) {
      const step = body.swing * side * phase
      const raised = Math.max(0, step) * 4
      body.tube(
        genes.socks,
        [side * 24, 26, z, 5],
        [side * 43, 22 + raised, z + 3 + step * 4, 4.5],
        [side * 47, 4 + raised, z + 6 + step * 7, 3.6],
      )
    }
  })
  const trunk = body.ball([0, 44 + body.lift, -16], [37, 31, 40], genes.main)
  for (const [right, up, r] of [
    [150, 44, 13],
    [-150, 44, 13],
    [128, 8, 11],
    [-128, 8, 11],
    [165, 6, 9],
    [-165, 6, 9],
  ] as const)
    body.mark(trunk, right, up, r, r, genes.accent, { corners: 18 })
  const seam = [-20, 0, 20, 40, 60, 80].map((up) => [180, up] as const)
  body.stroke(trunk, [...seam, [0, 80], [0, 60]], mix(genes.main, INK, 0.7), 3)
  shine(trunk, 0.7)
  const head = body.ball([0, 52 + body.lift, 26], [31, 27, 25], genes.second, { bias: 10 })
  body.mark(head, 0, -20, 48, 44, genes.belly)
  shine(head)
  face(body, head, genes, { right: 30 })
  if (genes.crest % 2)
    body.tube({ colour: genes.horn, bias: 8 }, [0, 74, 36, 8], [0, 96, 46, 6], [0, 112, 40, 2.4])
  else
    pair((side) =>
      body.tube(
        { colour: genes.horn, bias: 4 },
        [side * 12, 72, 34, 6.5],
        [side * 24, 92, 42, 5.5],
        [side * 14, 110, 44, 2],
      ),
    )
  pair((side) => {
    body.tube(genes.second, [side * 18, 72, 22, 2.6], [side * 32, 92, 20, 2.2], [side * 44, 96, 22, 2.2])
    body.ball([side * 45, 97, 22], [5, 5, 5], genes.accent)
  })
}
