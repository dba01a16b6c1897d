/*
 * Puts eyes, cheeks and a mouth on a ball that may be turned away from the viewer. Places are
 * given in degrees on the head and mostly go through the body's `mark` and `stroke`, while the
 * white highlights are worked out on the picture plane and pushed straight into the ball's `over`
 * list. Callers can shift or resize the features through `Placing`, and a beak leaves out the
 * mouth.
 */
import { INK } from '../colours'
import { pair } from './pair'
import type { Ball, Solid } from './solid'
import { direction, dot } from './space'

interface Look {
  /** 0 round, 1 wide, 2 with lashes. */
  eye: number
  /** 0 cat's mouth, 1 smile, 2 open. */
  mouth: number
  cheek: string
  iris: string
}

/** Where the eyes sit on the head (degrees right and up), how large they are, and the mouth below. */
interface Placing {
  right?: number
  up?: number
  width?: number
  height?: number
  mouthBelow?: number
  mouthWidth?: number
  /** A beak takes the mouth's place. */
  beak?: boolean
}

export function face(body: Solid, head: Ball, look: Look, placing: Placing = {}) {
  const { right = 29, up = -5, mouthBelow = 16, mouthWidth = 7 } = placing
  // Wide eyes trade height for width: the default 12.5 by 17.5 becomes 14 by 15.4.
  const width = (placing.width ?? 12.5) * (look.eye === 1 ? 1.12 : 1)
  const height = (placing.height ?? 17.5) * (look.eye === 1 ? 0.88 : 1)
  pair((side) => {
    body.mark(head, side * (right + 18), up - 19, 10, 6.5, look.cheek, {
      flat: true,
      alpha: 0.6,
      corners: 14,
    })
    body.mark(head, side * right, up, width, height, INK, { flat: true })
    const centre = direction(side * right, up)
    const turned = dot(centre, head.facing)
    // `turned` is the cosine of the angle between eye and viewer, so below 0.2, past about 78
    // degrees, an eye keeps only its dark shape. The return leaves this side's callback, and the
    // other eye is still drawn.
    if (turned < 0.2) return
    body.mark(head, side * right, up - height * 0.42, width * 0.72, height * 0.42, look.iris, {
      flat: true,
      corners: 16,
    })
    glint(head, centre, direction(side * right, up + height), Math.max(0.35, Math.min(1, turned)))
    if (look.eye !== 2) return
    for (const [from, to] of [
      [0.42, 0.7],
      [0.1, 0.22],
    ] as const) {
      const lash = [
        [side * (right + width * 0.8), up + height * from],
        [side * (right + width * 1.55), up + height * to],
      ] as const
      body.stroke(head, lash, INK, 2.6)
    }
  })
  if (!placing.beak) mouth(body, head, look.mouth, up - mouthBelow, mouthWidth)
}

function glint(
  head: Ball,
  centre: ReturnType<typeof direction>,
  top: ReturnType<typeof direction>,
  turned: number,
) {
  const [x, y] = head.place(centre)
  const [tx, ty] = head.place(top)
  // The drawn distance from the eye's centre to its top, so the highlights follow the head's size
  // and tilt. Only their sideways measures shrink with `turned`.
  const r = Math.hypot(tx - x, ty - y)
  const f = (value: number) => value.toFixed(1)
  head.over.push(
    `<ellipse cx="${f(x - r * 0.16 * turned)}" cy="${f(y - r * 0.4)}" rx="${f(r * 0.3 * turned)}" ry="${f(r * 0.32)}" fill="#fff"/>`,
    `<circle cx="${f(x + r * 0.26 * turned)}" cy="${f(y + r * 0.32)}" r="${f(r * 0.13)}" fill="#fff"/>`,
  )
}

function mouth(body: Solid, head: Ball, kind: number, up: number, width: number) {
  // Spreads the dips evenly from -width to width: five dips at width 7 fall on -7, -3.5, 0, 3.5
  // and 7. A larger dip lies lower.
  const curve = (dips: number[]) => dips.map((dip, i) => [width * (i / 2 - 1), up - dip] as const)
  if (kind === 0) body.stroke(head, curve([0, 3.2, 0.6, 3.2, 0]), INK, 2.4)
  else if (kind === 1) body.stroke(head, curve([0, 3, 4, 3, 0]), INK, 2.4)
  else {
    // Pulls the edge in to 0.3 wherever the sine is positive, which leaves a nearly straight upper
    // lip over a round lower one.
    const flatTop = (angle: number) => (Math.sin(angle) > 0 ? 0.3 : 1)
    body.mark(head, 0, up - 0.5, width * 1.15, 9, '#7A1F3D', { flat: true, corners: 20, edge: flatTop })
    body.mark(head, 0, up - 6, width * 0.6, 2.8, '#FF8FA0', { flat: true, corners: 12 })
  }
}

/** The soft light on the upper left of a ball. */
export function shine(ball: Ball, alpha = 0.5) {
  const [x, y] = ball.place([0, 0, 0])
  const [ex, ey] = ball.place(ball.across[0])
  const r = Math.hypot(ex - x, ey - y)
  const f = (value: number) => value.toFixed(1)
  const [cx, cy] = [f(x - r * 0.38), f(y - r * 0.56)]
  ball.over.push(
    `<ellipse cx="${cx}" cy="${cy}" rx="${f(r * 0.2)}" ry="${f(r * 0.1)}" transform="rotate(-28 ${cx} ${cy})" fill="#fff" opacity="${alpha}"/>`,
  )
}
