import { Choice } from '../../core/component/choice'
import { Pending } from '../../core/component/pending'
import { Btn, BtnFace, List, Piece, Stage, spoken, Txt } from '../../core/kit'
import { tell, text } from '../../mgrs/code_base/say'
import { Proto_MAP } from '../../protocol'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'
import { Bonuses, NO_BONUS, outfitStats, sumBonuses } from './bonuses'
import { common_fragmen_item_unit } from './common_fragmen_item_unit'
import { common_skin_item_unit } from './common_skin_item_unit'
import { common_skin_prop_unit } from './common_skin_prop_unit'
import { common_skin_unit } from './common_skin_unit'
import { type Fragment, fragments, isOffered, outfits } from './wardrobe'

const TABS = [0, 1, 2] as const
const [OUTFITS, FRAGMENTS, TOTALS] = TABS

/** Height of the card under the tabs. */
const LOWER = 384
const PAGE = { left: 20, right: 20, top: 20, bottom: 24 }

export const layout = (
  <node cover fields={{ closeUIBase: true }}>
    <Stage name="stage" land="dusk" left={0} right={0} top={0} bottom={LOWER + 264}>
      <column right={20} bottom={24} gap={4}>
        <Txt name="txtCount" as="number" dark />
        <Btn name="btnRemove" label="txtRemove" width={196} click="clickRemove" />
      </column>
    </Stage>
    <Bonuses name="bonuses" columns={3} dark left={0} right={0} bottom={LOWER + 74} height={182} />
    <row left={16} bottom={LOWER - 8} gap={6}>
      {TABS.map((tab) => (
        <prefab is="common_skin_unit" name={`tab${tab}`} />
      ))}
    </row>
    <Piece is="card" left={0} right={0} height={LOWER} bottom={0} z={-1}>
      <List
        name="svSkin"
        cell="common_skin_item_unit"
        columns={0}
        grow
        {...PAGE}
        empty={['还没有服装', 'No outfits yet', '아직 의상이 없습니다']}
      />
      <List name="svFragment" cell="common_fragmen_item_unit" columns={5} grow {...PAGE} hidden />
      <node name="ndTotals" {...PAGE} hidden>
        <Txt text={['基础属性', 'Base stats', '기본 능력치']} as="rowTitle" left={4} top={0} />
        <List
          name="base"
          cell="common_skin_prop_unit"
          columns={0}
          gap={6}
          left={0}
          right={0}
          top={42}
          height={124}
          empty={NO_BONUS}
        />
        <Txt text={['附加属性', 'Bonus stats', '추가 능력치']} as="rowTitle" left={4} top={178} />
        <Bonuses name="more" left={0} right={0} top={220} bottom={0} />
      </node>
    </Piece>
  </node>
)

const TAB_NAMES = [
  ['服装', 'Outfits', '의상'],
  ['碎片', 'Pieces', '조각'],
  ['总属性', 'Totals', '총 능력치'],
] as const
const TAKE_OFF = ['脱下', 'Take off', '벗기'] as const
const OTHER_SEX = [
  '这件服装不适合你的训练师',
  'This outfit isn’t made for your trainer',
  '내 트레이너는 입을 수 없는 의상입니다',
] as const
const NOT_FOR_YOU = ['你穿不了', 'You can’t wear this', '입을 수 없음'] as const
const NOTHING_WORN = 1001157
const WEAR = 1001128
const COMPOSE_TEXT = 1001124
const COMPOSE = 23
const BASIC_ATTRIBUTES = 6

/** The outfits of the trainer, the pieces that make further ones, and what all outfits add. */
export class common_skin_sys extends view_base {
  private readonly tabs = new Choice(
    TABS.map((tab) => this.button(tab)),
    { chosen: (_, tab) => this.showTab(tab) },
  )
  private readonly outfits = new Choice(this.list('svSkin', common_skin_item_unit), {
    chosen: () => this.showPanel(),
    key: ({ id }) => id,
  })
  /** The same request wears an outfit and takes it off. */
  private readonly dressing = new Pending(this)
  private readonly svFragment = this.list('svFragment', common_fragmen_item_unit)
  private pieces: (Fragment | -1)[] = []
  /** The id of the chosen one. */
  private fragment: number | undefined

  override initWidget(): void {
    this.addStateLister(
      ({ list }) => this.wardrobeChanged(list.some(({ opt }) => opt === 1)),
      'MsgWardrobeUpdate',
    )
    this.addStateLister(() => this.wardrobeChanged(false), 'MsgWardrobeRsp')
    this.tabs.show(TAB_NAMES.map((name) => spoken(name)))
    this.outfits.show(outfits())
    this.outfits.mark(this.outfits.entries.findIndex(({ id }) => id === this.worn))
    this.tabs.choose(OUTFITS)
    // Universal pieces are a field of the role.
    this.follow(this.showFragments)
  }

