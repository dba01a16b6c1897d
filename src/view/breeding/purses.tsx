import type { NodeProps, NodeRecord } from '#engine'
import { List } from '../../core/kit'
import { text } from '../../mgrs/code_base/say'
import { zqx } from '../../zqx'

export const DIAMONDS = { id: 1, buyId: 18 }
export const COINS = { id: 2, buyId: 71 }

const RULES_WAY = 100
const WIDTH = 184

/** The list "svPurses", with so many in a line. */
export const Purses = ({
  count,
  lines = 1,
  ...place
}: NodeProps & { count: number; lines?: number }): NodeRecord => (
  <List
    name="svPurses"
    cell="common_universal_currency_unit"
    columns={count}
    gap={8}
    width={count * (WIDTH + 8) - 8}
    height={lines * 52}
    empty={false}
    enterAnim={false}
    {...place}
  />
)

export function showRules(rules: number): void {
  zqx.CodeBase.openDesignatedUI(RULES_WAY, {
    txtTitle: text(1002259),
    smallTitle: text(1001017),
    describe: text(rules),
    scroll: true,
  })
}
