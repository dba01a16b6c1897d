/*
 * Adds the parts that body plans share: emblems, ears, crests, tails, coat patterns and legs. The
 * genes choose the kind of each part unless the caller passes another, and the parts are added to
 * the given `Solid` as tubes, balls, signs and marks. Heights grow upward from the ground at 0,
 * and a tube's points are x, y, z and radius. The body's `swing` and `lift` move feet, tails and
 * ears, so all parts follow the same walking step.
 */
import type { Genes } from './genes'
import { pair } from './pair'
import type { Ball, Solid } from './solid'
import type { Vec } from './space'

const SPARK = 'M0 1.25Q0.12 0.2 1.05 0Q0.12 -0.2 0 -1.25Q-0.12 -0.2 -1.05 0Q-0.12 0.2 0 1.25Z'
/**
 * The single tip at y 1.15 is the top one, since y grows upward here, unlike in the battle shapes.
 * The path is about one unit in radius, and `sign` receives the size separately.
 */
const STAR =
  'M0 1.15L0.3 0.38L1.1 0.34L0.48 -0.16L0.7 -0.95L0 -0.5L-0.7 -0.95L-0.48 -0.16L-1.1 0.34L-0.3 0.38Z'
const MOON =
  'M0.25 1.1C-1 1 -1.3 -0.5 -0.3 -0.95C0.4 -1.25 1 -0.8 1.1 -0.3C0.5 -0.6 -0.1 -0.3 -0.15 0.2C-0.2 0.6 0 0.9 0.25 1.1Z'

/** The sign of the element that a being carries: flame, drop, leaf, bolt, crystal, curl, star, moon. */
export function emblem(body: Solid, [x, y, z]: Vec, s: number, element: number, bias = 0) {
  if (element === 0) {
    body.tube(
      { colour: '#FF7A3C', bias },
      [x, y, z, s * 0.5],
      [x, y + s * 0.5, z, s * 0.62],
      [x + s * 0.12, y + s * 1.2, z, s * 0.34],
      [x - s * 0.1, y + s * 1.9, z, 0.8],
    )
    // The inner flame stands on the same axis as the outer one, so depth alone would not bring it
    // forward. Its bias is therefore larger by the emblem's size, and it has no outline.
    body.tube(
      { colour: '#FFE25A', bias: bias + s, line: 0 },
      [x, y, z, s * 0.28],
      [x, y + s * 0.4, z, s * 0.36],
      [x, y + s * 1.1, z, 0.8],
    )
  } else if (element === 1) {
    body.tube({ colour: '#7FD6FF', bias }, [x, y + s * 0.45, z, s * 0.72], [x, y + s * 1.75, z, 0.8])
  } else if (element === 2) {
    pair((side) => {
      const colour = side > 0 ? '#6CC24A' : '#8FDB5E'
      const radii: Vec = [s * 0.4, s * 0.95, s * 0.3]
      body.ball([x + side * s * 0.5, y + s * 0.75, z], radii, colour, { turn: [0, 0, -side * 36], bias })
    })
  } else if (element === 3) {
    body.sign([x, y + s * 0.85, z], s * 1.05, SPARK, '#FFE04A', bias + 2)
    body.sign([x + s * 0.8, y + s * 1.7, z], s * 0.4, SPARK, '#8FE8FF', bias + 2)
  } else if (element === 4) {
    // The middle crystal comes last and is the tallest. With s 10 the outer two start 4.2 to the
    // side and lean out to 7.5, while the middle one rises straight to 16.
    for (const [aside, height] of [
      [-1, 1],
      [1, 1.1],
      [0, 1.6],
    ] as const) {
      body.tube(
        { colour: aside ? '#58C9B8' : '#8CEBD8', bias },
        [x + aside * s * 0.42, y, z - (aside ? 0 : 1), s * 0.36],
        [x + aside * s * 0.75, y + s * height, z, 1],
      )
    }
  } else if (element === 5) {
    body.tube(
      { colour: '#F4FFFC', bias },
      [x, y, z, s * 0.34],
      [x + s * 0.1, y + s * 0.8, z, s * 0.4],
      [x - s * 0.35, y + s * 1.45, z, s * 0.32],
      [x - s * 0.85, y + s * 1.15, z, s * 0.2],
      [x - s * 0.62, y + s * 0.8, z, 1],
    )
  } else if (element === 6) body.sign([x, y + s * 0.85, z], s * 0.95, STAR, '#FFD84A', bias + 2)
  else body.sign([x, y + s * 0.85, z], s * 0.95, MOON, '#FFE27A', bias + 2)
}

