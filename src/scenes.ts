import { instantiate, stage } from '#engine'
import { loadLayout } from './layouts'

/** Puts the layout of that name in the place of everything that is there. */
export async function openScene(name: string): Promise<void> {
  const scene = await loadLayout(name)
  stage.scene.clear()
  stage.scene.addChild(instantiate(scene))
}
