/*
 * Draws three kinds of picture for the guild race, chosen by which group of the path has matched:
 * the track itself, a still obstacle on its shadow, or an animated reel. The track is built from
 * seeded dice, so it comes out the same each time, and its patterns are spaced to continue when it
 * is stacked on itself. Obstacles and reels are tables of functions, so just the requested one is
 * drawn.
 */
import { drift, flash, held, several, TURN, wave } from '../battle/moves'
import { fleck, loop, once, type Reel, reelFile } from '../battle/reel'
import { BLAZE, DROP, GUST, STREAK, shape, thing as token, WHIRL } from '../battle/shapes'
import { INK } from '../colours'
import { Dice } from '../dice'
import type { Drawing, Painter } from '../painter'
import { bush, meadow, shadow, streetLamp, tree } from '../scenery'
import { at, box, circle, flat, glint, glow, line, oval, repeated, solid, star } from '../svg'

// The track of the guild race, what stands in its way, and what moves on it.

export const path: Painter['path'] =
  /^alliancerace\/(?:bg|obstacle\/(hurdle|boulder|bomb)|(coin|diamond|fire|whirl|dash|mana)\/skeleton)$/
export const samples = ['alliancerace/bg', 'alliancerace/obstacle/bomb', 'alliancerace/fire/skeleton']

/**
 * Three lanes make a road of 456, which leaves 156 on either side of a track 768 wide.
 */
const LANE = 152
const BUNTING = ['#57ADF3', '#FFC63F', '#F56F60']

/** Its upper edge goes on at its lower one. */
function track(): Drawing {
  const [width, height] = [768, 720]
  const [left, road] = [(width - 3 * LANE) / 2, 3 * LANE]
  const dice = new Dice(4)
  // Six periods of 120 add up to the height of 720, so the rhythm goes on across the seam.
  // Changing the height or a period means changing the other.
  const dashes = repeated(6, (i) =>
    [1, 2].map((lane) => box(left + lane * LANE - 3, 120 * i + 28, 6, 64, 3)).join(''),
  )
  // Blocks of 60 in steps of 120: `kerb(0)` and `kerb(1)` fill each other's gaps, which gives the
  // kerb its two alternating colours.
  const kerb = (odd: number) =>
    repeated(6, (i) => [left - 14, left + road].map((x) => box(x, 120 * i + 60 * odd, 14, 60)).join(''))
  // Even rows hold six whole slabs of 76, odd rows are shifted by half a slab and need a seventh.
  // Twelve rows of 60 fill the height, and being an even number they keep the pattern intact over
  // the seam.
  const slabs = repeated(12, (i) =>
    repeated(i % 2 ? 7 : 6, (j) => {
      const [x, end] = [(j - (i % 2) / 2) * 76, (j + 1 - (i % 2) / 2) * 76]
      // Cuts the outer slabs off at the road's edges and leaves a joint of 3 on both sides. In row
      // 1 the first slab would run from -38 to 38; it is drawn from 3 to 35.
      const [from, to] = [Math.max(0, x) + 3, Math.min(road, end) - 3]
      return box(left + from, 60 * i + 3, to - from, 54, 9)
    }),
  )
  // Steps of 120 land on the even rows, where the slabs are not shifted, so a worn patch covers
  // one slab exactly.
  const worn = repeated(16, () => box(left + 3 + 76 * dice.below(6), 3 + 120 * dice.below(6), 70, 54, 9))
  const chevron = 'M-30 22L0-8L30 22V0L0-30L-30 0Z'
  const chalk = [0, 1, 2]
    .map((lane) => {
      // The marks step down from lane to lane. The stars wrap round: in the last lane y is 530,
      // and 860 % 720 puts the star at 140. No mark may reach across the seam, or it would be cut.
      const [x, y] = [left + (lane + 0.5) * LANE, 150 + 190 * lane]
      return (
        at(x, y, flat(chevron, '#FFF6E2', 0.75)) +
        at(x, y + 44, flat(chevron, '#FFF6E2', 0.5)) +
        at(x, (y + 330) % height, flat(star(0, 0, 30), BUNTING[lane]!, 0.5), 1, 12)
      )
    })
    .join('')
  const petals = repeated(34, () =>
    oval(left + dice.between(12, road - 12), dice.between(8, height - 8), 6, 4),
  )
  // Listed from top to bottom, so that what stands lower overlaps what is behind it. The right
  // side gets mirrored distances and a shift of 90, which keeps the two sides from matching.
  const side = (near: number, far: number, shift: number) =>
    at(far, 130 + shift, tree('gold')) +
    at(near, 200 + shift, bush()) +
    at(near, 390 + shift, streetLamp()) +
    at(far, 440 + shift, tree('red')) +
    at(near, 590 + shift, tree('green'), 0.8)
  const markup =
    flat(box(0, 0, width, height), '#8CCB62') +
    meadow(dice, 10, 16, width - 20, height - 32, '#5BA84E') +
    flat(box(left - 17, 0, road + 34, height), INK, 0.55) +
    flat(box(left, 0, road, height), '#C99A68') +
    flat(slabs, '#EBC48E') +
    flat(worn, '#F6D9AC', 0.8) +
    flat(box(left + LANE, 0, LANE, height), '#FFF6E2', 0.16) +
    chalk +
    flat(petals, '#FF9FBE', 0.85) +
    flat(dashes + kerb(0), '#FFF6E2') +
    flat(kerb(1), '#F56F60') +
    side(112, 46, 0) +
    side(width - 112, width - 46, 90)
  return { width, height, markup }
}

