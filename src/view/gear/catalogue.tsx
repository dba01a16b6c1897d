import type { NodeRecord } from '#engine'
import { Choice } from '../../core/component/choice'
import { ScrollView } from '../../core/component/scroll_view'
import { type Caption, ChipTab, ChipTabs, List, NAMED_CELL, Panel, Pop } from '../../core/kit'
import type { LayoutName } from '../../layouts/names'
import { refuse } from '../../mgrs/code_base/say'
import { view_base } from '../view_base'
import type { GearEntry } from './gear_cell'
import { GearHead } from './gear_head'
import type { Telling } from './gear_sheet'
import { GearLines } from './lines'

const WIDTH = 608
const GAP = 16
/** Five chips fit beside each other at this size. */
const CHIPS = 0.83
const TABS = [0, 1, 2, 3, 4]

export interface QualityTab {
  text: number
  quality: number
}

interface CatalogueProps {
  title: Caption
  /** The layout of a `ChipTab`. */
  tab: LayoutName
  /** The layout of a `GearCell` with a name. */
  cell: string
}

export const CatalogueLayout = ({ title, tab, cell }: CatalogueProps): NodeRecord => (
  <Pop title={title} width={688} gap={12}>
    <GearHead name="head" width={WIDTH} />
    <node width={WIDTH} height={112}>
      <GearLines name="lines" width={WIDTH} centerY={0} />
    </node>
    <ChipTabs name="qualities" cell={tab} count={TABS.length} width={WIDTH / CHIPS} scale={CHIPS} />
    <Panel is="inset" width={WIDTH} padding={{ top: 20, bottom: 4 }}>
      <List
        name="kinds"
        cell={cell}
        columns={4}
        gap={GAP}
        width={4 * (NAMED_CELL + GAP) - GAP}
        height={160}
        maxLength={380}
        enterAnim={false}
      />
    </Panel>
  </Pop>
)

/** Every kind of some gear, by quality. Each catalogue hears the events of its own cells. */
export abstract class Catalogue extends view_base {
  protected abstract readonly tabs: readonly QualityTab[]
  protected readonly qualities = new Choice(
    TABS.map((at) => this.part<ChipTab<QualityTab>>(`qualities${at}`, ChipTab)),
    { chosen: (tab) => this.turnTo(tab), repeats: true },
  )
  private readonly kinds = this.part<ScrollView<GearEntry>>('kinds', ScrollView)
  private ids: readonly number[] = []

  /** The items of a quality, in their order. */
  protected abstract idsOf(quality: number): number[]
  /** `note` stands under the name. */
  protected abstract tell(id: number): Telling & { note?: string }
  /** The text that says why a kind is still closed to the player. */
  protected closedBy?(id: number): number | undefined

  override initWidget(): void {
    this.qualities.show(this.tabs)
    this.qualities.choose(0)
  }

  private turnTo({ quality }: QualityTab): void {
    this.ids = this.idsOf(quality)
    this.choose(this.ids[0], 0)
  }

  /** Without a kind the details stay as they are. */
  private choose(chosen: number | undefined, line?: number): void {
    const entries = this.ids.map((id) => ({
      gear: { id },
      lit: id === chosen,
      closed: !!this.closedBy?.(id),
    }))
    this.kinds.showItem(entries, line)
    if (chosen === undefined) return
    const { note, lines = [], words, colorId } = this.tell(chosen)
    this.part('head', GearHead).show({ id: chosen }, note)
    this.part('lines', GearLines).show(lines, words, colorId)
  }

  protected tapped(id: number): void {
    this.choose(id)
    const why = this.closedBy?.(id)
    if (why) refuse(why)
  }
}
