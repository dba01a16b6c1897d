import type { Node } from '#engine'
import { globals } from '../../../global'
import { passLv } from '../../../mgrs/code_base/role'
import { Config } from '../../../tables'
import { zqx } from '../../../zqx'
import { view_base } from '../../view_base'
import { main_btns_unit } from '../main_btns_unit'

declare module '../../../layouts/names' {
  interface Called {
    main_scene_sys: main_scene_sys
  }
}

/** From the sky to the foreground. */
const LAYERS = [1, 2, 3, 4, 5]

export const layout = (
  <node cover fields={{ winFull: true }}>
    {LAYERS.map((layer) => (
      <sprite name={`spLayer${layer}`} width={960} height={1680} />
    ))}
  </node>
)

/** The older scene screen: the landscape of the next stage, with a strip of buttons at its left. */
export class main_scene_sys extends view_base {
  private leftStrip: main_btns_unit | undefined

  override initWidget(): void {
    this.follow(this.drawStage)
    this.addStateLister(() => this.openBattle('battle_scene_sys'), 'MsgBattleRsp')
    this.addStateLister(() => this.openBattle('fight_bat_sys'), 'MsgCheckHistoryRsp')
    this.addUI('main_sceneUI_sys', (view) => {
      this.leftStrip = view.getChild('ndLeftBtns')?.getComponent(main_btns_unit) ?? undefined
    })
  }

  getSideBtn(id: number): Node | undefined {
    return this.leftStrip?.getBtnNd(id)
  }

  /** After the last stage its landscape stays. */
  private drawStage(): void {
    const stages = Config('mainpass')
    const map = (stages?.[passLv() + 1] ?? stages?.[passLv()])?.map
    for (const layer of LAYERS)
      this.picture(`spLayer${layer}`, map && `${globals.ResNetPath}map/${map}/${layer}`)
  }

  private openBattle(view: 'battle_scene_sys' | 'fight_bat_sys'): void {
    zqx.ViewMgr.closeAllUI(['main_scene_sys'])
    zqx.ViewMgr.showUI(view)
  }
}
