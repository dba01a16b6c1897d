import { roleData } from '../../../mgrs/code_base/role'
import { zqx } from '../../../zqx'
import { drawsOf, FRIEND_DRAW, priceCount } from '../treasure'

const NORMAL_BUTTON = 1125

export const normalIsLocked = () => !zqx.DataMgr.getDataInst('Role').getButtonOpenOrClose(NORMAL_BUTTON)

export const hasFreeDraw = ({ free = 0, freeCd = 0 }: { free?: number; freeCd?: number }) =>
  !normalIsLocked() && free > 0 && zqx.CodeBase.getServTime() > freeCd

export function friendDrawAffordable(): boolean {
  const [draw] = drawsOf(FRIEND_DRAW)
  return !!draw && (roleData().friendpoint ?? 0) >= priceCount(draw)
}
