import type { RealNameAnswer, Registration } from '../../mgrs/login_mgr/real_name'
import { zqx } from '../../zqx'
import type { view_base } from '../view_base'

const numMinLen = 6

/** Logs in by real name. The view closes when the player may play; otherwise he is told why not. */
export function logInByRealName(view: view_base, form: Omit<Registration, 'callfunc'>): void {
  const fault = faultOf(form)
  if (fault) return say(zqx.CodeBase.getErrTxt(fault))
  const callfunc = (answer?: RealNameAnswer) => {
    const accepted = mayPlay(answer)
    if (accepted) view.close()
    return accepted
  }
  zqx.LoginMgr.requestRealNameRegister({ ...form, callfunc })
}

/** The row of `err` that says what is wrong with an account or its password. */
function faultOf({ account, password }: Omit<Registration, 'callfunc'>): number | undefined {
  const isBad = (text: string) => text.length < numMinLen || !/^[A-Za-z0-9]+$/.test(text)
  if (!account) return password ? 37005 : 37004
  if (isBad(account)) return 37006
  if (!password) return 37007
  return isBad(password) ? 37008 : undefined
}

/** Minors are told how long they may play. */
function mayPlay(answer?: RealNameAnswer): boolean {
  if (!answer?.result) {
    say(answer?.msg || zqx.CodeBase.getErrTxt(37021))
    return false
  }
  if (!zqx.TimeMgr._checkGameTimeLimit()) return false
  if (!zqx.CodeBase.hasDailyLimit()) return true
  const timeLeft = zqx.CodeBase.getRealNameTime()
  say(timeLeft ?? zqx.CodeBase.getRealNameTimeUp())
  return timeLeft !== undefined
}

function say(str: string): void {
  zqx.ViewMgr.showRealNamePop({ ...zqx.CodeBase.getRealNameTipsData(), str })
}
