/*
 * Paints two kinds of picture: scenes of a place in one of three views, and playing cards. A scene
 * combines a table of places, holding colours, building, plant and creature, with a table of
 * views, holding size and scale, so one routine serves every pairing. Buildings are drawn around a
 * base point at 0, 0 with their height going into negative y, which lets scenes and the card's
 * back scale them freely.
 */
import { INK, mix } from '../colours'
import { Dice } from '../dice'
import { posed } from '../figures'
import type { Drawing, Painter } from '../painter'
import { tree } from '../scenery'
import { at, box, circle, flat, glow, line, oval, shaded, solid, star } from '../svg'
import { thing } from '../world/things'

// The two places of the ruins, the mural of the sliding puzzle, and the cards of the pair game.

export const path: Painter['path'] = /^ruins\/(?:(desert|pagoda)\/(ground|door|mural)|card\/(back|\d+))$/
export const samples = [
  'ruins/desert/mural',
  'ruins/desert/ground',
  'ruins/pagoda/door',
  'ruins/card/back',
  'ruins/card/3',
]

/** Both stand on their place, about 300 high. */
function pyramid(): string {
  // Each step is 38 narrower on either side and 50 higher: half widths of 200, 162, 124, 86 and
  // 48, reaching 250. The shading starts at 0.45 of the half width and ends flush with the right
  // edge.
  const steps = [0, 1, 2, 3, 4].map((step) => {
    const half = 200 - step * 38
    return (
      shaded(box(-half, -50 * (step + 1), 2 * half, 50, 6), ['#FFE3A0', '#D9984A'], 7) +
      flat(box(half * 0.45, -50 * (step + 1), half * 0.55, 50, 6), '#8C4A2F', 0.25)
    )
  })
  // The glow goes first so that it shines from behind the top step; the gem above brings the full
  // height to 312.
  return (
    glow(0, -280, 70, ['#FFFFFF/0.9', '#8FE3D2/0']) +
    steps.join('') +
    solid('M0-312L24-280L0-252L-24-280Z', '#3FB3A2', 6) +
    shaded('M-32 0V-56a32 32 0 0 1 64 0V0Z', ['#3D2A68', '#6B2448'], 6)
  )
}

function pagoda(): string {
  // Half widths are 96, 74 and 52. Storeys rise by 92 while the roof below peaks at 100, so each
  // overlaps it by 8. Drawing from the bottom up lets the wall cover that peak and leaves no gap.
  const floors = [0, 1, 2].map((floor) => {
    const [half, y] = [96 - floor * 22, -floor * 92]
    const eaves = half + 52
    return (
      shaded(box(-half, y - 64, 2 * half, 64), ['#B5313F', '#E9584F'], 6) +
      shaded(box(-16, y - 42, 32, 42, 8), ['#FFFBE0', '#FFD25A'], 5) +
      shaded(
        `M${-eaves} ${y - 72}Q${-half} ${y - 66} ${24 - half} ${y - 100}H${half - 24}Q${half} ${y - 66} ${eaves} ${y - 72}Q${half + 30} ${y - 50} 0 ${y - 54}Q${-half - 30} ${y - 50} ${-eaves} ${y - 72}Z`,
        ['#8FE3D2', '#23807A'],
        6,
      )
    )
  })
  return floors.join('') + solid(oval(0, -298, 10, 16), '#F5C04E')
}

const PLACES = {
  desert: {
    sky: ['#57ADF3', '#BFE9F2', '#FFEFC0'],
    earth: ['#F7D488', '#E8B25E', '#C98A3E'],
    light: '#FFE27A',
    building: pyramid,
    // New dice with the same seed at each call, so the two palms of a scene are alike apart from
    // their scale.
    plant: () => thing('palm').draw(new Dice(3)),
    keeper: 'fox',
  },
  pagoda: {
    sky: ['#2E2263', '#8A4FA6', '#FFB4A0'],
    earth: ['#7A68B0', '#4F9A7C', '#2E6B64'],
    light: '#FFF6E2',
    building: pagoda,
    plant: () => tree('pink'),
    keeper: 'moth',
  },
}

