/*
 * Builds a skeleton file for one pet: its front and back pictures, a shadow, a few props, the
 * bones and slots that carry them, and a table of named motions. The pet's picture is a mesh
 * weighted between hip and neck, so turning the neck bends the upper part while the feet stay put.
 * Small shared motions are made once and combined into the table. They are constants evaluated on
 * loading, so each must stand above the table that uses it, while the table itself is not read
 * until a pet is painted.
 */
import { figure } from '../figures'
import { icon } from '../icons'
import { net } from '../mesh'
import type { Painter } from '../painter'
import { petLook } from '../pets'
import { shadow } from '../scenery'
import { type Motion, move, rotate, show, skeletonFile, stretch, tint } from '../skeleton'
import { at } from '../svg'

// Pets: one picture of a creature, bent by two bones, and the things that are done with it.

const SIZE = 320
/**
 * Height of the neck bone above the hip. The bone list and the mesh both use it, and they must
 * agree or the picture would be distorted even at rest.
 */
const NECK = 110

export const path: Painter['path'] = /^pet\/([^/]+)\/skeleton$/
export const samples = ['pet/9001/skeleton', 'pet/9009/skeleton']

/**
 * Front and back are drawn from the same look, found by the name in the path, so they show the
 * same creature. The attachment names given here are the ones that the motions switch between, so
 * a prop needs an entry both among the pictures and under its slot.
 */
export const paint: Painter['paint'] = ([, name]) => {
  const thing = (kind: string) => ({ size: 128, view: '0 0 64 64', markup: icon(kind) })
  const things = {
    meal: thing('cake-7'),
    toy: thing('balloon-5'),
    medicine: thing('tonic-3'),
    soap: thing('pearl-5'),
    heart: thing('friend'),
  }
  const placed = (y: number) => ({ y, width: 96, height: 96 })
  return skeletonFile(
    {
      body: { size: SIZE, view: '0 0 200 200', markup: figure(petLook(name!)) },
      back: { size: 192, view: '0 0 200 200', markup: figure(petLook(name!), 'back-side') },
      shadow: { size: 128, view: '0 0 64 64', markup: at(32, 32, shadow(60, 20)) },
      ...things,
    },
    {
      bones: [
        { name: 'hip' },
        { name: 'neck', parent: 'hip', y: NECK },
        { name: 'thing', x: -120, y: 40 },
        { name: 'mood', x: 70, y: 230 },
      ],
      slots: [
        { name: 'shadow', bone: 'root', attachment: 'shadow' },
        { name: 'body', bone: 'hip', attachment: 'body' },
        { name: 'thing', bone: 'thing' },
        { name: 'mood', bone: 'mood' },
      ],
      attachments: {
        shadow: { shadow: { width: 230, height: 230 } },
        body: { body: bendingPicture(), back: bendingPicture() },
        thing: { meal: placed(0), toy: placed(0), medicine: placed(0), soap: placed(0) },
        mood: { heart: { width: 56, height: 56 } },
      },
      animations: ACTIONS,
    },
  )
}

/** The higher a corner lies, the more it follows the neck. */
function bendingPicture(): object {
  // Corners come as fractions of the picture, with v growing downward. They become bone units with
  // y upward, the middle at x = 0 and the ground at v = 0.86; the top edge, v = 0, lies at 0.86 *
  // 320 = 275.2.
  const { corners, triangles, edge } = net(4)
  // Bones are referred to by position in the skeleton, counting root as 0. Putting another bone
  // ahead of hip or neck would make the mesh follow the wrong ones.
  const [hipBone, neckBone] = [1, 2]
  const vertices = corners.flatMap(([u, v]) => {
    const [x, y] = [(u - 0.5) * SIZE, (0.86 - v) * SIZE]
    // No pull from the neck up to a height of 50, full pull from 160 on, and a straight blend
    // between. At v = 0.5 the height is 115.2, so the neck gets 65.2 / 110, about 0.59, and the
    // hip the remaining 0.41.
    const neck = Math.min(1, Math.max(0, (y - 50) / 110))
    // Each corner lists its number of bones, then index, position and weight for each one.
    // Positions are relative to the bone, hence y - NECK in the second set: at rest both describe
    // the same point. The weights add up to 1.
    return [2, hipBone, x, y, 1 - neck, neckBone, x, y - NECK, neck]
  })
  return { type: 'mesh', uvs: corners.flat(), triangles, vertices, hull: edge, width: SIZE, height: SIZE }
}

/**
 * Breath, nod, hop and the heart's showing all run 1.6 seconds, so that they stay in step when
 * combined. Their last key equals the first, which lets them repeat without a jerk.
 */
