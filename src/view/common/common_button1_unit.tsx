import { Button } from '../../core/component/button'
import { ChoiceCell } from '../../core/component/choice'
import { Badge, Btn, Piece, Txt } from '../../core/kit'
import { color } from '../../skin/look'
import { zqx } from '../../zqx'

export const layout = (
  <Btn as="small" label="txtName" click="didClick">
    <Txt
      name="txtSelect"
      as="smallButton"
      dark
      role="stressed"
      outline={color.greyRim}
      y={5}
      left={20}
      right={20}
      align="center"
      overflow="shrink"
      hidden
    />
    <Piece name="ndDressed" is="tick" left={-8} top={-8} width={40} height={40} hidden />
    <Badge name="redPoint" />
  </Btn>
)

export interface TableButton {
  /** A row with a name. */
  cfg: object
  data?: { dressed: boolean }
  width?: number
  /** Key of the red point. */
  btnId?: number
}

/** A button for a row of a table, such as a part of an outfit. */
export class common_button1_unit extends ChoiceCell<TableButton> {
  protected draw({ cfg, data, width, btnId }: TableButton): void {
    this.caption(zqx.CodeBase.getConfigRealStr(cfg, 'name'))
    this.redKey(btnId)
    this.shown('ndDressed', data?.dressed)
    if (width) this.node.width = width
  }

  override setSelect(chosen: boolean): void {
    const button = this.getComponent(Button)!
    button.autoGrey = true
    button.interactable = !chosen
    this.shown('txtSelect', chosen)
    this.shown('txtName', !chosen)
  }
}
