import { INK } from '../../colours'
import { face, shine } from '../face'
import type { Genes } from '../genes'
import { coat, emblem, leg, tail } from '../limbs'
import { pair } from '../pair'
import type { Solid } from '../solid'

export function stag(body: Solid, genes: Genes) {
  body.rise = body.lift * 3
  const trunk = body.ball([0, 54, -12], [20, 18, 29], genes.main)
  coat(body, trunk, genes)
  body.mark(trunk, 0, -60, 70, 36, genes.belly)
  pair((side) => {
    leg(body, side * 10, 6, 46, 5.6, genes.main, 1, genes.socks)
    leg(body, side * 10, -30, 46, 5.6, genes.main, -1, genes.socks)
  })
  tail(body, [0, 60, -38], genes, 0.6, genes.tail === 0 ? 0 : 2)
  body.tube({ colour: genes.main, bias: 2 }, [0, 60, 6, 14], [0, 80, 14, 12])
  body.ball([0, 66, 10], [16, 12, 14], genes.belly, { bias: 4 })
  const head = body.ball([0, 94, 18], [30, 25, 27], genes.main, { bias: 12 })
  body.mark(head, 0, -46, 40, 30, genes.belly)
  shine(head)
  face(body, head, genes, { right: 30, up: -2 })
  body.mark(head, 0, -17, 5, 3.4, INK, { flat: true, corners: 12 })
  pair((side) => {
    body.tube(
      genes.main,
      [side * 24, 104, 12, 6],
      [side * 42, 108 - body.lift * 2, 8, 7],
      [side * 50, 102 - body.lift * 2, 8, 2],
    )
    body.tube(genes.horn, [side * 10, 114, 12, 4.4], [side * 20, 130, 8, 4], [side * 17, 148, 6, 2.4])
    body.tube({ colour: genes.horn, bias: 1 }, [side * 18, 128, 8, 3.6], [side * 32, 138, 10, 2.2])
    if (genes.element === 2) body.ball([side * 33, 141, 10], [6, 4, 5], '#7FCB55', { bias: 2 })
  })
  if (genes.crest > 1) emblem(body, [0, 114, 20], 8, genes.element, 4)
}
