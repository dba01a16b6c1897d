import { text } from '../../../mgrs/code_base/say'
import type { Creature } from '../../formation'

const FIRST_NAME = 1001303

/** The six attributes of a creature; all are 0 without one. */
export const basicStats = (creature: Creature | undefined) =>
  [0, 1, 2, 3, 4, 5].map((at) => {
    const { type = at + 1, value = 0 } = creature?.attrList[at] ?? {}
    return { type, value, name: text(FIRST_NAME + at) }
  })
