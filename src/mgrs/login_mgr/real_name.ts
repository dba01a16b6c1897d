import { settings } from '../../config'
import { globals } from '../../global'
import { isPrivate } from '../../lib/private_address'
import { zqx } from '../../zqx'
import { spoken, type Translated } from '../code_base/say'
import { askNavigation, platform } from './navigation'

/** What the navigation service knows of the player's age; hours of the day, the other times in seconds. */
interface PlayerAge {
  accid: string | number
  /** 0 to 3 for minors. */
  old: number
  once_recharge: number
  month_recharge: number
  recharge: number
  remain_playtime: number
  allow_playtime: number
  start_playtime: number
  end_playtime: number
}

export interface RealNameAnswer {
  result?: boolean
  /** Why it was refused. */
  msg?: string
  data?: PlayerAge
}

export interface Registration {
  name?: string
  cardid?: string
  account: string
  password: string
  /** Without an answer when the request failed. True accepts the login. */
  callfunc(answer?: RealNameAnswer): boolean
}

const NOT_SENT: Translated = [
  '此地址没有 HTTPS 保护，密码没有发送。',
  'Your password was not sent, because this address isn’t protected by HTTPS.',
  '이 주소는 HTTPS로 보호되지 않아 비밀번호를 보내지 않았습니다.',
]

const ADULT = 4
const HOUR = 3600

export function requestRealNameRegister({ name, cardid, account, password, callfunc }: Registration): void {
  if (!settings.LOCAL_DEBUG && !isPrivate(settings.HOST)) {
    console.error('The registration is not sent: the navigation service is not reached by https')
    callfunc({ result: false, msg: spoken(NOT_SENT) })
    return
  }
  const fields = { plat: platform(), name, id_card: cardid, account, password }
  askNavigation<RealNameAnswer>('Notice', 'getValidationInfo', fields, {
    succ: (answer) => _realNameRegisterRes(answer, callfunc),
    fail: () => callfunc(),
  })
}

function _realNameRegisterRes(answer: RealNameAnswer, callfunc: Registration['callfunc']): void {
  const { result, data } = answer
  if (result === undefined) {
    console.error('the registration was not answered')
    return
  }
  if (!result) {
    callfunc(answer)
    return
  }
  if (!data?.accid) {
    console.error('the registration names no account')
    callfunc()
    return
  }
  const age = inNumbers(data)
  globals.GameLimit = age.old < ADULT ? limitsOf(age) : null
  if (!callfunc(answer)) return
  zqx.LoginMgr.account = String(data.accid)
  globals.Account = String(data.accid)
}

/** Some services send numbers as texts, and null for a limit that there isn't. */
const inNumbers = ({ accid, old, ...limits }: PlayerAge): PlayerAge => ({
  accid,
  old: Number(old),
  ...(Object.fromEntries(
    Object.entries(limits).map(([name, value]) => [name, Number(value ?? undefined)]),
  ) as typeof limits),
})

const limitsOf = (age: PlayerAge) => ({
  RealName: age.old > 0,
  OncePay: age.once_recharge,
  MonthPay: age.month_recharge,
  AllPay: age.recharge || 0,
  GameTime: age.remain_playtime,
  TimeLength: age.allow_playtime / HOUR,
  Age: age.old,
  TimeLimit: { start: age.start_playtime * HOUR, ended: age.end_playtime * HOUR },
})
