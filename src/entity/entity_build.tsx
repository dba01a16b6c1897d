import { Piece } from '../core/kit'

/** A building that somebody puts on a map: its picture stands on its shadow. */
export const layout = (
  <node>
    <Piece name="icon_ty" is="shadow" />
    <sprite name="spBuild" anchor={[0.5, 0]} />
  </node>
)
