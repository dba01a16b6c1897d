import { host as page, settings } from '../../config'
import { Whirls } from '../../core/component/whirls'
import { globals } from '../../global'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { refuse, spoken } from '../code_base/say'
import { type HostAnswer, type PayAnswer, readAnswer } from './host_page'
import { callNativeMethod, isNative } from './native'
import { ReportDataType } from './reports'
import { getRoleInfo, getRoleInfoArr, type ReportRecord } from './role_record'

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

const UNDER_WAY = [
  '这笔支付正在处理中',
  'This payment is still under way',
  '이 결제는 아직 처리 중입니다',
] as const
const FAILED = ['支付未完成', 'The payment didn’t go through', '결제가 완료되지 않았습니다'] as const

/** Apps don't tell that a payment was cancelled: after so many seconds the same can be ordered again. */
const CANCELLED = 30

/** The payment that waits for the host. A cancelled one gets no answer, so each request replaces it. */
let _payData: PayRequest | undefined

/** What the host is working on. While its spinner turns, which the entry ends, the same doesn't go out again. */
const orders = new Map<string, (() => void) | undefined>()

function beginOrder(key: string): void {
  const endWhirl = new Whirls(zqx.Game).awaitTapped()
  orders.set(key, endWhirl)
  const tellsAll = !isNative() && !page.init
  if (tellsAll) return
  const cancelled = () => {
    endWhirl()
    if (orders.get(key) === endWhirl) orders.set(key, undefined)
  }
  // The app's own sheet may hold the game back meanwhile.
  setTimeout(cancelled, CANCELLED * 1000)
}

function endOrder(key: string): boolean {
  orders.get(key)?.()
  return orders.delete(key)
}

/** Pays for a row of the table `recharge`. The server gives the goods; the client only asks for its role again. */
export function requestRecharge(request: number | PayRequest, args?: string | number): void {
  const order = typeof request === 'object' ? request : { payId: request, args }
  if (orders.get(keyOf(order))) return refuse(UNDER_WAY)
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

const keyOf = ({ payId, args }: PayRequest) => {
  const { roleId, zoneId } = getRoleInfo()
  return [zoneId, roleId, payId, args].join()
}

function send(order: PayRequest): void {
  const { payId, args } = order
  const record = {
    ...getRoleInfoArr(getRoleInfo(), ReportDataType.Recharge),
    rechargeid: String(payId),
    paycount: String(settings.SdkPayTest ? 10 : countOf(payId)),
    args: String(args ?? '0'),
  }
  if (!isNative() && !page.pay) {
    refuse(NO_PAYMENTS)
    return settle('fail')
  }
  const key = keyOf(order)
  beginOrder(key)
  if (isNative()) callNativeMethod({ funcName: 'pay', param: record })
  else void askPage(record, key)
}

async function askPage(record: ReportRecord, key: string): Promise<void> {
  const done = (answer?: PayAnswer) => {
    if (!endOrder(key)) {
      // A failure was told too early.
      if (answer?.result) globals.RechargeSuccess = true
    } else if (answer?.result) succeed(answer)
    else fail(answer)
  }
  try {
    await page.pay?.(record, done)
  } catch (error) {
    console.error('the page could not take a payment', error)
    done()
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

/** What a host answers by itself names no order. */
export function xqvPaySuccess(answer?: HostAnswer<PayAnswer>): void {
  for (const key of orders.keys()) endOrder(key)
  succeed(answer)
}

export function xqvPayFailed(answer?: HostAnswer<PayAnswer>): void {
  for (const key of orders.keys()) endOrder(key)
  fail(answer)
}

function succeed(answer: HostAnswer<PayAnswer>): void {
  globals.RechargeSuccess = true
  _addAllPayCost()
  settle('succ', answer)
}

function fail(answer: HostAnswer<PayAnswer>): void {
  refuse(FAILED)
  settle('fail', answer)
}

function settle(outcome: 'succ' | 'fail', answer?: HostAnswer<PayAnswer>): void {
  const request = _payData
  _payData = undefined
  globals.CurPayCost = 0
  zqx.Game?.sheetClosed()
  request?.[outcome]?.(readAnswer(answer))
}