/** Around (0, 0), 160 across. */
const OBSTACLES: Record<string, () => string> = {
  hurdle: () =>
    solid(box(-62, -34, 16, 84, 5) + box(46, -34, 16, 84, 5), '#A8693C', 7) +
    [-26, 8]
      .map(
        (y) =>
          solid(box(-74, y, 148, 24, 6), '#FFF6E2', 7) +
          flat([-58, -14, 30].map((x) => `M${x + 10} ${y}h20l-10 24h-20Z`).join(''), '#E9584F'),
      )
      .join(''),
  boulder: () =>
    solid('M-66 44L-70 0L-36-46L22-54L62-18L70 42Q0 60-66 44Z', '#9A93B0', 8) +
    flat('M-36-46L22-54L62-18L10-8L-30-14Z', '#FFFFFF', 0.3) +
    line('M10-8L4 22L14 50M-30-14L-44 16', INK, 4, 0.4),
  bomb: () =>
    line('M14-40Q24-66 44-56', '#7E5540', 7) +
    glow(48, -56, 22, ['#FFE27A', '#FFE27A/0']) +
    solid(star(48, -56, 15, 6), '#FFB02A', 3) +
    at(12, -36, solid(box(-14, -10, 28, 20, 4), '#B9C6DA', 7), 1, 18) +
    solid(circle(0, 10, 46), '#4D4458', 8) +
    glint('M-30 0Q-26-20-8-24', 6),
}

/**
 * The width follows half a turn of a cosine without its sign, so it runs from 80 down to 28 and
 * back to 80, and the loop closes without a jump. The share of 0.35 keeps the token from vanishing
 * when it is edge-on.
 */
const spinning = (name: string): Reel =>
  loop(
    1.2,
    fleck(token(name, 144), 0, 1.2, (t) => ({
      y: 5 * wave(t),
      size: 80 * (0.35 + 0.65 * Math.abs(Math.cos(TURN * t * 0.5))),
      tall: 80,
    })),
  )

const LOGS = shape(
  [-16, 16].map((turn) => at(0, 0, solid(box(-46, -8, 92, 16, 8), '#8F5B35', 5), 1, turn)).join(''),
  160,
)

const REELS: Record<string, () => Reel> = {
  coin: () => spinning('coin'),
  diamond: () => spinning('diamond'),
  // An `x` of 0 is falsy and so picks the larger size for the middle flame. Adding `i / 3` to the
  // time sets the three flames a third of a loop apart, so they don't flicker together.
  fire: () =>
    loop(
      0.6,
      fleck(LOGS, 0, 0.6, () => ({ y: -40, size: 150 })),
      [-40, 40, 0].map((x, i) =>
        fleck(BLAZE, 0, 0.6, (t) => ({
          x,
          y: -44,
          size: x ? 84 : 128,
          tall: (x ? 92 : 136) + 12 * wave(t + i / 3),
        })),
      ),
    ),
  // Both layers make one full turn within the loop, so the end meets the beginning.
  whirl: () =>
    loop(
      0.6,
      fleck(WHIRL, 0, 0.6, (t) => ({ size: 164, turn: 360 * t })),
      fleck(GUST, 0, 0.6, (t) => ({ size: 100, turn: 360 * t })),
    ),
  // Six streaks start a fifteenth of a second apart; 6 / 15 is the loop's length of 0.4, so the
  // spacing stays even over the repeat. Another number of streaks needs another step.
  dash: () =>
    loop(
      0.4,
      several(6, (i) =>
        fleck(
          STREAK,
          i / 15,
          0.3,
          (t) => ({
            x: [-64, 30, -26, 66, 0, -46][i]!,
            y: 90 - 220 * t,
            size: 130,
            tall: 26,
            turn: 90,
            opacity: held(t),
          }),
          { colour: '#FFFFFF' },
        ),
      ),
    ),
  mana: () => once(flash('#57ADF3', 190, {}, 0.5), drift(DROP, 6, 38, 0.3, 0.55, 120)),
}

/**
 * At most one of the two groups is set, and for `bg` neither is. The lookups have no fallback: a
 * name added to the pattern needs its entry in REELS or OBSTACLES too.
 */
export const paint: Painter['paint'] = ([, obstacle, reel]) => {
  if (reel) return reelFile(REELS[reel]!())
  if (!obstacle) return track()
  // Obstacles are drawn 160 across around the origin, so doubling them fills the 320.
  return { width: 320, height: 320, markup: at(160, 160, at(0, 50, shadow(156)) + OBSTACLES[obstacle]!(), 2) }
}
