import type { RewardRow } from '../../mgrs/data/active/reward_rows'

/** The activities; each has several dresses. */
export const LOGIN_GIFT = 10372
export const NOTICE = 10375
export const FUND = 10376
export const CARNIVAL = 10377
export const EXCHANGE = 10378
export const BLESS_BAG = 10379

/** A condition as a number; 0 without it or its row. */
export const termOf = (row: RewardRow | undefined, at: number) => Number(row?.cond[at]) || 0
