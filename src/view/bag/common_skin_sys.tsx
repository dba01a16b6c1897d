import { Choice } from '../../core/component/choice'
import { Btn, Figure, List, Piece, Stand, spoken, Txt } from '../../core/kit'
import { text } from '../../mgrs/code_base/say'
import { Proto_MAP } from '../../protocol'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'
import { inColumns, outfitLines, sumBonuses } from './bonus_lines'
import { common_fragmen_item_unit } from './common_fragmen_item_unit'
import { common_skin_item_unit } from './common_skin_item_unit'
import { common_skin_unit } from './common_skin_unit'
import { type Fragment, fragments, outfits } from './wardrobe'

const TABS = [0, 1, 2] as const
const [OUTFITS, FRAGMENTS, TOTALS] = TABS

export const layout = (
  <node cover fields={{ closeUIBase: true }}>
    <Piece is="card" left={0} right={0} top={0} height={360}>
      <node left={20} top={20} bottom={24} width={270}>
        <Piece is="glow" scale={1.8} />
        <Stand name="ndRole" y={-100} scale={2.3} />
      </node>
      <node left={300} right={24} top={24} bottom={28}>
        <Txt name="txtName" as="rowTitle" left={0} right={0} top={0} overflow="shrink" />
        <Txt name="txtBonus" as="note" left={0} top={48} width={180} height={150} overflow="shrink" />
        <Txt name="txtBonus2" as="note" left={188} top={48} width={180} height={150} overflow="shrink" />
        <Txt
          name="txtWay"
          as="note"
          role="note"
          left={0}
          right={0}
          bottom={4}
          height={84}
          overflow="shrink"
        />
        <Btn name="btnRemove" label="txtRemove" kind="gold" left={0} bottom={0} click="clickRemove" />
        <Txt name="txtCount" as="number" left={256} bottom={26} />
      </node>
    </Piece>
    <row left={16} top={372} gap={6}>
      {TABS.map((tab) => (
        <prefab is="common_skin_unit" name={`tab${tab}`} />
      ))}
    </row>
    <Piece is="card" left={0} right={0} top={440} bottom={0} z={-1}>
      <List
        name="svSkin"
        cell="common_skin_item_unit"
        columns={0}
        left={20}
        right={20}
        top={20}
        bottom={24}
      />
      <List
        name="svFragment"
        cell="common_fragmen_item_unit"
        columns={5}
        centerX={0}
        width={568}
        top={20}
        bottom={24}
        hidden
      />
      <scroll name="ndTotals" left={28} right={28} top={24} bottom={28} hidden>
        <column gap={12}>
          <Txt text={['基础属性', 'Base stats', '기본 능력치']} as="rowTitle" />
          <Txt name="txtBase" align="center" />
          <Txt text={['附加属性', 'Bonus stats', '추가 능력치']} as="rowTitle" />
          <Txt name="txtMore" align="center" />
        </column>
      </scroll>
    </Piece>
  </node>
)

const TAB_NAMES = [
  ['服装', 'Outfits', '의상'],
  ['碎片', 'Pieces', '조각'],
  ['总属性', 'Totals', '총 능력치'],
] as const
const TAKE_OFF = ['脱下', 'Take off', '벗기'] as const
const NOTHING_WORN = 1001157
const NO_BONUS = 1001158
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
  private readonly svFragment = this.list('svFragment', common_fragmen_item_unit)
  private pieces: (Fragment | -1)[] = []
  /** The id of the chosen one. */
  private fragment: number | undefined

  override initWidget(): void {
    this.addStateLister(
      ({ list }) => this.wardrobeChanged(list.some(({ opt }) => opt === 1)),
      'MsgWardrobeUpdate',
    )
    this.addStateLister(() => this.showFragments(), 'MsgChipItemDataUpdate')
    this.tabs.show(TAB_NAMES.map((name) => spoken(name)))
    this.outfits.show(outfits())
    this.outfits.mark(this.outfits.entries.findIndex(({ id }) => id === this.worn))
    this.tabs.choose(OUTFITS)
  }

  private button(tab: number): common_skin_unit {
    return this.part(`tab${tab}`, common_skin_unit)
  }
  private get worn(): number | undefined {
    return zqx.NewStore.getData('wardrobeInfo').currentDress
  }

  private showTab(tab: number): void {
    if (tab === FRAGMENTS) zqx.NewStore.getData('wardrobeInfo').isNewWardobe = false
    else this.fragment = undefined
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
    this.button(FRAGMENTS).setHintShow(this.tabs.index !== FRAGMENTS && held.some(({ fusion }) => fusion))
    this.svFragment.showItem(this.pieces)
    this.showPanel()
  }

  // The panel

  private get chosenFragment(): Fragment | undefined {
    return this.pieces.find((each) => each !== -1 && each.id === this.fragment) as Fragment | undefined
  }

  private showPanel(): void {
    const { chosenFragment: fragment, worn } = this
    const { getConfigRealStr } = zqx.CodeBase
    const id = fragment?.fusionItem ?? this.outfits.entry?.id ?? worn
    const row = id ? Config('wardrobe')?.[id] : undefined
    const owned = this.outfits.entries.some((each) => each.id === id && each.isWon)
    this.write('txtName', row ? getConfigRealStr(row, 'name') : text(NOTHING_WORN))
    const [left, right] = inColumns(row ? outfitLines(row.attr1 ?? []) : [text(NO_BONUS)])
    this.write('txtBonus', left)
    this.write('txtBonus2', right)
    this.write('txtWay', row && !owned && !fragment ? getConfigRealStr(row, 'word') : '')
    this.write('txtCount', fragment ? `${fragment.count}/${fragment.fusionCount}` : '')
    this.shown('btnRemove', !!fragment || owned)
    this.write(
      'txtRemove',
      !fragment && id === worn ? spoken(TAKE_OFF) : text(fragment ? COMPOSE_TEXT : WEAR),
    )

    const { sex = 1 } = zqx.DataMgr.getDataInst('Role').getRoleData()
    const image = row?.sourse ?? Config('roleimage')?.[sex]?.res
    if (image) this.part('ndRole', Figure).showTrainer(image)
  }

  clickRemove(): void {
    const fragment = this.chosenFragment
    if (!fragment) {
      const id = this.outfits.entry?.id ?? this.worn
      if (id) zqx.Net.request(Proto_MAP.Wardrobe.MsgWardrobeDressReq, { id })
    } else if (this.outfits.entries.some(({ id }) => id === fragment.fusionItem))
      zqx.CodeBase.openDesignatedUI(COMPOSE, { ...fragment })
  }

  private showTotals(): void {
    const owned = this.outfits.entries.filter(({ isWon }) => isWon)
    const sums = sumBonuses(owned.flatMap(({ id }) => Config('wardrobe')?.[id]?.attr1 ?? []))
    const isBase = ([id, , isShare]: (typeof sums)[number]) => !isShare && id <= BASIC_ATTRIBUTES
    const write = (part: string, lines: string[]) => {
      this.write(part, lines.join('\n') || text(NO_BONUS))
    }
    write('txtBase', outfitLines(sums.filter(isBase)))
    write('txtMore', outfitLines(sums.filter((sum) => !isBase(sum))))
  }
}
