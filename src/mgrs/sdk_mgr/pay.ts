import { host as page, settings } from '../../config'
import { Whirls } from '../../core/component/whirls'
import { globals } from '../../global'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { NO_ANSWER, refuse, spoken, type Translated } from '../code_base/say'
import { type HostAnswer, type PayAnswer, readAnswer } from './host_page'
import { callNativeMethod, isNative } from './native'
import { ReportDataType } from './reports'
import { getRoleInfo, getRoleInfoArr, type ReportRecord } from './role_record'

export interface PayRequest {
  /** Row of the table `recharge`. */
  payId: number
  args?: string | number | undefined
  /** So many can still be bought, as the screen shows it; without it there is no limit. */
  left?: number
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

/** Seconds after a payment in which its goods may be on their way. */
const DELIVERY = 60

/** How many were left after the last payment, by the order's key. */
const paid = new Map<string, { left: number; at: number }>()

/** What was paid for lately may still be on its way, and the screen doesn't know of it. */
function toPay({ key, left = Infinity }: Pick<Order, 'key' | 'left'>): number {
  const last = paid.get(key)
  const isOnItsWay = last && zqx.CodeBase.getServTime() - last.at < DELIVERY
  return isOnItsWay && left < Infinity ? Math.min(left, last.left) : left
}

/** One that has gone to the host. While its spinner turns, which `endWhirl` ends, the same doesn't go out again. */
interface Order extends PayRequest {
  key: string
  price: number
  endWhirl?: (() => void) | undefined
}

/** What the host has not answered, the latest last. A cancelled one may get no answer. */
const _payData = new Set<Order>()

function beginOrder(order: Order): void {
  order.endWhirl = new Whirls(zqx.Game).awaitTapped()
  _payData.add(order)
  const tellsAll = !isNative() && !page.init
  if (tellsAll) return
  const cancelled = () => {
    order.endWhirl?.()
    order.endWhirl = undefined
  }
  // The app's own sheet may hold the game back meanwhile.
  setTimeout(cancelled, CANCELLED * 1000)
}

function endOrder(order: Order): boolean {
  order.endWhirl?.()
  return _payData.delete(order)
}

/** Pays for a row of the table `recharge`. The server gives the goods; the client only asks for its role again. */
export function requestRecharge(request: number | PayRequest, args?: string | number): void {
  const order: PayRequest = typeof request === 'object' ? request : { payId: request, args }
  const key = keyOf(order)
  if (toPay({ ...order, key }) <= 0 || [..._payData].some((other) => other.key === key && other.endWhirl))
    return refuse(UNDER_WAY)
  if (settings.RechargeClose) {
    zqx.ViewMgr.showAlert({ describe: settings.RechargeCloseTips || spoken(NO_PAYMENTS) })
    return
  }
  const amount = zqx.CodeBase.getPriceAtPayId(order.payId)
  const price = Math.floor(Number(amount))
  if (!amount || Number.isNaN(price)) {
    console.error('err: recharge ID error, id =', order.payId)
    return
  }
  if (_checkRecharge(price)) send({ ...order, key, price })
}

const keyOf = ({ payId, args }: PayRequest) => {
  const { roleId, zoneId } = getRoleInfo()
  return [zoneId, roleId, payId, args].join()
}

function send(order: Order): void {
  const { payId, args } = order
  const record = {
    ...getRoleInfoArr(getRoleInfo(), ReportDataType.Recharge),
    rechargeid: String(payId),
    paycount: String(settings.SdkPayTest ? 10 : countOf(payId)),
    args: String(args ?? '0'),
  }
  if (!isNative() && !page.pay) {
    refuse(NO_PAYMENTS)
    return settle('fail', order)
  }
  beginOrder(order)
  if (isNative()) callNativeMethod({ funcName: 'pay', param: record })
  else void askPage(record, order)
}

async function askPage(record: ReportRecord, order: Order): Promise<void> {
  const done = (answer?: PayAnswer) => {
    if (!endOrder(order)) {
      // A failure was told too early.
      if (answer?.result) notePaid(order)
    } else if (answer?.result) succeed(order, answer)
    else fail(order, answer)
  }
  try {
    await page.pay?.(record, done)
  } catch (error) {
    console.error('the page could not take a payment', error)
    if (!endOrder(order)) return
    // The money may have gone all the same.
    notePaid(order)
    fail(order, undefined, NO_ANSWER)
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

function _addAllPayCost(price: number): void {
  if (globals.GameLimit) globals.GameLimit.AllPay = (globals.GameLimit.AllPay || 0) + price
}

/** What a host answers by itself names no order: it is about the latest, and ends all. */
function endAll(): Order | undefined {
  const latest = [..._payData].at(-1)
  for (const order of _payData) endOrder(order)
  return latest
}

export function xqvPaySuccess(answer?: HostAnswer<PayAnswer>): void {
  succeed(endAll(), answer)
}

export function xqvPayFailed(answer?: HostAnswer<PayAnswer>): void {
  fail(endAll(), answer)
}

function notePaid(order: Order | undefined): void {
  globals.RechargeSuccess = true
  if (order) paid.set(order.key, { left: toPay(order) - 1, at: zqx.CodeBase.getServTime() })
}

function succeed(order: Order | undefined, answer: HostAnswer<PayAnswer>): void {
  notePaid(order)
  if (order) _addAllPayCost(order.price)
  settle('succ', order, answer)
}

function fail(order: Order | undefined, answer: HostAnswer<PayAnswer>, why: Translated = FAILED): void {
  refuse(why)
  settle('fail', order, answer)
}

function settle(outcome: 'succ' | 'fail', order?: Order, answer?: HostAnswer<PayAnswer>): void {
  zqx.Game?.sheetClosed()
  order?.[outcome]?.(readAnswer(answer))
}
