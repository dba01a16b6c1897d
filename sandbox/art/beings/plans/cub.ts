import { INK } from '../../colours'
import { face, shine } from '../face'
import type { Genes } from '../genes'
import { coat, crest, ears, foot, tail } from '../limbs'
import { pair } from '../pair'
import type { Solid } from '../solid'

export function cub(body: Solid, genes: Genes) {
  body.rise = body.lift * 2
  const trunk = body.ball([0, 40, -2], [34, 35, 29], genes.main)
  coat(body, trunk, genes)
  body.mark(trunk, 0, -12, 42, 46, genes.belly)
  pair((side) => {
    foot(body, side, 18, 8, [13, 9, 16], genes.socks)
    body.tube(
      { colour: genes.main, bias: 3 },
      [side * 29, 54, 2, 9],
      [side * 40, 36, 8 - body.swing * side * 9, 9.5],
    )
  })
  tail(body, [0, 26, -28], genes, 0.85, [2, 2, 1, 0][genes.tail % 4])
  const head = body.ball([0, 92, 4], [37, 30, 31], genes.main, { bias: 8 })
  coat(body, head, genes, 0.6)
  shine(head)
  body.mark(head, 0, -22, 21, 15, genes.belly)
  face(body, head, genes, { right: 29, up: -2 })
  body.mark(head, 0, -12, 5, 3.6, INK, { flat: true, corners: 12 })
  ears(body, [0, 92, 4], [37, 30, 31], genes, 1)
  crest(body, [0, 92, 4], [37, 30, 31], genes)
}
