import { ScrollView as BaseScrollView, type Finger, type Node, prefabNamed } from '#engine'
import { readInto, readsNow } from '../../lib/reads'
import { Button } from './button'
import { ListCells } from './list_cells'
import { ListPlaces } from './list_places'
import type { ListSlot } from './list_slot'
import { RenderBatchLayerParent } from './render_batch'

declare module '#engine' {
  interface NodeEvents {
    /** A list was given entries, or lost or gained one. */
    entries: [count: number]
  }
}

/** Length of a cell whose layout doesn't say it, until it is there. */
const SOME_LENGTH = 100

/** In window units: a finger that wavers so far still taps what costs something. */
const WAVER = 20

/** All that is in view has its cell after so many frames. */
const FRAMES = 6

/**
 * A list of any length. Only the entries in view have cells, which serve others when they are scrolled away;
 * a cell is a layout with a class of its name that has `initData(index, entry)`.
 */
export class ScrollView<Entry = never> extends BaseScrollView {
  override cancelDistance = 40

  /** The layouts of the cells; with several, `getSubItemIndex` chooses. */
  itemList: readonly string[] = []
  /** Cells in a line; 0 for as many as fit. */
  columns = 1
  gap = 0
  /** The list is as long as its entries, up to this length. */
  maxLength = 0
  /** Cells are shown so much larger than their layout. */
  cellScale = 1
  /** The cells of a line are scaled to fill it. */
  grow = false
  /** The first cells slide in. */
  enterAnim = true
  /** Cells come as they are scrolled into view; without it all are there at once. */
  updateRefreshMode = true
  /** New cells that every frame has time for. */
  maxRefreshCount = 5
  /** Seconds between two such frames. */
  updateTime = 0
  /** Cells that wait for another entry are hidden, in place of showing the old one. */
  hideChild = false
  /** Animations and texts are drawn after the pictures. */
  renderBatch = false

  getSubItemIndex: ((index: number, entry: Entry) => number) | undefined
  /** True when a cell that shows the old entry can stay as it is for the new one. */
  compareData: ((entry: Entry, old: Entry) => boolean) | undefined
  /** By these entries keep their places when they are shown anew where the list stands, whatever has been bought. */
  keyOf: ((entry: Entry) => unknown) | undefined

  private _dataList: readonly Entry[] = []
  private _keyFinder: ((entry: Entry, key: unknown) => boolean) | undefined
  private _show: { list: readonly Entry[]; index: number | undefined } | undefined
  private _needUpdateShow = false
  private _updateTime = 0

  private readonly cells = new ListCells<Entry>(this)
  private places = new ListPlaces([], 1, 0)
  /** Lengths of the cells that were there, by entry. */
  private lengths = new Map<unknown, number>()
  /** The entry to stand at the start, while the cells around it are still coming. */
  private aim: number | undefined
  /** The cells that come now are the first. */
  entering = false
  /** Who has shown the entries has read what their cells read. */
  private reads = new Set<string>()

  override onLoad(): void {
    super.onLoad()
    if (this.renderBatch) this.content?.addComponent(RenderBatchLayerParent)
    this.node.on('scrolling', () => {
      this._needUpdateShow = true
    })
    this.node.on('scroll-began', () => {
      this.aim = undefined
    })
    this.node.on('size', () => {
      if (this.perLine() === this.places.perLine && this.fittingScale() === this.cellScale) this.arrange()
      else this.rebuild()
    })
  }

  override update(dt: number): void {
    super.update(dt)
    const show = this._show
    if (show) {
      this._show = undefined
      this._dataList = show.list
      this.entering = this.enterAnim && !this.cells.slots.length
      this.rebuild()
      this.setIndex(show.index)
      this.node.emit('entries', show.list.length)
    }
    this._updateTime -= dt
    if (!this._needUpdateShow || this._updateTime > 0) return
    this._updateTime = this.updateTime
    this.fill()
  }

  /** A finger that is far from the list drags it no further. */
  override follow(finger: Finger): void {
    const { box } = this.node
    const { x, y } = this.node.fromWorld(finger.point)
    const beyond = (at: number, low: number, size: number) => Math.max(low - at, at - low - size)
    const across = beyond(x, box.x, box.width)
    const up = beyond(y, box.y, box.height)
    const { length } = this.sizeOf(this.itemList[0]!)
    if (this.vertical ? across <= 0 && up <= length : up <= 0 && across <= length) super.follow(finger)
  }

