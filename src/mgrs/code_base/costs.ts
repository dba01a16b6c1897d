import { globals, MoneyId, MoneyTypeName } from '../../global'
import { zqx } from '../../zqx'
import { heldOf, itemName } from './items'
import { openDesignatedUI } from './navigation'
import { sayWhyNot } from './refusal'
import { formatString, getI18nValue } from './texts'

/** What a check asks for; an item record of a cost list serves as one. */
export interface Cost {
  id?: number
  count?: number | string
  /** The count itself where `count` is shortened for display. */
  rawCount?: number
  /** Of one unit, for a currency. */
  price?: number
  /** Explains a shortage to the player. */
  showpop?: boolean
  /** Whether the way to more closes all views; yes unless `false`. */
  closeallui?: boolean
  /** Currency key, when there is no id. */
  icon?: string
}

const RECHARGE = 18
const SHOP = 71

const needed = (cost: Cost, count?: number) => Number(cost.rawCount ?? cost.count ?? count ?? 1)

const lacking = (id: number) => formatString(getI18nValue(1001126), itemName(id))

/** Whether the player holds enough of an item or a currency. */
export function itemEnough(cost: Cost, count?: number, closeAll?: boolean): boolean {
  const id = cost.id ?? 0
  if (MoneyTypeName[id]) return priceEnough(cost, count, closeAll)
  if (heldOf(id) >= needed(cost, count)) return true
  if (cost.showpop === true) sayWhyNot(lacking(id))
  return false
}

/** The same for a currency, by price and count. */
export function priceEnough(cost: Cost, count?: number, closeAll?: boolean): boolean {
  const id = cost.id ?? Number(MoneyId[cost.icon ?? ''])
  const need = Math.floor(cost.price ?? 1) * needed(cost, count)
  if (!MoneyTypeName[id] || need <= heldOf(id)) return true
  if (cost.showpop === true) explainShortage(id, (cost.closeallui ?? closeAll) !== false)
  return false
}

function explainShortage(currency: number, closeAll: boolean) {
  if (currency === 1) {
    const silent = globals.FirstOpenChangeName && zqx.DataMgr.getDataInst('MainBtn').readReminder()
    if (silent) showGoldNotEnough()
    else zqx.ViewMgr.showUI('role_putin_pop')
  } else if (currency === 2) {
    zqx.ViewMgr.showAlert({
      title: getI18nValue(1001017),
      describe: getI18nValue(1001137),
      sureText: getI18nValue(1001048),
      cancelText: getI18nValue(1001020),
      showCloseBtn: false,
      sureCallback() {
        if (closeAll) zqx.ViewMgr.closeAllUI()
        else zqx.ViewMgr.closeUI('common_alert6_pop')
        openDesignatedUI(SHOP)
      },
    })
  } else if (currency <= 17) {
    sayWhyNot(itemName(currency) + getI18nValue(1002389))
  } else {
    sayWhyNot(currency === 21 ? getI18nValue(1001978) : lacking(currency))
  }
}

/** Leads a player without diamonds to the recharge shop. */
export function showGoldNotEnough() {
  zqx.ViewMgr.showAlert({
    describe: getI18nValue(1001047),
    sureText: getI18nValue(1001048),
    sureCallback() {
      zqx.ViewMgr.closeAllTipsOrPop()
      openDesignatedUI(RECHARGE)
    },
  })
}
