/*
 * Builds pieces of scenery as strings of markup that callers place, scale and turn with at.
 * Standing things have their foot at y = 0 and grow into negative y, while lanterns, clouds,
 * flowers, the sun and the moon lie around (0, 0). Within each piece the parts are joined from
 * back to front, so their order decides what is hidden. Meadows and starry skies are strewn with
 * the caller's dice and use up rolls that would otherwise go to later things.
 */
import { INK } from './colours'
import type { Dice } from './dice'
import { at, box, circle, faded, flat, glow, line, oval, shaded, solid, star } from './svg'

// Each thing stands on (0, 0) and is as large as on the city map, where a trainer is about 110 high.

/** The shadow on the ground below a thing of this width. */
export function shadow(width: number, depth = width / 5): string {
  // The sizes are halved because glow takes radii: a width of 100 with the default depth gives 50
  // and 10.
  return glow(0, 0, width / 2, [`${INK}/0.45`, `${INK}/0.3`, `${INK}/0`], depth / 2)
}

/**
 * Each kind has light and dark for the lower crown, then light and dark for the top.
 */
export const TREES = {
  green: ['#7CC95A', '#4A9A46', '#A5E070', '#5BB04E'],
  pink: ['#F7B9CF', '#DE7FA6', '#FFD3E1', '#EE93B6'],
  gold: ['#F7C66A', '#D98A3A', '#FFE08A', '#EFA445'],
  blue: ['#8FC9D8', '#4F86A8', '#BCE6EC', '#6CA7C4'],
  red: ['#E98A5A', '#B5483F', '#F7AE72', '#DB6A4A'],
} as const

/**
 * Unless told otherwise, green trees bear fruit and the other kinds do not.
 */
export function tree(kind: keyof typeof TREES = 'green', fruit = kind === 'green'): string {
  const [low, lowDark, top, topDark] = TREES[kind]
  // The two lower balls of the crown are drawn after the trunk, whose upper end they cover, and
  // before the top ball.
  const crown = [circle(-24, -50, 24), circle(25, -52, 23)].map((d) => shaded(d, [low, lowDark], 6))
  const fruits = [circle(-22, -46, 4.5), circle(14, -58, 4.5), circle(28, -42, 4.5)]
  return (
    at(0, 2, shadow(92, 30)) +
    shaded('M-9 2Q-5-18-8-40H8Q5-18 9 2Q0 7-9 2Z', ['#8F5B35', '#B97C48'], 6) +
    crown.join('') +
    shaded(circle(0, -72, 32), [top, topDark], 6) +
    shaded(circle(0, -70, 30), [top, topDark]) +
    faded(0.45, at(-9, -88, flat(oval(0, 0, 12, 6), '#FFFFFF'), 1, -20)) +
    (fruit ? flat(fruits.join(''), '#FF7A5C') : '')
  )
}

export function bush(): string {
  const leaves = [oval(-14, -10, 15, 12), oval(14, -10, 15, 12)].map((d) => solid(d, '#6BBB50'))
  return (
    at(0, 0, shadow(60, 18)) +
    leaves.join('') +
    shaded(oval(0, -15, 18, 15), ['#A5E070', '#5BB04E'], 5) +
    flat(circle(-8, -14, 3.4) + circle(16, -9, 3.4), '#FFF3C4') +
    flat(circle(7, -18, 3.4), '#FFB0CC')
  )
}

/**
 * Three shades from light to dark, used by house as well as by the towers and huts of town.
 */
export const ROOFS = {
  red: ['#FF9E86', '#E9584F', '#B5313F'],
  purple: ['#B99BF2', '#7E5CC6', '#55398F'],
  teal: ['#8FE3D2', '#3FB3A2', '#23807A'],
  orange: ['#FFD98A', '#F2A33A', '#C46F1C'],
  blue: ['#8FC8F7', '#4A90DA', '#2A5FA8'],
} as const

