/*
 * Shows a piece as it is beside its raised form, with the lines and the price, and asks the server
 * to advance it. `initData` has to bring the piece before `initWidget` runs, since the price, the
 * cells and the lines are all read from it. A tap on the pay button runs `confirm`, which sends
 * the request. The answer comes back through the state listener to `advanced`, which opens the
 * success window and tells what was spent.
 */
import { Pending } from '../../core/component/pending'
import { amountsOf, CostBtn, CostCell, LinkBtn, lacking, Piece as Mark, Pop, Showcase } from '../../core/kit'
import { tell, text } from '../../mgrs/code_base/say'
import { Proto_MAP } from '../../protocol'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { openItem } from '../common/open_ways'
import { common_item_unit } from '../item/common_item_unit'
import { view_base } from '../view_base'
import { equip_masterAttr_unit, Lines } from './equip_masterAttr_unit'
import { aboutToRise, baseLines, subLines } from './lines'
import type { Piece } from './piece'
import { cellOf } from './piece_head'

const ADVANCE = 1001578
const RULES = { title: 1001422, smtitle: 1002063, des: 1002064 }
const TOO_FEW = 1001460

export const layout = (
  <Pop title={RULES.smtitle} gap={16}>
    <Showcase>
      <row gap={32}>
        <prefab is="common_item_unit" name="ndNow" />
        <Mark is="stat-arrow" width={48} height={48} />
        <prefab is="common_item_unit" name="ndNext" />
      </row>
    </Showcase>
    <Lines name="lines" />
    <row gap={24}>
      <CostCell name="material" />
      <column gap={16}>
        <LinkBtn text={RULES.title} click="didClickRules" />
        <CostBtn name="btnPay" text={ADVANCE} kind="gold" width={400} />
      </column>
    </row>
  </Pop>
)

const RULES_WAY = 61
const SUCCESS_WAY = 62

/** Raises a worn piece's own lines by a fifth, once. */
export class equip_advanced_pop extends view_base {
  /**
   * The window closes if the wait ends as `reconnected`; for any other outcome this callback does
   * nothing.
   */
  private readonly asking = new Pending(this, (how) => how === 'reconnected' && this.close())
  private item!: Piece

  override initData({ item }: { item: Piece }): void {
    this.item = item
  }

  override initWidget(): void {
    const { item } = this
    const { material, coins } = this.cost
    const confirm = () => this.confirm()
    this.part('ndNow', common_item_unit).setData(cellOf(item))
    this.part('ndNext', common_item_unit).setData({ ...cellOf(item), upAni: true })
    // Only the sub lines pass through `aboutToRise`; the base lines are listed unchanged above
    // them.
    this.list('lines', equip_masterAttr_unit).showItem([
      ...baseLines(item),
      ...subLines(item.equipdata).map(aboutToRise),
    ])
    this.part('material', CostCell).show(material, openItem)
    this.part('btnPay', CostBtn).showRest(coins, confirm)
    this.addStateLister((answer) => this.advanced(answer.item ?? item), 'MsgEquipRankRsp')
  }

  /**
   * Position decides the role: the first amount is the material, the second the coins. Either can
   * be undefined when the list is shorter, so the callers test `material` before they use it.
   */
  private get cost() {
    const [material, coins] = amountsOf(Config('equipAdvanced')?.[this.item.id]?.cost)
    return { material, coins }
  }

  /**
   * Checks the material alone; the coins were handed to the pay button together with this
   * callback. A short material ends in a message and nothing is sent.
   */
  private confirm(): void {
    const { material } = this.cost
    if (material && lacking(material)) tell(TOO_FEW)
    else this.asking.ask(Proto_MAP.Equip.MsgEquipRankReq, { uid: this.item.uid ?? 0 })
  }

  private advanced(item: Piece): void {
    const { material } = this.cost
    // The answer for another piece may be late.
    if (!item.uid || item.uid === this.item.uid) this.close()
    // The item here is the one from the answer, or the piece on show when the answer carries none.
    zqx.CodeBase.openDesignatedUI(SUCCESS_WAY, { item })
    if (material) zqx.ViewMgr.showConsumeItemTips([material])
  }

  didClickRules(): void {
    const { title, smtitle, des } = RULES
    zqx.CodeBase.openDesignatedUI(RULES_WAY, { title: text(title), smtitle: text(smtitle), des: text(des) })
  }
}
