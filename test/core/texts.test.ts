import { beforeEach, describe, expect, it, vi } from 'vitest'
import { Label, Node } from '#engine'
import { i18nTxt } from '../../src/core/component/i18n_txt'
import { globals, lang } from '../../src/global'
import { loadLangCnData } from '../../src/lang_cn'
import { arenaPointChange, setTitleName } from '../../src/mgrs/code_base/arena'
import { getStrNameLength, nameCheck } from '../../src/mgrs/code_base/names'
import {
  formatNumToBig,
  formatString,
  getI18nValue,
  getMailTxt,
  setOneString,
  textIfAny,
} from '../../src/mgrs/code_base/texts'
import { Config } from '../../src/tables'
import { useTables } from './world'

const CHINESE = 0
const ENGLISH = 1
const KOREAN = 2

beforeEach(() => {
  globals.LanguageIndex = CHINESE
})

it('fills each placeholder once, with the value as it is', () => {
  const cases: [string, unknown[], string][] = [
    ['${str0} ${str0}', ['A'], 'A ${str0}'],
    ['${str1}', ['A'], '${str1}'],
    ['${str0}-${str1}', [['A', 'B']], 'A-B'],
    ['${str0}', [0], '0'],
    ['${str0} ${str1}', ['${str1}', '$&'], '${str1} $&'],
  ]
  for (const [text, values, filled] of cases) expect(formatString(text, ...values)).toBe(filled)
})

it('fills all five placeholders of a mail', () => {
  const text = '${player0} ${item0} ${str0} ${num0} {#0} ${str0}'
  expect(getMailTxt(text, [7])).toBe('7 7 7 7 7 ${str0}')
})

describe('large numbers', () => {
  it.each([
    [99999, undefined, 99999],
    [100000, undefined, '100K'],
    [123456, undefined, '123.4K'],
    [123456, 0, '123K'],
    [9999999, undefined, '9999.9K'],
    [12345678, undefined, '12.3M'],
    [1000000000, undefined, '1.0B'],
    [1999999999, undefined, '2.0B'],
    [-123456, undefined, '-123.5K'],
  ])('in English: %d with %s decimals is %s', (number, decimals, text) => {
    globals.LanguageIndex = ENGLISH
    expect(formatNumToBig(number, decimals, 10000)).toBe(text)
  })

  it.each([
    [123456, undefined, undefined, '12万'],
    [123456, 1, undefined, '12.3万'],
    [1.5e12, undefined, undefined, '15000.0亿'],
    [-123456, undefined, undefined, '-13万'],
    [12345, undefined, 10000, '1万'],
    [9999, undefined, 10000, 9999],
  ])('in Chinese: %d with %s decimals from %s is %s', (number, decimals, threshold, text) => {
    Object.assign(lang, { Million: '万', Billion: '亿' })
    expect(formatNumToBig(number, decimals, threshold)).toBe(text)
  })
})

it('writes a bonus as a number or as a percentage', () => {
  expect([
    setOneString([1, 250, 0]),
    setOneString([1, 250, 1]),
    setOneString([1, 250, 1], '+', true),
  ]).toEqual([':250', ':2.50%', '+3%'])
})

it('speaks the chosen language and shows nothing for a text that is missing', () => {
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {})
  useTables({
    i18n: {
      1002084: { value: '天', value_en: 'd', value_kr: '일' },
      1001659: { value_kr: '회장' },
      7: { value: '天' },
      8: { value: '天', value_kr: '' },
      9: { value: '天', value_kr: 0 },
    },
    attribute: { 1: { value_kr: '체력', value1_kr: '체력%', word_kr: '강화', serial: [7] } },
  })
  globals.LanguageIndex = KOREAN
  loadLangCnData()
  expect([getI18nValue(1002084), lang.Day, lang.PosName]).toEqual(['일', '일', ['회장', '', '', '']])
  expect([lang.EquipMentType[1], lang.EquipMentPerType[1], lang.BatBuffName[7]]).toEqual([
    '체력',
    '체력%',
    '강화',
  ])
  expect([getI18nValue(5), getI18nValue(5)]).toEqual(['', ''])
  expect(warn).toHaveBeenCalledOnce()
  // Without a column for the language the plain one; an empty text stays empty, however it is written.
  expect([7, 8, 9].map((id) => textIfAny(Config('i18n')![id], 'value'))).toEqual(['天', '', ''])
})

it('refuses names for the first thing that is wrong with them', () => {
  Object.assign(lang, { PleaseName: 'none', IncludeSpe: 'sign', AtLeastTwo: 'short', HaveNameAdd: 'long' })
  const reasons = ['', 'a b', 'a😀', 'a\u3164b', 'a\u2800b', '名', 'abcdefgh', 'abcdefg'].map(
    (name) => nameCheck(name).msg,
  )
  expect(reasons).toEqual(['none', 'sign', 'sign', 'sign', 'sign', 'short', 'long', ''])
  expect(getStrNameLength('三个字a1')).toBe(11)
})

it('turns arena points into rank, star and score', () => {
  useTables({ dan: { 1: { star: 3, starpoint: 10 }, 2: { star: 3, starpoint: 20 } } })
  const places = [undefined, 25, 30, 1000].map(arenaPointChange)
  expect(places).toEqual([
    { rank: 1, star: 1, score: 0 },
    { rank: 1, star: 3, score: 5 },
    { rank: 2, star: 1, score: 0 },
    { rank: 2, star: 3, score: 930 },
  ])
  globals.LanguageIndex = ENGLISH
  useTables({
    dan: { 1: { name: 'S', star: 3, starpoint: 10 } },
    i18n: { 1001725: { value: '星', value_en: '★' } },
  })
  expect(setTitleName(25)).toBe('S 3★')
})

it('a layout, too, shows the plain text where the table lacks the column of the language', () => {
  useTables({ i18n: { 1: { value: '开始' } } })
  globals.LanguageIndex = ENGLISH
  const node = new Node()
  node.addComponent(Label)
  Object.assign(node.addComponent(i18nTxt), { i18nId: 1 }).onEnable()
  expect(node.getComponent(Label)!.string).toBe('开始')
})
