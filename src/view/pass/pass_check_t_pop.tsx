import { Pop } from '../../core/kit'
import { text } from '../../mgrs/code_base/say'
import { view_base } from '../view_base'
import { pass_check_buyLevel_view_unit } from './pass_check_buyLevel_view_unit'
import { pass_check_buyPass_view_unit } from './pass_check_buyPass_view_unit'
import { type Purchase, PurchaseType } from './purchase'

declare module '../../newStore' {
  interface DesignEvents {
    /** The pass has changed, so what a purchase shows is old. */
    su_closeView_tips: undefined
  }
}

export const layout = (
  <Pop>
    <prefab name="premium" is="pass_check_buyPass_view_unit" hidden />
    <prefab name="levels" is="pass_check_buyLevel_view_unit" hidden />
  </Pop>
)

/** Holds one of the pass's two purchases. */
export class pass_check_t_pop extends view_base {
  private purchase!: Purchase

  override initData(purchase: Purchase): void {
    if (!purchase?.rwdList) throw new Error('It opens only from the pass')
    this.purchase = purchase
  }

  override initWidget(): void {
    const isPremium = this.purchase.type === PurchaseType.premium
    const panel = isPremium
      ? this.part('premium', pass_check_buyPass_view_unit)
      : this.part('levels', pass_check_buyLevel_view_unit)
    this.write('txtTitle', text(isPremium ? 1002850 : 1002849))
    panel.node.active = true
    panel.initData(0, this.purchase)
    this.addStateLister(() => this.close(), 'su_closeView_tips')
  }
}
