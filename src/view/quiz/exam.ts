import { Config } from '../../tables'
import { configNumber, configNumbers, configRow } from '../../tables/config_value'
import { zqx } from '../../zqx'

/** The first paper asks about creatures, the competition paper about skills. */
export const [FIRST_PAPER, COMPETITION] = [1, 2]

/** The id of a text. */
export const nameOfPaper = (paper: number) => (paper === COMPETITION ? 1003290 : 1003289)

export const questionsIn = (paper: number) =>
  Object.values(Config('examReward') ?? {}).filter(({ type }) => type === paper).length

export const passMark = () => configNumber(10252)
/** Both in diamonds. */
export const removalPrice = () => configNumber(10253)
export const bribePrice = () => configNumbers(10251)[1] ?? 0

const LETTERS = ['A.', 'B.', 'C.', 'D.']
const SPECIES_QUESTION = 1
/** The constants that list the answers, by the kind of question. */
const ANSWER_LISTS: Record<number, number> = { 2: 10357, 3: 10358 }

function wordsFor(kind: number, value: number): string | undefined {
  const { getConfigRealStr } = zqx.CodeBase
  if (kind === SPECIES_QUESTION) return getConfigRealStr(Config('card')?.[value], 'name')
  const list = ANSWER_LISTS[kind]
  return list ? getConfigRealStr(configRow(list), 'content').split('|')[value - 1] : undefined
}

/** "B. Wickit"; a value without words shows as its number, a position outside 1 to 4 has no letter. */
export function answerLine(paper: number, kind: number, value: number, pos: number): string {
  const words = (paper === FIRST_PAPER && wordsFor(kind, value)) || value
  return `${LETTERS[pos - 1] ?? ''} ${words}`.trim()
}
