import { Sprite } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { Piece, painted, pressable, Txt } from '../../core/kit'
import { type Server, ServerState } from '../../mgrs/login_mgr/navigation'
import { serverLamp } from './server_lamp'

export const layout = (
  <node width={384} height={88} use={[painted('row'), pressable('clickServer')]}>
    <Piece name="ndLight" is="row-on" cover />
    <sprite name="spState" width={32} height={32} left={20} centerY={4} />
    <Txt name="txtSever" as="rowTitle" left={64} centerY={4} width={210} height={36} overflow="shrink" />
    <Piece name="ndNew" is="badge" width={72} right={20} centerY={4}>
      <Txt text={['新', 'New', '신규']} as="badge" dark y={2} />
    </Piece>
  </node>
)

export interface ServerItem {
  server: Server
  /** It is the one that the player would enter now. */
  choose: boolean
  clickFunc: () => void
}

/** A server to choose. */
export class login_sever_unit extends BaseComponent {
  private clickFunc: (() => void) | undefined

  initData(_index: number, { server, choose, clickFunc }: ServerItem): void {
    this.clickFunc = clickFunc
    this.write('txtSever', server.name)
    this.part('spState', Sprite).spriteFrame = serverLamp(server.state, 'new')
    this.shown('ndLight', choose)
    this.shown('ndNew', Math.floor(server.state) === ServerState.smooth)
  }

  clickServer(): void {
    this.clickFunc?.()
  }
}
