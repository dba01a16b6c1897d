import type { EditBox } from '#engine'
import { addRtColor, getValueColor } from '../../mgrs/code_base/colors'
import { getChangeTxt } from '../../mgrs/code_base/names'
import { plain } from '../../mgrs/code_base/players_words'
import { refuse } from '../../mgrs/code_base/say'
import { configNumber } from '../../tables/config_value'
import { zqx } from '../../zqx'

/** Rows of `configvalue`. */
export const Budget = { name: 10385, declaration: 10350 } as const

const HANZI = /[\u4e00-\u9fa5]/
/** The word filter's channel and kind. */
const NAMES = [0, 2] as const

/** As much of a text as the budget pays for: 3 for a Chinese character, 1 for any other. */
export function withinBudget(words: string, budget: number): string {
  let left = budget
  let kept = ''
  for (const character of words) {
    left -= HANZI.test(character) ? 3 : 1
    if (left < 0) break
    kept += character
  }
  return kept
}

/** Leaves in the box what the budget pays for. */
export function keepBudget(box: EditBox, row: number, words = box.string): void {
  box.maxLength = configNumber(row)
  box.string = withinBudget(words, box.maxLength)
}

/** Goes on with the words as the server takes them, unless the word filter objects. */
export function whenFit(words: string, then: (fit: string) => void): void {
  const fit = getChangeTxt(words)
  zqx.SdkMgr.checkComments(fit, ...NAMES, ({ result, msg }) => (result ? then(fit) : refuse(msg)))
}

/** Words as they stand, in a row of `color`, for a rich text on a page. */
export const tinted = (row: number, words: string) => addRtColor(plain(words), getValueColor(row).color)