/** A house with a chimney; the badge on its front is markup around (0, 0), 30 wide. */
export function house(roof: keyof typeof ROOFS = 'red', width = 190, badge = ''): string {
  // At the usual width of 190 the wall ends at 95, the eaves at 113 and the ridge at 73. Eaves and
  // ridge differ by 40 at any width.
  const half = width / 2
  const eaves = half + 18
  const ridge = half - 22
  // The sill and its flowers come after the pane so that they cover its lower edge.
  const window = (x: number) =>
    at(
      x,
      -54,
      solid(box(-15, -17, 30, 34, 15), '#FFDD85') +
        line('M0-17V17M-15 2H15', '#A8693C', 3.5) +
        solid(box(-19, 15, 38, 9, 4), '#B5673C', 4) +
        flat(circle(-11, 14, 5) + circle(11, 14, 5), '#FF8FA8') +
        flat(circle(0, 13, 5), '#FFE07A'),
    )
  const tiles = [20, 44, 68].map((down) => {
    // The roof widens by 40 on each side over its height of 96, and a row of tiles follows that
    // slope, 2 inside it. For the row at 20 this gives 71 + 8.3, about 79.3.
    const reach = ridge - 2 + (down / 96) * 40
    // Rounding to whole waves lets a row end exactly at its other side: 79.3 / 11 gives 7 waves,
    // each about 22.7 wide.
    const waves = Math.round(reach / 11)
    return `M${-reach} ${down - 196}${`q${reach / waves} 11 ${(2 * reach) / waves} 0`.repeat(waves)}`
  })
  // The chimney reaches down to -164 and must come before the roof, which hides its foot. The
  // window places scale with the width, 59 from the middle at 190. An empty badge leaves out the
  // whole medallion.
  return (
    at(0, 3, shadow(width * 1.24, 40)) +
    shaded(box(-half, -118, width, 118, 6), ['#FFF6E2', '#F1D7AC'], 7) +
    flat(box(-half, -16, width, 16, 4), '#B98F68') +
    flat(box(2 - half, -118, 10, 104) + box(half - 12, -118, 10, 104), '#A8693C') +
    window(-59 * (width / 190)) +
    window(59 * (width / 190)) +
    solid('M-21 0V-42Q-21-62 0-62T21-42V0Z', '#A0602F', 6) +
    flat(circle(11, -26, 3.5), '#FFD25A') +
    solid(box(-28, -3, 56, 9, 4), '#D9C3A2', 4) +
    solid(box(ridge - 30, -210, 24, 46, 4), '#C99468') +
    solid(box(ridge - 34, -216, 32, 11, 4), '#C99468') +
    shaded(
      `M${-eaves} -108Q${-eaves - 2} -100 ${8 - eaves} -100H${eaves - 8}Q${eaves + 2} -100 ${eaves} -108L${ridge + 3} -190Q${ridge} -196 ${ridge - 7} -196H${7 - ridge}Q${-ridge} -196 ${-ridge - 3} -190Z`,
      ROOFS[roof],
      7,
    ) +
    line(tiles.join(''), INK, 3, 0.3) +
    line(`M${8 - ridge} -191H${ridge - 8}`, '#FFFFFF', 4.5, 0.65) +
    (badge && at(0, -116, solid(circle(0, 0, 25), '#F5C04E', 6) + flat(circle(0, 0, 19), '#4D3783') + badge))
  )
}

export function streetLamp(): string {
  // The light is centred at -66, the middle of the glass between -54 and -78, and lies behind the
  // lamp.
  return (
    glow(0, -66, 42, ['#FFF2B0/0.75', '#FFE27A/0']) +
    shadow(32, 12) +
    solid(box(-3.5, -54, 7, 54, 3), '#6A4FAB') +
    solid(box(-9, -6, 18, 8, 4), '#6A4FAB') +
    shaded('M-12-54L-15-78H15L12-54Z', ['#FFFBE0', '#FFD25A'], 5) +
    solid('M-18-78L0-92L18-78Z', '#8A6FCB')
  )
}

export function fountain(): string {
  // Two equal ovals 12 apart make the basin's thickness. The lighter water sits 3 lower than the
  // dark oval under it, which leaves a dark strip along the far edge as depth.
  return (
    at(0, 22, shadow(236, 68)) +
    shaded(oval(0, 12, 96, 40), ['#D8CBE6', '#9C8DB8'], 7) +
    shaded(oval(0, 0, 96, 40), ['#FAF5FF', '#CDBFE0'], 7) +
    flat(oval(0, 0, 78, 30), '#3E8FC4') +
    shaded(oval(0, 3, 76, 27), ['#6FC6EE', '#A8ECFB']) +
    line('M-46 8q10-6 20 0M24 12q10-6 20 0M-14 20q10-6 20 0', '#FFFFFF', 3, 0.8) +
    shaded('M-12 4L-8-46H8L12 4Q0 10-12 4Z', ['#FAF5FF', '#B7A8D0'], 6) +
    shaded(oval(0, -48, 38, 13), ['#FFFFFF', '#C6B6DC'], 6) +
    flat(oval(0, -50, 28, 7), '#8ADBF5') +
    line('M-34-46Q-50-30-50-2M34-46Q50-30 50-2M-14-40Q-22-20-22 8M14-40Q22-20 22 8', '#C9F3FF', 6, 0.9) +
    solid('M0-52Q-26-70-22-96Q-4-88 0-64Q4-88 22-96Q26-70 0-52Z', '#F5C04E', 6)
  )
}

