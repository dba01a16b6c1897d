import { mix } from '../../colours'
import { face, shine } from '../face'
import type { Genes } from '../genes'
import { emblem } from '../limbs'
import { pair } from '../pair'
import type { Solid } from '../solid'
import { direction } from '../space'

export function bulb(body: Solid, genes: Genes) {
  body.rise = body.lift * 3
  pair((side) => {
    const step = body.swing * side
    const raised = Math.max(0, step) * 3
    body.tube(
      { colour: genes.belly, bias: -8 },
      [side * 15, 16, 0, 9],
      [side * 18, 7 + raised, 3 + step * 6, 6.5],
      [side * 25, 2.5 + raised, 8 + step * 7, 2],
    )
    body.ball([side * 46, 42 + body.lift * 4, 9], [19, 5, 9], '#7FCB55', {
      turn: [0, -side * 34, side * (22 + body.swing * 12)],
      bias: 3,
    })
  })
  body.tube(genes.belly, [0, 18, -12, 9], [0, 4, -22, 1.8])
  const trunk = body.ball([0, 44, 0], [44, 33, 41], genes.main)
  const rib = mix(genes.main, genes.second, 0.75)
  for (let i = 0; i < 10; i++) {
    const down = [88, 70, 54, 42, i % 2 ? 34 : 24].map((up) => [i * 36 + 18, up] as const)
    body.stroke(trunk, down, rib, 3)
  }
  body.mark(trunk, 0, -60, 62, 34, genes.belly)
  shine(trunk)
  face(body, trunk, genes, { up: -4 })
  body.tube({ colour: genes.main, bias: -60 }, [0, 64, 0, 22], [0, 86, 0, 8])
  const leaves = genes.crest > 2 ? 4 : 5
  for (let i = 0; i < leaves; i++) {
    const [x, , z] = direction((i / leaves) * 360 + 30, 0)
    body.tube(
      { colour: i % 2 ? '#6CC24A' : '#8AD658', bias: 5 },
      [x * 4, 82, z * 4, 4.5],
      [x * 13, 104, z * 13, 8.5],
      [x * 33, 112 - body.lift * 3, z * 33, 2],
    )
  }
  if (genes.crest > 2) emblem(body, [0, 96, 0], 13, genes.element, 12)
  else body.tube({ colour: genes.accent, bias: 8 }, [0, 88, 0, 7], [0, 110, 0, 9], [2, 126, 0, 2])
}