  private button(tab: number): common_skin_unit {
    return this.part(`tab${tab}`, common_skin_unit)
  }
  private get worn(): number | undefined {
    return zqx.NewStore.getData('wardrobeInfo').currentDress
  }

  private showTab(tab: number): void {
    if (tab !== FRAGMENTS) this.fragment = undefined
    else
      zqx.NewStore.note('wardrobeInfo', (wardrobe) => {
        wardrobe.isNewWardobe = false
      })
    this.shown('svSkin', tab === OUTFITS)
    this.shown('svFragment', tab === FRAGMENTS)
    this.shown('ndTotals', tab === TOTALS)
    if (tab === TOTALS) this.showTotals()
    this.showFragments()
  }

  // The lists

  private wardrobeChanged(gained: boolean): void {
    if (!this.worn) this.outfits.mark(-1)
    const isNew = gained || zqx.NewStore.getData('wardrobeInfo').isNewWardobe
    if (isNew && this.tabs.index !== OUTFITS) this.button(OUTFITS).setHintShow(true)
    this.outfits.show(outfits())
    this.showPanel()
  }

  private showFragments(): void {
    this.pieces = fragments(({ id }) => {
      this.fragment = id
      this.showFragments()
    })
    const held = this.pieces.filter((each) => each !== -1)
    for (const each of held) each.isSelect = each.id === this.fragment
    if (!held.some(({ isSelect }) => isSelect)) this.fragment = undefined
    const canMake = held.some(({ fusion, fusionItem }) => fusion && isOffered(fusionItem))
    this.button(FRAGMENTS).setHintShow(this.tabs.index !== FRAGMENTS && canMake)
    this.svFragment.showItem(this.pieces)
    this.showPanel()
  }

  // The panel

  private get chosenFragment(): Fragment | undefined {
    return this.pieces.filter((each) => each !== -1).find(({ id }) => id === this.fragment)
  }

  private showPanel(): void {
    const { chosenFragment: fragment, worn } = this
    const { getConfigRealStr } = zqx.CodeBase
    const chosen = this.outfits.entry?.id ?? worn
    const id = fragment?.fusionItem ?? chosen
    const offered = !fragment || isOffered(fragment.fusionItem)
    const row = id ? Config('wardrobe')?.[id] : undefined
    const owned = this.outfits.entries.some((each) => each.id === id && each.isWon)
    const { sex = 1 } = zqx.DataMgr.getDataInst('Role').getRoleData()
    const name = row ? getConfigRealStr(row, 'name') : text(NOTHING_WORN)
    const wayToGet = row && !owned && !fragment ? getConfigRealStr(row, 'word') : ''
    const line = offered ? wayToGet : spoken(NOT_FOR_YOU)
    this.part('stage', Stage).showTrainer({ name, sex, wardrobe: offered ? row && id : chosen }, { line })
    this.part('bonuses', Bonuses).show(outfitStats(row?.attr1 ?? []))
    this.write('txtCount', fragment ? `${fragment.count}/${fragment.fusionCount}` : '')
    this.shown('btnRemove', !!fragment || owned)
    const button = this.part('btnRemove', BtnFace)
    if (!fragment && id === worn) button.show('blue', TAKE_OFF)
    else button.show(offered ? 'gold' : 'grey', fragment ? COMPOSE_TEXT : WEAR)
  }

  clickRemove(): void {
    const fragment = this.chosenFragment
    if (!fragment) {
      const id = this.outfits.entry?.id ?? this.worn
      if (id) this.dressing.ask(Proto_MAP.Wardrobe.MsgWardrobeDressReq, { id })
    } else if (isOffered(fragment.fusionItem)) zqx.CodeBase.openDesignatedUI(COMPOSE, { ...fragment })
    else tell(OTHER_SEX)
  }

  private showTotals(): void {
    const owned = this.outfits.entries.filter(({ isWon }) => isWon)
    const sums = sumBonuses(owned.flatMap(({ id }) => Config('wardrobe')?.[id]?.attr1 ?? []))
    const isBase = ([id, , isShare]: (typeof sums)[number]) => !isShare && id <= BASIC_ATTRIBUTES
    this.list('base', common_skin_prop_unit).showItem(outfitStats(sums.filter(isBase)))
    this.part('more', Bonuses).show(outfitStats(sums.filter((sum) => !isBase(sum))))
  }
}
