/*
 * Draws a bicycle and sets a finished trainer picture on it, with the handlebar added last so that
 * it lies over the rider.
 */
import { INK } from '../colours'
import { at, box, circle, line, solid } from '../svg'

const FRAMES = ['#F05B50', '#57ADF3', '#7CC95A', '#FFC63F', '#B99BF2']

const tube = (shape: string, colour: string, width: number) =>
  line(shape, INK, width + 4) + line(shape, colour, width)

/**
 * The four crossing lines make eight spokes 45 degrees apart, and each step turns them by 11.
 */
const wheel = (x: number, step: number) =>
  at(x, 146, line('M-21 0H21M0-21V21M-15-15L15 15M-15 15L15-15', '#FFFDF3', 1.6), 1, step * 11) +
  line(circle(x, 146, 23), INK, 8) +
  line(circle(x, 146, 20), '#DAD5E2', 2.5)

/** Puts a trainer's picture, seen from the side, on a bicycle that rolls to the right. */
export function cyclist(trainer: string, seed: number, step: number): string {
  const bicycle =
    wheel(52, step) +
    wheel(148, step) +
    tube('M52 146L80 118H134L98 148ZM80 118L98 148M148 146L130 106', FRAMES[seed % FRAMES.length]!, 5) +
    solid(box(68, 111, 26, 8, 4), '#7A4A2C', 4)
  // The inner move brings the trainer's standing point (100, 172) to the origin, so that scaling
  // and leaning leave it fixed at (88, 148).
  return bicycle + at(88, 148, at(-100, -172, trainer), 0.86, 9) + tube('M131 108L128 100H114', '#DAD5E2', 4)
}
