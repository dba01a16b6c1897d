import type { Node } from '#engine'
import { layoutNamed } from '../../layouts/names'
import { loadLateSkin, loadSkin } from '../../skin/atlas'
import { zqx } from '../../zqx'
import { showCells } from './cell_gallery'

/**
 * Shows one screen by itself, for those who build it: "?view=NAME&data=JSON". In the console, `shown` is its class.
 * With a list as its data it is a cell, and is shown once for each entry.
 */
export function openGallery(query: URLSearchParams): void {
  const name = query.get('view')
  if (!name) return
  const data = JSON.parse(query.get('data') ?? 'null') ?? undefined
  hideLogin(name)
  void loadSkin()
  void loadLateSkin()
  zqx.ResMgr.initConfigData(() => {
    zqx.Game._initLanguage()
    if (Array.isArray(data)) return showCells(name, data)
    zqx.ViewMgr.showUI(
      layoutNamed(name),
      (view, root: Node) => Object.assign(globalThis, { shown: view, root }),
      0,
      data,
    )
  }, 'config.zip')
}

const LOGIN_POPS: readonly string[] = [
  'login_agreement_sys',
  'login_account_pop',
  'sdk_login_pop',
  'login_GongG_pop',
]

/** The login goes on beneath the gallery, and would put its questions on top of it. */
function hideLogin(wanted: string): void {
  const { ViewMgr } = zqx
  const showUI = ViewMgr.showUI.bind(ViewMgr)
  zqx.Game.ndLogin.active = false
  ViewMgr.closeAllUI()
  ViewMgr.showUI = (name, ...opening) => {
    if (name === wanted || !LOGIN_POPS.includes(name)) showUI(name, ...opening)
  }
}
