/*
 * Builds a skeleton file with three pictures (a light, a gem and a glint) and two animations.
 * `idle` lets the glints flash one after another; `dianji` puts them out, then shows the light and
 * sends five gems flying. The tables of gems and glints feed the bones, slots, attachments and
 * timelines alike, so the names always agree.
 */
import { icon } from '../icons'
import type { Painter } from '../painter'
import { move, rotate, show, skeletonFile, stretch, tint } from '../skeleton'
import { glow, star } from '../svg'

// What happens around the festival's lucky bag: it glitters, and throws out diamonds when it is opened.

const GOLD = '#FFC63F'

/** Where each diamond flies to. */
const GEMS = [-180, -92, 0, 92, 180].map((x, at) => ({ name: `gem${at}`, x, y: 150 - Math.abs(x) * 0.5 }))
/**
 * Makes an object keyed by gem name, to be spread into the parts of the skeleton.
 */
const forGems = <T>(each: (gem: (typeof GEMS)[number]) => T) =>
  Object.fromEntries(GEMS.map((gem) => [gem.name, each(gem)]))

/**
 * A glint grows for 0.3 and shrinks for 0.3 from `begins` on. The last is gone at 1.8, before
 * `idle` ends at 2, so the repeat shows no jump.
 */
const GLINTS = [
  { name: 'glint0', x: -150, y: 300, begins: 0 },
  { name: 'glint1', x: 120, y: 350, begins: 0.6 },
  { name: 'glint2', x: 160, y: 120, begins: 1.2 },
]
const forGlints = <T>(each: (glint: (typeof GLINTS)[number]) => T) =>
  Object.fromEntries(GLINTS.map((glint) => [glint.name, each(glint)]))

export const path: Painter['path'] = /^lucky_bag\/skeleton$/
export const samples = ['lucky_bag/skeleton']

/**
 * The light and gem slots name no attachment, so they stay empty until `dianji` fills them at 0.3,
 * the moment the gems start to move. Gems begin at y 240, the light's own middle, spread until
 * 0.8, then drift outwards and sink by 60. They keep full colour until 1 and are clear at 1.3,
 * while the light fades all along. The turn is `-x`, so outer gems spin by 180 and the middle one
 * not at all.
 */
export const paint: Painter['paint'] = () =>
  skeletonFile(
    {
      light: {
        size: 288,
        view: '0 0 200 200',
        markup: glow(100, 100, 100, ['#FFFFFF', `${GOLD}/0.55`, `${GOLD}/0`]),
      },
      gem: { size: 96, view: '0 0 64 64', markup: icon('diamond') },
      glint: {
        size: 64,
        view: '0 0 64 64',
        markup: `<path d="${star(32, 32, 30, 4, 0.25)}" fill="#FFFDF3"/>`,
      },
    },
    {
      bones: [
        { name: 'bag' },
        ...GLINTS.map(({ name, x, y }) => ({ name, x, y })),
        ...GEMS.map(({ name }) => ({ name, y: 240 })),
      ],
      slots: [
        { name: 'light', bone: 'bag' },
        ...GLINTS.map(({ name }) => ({ name, bone: name, attachment: 'glint' })),
        ...GEMS.map(({ name }) => ({ name, bone: name })),
      ],
      attachments: {
        light: { light: { y: 240, width: 620, height: 620 } },
        ...forGlints(() => ({ glint: { width: 52, height: 52 } })),
        ...forGems(() => ({ gem: { width: 84, height: 84 } })),
      },
      animations: {
        idle: {
          bones: forGlints(({ begins }) => ({
            scale: stretch([0, 0, 0], [begins, 0, 0], [begins + 0.3, 1, 1], [begins + 0.6, 0, 0], [2, 0, 0]),
          })),
        },
        dianji: {
          bones: {
            ...forGlints(() => ({ scale: stretch([0, 0, 0], [1.3, 0, 0]) })),
            ...forGems(({ x, y }) => ({
              translate: move([0, 0, 0], [0.3, 0, 0], [0.8, x, y], [1.3, 1.3 * x, y - 60]),
              rotate: rotate([0, 0], [1.3, -x]),
            })),
          },
          slots: {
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
