import type { Handlers } from '../../game'
import { type Player, state } from '../../player'
import { type Tables, words } from '../../tables'
import { give } from './bag'

/** The kinds of counts, by their groups, and how often a day. */
const COUNTS: [id: number, daily: number, zh: string, en: string][] = [
  [5, 20, '友情赠礼', 'friendship gifts'],
  [6, 3, '快速通关', 'quick clears'],
  [7, 30, '探索', 'explorations'],
  [13, 2, '经验副本', 'experience trips'],
  [14, 2, '金币副本', 'coin trips'],
  [15, 2, '突破副本', 'rank trips'],
  [16, 2, '进化副本', 'evolution trips'],
  [17, 2, '装备副本', 'gear trips'],
  [18, 3, '试炼', 'trials'],
  [22, 3, '派遣旅行', 'journeys'],
  [25, 5, '道馆挑战', 'gym fights'],
  [34, 10, '地下城战斗', 'underground fights'],
  [40, 5, '宝箱', 'boxes'],
  [41, 5, '野生精灵', 'wild creatures'],
  [42, 2, '稀有精灵', 'rare creatures'],
]

export const tables: Tables = {
  globalcount: Object.fromEntries(
    COUNTS.map(([id, , zh, en]) => [
      id,
      {
        name: words(zh, en),
        show: words(zh, en),
        costCount: 3,
        buyType: 1,
        buyconsume: 2,
        otherconsume: 1,
        countshow: 1,
      },
    ]),
  ),
  vip: Object.fromEntries(
    Array.from({ length: 13 }, (_, level) => [
      level,
      { fightimes: 1 + level, saveitem: 8 + level, savespell: 8 + level },
    ]),
  ),
}

const PRICE = 20
const DIAMONDS = 1

const countsOf = state(() => COUNTS.map(([type, daily]) => ({ type, today: daily, todayall: daily, buy: 0 })))

/** Takes one off what is left today; false when nothing was. */
export function useCount(player: Player, group: number): boolean {
  const count = countsOf(player).find(({ type }) => type === group)
  if (!count || count.today <= 0) return false
  count.today -= 1
  player.send('Count.MsgCountUpdate', { data: count })
  return true
}

export const messages: Handlers = {
  'Count.MsgAllCountReq': (player) => player.send('Count.MsgAllCountRsp', { data: countsOf(player) }),

  'Count.MsgCountBuyReq'(player, { groupId, count }) {
    const bought = countsOf(player).find(({ type }) => type === groupId)
    if (!bought) return player.send('Count.MsgCountBuyRsp', { result: false })
    give(player, DIAMONDS, -PRICE * count)
    bought.today += count
    bought.buy += count
    player.send('Count.MsgCountUpdate', { data: bought })
    player.send('Count.MsgCountBuyRsp', { result: true })
  },
}
