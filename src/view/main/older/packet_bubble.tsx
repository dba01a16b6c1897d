import type { NodeProps, NodeRecord } from '#engine'
import { component } from '#engine'
import { BaseComponent } from '../../../core/component/base_component'
import { Piece, pressable, Txt } from '../../../core/kit'
import { isMe } from '../../../mgrs/code_base/role'
import { spoken } from '../../../mgrs/code_base/say'
import { Proto_MAP } from '../../../protocol'
import { zqx } from '../../../zqx'

const BUTTON = 1178
const [UNSENT, SENT] = [0, 1]
/** Seconds between two taps. */
const REST = 0.5
const GRAB = ['抢红包', 'Grab', '받기'] as const
const SEND = ['发红包', 'Send', '보내기'] as const

/** The first packet that the player can grab, or else their own that waits to be sent. */
function nextPacket() {
  const { list = [] } = zqx.NewStore.getData('RedPacketInfo')
  const isMine = ({ roleId }: { roleId: number }) => isMe(roleId)
  return (
    list.find(({ status, drawList }) => status === SENT && !drawList.some(isMine)) ??
    list.find((packet) => packet.status === UNSENT && isMine(packet))
  )
}

/** Offers a red packet to grab or to send. */
export class PacketBubble extends BaseComponent {
  static layout(props: NodeProps): NodeRecord {
    return (
      <node width={104} height={150} {...props} use={component(PacketBubble)}>
        <node name="ndPacket" cover use={pressable('didClickPacket')} hidden>
          <Piece is="red-packet" y={14} scale={0.8} />
          <Txt name="txtPacket" as="mapName" dark y={-58} />
        </node>
      </node>
    )
  }

  private resting = false

  override initWidget(): void {
    this.follow(this.draw, 'LOCAL_LIMIT_ACT_UPDATE')
  }

  private draw(): void {
    const packet = zqx.DataMgr.getDataInst('MainBtn').getBtnOpen(BUTTON) ? nextPacket() : undefined
    this.shown('ndPacket', !!packet)
    this.write('txtPacket', spoken(packet?.status === SENT ? GRAB : SEND))
  }

  didClickPacket(): void {
    const packet = nextPacket()
    if (!packet || this.resting) return
    this.resting = true
    this.delayFunction(() => {
      this.resting = false
    }, REST)
    const { id, roleId, uid, status } = packet
    if (status === SENT) zqx.Net.request(Proto_MAP.RedPacket.RobRedPacketReq, { id, roleId, uid })
    else zqx.ViewMgr.showUI('redbag_send_pop', null, 0, packet)
  }
}
