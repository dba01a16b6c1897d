import type { NodeProps, NodeRecord } from '#engine'
import { Piece, painted, pressable, Txt } from '../../../core/kit'

/** The face of a talent or a halo that can be chosen: "spIcon" over "txtName", lit by "ndSelect". */
export const SkillTile = ({ children, ...props }: NodeProps): NodeRecord => (
  <node width={140} height={168} {...props} use={[painted('row'), pressable('didClick', { clickDelay: 0 })]}>
    <Piece name="ndSelect" is="row-on" cover hidden />
    <Piece is="cell-0" width={88} height={88} centerX={0} top={12}>
      <sprite name="spIcon" width={88} height={88} />
      {children}
    </Piece>
    <Txt
      name="txtName"
      as="mapName"
      left={8}
      right={8}
      top={102}
      height={52}
      align="center"
      valign="center"
      overflow="shrink"
    />
  </node>
)
