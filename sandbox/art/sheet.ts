import type { View } from './beings/solid'
import { boundsOf } from './bounds'
import { figure } from './figures'
import type { Drawing } from './painter'
import { inset } from './svg'

/** Where a figure stands in its picture, from the lower left. */
export const GROUND = [0.5, 0.14] as const
const CENTRE = [0.5, 0.5] as const
/** Between what stands in a row, in units of a picture. */
const MARGIN = 4

interface Options {
  anchor?: readonly [number, number]
  /** Pixels of the picture for each that it is shown with. */
  density?: number
  moments?: readonly Moment[]
}

/** What is shown for a ninth of a second: one of the pictures, made wider or taller. */
interface Moment {
  picture: number
  width?: number
  height?: number
}

/**
 * Pictures in a row, each drawn in a 200 x 200 area, with the list that the client plays them by. Of what stands on
 * the ground only the part with something in it is kept, down to the lower edge, which the client puts on the ground.
 */
export function frameList(
  clip: string,
  size: number,
  pictures: readonly string[],
  { anchor = CENTRE, density = 2, moments = pictures.map((_, picture) => ({ picture })) }: Options = {},
): Drawing {
  const scale = size / 200
  const { x, y, width } = anchor === GROUND ? boundsOf(pictures.join('')) : { x: 0, y: 0, width: 200 }
  const [left, top] = [x, y].map((edge) => Math.floor(Math.max(0, edge - MARGIN) * scale)) as [number, number]
  const wide = Math.ceil(Math.min(200, x + width + MARGIN) * scale) - left
  const high = size - top
  const view = [left, top, wide, high].map((value) => value / scale).join(' ')
  return {
    width: wide * pictures.length,
    height: high,
    markup: pictures.map((picture, i) => inset(i * wide, 0, wide, high, view, picture)).join(''),
    description: {
      SubTexture: moments.map(({ picture, width = 1, height = 1 }, i) => ({
        name: `${clip}|${i}`,
        x: picture * wide,
        y: 0,
        width: wide,
        height: high,
        anchorx: (anchor[0] * size - left) / wide,
        anchory: (anchor[1] * size) / high,
        scalex: width / density,
        scaley: height / density,
      })),
    },
  }
}

/** A figure that stands, sways a little and breathes. It is shown with half its size, however many pixels it has. */
export function breathing(clip: string, size: number, name: string, view: View, pixels = size): Drawing {
  const sways = [-0.12, 0, 0.12]
  const moments = Array.from({ length: 16 }, (_, i): Moment => {
    const breath = Math.sin((i / 16) * 2 * Math.PI)
    return { picture: Math.round(1 + breath), width: 1 - breath * 0.012, height: 1 + breath * 0.024 }
  })
  const pictures = sways.map((sway) => figure(name, view, sway))
  return frameList(clip, pixels, pictures, { anchor: GROUND, moments, density: (2 * pixels) / size })
}
