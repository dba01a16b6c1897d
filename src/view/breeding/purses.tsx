import type { NodeProps, NodeRecord } from '#engine'
import { List } from '../../core/kit'
import { openRules } from '../common/open_rules'

export const DIAMONDS = { id: 1, buyId: 18 }
export const COINS = { id: 2, buyId: 71 }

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

export const showRules = (rules: number) => openRules(1001017, rules)
