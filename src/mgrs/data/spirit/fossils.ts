import { Config } from '../../../tables'
import { zqx } from '../../../zqx'
import { canPay } from './costs'

/** Whether a guild fossil can be raised from the level. */
export function getFossilRedPoint(itemId: number, level: number) {
  const next = zqx.CodeBase.dataOf(Config('alliancefossil'), ['itemid', 'lv'], [itemId, level + 1])
  return !!next && canPay(next.consume)
}

/** Whether a suit of fossils, or one of its pieces, can be raised. */
export function getSuitRedPoint(type: number) {
  const pieces = zqx.CodeBase.dataOf(Config('alliancefossilsuit'), 'type', type)?.suit ?? []
  const suit = zqx.NewStore.getData('FossilData').fossilSuitInfo?.find((kept) => kept.type === type)
  const { level = 0, itemInfo = [] } = suit ?? {}
  const lowest = Math.min(...itemInfo.map((piece) => piece.level ?? 0))
  if (itemInfo.length > 0 && itemInfo.length >= pieces.length && level < lowest) return true
  return pieces.some((id) => getFossilRedPoint(id, itemInfo.find(({ itemId }) => itemId === id)?.level ?? 0))
}

export const getSuitAndFossilRedPoint = () => [1, 2, 3, 4].some(getSuitRedPoint)
