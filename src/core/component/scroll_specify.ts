import { Component, call, instantiate, moveBy, Node, scaleTo } from '#engine'

/** What the strip asks of the class of its cells. */
interface StripCell extends Component {
  initData?(index: number, entry: unknown): void
  showMiddle?(middle: boolean): void
}

interface Slot {
  /** Where it stands in the strip, from the left. */
  number: number
  readonly node: Node
  readonly cell: StripCell
  /** Which entry it shows. */
  index: number
}

/** Rest between two steps, beyond their own time. */
const REST = 0.1

/** A strip without end of which a few cells are seen, the middle one larger. Arrows shift it by one. */
export class KzvscrollSpecify extends Component {
  /** The layout of the cells. */
  pfItem = ''
  content: Node = this.node
  middleScale = 1
  otherScale = 0.5
  /** Cells in view. */
  showNum = 3
  spacingX = 100
  /** Seconds of a step. */
  speedTime = 0.5
  leftBtn: Node | null = null
  rightBtn: Node | null = null
  private slots: Slot[] = []
  private data: readonly unknown[] = []
  /** The entry in the middle. */
  private _nowShowId = 0
  private resting = false

  override onLoad(): void {
    // One more waits at each end.
    this.slots = Array.from({ length: this.showNum + 2 }, (_, number) => this.slot(number))
    this.leftBtn?.on('touch-end', () => this.leftScrollIndex())
    this.rightBtn?.on('touch-end', () => this.rightScrollIndex())
  }

  showList(list: readonly unknown[] | undefined, start?: number): void {
    this.data = list ?? []
    this.setIndex(start || this._nowShowId)
  }

  setIndex(index: number): void {
    this._nowShowId = index
    for (const slot of this.slots) this.fill(slot, index + slot.number - this.middle)
  }

  leftScrollIndex(): void {
    this.scrollToIndex(-1)
  }
  rightScrollIndex(): void {
    this.scrollToIndex(1)
  }

  /** Shifts the strip by that many cells to the right, unless it is still moving. */
  scrollToIndex(step: number): void {
    if (this.resting || !this.data.length) return
    this.resting = true
    this.scheduleOnce(() => {
      this.resting = false
    }, this.speedTime + REST)
    this._nowShowId = this.within(this._nowShowId - step)
    for (const slot of this.slots) {
      const scale = this.scaleAt(slot.number + step)
      slot.cell.node.runAction(scaleTo(this.speedTime, scale))
      slot.node.runAction(
        moveBy(this.speedTime, step * this.spacingX, 0),
        call(() => this.arrive(slot, slot.number + step)),
      )
    }
  }

  private get middle(): number {
    return Math.floor((this.showNum + 2) / 2)
  }

  private scaleAt(number: number): number {
    return number === this.middle ? this.middleScale : this.otherScale
  }

  /** A number in the list's range: beyond an end it goes on at the other. */
  private within(index: number): number {
    const { length } = this.data
    return length ? ((index % length) + length) % length : 0
  }

  private slot(number: number): Slot {
    const node = new Node('slot')
    const root = instantiate(this.pfItem)
    node.addChild(root)
    this.content.addChild(node)
    const slot = { number, node, cell: root.getComponent(root.name) as StripCell, index: 0 }
    this.arrive(slot, number)
    return slot
  }

  /** What leaves the strip at one end comes in at the other, with the entry that follows there. */
  private arrive(slot: Slot, number: number): void {
    const count = this.showNum + 2
    const turn = number < 0 ? count : number >= count ? -count : 0
    slot.number = number + turn
    slot.node.setPosition((slot.number - this.middle) * this.spacingX, 0)
    slot.node.zIndex = slot.number === this.middle ? count : slot.number
    const scale = this.scaleAt(slot.number)
    slot.cell.node.setScale(scale, scale)
    slot.cell.showMiddle?.(slot.number === this.middle)
    if (turn) this.fill(slot, slot.index + turn)
  }

  private fill(slot: Slot, index: number): void {
    if (!this.data.length) return
    slot.index = this.within(index)
    slot.cell.initData?.(slot.index, this.data[slot.index])
  }
}
