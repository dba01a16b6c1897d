/*
 * Draws the parts of a prize wheel and two ornaments. The path fills either the name or the number
 * of sectors: a name is looked up in PICTURES, a number goes to disc. Both the disc and the single
 * lit sector take their outline from the same function, and everything is drawn around (0, 0).
 */
import { INK } from '../colours'
import type { Drawing, Painter } from '../painter'
import {
  at,
  box,
  circle,
  doubled,
  flat,
  glint,
  glow,
  line,
  onBothSides,
  oval,
  repeated,
  solid,
  star,
} from '../svg'

// The fortune cat, the roof of the park's tower, and the prize wheels with any number of sectors.

export const path: Painter['path'] = /^wheels\/(?:(cat|roof|pointer|sector)|disc-(\d{1,2}))$/
export const samples = ['wheels/cat', 'wheels/roof', 'wheels/pointer', 'wheels/sector', 'wheels/disc-10']

const [CREAM, GOLD, RED, PINK, PLUM] = ['#FFF6E2', '#FFC63F', '#F56F60', '#FFB3B8', '#6A4FAB']
/**
 * Radius of the divided face, shared by the disc and the sectors so that their curved edges
 * coincide.
 */
const FACE = 272

/** The one at the top. */
function sector(count: number): string {
  // Half a sector's angle is pi / count. For 8 sectors that gives about (104, -251), and the same
  // point mirrored at x = -104 begins the arc.
  const [x, y] = [FACE * Math.sin(Math.PI / count), -FACE * Math.cos(Math.PI / count)]
  return `M0 0L${-x} ${y}A${FACE} ${FACE} 0 0 1 ${x} ${y}Z`
}

function disc(count: number): Drawing {
  // Copy i is turned about the centre by its share of the circle: with 10 sectors copy 1 stands at
  // 36 degrees, while copy 0 stays at the top.
  const turned = (times: number, one: (i: number) => string) =>
    repeated(times, (i) => at(0, 0, one(i), 1, (360 * i) / times))
  // The order matters: the ring at FACE covers the outer ends of the sector lines, and the hub
  // comes last to cover the points where they all meet. The 24 studs sit at radius 288, between
  // the face at 272 and the rim at 302.
  return doubled(
    620,
    620,
    solid(circle(0, 0, 302), GOLD, 10) +
      flat(circle(0, 0, FACE), CREAM) +
      turned(
        count,
        (i) => flat(sector(count), i % 2 ? CREAM : '#FFC9A0') + line(sector(count), '#BC7A1F', 3),
      ) +
      line(circle(0, 0, FACE), INK, 5) +
      turned(24, (i) => solid(circle(0, -288, 7), i % 2 ? RED : '#FFFFFF', 4)) +
      solid(circle(0, 0, 124), GOLD, 8) +
      solid(circle(0, 0, 110), PLUM, 6),
  )
}

const coin = (x: number, y: number) =>
  solid(oval(x, y, 30, 13), GOLD, 7) + line(oval(x, y - 1, 18, 6), '#BC7A1F', 2.5)

/**
 * Tail, body and ears come before the head, which hides their roots. Shapes inside onBothSides are
 * given for the right half, with x from 0 upwards. The three coins are stacked from the lowest up,
 * 17 apart, so each overlaps the one below.
 */
const cat = () =>
  solid('M78 150Q160 150 150 76Q140 52 120 70Q130 112 78 110Z', '#F7A54A', 9) +
  solid('M-84 10Q-122 110-92 176H92Q122 110 84 10Z', CREAM, 9) +
  solid('M-70 66Q-150 50-152-50Q-150-84-122-84Q-96-82-98-44Q-96 0-60 14Z', CREAM, 9) +
  flat(oval(-124, -46, 13, 11) + circle(-139, -62, 5) + circle(-125, -69, 5) + circle(-111, -63, 5), PINK) +
  onBothSides(
    solid('M24-130L84-172Q104-130 92-84Z', CREAM, 9) + flat('M48-126L80-150Q90-126 84-102Z', PINK),
  ) +
  solid('M-76 10Q0 50 76 10L80 30Q0 74-80 30Z', RED, 8) +
  solid(oval(0, -54, 104, 86), CREAM, 9) +
  flat('M20-136Q84-126 100-72Q50-66 20-136Z', '#F7A54A') +
  onBothSides(
    line('M24-54Q42-76 60-54', INK, 7) +
      flat(oval(64, -26, 17, 10), PINK) +
      line('M78-40L116-48M80-28L118-24', INK, 3) +
      line('M0-34Q2-12 24-20', INK, 5) +
      solid(oval(62, 168, 36, 20), CREAM, 8),
  ) +
  solid('M-10-44H10L0-32Z', PINK, 5) +
  solid(circle(0, 56, 17), GOLD, 7) +
  line('M-15 54H15M0 62V72', INK, 3) +
  solid('M-28 88H36L58 116L4 174L-50 116Z', '#57C8F3', 8) +
  line('M-50 116H58M-16 116L4 174L24 116L4 88Z', '#FFFFFF', 3, 0.7) +
  solid(oval(68, 96, 30, 23), CREAM, 8) +
  glint('M-80-84Q-68-114-40-122', 7) +
  repeated(3, (i) => coin(-140, 172 - 17 * i)) +
  solid(star(146, -104, 20, 4) + star(164, -48, 12, 4), GOLD, 5)

/**
 * Seven scallops of 59 run from x = -206 to 207, and the golden beam drawn last covers their
 * straight upper edges.
 */
const roof = () =>
  line('M0-30V-68', INK, 6) +
  solid('M2-70L52-57L2-44Z', GOLD, 6) +
  solid('M0-36Q-70 24-206 44H206Q70 24 0-36Z', CREAM, 8) +
  flat('M0-34Q-8 10-29 43H29Q8 10 0-34Z', RED) +
  onBothSides(flat('M0-34Q30 12 88 43H147Q50 18 0-34Z', RED)) +
  repeated(7, (i) => solid(`M${59 * i - 206} 44h59a29.5 26 0 0 1-59 0Z`, i % 2 ? RED : CREAM, 6)) +
  solid(box(-212, 36, 424, 12, 6), GOLD, 6)

/**
 * The keys must match the names in the path. They hold functions, so a picture is built when it is
 * asked for.
 */
const PICTURES: Record<string, () => Drawing> = {
  cat: () => doubled(390, 390, cat()),
  roof: () => doubled(440, 150, roof()),
  pointer: () => doubled(310, 310, solid('M0-150L40-80H-40Z', RED, 8) + glint('M-18-96L-3-126', 5)),
  sector: () =>
    doubled(
      620,
      620,
      flat(sector(8), '#FFE27A') + glow(0, -206, 72, ['#FFFFFF', '#FFFFFF/0']) + line(sector(8), RED, 8),
    ),
}

export const paint: Painter['paint'] = ([, name, sectors]) =>
  name ? PICTURES[name]!() : disc(Number(sectors))
