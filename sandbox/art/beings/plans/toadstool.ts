import { mix } from '../../colours'
import { face, shine } from '../face'
import type { Genes } from '../genes'
import { emblem, foot } from '../limbs'
import { pair } from '../pair'
import type { Solid } from '../solid'

export function toadstool(body: Solid, genes: Genes) {
  body.rise = body.lift * 3
  pair((side) => {
    foot(body, side, 13, 4, [11, 8, 13], genes.socks)
    body.tube(genes.belly, [side * 25, 40, 4, 6], [side * 38, 30, 8 - body.swing * side * 8, 6.5])
  })
  const trunk = body.ball([0, 40, 0], [31, 33, 28], genes.belly)
  shine(trunk, 0.4)
  face(body, trunk, genes, { up: 0, right: 28 })
  body.ball([0, 70, 0], [46, 9, 44], mix(genes.belly, genes.main, 0.35), { bias: 8 })
  const cap = body.ball([0, 84, 0], [53, 31, 51], genes.main, { bias: 30 })
  for (let i = 0; i < 8; i++) body.mark(cap, i * 45 + 22, 14, 8, 24, genes.accent, { corners: 18 })
  body.mark(cap, 0, 89, 22, 22, genes.accent)
  shine(cap, 0.7)
  if (genes.crest > 2) emblem(body, [0, 112, 0], 13, genes.element, 34)
}
