import { amountsOf } from '../../../core/kit'
import type { Ledger } from '../../../rules/refunds'
import { Config } from '../../../tables'
import { zqx } from '../../../zqx'

export const ledger: Ledger = { tables: Config, amountsOf }

/** The creatures that stand in no team of any kind. */
export const idleCreatures = () =>
  (zqx.NewStore.getData('bagInfo').cardBag ?? []).filter(({ enter }) => !enter)
