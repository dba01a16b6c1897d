import { Layout, LayoutType, type Prefab, Widget } from '#engine'
import { Choice } from '../../core/component/choice'
import { Pending } from '../../core/component/pending'
import { getItemPath } from '../../core/component/picture_paths'
import { Btn, BtnFace, CELL, List, levelText, PageGrid, Piece, Stage, Txt } from '../../core/kit'
import { DIAMONDS } from '../../global'
import { tell, text } from '../../mgrs/code_base/say'
import { equipmentType } from '../../mgrs/data/card_data'
import { Proto_MAP } from '../../protocol'
import { Config } from '../../tables'
import { configNumber } from '../../tables/config_value'
import { zqx } from '../../zqx'
import { common_item_unit } from '../item/common_item_unit'
import { view_base } from '../view_base'
import { bagCells, carried, pieceLevel, rises } from './bag_cells'
import { common_bag_unit } from './common_bag_unit'
import { canGrow, nextStrengthening } from './strengthening'

const slot = (position: number) => (
  <node width={CELL} height={CELL}>
    <prefab is="common_item_unit" name={`ndEquip${position}`} />
    <sprite name={`spVacant${position}`} width={68} height={68} opacity={80} grey />
  </node>
)

/** A page with its buttons. */
const PAGE = { width: 688, height: 476 }
/** Room for the actions: a row above the page or, in a wide window, a column beside it. */
const ACTIONS = { row: 94, column: 175 }
const GAP = 12

export const layout = (
  <node cover fields={{ closeUIBase: true }} needs={['common_item_unit']}>
    <node name="ndTrainer" left={0} right={0} top={0} bottom={PAGE.height + ACTIONS.row + GAP}>
      <column left={0} centerY={2} gap={16}>
        {[1, 2, 3].map(slot)}
      </column>
      <Stage name="stage" left={116} right={116} top={0} bottom={0} />
      <column right={0} centerY={2} gap={16}>
        {[4, 5, 6].map(slot)}
      </column>
    </node>
    <row name="ndActions" gap={12}>
      <Btn as="small" width={163} text={['熔炼', 'Melt', '녹이기']} click="didClickSmelt" />
      <Btn
        as="small"
        width={163}
        text={['强化大师', 'Mastery', '강화 마스터']}
        click="didClickMasterStrongth"
      />
      <Btn
        name="btnStrengthen"
        as="small"
        width={163}
        text={['一键强化', 'Enhance all', '일괄 강화']}
        click="didClickOneStrongth"
      >
        <Piece name="spRedTips" is="dot" right={-6} top={-6} hidden />
      </Btn>
      <Btn
        name="btnChange"
        as="small"
        width={163}
        text={['一键换装', 'Equip best', '자동 장착']}
        click="didClickOneChange"
      />
    </row>
    <row name="ndPages" anchor={[0.5, 0]} gap={8}>
      <PageGrid name="pages" width={592} height={PAGE.height} />
      <column gap={8}>
        <Txt name="txtCapacity" as="note" role="note" dark width={80} align="center" overflow="shrink" />
        <List name="svPages" cell="common_bag_unit" width={88} height={440} gap={6} />
      </column>
    </row>
  </node>
)

const gridPage: Prefab = { name: 'page', layout: <grid width={568} height={452} columns={5} gap={12} /> }

const MAP_BAG = 2
const PIECE = 8
const STRENGTHEN = 7
const MASTER = 13
const SMELT = 14
const HIGHEST_LEVEL = 150
const BUY_PAGE = 1001082
const AS_FAR_AS_YOU = 1001999
const ALL_DONE = 1002120

const bag = () => zqx.DataMgr.getDataInst('Bag')
const card = () => zqx.DataMgr.getDataInst('Card')
const role = () => zqx.DataMgr.getDataInst('Role')

/** What the bag holds for an empty slot, or in place of something worse. */
const betterPieces = () => card().boolEquipList(zqx.NewStore.getData('bagInfo').mapBag ?? [])

/** The picture of any piece that fits a slot. */
function sampleOf(position: number): string | undefined {
  const [id] = Object.entries(Config('equipment') ?? {}).find(([, { type }]) => type === position) ?? []
  return id && getItemPath(id)
}

/** The trainer with the worn equipment, and the items in pages. */
export class common_bag_sys extends view_base {
  private readonly pages = this.part('pages', PageGrid)
  private readonly cellsOfPage = configNumber(10005)
  private readonly pageButtons = new Choice(this.list('svPages', common_bag_unit), {
    may: ({ suo }) => {
      if (suo) this.buyPage()
      return !suo
    },
    chosen: (_, page) => this.pages.setCurrentPageIndex(page),
  })
  private readonly buying = new Pending(this)
  /** Under way. */
  private strengthening: ReturnType<typeof nextStrengthening>
  private readonly asking = new Pending(this, (how) => {
    if (how !== 'answered') this.strengthening = undefined
  })

  override initWidget(): void {
    this.addStateLister(() => this.showStrengthened(), 'MsgStrengEquipRsp')
    this.pages.setConfig({
      grid: this.cellsOfPage,
      page: gridPage,
      prefab: 'common_item_unit',
      padding: [12, 12, 12, 12],
    })
    this.pages.setEndScollCall((page) => this.turned(page))
    this.follow(this.showTrainer)
    this.follow(this.showGear)
    this.follow(this.showItems)
    this.follow(this.showPageButtons)
    this.pageButtons.mark(0)
    this.node.on('size', () => this.arrange())
    this.arrange()
  }

