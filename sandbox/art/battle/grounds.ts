/*
 * Draws the whole background of a battle as one string of SVG markup. The name picks a land, a
 * record of colours and things, and also seeds the dice that scatter the details, so the same name
 * gives the same picture. The parts are joined from back to front: the distance, the ground, the
 * ring, trees and shrubs, darkness if it is wanted, lamps, and light on top. All of them draw from
 * the same dice in turn, so one more throw in an early part shifts everything after it.
 */
import { INK, mix } from '../colours'
import { Dice } from '../dice'
import { MOODS, type MoodName } from '../landscape'
import { seedOf } from '../names'
import { cloud, meadow, stars, town } from '../scenery'
import { at, box, circle, flat, glow, line, oval, shaded, star } from '../svg'
import { type ThingName, thing } from '../world/things'

// A fighting ring in a land. Its gradients all run downwards, which keeps the file small.

export const [WIDTH, HEIGHT] = [960, 1680]
/** Above the feet of the farthest row, also in a long window. */
const HORIZON = 400
/**
 * The middle and the two radii, in the picture's own units. The firelight of a darkened ground
 * takes its size from here too, so both move together.
 */
const RING = { y: 800, rx: 440, ry: 374 }

interface Land {
  mood: MoodName
  /** What stands against the sky. */
  far: 'woods' | 'town' | 'sea' | 'wall'
  /**
   * From the horizon down to the lower edge. Woods and town read the second and the last colour,
   * and a grassy land also the third, so give at least three.
   */
  ground: string[]
  /** The ring's edge and its middle. */
  ring: [string, string]
  /** Large things, and small ones. */
  trees: ThingName[]
  /**
   * In a wild land it also stands in the two places of the lamps.
   */
  shrub: ThingName
  grassy?: boolean
  /** A clearing in place of the ring, without its marks and lamps. */
  wild?: boolean
}

const SAND: Land['ring'] = ['#DDB878', '#FFEDBE']
const GRASS = ['#B4E27E', '#7CC45F', '#4E9E5A', '#2F7458']
const MEADOW: Land = {
  mood: 'day',
  far: 'woods',
  ground: GRASS,
  ring: SAND,
  trees: ['oak', 'cherry'],
  shrub: 'bush',
  grassy: true,
}
const BEACH: Land = {
  mood: 'day',
  far: 'sea',
  ground: ['#FFF0C6', '#F3D596', '#D9AE72'],
  ring: ['#D2A56C', '#F8E2B0'],
  trees: ['palm'],
  shrub: 'shell',
}
const HALL: Land = {
  mood: 'night',
  far: 'wall',
  ground: ['#8C7AAE', '#6A569A', '#3D2A68'],
  ring: ['#B9A5D6', '#F3E6E0'],
  trees: ['column'],
  shrub: 'flowerPot',
}

/**
 * The key is what stands before the first dash of a name. Lands that spread MEADOW are grassy
 * without saying so, and keep its woods unless they name another distance.
 */
const LANDS: Record<string, Land> = {
  autumn: {
    mood: 'autumn',
    far: 'woods',
    ground: ['#EBC468', '#D29A48', '#A86A38', '#7A4A38'],
    ring: ['#C99A6A', '#FBE6BE'],
    trees: ['maple', 'ember'],
    shrub: 'dryGrass',
    grassy: true,
  },
  snow: {
    mood: 'snow',
    far: 'woods',
    ground: ['#FFFFFF', '#DDE9F7', '#9FB8DE'],
    ring: ['#8FBCE2', '#DDF1FB'],
    trees: ['snowFir', 'iceTree'],
    shrub: 'frost',
  },
  beach: BEACH,
  sea: BEACH,
  rock: {
    mood: 'night',
    far: 'woods',
    ground: ['#7A6C9E', '#5A4C82', '#342A58'],
    ring: ['#9A88A8', '#E0CFC4'],
    trees: ['crystal', 'rock'],
    shrub: 'glowcap',
  },
  city: { ...MEADOW, mood: 'dusk', far: 'town', ring: ['#C4AEC4', '#FBEBD8'] },
  hall: HALL,
  glade: { ...MEADOW, ring: ['#8FD06C', '#DDF3A8'], shrub: 'flowers', wild: true },
  grove: {
    ...MEADOW,
    mood: 'autumn',
    ground: ['#EBC468', '#D29A48', '#A86A38', '#7A4A38'],
    ring: ['#DDAE58', '#FBE6A8'],
    trees: ['maple', 'ember'],
    shrub: 'dryGrass',
    wild: true,
  },
  moonwood: {
    ...MEADOW,
    mood: 'night',
    ground: ['#4A9A94', '#2E6B74', '#24506A', '#22305A'],
    ring: ['#3C8888', '#A8E6CC'],
    trees: ['lanternTree', 'fir'],
    shrub: 'glowcap',
    wild: true,
  },
  1012: HALL,
}

