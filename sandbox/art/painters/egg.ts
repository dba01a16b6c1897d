/*
 * Builds a skeleton file with an egg as a whole, in two halves and with a crack, and the
 * animations that switch between these. At rest only the whole egg is attached; an opening takes
 * it away and shows the halves, the light and the star at the same moment. The name in the path
 * chooses the colours, while shapes and animations are the same for each egg. Constants further
 * down are read when paint is called, after the module has loaded.
 */
import { INK, mix } from '../colours'
import { CREAM, lowerSpots, SPOT_SHADE, shell, TWISTED_EGGS, upperSpots, wholeEgg } from '../eggs'
import { colourOf, icon } from '../icons'
import { net } from '../mesh'
import { seedOf } from '../names'
import type { Painter } from '../painter'
import { type Motion, move, rotate, show, skeletonFile, stretch, tint } from '../skeleton'
import { glow, line } from '../svg'

// Eggs that shine, crack and open.

const SIZE = 256
/**
 * Both halves begin with this edge and close below or above it, so they fit together without a
 * gap.
 */
const TEETH = 'M20 96L42 112L64 92L86 114L108 94L130 114L152 92L180 100'

/** Shell and spots; the twisted egg is white, since its movements tint it. */
const NAMED: Record<string, [ground: string, spots: string]> = {
  golden: ['#FFC63F', '#FFF3B8'],
  twisted: ['#FFFFFF', mix('#FFFFFF', INK, SPOT_SHADE)],
}

export const path: Painter['path'] = /^egg\/([^/]+)\/skeleton$/
export const samples = ['egg/1/skeleton', 'egg/4/skeleton']

export const paint: Painter['paint'] = ([, name]) => {
  // A name without fixed colours gets a cream shell, and its seed picks the colour of the spots.
  const [ground, colour] = NAMED[name!] ?? [CREAM, colourOf(seedOf(name!))]
  const piece = (markup: string) => ({ size: SIZE, view: '0 0 200 200', markup })
  // The pieces must lie exactly over each other for the swap to go unseen: the upper half hangs at
  // -16 from a lid at 128, which makes 112, the height of the lower half, the crack and the middle
  // of the mesh.
  return skeletonFile(
    {
      whole: piece(wholeEgg(colour, ground)),
      lower: piece(shell(`${TEETH}Q184 186 100 188Q16 186 20 96Z`, ground) + lowerSpots(colour)),
      upper: piece(shell(`${TEETH}Q160 14 100 12Q40 14 20 96Z`, ground) + upperSpots(colour)),
      crack: piece(line('M100 40L88 62L106 78L92 100L112 122L98 146', INK, 6)),
      light: piece(glow(100, 100, 100, ['#FFFFFF', `${colour}/0.55`, `${colour}/0`])),
      star: { size: 64, view: '0 0 64 64', markup: icon('star-2') },
    },
    {
      bones: [{ name: 'egg' }, { name: 'lid', parent: 'egg', y: 128 }, { name: 'spark', y: 210 }],
      slots: [
        { name: 'light', bone: 'egg' },
        { name: 'lower', bone: 'egg' },
        { name: 'upper', bone: 'lid' },
        { name: 'whole', bone: 'egg', attachment: 'whole' },
        { name: 'crack', bone: 'egg' },
        { name: 'spark', bone: 'spark' },
      ],
      attachments: {
        light: { light: { y: 110, width: 420, height: 420 } },
        lower: { lower: { y: 112, width: SIZE, height: SIZE } },
        upper: { upper: { y: -16, width: SIZE, height: SIZE } },
        whole: { whole: softShell() },
        crack: { crack: { y: 112, width: SIZE, height: SIZE } },
        spark: { star: { width: 64, height: 64 } },
      },
      animations: ACTIONS,
    },
  )
}

const soft = net(2)
/**
 * Corners are measured downwards from 0 to 1, the skeleton upwards, so v is turned over: 0, 0
 * becomes -128, 240. The list alternates x and y, which is why squeeze offsets the even entries
 * only; an x of 128 moves by 5.12.
 */
const softCorners = soft.corners.flatMap(([u, v]) => [(u - 0.5) * SIZE, (0.5 - v) * SIZE + 112])

/**
 * The whole egg is a mesh so that it can be deformed. Vertices, uvs and the offsets in squeeze
 * must keep the same order of corners.
 */
