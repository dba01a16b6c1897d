import { its, Pending } from '../../core/component/pending'
import { Btn, BtnFace, Buttons, Cost } from '../../core/kit'
import { refuse } from '../../mgrs/code_base/say'
import { Proto_MAP } from '../../protocol'
import { zqx } from '../../zqx'
import { CARRY_BAG, type Carried, canPay, costsOfDeed, locksOf, ordinaryOf } from './carried'
import { CARRY, ItemLayout, ItemPop, SourcesBtn } from './item_pop'

export const layout = (
  <ItemLayout title={['携带物', 'Held item', '소지품']}>
    <Cost name="ndGold" held />
    <Buttons>
      <SourcesBtn name="btnXL" />
      <Btn name="btnSX" label="txtEnter" click="clickEnterFunc" />
    </Buttons>
  </ItemLayout>
)

const LOCK = 1001807
const UNLOCK = 1001808
const NO_LOCKS_YET = 1001872
const NO_LOCKS_LEFT = 1001873

/** An ordinary item: one in the bag is carried, a carried one locked or unlocked. */
export class carryOn_details_pop extends ItemPop {
  private readonly locking = new Pending(this).untilDiffers(its('lock'))

  override initWidget(): void {
    super.initWidget()
    const { enter, lock } = this.item
    this.addStateLister(({ list }) => {
      if (list.length !== 1 || list[0]!.item.uid !== this.item.uid) return
      if (!this.item.enter === !enter && !this.item.lock === !lock) return
      if (this.item.lock) zqx.ViewMgr.showConsumeItemTips(costsOfDeed('lock'))
      this.close()
    }, 'MsgCarryBagItemDataUpdate')
  }

  protected drawActions({ enter, lock }: Carried): void {
    this.part('btnSX', BtnFace).show('gold', enter ? (lock ? UNLOCK : LOCK) : CARRY)
    this.part('ndGold', Cost).show(costsOfDeed('lock'))
    this.shown('ndGold', !!enter && !lock)
  }

  clickEnterFunc(): void {
    const { uid, enter, lock } = this.item
    const { used, quota } = locksOf(this.creature)
    if (!enter) this.carry({ beside: ordinaryOf(this.creature) })
    else if (lock) this.locking.ask(Proto_MAP.Bag.MsgLockReq, { bagType: CARRY_BAG, uid })
    else if (used >= quota) refuse(used ? NO_LOCKS_LEFT : NO_LOCKS_YET)
    else if (canPay(costsOfDeed('lock')))
      this.locking.ask(Proto_MAP.Bag.MsgLockReq, { bagType: CARRY_BAG, uid, lock: 1 })
  }
}
