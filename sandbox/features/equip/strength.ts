import type { Handlers } from '../../game'
import { COINS, DIAMONDS, onAll, rewards } from '../../rewards'
import { type Tables, words } from '../../tables'
import { charge, held } from '../item/goods'
import { roleOf } from '../role/role'
import { pieceOf, scaled, WHETSTONE } from './pieces'
import { sendSlots, slotsOf, wornBy } from './worn'

const TOP = 150
/** In diamonds: one whetstone, and a pack of coins. */
const STONE_PRICE = 5
const PACK = { row: 99023, coins: 5000, price: 10 }
const UNLISTED = 98

const coinsFrom = (level: number) => 200 * (level + 1)
const stonesFrom = (level: number) => 1 + Math.floor(level / 5)
const bonuses = (value: number) =>
  onAll(value).map(([type]): [number, number, 0] => [type, scaled(type, value), 0])

const levels = Array.from({ length: TOP + 1 }, (_, level) => level)

const tier = (level: number) => ({
  attribute: bonuses(level / 2),
  title: words(`强化大师${level / 10}级`, `Mastery ${level / 10}`, `강화 마스터 ${level / 10}`),
  describe: level
    ? words(`全部位强化+${level}`, `All six slots at +${level}`, `모든 부위 +${level}`)
    : words('尚未激活', 'No bonus yet', '아직 보너스 없음'),
})

export const tables: Tables = {
  equipmentlv: Object.fromEntries(
    levels.map((level) => [
      level,
      {
        cost: rewards([COINS, coinsFrom(level)]),
        costid: WHETSTONE,
        costcount: stonesFrom(level),
        attr: bonuses(level),
      },
    ]),
  ),
  equipmentMaster: Object.fromEntries(
    levels.filter((level) => level % 10 === 0).map((level) => [level, tier(level)]),
  ),
  rewardchange: { 1: { reward: rewards([DIAMONDS, STONE_PRICE]) } },
  reward: { [PACK.row]: { rewardDefs: rewards([COINS, PACK.coins]) } },
  mall: { [PACK.row]: { type: UNLISTED, itemModelId: PACK.row, cost: PACK.price, costtype: DIAMONDS } },
}

export const messages: Handlers = {
  'Equip.MsgStrengEquipLvReq'(player, { list, costgold }) {
    const named = wornBy(player).filter(({ uid }) => list.includes(uid))
    const slots = slotsOf(player).filter(({ type }) => named.some(({ id }) => pieceOf(id)?.type === type))
    if (!slots.length || slots.some(({ value }) => value >= Math.min(TOP, roleOf(player).lv)))
      return player.refuse()
    const sum = (from: (level: number) => number) => slots.reduce((all, { value }) => all + from(value), 0)
    const [coins, stones] = [sum(coinsFrom), sum(stonesFrom)]
    const bought = costgold ? Math.max(0, stones - held(player, WHETSTONE)) : 0
    const packs = costgold && held(player, COINS) < coins ? Math.ceil(coins / PACK.coins) : 0
    const diamonds = bought * STONE_PRICE + packs * PACK.price
    if (
      !charge(player, rewards([COINS, packs ? 0 : coins], [WHETSTONE, stones - bought], [DIAMONDS, diamonds]))
    )
      return
    for (const slot of slots) slot.value += 1
    sendSlots(player)
  },
}
