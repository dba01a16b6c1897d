import { zqx } from '../../../zqx'

export const DETECTORS = [80003, 80004, 80005]
/** Seconds that a detector works before it is heard. */
export const SEARCH = 1.2

export const isDigging = () => zqx.NewStore.getData('AlliArchaeology').detectStatus === 1

const HINTS = [
  { beyond: 14, text: 1003512 },
  { beyond: 7, text: 1003513 },
  { beyond: 1, text: 1003514 },
]

/** The text that tells how far the treasure is; nothing where it lies. */
export const hintAt = (distance: number) => HINTS.find(({ beyond }) => distance > beyond)?.text
