import { INK } from '../colours'
import { icon } from '../icons'
import type { Painter } from '../painter'
import { move, rotate, show, skeletonFile, stretch, tint } from '../skeleton'
import { circle, flat, glint, glow, line, oval, solid } from '../svg'

// The festival's lucky bag: it sways, and throws out diamonds when it is opened.

const SIZE = 288
const [RED, GOLD] = ['#F05B50', '#FFC63F']

const BODY =
  solid('M74 66Q10 110 22 160Q30 190 100 190T178 160Q190 110 126 66Z', RED, 8) +
  line('M34 160Q100 186 166 160', GOLD, 6) +
  solid(circle(100, 126, 31), GOLD, 6) +
  solid('M89 111H111L119 123L100 145L81 123Z', '#8FD8FF', 4) +
  glint('M42 124Q48 102 64 90', 7)
const CORD = solid(oval(100, 68, 36, 9), GOLD, 6)
const TIED =
  solid('M76 66Q52 40 58 22Q72 18 80 28Q100 6 120 28Q128 18 142 22Q148 40 124 66Z', RED, 8) +
  line('M88 58L82 36M112 58L118 36', INK, 4, 0.25) +
  CORD +
  line('M122 72Q146 78 150 100', GOLD, 6) +
  solid(circle(151, 104, 8), GOLD, 5)
const OPEN =
  solid('M74 70L44 40Q100 16 156 40L126 70Z', RED, 8) + flat(oval(100, 40, 44, 9), '#FFF1B8') + CORD

/** Where each diamond flies to. */
const GEMS = [-130, -66, 0, 66, 130].map((x, at) => ({ name: `gem${at}`, x, y: 110 - Math.abs(x) * 0.5 }))
const forGems = <T>(each: (gem: (typeof GEMS)[number]) => T) =>
  Object.fromEntries(GEMS.map((gem) => [gem.name, each(gem)]))

export const path: Painter['path'] = /^lucky_bag\/skeleton$/
export const samples = ['lucky_bag/skeleton']

export const paint: Painter['paint'] = () => {
  const piece = (markup: string) => ({ size: SIZE, view: '0 0 200 200', markup })
  const whole = { y: 128, width: SIZE, height: SIZE }
  return skeletonFile(
    {
      body: piece(BODY),
      tied: piece(TIED),
      open: piece(OPEN),
      light: piece(glow(100, 100, 100, ['#FFFFFF', `${GOLD}/0.55`, `${GOLD}/0`])),
      gem: { size: 96, view: '0 0 64 64', markup: icon('diamond') },
    },
    {
      bones: [{ name: 'bag' }, ...GEMS.map(({ name }) => ({ name, y: 200 }))],
      slots: [
        { name: 'light', bone: 'bag' },
        { name: 'body', bone: 'bag', attachment: 'body' },
        { name: 'neck', bone: 'bag', attachment: 'tied' },
        ...GEMS.map(({ name }) => ({ name, bone: name })),
      ],
      attachments: {
        light: { light: { y: 200, width: 440, height: 440 } },
        body: { body: whole },
        neck: { tied: whole, open: whole },
        ...forGems(() => ({ gem: { width: 64, height: 64 } })),
      },
      animations: {
        idle: {
          bones: {
            bag: {
              rotate: rotate([0, -2], [1, 2], [2, -2]),
              scale: stretch([0, 1, 1], [1, 1.02, 0.98], [2, 1, 1]),
            },
          },
        },
        dianji: {
          bones: {
            bag: {
              scale: stretch([0, 1, 1], [0.25, 1.14, 0.82], [0.4, 0.92, 1.1], [0.6, 1, 1], [1.3, 1, 1]),
            },
            ...forGems(({ x, y }) => ({
              translate: move([0, 0, 0], [0.3, 0, 0], [0.8, x, y], [1.3, 1.3 * x, y - 60]),
              rotate: rotate([0, 0], [1.3, -x]),
            })),
          },
          slots: {
            neck: { attachment: show([0, 'tied'], [0.3, 'open']) },
            light: {
              attachment: show([0, null], [0.3, 'light']),
              color: tint([0, 'FFFFFFFF'], [1.3, 'FFFFFF00']),
            },
            ...forGems(() => ({
              attachment: show([0, null], [0.3, 'gem']),
              color: tint([0, 'FFFFFFFF'], [1, 'FFFFFFFF'], [1.3, 'FFFFFF00']),
            })),
          },
        },
      },
    },
  )
}
