/*
 * Answers one fixed path with a sheet of three pictures side by side and a description that says
 * how nodes are built from them and animated. Markup and description are tied only by numbers, so
 * they have to be edited together.
 */
import { EFFECTS } from '../effects'
import { colourOf, icon } from '../icons'
import type { Painter } from '../painter'
import { inset } from '../svg'

// An arrow over a button, with a star at its side: a tree of nodes, each on a path of its own.

export const path: Painter['path'] = /^tree\/arrow$/
export const samples = ['tree/arrow']

/**
 * The three insets fill 128 + 64 + 64 = 256 units of width. The first list in the description
 * repeats their corners and sizes in the same order; moving an inset without its entry would cut
 * out the wrong part of the sheet.
 */
export const paint: Painter['paint'] = () => ({
  width: 256,
  height: 128,
  markup:
    inset(0, 0, 128, 128, '0 0 200 200', EFFECTS.arrow!.draw(0, colourOf(2))) +
    inset(128, 0, 64, 64, '0 0 64 64', icon('star-2')) +
    inset(192, 0, 64, 64, '0 0 64 64', icon('star-7')),
  description: {
    t: [
      { p: [0, 0], s: [128, 128] },
      { p: [128, 0], s: [64, 64] },
      { p: [192, 0], s: [64, 64] },
    ],
    s: [
      { l: 'arrow', t: 0, p: [0, 0], s: [0.5, 0.5], a: [0.5, 0], c: [1] },
      { l: 'arrow/star', t: 1, p: [60, 90], s: [0.8, 0.8], a: [0.5, 0.5], r: 12 },
    ],
    a: {
      bounce: {
        arrow: {
          s: 0,
          pt: [
            [0, 0, 0, 0],
            [0.5, 0, 0, 18],
            [1, 0, 0, 0],
          ],
        },
        'arrow/star': {
          s: 1,
          tt: [
            [0, 1],
            [0.5, 2],
          ],
          ct: [
            [0, 0, 100, 100, 100],
            [0.5, 0, 100, 90, 70],
            [1, 0, 100, 100, 100],
          ],
        },
      },
    },
  },
})
