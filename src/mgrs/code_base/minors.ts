import { globals, lang } from '../../global'
import { transformSecondToData } from './durations'
import { formatString, toUpperCase } from './texts'

/** Whose limits apply, by age band. */
const ageText = (age: number) => lang.RealNameTips[16 + age]

/** Why a minor may not pay the amount; nothing when the payment may go ahead. */
export function getRealNameBuy(amount: number) {
  const limit = globals.GameLimit
  if (!limit || limit.Age > 3) return undefined
  const tips = lang.RealNameTips
  let reason: string | undefined
  if (limit.Age < 2) reason = tips[3]
  else if (amount + limit.AllPay > limit.MonthPay) reason = formatString(tips[5], limit.MonthPay)
  else if (amount > limit.OncePay) reason = formatString(tips[4], limit.OncePay)
  else return undefined
  return formatString(tips[2], ageText(limit.Age), reason)
}

/** A play time below 0, or of a day and more, is no limit. */
export function hasDailyLimit(): boolean {
  const left = globals.GameLimit?.GameTime ?? -1
  return left >= 0 && left < 86400
}

/** How long a minor may still play today; nothing when the time is used up. */
export function getRealNameTime() {
  const limit = globals.GameLimit
  const left = transformSecondToData(limit?.GameTime)
  if (!limit || !left) return undefined
  const tips = lang.RealNameTips
  const rule = limit.Age === 0 ? tips[22] : tips[limit.TimeLength === 3 ? 20 : 21]
  return formatString(tips[7], ageText(limit.Age), rule, left.H, left.M, left.S)
}

/** What a minor reads whose time for today is used up. */
export function getRealNameTimeUp() {
  const tips = lang.RealNameTips
  // Elsewhere the rule stands behind the player's age.
  const rule = toUpperCase(tips[globals.GameLimit?.TimeLength === 3 ? 20 : 21] ?? '')
  return `${rule}${tips[24]}`
}

/** What the real-name pop-up needs besides its text. */
export const getRealNameTipsData = () => ({
  title: lang.TxtWenXinTips,
  surename: lang.StrSure,
  showsure: true,
  showclose: false,
  zindex: 100,
})

/** The pop-up with the play time left, for the button that shows it. */
export const getTipsDataAtBtnId = (btnId: number) =>
  btnId === 1169 ? { ...getRealNameTipsData(), str: getRealNameTime() } : undefined