/** Sizes, the line on which the building stands, and its scale. */
const VIEWS = {
  ground: { width: 1200, height: 1480, floor: 390, scale: 1.05 },
  door: { width: 560, height: 660, floor: 470, scale: 1.2 },
  mural: { width: 912, height: 912, floor: 560, scale: 1.55 },
}

function scene(place: keyof typeof PLACES, view: keyof typeof VIEWS): Drawing {
  const { sky, earth, light, building, plant, keeper } = PLACES[place]
  const { width, height, floor, scale } = VIEWS[view]
  // Seeded by width: each view has its own pattern of stars, and both places share it for the same
  // view.
  const dice = new Dice(width)
  // The T command mirrors the first curve, so a hill that rises on the left dips on the right by
  // the same amount. A negative rise swaps the sides, which is how the second hill runs against
  // the first.
  const hill = (y: number, rise: number, colour: string) =>
    shaded(`M0 ${y}Q${width * 0.22} ${y - rise} ${width / 2} ${y}T${width} ${y}V${height}H0Z`, [
      colour,
      mix(colour, INK, 0.18),
    ])
  // Staying 120 above the floor keeps the stars out of the nearer ground.
  const sparks = Array.from({ length: 14 }, () =>
    star(dice.between(10, width), dice.between(10, floor - 120), dice.between(5, 11), 4, 0.3),
  )
  const [sunX, sunY] = [width * 0.82, floor * 0.28]
  // The order gives the depth. The building comes after the two far hills and before the near one,
  // and the plants stand in front of them all. In the mural the top of the pyramid lies at 570 -
  // 312 * 1.55, about 86, so it still fits under the upper edge.
  const markup =
    shaded(box(0, 0, width, floor), sky) +
    flat(sparks.join(''), '#FFFFFF', 0.8) +
    glow(sunX, sunY, 110 * scale, [`${light}/0.9`, `${light}/0`]) +
    flat(circle(sunX, sunY, 44 * scale), light) +
    hill(floor - 60, 90, earth[0]!) +
    hill(floor - 10, -40, earth[1]!) +
    at(width / 2, floor + 10, building(), scale) +
    hill(floor + (height - floor) * 0.45, 70, earth[2]!) +
    at(width * 0.14, floor + 40, plant(), scale * 1.1) +
    at(width * 0.87, floor + 60, plant(), scale * 0.9) +
    (view === 'mural'
      ? posed(keeper, width * 0.24, height - 30, 340) + posed('snail', width * 0.62, height - 40, 250, 'left')
      : '')
  return { width, height, markup }
}

/**
 * The position is the card's number, so 'card/3' shows the hare. Moving an entry changes which
 * face belongs to a number.
 */
const FACES: [being: string, ground: string][] = [
  ['fox', '#8FD7F2'],
  ['minnow', '#FFD95A'],
  ['sprout', '#FFB4CF'],
  ['hare', '#9C8BF0'],
  ['rock', '#8ED07F'],
  ['bird', '#F58A6A'],
  ['drake', '#FFF1D0'],
  ['beetle', '#3FB3A2'],
]

function card(look: string): Drawing {
  const [width, height] = [296, 368]
  const edge = box(6, 6, width - 12, height - 12, 32)
  const border = line(box(24, 24, width - 48, height - 48, 18), '#F5C04E', 6)
  if (look === 'back') {
    // At 0.56 the pagoda is about 176 high, from 268 up to 92, and so stays within the disc, which
    // spans 84 to 284.
    const sign = flat(circle(148, 184, 100), '#FFE27A', 0.25) + at(148, 268, pagoda(), 0.56)
    return { width, height, markup: shaded(edge, ['#8A66D0', '#503987'], 10) + border + sign }
  }
  // A number beyond the list is passed on as the being's own name, on a cream ground.
  const [being, ground] = FACES[Number(look)] ?? [look, '#FFF6E2']
  const face = glow(148, 180, 120, ['#FFFFFF/0.9', '#FFFFFF/0']) + posed(being, 148, 296, 250)
  return { width, height, markup: shaded(edge, [mix(ground, '#FFFFFF', 0.4), ground], 10) + border + face }
}

/**
 * Captures are strings, so card '0' still counts as given and does not fall through to a scene.
 */
export const paint: Painter['paint'] = ([, place, view, look]) =>
  look ? card(look) : scene(place as keyof typeof PLACES, view as keyof typeof VIEWS)
