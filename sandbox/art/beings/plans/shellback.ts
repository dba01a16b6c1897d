import { face, shine } from '../face'
import type { Genes } from '../genes'
import { crest, emblem } from '../limbs'
import { pair } from '../pair'
import type { Solid } from '../solid'

export function shellback(body: Solid, genes: Genes) {
  const shell = body.ball([0, 44, -14], [42, 33, 44], genes.second, { bias: 4 })
  body.mark(shell, 180, 88, 24, 24, genes.accent, { corners: 6 })
  for (let i = 0; i < 6; i++) body.mark(shell, i * 60 + 30, 38, 17, 17, genes.accent, { corners: 6 })
  for (let i = 0; i < 9; i++) body.mark(shell, i * 40, 4, 9, 8, genes.accent, { corners: 5 })
  shine(shell, 0.6)
  body.ball([0, 27, -14], [44, 12, 46], genes.belly, { bias: -2 })
  pair((side) => {
    const step = body.swing * side
    const [front, back] = [9 + Math.max(0, step) * 4, 9 + Math.max(0, -step) * 4]
    body.tube(genes.main, [side * 27, 22, 12, 11], [side * 32, front, 20 + step * 7, 11])
    const behind = { colour: genes.main, bias: -2 }
    body.tube(behind, [side * 27, 22, -38, 10], [side * 32, back, -44 - step * 7, 10])
  })
  body.tube(genes.main, [0, 24, -54, 7], [0, 18, -70, 2])
  if (genes.crest > 2 && genes.element !== 2) emblem(body, [0, 74, -16], 15, genes.element, 8)
  const head = body.ball([0, 60 + body.lift * 2, 34], [31, 27, 28], genes.main, { bias: 12 })
  if (genes.mask) body.mark(head, 0, -46, 56, 34, genes.belly)
  shine(head)
  face(body, head, genes)
  const emblemOnShell = genes.crest === 3
  const onHead = emblemOnShell ? (genes.element === 2 ? 4 : 0) : genes.crest
  crest(body, [0, 60, 34], [31, 27, 28], genes, onHead)
}
