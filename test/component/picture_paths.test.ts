/*
 * Checks how ids become the paths of pictures, with small tables in place of the real ones. A path
 * depends on the id, on the wishes of the caller and on settings, and an id can lead through
 * several tables before a file name is found. Where a table has no row, some functions fall back
 * on the id itself.
 */
import { expect, it } from 'vitest'
import {
  getCardHeadPath,
  getCardPath,
  getHeadPath,
  getItemPath,
  getRewardPath,
  imageOfTrainer,
} from '../../src/core/component/picture_paths'
import { useTables } from '../core/world'
import { expectError } from '../play/slips'

const image = { 7: { model: 'fox', more: 'fox_red', head: 'fox_h', pic: 'fox_p' } }
/**
 * Turns { 10225: 1 } into the shape of the table, where each id has a row with its content.
 */
const useSettings = (settings: Record<number, unknown>) =>
  useTables({
    image,
    configvalue: Object.fromEntries(Object.entries(settings).map(([id, content]) => [id, { content }])),
  })

// The wishes are the arguments after the id. The first one takes effect only with setting 10116,
// giving the bare model, or the 'more' picture if the second is set too. The third leads to
// art/head and wins over setting 10225, which otherwise swaps head for pic.
it.each([
  ['art/card/fox_h', [], {}],
  ['art/card/fox_p', [], { 10225: 1 }],
  ['art/head/fox_h', [false, false, true], { 10225: 1 }],
  ['art/card/fox_h', [true], {}],
  ['fox', [true], { 10116: 1 }],
  ['fox_red', [true, true], { 10116: 1 }],
] as const)("a creature's picture is %s for %j with the settings %j", (path, wishes, settings) => {
  useSettings(settings)
  expect(getCardHeadPath(7, ...wishes)).toBe(path)
})

it('what the tables do not know is looked for under its own id', () => {
  // The missing image 8 is reported as an error, and a path made of the id is returned all the
  // same. getHeadPath() gives undefined instead.
  expectError('imageId = 8')
  useTables({ image, configvalue: {} })
  expect([getCardHeadPath(8), getHeadPath(3)]).toEqual(['art/card/8', undefined])
  expect([getItemPath(5), getCardPath('pose', 'a')]).toEqual(['art/itemicon/5', 'art/pose/a'])
})

// The outfit decides if the wardrobe has it. Otherwise the picture goes by sex, and a sex of 0 is
// shown like 1.
it.each([
  ['in an outfit', 5, 2, 'cape'],
  ['without one', 0, 2, 'girl'],
  ['in one that no table knows', 6, 2, 'girl'],
  ['of whom nothing is known', undefined, 0, 'boy'],
])('a trainer %s is seen', (_, outfit, sex, image) => {
  useTables({ wardrobe: { 5: { sourse: 'cape' } }, roleimage: { 1: { res: 'boy' }, 2: { res: 'girl' } } })
  expect(imageOfTrainer(outfit, sex)).toBe(image)
})

it('a fragment shows the head of its creature', () => {
  useTables({
    image,
    configvalue: {},
    card: { 3: { model: 7, head: 'fox_z' } },
    item: {
      3: { type: 'CHIP', effecttype: 'CARDCHIP' },
      40: { type: 'CHIP', effecttype: 'CARDCHIP', effectvalue: [30, 3] },
      50: { type: 'PROP', icon: 'egg' },
    },
  })
  // Card 3 leads to model 7, and the head is taken from that image, not from the card's own
  // 'fox_z'.
  expect(getHeadPath(3)).toBe('art/card/fox_h')
  // Item 40 names card 3 in the second place of its effectvalue. Item 3 has no effectvalue, so its
  // own id is taken for the card, and both show the same head. Item 50 is no fragment and shows
  // its icon.
  expect([3, 40, 50].map((id) => getRewardPath(id))).toEqual([
    'art/zuvohead/fox_z',
    'art/zuvohead/fox_z',
    'art/itemicon/egg',
  ])
})
