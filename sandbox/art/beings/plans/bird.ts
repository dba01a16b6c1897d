import { face, shine } from '../face'
import type { Genes } from '../genes'
import { coat, emblem } from '../limbs'
import { pair } from '../pair'
import type { Solid } from '../solid'

export function bird(body: Solid, genes: Genes) {
  body.rise = body.lift * 3
  const trunk = body.ball([0, 58, 0], [39, 41, 37], genes.main)
  coat(body, trunk, genes)
  body.mark(trunk, 0, -34, 46, 40, genes.belly)
  shine(trunk)
  face(body, trunk, genes, { beak: true, right: 27, up: 14, width: 8.5, height: 12 })
  body.tube({ colour: '#FFB02E', bias: 20 }, [0, 62, 35, 7], [0, 58, 49, 1.6])
  pair((side) => {
    body.ball([side * 38, 52 + body.lift * 6, -4], [7, 25, 19], genes.second, {
      turn: [18, 0, side * (16 + body.lift * 24)],
      bias: 2,
    })
    const step = body.swing * side
    const ground = 4 + Math.max(0, step) * 4
    body.tube('#F08A2C', [side * 13, 22, 2, 3.4], [side * 13, ground + 1, 4 + step * 7, 3.4])
    body.ball([side * 13, ground, 9 + step * 7], [8, 4, 10], '#FFA53A')
  })
  for (const aside of [-1, 1, 0])
    body.tube(
      aside ? genes.second : genes.accent,
      [aside * 5, 40, -32, 6],
      [aside * 15, aside ? 52 : 58, -56, 6.5],
    )
  if (genes.crest === 3) emblem(body, [0, 96, 0], 12, genes.element)
  else
    for (const [x, height] of [
      [-1, 15],
      [1, 14],
      [0, 23],
    ] as const)
      body.tube(x ? genes.second : genes.accent, [x * 4, 95, 0, 4.5], [x * 12, 99 + height, -7, 3.4])
}
