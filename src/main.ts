import { settings } from './config'
import { openPage } from './engine/draw'
import { openScene } from './scenes'
import { loadSkin } from './skin/atlas'
import { fontsReady } from './skin/fonts'
import './skin/text_styles'

await Promise.all([loadSkin(), fontsReady()])
await openPage(document.body)
await openScene(settings.LaunchScene || 'game')
document.getElementById('opening')?.remove()

if (settings.LOCAL_DEBUG) {
  const { openGallery } = await import('./view/game/gallery')
  openGallery(new URLSearchParams(location.search))
}