function distance({ mood, far, ground }: Land, dice: Dice): string {
  const { sky, clouds, hills, night } = MOODS[mood]
  // Calls for count + 1 places, both edges included: a count of 8 gives 0, 120, 240 and so on up
  // to 960.
  const row = (count: number, one: (x: number) => string) =>
    Array.from({ length: count + 1 }, (_, i) => one((i * WIDTH) / count)).join('')
  const heaven = shaded(box(0, 0, WIDTH, HORIZON + 30), sky) + (night ? stars(dice, WIDTH, 300, 30) : '')
  if (far === 'wall') {
    // Six arches 192 apart, the outer two cut in half by the picture's edges. The even-odd rule
    // turns them into holes in the wall, through which the sky shows.
    const arches = row(5, (x) => `M${x - 62} ${HORIZON - 50}V220a62 62 0 0 1 124 0V${HORIZON - 50}Z`)
    return `${heaven}<path d="${box(0, 0, WIDTH, HORIZON + 30)}${arches}" fill="#503987" fill-rule="evenodd"/>${line(arches, '#F5C04E', 6)}`
  }
  // Peaks and dips take turns: at x = 120 the height is about 270, at x = 240 about 340, each up
  // to 20 off. A smaller number is higher up.
  const peaks = row(8, (x) => `L${x} ${Math.round(((x / 120) % 2 ? 270 : 340) + dice.between(-20, 20))}`)
  const behind =
    heaven +
    at(230, 250, cloud(clouds), 0.7) +
    at(720, 150, cloud(clouds), 0.9) +
    shaded(`M0 ${HORIZON}${peaks}V${HORIZON}Z`, [mix(hills[0]![1]!, '#8A7AD0', 0.55), hills[0]![0]!])
  if (far === 'sea')
    return (
      behind +
      shaded(box(0, 340, WIDTH, 90), ['#3E97DA', '#8FE3F0']) +
      line(
        row(9, (x) => `M${x} ${Math.round(dice.between(352, 385))}h40`),
        '#FFFFFF',
        4,
        0.7,
      )
    )
  // The crowns stand about 44 apart and are at least 30 in radius, so neighbours overlap and leave
  // no gap in the row.
  const woods = row(22, (x) =>
    circle(x, Math.round(HORIZON - dice.between(0, 16)), Math.round(dice.between(30, 42))),
  )
  return (
    behind +
    (far === 'town' ? at(480, 350, town(), 0.8) : '') +
    shaded(woods, [mix(ground[1]!, hills[1]![1]!, 0.6), mix(ground.at(-1)!, INK, 0.1)])
  )
}

function ring({ ring: [edge, middle], wild }: Land, dice: Dice): string {
  const { y, rx, ry } = RING
  // Ovals set along the edge give it a bumpy rim. They are flatter at the top and bottom, 18
  // against 38 at the sides, as suits ground seen at a slant.
  const scallops = Array.from({ length: 44 }, (_, i) => {
    const angle = (i / 44) * 2 * Math.PI
    return oval(
      Math.round(rx * Math.cos(angle)),
      Math.round(ry * Math.sin(angle)),
      Math.round(dice.between(34, 50)),
      Math.round(18 + 20 * Math.cos(angle) ** 2),
    )
  })
  // Drawn from large to small, each covering the middle of the one before: from 440 by 373, an
  // eighth of the way to the middle colour, down to 160 by 142 in that colour itself.
  const bands = [1, 2, 3, 4, 5, 6, 7, 8].map((i) =>
    flat(oval(0, 0, rx + 40 - i * 40, ry + 32 - i * 33), mix(edge, middle, i / 8)),
  )
  const pebbles = (colour: string, opacity: number) =>
    flat(
      Array.from({ length: 22 }, () => {
        // The reach from 0.45 to 0.95 keeps pebbles off the middle and inside the rim.
        const [angle, far] = [dice.between(0, 2 * Math.PI), dice.between(0.45, 0.95)]
        return oval(
          Math.round(rx * far * Math.cos(angle)),
          Math.round(ry * far * Math.sin(angle)),
          5 + dice.below(9),
          4,
        )
      }).join(''),
      colour,
      opacity,
    )
  return at(
    WIDTH / 2,
    y,
    flat(oval(0, 8, rx + 40, ry + 22), INK, 0.1) +
      flat(scallops.join(''), edge) +
      bands.join('') +
      pebbles(mix(edge, INK, 0.2), 0.3) +
      pebbles('#FFFFFF', 0.4) +
      (wild
        ? ''
        : line(oval(0, -10, 238, 150), '#FFFFFF', 7, 0.5) +
          at(0, -10, flat(star(0, 0, 120, 8, 0.42), edge, 0.35), '1 0.62')),
  )
}

