/*
 * Makes the frames of small looping or one-time animations as SVG markup. An entry's `draw` turns
 * a time and a colour into one frame, built from the shared helpers for rings of shapes, sparks,
 * smoke and icons. Nothing is kept between frames, so they can be drawn in any order. Movement
 * comes from sines, from progress that wraps around, and from opacity that hides a shape while it
 * jumps back.
 */
import { INK, mix } from './colours'
import { Dice } from './dice'
import { figure } from './figures'
import { icon } from './icons'
import { house, lantern } from './scenery'
import { at, box, circle, faded, flat, glow, inset, line, oval, solid, star } from './svg'

/** A short animation in a 200 x 200 area; `time` runs from 0 to 1, and the last frame leads back to the first. */
interface Effect {
  /**
   * No `draw` reads this; its shapes keep to the same 200 x 200 area whether the value is 128 or
   * 384.
   */
  size: number
  /** Stands on the ground instead of floating around its middle. */
  stands?: boolean
  /** Plays once and is gone at its end. */
  once?: boolean
  /**
   * The colour has to be #RRGGBB: `mix` reads its digits in pairs, and gradient stops append an
   * opacity to it, as in `#RRGGBB/0.7`.
   */
  draw(time: number, colour: string): string
}

const TURN = 2 * Math.PI
/**
 * Fast at first, then slowing down: half of the time already gives 0.875 of the way.
 */
const easeOut = (t: number) => 1 - (1 - t) ** 3
/**
 * One full swing from 0 back to 0. Multiplying the time by a whole number keeps a loop closed, as
 * `wave(t * 2)` does; a half turn needs `Math.abs` around it.
 */
const wave = (t: number) => Math.sin(t * TURN)
const spark = (x: number, y: number, r: number) => star(x, y, r, 4, 0.3)

/** So many things on a circle around the middle. */
function around(
  count: number,
  reach: number,
  from: number,
  one: (x: number, y: number, i: number) => string,
): string {
  return Array.from({ length: count }, (_, i) => {
    // `from` counts in full turns. Angle 0 is straight up and angles grow clockwise, since y
    // points down: the second of 4 things at reach 74 stands at (174, 100).
    const angle = TURN * (i / count + from)
    return one(Math.round(100 + reach * Math.sin(angle)), Math.round(100 - reach * Math.cos(angle)), i)
  }).join('')
}

function sparks(t: number, colour: string, count: number, reach: number): string {
  const size = 17 * (1 - t) + 2
  const far = 20 + reach * easeOut(t)
  const outer = around(count, far, 0.02, (x, y) => spark(x, y, size))
  // The inner ring starts 0.05 of a turn further on, so its sparks do not stand right behind the
  // outer ones.
  const inner = around(count, far * 0.62, 0.07, (x, y) => spark(x, y, size * 0.7))
  return flat(outer, mix(colour, '#FFFFFF', 0.45)) + flat(inner, '#FFFFFF')
}

function smoke(t: number, colour: string): string {
  // Three sizes, 30, 25 and 20, alternate around the ring, and the puffs shrink to 30% while they
  // drift outwards.
  const puffs = around(7, 18 + 44 * easeOut(t), 0.03, (x, y, i) =>
    solid(circle(x, y, (30 - (i % 3) * 5) * (1 - t * 0.7)), colour, 5),
  )
  // The square holds the smoke back from fading early: halfway through it is still at 0.75.
  return faded(1 - t * t, puffs)
}

/**
 * The box starts at minus half its size, so the icon's middle lies on the point it is placed at
 * and a turn spins it on the spot.
 */
const item = (name: string, size: number, turn = 0) =>
  at(100, 100, inset(-size / 2, -size / 2, size, size, '0 0 64 64', icon(name)), 1, turn)

/**
 * Bobs twice for one sway, and both movements are back at 0 when the loop ends.
 */
const kite = (t: number) => at(0, 5 * wave(t * 2), item('kite-3', 180, 10 * wave(t)))

