import { type Color, Component, type Node } from '#engine'

/** Gives a node one of several colours; white outside the list. */
export class ColorList extends Component {
  target: Node = this.node
  colorIndex = 0
  colorList: readonly Color[] = []

  override onLoad(): void {
    this.paint()
  }

  setTargetNode(node: Node): void {
    this.target = node
    this.paint()
  }
  /** Anything but a whole number is the first colour. */
  setColorIndex(index: number | string): void {
    this.colorIndex = /^\d+$/.test(String(index)) ? Number(index) : 0
    this.paint()
  }
  setColorList(colors: readonly Color[]): void {
    this.colorList = colors
    this.paint()
  }
  addColor(color: Color): void {
    this.setColorList([...this.colorList, color])
  }

  private paint(): void {
    this.target.color = this.colorList[this.colorIndex] ?? 0xffffff
  }
}
