import { face, shine } from '../face'
import type { Genes } from '../genes'
import { coat, crest, ears } from '../limbs'
import { pair } from '../pair'
import type { Solid } from '../solid'

export function finned(body: Solid, genes: Genes) {
  body.rise = 14 + body.lift * 4
  const wave = body.swing * 8
  body.tube({ colour: genes.main, bias: -3 }, [0, 48, -22, 18], [wave * 0.5, 50, -44, 11], [wave, 56, -60, 5])
  for (const k of [1, -1])
    body.ball([wave * 1.2, 57 + k * 15, -72], [5, 21, 11], genes.accent, { turn: [-k * 34, 0, 0], bias: -2 })
  pair((side) =>
    body.tube(
      genes.accent,
      [side * 28, 40, 8, 7],
      [side * 46, 32 + wave * side * 0.6, 2, 9],
      [side * 58, 22 + wave * side, -6, 3],
    ),
  )
  body.ball([0, 88, -14], [5, 20, 15], genes.accent, { turn: [-34, 0, 0], bias: -6 })
  body.ball([0, 80, -30], [4.5, 14, 11], genes.accent, { turn: [-48, 0, 0], bias: -7 })
  const head = body.ball([0, 56, 0], [39, 34, 38], genes.main)
  coat(body, head, genes)
  body.mark(head, 0, -48, 62, 36, genes.belly)
  shine(head, 0.7)
  face(body, head, genes, { right: 34, up: 0, mouthWidth: 9 })
  ears(body, [0, 56, 0], [38, 33, 36], genes, 4)
  crest(body, [0, 56, 0], [38, 33, 36], genes, genes.crest === 3 ? 3 : 0)
}
