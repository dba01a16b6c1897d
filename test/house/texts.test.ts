import { expect, test } from 'vitest'
// Stops at an id that two files claim, and names both.
import '../../sandbox/features'
import { tables } from '../../sandbox/tables'
import { sources } from './imports'

const client = [...sources].filter(([file]) => file.startsWith('src/'))

test.each([
  { table: 'i18n', id: /(?<![\w.])(?!1000000)10[0-4]\d{4}\b/g },
  { table: 'err', id: /(?<![\w.])3[267]0\d\d\b(?<!000)/g },
] as const)('every id of the table $table that the client names has words', ({ table, id }) => {
  const named = client.flatMap(([file, text]) => (text.match(id) ?? []).map((id) => ({ file, id })))
  expect(named.length).toBeGreaterThan(30)
  expect(
    named.filter(({ id }) => !tables[table][Number(id)]).map(({ file, id }) => `${id} in ${file}`),
    `Add them to \`${table}\` in your feature's folder of sandbox/features. Count a series on from its first text.`,
  ).toEqual([])
})

test('a text takes the same values in all three languages', () => {
  const places = (text: string) => String(text.match(/\$\{\w+\}/g)?.sort() ?? '')
  const texts = [
    ...Object.entries(tables.i18n).map(([id, row]) => ({ id, ...row.value })),
    ...Object.entries(tables.err).map(([id, row]) => ({ id, ...row.content })),
  ]
  expect(texts.filter(({ zh, en, kr }) => places(zh) !== places(en) || places(kr) !== places(en))).toEqual([])
})
