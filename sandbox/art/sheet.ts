import type { View } from './beings/solid'
import { figure } from './figures'
import type { Drawing } from './painter'
import { inset } from './svg'

/** Where a figure stands in its picture, from the lower left. */
export const GROUND = [0.5, 0.14] as const
const CENTRE = [0.5, 0.5] as const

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

/** Pictures in a row, each drawn in a 200 x 200 area, with the list that the client plays them by. */
export function frameList(
  clip: string,
  size: number,
  pictures: readonly string[],
  { anchor = CENTRE, density = 2, moments = pictures.map((_, picture) => ({ picture })) }: Options = {},
): Drawing {
  return {
    width: size * pictures.length,
    height: size,
    markup: pictures.map((picture, i) => inset(i * size, 0, size, size, '0 0 200 200', picture)).join(''),
    description: {
      SubTexture: moments.map(({ picture, width = 1, height = 1 }, i) => ({
        name: `${clip}|${i}`,
        x: picture * size,
        y: 0,
        width: size,
        height: size,
        anchorx: anchor[0],
        anchory: anchor[1],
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
