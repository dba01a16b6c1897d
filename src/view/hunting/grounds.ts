// What the tables and the store say of a hunting ground.
import { type Amount, costsOf } from '../../core/kit'
import { heldOf } from '../../mgrs/code_base/items'
import { roleData } from '../../mgrs/code_base/role'
import type { Hunting } from '../../protocol'
import { Config } from '../../tables'
import { configNumbers } from '../../tables/config_value'
import { zqx } from '../../zqx'

export type Ground = Hunting.GroundData

/** The activity that the third ground belongs to. */
export const HUNT = 10158
export const EVENT_GROUND = 3
export const CATCH_WAY = 96

const TICKETS = 10261
const [BY_LEVEL, BY_VIP, NEVER] = [0, 1, 2]

export const groundOf = (number: number) =>
  zqx.NewStore.getData('HuntingData').list?.find(({ idx }) => idx === number)

export const rowOfGround = (number: number) => Config('hunting')?.[101 * number]

export const ticketOf = (number: number) => configNumbers(TICKETS)[number - 1] ?? 0

export const huntEnd = () => zqx.DataMgr.getDataInst('Active').getActivityShowTimeEnded(HUNT)
export const isHuntOver = () => !zqx.CodeBase.getCountDownByTimeStamp(huntEnd())

export function isLocked(number: number): boolean {
  const [kind, value = 0] = rowOfGround(number)?.unlock ?? []
  const { lv = 0, vip = 0 } = roleData()
  if (number === EVENT_GROUND && isHuntOver()) return true
  return kind === NEVER || (kind === BY_LEVEL && lv < value) || (kind === BY_VIP && vip < value)
}

export interface RerollPrice {
  tickets: Amount
  /** What can be paid when the tickets are short. */
  gold: Amount | undefined
}

export function rerollPrice(number: number, ticket: number): RerollPrice {
  const costs = (rowOfGround(number)?.consume ?? []).flatMap((row) => costsOf(row).slice(0, 1))
  const sum = (amounts: Amount[]) => amounts.reduce((all, { count }) => all + count, 0)
  const others = costs.filter(({ id }) => id !== ticket)
  const last = others.at(-1)
  return {
    tickets: { id: ticket, count: sum(costs) - sum(others) },
    gold: last && { id: last.id, count: sum(others) },
  }
}

export const hasTickets = ({ tickets }: RerollPrice) => heldOf(tickets.id) >= tickets.count

export const nextPayment = (price: RerollPrice) => (!hasTickets(price) && price.gold) || price.tickets

/** What keeps a reroll from being paid. Without tickets it goes on only where `currency` is the gold. */
export function shortageOf(number: number, price: RerollPrice, currency: number) {
  if (hasTickets(price)) return undefined
  if (number === EVENT_GROUND || currency === price.tickets.id) return 'tickets'
  return (price.gold?.count ?? 0) > (roleData().gold ?? 0) ? 'gold' : undefined
}

/** The texts for it. */
export const SHORT = { tickets: 1002186, gold: 1001047 }
