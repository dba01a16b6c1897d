import { classNamed, Node, type NodeRecord, type Size } from '#engine'
import { looks } from '../../core/component/sprite_list'
import { Piece } from '../../core/kit'
import { LitSceneJs } from '../../global'
import type { map_entity } from '../../map/map_entity'
import { map_small } from '../../map/map_small'

// What the map in the corner and the large map have in common.

/** In front of all that stands on the map. */
export const FRONT = 202
/** How far the role sees in the fog, in pixels of the map. */
export const BRUSH = 96

/** The pattern of the role's marker; the look of "spRole" goes by the sex. */
export const RoleMarker = (): NodeRecord => (
  <node name="ndRole" hidden>
    <Piece name="spRole" is="pin-1" anchor={[0.5, 0.05]} use={looks('skin/pin-1', 'skin/pin-2')} />
  </node>
)

/** A small map of the scene group's kind, still to be loaded. Its `holder` has the scale. */
export function addSmallMap(group: number, holder: Node, view: Size): map_entity {
  const type = classNamed(LitSceneJs[group] ?? '') ?? map_small
  const small = new Node('litMap').addComponent(type) as map_entity
  small._mapScale = holder.scaleX
  small.newSize = view
  holder.addChild(small.node)
  return small
}
