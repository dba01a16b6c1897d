import { perLogin } from '../../lib/per_login'
import type { Bag } from '../../protocol'
import { zqx } from '../../zqx'

const last = perLogin(() => ({ seen: '' }))

/** While the client logs in again, the server may repeat a roll that the player has already dropped. */
export function isNewRoll(roll: Bag.MsgPracticeRsp): boolean {
  const told = JSON.stringify(roll)
  if (!zqx.Net.online && told === last.seen) return false
  last.seen = told
  return true
}
