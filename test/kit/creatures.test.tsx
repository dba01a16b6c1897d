/*
 * Tests the kit's parts for creatures: the row of stars, the rules for picking, and the gallery
 * shelves that show them. Stars and Picking are driven directly with tables of cases, the first
 * through its nodes and the second as plain logic without a scene. The later tests open
 * kit_gallery and use a finger, texts and pictures.
 */
import { expect, test } from 'vitest'
import { instantiate } from '#engine'
import { SpriteList } from '../../src/core/component/sprite_list'
import { Picking, type PickRules, Stars } from '../../src/core/kit'
import { cell, inside, picture, play, scrollTo, sees, show, tap, texts, told } from '../play'

// An r is worth five stars and a g one, so 7 is drawn as rgg and 10 as rr. If the count is below
// the most, a single "-" follows, however many are missing: 4 of 10 ends in one. Plain stars are
// not gathered into fives, and a negative count draws nothing.
test.each([
  [0, 0, false, ''],
  [4, 0, false, 'gggg'],
  [7, 0, false, 'rgg'],
  [10, 10, false, 'rr'],
  [4, 10, false, 'gggg-'],
  [7, 8, false, 'rgg-'],
  [5, 6, true, 'ggggg-'],
  [-1, 0, false, ''],
])('%i stars of %i, plain %s, are "%s"', (count, most, plain, drawn) => {
  const row = instantiate({ name: 'row', layout: <Stars plain={plain} /> })
  const stars = row.getComponent(Stars)!
  // Three stars are shown first, so a smaller count afterwards proves that stars left over are
  // hidden.
  stars.show(3)
  stars.show(count, most)
  const seen = row.children.filter(({ active }) => active)
  // The sprite index 0, 1 or 2 picks the letter r, g or "-".
  expect(seen.map((star) => 'rg-'[star.getComponent(SpriteList)!.index]).join('')).toBe(drawn)
})

/**
 * Refuses an entry when an equal one is picked already, and otherwise returns undefined, which
 * means no objection.
 */
const twins = (entry: string, picked: readonly string[]) => (picked.includes(entry) ? 'twin' : undefined)

// tap() returns true for a change, and false or a text for a refusal. With most 3 the taps 2, 0, 1
// pick c, a, b, and the second tap on 0 takes a back, leaving cb. Without most there is one choice
// that moves, so the old entry gives way and its twin is not refused; a full text stops the move
// instead.
test.each<[string, PickRules<string>, taps: number[], picked: string, last: unknown]>([
  ['one: a tap moves the choice', {}, [0, 1], 'b', true],
  ['one: it cannot be taken back', {}, [1, 1], 'b', false],
  ['one with a tip: it is taken back first', { full: 'full' }, [0, 1], 'a', 'full'],
  ['several keep their order', { most: 3 }, [2, 0, 1, 0], 'cb', true],
  ['no more than may be', { most: 2 }, [0, 1, 2], 'ab', false],
  ['equal entries are picked each by itself', { most: 2 }, [0, 3], 'aa', true],
  ['a refusal knows who is picked', { most: 3, refusal: twins }, [0, 3], 'a', 'twin'],
  ['the one who gives way refuses nobody', { refusal: twins }, [0, 3], 'a', true],
  ['too many at first are cut', { most: 2, picked: () => true }, [0], 'b', true],
])('picking: %s', (_, rules, taps, picked, last) => {
  // Entries 0 and 3 are equal on purpose: picks have to be kept by position and not by value.
  const picking = new Picking(['a', 'b', 'c', 'a'], rules)
  const answers = taps.map((at) => picking.tap(at))
  expect([picking.picked.join(''), answers.at(-1)]).toEqual([picked, last])
})

test('pages are turned and creatures picked by a finger', async () => {
  await play('veteran')
  await show('kit_gallery', { shelf: 'creatures' })
  await picture('creatures')
  await tap(inside('one', 'on'))
  await sees('2/3', 'Galewing')
  await scrollTo('several')
  await tap(inside('several', cell('PickerCell', 4)))
  await tap(inside('several', cell('PickerCell', 5)))
  await told('Three are enough')
})

test('stats are written with what they become, as percentages and with gains', async () => {
  await play('veteran')
  await show('kit_gallery', { shelf: 'stages' })
  await picture('stages')
  // Old and new value stand side by side, 3240 before 3560, and the $ makes the wins the last text
  // of the shelf.
  expect(texts('stats').join(' ')).toMatch(/3240 3560 .* 2\.5% .* 175 \+13 Wins 86$/)
})

test('a ranking shows vacant places with their rewards, spans of places, and the own place', async () => {
  await play('veteran')
  await show('kit_gallery', { shelf: 'rankings' })
  await picture('rankings')
  await sees(
    inside('earning', 'Spent 50600'),
    inside('earning', 'Up for grabs'),
    inside('earning', 'Not ranked'),
    'Rank 2–10',
  )
  await scrollTo(inside('podium', 'own'))
  // The texts come in the order of the nodes, so the value stands before the name and the place.
  expect(texts(inside('podium', 'own'))).toEqual(['Power', '34400', 'You', '4'])
})
