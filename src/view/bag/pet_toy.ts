import { text } from '../../mgrs/code_base/say'
import { Config } from '../../tables'
import { zqx } from '../../zqx'

/** The item that cheers up the pet in the breeding room. */
export const PET_TOY = 7040

const BREEDING_ROOM = 1140
const FROM_LEVEL = 1001114
const HAPPY = 1003527

/** How many toys the pet still wants; without news of it, any number. */
export function petAppetite(): number {
  const { house } = zqx.NewStore.getData('petHouseInfo')
  if (!house) return Number.POSITIVE_INFINITY
  return Math.max(0, (Config('rearing')?.[house.lv]?.moodNum ?? 0) - house.mood)
}

/** Why the pet can't have a toy now. */
export function petRefusal(): string | undefined {
  const level = Number(Config('buttonsort')?.[BREEDING_ROOM]?.key?.[0] ?? 0)
  const { lv = 0 } = zqx.DataMgr.getDataInst('Role').getRoleData()
  if (lv < level) return text(FROM_LEVEL, level)
  return petAppetite() > 0 ? undefined : text(HAPPY)
}
