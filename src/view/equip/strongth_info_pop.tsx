import { Pending } from '../../core/component/pending'
import { CostBtn, List, lacking, Pop, Txt } from '../../core/kit'
import { DIAMONDS } from '../../global'
import { heldOf } from '../../mgrs/code_base/items'
import { roleData } from '../../mgrs/code_base/role'
import { tell } from '../../mgrs/code_base/say'
import { Proto_MAP } from '../../protocol'
import { zqx } from '../../zqx'
import { openRecharge } from '../common/open_ways'
import { item_countList_unit } from '../item/item_countList_unit'
import { view_base } from '../view_base'
import { slotLevel, TOP_LEVEL, wornPieces } from './piece'
import { AS_FAR_AS_YOU, AT_THE_TOP, COINS, stepsFrom, unitPrice } from './strength_costs'
import { stronge_tips_unit } from './stronge_tips_unit'

export const layout = (
  <Pop width={688} title={['一键强化', 'Enhance all', '일괄 강화']}>
    <Txt
      text={[
        '等级最低的部位先强化，不足的材料用钻石补足。',
        'The weakest slots go first. Diamonds pay for any materials you lack.',
        '레벨이 가장 낮은 부위부터 강화합니다.\n부족한 재료는 다이아로 채웁니다.',
      ]}
      width={608}
      align="center"
    />
    <List
      name="slots"
      cell="stronge_tips_unit"
      columns={2}
      gap={8}
      width={608}
      height={112}
      maxLength={360}
      enterAnim={false}
    />
    <row gap={16}>
      <Txt text={['还缺', 'Short of', '부족']} as="label" role="note" />
      <prefab is="item_countList_unit" name="ndMissing" />
    </row>
    <CostBtn name="btnPay" text={['强化', 'Enhance', '강화']} kind="gold" as="wide" width={480} both />
  </Pop>
)

/** The worn pieces, those strengthened least, and of these the ones that the trainer's level lets grow. */
function standing() {
  const bag = zqx.DataMgr.getDataInst('Bag')
  const slots = bag.sortByEuqipLv(wornPieces())
  const weakest = bag.getEquipLvByList(slots)
  const growing = weakest.filter(({ lv }) => bag.canStrengthen(lv))
  const costs = stepsFrom(growing.map(({ lv }) => lv))
  const missing = costs.reduce((sum, cost) => sum + (cost.id === COINS ? 0 : lacking(cost)), 0)
  return { slots, weakest, growing, costs, diamonds: missing * unitPrice().count }
}

/** Strengthens the weakest slots together, with diamonds for the material that is short. */
export class strongth_info_pop extends view_base {
  /** The pieces of the request under way. */
  private sent: number[] = []
  private readonly asking = new Pending(this, (how) => {
    if (how !== 'answered') this.sent = []
  })

  override initWidget(): void {
    this.nowAndAt(this.showSlots, 'MsgEquipInfoRsp')
    this.addStateLister(() => this.showSlots(this.sent.splice(0)), 'MsgStrengEquipRsp')
    this.follow(this.showCosts)
  }

  private showSlots(grown: readonly number[] = []): void {
    const { slots, weakest } = standing()
    this.list('slots', stronge_tips_unit).showItem(
      slots
        .toSorted((a, b) => b.lv - a.lv)
        .map((item) => ({
          item,
          lv: item.lv,
          showUp: weakest.includes(item) && item.lv < TOP_LEVEL,
          ani: grown.includes(item.uid ?? 0),
        })),
    )
  }

  private showCosts(): void {
    const { costs, diamonds } = standing()
    const confirm = () => this.confirm()
    this.part('ndMissing', item_countList_unit).initData(
      costs.map((cost) => ({ id: cost.id, count: lacking(cost) })),
    )
    const coins = costs.filter(({ id }) => id === COINS)
    this.part('btnPay', CostBtn).showRest([{ id: DIAMONDS, count: diamonds }, ...coins], confirm, confirm)
  }

  private confirm(): void {
    if (this.asking.holdsBack()) return
    const { growing, costs, diamonds } = standing()
    const coins = costs.find(({ id }) => id === COINS)
    if (coins && !zqx.CodeBase.itemEnough({ ...coins, showpop: true })) return
    if (heldOf(DIAMONDS) < diamonds) {
      openRecharge()
      return this.close()
    }
    const last = wornPieces().at(-1)
    const done = !!last && slotLevel(last) >= TOP_LEVEL - 1
    const list = growing.flatMap(({ uid }) => uid ?? [])
    this.sent = [...list]
    if (list.length) this.asking.ask(Proto_MAP.Equip.MsgStrengEquipLvReq, { list, costgold: true })
    else tell((roleData().lv ?? 0) >= TOP_LEVEL ? AT_THE_TOP : AS_FAR_AS_YOU)
    if (done) this.close()
  }
}
