import type { ImageRow } from '../../src/tables/rows/image'
import { creature } from './beings/creature'
import { cyclist } from './beings/cyclist'
import type { View } from './beings/solid'
import { trainer } from './beings/trainer'
import { seedOf } from './names'
import { shadow } from './scenery'
import { at, mirrored } from './svg'

// A being's name: `304` is a creature, `304-0` to `304-2` its forms as it grows, `m12` a boy and `f12` a girl.
// `bike-m12` is that boy on a bicycle.

export const isTrainer = (name: string) => /^(?:bike-)?[mf]\d+$/.test(name)

/** What a row of the table `image` says about a being, so that its feet stand on its shadow, the right size. */
export function imageRow(name: string): ImageRow {
  return {
    model: name,
    more: name,
    head: name,
    pic: name,
    location: [0, isTrainer(name) ? -13 : -22],
    hideshadow: 0,
    scale: 100,
    follow: name,
    followdeviation: [0, -7],
    followscale: 28,
  }
}

/** The directions that figures are drawn in, clockwise from up in degrees; the left ones are mirrored. */
export const FACINGS: Record<string, View> = {
  0: 'back',
  45: 'back-side',
  90: 'side',
  135: 'front-side',
  180: 'front',
}

/** The same being in a view and a step, in a 200 x 200 picture that stands on (100, 172). */
export function figure(name: string, view: View = 'front', step = 0): string {
  const [, rider, number] = /^bike-([mf](\d+))$/.exec(name) ?? []
  if (rider) return cyclist(figure(rider, 'side', step), Number(number), step)
  const [, sex, seed = seedOf(name), stage] = /^([mf]?)(\d+)(?:-([012]))?$/.exec(name) ?? []
  if (sex) return trainer(Number(seed), sex === 'm' ? 'boy' : 'girl', view, step)
  return creature(Number(seed), view, step, stage === undefined ? undefined : Number(stage))
}

/** A figure with its shadow in a larger picture: where it stands, how large it is, where it looks. */
export function posed(
  name: string,
  x: number,
  y: number,
  size: number,
  looks: 'left' | 'right' | 'front' = 'right',
) {
  const being = figure(name, looks === 'front' ? 'front' : 'front-side')
  const turned = looks === 'left' ? mirrored(being) : being
  return at(x, y, shadow(size * 0.7, size * 0.18)) + at(x - size / 2, y - size * 0.86, turned, size / 200)
}
