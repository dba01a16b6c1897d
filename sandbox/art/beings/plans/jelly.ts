import { face, shine } from '../face'
import type { Genes } from '../genes'
import { coat, ears, emblem } from '../limbs'
import type { Solid } from '../solid'
import { direction, scale } from '../space'

export function jelly(body: Solid, genes: Genes) {
  body.rise = 10 + body.lift * 5
  for (let i = 0; i < 7; i++) {
    const [x, , z] = scale(direction((i / 7) * 360 + 26, 0), 25)
    const w = (i % 2 ? 1 : -1) * (4 + body.swing * 5)
    body.tube(
      i % 2 ? genes.second : genes.accent,
      [x, 58, z, 6.5],
      [x * 1.1 + w, 38, z * 1.1, 5.4],
      [x * 1.05 - w, 20, z * 1.05, 4.4],
      [x * 1.25 + w, 6, z * 1.2, 2.4],
    )
  }
  body.ball([0, 62, 0], [39, 13, 37], genes.belly, { bias: 6 })
  const head = body.ball([0, 80 - body.lift, 0], [43, 36 + body.lift * 2, 41], genes.main, { bias: 12 })
  for (let i = 0; i < 8; i++) body.mark(head, i * 45 + 22, -34, 13, 11, genes.second, { corners: 14 })
  coat(body, head, genes, 1, 2)
  shine(head, 0.8)
  face(body, head, genes, { up: -2 })
  if (genes.crest < 3) {
    body.tube(genes.main, [0, 112, 4, 3], [8, 126, 8, 2.6])
    emblem(body, [8, 126, 8], 9, genes.element, 1)
  } else ears(body, [0, 80, 0], [40, 34, 38], genes, 5)
}
