import { instantiate, stage } from '#engine'
import { openPage } from './engine/draw'
import { loadLayout } from './layouts'
import { loadSkin } from './skin/atlas'
import { fontsReady } from './skin/fonts'
import './skin/text_styles'
import { Http } from './mgrs/http'
import { zqx } from './zqx'

await Promise.all([loadSkin(), fontsReady()])
await openPage(document.body)
stage.scene.addChild(instantiate(await loadLayout('game')))

const asked = new URLSearchParams(location.search)
Object.assign(zqx, { Http, LoginMgr: {}, TimeMgr: { resetOptionTimeCount() {}, getServTimes() {}, getServTimeZone: () => 8 } })
const view = asked.get('view')
if (view) zqx.ViewMgr.showUI(view, (shown) => Object.assign(globalThis, { shown }), 0, JSON.parse(asked.get('data') ?? 'null'))
