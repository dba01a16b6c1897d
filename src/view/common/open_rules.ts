import { text } from '../../mgrs/code_base/say'
import { zqx } from '../../zqx'

const RULES_WAY = 100
const RULES = 1002259

const wordsOf = (said: number | string) => (typeof said === 'number' ? text(said) : said)

/** Shows a mode's rules under their heading; each is a text's id, or the words themselves. */
export function openRules(heading: number | string, rules: number | string, { title = RULES } = {}): void {
  zqx.CodeBase.openDesignatedUI(RULES_WAY, {
    txtTitle: text(title),
    smallTitle: wordsOf(heading),
    describe: wordsOf(rules),
  })
}
