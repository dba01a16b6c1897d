import type { Node } from '#engine'
import { text } from '../../mgrs/code_base/say'
import { zqx } from '../../zqx'
import { type Caption, spoken } from './texts'

/** What a class hands to a piece to be read: the id of a text, a caption, or the finished words. */
export type Words = Caption | string

/** In place of the next value, where there is none. */
export const AT_TOP: Caption = ['最高', 'max', '최대']

/** In the player's language, with values for "${str0}", "${str1}" … */
export function worded(words: Words | undefined, ...values: (string | number)[]): string {
  if (typeof words === 'number') return text(words, ...values)
  const plain = typeof words === 'object' ? spoken(words) : (words ?? '')
  return values.length ? zqx.CodeBase.formatString(plain, ...values) : plain
}

/** Makes a line of text as much smaller as it must be for its room. */
export function squeeze(line: Node, room: number): void {
  const scale = Math.min(1, room / (line.width || 1))
  line.setScale(scale, scale)
}
