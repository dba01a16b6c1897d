import type { NodeRecord } from '#engine'
import { Piece } from '../../core/kit'
import { GearSheet } from '../gear'

/** The sheets "before" and "after", for a window 688 wide. */
export const BeforeAfter = (): NodeRecord => (
  <row gap={4} align="start">
    <GearSheet name="before" width={276} />
    <node width={48} height={104}>
      <Piece is="stat-arrow" width={44} height={44} />
    </node>
    <GearSheet name="after" width={276} />
  </row>
)
