import type { ItemCount } from '../../mgrs/view_mgr/tips'
import { Config } from '../../tables'
import { warnOnce } from '../../tables/warn_once'

/** The rewards that can be shown. */
export const knownItems = (rewards: readonly ItemCount[]) =>
  rewards.filter(({ id = 0 }) => {
    const known = Config('item')?.[id]
    if (!known) warnOnce('A reward has no item row and is not revealed:', id)
    return known
  })
