import type { PetHouse } from '../../../src/protocol'
import { Care, CareFor, dueCares, HATCH_VALUE, hatchValue, restsUntil } from '../../../src/rules/breeding'
import { PetGrowth } from '../../../src/rules/pet'
import { DAY, MINUTE, now } from '../../clock'
import type { Handlers } from '../../game'
import type { Player } from '../../player'
import { refusal } from '../../refusals'
import { COINS, DIAMONDS, rewards, rows } from '../../rewards'
import { tables as all, type Tables, words } from '../../tables'
import { CHANGE, type Entry } from '../item/bag'
import { charge } from '../item/goods'
import { adopt, residentsOf } from '../pet/house'
import { newPet, petBag, track } from '../pet/pets'
import { HATCHES_AT } from './eggs'
import { changeMood, houseOf, moodCap } from './house'

type Resident = PetHouse.HousePet

const FULL_HEALTH = 3 * DAY
const HEALTH_POINTS = 100
const INTIMACY_LEVELS = 5
const [INTIMACY_OF_A_MEAL, MOOD_OF_A_TOY] = [10, 5]
const PET_CAPACITY = 10372

/** What an egg gains, and how long it rests from that care. */
const WARMING: Record<number, [gain: number, rest: number]> = {
  [Care.stroke]: [15, 5 * MINUTE],
  [Care.polish]: [30, 10 * MINUTE],
}

const NO_ROOM = refusal(
  '宠物已满，请先放生一些',
  'No room for another pet. Release one first',
  '펫이 가득 찼습니다. 먼저 몇 마리를 놓아주세요',
)

const care = (use: number, name: [zh: string, en: string, kr: string], price: [number, number]) => ({
  name: words(...name),
  use: [use],
  cost: rewards(price),
})

export const tables: Tables = {
  interact: {
    [Care.feed]: care(CareFor.pet, ['喂食', 'Feed', '먹이 주기'], [COINS, 1000]),
    [Care.toy]: care(CareFor.pet, ['玩耍', 'Play', '놀아 주기'], [DIAMONDS, 5]),
    [Care.clean]: care(CareFor.pet, ['清洁', 'Clean', '씻기기'], [COINS, 500]),
    [Care.cure]: care(CareFor.pet, ['治疗', 'Treat', '치료'], [COINS, 2000]),
    [Care.stroke]: care(CareFor.egg, ['抚摸', 'Stroke', '쓰다듬기'], [COINS, 500]),
    [Care.polish]: care(CareFor.egg, ['擦拭', 'Polish', '닦기'], [DIAMONDS, 10]),
  },
  petIntimacy: rows(INTIMACY_LEVELS, (level) => (level < INTIMACY_LEVELS ? { exp: 20 * level } : {})),
  configvalue: {
    10289: { content: `0|${HEALTH_POINTS}` },
    10290: { content: `${FULL_HEALTH / HEALTH_POINTS}|1` },
  },
}

function stamp(resident: Resident, type: number, value: number) {
  const entry = resident.cdList.find((each) => each.type === type)
  if (entry) entry.value = value
  else resident.cdList.push({ type, value })
}

const pushChange = (player: Player, pet: Resident) =>
  player.send('PetHouse.MsgPetHousePetUpdate', { list: [{ opt: CHANGE, pet }] })

function isWelcome(player: Player, resident: Resident, type: number): boolean {
  if (all.interact[type]?.use[0] !== CareFor[resident.petUid ? 'pet' : 'egg']) return false
  if (!resident.petUid) return restsUntil(resident, type) <= now()
  const due = dueCares(resident, now())
  if (type === Care.clean || type === Care.cure) return due.includes(type)
  return !due.length && (type === Care.feed || houseOf(player).mood < moodCap(player))
}

function befriend(pet: Entry) {
  const intimacy = track(pet, PetGrowth.intimacy)
  const needed = all.petIntimacy[intimacy.value]?.exp
  if (!needed) return
  intimacy.exp += INTIMACY_OF_A_MEAL
  if (intimacy.exp >= needed)
    Object.assign(intimacy, { value: intimacy.value + 1, exp: intimacy.exp - needed })
}

function tend(player: Player, resident: Resident, pet: Entry, type: number) {
  const health = track(pet, PetGrowth.health)
  if (type === Care.feed || type === Care.cure) {
    health.exp = Math.min(now() + FULL_HEALTH, Math.max(now(), health.exp) + DAY)
    stamp(resident, Care.cure, health.exp)
  }
  if (type === Care.feed) befriend(pet)
  if (type === Care.toy) changeMood(player, MOOD_OF_A_TOY)
  if (type === Care.clean) stamp(resident, Care.clean, now() + DAY)
  petBag.changed(player, pet)
  pushChange(player, resident)
}

const warmthAfter = (egg: Resident, type: number) => hatchValue(egg) + WARMING[type]![0]

function warm(player: Player, egg: Resident, type: number) {
  const value = Math.min(HATCHES_AT, warmthAfter(egg, type))
  egg.cultureAttr = [{ type: HATCH_VALUE, value }]
  stamp(egg, type, now() + WARMING[type]![1])
  pushChange(player, egg)
  if (value === HATCHES_AT) adopt(player, newPet(egg.petId), { egg })
}

export const messages: Handlers = {
  'PetHouse.MsgPetHouseFixUpReq'(player, { uid, type }) {
    const resident = residentsOf(player).find((each) => each.uid === uid)
    if (!resident || !isWelcome(player, resident, type)) return player.refuse()
    const pet = petBag.find(player, resident.petUid ?? 0)
    const isFull = petBag.of(player).length >= Number(all.configvalue[PET_CAPACITY]?.content)
    if (!pet && isFull && warmthAfter(resident, type) >= HATCHES_AT) return player.refuse(NO_ROOM)
    if (!charge(player, all.interact[type]!.cost)) return
    if (pet) tend(player, resident, pet, type)
    else warm(player, resident, type)
    player.send('PetHouse.MsgPetHouseFixUpRsp', { mood: houseOf(player).mood })
  },
}
