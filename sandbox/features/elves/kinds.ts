import type { Texts } from '../../features'

const FIRST = 1001523
const KINDS: [zh: string, en: string][] = [
  ['火', 'Fire'],
  ['水', 'Water'],
  ['叶', 'Leaf'],
  ['电', 'Spark'],
  ['岩', 'Stone'],
  ['风', 'Wind'],
  ['光', 'Light'],
  ['夜', 'Night'],
  ['冰', 'Ice'],
  ['钢', 'Steel'],
  ['虫', 'Bug'],
  ['龙', 'Dragon'],
  ['梦', 'Dream'],
  ['灵', 'Spirit'],
  ['沙', 'Sand'],
  ['雾', 'Mist'],
  ['声', 'Sound'],
  ['普通', 'Plain'],
]

/** The names of the kinds of creatures, 1 to 18. */
export const i18n: Texts = Object.fromEntries(KINDS.map((name, i) => [FIRST + i, name]))