const breath = stretch([0, 1, 1], [0.8, 0.97, 1.04], [1.6, 1, 1])
const nod = rotate([0, 0], [0.4, 4], [1.2, -4], [1.6, 0])
const hop = move([0, 0, 0], [0.2, 0, 60], [0.4, 0, 0], [0.6, 0, 60], [0.8, 0, 0], [1.6, 0, 0])
const loved = { attachment: show([0, null], [0.8, 'heart'], [1.6, null]) }
const idle: Motion = { bones: { hip: { scale: breath }, neck: { rotate: nod } } }
/**
 * Wide and low with the head hanging to one side, and a tint on the body slot. Bones and slots are
 * also spread separately into the treatment motion, so a change here shows there too.
 */
const ill: Motion = {
  bones: {
    hip: { scale: stretch([0, 1.05, 0.88], [1, 1.07, 0.85], [2, 1.05, 0.88]) },
    neck: { rotate: rotate([0, 12], [1, 15], [2, 12]) },
  },
  slots: { body: { color: tint([0, 'B8C8D8FF']) } },
}
/**
 * The squash and the height are timed against each other: tall while rising to 130 at 0.14, back
 * on the ground at 0.3, and flattest just after landing, at 0.36.
 */
const jump: Motion = {
  bones: {
    hip: {
      translate: move([0, 0, 0], [0.14, 0, 130], [0.3, 0, 0], [0.6, 0, 0]),
      scale: stretch(
        [0, 1.15, 0.8],
        [0.1, 0.9, 1.15],
        [0.28, 1, 1],
        [0.36, 1.18, 0.8],
        [0.5, 1, 1],
        [0.6, 1.15, 0.8],
      ),
    },
  },
}

/** In a battle the player's own pet is seen from behind. */
const fromBehind = ({ bones = {}, slots }: Motion): Motion => ({
  bones,
  slots: { body: { ...slots?.body, attachment: show([0, 'back']) } },
})

/**
 * Prop movements are offsets from the bone's resting place at x = -120. The toy's 240 at 0.8
 * seconds therefore takes it to x = 120, the mirrored spot on the other side of the pet, and then
 * back.
 */
const ACTIONS: Record<string, Motion> = {
  '6daiji': idle,
  '1siyang': {
    bones: {
      hip: { scale: breath },
      neck: { rotate: rotate([0, 0], [0.3, 16], [0.6, 4], [0.9, 16], [1.2, 4], [1.6, 0]) },
      thing: { scale: stretch([0, 1, 1], [0.5, 0.7, 0.7], [1.1, 0.3, 0.3], [1.4, 0, 0]) },
    },
    slots: { thing: { attachment: show([0, 'meal']) }, mood: loved },
  },
  '2wanju_1': {
    bones: {
      hip: { translate: hop },
      thing: { translate: move([0, 0, 0], [0.4, 120, 200], [0.8, 240, 0], [1.2, 120, 200], [1.6, 0, 0]) },
    },
    slots: { thing: { attachment: show([0, 'toy']) } },
  },
  '2wanju_2': {
    bones: {
      hip: { rotate: rotate([0, 0], [0.4, -14], [0.8, 14], [1.2, -14], [1.6, 0]), translate: hop },
      neck: { rotate: nod },
    },
    slots: { thing: { attachment: show([0, 'toy']) }, mood: loved },
  },
  '3zhiliao': {
    bones: {
      ...ill.bones,
      thing: {
        rotate: rotate([0, 0], [0.5, -70], [1.2, -70], [1.6, 0]),
        translate: move([0, 0, 60], [0.5, 40, 90], [1.6, 0, 60]),
      },
    },
    slots: { ...ill.slots, thing: { attachment: show([0, 'medicine']) } },
  },
  '4qingli': {
    bones: {
      hip: { rotate: rotate([0, 0], [0.2, 4], [0.4, -4], [0.6, 4], [0.8, -4], [1, 0], [1.6, 0]) },
      thing: {
        translate: move([0, 30, 120], [0.4, 190, 60], [0.8, 50, 20], [1.2, 190, 140], [1.6, 30, 120]),
      },
    },
    slots: { thing: { attachment: show([0, 'soap']) } },
  },
  '5duohuoa': {
    bones: {
      hip: {
        translate: move([0, 0, 0], [0.3, 120, 40], [0.6, 140, 0], [1.2, 140, 0], [1.4, 60, 50], [1.6, 0, 0]),
        scale: breath,
      },
    },
  },
  dianji_fm: fromBehind(idle),
  dianji_zm: idle,
  tiao_fm: fromBehind(jump),
  tiao_zm: jump,
  shengbing_fm: fromBehind(ill),
  shengbing_zm: ill,
}
