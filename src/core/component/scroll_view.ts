import {
  ScrollView as BaseScrollView,
  type Node,
  prefabNamed,
  registerKind,
  type ScrollViewRecord,
  scrollViewKind,
} from '#engine'
import { ListPlaces } from './list_places'
import { ListSlot } from './list_slot'

const fields = {
  /** Cells in a line; 0 for as many as fit. */
  columns: 1,
  gap: 0,
  /** The list is as long as its entries, up to this length. */
  maxLength: 0,
  /** The first cells slide in. */
  enterAnim: true,
  /** Cells come as they are scrolled into view; without it all are there at once. */
  updateRefreshMode: true,
  /** Cells filled in a frame. */
  maxRefreshCount: 5,
}
const NAMES = Object.keys(fields) as (keyof typeof fields)[]

type ListFields = typeof fields
export interface ScrollView extends ListFields {}

/** Length of a cell whose layout doesn't say it, until it is there. */
const SOME_LENGTH = 100

/**
 * A list of any length. Only the entries in view have cells, which serve others when they are scrolled away;
 * a cell is a layout with a class of its name that has `initData(index, entry)`.
 */
// biome-ignore lint/suspicious/noUnsafeDeclarationMerging: the constructor sets these fields
export class ScrollView extends BaseScrollView {
  override cancelDistance = 40
  /** The layouts of the cells; with several, `getSubItemIndex` chooses. */
  itemList: readonly string[] = []
  getSubItemIndex: ((index: number, entry: unknown) => number) | undefined
  /** True when a cell that shows the old entry can stay as it is for the new one. */
  compareData: ((entry: unknown, old: unknown) => boolean) | undefined

  private _dataList: readonly unknown[] | undefined
  private _keyFinder: ((entry: unknown, key: unknown) => boolean) | undefined
  private _show: { list: readonly unknown[]; index: number | undefined } | undefined
  private _needUpdateShow = false
  private places = new ListPlaces([], 1, 0)
  /** The entries that have a place. */
  private placed: readonly unknown[] = []
  /** The slots in view by index, and those that wait for another entry. */
  private slots = new Map<number, ListSlot>()
  private _recycList: ListSlot[] = []
  private filling = false

  constructor() {
    super()
    Object.assign(this, fields)
  }

  override onLoad(): void {
    super.onLoad()
    this.node.on('scrolling', () => {
      this._needUpdateShow = true
    })
    this.node.on('size', () => this.rebuild())
  }

  override update(dt: number): void {
    super.update(dt)
    const show = this._show
    if (show) {
      this._show = undefined
      this._dataList = show.list
      this.filling = this.enterAnim && this.slots.size === 0
      this.rebuild()
      this.setIndex(show.index)
    }
    if (this._needUpdateShow) this.fill()
  }

  // What it shows

  /** From the next frame on; scrolls to the line of that number. */
  showItem(list: readonly unknown[] | null | undefined, index?: number): void {
    this._show = { list: list ?? [], index }
  }

  /** Brings the line of that number to the start of the view. */
  setIndex(index?: number): void {
    if (this._show) this._show.index = index
    else if (index !== undefined) this.setOffset(this.places.start(index))
  }

  setOffset(offset: number | undefined): void {
    if (offset !== undefined) this.scrollTo(this.vertical ? { y: offset } : { x: offset })
  }

  scrollToBottom(seconds = 0): void {
    this.scrollTo({ y: Number.POSITIVE_INFINITY }, seconds)
  }

  // Changes of single entries; the caller's own array stays as it is

  /** Tells whether an entry has a key; without a finder the key is the index. */
  setKeyFinder(finder?: (entry: unknown, key: unknown) => boolean): void {
    if (finder) this._keyFinder = finder
  }

  addItemData(entry: unknown, index = -1): void {
    if (!this._dataList || !entry) return
    const { length } = this._dataList
    this.change(this._dataList.toSpliced(index >= 0 && index < length ? index : length, 0, entry))
  }

  updateItemData(key: unknown, entry: unknown): void {
    const index = this.find(key)
    if (index < 0) return
    this._dataList = this._dataList!.with(index, entry)
    this.slots.get(index)?.refreshData(entry)
  }

  removeItem(key: unknown): void {
    const index = this.find(key)
    if (index >= 0) this.change(this._dataList!.toSpliced(index, 1))
  }

  resort(compare?: (a: unknown, b: unknown) => number): void {
    if (this._dataList) this.change(compare ? this._dataList.toSorted(compare) : this._dataList)
  }

  private find(key: unknown): number {
    const list = this._dataList ?? []
    const finder = this._keyFinder
    const index = finder ? list.findIndex((entry) => finder(entry, key)) : Number(key)
    return list[index] ? index : -1
  }

  private change(list: readonly unknown[]): void {
    this._dataList = list
    this.rebuild()
  }

  // The cells

  getItemLength(): number {
    return this._dataList?.length ?? 0
  }

  /** The cell of an entry, while it is in view. */
  getItem(index: number): Node | undefined {
    return this.slots.get(index)?.cellNode
  }

  /** The slots in view. */
  getAllChilden(): Node[] {
    return [...this.slots.values()].map((slot) => slot.node)
  }

  /** Every entry gets its place; cells in view get their entries anew. */
  private rebuild(): void {
    const list = this._dataList
    if (!list) return
    const lengths = list.map((entry, index) =>
      entry === this.placed[index]
        ? this.places.lengthOf(index)
        : this.sizeOf(this.itemOf(index, entry)).length,
    )
    this.places = new ListPlaces(lengths, this.perLine(), this.gap)
    this.placed = list
    this.keepSame(list)
    this.arrange()
  }

