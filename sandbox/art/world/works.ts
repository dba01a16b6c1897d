/*
 * Draws buildings, furniture and other made things as SVG text, joined from back to front so that
 * later shapes cover earlier ones. Parts that occur more than once, such as towers, posts and
 * crates, are small inner functions called with an offset. A few drawings take dice to choose
 * colours, wares or an egg; the rest depend on their arguments alone. Several outlines are matched
 * by hand to sizes in things.ts or to other shapes in the same picture.
 */
import type { Dice } from '../dice'
import { wholeEgg } from '../eggs'
import { colourOf, icon } from '../icons'
import { bush, house, lantern, ROOFS, shadow } from '../scenery'
import { at, box, circle, flat, glint, glow, inset, line, oval, shaded, solid } from '../svg'
import { BARK } from './plants'

// What people have built, standing on (0, 0).

export const badge = (sign: string) => inset(-15, -15, 30, 30, '0 0 64 64', icon(sign))

/** A great house between two towers. */
export function hall(roof: keyof typeof ROOFS, sign: string): string {
  // The pole starts at -2 and is placed at -246, so its foot lies at -248, just under the roof's
  // peak at -252. The roof is painted after it and hides the joint.
  const flag = line('M0-2V-34', '#5E3B80', 4) + solid('M1-34H30L22-25L30-16H1Z', '#F5C04E', 4)
  const tower = (x: number) =>
    at(
      x,
      0,
      shaded(box(-34, -176, 68, 176, 5), ['#FFF6E2', '#E9CBA0'], 7) +
        flat(box(-31, -16, 62, 16, 3), '#B98F68') +
        [-128, -66].map((y) => solid(box(-12, y, 24, 32, 12), '#FFDD85', 5)).join('') +
        at(0, -246, flag) +
        shaded('M-48-168Q-44-180-38-188L0-252L38-188Q44-180 48-168Q0-156-48-168Z', ROOFS[roof], 7) +
        glint('M-24-192L-6-224', 5),
    )
  // The house is joined last and so stands in front of both towers.
  return at(0, 6, shadow(420, 60)) + tower(-138) + tower(138) + at(0, 0, house(roof, 210, badge(sign)), 1.12)
}

export function bench(): string {
  return (
    at(0, 2, shadow(92, 20)) +
    solid(box(-36, -14, 8, 16, 3) + box(28, -14, 8, 16, 3), '#6A4FAB') +
    solid(box(-42, -22, 84, 11, 5), '#D99A5B') +
    solid(box(-42, -40, 84, 11, 5), '#D99A5B')
  )
}

/** A market stall: cloth in stripes over a table with wares. */
export function stall(dice: Dice): string {
  // Cloth and wares are picked as one set, so a single roll decides both.
  const [colour, wares] = dice.pick([
    ['#F05B50', ['apple', 'berry', 'cake-7']],
    ['#3FB3A2', ['potion-5', 'tonic-3', 'herb']],
    ['#8A6FCB', ['gem', 'pearl-5', 'rune-2']],
  ] as const)
  const stripes = [0, 2, 4].map((i) => {
    // The cloth is split into six parts, 24.7 wide at the top and 27 at the hem, and only parts 0,
    // 2 and 4 are painted light. Part 2 runs from -24.6 at the top to -27 at the hem; the cloth's
    // own colour shows between the stripes.
    const [top, foot] = [24.7 * i - 74, 27 * i - 81]
    return shaded(`M${top} -134h24.7L${foot + 27} -92q-13 16-27 0Z`, ['#FFFDF6', '#EBD9BE'])
  })
  // The six scallops of 27 cover the hem from 81 to -81, and must keep the width of the stripes
  // for the edges to meet.
  const cloth = 'M-74-134H74L81-92q-13 16-27 0q-13 16-27 0q-13 16-27 0q-13 16-27 0q-13 16-27 0q-13 16-27 0Z'
  return (
    at(0, 4, shadow(190, 44)) +
    solid(box(-70, -104, 9, 104, 3) + box(61, -104, 9, 104, 3), BARK) +
    solid(box(-66, -42, 132, 42, 5), '#D99A5B', 6) +
    line('M-60-20H60', BARK, 3, 0.6) +
    solid(box(-72, -52, 144, 14, 5), '#F0C48A', 6) +
    wares.map((ware, i) => inset(-62 + i * 42, -88, 40, 40, '0 0 64 64', icon(ware))).join('') +
    solid(cloth, colour, 7) +
    stripes.join('') +
    glint('M-66-128H66', 3)
  )
}

export function crates(): string {
  const crate = (x: number, y: number) =>
    at(x, y, solid(box(-17, -32, 34, 32, 4), '#D99A5B', 5) + line('M-12-27L12-5M12-27L-12-5', BARK, 4, 0.7))
  // The third crate is painted last at -31, one less than a crate's height of 32, so it rests on
  // the two below without a gap.
  return at(0, 2, shadow(90, 24)) + crate(-19, 0) + crate(19, 0) + crate(2, -31)
}

