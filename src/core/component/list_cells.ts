import { ListSlot } from './list_slot'
import type { ScrollView } from './scroll_view'

/** The cells of a list: those in view, and those that wait for another entry. */
export class ListCells<Entry> {
  private readonly shown = new Map<number, ListSlot<Entry>>()
  private readonly _recycList: ListSlot<Entry>[] = []

  constructor(private readonly list: ScrollView<Entry>) {}

  /** Those in view. */
  get slots(): ListSlot<Entry>[] {
    return [...this.shown.values()]
  }

  at(index: number): ListSlot<Entry> | undefined {
    return this.shown.get(index)
  }

  /** The entries have changed: cells that can stay as they are go with theirs, the others get new ones. */
  renew(entries: readonly Entry[]): void {
    const { compareData } = this.list
    const { slots } = this
    for (const slot of slots) slot.isInit = false
    if (!compareData) return
    this.shown.clear()
    for (const slot of slots) {
      const index = entries.findIndex((entry, at) => !this.shown.has(at) && compareData(entry, slot.entry))
      if (index < 0) this._recycList.push(slot)
      else {
        slot.keep(index)
        slot.isInit = true
        this.shown.set(index, slot)
      }
    }
  }

  /** Gives cells to the entries of a range, at most so many new ones; false when some still have to wait. */
  fill(entries: readonly Entry[], first: number, end: number, most: number): boolean {
    for (const [index, slot] of this.shown) {
      const entry = entries[index]
      if (index >= first && index < end && entry && slot.item === this.list.itemOf(index, entry)) continue
      this.shown.delete(index)
      this._recycList.push(slot)
    }
    let left = most
    for (let index = first; index < end && left > 0; index++) {
      const entry = entries[index]
      if (!entry || this.shown.get(index)?.isInit) continue
      if (this.give(index, entry)) left -= 1
    }
    for (const slot of this._recycList) slot.node.active = false
    if (this.list.hideChild) for (const slot of this.shown.values()) slot.node.active = slot.isInit
    return left > 0
  }

  /** True for a new cell. */
  private give(index: number, entry: Entry): boolean {
    const item = this.list.itemOf(index, entry)
    const slot = this.shown.get(index) ?? this.free(item) ?? new ListSlot(this.list, item)
    this.shown.set(index, slot)
    slot.newData(index, entry)
    this.list.place(slot)
    slot.node.active = true
    if (slot.node.parent) return false
    this.list.content!.addChild(slot.node)
    if (this.list.entering) slot.enter()
    return true
  }

  private free(item: string): ListSlot<Entry> | undefined {
    const at = this._recycList.findLastIndex((slot) => slot.item === item)
    return at < 0 ? undefined : this._recycList.splice(at, 1)[0]
  }
}
