import type { Node } from '#engine'
import { zqx } from '../../zqx'

/**
 * Shows one screen by itself, for those who build it: "?view=NAME&data=JSON". In the console, `shown` is its class.
 */
export function openGallery(query: URLSearchParams): void {
  const name = query.get('view')
  if (!name) return
  const data = JSON.parse(query.get('data') ?? 'null') ?? undefined
  zqx.Game.ndLogin.active = false
  zqx.ResMgr.initConfigData(() => {
    zqx.Game._initLanguage()
    zqx.ViewMgr.showUI(name, (view, root: Node) => Object.assign(globalThis, { shown: view, root }), 0, data)
  }, 'config.zip')
}
