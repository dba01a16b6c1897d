import { text } from '../../mgrs/code_base/say'

const NAMES = new Map([
  ['mine', 1002957],
  ['dailyCopy', 1002959],
  ['singlePass', 1002956],
])
const OTHER = 1002958

/** The name of a kind of play whose rewards were missed. */
export const nameOfKind = (kind: string) => text(NAMES.get(kind) ?? OTHER)
