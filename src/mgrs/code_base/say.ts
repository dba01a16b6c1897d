import { globals, lang } from '../../global'
import type { MapEntry } from '../../protocol'
import { zqx } from '../../zqx'
import { plain } from './players_words'
import { sayWhyNot } from './refusal'

const RED = '#FF0000'

/** What stands in a text for "${str0}", "${str1}" … */
type Values = (string | number | undefined)[]
export type Translated = readonly [chinese: string, english: string, korean: string]
/** The id of a text, or the words themselves. */
type Said = number | string | Translated | undefined

/** What became of something that was paid for is not known. */
export const NO_ANSWER: Translated = [
  '服务器没有回应，请先确认结果再重试',
  'No answer came. See whether it worked before you try again',
  '서버 응답이 없습니다. 처리되었는지 확인한 뒤 다시 시도하세요',
]

/** For what code writes; a layout takes all three. */
export const spoken = (words: Translated) => words[globals.LanguageIndex]

/** What belongs to a name or a label, behind it. */
export const labelled = (label: string, value: string | number) => label + spoken(['：', ': ', ': ']) + value

/** The text of that id in the player's language. */
export function text(id: number, ...values: Values): string {
  const words = zqx.CodeBase.getI18nValue(id)
  return values.length ? zqx.CodeBase.formatString(words, ...values) : words
}

/** The same for a `Rich` or an alert: the text may have markup, the values show as they stand. */
export const rich = (id: number, ...values: Values) =>
  text(id, ...values.map((value) => (typeof value === 'string' ? plain(value) : value)))

function wordsOf(said: Said, values: Values): string | undefined {
  if (typeof said === 'number') return rich(said, ...values)
  return typeof said === 'object' ? spoken(said) : said
}

/** Lets a line float over the screen. */
export function tell(news: Said, ...values: Values): void {
  zqx.ViewMgr.showTips(wordsOf(news, values))
}

/** Red like a refusal, but the tapped button doesn't shake its head: something was done. */
export function tellInRed(news: Said, ...values: Values): void {
  zqx.ViewMgr.showTips(wordsOf(news, values), RED)
}

/** Tells the player why not, in red. */
export function refuse(reason: Said, ...values: Values): void {
  sayWhyNot(wordsOf(reason, values), RED)
}

/** While one of these lacks its answer, what the screen offers may be gone, and the player is told to wait. */
export function isTooSoon(...asked: MapEntry[]): boolean {
  const awaits = asked.some((entry) => zqx.Net.requests.awaits(entry))
  if (awaits) refuse(lang.ClickOver)
  return awaits
}

/** Says what a purchase took. */
export function tellPrice(price: { id: number; count: number } | undefined): void {
  if (price) zqx.ViewMgr.showConsumeItemTips([price])
}
