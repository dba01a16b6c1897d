import { settings } from './config'
import { openPage } from './engine/draw'
import { openScene } from './scenes'
import { loadLoginSkin } from './skin/atlas'
import './skin/text_styles'

await loadLoginSkin()
await openPage(document.body)
await openScene(settings.LaunchScene || 'game')
document.getElementById('opening')?.remove()

if (settings.LOCAL_DEBUG) {
  const { openGallery } = await import('./view/game/gallery')
  openGallery(new URLSearchParams(location.search))
}