export function well(): string {
  // Order makes the depth here: the wall covers the feet of the posts, the water lies inside the
  // rim, the rope hangs in front of the water, and the roof hides the rope's upper end.
  return (
    at(0, 4, shadow(120, 34)) +
    solid(box(-38, -96, 8, 80, 3) + box(30, -96, 8, 80, 3), BARK) +
    shaded('M-42-26V-6A42 16 0 0 0 42-6V-26Z', ['#D8CBE6', '#9C8DB8'], 6) +
    shaded(oval(0, -26, 42, 15), ['#FAF5FF', '#CDBFE0'], 6) +
    flat(oval(0, -25, 30, 9), '#2F78AE') +
    line('M0-92V-34', '#F3D9AC', 3) +
    shaded('M-54-88L-30-122H30L54-88Q0-78-54-88Z', ROOFS.red, 6)
  )
}

/** Beds with rows of vegetables. */
export function garden(dice: Dice): string {
  const crop = dice.pick([
    ['#FF7A5C', '#F05B50'],
    ['#F7A93A', '#E8823C'],
    ['#C9B7F8', '#8A6FCB'],
  ])
  // Rows go from the back at -52 to the front at 0. In each one the soil comes first, then the
  // leaves, then the fruit at the same six x positions, so both lists of numbers have to stay
  // alike.
  const rows = [-52, -26, 0].map(
    (y) =>
      shaded(box(-88, y - 14, 176, 20, 9), ['#B5774A', '#8A5638'], 5) +
      [-70, -42, -14, 14, 42, 70]
        .map((x) => at(x, y - 8, solid('M0 2Q-16 0-12-14Q-4-12 0-4Q4-12 12-14Q16 0 0 2Z', '#6BBB50', 4)))
        .join('') +
      flat([-70, -42, -14, 14, 42, 70].map((x) => circle(x, y - 5, 5)).join(''), crop[0]!),
  )
  return rows.join('')
}

export function fence(): string {
  // The rails are painted before the pickets, which are one path of five shapes: the one at 22
  // spans 17 to 27 and rises from shoulders at -32 to a point at -38.
  return (
    at(0, 2, shadow(110, 14)) +
    solid(box(-50, -26, 100, 7, 3) + box(-50, -13, 100, 7, 3), '#FFF6E2', 5) +
    solid([-44, -22, 0, 22, 44].map((x) => `M${x - 5} 0V-32L${x}-38L${x + 5}-32V0Z`).join(''), '#FFF6E2', 5)
  )
}

export function signpost(): string {
  // The upper board points right and the lower one left, both painted over the post.
  return (
    at(0, 2, shadow(40, 12)) +
    solid(box(-4, -70, 8, 70, 3), BARK) +
    solid('M-30-72H24L36-61L24-50H-30Z', '#E5B273', 6) +
    solid('M30-46H-20L-32-36L-20-26H30Z', '#E5B273', 6) +
    line('M-20-61H16M-12-36H20', '#7A4A2C', 4)
  )
}

/** The way out: a wide arch with lanterns. Its posts stand 96 to both sides. */
export function gate(): string {
  const post = (x: number) =>
    at(
      x,
      0,
      at(0, 4, shadow(80, 26)) +
        shaded(box(-19, -136, 38, 136, 5), ['#FAF5FF', '#B7A8D0'], 7) +
        solid(box(-25, -14, 50, 16, 5) + box(-25, -142, 50, 14, 5), '#CDBFE0', 6),
    )
  // The posts come first so that the arch covers their tops. The lanterns hang at 58 to either
  // side, inside the posts, whose bases begin 71 from the middle. The pillars' bodies in things.ts
  // are separate entries, so moving the posts means moving those as well.
  return (
    post(-96) +
    post(96) +
    shaded('M-128-136Q0-214 128-136L118-168Q0-236-118-168Z', ROOFS.purple, 7) +
    glint('M-96-172Q0-216 96-172', 5) +
    at(-58, -130, lantern(26)) +
    at(58, -130, lantern(26)) +
    at(0, -176, solid(circle(0, 0, 27), '#F5C04E', 6) + flat(circle(0, 0, 20), '#4D3783') + badge('star-2'))
  )
}

/** A door in the open, wide enough for the light of a way. */
export function doorway(sign: string): string {
  const post = (x: number) =>
    shaded(box(x - 8, -86, 16, 86, 4), ['#FAF5FF', '#B7A8D0'], 6) +
    solid(box(x - 12, -9, 24, 11, 4), '#CDBFE0', 5)
  // The posts leave 60 clear between their shafts and 52 between their feet. The roof is painted
  // over their tops, and the badge then goes over the roof's lower edge.
  return (
    at(0, 4, shadow(132, 30)) +
    post(-38) +
    post(38) +
    shaded('M-54-80L-34-112H34L54-80Q0-68-54-80Z', ROOFS.red, 6) +
    glint('M-30-105H20', 4) +
    at(
      0,
      -88,
      solid(circle(0, 0, 20), '#F5C04E', 5) + flat(circle(0, 0, 15), '#4D3783') + at(0, 0, badge(sign), 0.8),
    )
  )
}