/** Sunbeams, and an ink shade towards the edges: the look goes to the middle. */
function light({ mood }: Land): string {
  const beams = MOODS[mood].night
    ? ''
    : shaded('M113 0h60l497 1180H460ZM337 0h33l486 1020H730Z', ['#FFF9D8/0.34', '#FFF9D8/0'])
  const shade = [0, 0, 0, 0, 0.24, 0.5, 0.5, 0.5].map((opacity) => `${INK}/${opacity}`)
  return beams + glow(WIDTH / 2, HEIGHT / 2, 800, shade, 1420)
}

/** Clear of the twelve and their pets in every window: x, y, scale. */
// biome-ignore format: a table
const TREES = [[330, 404, 0.8], [850, 438, 1.7], [112, 448, 1.8], [24, 590, 1.5], [936, 600, 1.5], [40, 1130, 1.7], [930, 1150, 1.7]] as const
// biome-ignore format: a table
const SHRUBS = [[108, 810, 1.3], [856, 890, 1.3], [150, 1230, 2], [810, 1240, 1.8], [300, 1420, 1.6], [700, 1500, 1.8], [60, 1560, 2.2]] as const
// biome-ignore format: a table
const LAMPS = [[152, 760, 1.3], [812, 836, 1.35]] as const

const LAMPLIGHT = ['#FFE9A8/0.75', '#FFC86A/0.3', '#FFC86A/0']
const FIRELIGHT = ['#FFB65C/0.42', '#FFAE5C/0.26', '#FFA65C/0']

/** All is dark, but for what the lamps shine on. */
function nightfall({ wild }: Land): string {
  // A lamp's place is its foot, so the glow is lifted with its scale: for the first lamp 62 * 1.3,
  // about 81, up to y = 679.
  const lit = wild ? [] : LAMPS.map(([x, y, scale]) => glow(x, y - 62 * scale, 230, LAMPLIGHT))
  return (
    flat(box(0, 0, WIDTH, HEIGHT), '#1C1B58', 0.46) +
    glow(WIDTH / 2, RING.y, RING.rx, FIRELIGHT, RING.ry) +
    lit.join('')
  )
}

/** The name is that of a map's land, like `snow-1`; any other is a meadow. */
export function battleGround(name: string, byNight = false): string {
  const own = LANDS[name.split('-')[0]!] ?? MEADOW
  // A land whose mood is already night keeps its own look. The others get a copy with the night
  // mood, so the shared record stays as it is; the new mood brings a night sky and takes the
  // sunbeams away.
  const darkens = byNight && !MOODS[own.mood].night
  const land: Land = darkens ? { ...own, mood: 'night' } : own
  const dice = new Dice(seedOf(name))
  const stand = (places: readonly (readonly [number, number, number])[], kinds: ThingName[]) =>
    places
      .map(([x, y, scale], i) => at(x, y, thing(kinds[(i + 1) % kinds.length]!).draw(dice), scale))
      .join('')
  // The ground starts at 420 at the sides and bulges to 398 in the middle, while the sky reaches
  // down to 430, so nothing stays bare between them. The darkness goes over trees and shrubs but
  // under the lamps, which therefore stay bright.
  return (
    distance(land, dice) +
    shaded(
      `M0 ${HORIZON + 20}Q${WIDTH / 2} ${HORIZON - 24} ${WIDTH} ${HORIZON + 20}V${HEIGHT}H0Z`,
      land.ground,
    ) +
    (land.grassy
      ? meadow(dice, 0, HORIZON + 40, WIDTH, HEIGHT - HORIZON - 40, mix(land.ground[2]!, INK, 0.1))
      : '') +
    ring(land, dice) +
    stand(TREES, land.trees) +
    stand(SHRUBS, [land.shrub]) +
    (darkens ? nightfall(land) : '') +
    stand(LAMPS, [land.wild ? land.shrub : 'lamp']) +
    light(land)
  )
}
