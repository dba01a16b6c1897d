import { expect, test } from 'vitest'
import type { Contest } from '../../src/protocol'
import { fillBracket } from '../../src/view/league/bracket'
import { pairOf } from '../../src/view/league/finals'

/** Entrants are letters; "." is nobody. */
const idOf = (letter = '.') => (letter === '.' ? 0 : 1000 + letter.charCodeAt(0))
const entrants = (letters: string) =>
  [...letters].map((roleName) => ({ roleId: idOf(roleName), roleName }) as Contest.Entrant)

/** "2ab:a": at stage 2, a met b and won. */
const records = (matches: string) =>
  matches.split(' ').map(
    ([stage, one, two, , winner], at): Contest.MatchData => ({
      ...{ stage: Number(stage), oneId: idOf(one), twoId: idOf(two) },
      ...(winner && { winner: idOf(winner), hisId: at + 1 }),
    }),
  )

const drawn = (letters: string, matches: string) =>
  fillBracket(entrants(letters), records(matches))
    ?.columns.map((column) => column.map((entry) => entry?.roleName ?? '.').join(''))
    .join(' ')

test.each([
  ['a decided one is laid out from its final', 'abcd', '2ab:b 2cd:c 1cb:b', 'cdab cb b'],
  ['a bye leaves an empty place', 'abc', '2ab:a 2.c:c 1ac:c', 'ab.c ac c'],
  ['so does a match without a record', 'abc', '2ab:a 1ca:a', 'c.ab ca a'],
  ['a late bye carries on', 'ab', '2ab:a 1a.:a', 'ab.. a. a'],
  ['an undecided match advances nobody', 'abcd', '2ab 2cd:d', 'abcd .d .'],
  ['an undecided final has no champion', 'abcd', '2cd:c 2ab:a 1ac', 'cdab ca .'],
  ['more entrants than records', 'abcdefgh', '3ab:a 3cd:d', 'abcd.... ad.. .. .'],
  ['more entrants than places', 'abcdefgh', '2ab:b 2cd:d 1bd:b', 'abcd bd b'],
  [
    'pairings across the leaves lose nobody',
    'abcdefgh',
    '3ab:a 3cd:c 3ef:e 3gh:g 2ae:a 2cg:c',
    'abcdefgh aceg ac .',
  ],
  ['more than 64 places', 'ab', '7ab:a', undefined],
])('brackets: %s', (_, letters, matches, columns) => {
  expect(drawn(letters, matches)).toBe(columns)
})

test('each column has the replay of its own match, who waits has no level yet, and the entrants stay as they were', () => {
  const stored = entrants('abcd')
  const { columns, leaves } = fillBracket(stored, records('2ab:a 2cd:d 1ad'))!
  expect(leaves.map((leaf) => leaf?.winStage)).toEqual([2, 3, 3, 2])
  expect(columns[0]!.map((entry) => entry?.hisId)).toEqual([1, 1, 2, 2])
  expect(columns[1]!.flatMap((entry) => [entry?.hisId, entry?.winStage])).toEqual(Array(4).fill(undefined))
  expect(stored).toEqual(entrants('abcd'))
})

const QUARTERS = '3ah:h 3de:d 3bg:b 3cf:f'

test.each([
  ['', 2, 'bg'],
  [QUARTERS, 0, 'hd'],
  [QUARTERS, 1, 'bf'],
  ['3ah:h 3bg:b', 0, undefined],
  [`${QUARTERS} 2hd:d 2bf:b`, 0, 'db'],
  [`${QUARTERS} 2hd:d 2bf:b 1db:b`, 0, undefined],
])('after "%s", match %i of the finals is %s', (matches, match, names) => {
  const pair = pairOf(entrants('abcdefgh'), matches ? records(matches) : [], match)
  expect(pair?.map(({ roleName }) => roleName).join('')).toBe(names)
})
