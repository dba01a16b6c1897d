import { Sprite } from '#engine'
import { ChoiceCell } from '../../core/component/choice'
import { Badge, Piece, pressable, Txt } from '../../core/kit'
import type { ButtonRow } from '../../tables/rows/buttonsort'
import { zqx } from '../../zqx'
import { showButtonPicture } from './button_picture'

export const layout = (
  <node width={132} height={160} use={pressable('didClick')}>
    <Piece name="ndSelect" is="row-on" cover hidden />
    <Piece is="round" top={6} centerX={0} width={88} height={88}>
      <sprite name="spIcon" y={4} width={60} height={60} />
    </Piece>
    <Txt
      name="txtName"
      as="mapName"
      dark
      top={92}
      centerX={0}
      width={124}
      height={54}
      align="center"
      overflow="shrink"
    />
    <Badge name="redPoint" right={14} top={4} />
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
}
