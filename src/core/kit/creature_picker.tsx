import { type NodeProps, type NodeRecord, registerPrefab } from '#engine'
import { refuse } from '../../mgrs/code_base/say'
import { BaseComponent } from '../component/base_component'
import { ScrollView } from '../component/scroll_view'
import { CreatureCard } from './creature_card'
import { CreatureCell, type CreatureMarks } from './creature_cell'
import type { CreatureLike } from './creature_facts'
import { List } from './list'
import { PAGER, Pager } from './pager'
import { Picking, type PickRules } from './picking'
import { painted } from './pieces'
import type { Caption } from './texts'

/** A creature, or an entry that has one as its `cfg`. */
export type Candidate = CreatureLike | { cfg: CreatureLike }

export interface PickerRules<Entry> extends PickRules<Entry> {
  marks?: ((entry: Entry) => CreatureMarks) | undefined
  /** Hears every change by the player. */
  changed?: ((picked: Entry[]) => void) | undefined
}

/** What a cell is to show; asked again when the choice changes. */
export interface Offer {
  creature: CreatureLike
  marks(): CreatureMarks
}

class PickerCard extends CreatureCard {
  initData(_index: number, { creature, marks }: Offer): void {
    this.show(creature, marks())
  }
}

class PickerCell extends CreatureCell {
  initData(_index: number, { creature, marks }: Offer): void {
    // The list would cut the light off.
    this.show(creature, { ...marks(), lit: false })
  }
}

registerPrefab({ name: 'PickerCard', layout: CreatureCard.layout({}), type: PickerCard })
registerPrefab({ name: 'PickerCell', layout: CreatureCell.layout({}), type: PickerCell })

const NOBODY: Caption = ['没有可选的精灵', 'No creature to choose from', '선택할 정령이 없습니다']

interface PickerProps extends NodeProps {
  /** Small cells with heads in place of cards with figures. */
  heads?: boolean
  /** A layout of the screen's own for the cells, which get an `Offer`. */
  cell?: string
  columns?: number
  /** So many on a page, with arrows; without it the list scrolls. */
  page?: number
  empty?: Caption
}

const creatureOf = (entry: Candidate) => (typeof entry === 'object' && 'cfg' in entry ? entry.cfg : entry)

/** Creatures in a well, of which the player picks one or several. */
export class CreaturePicker extends BaseComponent {
  static layout({ heads, cell, columns = 0, page = 0, empty = NOBODY, ...props }: PickerProps): NodeRecord {
    return (
      <node width={632} height={480} {...props} use={painted('inset')} fields={{ perPage: page }}>
        <List
          name="offers"
          cell={cell ?? (heads ? 'PickerCell' : 'PickerCard')}
          columns={columns}
          grow
          empty={empty}
          gap={10}
          left={16}
          right={16}
          top={16}
          bottom={page ? PAGER : 16}
        />
        <Pager name="pager" hidden={!page} />
      </node>
    )
  }

  perPage = 0
  private page = 0
  private offers: Offer[] = []
  private readonly cells = this.part<ScrollView<Offer>>('offers', ScrollView)

  /** The answer knows at any time who is `picked`. Page and scroll position stay, unless `fromStart`. */
  show<Entry extends Candidate>(
    entries: readonly Entry[],
    rules: PickerRules<Entry> = {},
    fromStart = false,
  ): Picking<Entry> {
    const picking = new Picking(entries, rules)
    const tap = (at: number) => {
      const answer = picking.tap(at)
      if (typeof answer !== 'boolean') return refuse(answer)
      if (!answer) return
      this.showPage()
      rules.changed?.(picking.picked)
    }
    this.offers = entries.map((entry, at) => ({
      creature: creatureOf(entry),
      marks: () => ({
        ...rules.marks?.(entry),
        lit: picking.has(at),
        ticked: picking.has(at),
        tap: () => tap(at),
      }),
    }))
    if (fromStart) this.page = 0
    this.showPage(fromStart ? 0 : undefined)
    return picking
  }

  private showPage(line?: number): void {
    const { offers, perPage } = this
    if (!perPage) return this.cells.showItem(offers, line)
    const pages = Math.max(1, Math.ceil(offers.length / perPage))
    if (this.page >= pages) this.page = 0
    this.cells.showItem(offers.slice(this.page * perPage, (this.page + 1) * perPage), line)
    this.part('pager', Pager).show(this.page, pages, (by) => {
      this.page += by
      this.showPage(0)
    })
  }
}
