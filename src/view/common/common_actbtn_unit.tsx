import { Sprite } from '#engine'
import { ChoiceCell } from '../../core/component/choice'
import { Badge, Piece, pressable, Txt } from '../../core/kit'
import type { ButtonRow } from '../../tables/rows/buttonsort'
import { zqx } from '../../zqx'
import { showButtonPicture } from './button_picture'

const NAME = {
  as: 'mapName',
  top: 92,
  centerX: 0,
  width: 104,
  height: 54,
  align: 'center',
  overflow: 'shrink',
} as const

export const layout = (
  <node width={120} height={160} use={pressable('didClick')}>
    <Piece name="ndSelect" is="row-on" cover hidden>
      <Txt name="txtSelect" {...NAME} />
    </Piece>
    <node name="ndNormal" cover>
      <Piece is="round" top={6} centerX={0} width={88} height={88} />
      <Txt name="txtName" {...NAME} dark />
    </node>
    <sprite name="spIcon" y={33} width={60} height={60} />
    <Badge name="redPoint" right={4} top={2} />
  </node>
)

/** An activity in the strip of the activity host. */
export interface ActivityButton {
  btnId: number
  btnCfg: ButtonRow
}

/** The button of an activity. */
export class common_actbtn_unit extends ChoiceCell<ActivityButton> {
  get btnId(): number {
    return this.entry.btnId
  }

  protected draw({ btnId, btnCfg }: ActivityButton): void {
    showButtonPicture(this, this.part('spIcon', Sprite), btnCfg.icon)
    this.caption(zqx.CodeBase.getConfigRealStr(btnCfg, 'name'))
    this.redKey(btnId)
  }

  override setSelect(chosen: boolean): void {
    super.setSelect(chosen)
    this.part('spIcon').setScale(chosen ? 1.2 : 1)
  }
}
