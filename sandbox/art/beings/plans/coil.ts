import { face, shine } from '../face'
import type { Genes } from '../genes'
import { coat, ears, emblem } from '../limbs'
import type { Solid } from '../solid'

export function coil(body: Solid, genes: Genes) {
  const sway = body.swing * 3
  const lower = body.ball([sway, 15, 0], [45, 15, 38], genes.main)
  const upper = body.ball([-sway, 35, -3], [33, 14, 28], genes.main, { bias: 9 })
  for (const ring of [lower, upper]) {
    for (let i = -2; i < 3; i++) body.mark(ring, i * 24, -8, 8, 34, genes.belly, { corners: 16 })
    coat(body, ring, genes)
  }
  body.tube({ colour: genes.main, bias: -4 }, [28, 14, -22, 10], [50, 20, -30, 7], [60 - sway, 38, -28, 3])
  emblem(body, [60 - sway, 38, -28], 10, genes.element, -3)
  body.tube({ colour: genes.main, bias: 12 }, [0, 40, -4, 19], [sway, 62, 2, 16], [0, 80, 8, 15])
  const head = body.ball([0, 92, 12], [35, 28, 32], genes.main, { bias: 22 })
  if (genes.mask) body.mark(head, 0, -46, 56, 36, genes.belly)
  shine(head)
  face(body, head, genes)
  ears(body, [0, 92, 12], [35, 28, 32], genes, [5, 4, 2, 5, 4, 5][genes.ear])
  for (const [y, z] of [
    [118, -4],
    [104, -19],
    [86, -24],
  ] as const)
    body.tube({ colour: genes.accent, bias: 6 }, [0, y, z + 4, 6], [0, y + 8, z - 9, 1.4])
}
