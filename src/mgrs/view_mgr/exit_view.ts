import { SceneView, TaskViewNum } from '../../global'
import { layoutNamed } from '../../layouts/names'

/** Where a scene group hides the bottom bar, its own view holds the only way out: it lasts as long as the group does. */
export function exitViewOf(group = 0) {
  const { hideBot, keepUI, openUI = 0 } = SceneView[group] ?? {}
  const name = (hideBot || keepUI) && TaskViewNum[openUI]?.viewName
  return name ? layoutNamed(name) : undefined
}
