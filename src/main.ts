import { host, missingSettings, settings } from './config'
import { openPage } from './engine/draw'
import { openScene } from './scenes'
import { loadLoginSkin } from './skin/atlas'
import './skin/text_styles'

/** Not awaited by the module itself: the scripts that come later import this one. */
async function start(): Promise<void> {
  const missing = missingSettings(host)
  if (missing.length) console.error(`The game finds no server: settings.js has to set ${missing.join(', ')}`)
  try {
    await Promise.all([loadLoginSkin(), openPage(document.body)])
  } catch (error) {
    document.getElementById('unable')?.removeAttribute('hidden')
    throw error
  }
  await openScene(settings.LaunchScene || 'game')
  document.getElementById('opening')?.remove()

  if (settings.LOCAL_DEBUG) {
    const { openGallery } = await import('./view/game/gallery')
    openGallery(new URLSearchParams(location.search))
  }
}

// The scripts have just run for long: the page may draw before the renderer starts.
setTimeout(start)