/** A paper lantern around (0, 0), hanging from a cord when it has a length. */
export function lantern(cord = 0): string {
  // (0, 0) is the middle of the lantern, not the point it hangs from: a cord of 30 reaches up to y
  // = -46.
  return (
    glow(0, 0, 46, ['#FFF2B0/0.85', '#FFD25A/0']) +
    (cord ? line(`M0-16V${-16 - cord}`, INK, 3) : '') +
    shaded('M-12-14Q-20 0-11 15H11Q20 0 12-14Z', ['#FFFBE0', '#FFC046'], 4) +
    solid(box(-10, -20, 20, 7, 3) + box(-9, 13, 18, 6, 3), '#8A6FCB', 4)
  )
}

export function cloud(colours: readonly string[]): string {
  // About 260 wide and without a foot or shadow. The caller gives the colours, so that clouds fit
  // the mood of the sky.
  return shaded(
    'M-130 30Q-150 0-110-8Q-104-44-62-36Q-36-72 8-50Q48-70 70-30Q116-36 118 0Q150 8 132 30Z',
    colours,
  )
}

export function flower(petals: string): string {
  const around = Array.from({ length: 5 }, (_, i) => {
    // Five petals stand 72 degrees apart, 5 from the middle. Rounding keeps one decimal in the
    // markup: petal 1 lands at (1.5, 4.8).
    const angle = (i / 5) * 2 * Math.PI
    return circle(Math.round(50 * Math.cos(angle)) / 10, Math.round(50 * Math.sin(angle)) / 10, 3.4)
  })
  return flat(around.join(''), petals) + flat(circle(0, 0, 2.6), '#F7A93A')
}

/**
 * Three blades from one root; each move between the curves leads back to (0, 0).
 */
const tuft = (colour: string) => line('M0 0q-1-7-5-9m5 9q0-9 1-12m-1 12q1-6 6-8', colour, 3)

/** Grass and flowers strewn over an area. */
export function meadow(
  dice: Dice,
  left: number,
  top: number,
  width: number,
  height: number,
  grass: string,
): string {
  const spot = () =>
    [Math.round(dice.between(left, left + width)), Math.round(dice.between(top, top + height))] as const
  // One tuft for each 9000 square units and about half as many flowers: 740 by 170 gives 14 tufts
  // and 7 flowers. Below 4500 square units the area stays empty.
  const count = Math.round((width * height) / 9000)
  // All tufts are rolled before the first flower, so a change in their number also moves the
  // flowers.
  const tufts = Array.from({ length: count }, () => at(...spot(), tuft(grass)))
  const flowers = Array.from({ length: Math.round(count / 2) }, () =>
    at(...spot(), flower(dice.pick(['#FFF3C4', '#FFD9E6', '#C9B7F8']))),
  )
  return tufts.join('') + flowers.join('')
}

export function stars(dice: Dice, width: number, height: number, count: number): string {
  const one = () => star(dice.between(0, width), dice.between(0, height), dice.between(3, 11), 4, 0.28)
  // The stars are shared out evenly over three brightnesses: 60 makes 20 of each. A count that is
  // not a multiple of three loses its remainder.
  return [0.5, 0.7, 0.9]
    .map((bright) => flat(Array.from({ length: count / 3 }, one).join(''), '#FFF6D8', bright))
    .join('')
}

export function moon(r: number): string {
  // Halo, disc and spots are all measured in r, so the moon keeps its look at any size. The halo
  // reaches 2.1 times r, which needs room around it.
  return (
    glow(0, 0, r * 2.1, ['#FFF3C9/0.75', '#FFC0A0/0.35', '#FFC0A0/0']) +
    glow(0, 0, r, ['#FFFDF0', '#FFF2C6', '#FFDF9C']) +
    flat(
      circle(-r * 0.3, -r * 0.3, r * 0.13) +
        circle(r * 0.36, r * 0.26, r * 0.17) +
        circle(r * 0.2, -r * 0.46, r * 0.07),
      '#FFE3A8',
      0.6,
    )
  )
}

