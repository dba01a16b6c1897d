import { Component, type Node } from '#engine'
import { CountMgr } from '../../core/count_mgr'
import { codeBase } from '../../mgrs/code_base'
import { ResMgr } from '../../mgrs/res_mgr'
import { ViewMgr } from '../../mgrs/view_mgr'
import { NewStore } from '../../newStore'
import { zqx } from '../../zqx'
import { adaptScreen } from './screen'

export const layout = (
  <node cover>
    <node name="ndMap" cover />
    <node name="ndLogin" cover hidden />
    <node name="viewLayer" anchor={[0, 1]} left={0} top={0}>
      <node name="scene_view" anchor={[0, 1]} />
      <node name="ui_view" anchor={[0, 1]} />
      <node name="pop_view" anchor={[0, 1]} />
      <node name="info_view" anchor={[0, 1]} />
      <node name="anim_view" anchor={[0, 1]} />
      <node name="guide_view" anchor={[0, 1]} />
      <node name="maskPreNode" anchor={[0, 1]} hidden />
      <node name="load_view" anchor={[0, 1]} />
      <node name="click_node" cover>
        <node name="clickParticle" />
        <node name="dragParticle" />
      </node>
    </node>
  </node>
)

/** The top of the game scene: makes the managers and leads the player from the page into the game. */
export class game extends Component {
  readonly ndMap = this.part('ndMap')
  readonly ndLogin = this.part('ndLogin')
  private readonly viewLayer: Node = this.part('viewLayer')

  override onLoad(): void {
    zqx.Game = this
    zqx.CountMgr = new CountMgr()
    zqx.ResMgr = new ResMgr()
    this._init()
  }

  _init(): void {
    adaptScreen()
    zqx.CodeBase = codeBase
    zqx.NewStore = new NewStore()
    zqx.ViewMgr = new ViewMgr()
    this._initViews()
  }

  _initViews(): void {
    zqx.ViewMgr.init(this.viewLayer)
  }

  delayCanTouch(_frames = 5): void {}
  canTouch(): void {}
  autoRunEnded(): void {}
  reconnect(): void {}
  checkClientVer(): void {}
}
