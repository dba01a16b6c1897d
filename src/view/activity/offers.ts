// What the two exchanges sell: each row with the server's entry at the same place.
import { inStock, remaining } from '../../mgrs/code_base/limits'
import { zqx } from '../../zqx'
import { rowsOf } from './rows'

export const GOD_BEAST = 10213
export const SUPER_REBATE = 10363

const EXCHANGE = 1

export function beastOffers(rows = rowsOf(GOD_BEAST) ?? []) {
  const { list = [] } = zqx.NewStore.getData('ExchangeItem')
  return rows.flatMap(({ key, cond, reward }) => {
    const [kind, , price = 0, limit = 0] = cond.map(Number)
    const entry = list[key - 1]
    if (!entry || kind !== EXCHANGE) return []
    return { ...entry, price, limit, left: inStock(limit, entry.count), reward }
  })
}

export function rebateOffers(rows = rowsOf(SUPER_REBATE) ?? []) {
  const { shopData = [] } = zqx.NewStore.getData('ActSuperRebateSignData')
  return rows.flatMap(({ key, cond }) => {
    const [, , id = 0, count = 0, price = 0] = cond.map(Number)
    const entry = shopData[key - 1]
    return entry ? { id: entry.id, left: remaining(entry.count), price, goods: { id, count } } : []
  })
}
