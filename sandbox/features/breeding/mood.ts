import type { Handlers } from '../../game'
import { type Player, state } from '../../player'
import type { Tables } from '../../tables'
import { give } from '../item/goods'
import { about, item } from '../item/items'
import type { Uses } from '../item/using'
import { residentsOf } from '../pet/house'

/** Of the breeding room only its mood is there. */
export const placeholder = true

export const PET_TOY = 7040
const MOOD = 20
const HAPPIEST = 100

const houseOf = state(() => ({ lv: 0, mood: 0 }))

export const tables: Tables = {
  item: {
    [MOOD]: item(
      'SMALLITEM',
      3,
      'balloon-0',
      ['心情', 'Mood', '기분'],
      about(
        '饲育屋里的宠物有多开心。',
        'How happy the pets in your breeding room are.',
        '사육장 펫의 행복도입니다.',
      ),
    ),
    [PET_TOY]: item('PROP', 3, 'plush-7', ['宠物玩偶', 'Pet plush', '펫 인형'], {
      ...about(
        '让饲育屋的心情提升1点。',
        'Lifts the mood in your breeding room by 1.',
        '사육장의 기분을 1 올립니다.',
      ),
      effecttype: 'PETMOOD',
      isuse: [2, 1],
    }),
  },
  rearing: { 1: { moodNum: HAPPIEST } },
}

export function veteran(player: Player) {
  Object.assign(houseOf(player), { lv: 1, mood: HAPPIEST - 8 })
  give(player, PET_TOY, 12)
}

export const uses: Uses = {
  PETMOOD(player, _, count) {
    const house = houseOf(player)
    if (!house.lv || house.mood + count > HAPPIEST) return false
    house.mood += count
    return true
  },
}

export const messages: Handlers = {
  'PetHouse.MsgPetHouseDataReq': (player) =>
    player.send('PetHouse.MsgPetHouseDataRsp', { house: houseOf(player), list: residentsOf(player) }),
}
