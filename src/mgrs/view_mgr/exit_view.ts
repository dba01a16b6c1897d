import { SceneView, TaskViewNum } from '../../global'
import { layoutNamed } from '../../layouts/names'

/** Where a kind of scene hides the bottom bar, its own view holds the only way out: it lasts as long as one stays there. */
export function exitViewOf(kind = 0) {
  const { hideBot, keepUI, openUI = 0 } = SceneView[kind] ?? {}
  const name = (hideBot || keepUI) && TaskViewNum[openUI]?.viewName
  return name ? layoutNamed(name) : undefined
}
