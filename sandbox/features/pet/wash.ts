/*
 * Rerolls a pet's aptitude and halos at the cost of soap and another pet. The draw makes a new
 * equipment list and leaves the pet's own untouched; only a later save request puts it on the pet.
 * Each pet keeps its own count in its washes entry: exp is what is left, value the daily amount
 * and itemAdd how many were bought today. midnight restores the count.
 */
import type { BaseType } from '../../../src/protocol'
import {
  aptitudeOf,
  haloCount,
  MOST_HALOS,
  oddsFor,
  PET_BAG,
  type Pet,
  PetGear,
  PetGrowth,
  petGear,
} from '../../../src/rules/pet'
import { dice } from '../../dice'
import type { Handlers } from '../../game'
import type { Player } from '../../player'
import { refusal } from '../../refusals'
import { DIAMONDS, rewards } from '../../rewards'
import type { Tables } from '../../tables'
import { charge } from '../item/goods'
import { about, item } from '../item/items'
import { takeRoll, tellRoll } from '../item/rolls'
import { gear, materialsFor, partWith, petBag, track, unlock } from './pets'
import { HALO_IDS } from './skills'

export const SOAP = 1010801
export const COUNT_DIAMONDS = 50

const WASH_PRICE = rewards([SOAP, 5])
const COUNT_PRICE = rewards([DIAMONDS, COUNT_DIAMONDS])
const MOST_BOUGHT = 2
const BEST = 4
const WHOLE = 10000

const NO_WASHES = refusal(
  '这只宠物今天的洗练次数已用完',
  'This pet has no rerolls left today',
  '이 펫은 오늘 더 재설정할 수 없습니다',
)

/** A row for each pair of these values. */
const pairs = <Odds>(values: number[], odds: (main: number, materials: number) => Odds) =>
  Object.fromEntries(
    values
      .flatMap((main) => values.map((materials) => ({ main, materials, ...odds(main, materials) })))
      .map((row, at) => [at + 1, row]),
  )

/** The better the material, the likelier a step up. */
const petbathaptitudes = pairs([1, 2, 3, BEST], (main, materials) => {
  const down = main > 1 ? [{ to: main - 1, weight: 1250 }] : []
  const up = main < BEST ? [{ to: main + 1, weight: 1250 * (materials + 1) }] : []
  const changes = [...down, ...up]
  const rest = changes.reduce((left, { weight }) => left - weight, WHOLE)
  return {
    aptitudes: [0, ...changes.map(({ to }) => to)],
    weight: [rest, ...changes.map(({ weight }) => weight)],
  }
})

/**
 * With a material of one halo the weights are 6500 for none, 3000 for one and 500 for two.
 */
const petbath = pairs([0, 1, 2, 3, MOST_HALOS], (_, materials) => {
  const [one, two] = [2000 + 1000 * materials, 250 + 250 * materials]
  return { haloadd: [0, 1, 2], weight: [WHOLE - one - two, one, two] }
})

export const tables: Tables = {
  petbath,
  petbathaptitudes,
  consume: { 37: { consumeDefs: COUNT_PRICE }, 38: { consumeDefs: WASH_PRICE } },
  configvalue: { 10297: { content: `3|1|${MOST_BOUGHT}` } },
  item: {
    [SOAP]: item(
      'PROP',
      4,
      'pearl-8',
      ['泡泡香皂', 'Bubble soap', '거품 비누'],
      about(
        '用于洗练宠物。',
        'One good scrub can bring out the best in a pet. Used for rerolls.',
        '펫의 자질을 재설정할 때 씁니다.',
      ),
    ),
  },
}

/**
 * Draws a place by weight and returns the outcome at that place, so both lists must run in the
 * same order.
 */
const drawn = (weights: number[], outcomes: number[]) =>
  outcomes[dice.weighted([...weights.keys()], (at) => weights[at]!)]!