  /** Who begins to scroll on a price buys nothing. */
  protected override reachOf({ control }: Finger): number {
    const costs = control instanceof Button && control.costsNow
    return costs ? Math.min(WAVER, this.cancelDistance) : this.cancelDistance
  }

  /** A swipe across the list presses nothing either. */
  protected override wayOf(finger: Finger): number {
    const { travel } = finger
    const scrolls = this.horizontal || this.vertical
    return scrolls && travel >= this.cancelDistance ? travel : super.wayOf(finger)
  }

  // What it shows

  /** From the next frame on; scrolls to the entry of that number. */
  showItem(list: readonly Entry[] | null | undefined, index?: number): void {
    const entries = list ?? []
    this.reads = readsNow()
    this._show = { list: index === undefined ? this.inPlace(entries) : entries, index }
  }

  private inPlace(list: readonly Entry[]): readonly Entry[] {
    const { keyOf } = this
    if (!keyOf) return list
    const before = (this._show?.list ?? this._dataList).map(keyOf)
    const placeOf = (entry: Entry) => {
      const at = before.indexOf(keyOf(entry))
      return at < 0 ? before.length : at
    }
    return list.toSorted((a, b) => placeOf(a) - placeOf(b))
  }

  /** Brings the line of that entry to the start of the view. */
  setIndex(index?: number): void {
    if (this._show) this._show.index = index
    else if (index !== undefined && this._dataList[index]) {
      this.aim = index
      this.arrange()
    }
  }

  setOffset(x: number, y: number): void {
    const offset = this.vertical ? y : x
    const to = this._isRevert ? this.places.length - offset : offset
    this.scrollTo(this.vertical ? { y: to } : { x: to })
  }

  /** A content that hangs by its far end counts offsets from there. */
  private get _isRevert(): boolean {
    return this.vertical ? this.content?.anchorY === 0 : this.content?.anchorX === 1
  }

  // Changes of single entries; the caller's own array stays as it is

  /** Tells whether an entry has a key; without a finder the key is the index. */
  setKeyFinder(finder?: (entry: Entry, key: unknown) => boolean): void {
    if (finder) this._keyFinder = finder
  }

  addItemData(entry: Entry, index = -1): void {
    const { length } = this._dataList
    const at = index >= 0 && index < length ? index : length
    if (entry) this.change(this._dataList.toSpliced(at, 0, entry))
  }

  updateItemData(key: unknown, entry: Entry): void {
    this.exchange(key, entry)?.refreshData(entry)
  }

  /** The same, for all to see: the old cell leaves, and the new one comes in. */
  replaceItemData(key: unknown, entry: Entry): void {
    this.exchange(key, entry)?.replaceData(entry)
  }

  removeItem(key: unknown): void {
    this.removeAt(this.find(key))
  }
  removeAt(index: number): void {
    if (this._dataList[index]) this.change(this._dataList.toSpliced(index, 1))
  }

  resort(compare?: (a: Entry, b: Entry) => number): void {
    if (compare) this._dataList = this._dataList.toSorted(compare)
    this.rebuild()
  }

  private find(key: unknown): number {
    const finder = this._keyFinder
    return finder ? this._dataList.findIndex((entry) => finder(entry, key)) : Number(key)
  }

  /** The slot that shows the entry, if there is one now. */
  private exchange(key: unknown, entry: Entry): ListSlot<Entry> | undefined {
    const index = this.find(key)
    if (!this._dataList[index]) return undefined
    this._dataList = this._dataList.with(index, entry)
    return this.cells.at(index)
  }

  private change(list: readonly Entry[]): void {
    this.steadily(() => {
      this._dataList = list
      this.rebuild()
    })
    this.node.emit('entries', list.length)
  }

  // The cells

  get entries(): readonly Entry[] {
    return this._dataList
  }

  getItemLength(): number {
    return this._dataList.length
  }

  /** The cell of an entry, while it is in view. */
  getItem(index: number): Node | undefined {
    return this.cells.at(index)?.cellNode
  }

  /** The slots in view. */
  getAllChilden(): Node[] {
    return this.cells.slots.map((slot) => slot.node)
  }

  itemOf(index: number, entry: Entry): string {
    return this.itemList[this.getSubItemIndex?.(index, entry) ?? 0]!
  }

