import { Component, Label, RichText } from '#engine'
import { zqx } from '../../zqx'

/** The rows of table `color` that a layout may name. */
export const ColorId = {
  none: 0,
  lvyansezi: 1,
  lanyansezi: 2,
  ziyansezi: 3,
  hongyansezi: 4,
  chengyansezi: 5,
  huiyansezi: 7,
  tongyongzi1: 8,
  tongyongzi2: 9,
  tongyonganniuzi: 10,
  shijianzi: 17,
  wanjiamingzi: 18,
  dibugongnengzi: 19,
  xiaobiaotizi: 20,
  xuanzhongzi: 21,
  weixuanzhong: 22,
  daxuanzezi: 23,
  tongyonganniu1: 24,
  tongyonganniu2: 25,
  tongyonganniu3: 26,
  tongyongzi3: 27,
  tankeweizhuangbeizi: 28,
  tankegongnengzi: 29,
} as const

/** Writes the text of its node in a colour of the table `color`. */
export class colorEnum extends Component {
  /** Row of the table; 0 leaves the colour alone. */
  configvalueColor: number = ColorId.none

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
