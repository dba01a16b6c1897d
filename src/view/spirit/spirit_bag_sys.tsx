import { fadeTo, forever, sequence } from '#engine'
import { Choice } from '../../core/component/choice'
import {
  BENCH_HEIGHT,
  Bench,
  ChipTabs,
  type Drop,
  Gauge,
  Piece,
  PieceBtn,
  StatGrid,
  Txt,
} from '../../core/kit'
import { qualityOf } from '../../mgrs/code_base/assist'
import { text } from '../../mgrs/code_base/say'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'
import { IdleButtons } from './idle_buttons'
import { spirit_bag_sort_unit } from './spirit_bag_sort_unit'
import { spirit_bag_unit } from './spirit_bag_unit'
import { FROM_BAG, SpiritGrip } from './spirit_grip'
import { bagCount, type Creature, expBetween, getSpiritAllInfo, ownedCreatures } from './spirit_model'
import { SpiritStage } from './spirit_stage'
import { slotsOf } from './spirit_team'

const CHOICES = BENCH_HEIGHT - 6
const OWNED = 1001076
const FOLLOWING = 4
const REACH = 80

const FILTERS = [
  { text: 1001445, passes: ({ enter }: Creature) => !enter },
  { text: 1001446, passes: ({ enter, etype }: Creature) => !!enter && etype === FOLLOWING },
]
const SORTS = [
  { text: ['按品质', 'By quality', '등급순'], rank: qualityOf },
  {
    text: ['按等级', 'By level', '레벨순'],
    rank: (creature: Creature) => getSpiritAllInfo(creature).level.value,
  },
] as const

export const layout = (
  <node cover>
    <SpiritStage name="stage" land="glade" left={0} right={0} top={0} bottom={CHOICES + 212} />
    <IdleButtons of={['equipment', 'details', 'carry', 'stone']} left={32} bottom={CHOICES + 230} />
    <IdleButtons of={['add', 'release', 'fragments', 'nourish']} right={32} bottom={CHOICES + 230} />
    <Piece is="card" left={0} right={0} bottom={CHOICES + 84} height={124}>
      <StatGrid name="values" left={16} right={16} top={12} />
      <Gauge name="exp" left={20} right={20} bottom={18} />
    </Piece>
    <ChipTabs
      name="filters"
      cell="spirit_bag_unit"
      count={FILTERS.length}
      width={400}
      left={0}
      bottom={CHOICES}
    />
    <ChipTabs
      name="sorts"
      cell="spirit_bag_sort_unit"
      count={SORTS.length}
      width={400}
      left={0}
      bottom={CHOICES}
      hidden
    />
    <Txt name="txtCount" as="mapName" dark right={96} bottom={CHOICES + 28} />
    <PieceBtn name="btnSort" is="icon-settings" right={0} bottom={CHOICES} scale={0.8} click="toggleSorts" />
    <Bench
      name="bench"
      cell="spirit_bag_item_unit"
      left={0}
      right={0}
      bottom={0}
      hint={['拖到队伍中上阵', 'Drag one onto the team', '팀으로 끌어다 놓으세요']}
      empty={['这里没有精灵', 'No creature here', '정령이 없습니다']}
    />
    <SpiritGrip name="drag" from={FROM_BAG} />
  </node>
)

/** The creatures outside the teams, from where they are dragged into one. */
export class spirit_bag_sys extends view_base {
  private readonly bench = this.part('bench', Bench)
  private readonly filters = new Choice(
    FILTERS.map((_, at) => this.part(`filters${at}`, spirit_bag_unit)),
    { chosen: () => this.rebuild(this.onShow) },
  )
  private readonly sorts = new Choice(
    SORTS.map((_, at) => this.part(`sorts${at}`, spirit_bag_sort_unit)),
    { chosen: () => this.rebuild(this.onShow) },
  )
  /** In the order on show, which the player can change. */
  private creatures: Creature[] = []
  private onShow: Creature | undefined

  override initData(creature?: Creature): void {
    this.onShow = creature
  }

  override initWidget(): void {
    zqx.NewStore.triggerDesignListener('InSpiritBag', true)
    for (const arrow of this.bench.arrows)
      arrow.runAction(forever(sequence(fadeTo(0.3, 153), fadeTo(0.3, 255))))
    this.filters.show(FILTERS)
    this.filters.mark(0)
    this.sorts.show(SORTS)
    this.sorts.mark(0)
    this.addStateLister(({ data, drop }) => this.swap(data, drop), 'SpiritToBattle')
    this.addStateLister(() => this.rebuild(slotsOf(0)[0]?.data), 'MsgUpdateCardBagRsp')
    this.bench.obey({
      drag: this.part('drag', SpiritGrip),
      touched: (creature) => this.showCreature(creature),
      marks: ({ uid }) => ({ lit: uid === this.onShow?.uid }),
    })
    this.rebuild(this.onShow)
  }

  override onDestroy(): void {
    super.onDestroy()
    zqx.NewStore.triggerDesignListener('InSpiritBag', false)
  }

  toggleSorts(): void {
    const sorting = this.part('filters').active
    this.shown('sorts', sorting)
    this.shown('filters', !sorting)
  }

  private rebuild(otherwise: Creature | undefined): void {
    const { rank } = SORTS[this.sorts.index]!
    this.creatures = ownedCreatures()
      .filter(FILTERS[this.filters.index]!.passes)
      .sort((a, b) => rank(b) - rank(a))
    this.write('txtCount', text(OWNED) + bagCount())
    this.showCreature(this.creatures[0] ?? otherwise)
  }

  private showCreature(creature: Creature | undefined): void {
    this.onShow = creature
    this.bench.show(this.creatures)
    if (!creature) return
    const { level, raceValue, individualValue } = getSpiritAllInfo(creature)
    this.part('stage', SpiritStage).show(creature)
    this.part('values', StatGrid).show([raceValue, individualValue])
    this.part('exp', Gauge).show(level.exp, expBetween(level.value, level.value + 1))
  }

  private swap(creature: Creature, drop: Drop): void {
    const { bench, creatures } = this
    const other = bench.creatureAt(drop, REACH)
    if (!other || !creatures.includes(creature)) return
    this.creatures = creatures.map((each) => (each === creature ? other : each === other ? creature : each))
    bench.show(this.creatures)
  }
}
