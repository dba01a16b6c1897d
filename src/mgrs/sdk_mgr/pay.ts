import { host as page, settings } from '../../config'
import { globals } from '../../global'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { refuse, spoken } from '../code_base/say'
import { type HostAnswer, type PayAnswer, readAnswer } from './host_page'
import { callNativeMethod, isNative } from './native'
import { ReportDataType } from './reports'
import { getRoleInfo, getRoleInfoArr } from './role_record'

export interface PayRequest {
  /** Row of the table `recharge`. */
  payId: number
  args?: string | number | undefined
  succ?(answer?: PayAnswer): void
  fail?(answer?: PayAnswer): void
}

const NO_PAYMENTS = [
  '当前平台暂不支持支付',
  'Payments don’t work here',
  '이곳에서는 결제할 수 없습니다',
] as const

/** The payment that waits for the host. A cancelled one gets no answer, so each request replaces it. */
let _payData: PayRequest | undefined

/** Pays for a row of the table `recharge`. The server gives the goods; the client only asks for its role again. */
export function requestRecharge(request: number | PayRequest, args?: string | number): void {
  const order = typeof request === 'object' ? request : { payId: request, args }
  _payData = order
  if (settings.RechargeClose) {
    _payData = undefined
    zqx.ViewMgr.showAlert({ describe: settings.RechargeCloseTips || spoken(NO_PAYMENTS) })
    return
  }
  const amount = zqx.CodeBase.getPriceAtPayId(order.payId)
  const price = Math.floor(Number(amount))
  if (!amount || Number.isNaN(price)) {
    _payData = undefined
    console.error('err: recharge ID error, id =', order.payId)
    return
  }
  if (!_checkRecharge(price)) {
    _payData = undefined
    return
  }
  globals.CurPayCost = price
  send(order)
}

function send({ payId, args }: PayRequest): void {
  const record = {
    ...getRoleInfoArr(getRoleInfo(), ReportDataType.Recharge),
    rechargeid: String(payId),
    paycount: String(settings.SdkPayTest ? 10 : countOf(payId)),
    args: String(args ?? '0'),
  }
  if (isNative()) callNativeMethod({ funcName: 'pay', param: record })
  else if (page.pay) {
    page.pay(record, (answer) => (answer?.result ? xqvPaySuccess(answer) : xqvPayFailed(answer)))
  } else {
    refuse(NO_PAYMENTS)
    xqvPayFailed()
  }
}

/** How many diamonds the row gives, written "type:count|…"; 1 for other goods. */
function countOf(payId: number): number {
  const count = Config('recharge')?.[payId]?.diamonds?.split('|')[0]?.split(':')[1]
  return Math.floor(Number(count)) || 1
}

/** Tells a minor why the payment is refused. */
function _checkRecharge(price: number): boolean {
  const { getRealNameBuy, getRealNameTipsData } = zqx.CodeBase
  const str = getRealNameBuy(price)
  if (str === undefined) return true
  zqx.ViewMgr.showRealNamePop({ ...getRealNameTipsData(), str, showsure: true })
  return false
}

function _addAllPayCost(): void {
  if (globals.GameLimit) globals.GameLimit.AllPay = (globals.GameLimit.AllPay || 0) + globals.CurPayCost
}

export function xqvPaySuccess(answer?: HostAnswer<PayAnswer>): void {
  globals.RechargeSuccess = true
  _addAllPayCost()
  settle('succ', answer)
}

export function xqvPayFailed(answer?: HostAnswer<PayAnswer>): void {
  settle('fail', answer)
}

function settle(outcome: 'succ' | 'fail', answer: HostAnswer<PayAnswer>): void {
  const request = _payData
  _payData = undefined
  globals.CurPayCost = 0
  zqx.Game?.sheetClosed()
  request?.[outcome]?.(readAnswer(answer))
}
