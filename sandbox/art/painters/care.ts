/*
 * Builds one skeleton file in which a single bone carries a single slot, and the animation played
 * decides which picture hangs there. The name in the path is not read, so each path that matches
 * gives the same file.
 */
import { icon } from '../icons'
import type { Painter } from '../painter'
import { type Motion, move, rotate, show, skeletonFile } from '../skeleton'

// Hands-on care over a pet or an egg: one thing that moves, another for each kind of care.

export const path: Painter['path'] = /^care\/([^/]+)\/skeleton$/
export const samples = ['care/1/skeleton']

/**
 * The keys name the picture, its attachment and its animation alike, so a new entry here reaches
 * all three.
 */
const THINGS = {
  weishi: 'cake-7',
  xiaohuangya: 'plush-2',
  dasao: 'feather-9',
  shengbing: 'tonic-3',
  mo_dan: 'gloves-7',
  ca_dan: 'pearl-5',
}

export const paint: Painter['paint'] = () =>
  skeletonFile(
    Object.fromEntries(
      Object.entries(THINGS).map(([care, thing]) => [
        care,
        { size: 160, view: '0 0 64 64', markup: icon(thing) },
      ]),
    ),
    {
      bones: [{ name: 'hand', y: 90 }],
      slots: [{ name: 'thing', bone: 'hand' }],
      attachments: {
        thing: Object.fromEntries(Object.keys(THINGS).map((care) => [care, { width: 110, height: 110 }])),
      },
      animations: Object.fromEntries(Object.keys(THINGS).map((care) => [care, stroking(care)])),
    },
  )

/**
 * The hand ends in the pose in which it began, so a repeat does not jump; the null at 1.6 takes
 * the thing away.
 */
const stroking = (care: string): Motion => ({
  bones: {
    hand: {
      translate: move([0, -60, 40], [0.4, 60, 0], [0.8, -60, 0], [1.2, 60, 40], [1.6, -60, 40]),
      rotate: rotate([0, 12], [0.4, -12], [0.8, 12], [1.2, -12], [1.6, 12]),
    },
  },
  slots: { thing: { attachment: show([0, care], [1.6, null]) } },
})
