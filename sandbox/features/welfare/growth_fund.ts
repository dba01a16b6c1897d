import type { Handlers } from '../../game'
import type { Player } from '../../player'
import { type Tables, words } from '../../tables'
import { type Activities, ALWAYS, claimRow, statusesOf } from '../activity/activities'
import { ladder } from '../activity/prizes'
import { DIAMONDS_FOR_ONE, type Products } from '../recharge/products'
import { purchasesOf } from '../recharge/purchases'
import { roleOf } from '../role/role'

const GROWTH_FUND = 10216
const PRODUCT = 120
const PRICE = 20
/** Kinds of rows. */
const [PAYMENT, LEVEL] = [1, 2]

const STEPS = {
  5: { diamonds: 600, coins: 20_000 },
  15: { diamonds: 800, largeTonic: 10 },
  25: { diamonds: 1100, stardust: 30 },
  35: { diamonds: 1300, chest: 3 },
  45: { diamonds: 1600, core: 10 },
  55: { diamonds: 1800, lamp: 5 },
  70: { diamonds: 2200, goldStandIn: 1 },
  85: { diamonds: 2600, giftBox: 3 },
}
const IN_ALL = Object.values(STEPS).reduce((sum, { diamonds }) => sum + diamonds, 0)

export const tables: Tables = {
  configvalue: { 10423: { content: `${IN_ALL}|${IN_ALL / (PRICE * DIAMONDS_FOR_ONE)}` } },
}

const hasFund = (player: Player) => purchasesOf(player, PRODUCT) > 0

const push = (player: Player) =>
  player.send('Activity.MsgGetGrowthFundRsp', {
    actId: GROWTH_FUND,
    buyFund: hasFund(player),
    awdStatus: statusesOf(player, GROWTH_FUND).slice(0, -1),
  })

export const activities: Activities = {
  [GROWTH_FUND]: {
    days: ALWAYS,
    rows: [...ladder(STEPS, LEVEL), { cond: [PAYMENT, PRODUCT], reward: [] }],
    reached: (player, { cond: [kind, level] }) =>
      kind === LEVEL && hasFund(player) && roleOf(player).lv >= Number(level),
    changed: push,
  },
}

export const products: Products = {
  [PRODUCT]: {
    name: words('成长基金', 'Growth fund', '성장 펀드'),
    price: PRICE,
    once: true,
    grant: push,
    row: { isshow: 25, icon: 'cards/5', titlename: 'stars/5' },
  },
}

export const messages: Handlers = {
  'Activity.MsgGetGrowthFundInfoReq': push,
  'Activity.MsgGetGrowthFundAwdReq': (player, { pos }) => void claimRow(player, GROWTH_FUND, pos),
}
