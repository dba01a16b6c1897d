import { text } from '../../mgrs/code_base/say'
import { zqx } from '../../zqx'

const RULES_WAY = 100
const RULES = 1002259

/** Shows a mode's rules, by the ids of their heading and their text. */
export function openRules(heading: number, rules: number, { title = RULES, scroll = true } = {}): void {
  zqx.CodeBase.openDesignatedUI(RULES_WAY, {
    txtTitle: text(title),
    smallTitle: text(heading),
    describe: text(rules),
    scroll,
  })
}