function softShell(): object {
  return {
    type: 'mesh',
    uvs: soft.corners.flat(),
    triangles: soft.triangles,
    vertices: softCorners,
    hull: soft.edge,
    width: SIZE,
    height: SIZE,
  }
}

/** The foot of the egg gives way a little. */
const squeeze = {
  default: {
    whole: {
      whole: [
        { time: 0 },
        { time: 0.5, vertices: softCorners.map((at, i) => (i % 2 ? 0 : at * 0.04)) },
        { time: 1 },
      ],
    },
  },
}
const rock = (degrees: number) =>
  rotate([0, 0], [0.15, degrees], [0.35, -degrees], [0.55, degrees], [0.75, 0], [1, 0])
/**
 * A stronger rocking also shows the crack more clearly: 5 degrees give an opacity of 70, written
 * 46, and 16 give 224, written e0. The number must fill two hex digits, which holds for whole
 * degrees from 2 to 18.
 */
const cracking = (degrees: number): Motion => ({
  bones: { egg: { rotate: rock(degrees) } },
  slots: {
    crack: {
      attachment: show([0, 'crack']),
      color: tint([0, `FFFFFF${Math.round(degrees * 14).toString(16)}`]),
    },
  },
})
/**
 * The egg shakes until 0.4, when the pieces are exchanged; the lid waits for that moment before it
 * flies off. The light is given as eight hex digits, of which the first six are kept for the fade
 * to nothing.
 */
const opening = (light: string): Motion => ({
  bones: {
    egg: { rotate: rotate([0, 0], [0.1, 8], [0.2, -8], [0.3, 8], [0.4, 0], [1.2, 0]) },
    lid: {
      translate: move([0, 0, 0], [0.4, 0, 0], [0.7, 60, 150], [1.2, 130, 40]),
      rotate: rotate([0, 0], [0.4, 0], [1.2, -110]),
    },
    spark: {
      translate: move([0, 0, -80], [0.4, 0, -80], [1.2, 0, 70]),
      scale: stretch([0, 1, 1], [1.2, 1.6, 1.6]),
    },
  },
  slots: {
    light: {
      attachment: show([0, null], [0.4, 'light']),
      color: tint([0, light], [1.2, `${light.slice(0, 6)}00`]),
    },
    spark: { attachment: show([0, null], [0.4, 'star']) },
    whole: { attachment: show([0, 'whole'], [0.4, null]) },
    lower: { attachment: show([0, null], [0.4, 'lower']) },
    upper: {
      attachment: show([0, null], [0.4, 'upper']),
      color: tint([0, 'FFFFFFFF'], [0.9, 'FFFFFFFF'], [1.2, 'FFFFFF00']),
    },
  },
})

/**
 * Takes a colour with its leading # and adds its tint to both halves and the whole egg. Spreading
 * the slots keeps their attachment times; without that the swap at 0.4 would be lost. The upper
 * half needs its own tint, since it also fades out.
 */
function openingIn(colour: string): Motion {
  const shade = colour.slice(1)
  const { bones, slots } = opening(`${shade}FF`)
  const color = tint([0, `${shade}FF`], [1.5, `${shade}FF`])
  return {
    bones,
    slots: {
      ...slots,
      whole: { ...slots?.whole, color },
      lower: { ...slots?.lower, color },
      upper: { ...slots?.upper, color: tint([0, `${shade}FF`], [0.9, `${shade}FF`], [1.2, `${shade}00`]) },
    },
  }
}

const ACTIONS: Record<string, Motion> = {
  dan_blingbling: {
    bones: {
      egg: { scale: stretch([0, 1, 1], [0.5, 1.03, 0.97], [1, 1, 1]) },
      spark: { rotate: rotate([0, 0], [1, 90]), scale: stretch([0, 0, 0], [0.5, 1, 1], [1, 0, 0]) },
    },
    slots: { spark: { attachment: show([0, 'star']) } },
    deform: squeeze,
  },
  lie1: cracking(5),
  lie2: cracking(10),
  lie3: cracking(16),
  liekai: opening('FFFFFFFF'),
  po: opening('FFFFFFFF'),
  dianji: opening('FFE79AFF'),
  blue: openingIn(TWISTED_EGGS[1]),
  red: openingIn(TWISTED_EGGS[0]),
  yellow: openingIn(TWISTED_EGGS[2]),
}
