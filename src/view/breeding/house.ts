import type { Amount } from '../../core/kit'
import { heldOf } from '../../mgrs/code_base/items'
import { refuse } from '../../mgrs/code_base/say'
import { Proto_MAP } from '../../protocol'
import { Config } from '../../tables'
import { zqx } from '../../zqx'

/** By currency. */
const SHORT_OF: Record<number, number> = { 1: 1001469, 2: 1003466 }
export const SHORT_OF_ITEMS = 1001460

export const houseInfo = () => zqx.NewStore.getData('petHouseInfo')
export const askForHouse = () => zqx.Net.request(Proto_MAP.PetHouse.MsgPetHouseDataReq, {})

export function moodOfHouse(): { mood: number; most: number } {
  const { lv = 0, mood = 0 } = houseInfo().house ?? {}
  return { mood, most: Config('rearing')?.[lv]?.moodNum ?? 0 }
}

/** The row of `eggGroup` with this egg. */
export const groupOfEgg = (item: number) =>
  Object.values(Config('eggGroup') ?? {}).find(({ egg }) => egg === item)

/** Says what is short first. */
export function canPay(price: readonly Amount[]): boolean {
  const short = price.find(({ id, count }) => heldOf(id) < count)
  if (short) refuse(SHORT_OF[short.id] ?? SHORT_OF_ITEMS)
  return !short
}