export function tent(): string {
  // The dark opening is laid over the cloth and the pale flap over its left edge, which makes the
  // flap look folded back.
  return (
    at(0, 4, shadow(210, 50)) +
    shaded('M-92 0L-14-116H14L92 0Q0 16-92 0Z', ['#FFD98A', '#F2A33A', '#C46F1C'], 7) +
    solid('M0-100L30 5Q0 9-30 5Z', '#5E3B80', 5) +
    solid('M0-106L-34 4L-48 2Z', '#FFF1D2', 4) +
    line('M-14-116L-22-130M14-116L22-130', BARK, 7) +
    glint('M-30-76L-50-46', 5)
  )
}

export function campfire(): string {
  // The logs are painted before the flames so that the fire rises in front of them, with the small
  // bright flame on top of the large one.
  return (
    glow(0, -16, 80, ['#FFF2B0/0.7', '#FFD25A/0.3', '#FFD25A/0']) +
    at(0, 2, shadow(80, 24)) +
    solid('M-32-6L26 4L30-5L-28-15ZM32-6L-26 4L-30-5L28-15Z', BARK, 5) +
    solid('M0-62Q30-30 18-10Q0 2-18-10Q-28-28-10-40Q-8-50 0-62Z', '#FF7A3C', 5) +
    flat('M2-38Q16-20 8-10Q0-4-8-10Q-12-22 2-38Z', '#FFE25A')
  )
}

export function column(): string {
  // The shaft runs from 0 to -170, and the two slabs painted last hide both its ends. The grooves
  // stop at -20 and -156, short of either slab.
  return (
    at(0, 4, shadow(84, 26)) +
    shaded(box(-18, -170, 36, 170, 5), ['#FAF5FF', '#B7A8D0'], 7) +
    line('M-7-156V-20M7-156V-20', '#8C7AAE', 3, 0.5) +
    solid(box(-25, -14, 50, 16, 5) + box(-25, -178, 50, 16, 5), '#CDBFE0', 6)
  )
}

/** Cloth with a sign, hung on a wall. */
export function banner(dice: Dice): string {
  const [colour, sign] = dice.pick([
    ['#E9584F', 'flame-0'],
    ['#4A90DA', 'drop-5'],
    ['#3FB3A2', 'herb-3'],
  ] as const)
  // The cloth overlaps the rod slightly so that it seems to hang from it, and its lower edge is
  // notched up to -62. The sign ends at -80, well above the notch.
  return (
    solid(box(-40, -142, 80, 9, 4), '#F5C04E', 5) +
    solid('M-32-134H32V-44L0-62L-32-44Z', colour, 6) +
    inset(-20, -120, 40, 40, '0 0 64 64', icon(sign))
  )
}

export function nest(dice: Dice): string {
  const egg = wholeEgg(colourOf(dice.below(8)))
  // The egg goes between the back of the nest and its front rim: its frame reaches down to -12
  // while the rim starts at -22, so the rim covers the bottom and the egg seems to sit inside.
  return (
    shadow(120, 30) +
    solid(oval(0, -18, 50, 22), '#B8794A') +
    inset(-36, -84, 72, 72, '0 0 200 200', egg) +
    solid('M-52-22Q0 0 52-22Q50 6 0 8Q-50 6-52-22Z', '#EBC06A') +
    line('M-38-8l14 6M-12-4l14 4M16-1l16-7', '#B8794A', 3)
  )
}

export function flowerPot(): string {
  // The pot comes after the bush and hides its foot.
  return at(0, 2, shadow(60, 18)) + at(0, -20, bush(), 1.1) + solid('M-22-26H22L16 2H-16Z', '#D9714F', 6)
}

/** Planks over water, from the upper left corner. */
export function bridge(width: number, length: number): string {
  // A plank is 16 deep and begins every 20, with two shades by turns. A length of 112 gives five
  // planks, the last from 84 to 100; below 20 there are none and only the deck shows.
  const planks = Array.from({ length: Math.floor(length / 20) }, (_, i) =>
    flat(box(6, 4 + i * 20, width - 12, 16, 5), i % 2 ? '#E9CE9F' : '#F6E4C2'),
  )
  // Each rail is centred on an edge of the deck, so it sticks out 8 to the side, 8 beyond the
  // upper end and 6 beyond the lower one.
  const rail = (x: number) => solid(box(x - 8, -8, 16, length + 14, 7), '#C08F58', 5)
  return (
    flat(box(0, 12, width, length, 12), '#1E4E7A', 0.35) +
    solid(box(0, 0, width, length, 10), '#E9CE9F', 6) +
    planks.join('') +
    line(`M14 6V${length - 6}`, '#8A5638', 5, 0.25) +
    rail(0) +
    rail(width)
  )
}
