import type { Node } from '#engine'
import { settings } from '../../config'
import { layoutNamed } from '../../layouts/names'
import type { OpenData } from '../../mgrs/code_base/navigation'
import { loadLateSkin, loadSkin } from '../../skin/atlas'
import { zqx } from '../../zqx'
import { showCells } from './cell_gallery'

const SOMEBODY = 'veteran'

/**
 * Shows one screen, for those who build it: "?view=NAME&data=JSON" by itself, and with "&uid=ACCOUNT" after a login.
 * "?open=WAY&data=JSON" logs in and opens that way. In the console, `shown` is the screen's class. With a list as its
 * data, a view is a cell and is shown once for each entry.
 */
export function openGallery(query: URLSearchParams): void {
  const [name, way] = [query.get('view'), query.get('open')]
  const data = JSON.parse(query.get('data') ?? 'null') ?? undefined
  if (way) logIn(() => zqx.CodeBase.openDesignatedUI(Number(way), data as OpenData))
  else if (name && query.has('uid')) logIn(() => show(name, data))
  else if (name) showAlone(name, data)
}

function show(name: string, data: unknown): void {
  if (Array.isArray(data)) return showCells(name, data)
  zqx.ViewMgr.showUI(
    layoutNamed(name),
    (view, root: Node) => Object.assign(globalThis, { shown: view, root }),
    0,
    data,
  )
}

function showAlone(name: string, data: unknown): void {
  keepAway(LOGIN_POPS.filter((pop) => pop !== name))
  zqx.Game.ndLogin.active = false
  void loadSkin()
  void loadLateSkin()
  zqx.ResMgr.initConfigData(() => {
    zqx.Game._initLanguage()
    tellWhatLacks(name)
    show(name, data)
  }, 'config.zip')
}

/** By itself, a screen finds nothing of what the server tells, and may stay empty or fail. */
function tellWhatLacks(name: string): void {
  const { NewStore, ViewMgr } = zqx
  const getData = NewStore.getData.bind(NewStore)
  Error.stackTraceLimit = 50
  NewStore.getData = (key) => {
    const data = getData(key)
    // The managers ask, too.
    if (Object.keys(data).length || !new Error().stack?.includes(` ${name}.`)) return data
    NewStore.getData = getData
    const advice = `${name} needs a login (${key}): add &uid=${SOMEBODY} to the address.`
    console.warn(advice)
    ViewMgr.showTips(advice)
    return data
  }
}

/** As the account that the address names, or as somebody who has everything; nothing is asked, and no guide comes. */
function logIn(arrived: () => void): void {
  const { LoginMgr, NewStore } = zqx
  keepAway(LOGIN_POPS)
  Object.assign(settings, { CloseAgreement: true, OpenGuide: false })
  LoginMgr.getUrlAccount('uid')
  LoginMgr.account ??= SOMEBODY
  Object.defineProperty(LoginMgr, 'entersUnasked', { value: true })
  const first = NewStore.addStateLister(() => {
    NewStore.removeStateLister(first)
    arrived()
  }, 'LOGIN_INFO')
  // On a busy machine the player may have been asked already.
  zqx.Game.jsLogin.swithAccount()
}

const LOGIN_POPS: readonly string[] = [
  'login_agreement_sys',
  'login_account_pop',
  'sdk_login_pop',
  'login_GongG_pop',
]

/** The login goes on by itself, and would put its questions on top. */
function keepAway(names: readonly string[]): void {
  const { ViewMgr } = zqx
  const showUI = ViewMgr.showUI.bind(ViewMgr)
  ViewMgr.closeAllUI()
  ViewMgr.showUI = (name, ...opening) => {
    if (!names.includes(name)) showUI(name, ...opening)
  }
}
