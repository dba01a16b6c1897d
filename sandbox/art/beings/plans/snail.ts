import { mix } from '../../colours'
import { face, shine } from '../face'
import type { Genes } from '../genes'
import { emblem } from '../limbs'
import { pair } from '../pair'
import type { Solid } from '../solid'
import { RAD } from '../space'

export function snail(body: Solid, genes: Genes) {
  const stretch = body.lift * 3
  body.ball([0, 13, 0], [25, 13, 54 + stretch], genes.belly)
  body.tube({ colour: genes.main, bias: 2 }, [0, 16, 26, 17], [0, 38, 36, 15], [0, 50, 34, 15])
  const shell = body.ball([0, 56, -20], [28, 38, 38], genes.second, { bias: 6 })
  pair((side) => {
    const spiral = Array.from({ length: 55 }, (_, i) => {
      const fromMiddle = (68 - i * 1.175) * RAD
      const around = i * 0.2375 + 2.6
      const up = Math.sin(fromMiddle) * Math.sin(around)
      const forward = Math.sin(fromMiddle) * Math.cos(around)
      return [Math.atan2(side * Math.cos(fromMiddle), forward) / RAD, Math.asin(up) / RAD] as const
    })
    body.stroke(shell, spiral, genes.accent, 6.4, 0.3)
    body.stroke(shell, spiral, mix(genes.accent, '#FFFFFF', 0.5), 2, 0.3)
  })
  shine(shell, 0.7)
  if (genes.crest > 2) emblem(body, [0, 92, -22], 13, genes.element, 8)
  const head = body.ball([0, 62 + stretch, 34], [30, 26, 27], genes.main, { bias: 12 })
  body.mark(head, 0, -48, 50, 32, genes.belly)
  shine(head)
  face(body, head, genes)
  pair((side) => {
    body.tube(genes.main, [side * 11, 84, 34, 4], [side * 19, 104 + stretch, 38, 3.4])
    body.ball([side * 19, 107 + stretch, 38], [7, 7, 7], genes.accent, { bias: 1 })
  })
}