function washed(pet: Pet, material: Pet): BaseType.EquipData[] {
  const grades = oddsFor(petbathaptitudes, aptitudeOf, pet, material)!
  const halos = oddsFor(petbath, haloCount, pet, material)!
  // A draw of 0 falls through to the aptitude that the pet has now.
  const aptitude = drawn(grades.weight, grades.aptitudes) || aptitudeOf(pet)
  // A pet one short of MOST_HALOS gains one even when two are drawn.
  const added = Math.min(drawn(halos.weight, halos.haloadd), MOST_HALOS - haloCount(pet))
  const own = petGear(pet, PetGear.halo)
  // Halos it already has are left out before shuffling, so none comes up twice.
  const fresh = dice.shuffled(HALO_IDS.filter((id) => !own.some((halo) => halo.id === id))).slice(0, added)
  // The halos in own belong to the pet, and unlock writes into them. Without the copy, a result
  // that is never kept would still change the pet.
  const equipdata = structuredClone([
    gear(PetGear.aptitude, aptitude),
    ...own,
    ...fresh.map((id) => gear(PetGear.halo, id)),
    ...petGear(pet, PetGear.talent).map((talent) => ({ ...talent, vtype: aptitude })),
  ])
  unlock({ ...pet, equipdata })
  return equipdata
}

const when = ({ bagType }: { bagType: number }) => bagType === PET_BAG

export const messages: Handlers = {
  'Bag.MsgPracticeReq': {
    when,
    answer(player, { bagType, uid, useList }) {
      const pet = petBag.find(player, uid)
      // Exactly one fitting material is needed; anything else leaves material undefined and is
      // refused.
      const [material] = (pet && materialsFor(player, pet, useList, 1)) ?? []
      if (!pet || !material) return player.refuse()
      const washes = track(pet, PetGrowth.washes)
      if (washes.exp < 1) return player.refuse(NO_WASHES)
      if (!charge(player, WASH_PRICE)) return
      washes.exp -= 1
      const newList = washed(pet, material)
      // Besides removing the material, this pushes the pet with its lowered count.
      partWith(player, [material], pet)
      tellRoll(player, { bagType, uid, oldList: pet.equipdata, newList })
    },
  },

  'Bag.MsgPracticeSaveReq': {
    when,
    answer(player, { uid, save }) {
      const pet = petBag.find(player, uid)
      const result = pet && takeRoll(player, uid)
      if (!result) return player.refuse()
      // Turning the result down leaves the pet as it was, with the soap and the material already
      // spent.
      if (!save) return
      pet.equipdata = result
      // It may have advanced since.
      unlock(pet)
      petBag.changed(player, pet)
    },
  },

  'Bag.MsgBuyPracticeCountReq': {
    when,
    answer(player, { uid }) {
      const pet = petBag.find(player, uid)
      const washes = pet && track(pet, PetGrowth.washes)
      // Nothing can be bought while the count is full. With two purchases on top of three, a pet
      // gets at most five rerolls a day.
      if (!washes || washes.exp >= washes.value || washes.itemAdd >= MOST_BOUGHT) return player.refuse()
      if (!charge(player, COUNT_PRICE)) return
      washes.exp += 1
      washes.itemAdd += 1
      petBag.changed(player, pet)
      player.send('Bag.MsgBuyPracticeCountRsp', { result: true })
    },
  },
}

export function midnight(player: Player) {
  petBag.together(player, () => {
    for (const pet of petBag.of(player)) {
      const washes = track(pet, PetGrowth.washes)
      // Untouched pets are skipped and not pushed. One reroll and one purchase bring exp back to
      // 3, so itemAdd has to be looked at as well.
      if (washes.exp === washes.value && !washes.itemAdd) continue
      // The count is set, not added to, so unused rerolls don't pile up.
      Object.assign(washes, { exp: washes.value, itemAdd: 0 })
      petBag.changed(player, pet)
    }
  })
}
