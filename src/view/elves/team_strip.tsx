import type { NodeProps, NodeRecord } from '#engine'
import { CELL, painted } from '../../core/kit'

export const TEAMS = [0, 1, 2]
export const SLOTS = [0, 1, 2, 3, 4, 5]

const TOP = 104
const TABS = 76
const CARD = CELL + 28
/** Where the strip ends, from the top of the window. */
export const STRIP_END = TOP + TABS + CARD

interface TeamStripProps extends NodeProps {
  team: (team: number) => NodeRecord
  slot: (slot: number) => NodeRecord
  /** Lies over another strip. */
  clear?: boolean
}

/** The places of the team buttons and the six slots below the header. */
export const TeamStrip = ({ team, slot, clear, ...props }: TeamStripProps): NodeRecord => (
  <node left={16} right={16} top={TOP} height={TABS + CARD} {...props}>
    <row left={16} top={0} gap={6}>
      {TEAMS.map(team)}
    </row>
    <node left={0} right={0} bottom={0} height={CARD} use={clear ? [] : painted('card')}>
      <row centerX={0} centerY={2} gap={8}>
        {SLOTS.map(slot)}
      </row>
    </node>
  </node>
)
