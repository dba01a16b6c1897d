/*
 * Builds the two reels for a creature coming and going, both out of flecks placed around one
 * ground line. Arrival runs for 2.35 s and hangs on one moment, the opening: beam, smoke and stars
 * are timed from it. The fall takes 1.1 s and uses the same smoke, from its first moment.
 */
import { arch, FEET, flash, held, out, several, shock, spray, sprout, wave } from './moves'
import { fleck, once, type Reel } from './reel'
import { BEAM, GLOW, PUFF, SIGIL, STAR, STARLET, TWINKLE, thing } from './shapes'

// The client plays both 60 above a unit's origin.
const GROUND = FEET - 60
const MIDDLE = GROUND + 56
/** Seconds until the lantern opens; the creature is there 0.2 s later. */
const OPENS = 1.6

/**
 * Three flecks in a row carry it: up to 0.45 s, to 0.8 s and to 1.65 s. Each starts in the pose
 * where the last one ends, 30 above the ground, size 72 and unturned; change one end and the
 * lantern jumps.
 */
const LANTERN = thing('lamp-5', 128)

/**
 * Six puffs 1.05 radians apart make a nearly even circle, as a full turn is about 6.28.
 */
const cloud = (from: number, seconds: number) =>
  several(6, (i) =>
    fleck(PUFF, from, seconds, (t) => {
      // A quick puff, then a slow spread: 20 at first, about 37 at t = 0.25, 78 at the end.
      const reach = 20 + 44 * t * t + 14 * out(t * 4)
      return {
        x: reach * Math.cos(i * 1.05),
        y: MIDDLE + reach * Math.sin(i * 1.05),
        size: 88 * out(0.2 + t * 5) * held(t, 0, 0.5),
        turn: (i % 2 ? 30 : -30) * t,
      }
    }),
  )

/** A lantern is thrown in, bounces, trembles and lets its creature out. */
export const arrival = (): Reel =>
  once(
    fleck(
      SIGIL,
      0.45,
      1.75,
      (t) => ({ y: GROUND, size: 150 * out(t * 4), turn: 200 * t, opacity: held(t, 0, 0.2) }),
      { colour: '#FFF3B0', lying: true },
    ),
    shock('#FFFFFF', 170, { y: GROUND, from: 0.45 }, true),
    fleck(GLOW, 0.8, OPENS - 0.7, (t) => ({ y: GROUND + 34, size: 70 + 110 * t, opacity: t }), {
      colour: '#FFE27A',
    }),
    fleck(LANTERN, 0, 0.45, (t) => ({
      x: -110 * (1 - t),
      y: GROUND + 30 + 190 * (1 - t * t),
      size: 72,
      turn: 360 * (1 - t),
      opacity: out(t * 3),
    })),
    fleck(LANTERN, 0.45, 0.35, (t) => ({ y: GROUND + 30 + 40 * arch(t), size: 72 })),
    fleck(LANTERN, 0.8, OPENS - 0.75, (t) => ({
      y: GROUND + 30 + 10 * t,
      size: 72 + 18 * t * t,
      turn: 18 * t * wave(t * 3),
    })),
    sprout(BEAM, 130, 250, { y: GROUND, from: OPENS - 0.1 }, 0.7),
    cloud(OPENS, 0.75),
    spray(STARLET, { count: 6, reach: 100, size: 36, spin: 120, y: MIDDLE, from: OPENS + 0.2 }),
  )

/** It goes up in smoke, and its light floats home. */
export const fall = (): Reel =>
  once(
    shock('#FFFFFF', 200, { y: GROUND }, true),
    cloud(0, 0.6),
    spray(STAR, { count: 5, reach: 92, size: 34, spin: 220, fall: 40, y: MIDDLE + 20, seconds: 0.65 }),
    flash('#C9B7F0', 120, { y: MIDDLE, from: 0.3 }, 0.4),
    [GLOW, TWINKLE].map((light, i) =>
      fleck(
        light,
        0.3,
        0.8,
        (t) => ({ x: 12 * wave(t * 1.5), y: MIDDLE + 130 * t, size: (84 - 34 * i) * held(t, 0.2, 0.5) }),
        { colour: i ? '#FFFFFF' : '#FFC63F' },
      ),
    ),
  )