  /** The page grows to the width that the actions leave it. */
  private arrange(): void {
    const { width, height } = this.node
    const beside = width >= PAGE.width + ACTIONS.column
    const side = beside ? ACTIONS.column : 0
    const scale = Math.min(1.15, Math.max(1, (width - side) / PAGE.width))
    const [foot, page] = [-height / 2, PAGE.height * scale]
    this.part('ndPages').setScale(scale)
    this.part('ndPages').setPosition(side / 2, foot)
    const actions = this.part('ndActions', Layout)
    actions.type = beside ? LayoutType.vertical : LayoutType.horizontal
    actions.spacingY = 48
    if (beside) actions.node.setPosition((side - GAP - width) / 2, foot + page / 2)
    else actions.node.setPosition(0, foot + page + GAP + ACTIONS.row / 2)
    this.part('ndTrainer', Widget).bottom = page + GAP + (beside ? 0 : ACTIONS.row)
  }

  private showTrainer(): void {
    const { name, lv, power = 0 } = role().getRoleData()
    const plate = {
      name,
      line: levelText(lv),
      power: zqx.CodeBase.formatNumToBig(power),
      title: role().getTitleInfo(),
    }
    this.part('stage', Stage).showImage(role().getRolePlayerId(), plate, 'trainer')
  }

  // Pages

  /** The lit button stays in sight, with its neighbours. */
  private turned(page: number): void {
    this.pageButtons.mark(page)
    this.list('svPages', common_bag_unit).setIndex(Math.max(0, page - 2))
  }

  private showItems(): void {
    const capacity = bag().getPage() * this.cellsOfPage
    this.pages.updateDatas(bagCells(capacity))
    this.write('txtCapacity', `${carried(capacity)}/${capacity}`)
  }

  private showPageButtons(): void {
    const open = bag().getPage()
    this.pageButtons.show(Array.from({ length: configNumber(10004) }, (_, page) => ({ suo: page >= open })))
  }

  /** Always the next one. */
  private buyPage(): void {
    const bought = bag().getPage() - 2
    const price = Object.values(Config('bagopen') ?? {}).find(
      ({ type, count }) => type === MAP_BAG && count === bought,
    )
    if (!price || this.buying.holdsBack()) return
    zqx.ViewMgr.showAlert({
      describe: text(BUY_PAGE, price.cost),
      sureCallback: () => {
        if (zqx.CodeBase.itemEnough({ id: DIAMONDS, count: price.cost, showpop: true }))
          this.buying.ask(Proto_MAP.Bag.MsgBuyGridReq, { type: MAP_BAG })
      },
    })
  }

  // Equipment

  /** `grown` are the pieces that were just strengthened. */
  private showGear(grown: readonly number[] = []): void {
    const ready = new Set(
      bag()
        .updateEquipMoney()
        ?.data.map(({ uid }) => uid),
    )
    this.shown('spRedTips', ready.size > 0)
    const { mapBag = [] } = zqx.NewStore.getData('bagInfo')
    const worn = new Map(
      card()
        .getEquipList()
        .map((piece) => [equipmentType(piece), piece]),
    )
    this.part('btnStrengthen', BtnFace).show(worn.size ? 'blue' : 'grey')
    this.part('btnChange', BtnFace).show(betterPieces().length ? 'blue' : 'grey')
    for (const position of [1, 2, 3, 4, 5, 6]) {
      const piece = worn.get(position)
      // The bag has the fresher record.
      const item = piece && (mapBag.find(({ uid }) => uid === piece.uid) ?? piece)
      const cell = item && {
        item,
        count: pieceLevel(item),
        showLevel: true,
        level: card().getPosEquip(position)?.value ?? 0,
        showUp: ready.has(item.uid),
        ani: grown.includes(item.uid ?? 0),
        upAni: rises(item),
        click: () => zqx.CodeBase.openDesignatedUI(PIECE, { item }),
      }
      this.part(`ndEquip${position}`, common_item_unit).setData(cell ?? {})
      this.picture(`spVacant${position}`, cell ? undefined : sampleOf(position))
    }
  }

  private showStrengthened(): void {
    const { uids, costs = [] } = this.strengthening ?? {}
    this.strengthening = undefined
    this.showGear(uids)
    if (costs.length) zqx.ViewMgr.showConsumeItemTips(costs)
  }

  didClickOneStrongth(): void {
    if (this.asking.waiting || !card().getEquipList().length) return
    const next = nextStrengthening()
    if (next) {
      this.strengthening = next
      this.asking.ask(Proto_MAP.Equip.MsgStrengEquipLvReq, { list: next.uids, costgold: false })
    } else if (canGrow()) zqx.CodeBase.openDesignatedUI(STRENGTHEN)
    else {
      const { lv = 0 } = role().getRoleData()
      tell(lv >= HIGHEST_LEVEL ? ALL_DONE : AS_FAR_AS_YOU)
    }
  }

  didClickMasterStrongth(): void {
    zqx.CodeBase.openDesignatedUI(MASTER)
  }
  didClickSmelt(): void {
    zqx.CodeBase.openDesignatedUI(SMELT)
  }

  didClickOneChange(): void {
    const list = betterPieces().flatMap(({ uid }) => uid ?? [])
    if (list.length) zqx.Net.request(Proto_MAP.Equip.MsgRequestEquipReq, { list })
  }
}
