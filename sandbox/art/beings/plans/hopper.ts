import { face, shine } from '../face'
import type { Genes } from '../genes'
import { coat, crest, ears, tail } from '../limbs'
import { pair } from '../pair'
import type { Solid } from '../solid'

export function hopper(body: Solid, genes: Genes) {
  body.rise = body.lift * 7
  const trunk = body.ball([0, 36, -4], [27, 28, 25], genes.main)
  coat(body, trunk, genes)
  body.mark(trunk, 0, -8, 44, 52, genes.belly)
  pair((side) => {
    body.ball([side * 20, 22, -8], [13, 18, 19], genes.main, { bias: 1 })
    body.ball([side * 19, 6 - body.lift * 2, 10 - body.lift * 6], [9.5, 6.5, 21], genes.socks, {
      turn: [body.lift * 24, 0, 0],
      bias: 2,
    })
    body.tube({ colour: genes.main, bias: 3 }, [side * 17, 46, 14, 6], [side * 15, 34, 25 + body.lift * 3, 6])
  })
  tail(body, [0, 22, -28], genes, 0.8, genes.tail === 1 ? 1 : 2)
  const head = body.ball([0, 77, 6], [34, 27, 29], genes.main, { bias: 10 })
  if (genes.mask) body.mark(head, 0, -48, 56, 36, genes.belly)
  shine(head)
  face(body, head, genes)
  body.mark(head, 0, -14, 3.6, 2.6, '#E0568A', { flat: true, corners: 12 })
  ears(body, [0, 77, 6], [30, 27, 29], genes, genes.ear === 2 ? 2 : 3)
  if (genes.crest === 1 || genes.crest === 3) crest(body, [0, 77, 6], [34, 27, 29], genes)
}
