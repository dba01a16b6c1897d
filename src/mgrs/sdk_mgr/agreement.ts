import { settings } from '../../config'
import { globals } from '../../global'
import { zqx } from '../../zqx'
import { callNativeMethod } from './native'

/** A text of the agreement; a flag is off when it is absent, 0 or "0". */
export interface AgreementEntry {
  title?: string
  content?: string
  /** Caption of its button. */
  button?: string
  icon?: string
  /** The login screen links to it. For the entry "age": the age. */
  open?: string | number
  /** The agreement view has a button for it. */
  show?: string | number
  /** The line beside the tick box names it. */
  toggle?: string | number
  /** What its button does in place of showing the text. */
  click?: () => void
}

/** The navigation service's description; the entries "explain" and "age" have parts of their own. */
export interface Agreement {
  result?: boolean
  /** With `result`: it has to be accepted before the login. */
  cmopen?: boolean
  notice?: Record<string, AgreementEntry>
  toggle?: string | number
  toggleTips?: string
  toggleTitle?: string
  toggleSplit?: string
  /** What the agreement view shows: 1 the agreement to be accepted, 2 the age rating. */
  type?: 1 | 2
  sureCall?: () => void
  cancelCall?: () => void
}

/** The native host's description; `call` names its function that shows the page. */
export interface NativeAgreement {
  agetips?: { btn: string; call: string }
  notice?: { btn: string; icon?: string; call: string }[]
  explain?: { title?: string; content?: string }
  noticeTips?: string
  noticeTitle?: string
  noticeSplit?: string
  type?: 1 | 2
}

/** What the navigation service or the native host says; what is empty there may be `null`. */
export const readAgreement = <Form extends Agreement | NativeAgreement>(answer: Form | null): Form =>
  JSON.parse(JSON.stringify(answer ?? {}), (_, value) => value ?? undefined)

/** Puts the age badge and the links to the texts on the login screen. */
export function fillLoginScreen({ result, cmopen, notice = {} }: Agreement): void {
  const screen = zqx.Game.jsLogin
  if (!screen) return
  screen.removeStrBtns()
  const { age, ...entries } = notice
  const rating = String(age?.open ?? 0)
  showAge(result && cmopen && !['0', '1'].includes(rating) ? rating : undefined)
  for (const { open, button = '', icon = '', title, content } of Object.values(entries)) {
    if (String(open) === '0' || button.length < 2) continue
    const text = { title, content, isClose: true, isBotBtn: false, isContentBtn: false }
    const click = () => zqx.ViewMgr.showUI('login_agreement_sys', (view) => view.setContent(text))
    screen.addStrBtn({ icon, name: button, click })
  }
}

function showAge(rating: string | undefined): void {
  const screen = zqx.Game.jsLogin
  if (screen?.ndBtnAgreement) screen.ndBtnAgreement.active = rating !== undefined
  if (rating !== undefined) screen?.setAgeTips(rating)
}

// The native host

/** The functions that the host has offered for its own pages. */
const offered = new Set<string>()

/** Texts from elsewhere may name a function too: only what the host has offered is called. */
export function openNativePage(funcName: string): void {
  if (offered.has(funcName)) callNativeMethod({ funcName })
  else console.error('the host offers no such page:', funcName)
}

/** The same for the native host. */
export function fillFromNative(answer: NativeAgreement): void {
  const { agetips, notice = [], explain } = answer
  const links = explain?.content?.matchAll(/param\s*=\s*['"]([^'"]+)/g) ?? []
  const named = [agetips?.call, ...notice.map(({ call }) => call), ...[...links].map(([, call]) => call)]
  for (const call of named) if (call) offered.add(call)

  const screen = zqx.Game.jsLogin
  screen?.setNdAgreement(answer)
  if (agetips) showAge(agetips.btn)
  for (const { btn, icon = '', call } of notice) {
    screen?.addStrBtn({ icon, name: btn, click: () => openNativePage(call) })
  }
}

/** What the player has to accept before the login, if anything. */
export function agreementToAccept(): Agreement | undefined {
  const json = globals.AgreementJson
  if (!json || settings.CloseAgreement) return undefined
  if ('cmopen' in json) return json.result && json.cmopen ? json : undefined
  if (!('explain' in json) || !json.explain) return undefined
  const pages = (json.notice ?? [])
    .filter(({ call }) => call !== 'userCenter')
    .map(({ btn, call }) => ({ button: btn, show: 1, click: () => openNativePage(call) }))
  return { notice: { explain: json.explain, ...Object.fromEntries(pages.entries()) } }
}
