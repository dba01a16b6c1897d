import { getStorageInfo, setStorageInfo } from '../../mgrs/code_base/storage'
import type { Bag, BaseType } from '../../protocol'
import { zqx } from '../../zqx'

const SETTLED = 'settledRoll'

/** The player has kept or dropped it. A login may still bring it again. */
export const settleRoll = (roll: Bag.MsgPracticeRsp) => setStorageInfo(SETTLED, JSON.stringify(roll))

const isSettled = (roll: Bag.MsgPracticeRsp) => JSON.stringify(roll) === getStorageInfo(SETTLED)

/** While the client logs in again, the server may repeat a roll that the player has already dropped. */
export const isNewRoll = (roll: Bag.MsgPracticeRsp, awaited: boolean) =>
  zqx.Net.online || (awaited && !isSettled(roll))

/** What was rolled last, if that was for this thing as it is, and the player has not decided: the page may have gone. */
export function undecidedRoll(
  bagType: number,
  { uid, equipdata }: Pick<BaseType.BagData, 'uid' | 'equipdata'>,
): Bag.MsgPracticeRsp | undefined {
  const roll = zqx.NewStore.getData('lastRoll') as Bag.MsgPracticeRsp
  const isIts = roll.bagType === bagType && roll.uid === uid && roll.newList.length > 0
  if (!isIts || JSON.stringify(roll.oldList) !== JSON.stringify(equipdata)) return undefined
  return isSettled(roll) ? undefined : roll
}
