import { text } from '../../mgrs/code_base/say'
import { zqx } from '../../zqx'

const RULES_WAY = 100
const RULES = 1002259

/** Shows a mode's rules under its name; both are text ids. */
export function showModeRules(name: number, rules: number, scroll = true): void {
  zqx.CodeBase.openDesignatedUI(RULES_WAY, {
    txtTitle: text(RULES),
    smallTitle: text(name),
    describe: text(rules),
    scroll,
  })
}
