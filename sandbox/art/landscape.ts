/*
 * Paints hilly backgrounds as SVG markup and decides which mood a picture's name calls for. A mood
 * is only a set of colours and a night flag; `landscape` takes the shapes from a seed and the
 * size. One `Dice` is handed through all the steps, so the order of the calls matters as much as
 * the seed. Layers are joined from the sky to the meadow, each covering what lies behind it.
 */
import { Dice } from './dice'
import { seedOf } from './names'
import { cloud, meadow, moon, stars, sun, town, tree } from './scenery'
import { at, box, shaded } from './svg'

interface Mood {
  sky: string[]
  clouds: string[]
  /** From far to near, each lit and dark. */
  hills: string[][]
  grass: string
  /**
   * Also true for dusk: it brings the moon, the stars and the blue trees.
   */
  night: boolean
}

/**
 * `satisfies` checks each mood but keeps the keys as literal types for `MoodName`. The order of
 * the keys counts: `moodOf` picks by position, so adding or moving a mood changes pictures whose
 * names give none.
 */
export const MOODS = {
  dusk: {
    sky: ['#2E2263', '#4E3890', '#8A4FA6', '#C973AC', '#FF9D8C', '#FFD59A', '#FFE9BE'],
    clouds: ['#FFE9DC', '#F2A9BE', '#E08FB4'],
    hills: [
      ['#B973B8', '#E79AAE'],
      ['#7A55A8', '#B277B5'],
      ['#6FAE74', '#3F7F6A'],
      ['#5FA871', '#2F6E68'],
    ],
    grass: '#9BDB86',
    night: true,
  },
  day: {
    sky: ['#8FD7F2', '#B4E6EC', '#D3F3E6', '#FFF3CF'],
    clouds: ['#FFFFFF', '#F4FBFF', '#D8EEF6'],
    hills: [
      ['#BCE6C4', '#A8DDB0'],
      ['#8ED07F', '#6DBB68'],
      ['#A5DE7C', '#74BE62'],
      ['#9BD873', '#5FAE5B'],
    ],
    grass: '#4F9A4C',
    night: false,
  },
  night: {
    sky: ['#17133F', '#26205F', '#3D3186', '#5D4BA6', '#8C73C4'],
    clouds: ['#8E7CC9', '#6C5AAE', '#4E3F8C'],
    hills: [
      ['#5B4C9C', '#4A3D85'],
      ['#3F3A7E', '#342F6B'],
      ['#2F5F7A', '#264A66'],
      ['#2E6B74', '#1F4458'],
    ],
    grass: '#63B59B',
    night: true,
  },
  snow: {
    sky: ['#7FB6E8', '#B5D8F4', '#E4F1FB', '#FFF6EC'],
    clouds: ['#FFFFFF', '#F2F7FF', '#D5E2F5'],
    hills: [
      ['#C9DCF2', '#B3CBE8'],
      ['#DDEAF8', '#BFD5EE'],
      ['#F6FAFF', '#D2E1F3'],
      ['#FFFFFF', '#D9E6F5'],
    ],
    grass: '#A9C4E2',
    night: false,
  },
  autumn: {
    sky: ['#F2A66B', '#F9C98C', '#FFE4B5', '#FFF4D6'],
    clouds: ['#FFF8EA', '#FFE6C8', '#F6C9A6'],
    hills: [
      ['#E7B98C', '#D9A277'],
      ['#DE9A5A', '#C67B45'],
      ['#E8B45A', '#C98A3E'],
      ['#D9A94E', '#AE7A38'],
    ],
    grass: '#9C6B2E',
    night: false,
  },
} satisfies Record<string, Mood>
export type MoodName = keyof typeof MOODS

/** Of the lands that the maps show. */
const LANDS: Record<string, MoodName> = {
  city: 'dusk',
  field: 'day',
  beach: 'day',
  woods: 'day',
  sea: 'day',
  rock: 'night',
}

/** A picture's name may begin with its mood or with its land, like `snow-4`; else the mood comes from its letters. */
export function moodOf(name: string): MoodName {
  // Without a hyphen this is the whole name.
  const kind = name.split('-')[0]!
  const moods = Object.keys(MOODS) as MoodName[]
  // A mood goes before a land, and the seed decides last: a seed of 7 gives 7 % 5 = 2, which is
  // `night`.
  return moods.find((mood) => mood === kind) ?? LANDS[kind] ?? moods[seedOf(name) % moods.length]!
}

