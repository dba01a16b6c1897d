/*
 * Answers the requests that raise a pet by a level or a star and the one that releases pets for a
 * return of goods. Each handler checks everything first, then charges, then changes the pet, so a
 * refused request costs nothing. Levels and stars take turns: a pet at level 5 with no star can't
 * reach level 6 until it has advanced.
 */
import { levelsPassed, PET_BAG, PetGrowth, petLevel, petStars } from '../../../src/rules/pet'
import type { Handlers } from '../../game'
import { refusal } from '../../refusals'
import { amountsOf, rewards } from '../../rewards'
import { tables } from '../../tables'
import { charge, reward } from '../item/goods'
import { materialsFor, partWith, petBag, petsNamed, track, unlock } from './pets'

const NOBODY = refusal(
  '请先选择要放生的宠物',
  'Choose the pets to release first',
  '놓아줄 펫을 먼저 선택하세요',
)

const when = ({ bagType }: { bagType: number }) => bagType === PET_BAG

export const messages: Handlers = {
  'Bag.MsgUpLevelReq': {
    when,
    answer(player, { uid }) {
      const pet = petBag.find(player, uid)
      // There is no row above the top level, so next is undefined there and the request is
      // refused.
      const next = pet && tables.petlevel[petLevel(pet) + 1]
      if (!next || petStars(pet) < next.star || track(pet, PetGrowth.intimacy).value < next.intimacy)
        return player.refuse()
      // The price stands in the row of the level being left, while the star and intimacy needed
      // stand in the row being entered.
      if (!charge(player, tables.petlevel[petLevel(pet)]!.cost)) return
      track(pet, PetGrowth.level).value += 1
      petBag.changed(player, pet)
      player.send('Bag.MsgUpLevelRsp', { result: true })
    },
  },

  'Bag.MsgUpStarReq': {
    when,
    answer(player, { uid, uidList }) {
      const pet = petBag.find(player, uid)
      const next = pet && tables.petlevel[petLevel(pet) + 1]
      // Advancing is only possible when the next level asks for more stars. At level 10 with one
      // star, row 11 asks for two, so two other pets are needed.
      const others = next && petStars(pet) < next.star && materialsFor(player, pet, uidList, next.costpet)
      if (!others) return player.refuse()
      if (!charge(player, next.starcost)) return
      track(pet, PetGrowth.star).value = next.star
      // This must follow the new star, which decides what opens, and precede partWith, which
      // pushes the changed pet.
      unlock(pet)
      partWith(player, others, pet)
      player.send('Bag.MsgUpStarRsp', { result: true })
    },
  },

  'Bag.MsgSellReq': {
    // This request names its bag in type rather than bagType, so it can't share the check above.
    when: ({ type }) => type === PET_BAG,
    answer(player, { uidList }) {
      // One pet that is in a team, unknown or named twice makes the whole request fail. An empty
      // list passes here and gets its own refusal below.
      const pets = petsNamed(player, uidList, ({ enter }) => !enter)
      if (!pets) return player.refuse()
      if (pets.length === 0) return player.refuse(NOBODY)
      partWith(player, pets)
      // Several levels and pets give the same goods, so counts are added up by id and each id
      // appears once in the reward.
      const sums = new Map<number, number>()
      for (const { free } of pets.flatMap((pet) => levelsPassed(tables.petlevel, pet)))
        for (const { id, count } of amountsOf(free)) sums.set(id, count + (sums.get(id) ?? 0))
      reward(player, rewards(...sums))
    },
  },
}