/** Ears of the kinds pointed, round, hanging, long, feathered and horned, for a head of these radii. */
export function ears(body: Solid, centre: Vec, radii: Vec, genes: Genes, kind = genes.ear) {
  pair((side) => {
    const x = centre[0] + side * radii[0] * 0.6
    const y = centre[1] + radii[1] * 0.62
    const z = centre[2] - radii[2] * 0.12
    // The measures below are written for a head 34 wide from its centre, and `k` fits them to
    // others. A radius of 17 gives 0.5, so a pointed ear rises 13.5 instead of 27.
    const k = radii[0] / 34
    // Taken off the height of the tips while the roots stay put, so pointed and long ears bend as
    // the body lifts. Hanging ears add it twice and swing up instead.
    const flick = body.lift * 1.5
    if (kind === 0) {
      body.tube(genes.main, [x, y, z, 11 * k], [x + side * 9 * k, y + 27 * k - flick, z - 2, 2.4])
      body.tube(
        { colour: genes.inner, line: 0, bias: 1 },
        [x + side * 1.5, y + 3 * k, z + 5 * k, 6 * k],
        [x + side * 8 * k, y + 20 * k - flick, z + 2 * k, 1.4],
      )
    } else if (kind === 1) {
      body.ball([x + side * 5 * k, y + 8 * k, z], [12 * k, 12 * k, 7 * k], genes.main)
      body.ball([x + side * 5 * k, y + 8 * k, z + 5 * k], [7 * k, 7 * k, 3.5 * k], genes.inner, { line: 0 })
    } else if (kind === 2) {
      // The ear leaves the head sideways and then drops, so its tip at y - 20k lies below its
      // root. The bias of 4 favours it over the head it hangs against.
      body.tube(
        { colour: genes.second, bias: 4 },
        [x + side * 6 * k, y + 2, z, 8 * k],
        [x + side * 20 * k, y + 2 * k, z, 10 * k],
        [x + side * 25 * k, y - 20 * k + flick * 2, z, 9 * k],
      )
    } else if (kind === 3) {
      body.tube(
        genes.main,
        [x - side * 5 * k, y + 3, z, 7 * k],
        [x - side * 2 * k, y + 26 * k, z - 3, 9.5 * k],
        [x + side * 5 * k, y + 48 * k - flick, z - 7, 5 * k],
      )
      body.tube(
        { colour: genes.inner, line: 0, bias: 2 },
        [x - side * 4 * k, y + 10 * k, z + 5 * k, 3.5 * k],
        [x - side * k, y + 26 * k, z + 5 * k, 5 * k],
        [x + side * 4 * k, y + 42 * k - flick, z, 2 * k],
      )
    } else if (kind === 4) {
      // Each row holds a height and a length. Tips spread more than roots because `up` is divided
      // by 38 there and by 90 at the root: 14 gives 0.77 and 0.41 of the head's height, -28 gives
      // -0.34 and -0.06, so the feathers fan out.
      for (const [up, length] of [
        [14, 1],
        [-6, 0.9],
        [-28, 0.75],
      ] as const) {
        const root = centre[0] + side * radii[0] * 0.8
        const tip = centre[0] + side * (radii[0] * 0.95 + 22 * k * length)
        body.tube(
          { colour: genes.accent, bias: -3 },
          [root, centre[1] + radii[1] * (0.25 + up / 90), z, 5 * k],
          [tip, centre[1] + radii[1] * (0.4 + up / 38), z - 5, 3 * k],
        )
      }
    } else {
      body.tube(
        genes.horn,
        [x, y, z, 8 * k],
        [x + side * 8 * k, y + 14 * k, z, 6.5 * k],
        [x + side * 4 * k, y + 28 * k, z + 2, 1.6],
      )
    }
  })
}

/** What grows on top of a head: nothing, one horn, two horns, the emblem, a tuft. */
export function crest(body: Solid, [x, y, z]: Vec, radii: Vec, genes: Genes, kind = genes.crest) {
  const k = radii[0] / 34
  if (kind === 1) {
    // The horn leans forward, from half the head's depth at its root to 0.7 at its tip.
    body.tube(
      { colour: genes.horn, bias: 6 },
      [x, y + radii[1] * 0.78, z + radii[2] * 0.5, 6 * k],
      [x, y + radii[1] * 0.78 + 20 * k, z + radii[2] * 0.7, 1.2],
    )
  } else if (kind === 2) {
    pair((side) =>
      body.tube(
        genes.horn,
        [x + side * 9 * k, y + radii[1] * 0.85, z + 4, 4.6 * k],
        [x + side * 13 * k, y + radii[1] + 14 * k, z + 2, 1.2],
      ),
    )
  } else if (kind === 3) emblem(body, [x, y + radii[1] * 0.92, z], 11 * k, genes.element)
  else if (kind === 4) {
    for (const [aside, height] of [
      [-6, 12],
      [6, 12],
      [0, 18],
    ] as const) {
      // The tuft fans out and back: an `aside` of 6 starts 3k from the middle and ends 9.6k from
      // it, 7 units further behind.
      body.tube(
        genes.second,
        [x + aside * 0.5 * k, y + radii[1] * 0.9, z + 2, 4.5 * k],
        [x + aside * 1.6 * k, y + radii[1] + height * k, z - 5, 1.6],
      )
    }
  }
}

