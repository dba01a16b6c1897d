import { BaseComponent } from '../../core/component/base_component'
import { Button } from '../../core/component/button'
import { RedPoint } from '../../core/component/red_point'
import { Badge, Btn, Piece, Txt } from '../../core/kit'
import { color } from '../../skin/look'
import { zqx } from '../../zqx'

export const layout = (
  <Btn as="small" label="txtName" click="didClickBtn">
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
  selectNow?: boolean
  data?: { dressed: boolean }
  width?: number
  /** Key of the red point. */
  btnId?: number
  /** The owner decides what is chosen. */
  click: (cell: common_button1_unit, data: TableButton) => void
}

/** A button for a row of a table, such as a part of an outfit. */
export class common_button1_unit extends BaseComponent {
  private data: TableButton | undefined

  initData(_index: number, data: TableButton): void {
    this.setData(data)
  }

  setData(data: TableButton): void {
    this.data = data
    const { cfg, selectNow, width, btnId } = data
    const name = zqx.CodeBase.getConfigRealStr(cfg, 'name')
    for (const label of ['txtName', 'txtSelect']) this.write(label, name)
    if (selectNow) this.didClickBtn()
    if (data.data) this.shown('ndDressed', data.data.dressed)
    if (width) this.node.width = width
    if (!btnId) return
    this.part('redPoint', RedPoint).removeRPListener()
    this.part('redPoint', RedPoint).setRPKey(btnId)
  }

  didClickBtn(): void {
    if (this.data) this.data.click(this, this.data)
  }

  setSelect(selected: boolean): void {
    const button = this.getComponent(Button)!
    button.autoGrey = true
    button.interactable = !selected
    this.shown('txtSelect', selected)
    this.shown('txtName', !selected)
  }
}
