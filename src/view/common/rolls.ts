import { perLogin } from '../../lib/per_login'
import type { Bag } from '../../protocol'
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
