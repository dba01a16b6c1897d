import { perLogin } from '../../lib/per_login'
import { getStorageInfo, setStorageInfo } from '../../mgrs/code_base/storage'
import type { Bag, BaseType } from '../../protocol'
import { zqx } from '../../zqx'

/** The last roll of each thing, by its bag and its number there. */
const seen = perLogin((): Record<string, string> => ({}))

/** While the client logs in again, the server may repeat a roll that the player has already dropped. */
export function isNewRoll(roll: Bag.MsgPracticeRsp, awaited: boolean): boolean {
  const [key, told] = [`${roll.bagType} ${roll.uid}`, JSON.stringify(roll)]
  const isNew = zqx.Net.online || (awaited && told !== seen[key])
  seen[key] = told
  return isNew
}

const SETTLED = 'settledRoll'

/** The player has kept or dropped it. A login may still bring it again. */
export const settleRoll = (roll: Bag.MsgPracticeRsp) => setStorageInfo(SETTLED, JSON.stringify(roll))

/** What was rolled last, if that was for this thing as it is, and the player has not decided: the page may have gone. */
export function undecidedRoll(
  bagType: number,
  { uid, equipdata }: Pick<BaseType.BagData, 'uid' | 'equipdata'>,
): Bag.MsgPracticeRsp | undefined {
  const roll = zqx.NewStore.getData('lastRoll') as Bag.MsgPracticeRsp
  const isIts = roll.bagType === bagType && roll.uid === uid
  if (!isIts || JSON.stringify(roll.oldList) !== JSON.stringify(equipdata)) return undefined
  return JSON.stringify(roll) === getStorageInfo(SETTLED) ? undefined : roll
}
