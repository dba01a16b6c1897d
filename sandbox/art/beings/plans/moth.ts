import { face, shine } from '../face'
import type { Genes } from '../genes'
import { emblem } from '../limbs'
import { pair } from '../pair'
import type { Solid } from '../solid'

export function moth(body: Solid, genes: Genes) {
  body.rise = 12 + body.lift * 5
  const beat = 0.15 + body.swing * (body.swing > 0 ? 0.4 : 0.55)
  const back = body.view === 'side' ? -46 : -26
  pair((side) => {
    body.plate(
      [side * 10, 58, -12],
      [side * 55, 10 + 30 * beat, back - 8 * Math.abs(beat)],
      [0, 56, -14],
      'M0 0C0.1 0.7 0.5 1.1 0.95 1C1.2 0.9 1.1 0.5 0.95 0.3C0.8 0.05 0.4 -0.15 0 0Z',
      genes.second,
      { thick: 4, bias: -6 },
    )
    body.plate(
      [side * 16, 64, -11],
      [side * 33, 6 + 18 * beat, back * 0.6 - 4 * Math.abs(beat)],
      [0, 34, -8],
      'M0.5 0.3C0.5 0.7 0.8 0.9 1.1 0.8C1.4 0.7 1.4 0.4 1.1 0.2C0.8 0 0.5 0.1 0.5 0.3Z',
      genes.accent,
      { thick: 0, line: 0, bias: body.fromBehind ? -2 : -4 },
    )
    body.plate(
      [side * 10, 50, -12],
      [side * 38, -12 + 14 * beat, back * 0.8],
      [0, -40, -10],
      'M0 -0.2C0.4 -0.5 0.9 -0.4 1 0C1.1 0.5 0.8 0.9 0.5 0.9C0.2 0.8 0 0.3 0 -0.2Z',
      genes.accent,
      { thick: 4, bias: -8 },
    )
  })
  const trunk = body.ball([0, 38, -4], [20, 26, 19], genes.main)
  for (const up of [-48, -22, 6]) {
    const ring = Array.from({ length: 49 }, (_, i) => [i * 15 - 180, up] as const)
    body.stroke(trunk, ring, genes.second, 5, 0.12)
  }
  body.ball([0, 60, 0], [27, 13, 23], genes.belly, { bias: 5 })
  const head = body.ball([0, 84, 6], [33, 28, 29], genes.main, { bias: 12 })
  shine(head)
  face(body, head, genes, { height: 19, width: 14 })
  pair((side) => {
    body.tube(genes.accent, [side * 10, 108, 10, 3], [side * 20, 124, 12, 4.5], [side * 34, 132, 10, 2])
    body.tube(genes.socks, [side * 12, 28, 12, 3.4], [side * 14, 16, 16 + body.swing * 3, 3.4])
  })
  if (genes.crest > 2) emblem(body, [0, 108, 8], 9, genes.element)
}
