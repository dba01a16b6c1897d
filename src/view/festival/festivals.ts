import { zqx } from '../../zqx'

/** The activities; each has several dresses. */
export const LOGIN_GIFT = 10372
export const NOTICE = 10375
export const FUND = 10376
export const CARNIVAL = 10377
export const EXCHANGE = 10378
export const BLESS_BAG = 10379

/** The first condition of a row says what it is for. */
export const rowsOfKind = (actId: number, kind: number) =>
  (zqx.DataMgr.getDataInst('Active').getActCacheCfgsById(actId).data ?? []).filter(
    ({ cond }) => Number(cond[0]) === kind,
  )

export type FestivalRow = ReturnType<typeof rowsOfKind>[number]

/** A condition as a number; 0 without it or its row. */
export const termOf = (row: FestivalRow | undefined, at: number) => Number(row?.cond[at]) || 0
