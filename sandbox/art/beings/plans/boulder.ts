import { INK, mix } from '../../colours'
import { face, shine } from '../face'
import type { Genes } from '../genes'
import { emblem, foot } from '../limbs'
import { pair } from '../pair'
import type { Solid } from '../solid'

export function boulder(body: Solid, genes: Genes) {
  body.rise = body.lift * 2
  pair((side) => {
    foot(body, side, 19, 2, [15, 11, 16], genes.second)
    const step = body.swing * side
    const fist = { turn: [0, 0, side * 12] } as const
    body.ball([side * 58, 40 + step * 5, 8 - step * 10], [17, 18, 17], genes.second, fist)
    body.ball([side * 43, 74, -2], [14, 12, 14], genes.second, { bias: -1 })
  })
  const trunk = body.ball([0, 54, 0], [41, 40, 34], genes.main)
  body.mark(trunk, 0, -42, 44, 26, genes.belly, { corners: 9 })
  for (const [right, up, r] of [
    [150, 20, 16],
    [-140, 36, 13],
    [175, -16, 14],
    [80, 46, 11],
    [-84, 20, 12],
  ] as const)
    body.mark(trunk, right, up, r, r * 0.8, genes.second, { corners: 6 })
  const crack = [44, 34, 42, 36].map((right, i) => [right, 50 - i * 9.5] as const)
  body.stroke(trunk, crack, mix(genes.main, INK, 0.6), 2.4)
  shine(trunk)
  face(body, trunk, genes, { up: 10, right: 24 })
  for (const [x, z, height, r] of [
    [-20, -16, 24, 9],
    [18, -18, 20, 8],
    [0, -20, 34, 11],
  ] as const)
    body.tube({ colour: genes.accent, bias: -2 }, [x, 84, z, r], [x * 1.5, 84 + height, z - 9, 1.6])
  emblem(body, [0, 92, 6], 9, genes.element)
}