/** A far town with a castle, 290 wide, on its hill. */
export function town(): string {
  // The roof is one and a half times as high as the tower is wide: 44 wide and 118 high puts the
  // tip at -184. Its lower edge overlaps the wall by 2, so no gap shows.
  const tower = (x: number, width: number, height: number, roof: keyof typeof ROOFS) =>
    at(
      x,
      0,
      shaded(box(-width / 2, -height, width, height, 3), ['#FFEBCB', '#DDAF94'], 5) +
        shaded(
          `M${-width / 2 - 8} ${2 - height}L0 ${-height - width * 1.5}L${width / 2 + 8} ${2 - height}Z`,
          ROOFS[roof],
          5,
        ) +
        flat([0.84, 0.4].map((up) => box(-6, -height * up, 12, 18, 6)).join(''), '#FFD25A'),
    )
  const hut = (x: number, y: number, roof: keyof typeof ROOFS) =>
    at(
      x,
      y,
      shaded(box(-20, -34, 40, 34, 2), ['#FFEBCB', '#E3B591'], 4) +
        shaded('M-27-32L0-64L27-32Z', ROOFS[roof], 4) +
        flat(box(-5, -24, 10, 13, 5), '#FFD25A'),
    )
  // The towers come first so that the huts, whose feet lie lower on the hill, stand in front of
  // them.
  return (
    tower(-18, 44, 118, 'purple') +
    tower(67, 34, 84, 'red') +
    hut(-77, 14, 'red') +
    hut(31, 8, 'teal') +
    hut(114, 24, 'purple') +
    hut(-121, 38, 'teal') +
    hut(-40, 34, 'purple') +
    hut(62, 40, 'red') +
    glow(-18, -104, 60, ['#FFF2B0/0.6', '#FFE27A/0'])
  )
}

/** The great tree of the title picture, 300 wide, with lanterns in its branches. */
export function oldTree(): string {
  const leaves = (spots: readonly (readonly [number, number, number])[], colours: string[]) =>
    spots
      .map(([x, y, r]) => {
        // A pale arc just inside the ball's upper left edge, at about 0.84 of its radius, as if
        // lit from there.
        const rim = `M${x - r * 0.72} ${y - r * 0.42}A${r * 0.84} ${r * 0.84} 0 0 1 ${x + r * 0.2} ${y - r * 0.8}`
        return shaded(circle(x, y, r), colours) + line(rim, '#F3FFC9', 5, 0.4)
      })
      .join('')
  const low = [
    [-106, -290, 60],
    [-40, -268, 52],
    [50, -270, 50],
    [96, -310, 44],
  ] as const
  const middle = [
    [-80, -340, 66],
    [0, -310, 56],
    [70, -340, 54],
  ] as const
  const top = [
    [-30, -390, 66],
    [36, -392, 50],
    [-88, -400, 50],
    [-4, -438, 48],
  ] as const
  // All balls of the crown in one path, filled and stroked with ink beneath the leaves. Only the 4
  // units beyond the outer edge stay visible, so the crown has one common outline and no ink lines
  // between its balls.
  const outline = [...low, ...middle, ...top].map(([x, y, r]) => circle(x, y, r)).join('')
  // The trunk goes under the crown, the leaves run from the low dark layer to the bright top, and
  // the lanterns come last so that no leaf covers them.
  return (
    solid(
      'M-36 0Q-14-140-40-260L-8-260Q0-200 10-160Q30-210 60-236L72-220Q32-160 28 0Q-4 14-36 0Z',
      '#6B3F4A',
      7,
    ) +
    `<path d="${outline}" fill="${INK}" stroke="${INK}" stroke-width="8"/>` +
    leaves(low, ['#4F9E74', '#2A6564']) +
    leaves(middle, ['#79C67C', '#367E6A']) +
    leaves(top, ['#B4E88C', '#57A873']) +
    at(-60, -224, lantern(30)) +
    at(50, -194, lantern(30), 1.1) +
    at(106, -260, lantern(22), 0.8)
  )
}

/** Where creatures are shown: a low stone disc with a golden ring. */
export function podium(): string {
  // The upper face is centred on (0, 0), so a figure placed at the same point stands on it. The
  // side below is 26 high and is drawn first, so that the face covers its straight upper edge.
  return (
    at(0, 34, shadow(390, 80)) +
    shaded('M-182 0V26A182 46 0 0 0 182 26V0Z', ['#C6B4DC', '#8C7AAE'], 5) +
    shaded(oval(0, 0, 182, 46), ['#FFFDF6', '#E6D8F0'], 5) +
    line(oval(0, -2, 150, 36), '#F5C04E', 5)
  )
}

export function sun(r: number): string {
  // The light reaches three times as far as the disc itself, and is drawn first to lie behind it.
  return glow(0, 0, r * 3, ['#FFFDE6/0.95', '#FFF6C9/0.5', '#FFF6C9/0']) + flat(circle(0, 0, r), '#FFFBE0')
}