  /** Fills what is in view, with a margin of a cell on both sides. */
  private fill(): void {
    const { offset, vertical, node, _dataList: entries } = this
    const from = vertical ? offset.y : offset.x
    const margin = this.sizeOf(this.itemList[0]!).length
    const [first, end] = this.updateRefreshMode
      ? this.places.between(from - margin, from + (vertical ? node.height : node.width) + margin)
      : [0, entries.length]
    const most = this.updateRefreshMode
      ? Math.max(this.maxRefreshCount, Math.ceil((end - first) / FRAMES))
      : Number.POSITIVE_INFINITY
    this._needUpdateShow = false
    const isFull = readInto(this.reads, () => this.cells.fill(entries, first, end, most))
    if (!isFull) this._needUpdateShow = true
    if (this._needUpdateShow) return
    this.entering = false
    this.aim = undefined
  }

  // Where they stand

  /** Every entry gets its place; cells in view get their entries anew. */
  private rebuild(): void {
    this.cellScale = this.fittingScale()
    const known = this.lengths
    this.lengths = new Map()
    const lengths = this._dataList.map((entry, index) => {
      const length = known.get(entry)
      if (length !== undefined) this.lengths.set(entry, length)
      return (length ?? this.sizeOf(this.itemOf(index, entry)).length) * this.cellScale
    })
    this.places = new ListPlaces(lengths, this.perLine(), this.gap)
    this.cells.renew(this._dataList)
    this.arrange()
  }

  slotResized({ node, index, entry }: ListSlot<Entry>): void {
    const length = this.vertical ? node.height : node.width
    if (!length || length * this.cellScale === this.places.lengthOf(index)) return
    this.lengths.set(entry, length)
    this.steadily(() => {
      this.places.resize(index, length * this.cellScale)
      this.arrange()
    })
  }

  /** What is seen at the start of the view stays there when places change, unless that is the list's own start. */
  private steadily(change: () => void): void {
    const { offset, vertical, content } = this
    const from = vertical ? offset.y : offset.x
    const index = this.places.at(from + 1)
    const entry = this._dataList[index]!
    const way = this.places.startOf(index) - from
    change()
    if (!content || this.aim !== undefined || from < 1) return
    const now = this._dataList[index] === entry ? index : this._dataList.indexOf(entry)
    if (now < 0) return
    const to = this.places.startOf(now) - way
    if (vertical) content.y += to - this.offset.y
    else content.x -= to - this.offset.x
  }

  private arrange(): void {
    const { node, content, vertical, places, maxLength, aim } = this
    // Without cells of its own the content stays as it was described.
    if (!content || !this.itemList.length) return
    if (maxLength) node[vertical ? 'height' : 'width'] = Math.min(places.length, maxLength)
    if (vertical) content.setSize(node.width, places.length)
    else content.setSize(places.length, node.height)
    for (const slot of this.cells.slots) this.place(slot)
    if (aim !== undefined) {
      const start = places.startOf(this._isRevert ? aim + places.perLine : aim)
      this.setOffset(start, start)
    }
    this._needUpdateShow = true
  }

  /** Lines stand in the middle of the list. */
  place(slot: ListSlot<Entry>): void {
    const { node, index, item } = slot
    const { content, vertical, places, gap, cellScale } = this
    node.setScale(cellScale, cellScale)
    if (vertical && places.perLine === 1) slot.offerWidth(this.node.width / cellScale)
    const column = (index % places.perLine) - (places.perLine - 1) / 2
    const across = column * (this.sizeOf(item).breadth * cellScale + gap)
    const along = places.startOf(index) + ((vertical ? node.height : node.width) * cellScale) / 2
    const { width, height, anchorX, anchorY } = content!
    if (vertical) {
      node.setPosition((0.5 - anchorX) * width + across, (1 - anchorY) * height - along)
    } else {
      node.setPosition(along - anchorX * width, (0.5 - anchorY) * height - across)
    }
  }

  private perLine(): number {
    if (this.columns) return this.columns
    const breadth = this.sizeOf(this.itemList[0]!).breadth * (this.grow ? 1 : this.cellScale)
    return Math.max(1, Math.floor((this.breadth + this.gap) / (breadth + this.gap)))
  }

  private fittingScale(): number {
    if (!this.grow) return this.cellScale
    const perLine = this.perLine()
    const room = this.breadth - (perLine - 1) * this.gap
    return room > 0 ? room / (perLine * this.sizeOf(this.itemList[0]!).breadth) : 1
  }

  private get breadth(): number {
    return this.vertical ? this.node.width : this.node.height
  }

  private sizeOf(item: string): { length: number; breadth: number } {
    const { w = SOME_LENGTH, h = SOME_LENGTH } = prefabNamed(item)?.layout.size ?? {}
    return this.vertical ? { length: h || SOME_LENGTH, breadth: w } : { length: w || SOME_LENGTH, breadth: h }
  }
}
