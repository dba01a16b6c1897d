import { Component } from '#engine'
import { Config } from '../../tables'

/** Its node is there only where the game has that function button. */
export class BtnShow extends Component {
  /** 0 leaves the node as it is. */
  btnId = 0

  override onLoad(): void {
    if (!this.btnId || !Number.isInteger(this.btnId)) return
    const row = Config('buttonsort')?.[this.btnId]
    this.node.active = !!row && !row.hide
  }
}
