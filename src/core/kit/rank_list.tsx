import type { NodeProps, NodeRecord } from '#engine'
import { BaseComponent } from '../component/base_component'
import { ScrollView } from '../component/scroll_view'
import { Banner } from './banner'
import type { Goods } from './goods'
import { List } from './list'
import { Piece } from './pieces'
import { PodiumStep } from './podium_step'
import { placesOf, type Ranked, type RankPlace, type RankRules } from './rank_place'
import { RankValue } from './rank_row'
import { type Caption, Txt } from './texts'
import { squeeze, type Words, worded } from './words'

/** The line that tells the player where they stand. */
export interface OwnPlace {
  /** "You" unless set. */
  name?: string | undefined
  /** A small line under the name. */
  note?: string | undefined
  /** That of the own entry unless set. */
  value?: string | number | undefined
  /** From 1; that of the own entry unless set, and 0 for none. */
  place?: number | undefined
  /** Has the place in "${str0}". */
  text?: Words | undefined
  unranked?: Words | undefined
}

/** Places that earn the same, as the tables have them. */
export interface RankBand {
  ranking: readonly number[]
  reward: Goods
}

interface RankListProps extends NodeProps {
  /** The first three stand on a podium, 560 high. */
  podium?: boolean
  /** Has the line of the own place at its foot. */
  own?: boolean
  empty?: Caption
  /** Layouts whose classes extend `RankRow` and `PodiumStep`. */
  row?: string
  step?: string
}

const PODIUM = 560
const STEPS = [0, -218, 218]
export const OWN_PLACE = 88
/** What the own value and the margins take of that line. */
const BESIDE_OWN = 260

const NOBODY: Caption = ['还没有人上榜', 'Nobody is ranked yet', '아직 순위가 없습니다']
const YOU: Caption = ['我', 'You', '나']
const UNRANKED: Caption = ['未上榜', 'Not ranked', '순위 없음']

/** A ranking: rows with medals or under a podium, what the places earn, and the own place. */
export class RankList extends BaseComponent {
  static layout({
    podium,
    own,
    empty = NOBODY,
    row = 'RankRow',
    step = 'PodiumStep',
    ...props
  }: RankListProps): NodeRecord {
    return (
      <node width={688} height={700} {...props}>
        {podium && (
          <Banner wash="night" top={0} height={PODIUM}>
            {STEPS.map((x, at) => (
              <prefab is={step} name={`step${at}`} centerX={x} bottom={10} />
            ))}
          </Banner>
        )}
        <List
          name="places"
          cell={row}
          empty={podium ? false : empty}
          emptyIcon="icon-rank"
          left={0}
          right={0}
          top={podium ? PODIUM + 10 : 0}
          bottom={own ? OWN_PLACE + (podium ? 26 : 8) : 0}
        />
        {own && (
          <Piece name="own" is="row-on" left={0} right={0} bottom={0} height={OWN_PLACE}>
            <row name="ownLine" anchor={[0, 0.5]} left={20} centerY={3} gap={14}>
              <Piece is="icon-rank" width={56} height={56} />
              <column align="start" gap={-6}>
                <Txt name="ownName" as="rowTitle" />
                <Txt name="ownNote" as="note" role="note" hidden />
              </column>
              <Txt name="ownPlace" as="number" role="stressed" />
            </row>
            <RankValue name="ownValue" right={18} centerY={3} />
          </Piece>
        )}
      </node>
    )
  }

  private readonly rows = this.part<ScrollView<RankPlace>>('places', ScrollView)
  private readonly steps = STEPS.flatMap((_, at) => this.partIf(`step${at}`, PodiumStep) ?? [])

  override initWidget(): void {
    if (!this.entries) this.showSteps([])
    const line = this.partIf('ownLine')
    line?.on('size', () => squeeze(line, this.node.width - BESIDE_OWN))
  }

  private entries: readonly unknown[] | undefined

  /**
   * The entries in the order of their places. What is drawn again stays where it was scrolled to: the same list, or
   * one with so many `places`.
   */
  show<Entry extends Ranked>(
    list: readonly (Entry | undefined)[] = [],
    rules: RankRules<Entry> & { own?: OwnPlace } = {},
  ): void {
    const places = placesOf(list, rules)
    this.showSteps(places)
    const isKnown = this.entries && (rules.places || list === this.entries)
    this.rows.showItem(places.slice(this.steps.length), isKnown ? undefined : 0)
    this.entries = list
    if (!this.partIf('own')) return
    const mine = places.find(({ own }) => own)
    const { place = mine?.place, value = mine?.value, text, unranked = UNRANKED } = rules.own ?? {}
    this.shown('own', true)
    this.write('ownName', rules.own?.name ?? worded(YOU))
    this.shown('ownNote', !!rules.own?.note)
    this.write('ownNote', rules.own?.note)
    this.write('ownPlace', !place ? worded(unranked) : text ? worded(text, place) : place)
    this.part('ownValue', RankValue).show(value, worded(rules.label))
  }

  /** What the places earn, in place of who has them; `named` writes a span of places. */
  showBands(bands: readonly RankBand[], named = spanOf, { exact = false } = {}): void {
    const rows = bands.map(({ ranking: [first = 0, last = first], reward }) => ({
      place: first === last ? first : undefined,
      faceless: true,
      name: named(first, last),
      rewards: reward,
      exact,
    }))
    this.rows.showItem(rows, 0)
  }

  private showSteps(places: readonly RankPlace[]): void {
    for (const [at, step] of this.steps.entries()) step.initData(at, places[at])
  }
}

/** A last place before the first leaves the span open. */
function spanOf(first: number, last: number): string {
  const span = first === last ? first : last < first ? `${first}+` : `${first}–${last}`
  return worded(['第${str0}名', 'Rank ${str0}', '${str0}위'], span)
}
