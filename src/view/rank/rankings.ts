import { passLv, roleData } from '../../mgrs/code_base/role'
import { text } from '../../mgrs/code_base/say'
import type { PieceName } from '../../skin/piece'
import { zqx } from '../../zqx'

/** One of the ranking lists. */
export interface Ranking {
  /** What the server calls it. */
  type: number
  name: number
  icon: PieceName
  /** The text around a value. */
  text: number
  /** Large values are written in full. */
  full?: boolean
  /** It ranks creatures; their species come with the values. */
  creatures?: boolean
  /** The player's own value. */
  own(): number
}

const POWER = 1001496

export const RANKINGS: readonly Ranking[] = [
  { type: 124, name: 1002530, icon: 'icon-battle', text: POWER, own: () => roleData().power ?? 0 },
  {
    type: 11,
    name: 1002531,
    icon: 'icon-map',
    text: 1002535,
    full: true,
    own: passLv,
  },
  {
    type: 125,
    name: 1002532,
    icon: 'icon-creature',
    text: POWER,
    creatures: true,
    own: () => zqx.DataMgr.getDataInst('Spirit').getTeamMaxPowerFunc(),
  },
  { type: 10, name: 1002533, icon: 'cur-exp', text: 1002572, own: () => roleData().lv ?? 0 },
  {
    type: 123,
    name: 1002534,
    icon: 'element-4',
    text: 1002536,
    own: () => zqx.NewStore.getData('SpelunkData').data?.floor ?? 0,
  },
]

/** From here on values are shortened. */
const LARGE = 10_000

/** A ranked value with what it is. */
export function valueText({ text: around, full }: Ranking, value = 0): string {
  return text(around, full ? value : zqx.CodeBase.formatNumToBig(value, undefined, LARGE))
}
