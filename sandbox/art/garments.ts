/*
 * Builds the markup of empty outfits, which `icon` looks up by name after the motifs and signs.
 * Each outfit is a string of shapes drawn around x = 0 and joined from back to front, so a later
 * piece covers an earlier one. Shared helpers supply sleeves and caps, and `worn` puts the result
 * into the picture. The shapes are built once, when the module loads; a call only places them and
 * ignores the colour that `icon` passes.
 */
import { mix } from './colours'
import { at, box, circle, flat, glint, line, onBothSides, oval, solid, star } from './svg'

/**
 * This cream is paler than the `CREAM` that the eggs export; the two are separate values.
 */
const [GOLD, CREAM, LEATHER] = ['#F5C04E', '#FFF6E2', '#8E4B2C']

/**
 * The left arm only, at negative x; `sleeves` adds the right one. Its inner edge ends under the
 * body, which the outfits paint afterwards.
 */
const long = 'M-12 21L-25 42Q-23 49-15 48L-7 32Z'
const wide = 'M-12 21L-27 43Q-23 53-11 50L-6 32Z'
/**
 * The cuff is picked by comparing the outline with `wide`, whose hem hangs lower; any other
 * outline gets the line that fits `long`. Whoever moves a hem must move its cuff line too.
 */
const sleeves = (shape: string, colour: string, cuff: string) =>
  onBothSides(
    solid(shape, colour, 4.5) +
      line(shape === wide ? 'M-25 44.5Q-20 49-12.5 48' : 'M-23 43Q-19 46-15.5 45.5', cuff, 3.5),
  )

/**
 * `T` mirrors the control point (-17, 3) about (0, 2) to (17, 1), which rounds the right side like
 * the left. Callers paint the brim after it.
 */
const cap = (colour: string) =>
  solid('M-14 12Q-17 3 0 2T14 12Q0 16-14 12Z', colour, 4.5) + line('M-13 11Q0 14.5 13 11', GOLD, 3)

/**
 * Moves x = 0 to the middle of the 64 wide picture and shrinks a little: a hem at y = 59 lands at
 * 1 + 59 * 0.97, about 58.2. The glint comes last, so it lies on top of the cloth.
 */
const worn = (markup: string) => () => at(32, 1, markup + glint('M-14 30L-15 37', 2), 0.97)

/** Outfits of the wardrobe without anybody in them, in 64 x 64 pictures. */
export const GARMENTS: Record<string, () => string> = {
  leadercoat: worn(
    solid('M-17 20L-13 5Q0 11 13 5L17 20Z', '#A82A3C', 4.5) +
      sleeves(long, '#D23B4C', GOLD) +
      solid('M-13 17Q0 22 13 17L17 36L21 59Q0 63-21 59L-17 36Z', '#D23B4C') +
      flat('M-6 18.5H6L9 60.5H-9Z', CREAM) +
      flat('M-8 43H8L9.5 60.5H-9.5Z', '#3A3560') +
      line('M-19.5 56.5Q-14 58-10 58.5M19.5 56.5Q14 58 10 58.5', GOLD, 4) +
      line('M-8 41H8', LEATHER, 4) +
      solid(star(0, 41, 6), '#FFD84A', 2.5) +
      onBothSides(solid(oval(-15, 19, 7, 4), GOLD, 3.5)),
  ),
  gown: worn(
    sleeves(wide, '#2F7F73', GOLD) +
      solid('M-12 18Q0 23 12 18L16 34L20 59Q0 63-20 59L-16 34Z', '#2F7F73') +
      flat('M-5 20H5L8 60.8H-8Z', CREAM) +
      line('M-18.5 56.5Q0 60.5 18.5 56.5', GOLD, 4) +
      solid('M-12 17Q0 23 12 17L13 22Q0 30-13 22Z', CREAM, 3) +
      solid('M-10 8H10V14Q0 18-10 14Z', '#24594F', 4) +
      solid('M0 1L20 7.5L0 14L-20 7.5Z', '#2F7F73', 4) +
      line('M0 7.5L-14 10V18', GOLD, 2.5),
  ),
  lampsuit: worn(
    sleeves(long, '#43528C', GOLD) +
      solid('M-13 18Q0 23 13 18L16 34L18 57Q0 61-18 57L-16 34Z', '#43528C') +
      line('M-16.5 54.5Q0 58.5 16.5 54.5', GOLD, 4) +
      line('M-15.5 42Q0 45.5 15.5 42', LEATHER, 4.5) +
      solid(box(-4, 40, 8, 7, 2), '#FFD84A', 2.5) +
      onBothSides(flat(circle(-7, 29, 2.2) + circle(-7, 36, 2.2) + circle(-7, 50, 2.2), '#FFD84A')) +
      solid('M-12 17Q0 23 12 17L13 21Q0 28-13 21Z', GOLD, 3) +
      cap('#43528C') +
      solid('M-11 13.5Q0 11.5 11 13.5Q9 19 0 19T-11 13.5Z', '#2A3361', 3) +
      flat('M0 2.5Q5 7 0 10.5Q-5 7 0 2.5Z', '#FFD84A'),
  ),
  festdress: worn(
    sleeves('M-10 17Q-24 18-21 30Q-14 34-7 29Z', '#F0528A', '#FFD84A') +
      solid('M-10 15Q0 20 10 15L11 31Q25 42 27 56Q0 65-27 56Q-25 42-11 31Z', '#F0528A') +
      line('M-24.5 54Q0 62 24.5 54', '#FFD84A', 4.5) +
      line('M-19 43Q0 49 19 43', '#FFB3D0', 4) +
      flat([-17, -6, 6, 17].map((x) => circle(x, 52 - Math.abs(x) / 7, 1.8)).join(''), '#FFE27A') +
      solid('M-12 28Q0 32 12 28V34Q0 38-12 34Z', '#FFD84A', 3) +
      solid('M-11 14Q0 20 11 14L12 18Q0 25-12 18Z', '#FFF1D2', 3) +
      at(
        -1,
        8,
        [0, 72, 144, 216, 288]
          .map((turn) => at(0, 0, solid(circle(0, -4.5, 3.6), '#FF6FA3', 3), 1, turn))
          .join('') + flat(circle(0, 0, 3), '#FFD84A'),
      ),
  ),
  postcoat: worn(
    onBothSides(solid('M-12 9Q-25 12-28 1Q-20 4-12 3Z', '#FFFDF3', 4)) +
      sleeves(long, '#3F8FE0', CREAM) +
      solid('M-13 18Q0 23 13 18L16 34L18 57Q0 61-18 57L-16 34Z', '#3F8FE0') +
      line('M-16.5 54.5Q0 58.5 16.5 54.5', CREAM, 4) +
      line('M11 22L-12 44', mix(LEATHER, '#FFFFFF', 0.2), 4) +
      flat([30, 38, 48].map((y) => circle(4, y, 2.2)).join(''), '#FFD84A') +
      solid(box(-19, 38, 14, 12, 1), '#FFFDF3', 3) +
      solid(box(-22, 42, 19, 15, 5), '#C98248', 4) +
      solid('M-12 17Q0 23 12 17L13 21Q0 28-13 21Z', '#F29A3A', 3) +
      cap('#3F8FE0') +
      solid('M-11 13.5Q0 11.5 11 13.5Q9 19 0 19T-11 13.5Z', '#2F4A86', 3),
  ),
}
