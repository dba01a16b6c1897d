import type { PetHouse } from '../../../src/protocol'
import { PRODUCING } from '../../../src/rules/homeland'
import type { Handlers } from '../../game'
import { type Player, state } from '../../player'
import { COINS, rewards, rows } from '../../rewards'
import { tables as all, type Tables } from '../../tables'
import { PLOTS, STATUE } from '../homeland/buildings'
import { charge, giveAll } from '../item/goods'
import { about, item } from '../item/items'
import type { Uses } from '../item/using'
import { residentsOf } from '../pet/house'
import type { Wares } from '../shop/mall'
import { shelf } from '../shop/shelves'

export const PET_TOY = 7040
export const STRAW = 7027
const MOOD = 20
const LEVELS = 5
const GENERAL_STORE = 1

export const houseOf = state(() => ({ lv: 1, mood: 50 }))
/** One at most. */
export const consignmentsOf = state((): (PetHouse.LayCard & { group: number })[] => [])

export const moodCap = (player: Player) => all.rearing[houseOf(player).lv]?.moodNum ?? 0

/** As far as the house's level allows. The client learns of it with the next reply that names the mood. */
export function changeMood(player: Player, by: number) {
  const house = houseOf(player)
  house.mood = Math.max(0, Math.min(moodCap(player), house.mood + by))
}

const plotsAt = (lv: number, kind: number) =>
  PLOTS.filter(([type, limit]) => type === kind && limit <= lv).length

export const tables: Tables = {
  item: {
    [MOOD]: item(
      'SMALLITEM',
      3,
      'balloon-0',
      ['心情', 'Mood', '기분'],
      about(
        '饲育屋里的宠物有多开心。',
        'How happy the pets in your nursery are.',
        '보금자리 펫의 행복도입니다.',
      ),
    ),
    [PET_TOY]: item('PROP', 3, 'plush-7', ['宠物玩偶', 'Pet plush', '펫 인형'], {
      ...about(
        '让饲育屋的心情提升1点。',
        'Lifts the mood in your nursery by 1.',
        '보금자리의 기분을 1 올립니다.',
      ),
      effecttype: 'PETMOOD',
      isuse: [2, 1],
    }),
    [STRAW]: item(
      'PROP',
      3,
      'herb-2',
      ['暖巢草', 'Nesting straw', '둥지 짚'],
      about(
        '用于寄养精灵和扩建饲育屋。',
        'Lines a nest at the day care, and extends the nursery.',
        '정령을 맡기거나 보금자리를 넓힐 때 씁니다.',
      ),
    ),
  },
  rearing: rows(LEVELS, (lv) => ({
    mineNum: plotsAt(lv, PRODUCING),
    statueNum: plotsAt(lv, STATUE),
    islandNum: lv,
    moodNum: 80 + 20 * lv,
    cost: lv < LEVELS ? rewards([STRAW, 10 * lv], [COINS, 10_000 * lv]) : [],
  })),
}

export const wares: Wares = shelf(GENERAL_STORE, 10110001, [
  [STRAW, 10, COINS, 10_000],
  [PET_TOY, 5, COINS, 5_000],
])

export function veteran(player: Player) {
  houseOf(player).lv = 2
  houseOf(player).mood = moodCap(player) - 8
  giveAll(player, rewards([PET_TOY, 12], [STRAW, 120]))
}

export const uses: Uses = {
  PETMOOD(player, _, count) {
    if (houseOf(player).mood + count > moodCap(player)) return false
    changeMood(player, count)
    return true
  },
}

export const messages: Handlers = {
  'PetHouse.MsgPetHouseDataReq': (player) =>
    player.send('PetHouse.MsgPetHouseDataRsp', {
      house: houseOf(player),
      list: residentsOf(player),
      layList: consignmentsOf(player),
    }),

  'PetHouse.MsgPetHouseLevelUpReq'(player) {
    const house = houseOf(player)
    const price = all.rearing[house.lv]?.cost
    if (!price?.length) return player.refuse()
    if (!charge(player, price)) return
    house.lv += 1
    player.send('PetHouse.MsgPetHouseLevelUpRsp', { house })
  },
}
