/*
 * Shows a list of creatures page by page, with arrows, a page number and a text for an empty list.
 * The layout makes a fixed set of seats and passes their number on as `size`; `show` refills the
 * same cards for whichever page is wanted. `obey` binds touches to the seats and stores the rules
 * that `show` reads, so it comes first. The arrows and `reveal` go through `show`, which keeps
 * `page` in range.
 */
import type { NodeProps, NodeRecord } from '#engine'
import type { LayoutName } from '../../layouts/names'
import type { BaseType } from '../../protocol'
import { BaseComponent } from '../component/base_component'
import { PieceBtn } from './buttons'
import { type CardMarks, CREATURE_CARD, CreatureCard } from './creature_card'
import type { Drop, Grip } from './grip'
import { Piece, painted } from './pieces'
import { type Caption, Txt } from './texts'

type Creature = BaseType.CardInfo

interface BenchProps extends NodeProps {
  /** Says what to do with the creatures. */
  hint?: Caption
  /** Says why there are none. */
  empty?: Caption
  /**
   * Half the seats of a page: 4 columns make 8 seats.
   */
  columns?: number
  /** A layout whose class extends `CreatureCard`. */
  cell?: LayoutName
}

export interface BenchRules {
  /** With it the creatures can be carried off. */
  drag?: Grip
  /**
   * Comes when a touch begins on a filled seat; with `drag`, when the grip asks what there is to
   * carry.
   */
  touched?(creature: Creature): void
  dropped?(creature: Creature, drop: Drop): void
  /**
   * Asked anew for each filled seat at every showing.
   */
  marks?(creature: Creature): Omit<CardMarks, 'tap'>
  /** From beyond the end it falls back to the first page, and a lone page has its number too. */
  counted?: boolean
}

export const BENCH_HEIGHT = 450

/** Creatures that wait for a place, two rows a page. */
export class Bench extends BaseComponent {
  static layout({ hint, empty, columns = 4, cell, ...props }: BenchProps): NodeRecord {
    const seats = Array.from({ length: 2 * columns }, (_, seat) => seat)
    return (
      <node
        width={688}
        height={BENCH_HEIGHT}
        {...props}
        use={painted('card')}
        fields={{ size: seats.length }}
      >
        <Txt
          text={hint}
          as="note"
          role="note"
          left={24}
          right={240}
          top={10}
          height={46}
          valign="center"
          overflow="shrink"
        />
        <node right={14} top={4} width={216} height={58}>
          <PieceBtn
            name="btnPrevious"
            is="arrow-left"
            x={-78}
            scale={0.72}
            click="clickDelFunc"
            clickDelay={0}
          />
          <Txt name="txtPage" as="label" y={2} />
          <PieceBtn name="btnNext" is="arrow-right" x={78} scale={0.72} click="clickAddFunc" clickDelay={0} />
        </node>
        <grid name="seats" centerX={0} bottom={16} columns={columns} gap={[12, 0]}>
          {seats.map((seat) => (
            <node {...CREATURE_CARD}>
              <Piece is="cell-0" left={2} right={2} top={2} bottom={8} opacity={110} />
              {cell ? <prefab is={cell} name={`seat${seat}`} /> : <CreatureCard name={`seat${seat}`} />}
            </node>
          ))}
        </grid>
        <column name="ndEmpty" centerX={0} centerY={-24} padding={24} use={painted('row')} hidden>
          <Piece is="icon-creature" />
          <Txt text={empty} width={460} align="center" overflow="resizeHeight" />
        </column>
      </node>
    )
  }

  readonly arrows = [this.part('btnPrevious'), this.part('btnNext')]
  size = 0
  /** From 0. */
  page = 0
  private creatures: readonly Creature[] = []
  private rules: BenchRules = {}

  get cards(): CreatureCard[] {
    return Array.from({ length: this.size }, (_, seat) => this.part(`seat${seat}`, CreatureCard))
  }

  private get pages(): number {
    // Rounded up: 9 creatures on 8 seats make 2 pages. An empty list makes 0.
    return Math.ceil(this.creatures.length / this.size)
  }

  /** Once, before the first showing. */
  obey(rules: BenchRules): void {
    this.rules = rules
    for (const [seat, card] of this.cards.entries()) {
      const touch = () => {
        // Looked up at the touch, not when bound, because the seat's creature changes with the
        // page: seat 3 of page 1 with 8 seats is creature 11.
        const creature = this.creatures[this.page * this.size + seat]
        if (creature) rules.touched?.(creature)
        return creature
      }
      // With a grip, its callback below calls `touch`; a listener as well would report the touch
      // twice.
      if (!rules.drag) card.node.on('touch-start', touch)
      rules.drag?.grip(card.node, () => {
        const creature = touch()
        return (
          creature && {
            creature,
            index: seat,
            lifted: (away) => card.showFigure(!away),
            // Reports the creature that was picked up, even if the list or page has changed since.
            dropped: (drop) => rules.dropped?.(creature, drop),
          }
        )
      })
    }
  }

  /** The page stays unless one is given; from beyond the end it falls back to the last. */
  show(creatures: readonly Creature[], page = this.page): void {
    this.creatures = creatures
    const { counted } = this.rules
    // With 9 creatures on 8 seats, asking for page 2 gives page 1, or page 0 if `counted`. An
    // empty list would give -1 without the outer `max`.
    this.page = Math.max(0, page < this.pages ? page : counted ? 0 : this.pages - 1)
    for (const [seat, card] of this.cards.entries()) {
      const creature = creatures[this.page * this.size + seat]
      // Only the card goes; the panel behind it is its sibling and still marks the free seat.
      card.node.active = !!creature
      if (creature) card.show(creature, this.rules.marks?.(creature))
    }
    // An empty list has 0 pages but reads "1 / 1" when `counted`.
    this.write('txtPage', this.pages > 1 || counted ? `${this.page + 1} / ${this.pages || 1}` : '')
    this.shown('btnPrevious', this.page > 0)
    this.shown('btnNext', this.page < this.pages - 1)
    this.shown('ndEmpty', creatures.length === 0)
  }

  /** The one on this page that something was dropped on. */
  creatureAt({ near }: Drop, reach: number): Creature | undefined {
    const seat = near(
      this.cards.map(({ node }) => node),
      reach,
    )
    // The cards are passed in seat order, so the index found is the seat. A free seat past the end
    // of the list gives undefined too.
    return seat < 0 ? undefined : this.creatures[this.page * this.size + seat]
  }

  /** Turns to the page of a creature, if it is here. */
  reveal(uid: number): void {
    const at = this.creatures.findIndex((creature) => creature.uid === uid)
    // Creature 11 with 8 seats is on page 1; an unknown `uid` leaves the page as it is.
    if (at >= 0) this.show(this.creatures, Math.floor(at / this.size))
  }

  clickJtFunc(step: -1 | 1): void {
    this.show(this.creatures, this.page + step)
  }

  clickDelFunc(): void {
    this.clickJtFunc(-1)
  }

  clickAddFunc(): void {
    this.clickJtFunc(1)
  }
}
