import { perLogin } from '../../lib/per_login'
import type { Bag } from '../../protocol'
import { zqx } from '../../zqx'

const last = perLogin(() => ({ seen: '' }))

/** While the client logs in again, the server may repeat a roll that the player has already dropped. */
export function isNewRoll(roll: Bag.MsgPracticeRsp, awaited: boolean): boolean {
  const told = JSON.stringify(roll)
  const isNew = zqx.Net.online || (awaited && told !== last.seen)
  last.seen = told
  return isNew
}
