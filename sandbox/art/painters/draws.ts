/*
 * Draws the capsule machines and what belongs to them, in small areas that can be enlarged at the
 * end. The capture groups of the path tell the kinds of picture apart, and the plain stand is what
 * remains when none is filled. A capsule is a cup and a lid with one toothed edge in common, so
 * the same parts serve the heap in the globe, the prize in the chute and the opened capsule. A
 * machine and its capsules take their colours from the same entry of POOLS.
 */
import { INK, mix } from '../colours'
import { SPOT_SHADE, TWISTED_EGGS, wholeEgg } from '../eggs'
import type { Drawing, Painter } from '../painter'
import { at, box, circle, flat, glint, glow, line, oval, shaded, solid, star } from '../svg'

// The capsule machines with their capsules and stand, and the twisted eggs with their carousel.

export const path: Painter['path'] =
  /^(?:luckyDraw\/(?:icon_ndj_(pt|gj|yq)nd|capsule_(pt|gj|yq)(_open)?|egg_([012])|stand)|other\/icon_(cjnd)_bj)$/
export const samples = [
  'luckyDraw/icon_ndj_gjnd',
  'luckyDraw/capsule_pt',
  'luckyDraw/capsule_yq_open',
  'luckyDraw/egg_1',
  'luckyDraw/stand',
  'other/icon_cjnd_bj',
]

const BRASS = '#FFC845'
const CREAM = ['#FFFFFF', '#FBE9C8']
const HEART = 'M0 16Q-24 0-20-12Q-12-24 0-10Q12-24 20-12Q24 0 0 16Z'

/**
 * Signs are drawn around their own origin, and the machine moves them to its roof at 220, 100.
 */
const POOLS: Record<string, { body: string; capsule: string; sign: string }> = {
  pt: { body: '#F59A3A', capsule: '#F05B50', sign: solid(circle(0, 0, 16), '#57ADF3', 6) },
  gj: { body: '#3FB5A6', capsule: BRASS, sign: solid('M0-26L17 0L0 26L-17 0Z', '#F05B50', 6) },
  yq: { body: '#F07FB0', capsule: '#FF8FB8', sign: at(0, 2, solid(HEART, '#F05B50', 5), 1.3) },
}

/** The halves of a capsule of radius 32 around the origin. */
const TEETH = 'M-32 1L-21 9L-11 1L0 9L11 1L21 9L32 1'
/**
 * The arc runs clockwise from the right end of the teeth, which closes the shape below them; the
 * lid's runs the other way and closes it above.
 */
const cup = shaded(`${TEETH}A32 32 0 0 1-32 1Z`, CREAM, 5)
const lid = (colour: string) =>
  solid(`${TEETH}A32 32 0 1 0-32 1Z`, colour) +
  flat(star(8, -14, 8, 4, 0.3), '#FFFFFF', 0.8) +
  glint('M-24-9A26 26 0 0 1-10-24', 4)
const capsule = (colour: string) => cup + lid(colour)

// biome-ignore format: a table
const HEAP: [x: number, y: number, turn: number, colour: string][] = [
  [150, 218, -30, '#52CDB8'], [282, 206, 24, '#FF8FB8'], [216, 214, -8, BRASS], [104, 270, -40, '#A06BE4'],
  [336, 266, 36, '#6CC24E'], [172, 282, 16, '#FF8FB8'], [272, 276, -18, '#57ADF3'], [142, 334, -20, '#57ADF3'],
  [300, 334, 28, '#A06BE4'], [220, 326, 6, '#6CC24E'], [184, 370, 12, BRASS], [260, 370, -12, '#52CDB8'],
]

/**
 * Put together around the middle line x = 220, in an area of 440 by 640; each part is a string,
 * and the order in which they are joined decides what covers what.
 */
