import { Land, type Places } from './land'
import type { ThingName } from './things'

/** What grows on an island: its trees, and what lies between them. */
export const FLORA = {
  palm: [['palm'], ['shell', 'flowers', 'grass']],
  blossom: [
    ['cherry', 'cherry', 'bush'],
    ['flowers', 'flowers', 'grass'],
  ],
  amber: [
    ['maple', 'ember'],
    ['dryGrass', 'stump', 'flowers'],
  ],
  frost: [
    ['iceTree', 'snowFir'],
    ['frost', 'rock'],
  ],
  crystal: [
    ['crystal', 'fir'],
    ['glowcap', 'rock', 'grass'],
  ],
} satisfies Record<string, [ThingName[], ThingName[]]>
export type Flora = keyof typeof FLORA

export const lairPlaces = {
  born: [32, 42],
  gate: [32, 47],
  folk: {},
  /** The main beast's place comes first. */
  wild: [
    [32, 27],
    [26, 36],
    [38, 36],
    [26, 50],
    [38, 50],
    [18, 25],
  ],
} satisfies Places

export const cayPlaces = {
  born: [32, 52],
  gate: [32, 12],
  folk: {},
  /** Two nooks at the landing, two clearings on the way, and a nook between these. */
  wild: [
    [27, 49],
    [38, 48],
    [32, 39],
    [32, 23],
    [44, 31],
  ],
} satisfies Places

function planted(land: Land, flora: Flora): Land {
  const [trees, low] = FLORA[flora]
  return land.scatter(trees, 60, [2, 2, 62, 62], 2.8).scatter(low, 70, [2, 2, 62, 62], 2)
}

/** A round island with a stone circle, around which beasts live. */
function lair(seed: number, flora: Flora): Land {
  const { born, wild } = lairPlaces
  const land = new Land(64, seed, lairPlaces, 'sea')
    .winding('isle', 26, [24, 26], [33, 24], [37, 36], [32, 46])
    .ground('stone', 10, wild[0]!)
    .put('column', [27, 24], [37, 24])
    .put('lamp', [29.4, 31], [34.6, 31])
  for (const den of wild) land.ground('earth', 2.4, born, den)
  for (const den of wild.slice(1)) land.ground('earth', 6, den)
  return planted(land, flora)
}

/** A long island with one way from its landing to its far end. */
function cay(seed: number, flora: Flora): Land {
  const { born, gate, wild } = cayPlaces
  const land = new Land(64, seed, cayPlaces, 'sea')
    .winding('isle', 21, [32, 50], [31, 40], [34, 28], [32, 15])
    .ground('isle', 13, [38, 31], [45, 31])
    .ground('earth', 3.4, born, gate)
    .ground('stone', 7, gate)
    .put('crates', [36, 55])
    .put('lamp', [27.6, 12], [36.4, 12])
  for (const clearing of wild.slice(2, 4)) land.ground('earth', 12, clearing)
  for (const nook of [...wild.slice(0, 2), ...wild.slice(4)])
    land.ground('earth', 2.6, [32, nook[1]], nook).ground('earth', 5, nook)
  return planted(land, flora)
}

/** Kinds of land, named like `palmlair` and `frostcay`. */
export const atolls = Object.fromEntries(
  (Object.keys(FLORA) as Flora[]).flatMap((flora) => [
    [`${flora}lair`, (seed: number) => lair(seed, flora)],
    [`${flora}cay`, (seed: number) => cay(seed, flora)],
  ]),
)
