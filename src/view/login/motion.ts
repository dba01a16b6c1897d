import { type Action, easeInOut, forever, moveBy, scaleBy, sequence } from '#engine'

/** Up and down, for ever. */
export const hover = (way: number, seconds: number): Action =>
  forever(sequence(moveBy(seconds, 0, way, easeInOut()), moveBy(seconds, 0, -way, easeInOut())))

/** A little larger and back, for ever. */
export const breathe = (share: number, seconds: number): Action =>
  forever(
    sequence(
      scaleBy(seconds, share, share, easeInOut()),
      scaleBy(seconds, 1 / share, 1 / share, easeInOut()),
    ),
  )
