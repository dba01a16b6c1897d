import type { Drawing } from './painter'
import { inset } from './svg'

/** Pictures of animations have twice the pixels that they are shown with. */
const DENSITY = 2
/** Where a figure stands in its picture, from the lower left. */
export const GROUND = [0.5, 0.14] as const
const CENTRE = [0.5, 0.5] as const

/** Frames in a row, each drawn in a 200 x 200 area, with the list that the client plays them by. */
export function frameList(
  clip: string,
  size: number,
  frames: readonly string[],
  anchor: readonly [number, number] = CENTRE,
): Drawing {
  return {
    width: size * frames.length,
    height: size,
    markup: frames.map((frame, i) => inset(i * size, 0, size, size, '0 0 200 200', frame)).join(''),
    description: {
      SubTexture: frames.map((_, i) => ({
        name: `${clip}|${i}`,
        x: i * size,
        y: 0,
        width: size,
        height: size,
        anchorx: anchor[0],
        anchory: anchor[1],
        scalex: 1 / DENSITY,
        scaley: 1 / DENSITY,
      })),
    },
  }
}
