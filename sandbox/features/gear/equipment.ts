import { Growth, growthOf } from '../../../src/rules/growth'
import { dice } from '../../dice'
import type { Handlers } from '../../game'
import type { Player } from '../../player'
import { refusal } from '../../refusals'
import { rewards } from '../../rewards'
import { tables } from '../../tables'
import { creatureOf } from '../elves/roster'
import { bags, type Entry } from '../item/bag'
import { charge, type Goods, singlyIn } from '../item/goods'
import { takeRoll } from '../item/rolls'
import {
  FUSE_RATES,
  fusePrice,
  LUCK_STONES,
  rollExtraLine,
  STAR_THRESHOLDS,
  WASH_PRICES,
} from './equipment_kinds'
import { washing } from './washing'
import { decompose, lockGear, pushGear, putOn, sparesOf, takeOff, useUp, wornBy } from './wearing'

const ITEMS = 2
const STARS = 1
/** What one payment adds towards the next star. */
const STAR_STEP = 10

const FULL = refusal('附加属性已满', 'It can’t hold any more bonus stats', '추가 능력치가 가득 찼습니다')
const NOTHING = refusal('没有要分解的装备', 'There’s nothing to salvage', '분해할 장비가 없습니다')

const bag = bags.mapBag
const isEquipment = (id: number) => id in tables.cardequipment
const rowOf = ({ id }: Entry) => tables.cardequipment[id]!

/** The trainer's own equipment lies in the same bag. */
const when = ({ bagType, uid }: { bagType: number; uid: number }, player: Player) =>
  bagType === ITEMS && isEquipment(bag.find(player, uid)?.id ?? 0)

export const goods: Goods = {
  creatureEquipment: singlyIn(bag, isEquipment, (id) => ({
    equipdata: Array.from({ length: tables.cardequipment[id]!.otherattrnum ?? 0 }, rollExtraLine),
  })),
}

export const messages: Handlers = {
  ...washing({ bagType: ITEMS, bag, is: isEquipment, prices: () => WASH_PRICES, roll: rollExtraLine }),

  'Card.MsgCardEquipReq'(player, { uid, euid, ...place }) {
    const piece = bag.find(player, euid)
    const creature = creatureOf(player, uid)
    if (!piece || !isEquipment(piece.id) || !creature) return player.refuse()
    const old = wornBy(player, bag, uid).filter(({ id }) => isEquipment(id))
    const wears = !old.includes(piece)
    const tooYoung = growthOf(creature, Growth.LEVEL).value < (rowOf(piece).level ?? 0)
    if (wears && (piece.enter || tooYoung)) return player.refuse()
    for (const each of old) takeOff(each)
    if (wears) putOn(piece, creature, place)
    pushGear(player, bag, wears ? [piece, ...old] : old)
  },

  'Bag.MsgLockReq': { when, answer: (player, message) => lockGear(player, bag, message) },

  'Bag.MsgUpStarReq': {
    when,
    answer(player, { uid }) {
      const item = bag.find(player, uid)!
      const { value, exp } = growthOf(item, STARS)
      const price = rowOf(item).cost?.[value]
      if (!price) return player.refuse()
      if (!charge(player, price)) return
      const result = exp + STAR_STEP >= STAR_THRESHOLDS[value]!
      item.cultureAttr = [
        { type: STARS, ...(result ? { value: value + 1, exp: 0 } : { value, exp: exp + STAR_STEP }) },
      ]
      pushGear(player, bag, [item])
      player.send('Bag.MsgUpStarRsp', { result, item })
    },
  },

  'Bag.MsgMergeItemReq': {
    when,
    answer(player, { uid, uidList, upcount = 0 }) {
      const item = bag.find(player, uid)!
      const { quality, attrmax = 0 } = rowOf(item)
      const fits = (other: Entry) =>
        other !== item && isEquipment(other.id) && rowOf(other).quality === quality
      const materials = sparesOf(player, bag, uidList, fits)
      const stone = LUCK_STONES[quality - 1]!
      if (materials.length !== 1 || (upcount !== 0 && !stone)) return player.refuse()
      if (item.equipdata.length >= attrmax) return player.refuse(FULL)
      if (!charge(player, [...fusePrice(quality), ...(upcount ? rewards([stone, upcount]) : [])])) return
      useUp(player, bag, materials)
      const luck = upcount * (tables.item[stone]?.effectvalue?.[0] ?? 0)
      const result = dice.chance((FUSE_RATES[quality - 1]! + luck) / 10_000)
      if (result) {
        item.equipdata.push(dice.pick(materials[0]!.equipdata) ?? rollExtraLine())
        takeRoll(player, item.uid)
        pushGear(player, bag, [item])
      }
      player.send('Bag.MsgMergeItemRsp', { result, item })
    },
  },

  'Bag.MsgSellReq': {
    when: ({ type, list }) => type === ITEMS && list.length === 0,
    answer(player, { uidList }) {
      if (uidList.length === 0) return player.refuse(NOTHING)
      decompose(
        player,
        bag,
        sparesOf(player, bag, uidList, ({ id }) => isEquipment(id)),
      )
    },
  },
}
