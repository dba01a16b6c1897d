import { text } from '../../mgrs/code_base/say'
import { zqx } from '../../zqx'

const RULES_WAY = 100

export function showRules(describe: string): void {
  zqx.CodeBase.openDesignatedUI(RULES_WAY, {
    txtTitle: text(1001422),
    smallTitle: text(1002423),
    describe,
    scroll: true,
  })
}
