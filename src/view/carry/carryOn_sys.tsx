import { Btn, Chips, CostBtn, Txt } from '../../core/kit'
import { Growth, growthOf } from '../../mgrs/code_base/creatures'
import { refuse, text } from '../../mgrs/code_base/say'
import { zqx } from '../../zqx'
import { GearFrame, GearLayout } from '../gear'
import { type Carried, costsOfDeed, isGolden, locksOf } from './carried'
import { CarryBag } from './carry_bag'
import { CarrySlots, SLOTS_HEIGHT } from './carry_slots'
import { InheritPage } from './inherit_page'

const PAGE = { left: 0, right: 0, top: 62, bottom: 0 }

export const layout = (
  <GearLayout
    title={['携带物', 'Held items', '소지품']}
    stage={224}
    buttons={[
      <Btn name="btnYL" as="wide" width={300} text={['一览', 'Codex', '도감']} click="clickOpenYLViewFunc" />,
      <Btn
        name="btnRH"
        as="wide"
        kind="gold"
        text={['融合', 'Fuse', '융합']}
        click="clickOpenFuseViewFunc"
      />,
      <CostBtn name="btnJC_1" as="wide" kind="gold" text={['交换', 'Swap', '교환']} />,
    ]}
  >
    <Chips name="tabs" width={420} left={0} top={-16} />
    <node name="ndXDP" {...PAGE}>
      <Txt name="txtBH" as="label" dark right={8} top={-50} />
      <CarrySlots name="slots" left={0} right={0} top={0} />
      <CarryBag name="bag" left={0} right={0} top={SLOTS_HEIGHT + 2} bottom={0} />
    </node>
    <InheritPage name="ndJC" {...PAGE} />
  </GearLayout>
)

const [ORDINARY_ITEM, CATALOGUE, FUSE, GOLDEN_IN_BAG, GOLDEN_IN_SLOT, INHERIT] = [75, 76, 77, 80, 81, 90]

const LOCKS = 1001784
const NOBODY_PICKED = 1001840

/** What one creature carries, and on the second tab whom it can inherit from. */
export class carryOn_sys extends GearFrame {
  private readonly slots = this.part('slots', CarrySlots)
  private readonly donors = this.part('ndJC', InheritPage)
  private inheriting = false

  override initWidget(): void {
    const { creature } = this
    this.face.showName(creature, growthOf(creature, Growth.EVOLUTION).value)
    this.slots.serve(this)
    this.part('bag', CarryBag).tapped = (item) => this.showItem(item)
    this.part('tabs', Chips).show(
      [
        ['携带物', 'Items', '소지품'],
        ['继承', 'Swap items', '소지품 교환'],
      ],
      (tab) => (tab ? this.clickJCFunc() : this.clickXDPFunc()),
    )
    const inherit = () => this.clickJCStartFunc()
    this.part('btnJC_1', CostBtn).show(costsOfDeed('inherit'), inherit, inherit)
    this.clickXDPFunc()

    this.follow(this.showLocks)
    this.addStateLister((asked) => (this.inheriting = asked), 'carray_jc')
    this.addStateLister(({ list }) => list.length !== 1 && this.inherited(), 'MsgUpdateCardBagRsp')
    this.addStateLister(() => this.inherited(), 'MsgBagDataRsp')
  }

  clickXDPFunc(): void {
    this.showTab(false)
    // Hidden, the slots may have missed a reply.
    this.slots.catchUp()
  }

  clickJCFunc(): void {
    this.showTab(true)
    this.donors.show(this.creature)
  }

  private showTab(inherit: boolean): void {
    this.slots.land()
    for (const part of ['ndXDP', 'btnYL', 'btnRH']) this.shown(part, !inherit)
    for (const part of ['ndJC', 'btnJC_1']) this.shown(part, inherit)
  }

  private showLocks(): void {
    const { used, quota } = locksOf(this.creature)
    this.write('txtBH', `${text(LOCKS)} ${used} / ${quota}`)
  }

  showItem(item: Carried): void {
    const golden = item.enter ? GOLDEN_IN_SLOT : GOLDEN_IN_BAG
    zqx.CodeBase.openDesignatedUI(isGolden(item) ? golden : ORDINARY_ITEM, { data: item, parent: this })
  }

  clickOpenYLViewFunc(): void {
    zqx.CodeBase.openDesignatedUI(CATALOGUE)
  }

  clickOpenFuseViewFunc(): void {
    zqx.CodeBase.openDesignatedUI(FUSE)
  }

  clickJCStartFunc(): void {
    const donor = this.donors.picked
    if (!donor) refuse(NOBODY_PICKED)
    else if (this.part('btnJC_1', CostBtn).cost.check())
      zqx.CodeBase.openDesignatedUI(INHERIT, { heir: this.creature, donor })
  }

  private inherited(): void {
    if (!this.inheriting) return
    this.inheriting = false
    this.slots.catchUp()
    this.donors.show(this.creature)
  }
}