/** Tails of the kinds bushy, with the emblem, round, pointed and feathered. */
export function tail(body: Solid, [x, y, z]: Vec, genes: Genes, k = 1, wanted = genes.tail) {
  // Later points of a tail take a larger multiple of this, up to twice, while the root takes none.
  // The tail therefore bends from a fixed root instead of sliding across the body.
  const wag = body.swing * 4
  // a flame or a spark would hide in the emblem's place
  const kind = wanted === 1 && (genes.element === 0 || genes.element === 3) ? 0 : wanted
  if (kind === 0) {
    body.tube(
      genes.main,
      [x, y, z, 6 * k],
      [x + wag, y + 10 * k, z - 18 * k, 12 * k],
      [x + wag * 1.6, y + 32 * k, z - 24 * k, 13 * k],
      [x + wag, y + 52 * k, z - 18 * k, 2.5],
    )
    // The pale tip runs inside the last stretch of the tail and ends on the same point, with a
    // radius of 11k against 13k. Change the two tubes together, or the tip will slip out of place.
    body.tube(
      { colour: genes.belly, line: 0, bias: 0.5 },
      [x + wag * 1.6, y + 36 * k, z - 23.5 * k, 11 * k],
      [x + wag, y + 52 * k, z - 18 * k, 2.5],
    )
  } else if (kind === 1) {
    // Kept in one place because the tube ends here and the emblem grows from here, so both wag
    // together.
    const tip: Vec = [x + wag * 2, y + 24 * k, z - 27 * k]
    body.tube(genes.main, [x, y, z, 5 * k], [x + wag, y + 4 * k, z - 18 * k, 4.5 * k], [...tip, 4 * k])
    emblem(body, tip, 12 * k, genes.element, 1)
  } else if (kind === 2) body.ball([x, y + 3, z - 6 * k], [10 * k, 10 * k, 10 * k], genes.belly)
  else if (kind === 3) {
    body.tube(
      genes.main,
      [x, y, z, 9 * k],
      [x + wag, y - 8 * k, z - 18 * k, 7 * k],
      [x + wag * 2, y - 4 * k, z - 34 * k, 4 * k],
      [x + wag * 2, y + 8 * k, z - 42 * k, 1.6],
    )
  } else {
    // The middle feather comes last, and it is the longest: it ends 36k up, against 22k for the
    // two beside it.
    for (const aside of [-1, 1, 0]) {
      body.tube(
        aside ? genes.second : genes.accent,
        [x, y, z, 5 * k],
        [x + aside * 13 * k + wag, y + (aside ? 12 : 20) * k, z - 24 * k, aside ? 6 * k : 7 * k],
        [x + aside * 18 * k + wag, y + (aside ? 22 : 36) * k, z - 28 * k, 2],
      )
    }
  }
}

/**
 * Degrees right, degrees up and radius. Every spot lies more than 90 degrees from the front, which
 * keeps the face free, and the two sides differ on purpose of their angles.
 */
const SPOTS = [
  [150, 40, 12],
  [-160, 22, 10],
  [-125, 48, 9],
  [125, 12, 8],
  [178, -8, 9],
  [-95, 40, 7],
  [92, 46, 7],
] as const

/** The pattern on the back: plain, striped, spotted, saddled. */
export function coat(body: Solid, ball: Ball, genes: Genes, size = 1, kind = genes.coat) {
  if (kind === 1) {
    // The bands are centred 28 degrees apart and reach 8 up and down, so the first ends at 54 and
    // the second begins at 42, with 12 degrees of plain coat between them.
    body.mark(ball, 180, 62, 34 * size, 8, genes.second, { corners: 24 })
    body.mark(ball, 180, 34, 34 * size, 8, genes.second, { corners: 24 })
    body.mark(ball, 180, 6, 34 * size, 7, genes.second, { corners: 24 })
  } else if (kind === 2) {
    for (const [right, up, r] of SPOTS)
      body.mark(ball, right, up, r * size, r * size, genes.second, { corners: 14 })
  } else if (kind === 3) body.mark(ball, 180, 50, 62, 62, genes.second)
}

export function foot(body: Solid, side: number, x: number, z: number, radii: Vec, colour: string) {
  // With sides 1 and -1 the feet move against each other. A positive step carries a foot forward
  // and lifts it, while a negative one slides it back on the ground, because the lift is cut off
  // at 0. The centre's height equals the vertical radius, so a resting sole touches 0.
  const step = body.swing * side
  body.ball([x * side, radii[1] + Math.max(0, step) * 3.5, z + step * 7], radii, colour)
}

/** A leg from its height down to the ground; `phase` -1 steps against the others. */
export function leg(
  body: Solid,
  x: number,
  z: number,
  height: number,
  r: number,
  colour: string,
  phase: number,
  toe: string,
) {
  // The sign of x sets left against right and `phase` sets front against back, so legs on opposite
  // corners can move together. A leg at x 0 would get no step at all.
  const step = body.swing * Math.sign(x) * phase
  const raised = Math.max(0, step) * 4
  body.tube({ colour: colour, line: 1 }, [x, height, z, r], [x, r + raised, z + step * 8, r * 1.06])
  // The foot takes the same lift and stride as the leg's lower end, or the two would come apart.
  // Its bias grows with the leg, from 5 at height 20 to 8 at height 40.
  body.ball([x, r * 0.8 + raised, z + step * 8 + 2.5], [r * 1.24, r * 0.86, r * 1.45], toe, {
    bias: 2 + height * 0.15,
  })
}
