/*
 * Stocks one shop shelf with the three items that pets use up, biscuits for coins, the others for
 * diamonds.
 */
import { COINS, DIAMONDS } from '../../rewards'
import type { Wares } from '../shop/mall'
import { shelf } from '../shop/shelves'
import { BISCUIT, RIBBON } from './levels'
import { SOAP } from './wash'

const GENERAL_STORE = 1

export const wares: Wares = shelf(GENERAL_STORE, 10106001, [
  [BISCUIT, 20, COINS, 10_000],
  [RIBBON, 4, DIAMONDS, 60],
  [SOAP, 5, DIAMONDS, 30],
])
