import { getPortraitPath } from '../../core/component/picture_paths'
import { Piece, pressable } from '../../core/kit'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'

const LEFT = 1
const RIGHT = 3

export const layout = (
  <node cover fields={{ winFull: true }}>
    <prefab is="main_btns_unit" name="left" left={12} top={176} fields={{ posType: LEFT }} />
    <prefab is="main_btns_unit" name="right" right={12} top={176} fields={{ posType: RIGHT }} />
    <node
      name="ndHead"
      width={112}
      height={112}
      left={16}
      bottom={216}
      use={pressable('didClickHeadFunc')}
      hidden
    >
      <sprite name="spHead" width={86} height={86} />
      <Piece is="head-frame" width={112} height={112} />
    </node>
  </node>
)

/** What the player uses on the map itself: the function buttons at both sides, and who was tapped last. */
export class main_sceneBtn_sys extends view_base {
  private readonly ndHead = this.part('ndHead')
  private roleId: number | undefined

  override initWidget(): void {
    this.addStateLister(({ data }) => {
      if (!data?.roleId) return
      this.roleId = data.roleId
      this.ndHead.active = true
      this.picture('spHead', getPortraitPath(data.head ?? 0))
    }, 'clickOtherRole')
    this.addStateLister(() => {
      this.ndHead.active = false
    }, 'AutoRunClose')
  }

  /** The profile opens with the answer. */
  didClickHeadFunc(): void {
    if (this.roleId) zqx.CodeBase.reqRoleInfo(this.roleId)
    this.ndHead.active = false
  }
}
