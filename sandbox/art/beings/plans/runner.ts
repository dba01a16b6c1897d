import { INK } from '../../colours'
import { face, shine } from '../face'
import type { Genes } from '../genes'
import { coat, crest, ears, leg, tail } from '../limbs'
import { pair } from '../pair'
import type { Solid } from '../solid'

export function runner(body: Solid, genes: Genes) {
  body.rise = body.lift * 2
  const trunk = body.ball([0, 38, -12], [21, 19, 29], genes.main)
  coat(body, trunk, genes)
  body.mark(trunk, 0, -40, 60, 40, genes.belly)
  pair((side) => {
    leg(body, side * 12, 6, 26, 7.5, genes.main, 1, genes.socks)
    leg(body, side * 12, -28, 26, 7.5, genes.main, -1, genes.socks)
  })
  tail(body, [0, 44, -36], genes, 1)
  const head = body.ball([0, 78, 14], [36, 30, 31], genes.main, { bias: 14 })
  coat(body, head, genes, 0.7)
  if (genes.mask) body.mark(head, 0, -46, 60, 36, genes.belly)
  shine(head)
  face(body, head, genes)
  body.mark(head, 0, -14, 3.6, 2.6, INK, { flat: true, corners: 12 })
  ears(body, [0, 78, 14], [36, 30, 31], genes, [0, 0, 2, 3, 0, 1][genes.ear])
  crest(body, [0, 78, 14], [36, 30, 31], genes)
  body.ball([0, 55, 8], [22, 10, 18], genes.belly, { bias: 3 })
}
