/*
 * Puts a mode's card together from the three parts of its name. The ground is a finished drawing
 * if one exists under that name, otherwise a landscape built from a row of colours; a dark glow on
 * the left, an optional landmark and the creature go on top. All chance comes from dice seeded by
 * the whole name, so a card is stable, but changing the order of draws changes its look.
 */
import { INK, mix } from '../colours'
import { Dice } from '../dice'
import { posed } from '../figures'
import { icon } from '../icons'
import { seedOf } from '../names'
import type { Painter } from '../painter'
import { shadow } from '../scenery'
import { at, box, contentOf, flat, glow, inset, shaded, star } from '../svg'
import { isThing, type ThingName, thing } from '../world/things'

// The picture on a mode's card, named `<ground>_<landmark>_<creature>`. The landmark is a thing of the maps (`tent`),
// a small thing enlarged (`chest-2`) or `none`; the left stays calm for the words.

const [WIDTH, HEIGHT] = [672, 184]
/**
 * The line on which creature and landmark stand, 12 above the lower edge.
 */
const FLOOR = 172
/** In the card's colour: the rasteriser crashes over a clip. */
const CORNERS = `<path d="${box(0, 0, WIDTH, HEIGHT)}${box(0, 0, WIDTH, HEIGHT, 17)}" fill="#FFFDF6" fill-rule="evenodd"/>`

/**
 * Collected by file name when bundling, so a new drawing is found without being listed. One named
 * like a row of GROUNDS takes that row's place.
 */
const drawn = import.meta.glob<string>('../modes/*.svg', { eager: true, query: '?raw', import: 'default' })
/** Where the creature stands in the grounds that have a landmark of their own. */
const FREE_SPOT: Record<string, number> = { cave: 466, gym: 330, wood: 584, depths: 596 }

type Ground = [high: string, low: string, land: string, grows: ThingName]
const GROUNDS: Record<string, Ground> = {
  meadow: ['#57ADF3', '#D3F3E6', '#6DBB68', 'cherry'],
  sunset: ['#8A4FA6', '#FFC28C', '#4F9A6C', 'maple'],
  desert: ['#F0A24A', '#FFEFC0', '#D9A94E', 'palm'],
  beach: ['#2F9FD9', '#C8F6F0', '#F3DFA9', 'palm'],
  ice: ['#5C8FE0', '#E4F1FB', '#DDEAF8', 'iceTree'],
  ember: ['#6B2448', '#F2685A', '#7A3446', 'ember'],
  night: ['#17133F', '#6C5AAE', '#2E6B74', 'fir'],
  mist: ['#3F7F8A', '#D6F0E4', '#4DA38A', 'fir'],
  autumn: ['#E8854A', '#FFE4B5', '#C98A3E', 'ember'],
  blossom: ['#F07FB0', '#FFEAF0', '#8ED07F', 'cherry'],
  storm: ['#3A3F80', '#8FA0F0', '#4C55B8', 'rock'],
}

/**
 * The middle part is greedy and may hold underscores: of `a_b_c_d` the landmark is `b_c`.
 */
export const path: Painter['path'] = /^adventure\/([a-z]+)_([\w-]+)_([\w-]+)$/
export const samples = [
  'adventure/cave_none_rock',
  'adventure/gym_none_stag',
  'adventure/wood_none_moth',
  'adventure/depths_none_jelly',
  'adventure/sunset_tent_bird',
  'adventure/ember_horn-2_realm-boss',
]

function land([high, low, earth]: Ground, dice: Dice): string {
  // Kept to the right of x 300, away from the words.
  const sparks = Array.from({ length: 9 }, () =>
    star(dice.between(300, 660), dice.between(10, 110), dice.between(3, 7), 4, 0.3),
  )
  // Distant hills lean towards the low sky's colour, which makes them look hazy.
  const far = mix(earth, low, 0.55)
  return (
    shaded(box(0, 0, WIDTH, HEIGHT), [high, low]) +
    glow(490, 100, 190, ['#FFFBE0/0.9', '#FFFBE0/0.3', '#FFFBE0/0'], 130) +
    flat(sparks.join(''), '#FFFFFF', 0.85) +
    shaded('M0 128Q90 84 200 122T420 118T672 104V184H0Z', [far, mix(far, earth, 0.6)]) +
    shaded('M0 156Q200 136 400 148T672 142V184H0Z', [earth, mix(earth, INK, 0.25)])
  )
}

/**
 * A name that is no thing of the maps is taken for an icon and gets a shadow of its own.
 */
function landmark(name: string, dice: Dice): string {
  if (!isThing(name))
    return at(500, FLOOR - 8, shadow(130, 26)) + inset(430, FLOOR - 144, 140, 140, '0 0 64 64', icon(name))
  // `hides` gives half the width and the height, from which the scale is chosen so that the thing
  // fits. With the fallback of 110 and 200 the limits are 1.3, 1.14 and 0.77, and the smallest
  // wins.
  const [half, height] = thing(name).hides ?? [110, 200]
  return at(510, FLOOR - 4, thing(name).draw(dice), Math.min(1.3, 125 / half, 154 / height))
}

export const paint: Painter['paint'] = ([whole, ground = '', mark = '', hero = '']) => {
  const dice = new Dice(seedOf(whole))
  const file = drawn[`../modes/${ground}.svg`]
  const ready = file && contentOf(file)
  // Unknown grounds use the meadow's colours.
  const colours = GROUNDS[ground] ?? GROUNDS.meadow!
  const back =
    (ready ?? land(colours, dice)) + glow(0, 92, 330, [`${INK}/0.5`, `${INK}/0.35`, `${INK}/0`], 400)
  // The usual 366 leaves room for the landmark near 510. Left of 400 the creature looks right,
  // towards the landmark or the open scene; beyond that it looks left.
  const x = FREE_SPOT[ground] ?? 366
  // A finished drawing gets no extra plant at the right edge. The corners come last, as they have
  // to cover everything else.
  const picture =
    back +
    (ready ? '' : at(634, 168, thing(colours[3]).draw(dice), 0.8)) +
    (mark === 'none' ? '' : landmark(mark, dice)) +
    posed(hero, x, FLOOR, 150, x < 400 ? 'right' : 'left') +
    CORNERS
  // Everything above is laid out at 672 by 184 and doubled here.
  return { width: 2 * WIDTH, height: 2 * HEIGHT, markup: at(0, 0, picture, 2) }
}
