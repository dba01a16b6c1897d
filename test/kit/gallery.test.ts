/*
 * Walks through the shelves of kit_gallery as a player would, checking texts, tips and pictures.
 * Each test starts from the veteran's state and opens one shelf, whose sample data decides what is
 * ready, locked or claimed. Parts are addressed by name and position within their list, so the
 * order of a shelf's entries matters to the checks.
 */
import { beforeEach, expect, test } from 'vitest'
import {
  cell,
  drag,
  inside,
  nodeOf,
  nth,
  picture,
  play,
  scrollTo,
  seconds,
  sees,
  seesNo,
  show,
  tap,
  textOf,
  tips,
  told,
} from '../play'

const shelf = (name: string) => show('kit_gallery', { shelf: name })

beforeEach(() => play('veteran'))

test('rows that can be claimed come first and claimed ones last; a grey button says why', async () => {
  await shelf('activity')
  await sees('Top up 300 diamonds today')
  await picture('an event')
  // The first four rows are compared in order, which proves the sorting as well as the captions.
  expect([0, 1, 2, 3].map((at) => textOf(inside(cell('rows', at), 'claimCaption')))).toEqual([
    'Claim',
    'Claim',
    'Go',
    'Not yet',
  ])
  await tap('Not yet')
  await told('You haven’t reached this yet')
  await scrollTo('Claimed')
  await sees(inside(cell('rows', 5), 'Claimed'))
  await picture('its last rows')
})

test('a reward tells of itself at a tap, and a drag that begins on it scrolls the page', async () => {
  await shelf('activity')
  const coins = inside(cell('rows', 1), cell('rowRewards', 1))
  await sees(coins)
  // The row's place before the drag, to tell afterwards whether the page has moved with the
  // finger.
  const before = nodeOf(cell('rows', 1)).worldBox.y
  await drag(coins, { x: 0, y: -80 }, { hold: 0.3 })
  // The finger goes 80 and more than 40 has to arrive, which leaves room for the distance at which
  // a drag begins.
  expect(Math.abs(nodeOf(cell('rows', 1)).worldBox.y - before)).toBeGreaterThan(40)
  await tap(inside(cell('rows', 2), cell('rowRewards', 2)))
  await sees('Evolution lamp')
})

test('a ready chest is claimed, any other shows what it holds', async () => {
  await shelf('tasks')
  await sees('Trail Walker')
  await picture('tasks')
  // This chest is ready, so the tap claims it at once; the next one is not and opens its contents
  // instead.
  await tap(inside(nth('box', 2), 'chest'))
  await told('Claim')
  await tap(inside(nth('box', 3), 'chest'))
  await sees('Rewards inside', 'Small tonic')
  await picture('a chest’s rewards')
})

test('a locked chip says why, and the chosen one is not chosen again', async () => {
  await shelf('controls')
  await picture('controls')
  await tap('All')
  await tap('Stones')
  // The exact list matters: "All" is chosen from the start, so tapping it must leave no tip, and
  // only the locked chip has spoken.
  expect(tips()).toEqual(['Unlocks at level 30'])
  await tap('Gear')
  await told('Chosen')
})

test('a list without entries says so, one with entries does not; a grid’s cells fill its width', async () => {
  await shelf('lists')
  // Two lists without entries have different texts, one of its own and one in general words.
  await sees(inside('high', 'No letters yet'), inside('low', 'Nothing here yet'))
  await seesNo(inside('grid', 'Nothing here yet'))
  await picture('lists')
  const [grid, first] = [nodeOf('grid').worldBox, nodeOf(cell('grid', 0)).worldBox]
  // The first cell begins right at the grid's left edge, so no margin is left over there.
  expect(first.x).toBeCloseTo(grid.x)
  expect(first.width).toBeGreaterThan(104)
})

test('a price that can be paid lets the tap through', async () => {
  await shelf('costs')
  await picture('rewards and costs')
  await scrollTo('Star up')
  await tap('Star up')
  await told('Paid')
  // The shelf is opened afresh, so the banners are looked for from its top again.
  await shelf('costs')
  await scrollTo(inside('shelves', 'banners'))
  await tap(inside('shelves', 'banners'))
  await sees('Big Rebate')
  // The banner's view gets time to settle before the picture is taken.
  await seconds(1)
  await picture('banners')
})
