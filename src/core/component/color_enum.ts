import { Component, Label, RichText } from '#engine'
import { zqx } from '../../zqx'

/** Writes the text of its node in a colour of the table `color`. */
export class colorEnum extends Component {
  /** Row of the table; 0 leaves the colour alone. */
  configvalueColor = 0

  override onLoad(): void {
    this._paint()
  }

  get colorId(): number {
    return this.configvalueColor
  }
  set colorId(id: number) {
    this.configvalueColor = id
    this._paint()
  }

  private _paint(): void {
    const id = this.configvalueColor
    if (!id) return
    const label = this.getComponent(Label)
    if (label) zqx.CodeBase.getColorCfg(label, id)
    else if (this.getComponent(RichText)) this.node.color = zqx.CodeBase.getValueColor(id).color
  }
}
