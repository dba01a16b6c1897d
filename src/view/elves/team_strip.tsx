import type { NodeRecord } from '#engine'
import { TeamPlaces } from '../../core/kit'

const TOP = 100
/** Where the strip ends, from the top of the window. */
export const STRIP_END = 272

/** The team strip below the header; the roster lays its own over that of the creature screen. */
export const HeadStrip = (props: Parameters<typeof TeamPlaces>[0]): NodeRecord => (
  <TeamPlaces centerX={0} top={TOP} {...props} />
)
