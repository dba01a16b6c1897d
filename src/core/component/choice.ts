import { BaseComponent } from './base_component'
import type { ListCell } from './list_slot'
import { RedPoint } from './red_point'
import { ScrollView } from './scroll_view'

export interface ChoiceRules<Entry> {
  /** Hears of each new choice. */
  chosen(entry: Entry, index: number): void
  /** False leaves the choice where it is; say why. */
  may?(entry: Entry, index: number): boolean
  /** With it the choice follows its entry when the entries are shown anew; without it, it keeps its place. */
  key?(entry: Entry): string | number
  /** Choosing the chosen one again counts too. */
  repeats?: boolean
}

/** Seconds until a chosen cell that was cut by the edge is seen whole. */
const REVEAL = 0.2

/** By list, or by cell where the cells stand in the layout. */
const choices = new WeakMap<object, Choice<unknown>>()

/**
 * One chosen entry of a list, or of a row of cells. It lives in the owner; the cells are `ChoiceCell`s, which only
 * show it, so that they can serve other entries.
 */
export class Choice<Entry> {
  #entries: readonly Entry[] = []
  #index = -1

  constructor(
    private readonly cells: ScrollView<Entry> | readonly ChoiceCell<Entry>[],
    private readonly rules: ChoiceRules<NoInfer<Entry>>,
  ) {
    for (const holder of [cells].flat()) choices.set(holder, this as Choice<unknown>)
  }

  get entries(): readonly Entry[] {
    return this.#entries
  }
  /** -1 while nothing is chosen. */
  get index(): number {
    return this.#index
  }
  get entry(): Entry | undefined {
    return this.#entries[this.#index]
  }

  /** Fills the cells and tells nobody. A list scrolls to the entry `at`; cells of the layout without an entry hide. */
  show(entries: readonly Entry[], at?: number): void {
    const { cells, entry } = this
    const { key } = this.rules
    if (key && entry !== undefined) this.#index = entries.findIndex((each) => key(each) === key(entry))
    else if (this.#index >= entries.length) this.#index = -1
    this.#entries = entries
    if (cells instanceof ScrollView) return cells.showItem(entries, at)
    for (const [index, cell] of cells.entries()) {
      cell.node.active = index < entries.length
      if (cell.node.active) cell.initData(index, entries[index]!)
    }
  }

  /** What a tap does: asks `may`, moves the light and tells `chosen`. */
  choose(index: number): void {
    const entry = this.#entries[index]
    if (entry === undefined || (index === this.#index && !this.rules.repeats)) return
    if (this.rules.may?.(entry, index) === false) return
    this.mark(index)
    const { cells } = this
    if (cells instanceof ScrollView) cells.reveal(cells.getItem(index), REVEAL)
    this.rules.chosen(entry, index)
  }

  /** Moves the light and tells nobody; -1 puts it out. */
  mark(index: number): void {
    this.cellAt(this.#index)?.setSelect(false)
    this.#index = this.#entries[index] === undefined ? -1 : index
    this.cellAt(this.#index)?.setSelect(true)
  }

  /** The choice stays with its entry, or ends with it. */
  remove(index: number): void {
    if (this.#entries[index] === undefined) return
    const chosen = this.#index
    this.mark(-1)
    this.show(this.#entries.toSpliced(index, 1))
    if (chosen !== index) this.mark(chosen > index ? chosen - 1 : chosen)
  }

  private cellAt(index: number) {
    const { cells } = this
    return cells instanceof ScrollView ? cells.getItem(index)?.getComponent(ChoiceCell) : cells[index]
  }
}

/** The captions that a tab may have. */
const CAPTIONS = ['txtName', 'txtNormal', 'txtSelect']

/** A tab, or any cell of a `Choice`: it draws its entry and its light, and its button calls `didClick`. */
export abstract class ChoiceCell<Entry> extends BaseComponent implements ListCell<Entry> {
  _parentScrollview?: ScrollView<Entry>
  protected index = -1
  entry!: Entry

  /** Runs again for each entry that the cell serves. */
  protected abstract draw(entry: Entry): void

  initData(index: number, entry: Entry): void {
    this.index = index
    this.entry = entry
    this.draw(entry)
    this.onRefresh(index)
  }

  onRefresh(index: number): void {
    this.index = index
    this.setSelect(index === this.choice?.index)
  }

  /** Shows the part "ndSelect" in place of "ndNormal", as far as the layout has them. */
  setSelect(chosen: boolean): void {
    if (this.partIf('ndSelect')) this.shown('ndSelect', chosen)
    if (this.partIf('ndNormal')) this.shown('ndNormal', !chosen)
  }

  didClick(): void {
    this.choice?.choose(this.index)
  }

  protected get choice(): Choice<unknown> | undefined {
    return choices.get(this._parentScrollview ?? this)
  }

  /** The name of the tab, lit or not. */
  protected caption(name: string | number): void {
    for (const part of CAPTIONS) if (this.partIf(part)) this.write(part, name)
  }

  /** Binds the badge "redPoint" to a key; none leaves it dark. */
  protected redKey(key = 0): void {
    this.part('redPoint', RedPoint).setRPKey(key)
  }
}
