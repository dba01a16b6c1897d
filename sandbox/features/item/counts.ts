import type { Count as CountMessages } from '../../../src/protocol'
import type { Privilege } from '../../../src/tables/rows/vip'
import { after, now } from '../../clock'
import { did } from '../../deeds'
import { offered } from '../../feature'
import type { Handlers } from '../../game'
import { daily, type Player } from '../../player'
import { refusal } from '../../refusals'
import { DIAMONDS, type RewardList, rewards } from '../../rewards'
import { type Tables, tables, type Words } from '../../tables'
import { roleOf } from '../role/role'
import { charge } from './goods'

/** Something that can be done only so often a day. */
export interface Count {
  /** In the plural, as in "No more gym fights today". */
  name: Words
  daily: number
  /** Diamonds for each further use of a day; the last price repeats. The pop-up with a stepper shows only the first. */
  prices?: number[]
  /** The row that is to hold the prices, where the client looks for a certain one. */
  pricesIn?: [table: 'consume' | 'configvalue', row: number]
  /** Uses that can be bought a day, or the column of `vip` that says so. */
  buyable?: number | Privilege
  /** Seconds after which a use comes back. */
  recovers?: number
}

/** By their groups; the rows of `globalcount` and their prices follow from them. */
export type Counts = Record<number, Count>

declare module '../../feature' {
  interface Offers {
    counts: Counts
  }
}

const PRICES = [20]
const BUYABLE = 3
/** Rows of `consume`, by the group: all its prices, and the first alone. */
const [ALL_PRICES, ONE_PRICE] = [800_000, 810_000]

export function derivedTables(): Tables {
  const made: Required<Pick<Tables, 'globalcount' | 'consume' | 'configvalue'>> = {
    globalcount: {},
    consume: {},
    configvalue: {},
  }
  for (const [id, count] of Object.entries(offered('counts'))) {
    const { name, prices = PRICES, buyable = BUYABLE } = count
    const group = Number(id)
    const costs = prices.map((price) => rewards([DIAMONDS, price]))
    const [table, row] = count.pricesIn ?? ['consume', ALL_PRICES + group]
    if (table === 'consume') made.consume[row] = { consumeDefs: costs }
    else made.configvalue[row] = { content: [0, ...prices].join('|') }
    made.consume[ONE_PRICE + group] = { consumeDefs: costs[0]! }
    made.globalcount[group] = {
      name,
      show: name,
      ...(typeof buyable === 'number'
        ? { costCount: buyable }
        : { costCount: BUYABLE, vipBuyCount: buyable }),
      buyType: table === 'consume' ? 1 : 3,
      buyconsume: row,
      otherconsume: ONE_PRICE + group,
      countshow: 1,
    }
  }
  return made
}

const countsOf = daily(() => new Map<number, CountMessages.TypeCount>())

/** Today's uses of a group: `today` are those that are left. */
export function countOf(player: Player, group: number): CountMessages.TypeCount {
  const { daily: uses = 0, buyable } = offered('counts')[group] ?? {}
  const count = countsOf(player).get(group) ?? {
    ...{ type: group, today: uses, todayall: uses, buy: 0 },
    ...(typeof buyable === 'number' && { costcount: buyable }),
  }
  countsOf(player).set(group, count)
  return count
}

/** More uses for today. */
export function addCount(player: Player, group: number, uses: number) {
  const data = countOf(player, group)
  data.today += uses
  keepRecovering(player, data)
  player.send('Count.MsgCountUpdate', { data })
}

function keepRecovering(player: Player, count: CountMessages.TypeCount) {
  const every = offered('counts')[count.type]?.recovers
  if (!every) return
  if (count.today >= count.todayall) delete count.nextcount
  if (count.nextcount || count.today >= count.todayall) return
  const due = now() + every
  count.nextcount = due
  after(every, () => {
    if (countOf(player, count.type).nextcount !== due) return
    delete count.nextcount
    const regained = 1 + Math.floor((now() - due) / every)
    addCount(player, count.type, Math.min(regained, count.todayall - count.today))
  })
}

const USED_UP = refusal('今天的次数已用完', 'No attempts left today', '오늘의 횟수를 모두 사용했습니다')
const SOLD_OUT = refusal('今天不能再购买了', 'You can’t buy any more today', '오늘은 더 구매할 수 없습니다')

/** Whether so many uses are left; if not, the player is refused. */
export function hasCount(player: Player, group: number, times = 1): boolean {
  if (countOf(player, group).today >= times) return true
  player.refuse(USED_UP)
  return false
}

/** Takes uses off today's, each with its price: all of that, or nothing and the player is refused. */
export function useCount(player: Player, group: number, price: RewardList = [], times = 1): boolean {
  if (!hasCount(player, group, times)) return false
  if (!charge(player, price, times)) return false
  addCount(player, group, -times)
  did(player, `count ${group}`, times)
  return true
}

function buy(player: Player, group: number, uses: number): boolean {
  const offer = offered('counts')[group]
  const { prices = PRICES, buyable = BUYABLE } = offer ?? {}
  const most = typeof buyable === 'number' ? buyable : Number(tables.vip[roleOf(player).vip]?.[buyable] ?? 0)
  const count = countOf(player, group)
  if (!offer || uses < 1 || count.buy + uses > most) {
    player.refuse(SOLD_OUT)
    return false
  }
  let price = 0
  for (let i = 0; i < uses; i++) price += prices[count.buy + i] ?? prices.at(-1)!
  if (!charge(player, rewards([DIAMONDS, price]))) return false
  count.buy += uses
  addCount(player, group, uses)
  return true
}

const allCounts = (player: Player) => Object.keys(offered('counts')).map((id) => countOf(player, Number(id)))

/** One by one, since screens listen for the change of a count. */
export function midnight(player: Player) {
  for (const data of allCounts(player)) player.send('Count.MsgCountUpdate', { data })
}

export const messages: Handlers = {
  'Count.MsgAllCountReq': (player) => player.send('Count.MsgAllCountRsp', { data: allCounts(player) }),
  'Count.MsgCountBuyReq'(player, { groupId, count }) {
    if (buy(player, groupId, count)) player.send('Count.MsgCountBuyRsp', { result: true })
  },
}
