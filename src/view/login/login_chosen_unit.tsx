import { Sprite } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { Piece, pressable, Txt } from '../../core/kit'
import { type Server, ServerState } from '../../mgrs/login_mgr/navigation'
import { zqx } from '../../zqx'
import { serverLamp } from './server_lamp'

const WIDTH = 480

export const layout = (
  <node width={WIDTH} height={88} use={pressable('didClickSevetBtn')}>
    <Piece is="pill" width={WIDTH} height={60}>
      <row left={22} centerY={1} gap={12}>
        <sprite name="spSerSteIcon" width={32} height={32} />
        <Txt name="severName" as="tab" dark />
        <Txt name="txtArea" as="note" role="note" dark />
      </row>
      <Txt text={['换服', 'Change', '변경']} as="label" role="stressed" dark right={24} centerY={1} />
    </Piece>
  </node>
)

/** The server that the player would enter; a tap offers the others. */
export class login_chosen_unit extends BaseComponent {
  private server: Server | undefined
  /** The state that is seen. */
  private state: number | undefined

  setSeverInfo(server: Server): void {
    if (server === this.server && server.state === this.state) return
    this.server = server
    this.state = server.state
    const number = zqx.CodeBase.formatString(zqx.CodeBase.getErrTxt(37054), server.servid)
    this.write('severName', server.name)
    this.write('txtArea', number)
    this.part('spSerSteIcon', Sprite).spriteFrame = serverLamp(server.state, 'busy')
    this.setDownTimestamp(Math.max(0, server.state))
  }

  /** The time has come at which the server opens. */
  override timeEnd(): void {
    this.server!.state = ServerState.smooth
    this.setSeverInfo(this.server!)
  }

  /** Texts are in another language from now on. */
  forget(): void {
    this.server = undefined
  }

  didClickSevetBtn(): void {
    zqx.ViewMgr.showUI('login_sever_pop')
  }
}
