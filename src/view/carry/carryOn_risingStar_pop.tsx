import { its, Pending } from '../../core/component/pending'
import { amountsOf, CostBtn, List, Panel, Pop, Txt } from '../../core/kit'
import { refuse } from '../../mgrs/code_base/say'
import { type Bag, Proto_MAP } from '../../protocol'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { GearSheet, showUsed, starsOf } from '../gear'
import { view_base } from '../view_base'
import { BeforeAfter } from './before_after'
import { CARRY_BAG, type Carried, effectOf, MOST_STARS } from './carried'
import { carryOn_risingStar_addItem_unit } from './carryOn_risingStar_addItem_unit'
import { starNeeds } from './star_needs'

export const layout = (
  <Pop title={['携带物升星', 'Star up', '소지품 별 올리기']} width={688} gap={20}>
    <BeforeAfter />
    <Panel is="inset" width={608} padding={16} gap={10}>
      <Txt text={['点击选择材料', 'Tap to choose the materials', '눌러서 재료를 고르세요']} as="label" />
      <List
        name="needs"
        cell="carryOn_risingStar_addItem_unit"
        direction="horizontal"
        width={560}
        maxLength={560}
        height={140}
        enterAnim={false}
      />
    </Panel>
    <CostBtn name="btnRH" as="wide" kind="gold" pays text={['升星', 'Star up', '별 올리기']} />
  </Pop>
)

const RESULT = 128
const MATERIALS_MISSING = 1001832

/** Raises a golden item's star, for a price and other items. */
export class carryOn_risingStar_pop extends view_base {
  /** After a lost answer the window beneath shows the star, if it was won. */
  private readonly raising = new Pending(this, (how) => how === 'reconnected' && this.close()).untilDiffers(
    its('cultureAttr'),
  )
  private item!: Carried
  /** Uids by the quality of their need. */
  private readonly chosen = new Map<number, number[]>()

  override initData({ data }: { data: Carried }): void {
    this.item = data
  }

  override initWidget(): void {
    const { item } = this
    const stars = starsOf(item)
    const raised = { ...item, cultureAttr: [{ type: 1, value: Math.min(MOST_STARS, stars + 1) }] }
    this.part('before', GearSheet).show(item, { words: effectOf(item) })
    this.part('after', GearSheet).show(raised, { words: stars < MOST_STARS ? effectOf(raised) : '' })
    const price = amountsOf(Config('cardcarry')?.[item.id]?.starcost?.[stars]).slice(0, 1)
    this.part('btnRH', CostBtn).showRest(price, () => this.clickBtnYesRisingStarFunc())
    this.shown('btnRH', stars < MOST_STARS)
    this.showNeeds()

    this.addStateLister(({ quality, arr }) => {
      this.chosen.set(quality, arr)
      this.showNeeds()
    }, 'carryOn_risingStar_choiceArr')
    this.addStateLister(({ list }) => this.heard(list), 'MsgCarryBagItemDataUpdate')
  }

  private get needs() {
    return starNeeds(this.item).map((need) => ({ ...need, chosen: this.chosen.get(need.quality) ?? [] }))
  }

  private showNeeds(): void {
    this.list('needs', carryOn_risingStar_addItem_unit).showItem(this.needs)
  }

  clickBtnYesRisingStarFunc(): void {
    const { needs } = this
    if (needs.some(({ chosen, num }) => chosen.length !== num)) return refuse(MATERIALS_MISSING)
    const uidList = needs.toReversed().flatMap(({ chosen }) => chosen)
    this.raising.ask(Proto_MAP.Bag.MsgUpStarReq, { bagType: CARRY_BAG, uid: this.item.uid, uidList })
  }

  private heard(list: Bag.MsgCarryBagItemDataUpdate['list']): void {
    const items = list.map(({ item }) => item)
    const newData = items.find(({ uid }) => uid === this.item.uid)
    if (!newData || starsOf(newData) === starsOf(this.item)) return
    zqx.CodeBase.openDesignatedUI(RESULT, { oldData: this.item, newData })
    showUsed(items.slice(0, -1))
    this.close()
  }
}
