import { expectedHappiness, HAPPIEST, liveHappiness, POINT_SECONDS } from '../../../src/rules/breeding'
import { now } from '../../clock'
import type { Handlers } from '../../game'
import { daily, type Player } from '../../player'
import { DIAMONDS, rewards } from '../../rewards'
import { tables as all, type Tables } from '../../tables'
import { creatureOf } from '../elves/roster'
import { ADD, CHANGE, REMOVE } from '../item/bag'
import { charge } from '../item/goods'
import { layEgg } from './eggs'
import { consignmentsOf } from './house'

type Consignment = ReturnType<typeof consignmentsOf>[number]

const PRICE_OF_A_POINT = 2

export const tables: Tables = {
  configvalue: {
    10288: { content: '600000|10000|5000' },
    10294: { content: Array.from({ length: 11 }, (_, grade) => 7000 + 600 * grade).join('|') },
    10292: { content: String(PRICE_OF_A_POINT) },
  },
}

/** The first speed-up of a day is free. */
const speedUps = daily(() => ({ count: 0 }))

const constant = (id: number) => String(all.configvalue[id]?.content).split('|').map(Number)

const push = (player: Player, opt: number, layCard: Consignment) =>
  player.send('PetHouse.MsgPetHouseLayCardUpdate', { layList: [{ opt, layCard }] })

const named = (player: Player, posList: readonly number[]) =>
  consignmentsOf(player).find(({ pos }) => posList.includes(pos))

function end(player: Player, record: Consignment) {
  consignmentsOf(player).length = 0
  push(player, REMOVE, record)
}

export const messages: Handlers = {
  'PetHouse.MsgPetHouseLayCardReq'(player, { cardList }) {
    const [a, b] = cardList.map((uid) => creatureOf(player, uid))
    if (!a || !b || cardList.length > 2 || a.sex === b.sex || consignmentsOf(player).length)
      return player.refuse()
    const [one, other] = [all.card[a.id]!, all.card[b.id]!]
    const group = one.egg
    if (!group || group !== other.egg) return player.refuse()
    if (!charge(player, all.eggGroup[group]!.consum)) return
    const happy = Math.min(HAPPIEST, expectedHappiness(one, other, constant))
    const time = now() + POINT_SECONDS * (HAPPIEST - happy)
    const record = { cardList, time, happy, free: !speedUps(player).count, pos: 1, group }
    consignmentsOf(player).push(record)
    push(player, ADD, record)
  },

  'PetHouse.MsgPetHouseLayCardBuyHappyReq'(player, { posList }) {
    const record = named(player, posList)
    const missing = record ? HAPPIEST - liveHappiness(record, now()) : 0
    if (!record || !missing) return player.refuse()
    if (!record.free && !charge(player, rewards([DIAMONDS, PRICE_OF_A_POINT]), missing)) return
    speedUps(player).count += 1
    push(player, CHANGE, Object.assign(record, { time: now(), happy: HAPPIEST, free: false }))
  },

  'PetHouse.MsgPetHouseCancelLayCardReq'(player, { posList }) {
    const record = named(player, posList)
    if (record) end(player, record)
    else player.refuse()
  },

  'PetHouse.MsgPetHouseGetPetEggReq'(player, { posList }) {
    const record = named(player, posList)
    if (!record || liveHappiness(record, now()) < HAPPIEST) return player.refuse()
    layEgg(player, record.group)
    end(player, record)
  },
}