function machine({ body, capsule: prize, sign }: (typeof POOLS)[string]): string {
  // The leaf lies to the right of zero, so moving it to 220 gives the right one, and mirroring it
  // there the left: its tip at 98 comes to 318 and 122.
  const leaf = solid('M98 552Q76 514 106 482Q130 518 98 552ZM84 560Q60 552 60 524Q86 530 84 560Z', BRASS, 4)
  const foot =
    flat(oval(220, 616, 200, 22), INK, 0.35) +
    solid(box(84, 596, 64, 26, 12) + box(292, 596, 64, 26, 12), BRASS, 8) +
    solid('M112 384H328Q352 470 358 584H82Q88 470 112 384Z', body, 8) +
    line('M118 424Q104 490 101 556', '#FFFFFF', 6, 0.45) +
    at(220, 0, leaf) +
    at(220, 0, leaf, '-1 1') +
    solid(box(62, 574, 316, 32, 15), BRASS, 8)
  // The tray is drawn after the prize and hides its lower edge: the capsule reaches down to about
  // 585, and the tray begins at 574.
  const chute =
    solid('M174 574V552Q174 516 220 516Q266 516 266 552V574Z', BRASS, 7) +
    shaded('M184 574V553Q184 526 220 526Q256 526 256 553V574Z', [INK, '#503987']) +
    at(220, 560, capsule(prize), 0.78, 14) +
    solid('M168 574H272L266 594Q264 600 256 600H184Q176 600 174 594Z', BRASS, 6)
  const crank =
    solid(circle(220, 460, 39), BRASS, 7) +
    shaded(circle(220, 461, 28), CREAM) +
    at(220, 460, solid(box(-36, -10, 72, 20, 10), '#F05B50', 6), 1, -30) +
    solid(circle(220, 460, 7), BRASS, 4)
  const globe =
    shaded(circle(220, 238, 166), ['#CFE9FA', '#8FC4EE'], 9) +
    glow(220, 210, 140, ['#FFFDE8', '#FFF0C4/0.8', '#FFF0C4/0']) +
    HEAP.map(([x, y, turn, colour]) => at(x, y, capsule(colour), 1.06, turn)).join('') +
    glint('M82 208Q92 150 140 118', 14) +
    flat(star(292, 142, 16, 4, 0.3) + star(184, 148, 10, 4, 0.3), '#FFFFFF')
  // The pearls follow the curve of the collar: the middle one sits at 400, the outer ones, 92
  // away, at about 393.
  const collar =
    solid('M96 368Q220 392 344 368Q354 388 340 406Q220 428 100 406Q86 388 96 368Z', BRASS, 8) +
    [128, 174, 220, 266, 312]
      .map((x) => shaded(circle(x, 400 - Math.abs(x - 220) / 14, 6), CREAM, 3))
      .join('')
  const roof =
    line(circle(220, 28, 19), INK, 14) +
    line(circle(220, 28, 19), BRASS, 7) +
    solid('M122 98Q150 84 166 60Q220 22 274 60Q290 84 318 98Z', body, 8) +
    glint('M174 74Q184 60 204 56', 4) +
    solid('M106 94Q220 78 334 94Q344 108 332 120Q220 104 108 120Q96 108 106 94Z', BRASS, 8) +
    at(220, 100, sign)
  // Collar and roof must come after the globe, whose circle runs from 72 to 404, since they cover
  // its bottom and top.
  return foot + chute + crank + globe + collar + roof
}

/**
 * The brass ring comes after the top markup, so it covers the outer edge of whatever is laid on
 * the floor.
 */
function stand(width: number, height: number, side: string, top = ''): string {
  // The 44 leaves room for the rim and the shadow. At 720 by 200 the floor is centred on 360, 82
  // with radii 356 and 78, and its ring has 334 and 68; the position and scale of WEDGES repeat
  // these numbers and must change with them.
  const [x, rx, ry] = [width / 2, width / 2 - 4, (height - 44) / 2]
  const y = ry + 4
  return (
    flat(oval(x, y + 34, rx, ry + 4), INK, 0.3) +
    solid(`M4 ${y}v22a${rx} ${ry} 0 0 0 ${2 * rx} 0v-22Z`, side, 7) +
    shaded(oval(x, y, rx, ry), ['#FBE9C8', '#FFFDF6'], 7) +
    top +
    line(oval(x, y, rx - 22, ry - 10), '#F5C04E', 5)
  )
}

/** Red wedges around the middle of the carousel's floor. */
const WEDGES = at(
  360,
  82,
  Array.from({ length: 8 }, (_, i) =>
    at(0, 0, flat('M0 0L100 0A100 100 0 0 1 92.4 38.3Z', '#F56F60', 0.55), 1, 45 * i),
  ).join(''),
  '3.34 0.68',
)

/**
 * The lid comes last and is turned aside, with the star between it and the cup.
 */
const opened = (colour: string) =>
  glow(48, 52, 46, ['#FFFFFF', `${mix(colour, '#FFFFFF', 0.6)}/0.7`, `${colour}/0`]) +
  solid(star(42, 50, 15), BRASS, 3) +
  at(48, 60, cup, 0.95) +
  at(62, 32, lid(colour), 0.85, 32)

/** Drawn in an area of this size, and enlarged. */
const drawing = (width: number, height: number, markup: string, scale = 1): Drawing => ({
  width: width * scale,
  height: height * scale,
  markup: at(0, 0, markup, scale),
})

export const paint: Painter['paint'] = ([, machineOf, capsuleOf, open, egg, carousel]) => {
  if (machineOf) return drawing(440, 640, machine(POOLS[machineOf]!), 1.5)
  // The open capsule must be tested first, because the closed one fills the same group.
  if (capsuleOf && open) return drawing(96, 96, opened(POOLS[capsuleOf]!.capsule), 6)
  if (capsuleOf) return drawing(72, 72, at(36, 36, capsule(POOLS[capsuleOf]!.capsule), 1, -14), 6)
  // The digit is still text here, so egg 0 passes this test too.
  if (egg) {
    const colour = TWISTED_EGGS[Number(egg)]!
    return drawing(200, 200, wholeEgg(mix(colour, INK, SPOT_SHADE), colour), 2)
  }
  return carousel
    ? drawing(720, 200, stand(720, 200, '#F05B50', WEDGES))
    : drawing(640, 152, stand(640, 152, '#A995DA'))
}