/**
 * One row of hills, filled from `top` down to `foot`. It takes one number from the dice per hill,
 * and a wider picture has more hills.
 */
function hills(
  dice: Dice,
  width: number,
  foot: number,
  top: number,
  rise: number,
  colours: readonly string[],
) {
  const count = Math.max(2, Math.round(width / 230))
  // Each reaches into its neighbours, so that the valleys between them are gentle.
  const ridge = Array.from({ length: count }, (_, i) => {
    // For a width of 720 there are 3 hills: the first runs from -84 to 324 and the second starts
    // at 156. The outer ones pass the picture's edges, so no gap shows there.
    const [left, middle, right] = [i - 0.35, i + 0.5, i + 1.35].map((at) => Math.round((at / count) * width))
    // The curve climbs only half way to its control point, so a `rise` of 100 gives hills 35 to 70
    // high.
    return `M${left} ${foot}V${top}Q${middle} ${Math.round(top - dice.between(0.7, 1.4) * rise)} ${right} ${top}V${foot}Z`
  })
  return shaded(ridge.join(''), colours)
}

/**
 * A view over hills: sky above the horizon, a meadow in front.
 * The same seed is the same place in every mood. `townAt`: share of the width where a town lies, else it is chance.
 */
export function landscape(
  seed: number,
  mood: MoodName,
  width: number,
  height: number,
  horizon = height * 0.55,
  townAt?: number,
) {
  const { sky, clouds, hills: colours, grass, night } = MOODS[mood]
  const dice = new Dice(seed)
  // Scales the things in the view with the width: 0.5 at 360, and no more than 1.4 from 1008 on.
  const size = Math.min(1.4, width / 720)
  const light = at(
    width * dice.between(0.3, 0.7),
    horizon * dice.between(0.3, 0.5),
    night ? moon(110 * size) : sun(44 * size),
  )
  const drifting = [0.15, 0.8, 0.45].map((x, i) =>
    at(
      width * (x + dice.between(-0.1, 0.1)),
      horizon * (0.25 + i * 0.2),
      cloud(clouds),
      size * dice.between(0.5, 1.1),
    ),
  )
  const depth = height - horizon
  // The cast holds only while each mood lists exactly four pairs; the last one colours the ground
  // in front.
  const [far, middle, near, ground] = colours as [string[], string[], string[], string[]]
  // A height of 400 puts the horizon at 220, the depth at 180 and this edge at 270.4.
  const front = horizon + depth * 0.28
  const kind = night ? 'blue' : mood === 'autumn' ? 'gold' : mood === 'snow' ? 'blue' : 'green'
  // The outer two trees (`i` of 0 and 3) are larger and stand lower, which makes them look nearer.
  const trees = [0.04, 0.2, 0.82, 0.97].map((x, i) =>
    at(width * x, front + (i % 3 ? 16 : 44) * size, tree(kind, false), size * (i % 3 ? 1 : 1.4)),
  )
  // The sky reaches a little below `front`, so nothing stays bare between the hills. The town
  // comes before the near hills and the trees before the ground, so their feet can be hidden. A
  // given `townAt` skips both the roll and the draw for the town's place.
  return (
    shaded(box(0, 0, width, horizon + depth * 0.3), sky) +
    (night ? stars(dice, width, horizon * 0.8, 36) : '') +
    light +
    drifting.join('') +
    hills(dice, width, height, horizon, depth * 0.3, far) +
    hills(dice, width, height, horizon + depth * 0.12, depth * 0.2, middle) +
    (townAt || dice.roll() < 0.6
      ? at(width * (townAt ?? dice.between(0.35, 0.65)), horizon + depth * 0.14, town(), size * 0.7)
      : '') +
    hills(dice, width, height, horizon + depth * 0.22, depth * 0.1, near) +
    trees.join('') +
    shaded(
      `M0 ${front}Q${width * 0.3} ${front - depth * 0.08} ${width * 0.55} ${front}T${width} ${front}V${height}H0Z`,
      ground,
    ) +
    meadow(dice, 0, front + 20, width, height - front - 20, grass)
  )
}
