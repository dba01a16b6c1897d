/*
 * Names the kinds of creatures in Chinese, English and Korean, as a series of texts from one first
 * id.
 */
import type { Texts } from '../../features'
import { series } from '../common/series'

const FIRST = 1001523
/**
 * The position decides the number, so reordering or inserting would rename the kinds after it.
 */
export const KINDS: Texts[number][] = [
  ['火', 'Fire', '불'],
  ['水', 'Water', '물'],
  ['叶', 'Leaf', '풀'],
  ['电', 'Spark', '전기'],
  ['岩', 'Stone', '바위'],
  ['风', 'Wind', '바람'],
  ['光', 'Light', '빛'],
  ['夜', 'Night', '밤'],
  ['冰', 'Ice', '얼음'],
  ['钢', 'Steel', '강철'],
  ['虫', 'Bug', '벌레'],
  ['龙', 'Dragon', '용'],
  ['梦', 'Dream', '꿈'],
  ['灵', 'Spirit', '영혼'],
  ['沙', 'Sand', '모래'],
  ['雾', 'Mist', '안개'],
  ['声', 'Sound', '소리'],
  ['普通', 'Plain', '보통'],
]

/** The names of the kinds of creatures, 1 to 18. */
export const i18n: Texts = series(FIRST, KINDS)
