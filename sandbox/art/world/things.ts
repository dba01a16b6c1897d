/*
 * Keeps the catalogue of what can stand on a land, tying each name to a drawing and to the sizes
 * that say where it blocks the way or hides a walker. Loose text is narrowed to a known name by
 * the guard at the end, and the lookup then gives the entry in its general form. The sizes are
 * written by hand and not measured from the pictures, so a drawing that changes its outline needs
 * new numbers here.
 */
import type { Dice } from '../dice'
import { bush, fountain, house, oldTree, type ROOFS, streetLamp, type TREES, tree } from '../scenery'
import { at } from '../svg'
import { crystal, fir, flowers, glowcap, lily, palm, reeds, rock, shell, stump, tallGrass } from './plants'
import {
  badge,
  banner,
  bench,
  campfire,
  column,
  crates,
  doorway,
  fence,
  flowerPot,
  garden,
  gate,
  hall,
  nest,
  signpost,
  stall,
  tent,
  well,
} from './works'

/** Something that stands on the land; sizes in pixels of the land's picture. */
interface Thing {
  /** Standing on (0, 0). */
  draw(dice: Dice): string
  /** Half the width, and the depth behind its foot, where nobody can walk. */
  body?: readonly [half: number, depth: number]
  /** Half the width and the height that hide who walks behind it. */
  hides?: readonly [half: number, height: number]
  /** A tree hides only those behind its crown: half the width of that, and where it begins and ends. */
  crown?: readonly [half: number, low: number, top: number]
}

/**
 * Without "as const" the pairs would widen to number[], which does not fit the fixed-length tuples
 * of Thing.
 */
const BUILDING = { body: [104, 150], hides: [104, 212] } as const
const TREE = { body: [20, 22], hides: [48, 104], crown: [42, 24, 96] } as const
/**
 * Keeps the trunk of a tree but lets the crown begin at 2 instead of 24, since the lowest branches
 * of a fir hang almost to the ground.
 */
const FIR = { ...TREE, crown: [33, 2, 94] } as const

const home = (roof: keyof typeof ROOFS, sign = ''): Thing => ({
  ...BUILDING,
  draw: () => house(roof, 190, sign && badge(sign)),
})
/**
 * The sizes follow the picture of the hall: its tower walls end 172 from the middle, and its
 * flagpoles reach 280 high.
 */
const great = (roof: keyof typeof ROOFS, sign: string): Thing => ({
  body: [176, 160],
  hides: [176, 290],
  draw: () => hall(roof, sign),
})
const wood = (kind: keyof typeof TREES): Thing => ({
  ...TREE,
  // With an offset of zero, "at" only scales, and it does so around the foot, so a larger tree
  // still stands on its spot. The body and crown stay the same whatever the dice give.
  draw: (dice) => at(0, 0, tree(kind), dice.between(0.92, 1.12)),
})

/**
 * "satisfies" checks every entry yet keeps the exact keys, from which ThingName is made. A gate
 * has no body, so one can walk through it; gatePost draws nothing and supplies the body of one
 * pillar, so the two are put together. Wrappers such as the one for grass keep the dice from
 * landing in the parameter for colours.
 */
const THINGS = {
  oak: wood('green'),
  cherry: wood('pink'),
  maple: wood('gold'),
  fir: { ...FIR, draw: (dice) => at(0, 0, fir(), dice.between(0.9, 1.15)) },
  lanternTree: {
    body: [34, 36],
    hides: [130, 300],
    crown: [110, 140, 350],
    // The sizes above are not scaled along with the picture, so changing 0.74 means changing them
    // as well.
    draw: () => at(0, 0, oldTree(), 0.74),
  },
  bush: { body: [30, 20], draw: () => bush() },
  flowers: { draw: flowers },
  grass: { draw: () => tallGrass() },
  rock: { body: [32, 26], draw: (dice) => at(0, 0, rock(), dice.between(0.8, 1.3)) },
  stump: { body: [22, 18], draw: () => stump() },
  ember: wood('red'),
  iceTree: wood('blue'),
  snowFir: { ...FIR, draw: (dice) => at(0, 0, fir(['#FFFFFF', '#6FA9C4']), dice.between(0.9, 1.15)) },
  palm: { ...TREE, crown: [52, 74, 126], draw: (dice) => at(0, 0, palm(), dice.between(0.95, 1.2)) },
  dryGrass: { draw: () => tallGrass(['#A8783A', '#CC9A4A', '#EBC06A']) },
  frost: { draw: () => tallGrass(['#7FA6CC', '#A6C6E4', '#D6E8F8']) },
  shell: { draw: () => shell() },
  crystal: { body: [34, 22], draw: crystal },
  glowcap: { body: [26, 18], draw: () => glowcap() },
  lily: { draw: () => lily() },
  reeds: { draw: () => reeds() },

  redHouse: home('red'),
  blueHouse: home('blue'),
  tealHouse: home('teal'),
  careHouse: home('red', 'friend'),
  shop: home('orange', 'shop'),
  post: home('blue', 'mail'),
  nursery: home('teal', 'egg-3'),
  library: home('purple', 'map'),
  gym: great('blue', 'arena'),
  groveGym: great('teal', 'herb'),
  tideGym: great('blue', 'drop'),
  emberGym: great('red', 'flame'),
  thunderGym: great('orange', 'battery'),
  cragGym: great('teal', 'ore'),
  duskGym: great('purple', 'moon-2'),
  guildHall: great('purple', 'guild'),

  fountain: { body: [112, 56], hides: [50, 110], draw: () => fountain() },
  lamp: { body: [14, 14], draw: () => streetLamp() },
  bench: { body: [42, 20], draw: () => bench() },
  stall: { body: [70, 50], hides: [78, 130], draw: stall },
  crates: { body: [38, 28], draw: () => crates() },
  well: { body: [46, 34], hides: [46, 110], draw: () => well() },
  garden: { body: [96, 70], draw: garden },
  fence: { body: [50, 12], draw: () => fence() },
  sign: { body: [14, 12], draw: () => signpost() },
  gate: { draw: () => gate() },
  gatePost: { body: [26, 26], draw: () => '' },
  homeDoor: { hides: [52, 112], draw: () => doorway('city') },
  tent: { body: [84, 66], hides: [70, 120], draw: () => tent() },
  column: { body: [26, 24], hides: [28, 180], draw: () => column() },
  banner: { draw: banner },
  flowerPot: { body: [24, 20], draw: () => flowerPot() },
  nest: { body: [48, 30], draw: nest },
  campfire: { body: [34, 26], draw: () => campfire() },
} satisfies Record<string, Thing>
export type ThingName = keyof typeof THINGS
/**
 * Looks at own keys only, so inherited names such as "toString" are refused, which the "in"
 * operator would let through.
 */
export const isThing = (name: string): name is ThingName => Object.hasOwn(THINGS, name)

/**
 * The return type widens the entry to Thing, so callers can ask for body, hides or crown on any
 * name and get undefined where it has none.
 */
export const thing = (name: ThingName): Thing => THINGS[name]
