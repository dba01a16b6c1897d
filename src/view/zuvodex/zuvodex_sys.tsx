import { Choice } from '../../core/component/choice'
import { factsOf, List, PieceBtn, painted, RoundBtn, Stage, Txt } from '../../core/kit'
import { spoken, text } from '../../mgrs/code_base/say'
import { baseColumns } from '../../rules/stats'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { openSpecies } from '../common/open_ways'
import { view_base } from '../view_base'
import { listedSpecies } from './collection'
import { ANY, FILTERS, optionName, optionNames, passesAll } from './filters'
import { zuvodex_elves_unit } from './zuvodex_elves_unit'
import { zuvodex_option_ui_unit } from './zuvodex_option_ui_unit'
import { zuvodex_option_unit } from './zuvodex_option_unit'
import { zuvodex_property_unit } from './zuvodex_property_unit'

const BUTTONS = [0, 1, 2, 3]
/** Attributes in the order of their tiles. */
const STATS = [1, 2, 4, 5, 3, 6]
const LOWER = { left: 0, right: 0, top: 588, bottom: 0 }

export const layout = (
  <node cover>
    <Stage name="stage" land="glade" aside={36} left={0} right={0} top={0}>
      <RoundBtn
        icon="search"
        text={['详情', 'Details', '상세']}
        size={76}
        left={24}
        bottom={16}
        click="didClickDetails"
      />
      <column right={24} bottom={16} gap={8}>
        <RoundBtn icon="element-0" text={['克制', 'Types', '상성']} size={76} click="didClickRestraint" />
        <RoundBtn icon="icon-map" text={['获取', 'Sources', '획득처']} size={76} click="didClickGetWay" />
      </column>
    </Stage>
    <node left={0} right={0} top={308} height={208} use={painted('card')}>
      <Txt
        name="txtTrait"
        as="label"
        role="stressed"
        left={24}
        top={12}
        width={150}
        height={54}
        valign="center"
        overflow="shrink"
      />
      <Txt
        name="txtTraitDes"
        as="note"
        left={180}
        right={24}
        top={12}
        height={54}
        valign="center"
        overflow="shrink"
      />
      <grid centerX={0} top={68} columns={3} gap={[6, 2]}>
        {STATS.map((type) => (
          <prefab is="zuvodex_property_unit" name={`stat${type}`} />
        ))}
      </grid>
    </node>
    <row centerX={0} top={522} gap={4}>
      {BUTTONS.map((at) => (
        <prefab is="zuvodex_option_unit" name={`filter${at}`} width={at ? 192 : 100} height={60} />
      ))}
    </row>
    <node {...LOWER} use={painted('card')}>
      <List
        name="species"
        cell="zuvodex_elves_unit"
        columns={0}
        gap={0}
        grow
        left={16}
        right={16}
        top={14}
        bottom={20}
        empty={['没有符合条件的精灵', 'No species matches these filters', '조건에 맞는 정령이 없습니다']}
      />
    </node>
    <node name="ndOptions" {...LOWER} use={[painted('tooltip'), { type: 'block' }]} hidden>
      <List
        name="options"
        cell="zuvodex_option_ui_unit"
        columns={3}
        gap={8}
        width={616}
        centerX={-14}
        top={24}
        bottom={20}
        enterAnim={false}
      />
      <PieceBtn name="btnFold" is="close" right={-12} top={-12} scale={0.7} click="fold" />
    </node>
  </node>
)

const FIRST_STAT_NAME = 1001117

/** Every species that the player may see, and the one that is chosen. */
export class zuvodex_sys extends view_base {
  private readonly species = new Choice(this.list('species', zuvodex_elves_unit), {
    chosen: (id) => this.showSpecies(id),
    repeats: true,
  })
  private readonly buttons = new Choice(
    BUTTONS.map((at) => this.part(`filter${at}`, zuvodex_option_unit)),
    { chosen: (_, at) => (at ? this.unfold(at - 1) : this.showAll()), repeats: true },
  )
  private readonly options = new Choice(this.list('options', zuvodex_option_ui_unit), {
    chosen: (_, option) => this.filter(option),
  })
  /** The option of each filter. */
  private chosen = FILTERS.map(() => 0)
  private unfolded: number | undefined
  /** It stays on show when the filters leave none. */
  private shownSpecies = 0

  override initWidget(): void {
    this.nowAndAt(this.reset, 'MsgAtlasUpdateRsp')
    this.addStateLister(() => this.showRegistered(), 'MsgAtlasInfoRsp')
  }

  private reset(): void {
    zqx.NewStore.note('AtlasData', (atlas) => {
      atlas.newCard = false
    })
    this.showRegistered()
    this.showAll()
    this.buttons.mark(0)
  }

  /** Or a species that was just registered would stay grey. */
  private showRegistered(): void {
    this.species.show(this.species.entries)
  }

  private showAll(): void {
    const stale = this.chosen.some(Boolean) || !this.shownSpecies
    this.chosen = FILTERS.map(() => 0)
    this.fold()
    if (stale) this.showList()
  }

  private showList(): void {
    const passing = listedSpecies().filter(({ card }) => passesAll(card, this.chosen))
    this.species.show(
      passing.map(({ id }) => id),
      0,
    )
    this.species.choose(0)
  }

  private unfold(filter: number): void {
    this.unfolded = filter
    this.showFilters()
    this.options.show(optionNames(FILTERS[filter]!), 0)
    this.options.mark(this.chosen[filter]!)
  }

  fold(): void {
    this.unfolded = undefined
    this.showFilters()
  }

  private filter(option: number): void {
    if (this.unfolded === undefined) return
    this.chosen[this.unfolded] = option
    this.fold()
    this.showList()
  }

  private showFilters(): void {
    this.shown('ndOptions', this.unfolded !== undefined)
    this.buttons.show([
      { name: text(ANY) },
      ...FILTERS.map((filter, at) => ({
        name: optionName(filter, this.chosen[at]!),
        unfolded: at === this.unfolded,
      })),
    ])
  }

  private showSpecies(id: number): void {
    const card = factsOf(id)?.card
    if (!card) return
    this.shownSpecies = id
    const { getConfigRealStr } = zqx.CodeBase
    const [trait = 0] = [card.character?.at(-1) ?? []].flat()
    const line = `${spoken(['资质', 'Aptitude', '자질'])} ${card.allup ?? 0}`
    this.part('stage', Stage).show(id, { line, grade: card.assess, group: card.egg })
    this.write('txtTrait', getConfigRealStr(card, 'charactername'))
    this.write('txtTraitDes', getConfigRealStr(Config('cardcharacter')?.[trait], 'des'))
    for (const [at, type] of STATS.entries())
      this.part(`stat${type}`, zuvodex_property_unit).initData(at, {
        type,
        count: card[baseColumns[type - 1]!],
        name: text(FIRST_STAT_NAME + type - 1),
      })
  }

  didClickDetails(): void {
    if (this.shownSpecies) openSpecies(this.shownSpecies)
  }

  didClickRestraint(): void {
    zqx.ViewMgr.showUI('elves_system_restraint_sys')
  }

  didClickGetWay(): void {
    if (this.shownSpecies) zqx.ViewMgr.showGetWay(this.shownSpecies)
  }
}
