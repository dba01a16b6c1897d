import type { NodeProps, NodeRecord } from '#engine'
import { SLOTS, TEAMS } from '../../mgrs/code_base/teams'

const CHIPS = 68
const GAP = 12

interface TeamPlacesProps extends NodeProps {
  /** Without it there is one team, and no chips. */
  team?: ((team: number) => NodeRecord) | undefined
  slot: (slot: number, size: number) => NodeRecord
}

/** Where the three teams' chips stand, and the six slots that share the width under them. */
export function TeamPlaces({ team, slot, width = 684, ...props }: TeamPlacesProps): NodeRecord {
  const size = (width + GAP) / SLOTS.length - GAP
  return (
    <node width={width} height={size + (team ? CHIPS : 0)} {...props}>
      {team && (
        <row left={0} top={0} gap={8}>
          {TEAMS.map(team)}
        </row>
      )}
      <row bottom={0} gap={GAP}>
        {SLOTS.map((at) => slot(at, size))}
      </row>
    </node>
  )
}