  /** Cells whose entry is still there go with it. */
  private keepSame(list: readonly unknown[]): void {
    const { compareData } = this
    const slots = [...this.slots.values()]
    for (const slot of slots) slot.isInit = false
    if (!compareData) return
    this.slots.clear()
    for (const slot of slots) {
      const index = list.findIndex((entry, at) => !this.slots.has(at) && compareData(entry, slot.entry))
      if (index < 0) this._recycList.push(slot)
      else {
        slot.keep(index)
        slot.isInit = true
        this.slots.set(index, slot)
      }
    }
  }

  /** Fills what is in view, a few cells in each frame. */
  private fill(): void {
    const list = this._dataList ?? []
    const [first, end] = this.inView()
    for (const [index, slot] of this.slots) {
      if (index >= first && index < end && list[index] && slot.item === this.itemOf(index, list[index]))
        continue
      this.slots.delete(index)
      this._recycList.push(slot)
    }
    this._needUpdateShow = false
    let left = this.updateRefreshMode ? this.maxRefreshCount : Number.POSITIVE_INFINITY
    for (let index = first; index < end; index++) {
      const entry = list[index]
      if (!entry || this.slots.get(index)?.isInit) continue
      if (left === 0) {
        this._needUpdateShow = true
        break
      }
      left -= 1
      this.give(index, entry)
    }
    for (const slot of this._recycList) slot.node.active = false
    if (!this._needUpdateShow) this.filling = false
  }

  private give(index: number, entry: unknown): void {
    const item = this.itemOf(index, entry)
    const pooled = this._recycList.findLastIndex((slot) => slot.item === item)
    const slot =
      this.slots.get(index) ?? (pooled < 0 ? new ListSlot(this, item) : this._recycList.splice(pooled, 1)[0]!)
    this.slots.set(index, slot)
    slot.newData(index, entry)
    this.place(slot)
    slot.node.active = true
    if (slot.node.parent) return
    this.content!.addChild(slot.node)
    if (this.filling) slot.enter()
  }

  /** The entries in view, with a margin of a cell on both sides. */
  private inView(): [first: number, end: number] {
    const { offset, vertical, node } = this
    if (!this.updateRefreshMode) return [0, this.getItemLength()]
    const from = vertical ? offset.y : offset.x
    const margin = this.sizeOf(this.itemList[0]!).length
    return this.places.between(from - margin, from + (vertical ? node.height : node.width) + margin)
  }

  // Where they stand

  slotResized(slot: ListSlot): void {
    const length = this.vertical ? slot.node.height : slot.node.width
    if (length && this.places.resize(slot.index, length)) this.arrange()
  }

  private arrange(): void {
    const { node, content, vertical, places, maxLength } = this
    if (!content) return
    const length = maxLength ? Math.min(places.length, maxLength) : undefined
    if (vertical) {
      if (length !== undefined) node.height = length
      content.setSize(node.width, places.length)
    } else {
      if (length !== undefined) node.width = length
      content.setSize(places.length, node.height)
    }
    for (const slot of this.slots.values()) this.place(slot)
    this._needUpdateShow = true
  }

  /** Lines stand in the middle of the list. */
  private place({ node, index, item }: ListSlot): void {
    const { content, vertical, places, gap } = this
    const { breadth } = this.sizeOf(item)
    const column = (index % places.perLine) - (places.perLine - 1) / 2
    const across = column * (breadth + gap)
    const along = places.startOf(index)
    const { width, height, anchorX, anchorY } = content!
    if (vertical) {
      node.setPosition((0.5 - anchorX) * width + across, (1 - anchorY) * height - along - node.height / 2)
    } else {
      node.setPosition(along + node.width / 2 - anchorX * width, (0.5 - anchorY) * height - across)
    }
  }

  private perLine(): number {
    if (this.columns) return this.columns
    const { node, gap, vertical } = this
    const { breadth } = this.sizeOf(this.itemList[0]!)
    return Math.max(1, Math.floor(((vertical ? node.width : node.height) + gap) / (breadth + gap)))
  }

  private itemOf(index: number, entry: unknown): string {
    return this.itemList[this.getSubItemIndex?.(index, entry) ?? 0]!
  }

  private sizeOf(item: string): { length: number; breadth: number } {
    const { w = SOME_LENGTH, h = SOME_LENGTH } = prefabNamed(item)?.layout.size ?? {}
    return this.vertical ? { length: h || SOME_LENGTH, breadth: w } : { length: w || SOME_LENGTH, breadth: h }
  }
}

export interface ListRecord extends ScrollViewRecord, Partial<ListFields> {
  /** The layouts of the cells. */
  prefabs: readonly string[]
}

declare module '#engine' {
  interface ComponentRecords {
    list: ListRecord
  }
}

registerKind('list', {
  type: ScrollView,
  fill(list, record, build) {
    scrollViewKind.fill(list, record, build)
    list.itemList = record.prefabs
    for (const name of NAMES) if (record[name] !== undefined) Reflect.set(list, name, record[name])
  },
  describe: (list) => ({
    ...scrollViewKind.describe(list),
    prefabs: list.itemList,
    ...Object.fromEntries(NAMES.map((name) => [name, list[name]])),
  }),
})
