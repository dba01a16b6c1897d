import { lang } from '../../global'
import { getPriceAtPayId } from '../../mgrs/code_base/rewards'

/** What a row of `recharge` costs, with the sign of the money. */
export const priceText = (rechargeId: number) => `${lang.MoneySign}${getPriceAtPayId(rechargeId)}`
