import { call, moveTo, rotateTo } from '#engine'
import { Piece, pressable } from '../../core/kit'
import { globals } from '../../global'
import { Proto_MAP } from '../../protocol'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'

const SPREAD = 250
const BOTTOM = -750
/** Seconds of the fall, and of one swing to the side. */
const FALL = 10
const SWING = 0.1
const TILTS = [15, -15, 15, -15]

export const layout = (
  <node cover fields={{ winFull: true }}>
    <node name="ndRedBag" width={140} height={170} use={pressable('getRedBag')}>
      <Piece is="glow" scale={1.5} />
      <Piece is="red-packet" />
    </node>
  </node>
)

/** A red packet that falls across the screen, for whoever is quick enough. */
export class redbag_anim extends view_base {
  private readonly ndRedBag = this.part('ndRedBag')
  private grabbed = false

  override initWidget(): void {
    this.ndRedBag.x = zqx.CodeBase.getMathFloorArenaNum(-SPREAD, SPREAD)
    this.ndRedBag.y = (globals.WinSize.height + this.ndRedBag.height) / 2
    this.play()
  }

  play(): void {
    this.ndRedBag.runAction(
      moveTo(FALL, this.ndRedBag.x, BOTTOM),
      call(() => this.close()),
    )
  }

  getRedBag(): void {
    if (this.grabbed || !zqx.Net.online) return
    this.grabbed = true
    zqx.Net.request(Proto_MAP.RedPacket.MsgRobRedPacketReq)
    this.ndRedBag.stopAllActions()
    this.ndRedBag.runAction(
      ...TILTS.map((tilt) => rotateTo(SWING, tilt)),
      call(() => this.close()),
    )
  }
}
