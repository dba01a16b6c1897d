import { instantiate, stage } from '#engine'
import { settings } from './config'
import { openPage } from './engine/draw'
import { loadLayout } from './layouts'
import { loadSkin } from './skin/atlas'
import { fontsReady } from './skin/fonts'
import './skin/text_styles'

const [scene] = await Promise.all([loadLayout('game'), loadSkin(), fontsReady()])
await openPage(document.body)
stage.scene.addChild(instantiate(scene))

if (settings.LOCAL_DEBUG) {
  const { openGallery } = await import('./view/game/gallery')
  openGallery(new URLSearchParams(location.search))
}
