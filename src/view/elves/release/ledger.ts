import { amountsOf } from '../../../core/kit'
import type { Ledger } from '../../../rules/refunds'
import { Config } from '../../../tables'

export const ledger: Ledger = { tables: Config, amountsOf }