export const EFFECTS: Record<string, Effect> = {
  /** The answer to a touch. */
  ripple: {
    size: 256,
    once: true,
    draw: (t, colour) =>
      faded(
        1 - t * 0.85,
        line(circle(100, 100, 24 + 62 * easeOut(t)), colour, 11 * (1 - t) + 2) +
          line(circle(100, 100, 18 + 52 * easeOut(t)), '#FFFFFF', 4 * (1 - t) + 1) +
          sparks(t, colour, 5, 74),
      ),
  },
  burst: {
    size: 320,
    once: true,
    draw: (t, colour) =>
      glow(100, 100, 40 + 55 * t, [`#FFFFFF/${1 - t}`, `${colour}/${(1 - t) * 0.7}`, `${colour}/0`]) +
      sparks(t, colour, 9, 76),
  },
  smoke: {
    size: 320,
    once: true,
    draw: (t, colour) => smoke(t, mix(colour, '#FFFFFF', 0.75)) + sparks(t, colour, 6, 80),
  },
  blast: {
    size: 384,
    once: true,
    // The doubled time lets the fireball reach its full radius of 90 halfway through, while smoke
    // and sparks go on spreading.
    draw: (t, colour) =>
      smoke(t, mix(colour, '#FFFFFF', 0.2)) +
      glow(100, 100, 90 * easeOut(Math.min(1, t * 2)), [
        `#FFFFFF/${1 - t}`,
        `#FFE27A/${1 - t}`,
        `${colour}/0`,
      ]) +
      sparks(t, '#FFC63F', 8, 78),
  },
  fireworks: {
    size: 384,
    draw: (t) =>
      [
        [60, 70, 0, '#F07FB0'],
        [142, 58, 0.35, '#57ADF3'],
        [104, 120, 0.7, '#FFC63F'],
      ]
        .map(([x, y, late, colour]) => {
          // Adding 1 keeps the remainder from going negative before a rocket's delay is over: time
          // 0.1 with delay 0.35 gives 0.75, the end of its previous burst.
          const own = (t + 1 - Number(late)) % 1
          // At scale 0.55 the middle (100, 100) falls on (55, 55), so taking 55 off puts the burst
          // right on x and y. The fade reaches 0 just before the burst starts again.
          return faded(1 - own, at(Number(x) - 55, Number(y) - 55, sparks(own, String(colour), 10, 76), 0.55))
        })
        .join(''),
  },
  /** Light behind a reward. */
  rays: {
    size: 384,
    draw: (t, colour) => {
      // Ten beams stand 36 degrees apart and move by 36 degrees in one loop, so each ends where
      // the next one began.
      const beam = (i: number) =>
        at(100, 100, flat('M-7 0L-17-98H17L7 0Z', mix(colour, '#FFFFFF', 0.35), 0.85), 1, (i + t) * 36)
      const beams = Array.from({ length: 10 }, (_, i) => beam(i)).join('')
      // Opaque up to half of the radius and clear at the rim, so the beams start to fade 50 units
      // from the middle. The glow is added outside the masked group and keeps its own falloff.
      const fade = `<radialGradient id="fade" r=".5"><stop offset=".5" stop-color="#fff"/><stop offset="1" stop-color="#fff" stop-opacity="0"/></radialGradient>`
      const mask = `<mask id="soft">${fade}<circle cx="100" cy="100" r="100" fill="url(#fade)"/></mask>`
      return `${mask}<g mask="url(#soft)">${beams}</g>${glow(100, 100, 62, ['#FFFBE0/0.95', `${colour}/0.3`, `${colour}/0`])}`
    },
  },
  /** Light that runs around a cell. */
  frame: {
    size: 256,
    draw: (t, colour) => {
      const edge = box(16, 16, 168, 168, 28)
      // The length of the rounded edge: four straight pieces of 112 and four corners that make one
      // circle of radius 28, about 624 together.
      const length = 4 * (168 - 56) + TURN * 28
      // A dash and its gap add up to half of the edge, so two lights run opposite each other. One
      // loop moves them by half the edge, where each takes the other's place. The shift of 0.09
      // puts the white streak near the front of the coloured one.
      const run = (share: number, tone: string, width: number, shift: number) =>
        `<path d="${edge}" fill="none" stroke="${tone}" stroke-width="${width}" stroke-linecap="round" stroke-dasharray="${length * share} ${length * (0.5 - share)}" stroke-dashoffset="${-length * (t / 2 + shift)}"/>`
      return line(edge, colour, 6, 0.45) + run(0.2, colour, 10, 0) + run(0.1, '#FFFFFF', 5, 0.09)
    },
  },
  /** A small light that stays where it is. */
  twinkle: {
    size: 128,
    // The three small sparks move a third of a turn per loop. They look alike, so the ring closes
    // although none of them comes back to its own place.
    draw: (t, colour) =>
      glow(100, 100, 70 + 14 * wave(t), ['#FFFFFF/0.95', `${colour}/0.6`, `${colour}/0`]) +
      flat(spark(100, 100, 44 + 12 * wave(t)) + around(3, 62, t / 3, (x, y) => spark(x, y, 14)), '#FFFFFF'),
  },
  /** Stars that circle around something. */
  orbit: {
    size: 256,
    draw: (t, colour) =>
      line(circle(100, 100, 74), colour, 5, 0.45) +
      around(6, 74, t / 6, (x, y, i) =>
        solid(i % 2 ? circle(x, y, 7) : star(x, y, 16), i % 2 ? '#FFFFFF' : colour, 4),
      ),
  },
  /** Where the way leads to, on the ground. */
  target: {
    size: 192,
    // The ring widens from 26 to 70 and is clear by then, which hides its return to the start. The
    // arrow makes a single hop of 14 units, because the half wave is 0 at both ends.
    draw: (t, colour) =>
      line(oval(100, 140, 26 + 44 * t, 11 + 19 * t), colour, 7, 1 - t) +
      line(oval(100, 140, 30, 13), '#FFFFFF', 5) +
      at(100, 108 - 14 * Math.abs(wave(t / 2)), solid('M0 26L-26-8H-11V-40H11V-8H26Z', colour, 7)),
  },
  cross: {
    size: 160,
    // The shape is an upright plus; the turn of 45 degrees makes it an X.
    draw: (t) =>
      at(
        100,
        100,
        solid('M-12-44H12V-12H44V12H12V44H-12V12H-44V-12H-12Z', '#F05B50', 9),
        0.9 + 0.1 * wave(t),
        45,
      ),
  },
  /** Footprints that lead on. */
  steps: {
    size: 320,
    draw: (t, colour) =>
      [0, 1, 2, 3, 4]
        .map((i) => {
          // Distance from the light to this print, wrapped to between -2.5 and 2.5, so the light
          // passes from the last print to the first. At time 0.4, print 2 is at 1, print 3 at
          // 0.375 and print 4 at the lowest value, 0.25.
          const lit = Math.max(0.25, 1 - Math.abs(((t * 5 - i + 7.5) % 5) - 2.5) / 1.6)
          return faded(
            lit,
            at(
              24 + i * 38,
              i % 2 ? 112 : 88,
              solid(`${oval(0, 0, 15, 9)}${circle(19, -6, 4)}${circle(21, 4, 4)}`, colour, 5),
            ),
          )
        })
        .join(''),
  },
  arrow: {
    size: 128,
    draw: (t, colour) => at(100, 104 + 16 * wave(t), solid('M0 62L-54 6H-22V-58H22V6H54Z', colour, 12)),
  },
  /** Something got better. */
  rise: {
    size: 256,
    draw: (t, colour) =>
      [0, 0.34, 0.67]
        .map((late, i) => {
          const own = (t + late) % 1
          // Clear at both ends of the climb, so the jump from y = 38 back to 168 is not seen.
          return faded(
            Math.sin(own * Math.PI),
            at(
              46 + i * 54,
              168 - 130 * own,
              solid('M0-24L22 2H9V24H-9V2H-22Z', colour, 6),
              0.8 + (i % 2) * 0.3,
            ),
          )
        })
        .join(''),
  },
  flame: {
    size: 128,
    draw: (t, colour) => {
      const lean = 8 * wave(t)
      // The foot stays in place while the tip leans one way and the flanks the other. The height
      // runs a quarter wave ahead of the lean, so the flame is tallest when it stands upright.
      const tongue = (height: number) =>
        `M${100 + lean} ${160 - height}Q${128 - lean} 96 142 118Q150 160 100 164Q50 160 58 118Q${70 - lean} 104 ${100 + lean} ${160 - height}Z`
      return (
        glow(100, 120, 90, [`${colour}/0.6`, `${colour}/0`]) +
        solid(tongue(132 + 12 * wave(t + 0.25)), colour, 8) +
        at(50, 66, flat(tongue(96), '#FFE79A'), 0.5)
      )
    },
  },
  /** Smoke that rises from embers. */
  smoulder: {
    size: 320,
    draw: (t, colour) =>
      glow(90, 150, 60, ['#F59A3A/0.8', '#F59A3A/0']) +
      [0, 0.25, 0.5, 0.75]
        .map((late) => {
          // A puff covers only a quarter of its climb per loop and ends where the next one
          // started, so four of them make an endless column.
          const own = (t / 4 + late) % 1
          const puff = circle(86 + 30 * own + 8 * wave(own), 146 - 112 * own, 12 + 18 * own)
          // Full strength for the first 0.6 of the climb, then down to 0 at the top.
          return faded(Math.min(1, 2.5 * (1 - own)), solid(puff, mix(colour, INK, 0.35), 4))
        })
        .join(''),
  },
  bubble: {
    size: 320,
    // The opacity grows outwards here, which leaves the middle clear and gives the bubble its rim.
    draw: (t, colour) =>
      glow(100, 100, 88, [`${colour}/0.05`, `${colour}/0.2`, `${colour}/0.75`]) +
      line(circle(100, 100, 86), mix(colour, '#FFFFFF', 0.5), 5) +
      faded(0.8, at(100, 100, line('M-58-34A68 68 0 0 1-14-66', '#FFFFFF', 9), 1, 14 * wave(t))) +
      flat(spark(150, 60, 12 + 6 * wave(t)), '#FFFFFF', 0.9),
  },
  /** A way to another place. */
  portal: {
    size: 224,
    stands: true,
    draw: (t, colour) => {
      // Five arms, 72 degrees apart, move on by one arm per loop.
      const swirl = Array.from({ length: 5 }, (_, i) =>
        at(0, 0, line('M0 0Q34-22 24-56Q14-74-6-76', '#FFFFFF', 7, 0.7), 1, (i + t) * 72),
      ).join('')
      // Later shapes cover earlier ones, so the step hides the foot of the stone ring. The
      // two-part scale squeezes the swirl, which reaches 76, to about 50 by 61, inside the opening
      // of 56 by 68.
      return (
        at(100, 172, glow(0, 0, 92, [`${INK}/0.5`, `${INK}/0`], 22)) +
        solid(oval(100, 94, 72, 84), '#A79DB8', 7) +
        solid(oval(100, 94, 56, 68), colour, 6) +
        at(100, 94, swirl, '0.66 0.8') +
        glow(100, 94, 40, ['#FFFFFF/0.95', '#FFFFFF/0']) +
        solid('M24 160Q100 142 176 160L170 180H30Z', '#8C7AAE', 6)
      )
    },
  },
  /** A hall whose lanterns flicker. */
  hall: {
    size: 384,
    stands: true,
    // Compares text: a first digit from 0 to 7 gives the blue house, anything higher the purple
    // one. The lanterns swell in turn, one at 0.59 while the other is at 0.51.
    draw: (t, colour) =>
      at(100, 172, house(colour < '#8' ? 'blue' : 'purple', 190, flat(star(0, 0, 15), '#FFE07A')), 0.72) +
      at(44, 112, lantern(14), 0.55 + 0.04 * wave(t)) +
      at(156, 112, lantern(14), 0.55 - 0.04 * wave(t)),
  },
  /** Where wild ones live; the fire around it tells how hard they fight. */
  nest: {
    size: 384,
    stands: true,
    draw: (t, colour) =>
      at(100, 160, glow(0, 0, 96, [`${colour}/0.8`, `${colour}/0`], 50)) +
      solid('M20 128Q100 100 180 128Q176 178 100 180T20 128Z', '#B5713F', 7) +
      line('M34 140Q100 166 166 140M44 156Q100 180 156 156', '#7A4A2C', 5, 0.8) +
      [62, 138, 100].map((x, i) => solid(oval(x, i === 2 ? 104 : 112, 20, 26), '#FFEBC8', 5)).join('') +
      [30, 170]
        .map((x, i) =>
          at(
            x,
            128,
            solid('M0-52Q20-22 14-4Q8 8-2 8T-16-6Q-18-22 0-52Z', colour, 5),
            0.8 + 0.16 * wave(t + i / 2),
          ),
        )
        .join(''),
  },
  /** The lantern that creatures are caught with, thrown. */
  throw: { size: 160, draw: (t) => item('lamp-5', 130, t * 360) },
  absorb: {
    size: 384,
    once: true,
    // The reverse of a burst: the sparks shrink while they close in from 90 units away to the
    // middle, and the lantern is drawn last, in front of them.
    draw: (t, colour) =>
      faded(
        Math.sin(t * Math.PI) * 0.9,
        around(10, 90 * (1 - t), t / 5, (x, y) => flat(spark(x, y, 16 * (1 - t) + 3), colour)),
      ) +
      glow(100, 100, 80 * (1 - t) + 16, ['#FFFFFF/0.9', `${colour}/0.5`, `${colour}/0`]) +
      item('lamp-5', 64 + 10 * wave(t * 2)),
  },
  dice: {
    size: 256,
    once: true,
    // Two hops, the second lower: about 45 units up at time 0.25 and 15 at 0.75, with two full
    // spins meanwhile.
    draw: (t) => at(0, -60 * Math.abs(Math.sin(t * TURN)) * (1 - t), item('dice-1', 104, t * 720)),
  },
  crown: { size: 160, draw: (t) => at(0, 8 * wave(t), item('crown-0', 140, 6 * wave(t))) },
  drop: { size: 256, draw: (t) => at(0, 8 * wave(t), item('drop-5', 180)) },
  breeze: { size: 256, draw: kite },
  /** Small enough to fly over a garden. */
  kite: { size: 160, draw: kite },
  lamp: { size: 256, draw: (t) => item('lamp-5', 200, 5 * wave(t)) },
  moon: { size: 256, draw: (t) => item('moon-2', 200, 6 * wave(t)) },
  chest: { size: 256, draw: (t) => at(0, -12 * Math.abs(wave(t)), item('chest-0', 130, 5 * wave(t * 2))) },
  cards: {
    size: 384,
    once: true,
    draw: (t) =>
      [0, 1, 2]
        .map((i) =>
          at(
            60 * Math.sin(TURN * (t + i / 3)),
            14 * Math.cos(TURN * (t + i / 3)),
            item(`cards-${i * 3}`, 90, 20 * wave(t + i / 3)),
          ),
        )
        .join(''),
  },
  meal: {
    size: 256,
    draw: (t) =>
      at(0, 8 * wave(t * 2), item('cake-7', 110)) +
      flat(spark(50, 60, 10 + 6 * wave(t)) + spark(152, 76, 10 - 6 * wave(t)), '#FFE07A'),
  },
  /** Wind along the one who is fastest. */
  speed: {
    size: 320,
    draw: (t, colour) => {
      // Made anew for each frame with a fixed seed, so the nine lines keep their height, start and
      // length. A dice kept between frames would make them jump about.
      const dice = new Dice(5)
      return Array.from({ length: 9 }, () => {
        const [y, start, length] = [dice.between(30, 170), dice.roll(), dice.between(40, 90)]
        // Runs from 200 to -90. No line is longer than 90, so it has left the area on the left
        // before it starts again beyond the right edge.
        const x = 200 - ((start + t) % 1) * 290
        return line(
          `M${x.toFixed(0)} ${y.toFixed(0)}h${length.toFixed(0)}`,
          mix(colour, '#FFFFFF', 0.6),
          6,
          0.8,
        )
      }).join('')
    },
  },
  /** Light that sweeps over a banner. */
  sweep: {
    size: 384,
    once: true,
    draw: (t, colour) => {
      // The bar begins wholly left of the area, from -90 to -14, and ends wholly right of it, from
      // 230 to 306.
      const x = -60 + 320 * t
      const bar = `M${x} 70L${x + 46} 70L${x + 16} 130L${x - 30} 130Z`
      return (
        faded(
          Math.sin(t * Math.PI),
          glow(100, 100, 110, [`${colour}/0.8`, `${colour}/0`], 34) + flat(bar, '#FFFFFF', 0.75),
        ) +
        flat(
          around(7, 70, t / 3, (px, py) => spark(px, 100 + (py - 100) * 0.4, 8)),
          '#FFF6D0',
          0.9,
        )
      )
    },
  },
  /** A new form steps out of the light. */
  change: {
    size: 384,
    once: true,
    draw: (t, colour) =>
      around(12, 92 * easeOut(t), t / 4, (x, y, i) =>
        flat(spark(x, y, (i % 2 ? 14 : 9) * (1 - t * 0.6)), i % 2 ? '#FFFFFF' : colour),
      ) +
      faded(
        1 - t,
        flat(box(64, 0, 72, 190, 36), '#FFFBE0', 0.8) +
          glow(100, 100, 96, ['#FFFFFF', `${colour}/0.6`, `${colour}/0`]),
      ),
  },
  /** A small helper dances. */
  cheer: { size: 256, stands: true, draw: (t) => figure('17', 'front', t * 4) },
}
