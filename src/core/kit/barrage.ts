import { Component, instantiate, type Node } from '#engine'
import { getMathRandomNum } from '../../mgrs/code_base/random'

/** The class of a flying item, which is named like its layout. */
interface BarrageItem<Entry> extends Component {
  setBarrageInfo?(entry: Entry): void
}

/** Pixels between the rows of two items in a row. */
const APART = 50
/** A low lane may have no such row. */
const DRAWS = 20

/** A lane across which messages fly, one after the other and each in a row by chance. */
export class Barrage<Entry = unknown> extends Component {
  /** The lane. */
  content: Node = this.node
  /** The layout of an item. */
  pfbBarrage = ''
  /** Seconds between two launches. */
  barrgeCD = 0.5
  /** Pixels a second. */
  moveSpeed = 200
  leftToRight = false

  private readonly _showList: Entry[] = []
  private readonly _addList = new Set<Node>()
  private readonly _barrgeNdList: Node[] = []
  private coolDown = 0
  private row = Number.NEGATIVE_INFINITY

  showBarrageList(entries: readonly Entry[]): void {
    this._showList.push(...entries)
  }

  override update(dt: number): void {
    if (this.coolDown > 0) this.coolDown -= dt
    else if (this._showList.length) this.launch(this._showList.shift()!)
    for (const item of this._addList) this.fly(item, this.moveSpeed * dt)
  }

  /** An item begins just outside the lane. */
  private launch(entry: Entry): void {
    this.coolDown = this.barrgeCD
    const item = this._barrgeNdList.shift() ?? instantiate(this.pfbBarrage)
    const cell: BarrageItem<Entry> | null = item.getComponent(item.name)
    const { x, y, width, height } = this.content.box
    cell?.setBarrageInfo?.(entry)
    item.active = true
    this.content.addChild(item)
    item.setAnchor(this.leftToRight ? 1 : 0, 1)
    item.setPosition(this.leftToRight ? x : x + width, y + height - this.drawRow(height - item.height))
    this._addList.add(item)
  }

  private drawRow(room: number): number {
    const last = this.row
    for (let draws = 0; draws < DRAWS; draws++) {
      this.row = getMathRandomNum(Math.max(0, room))
      if (Math.abs(this.row - last) >= APART) break
    }
    return this.row
  }

  private fly(item: Node, step: number): void {
    const { x, width } = this.content.box
    item.x += this.leftToRight ? step : -step
    if (this.leftToRight ? item.x - item.width < x + width : item.x + item.width > x) return
    item.active = false
    this._addList.delete(item)
    this._barrgeNdList.push(item)
  }
}
