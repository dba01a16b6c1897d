import { type Translated, worded } from '../../../core/kit'
import { Growth, growthOf } from '../../../mgrs/code_base/creatures'
import { configList } from '../../../tables/config_value'
import { type Owned, piecesIn, STONE_BAG } from '../bags'
import type { Creature } from '../frame'

export const SOCKETS = [1, 2, 3, 4]
const CONDITIONS = 10223

/** What stands on a closed socket, by the growth that opens it. */
const GOALS: Record<number, Translated> = {
  [Growth.LEVEL]: ['${str0}级', 'Lv.${str0}', 'Lv.${str0}'],
  [Growth.INTIMACY]: ['亲密${str0}', 'Bond ${str0}', '친밀 ${str0}'],
  [Growth.STAR]: ['${str0}星', '${str0} stars', '${str0}성'],
  [Growth.AWAKENING]: ['觉醒${str0}', 'Awaken ${str0}', '각성 ${str0}'],
  [Growth.RANK]: ['突破${str0}', 'Rank ${str0}', '돌파 ${str0}'],
  [Growth.EVOLUTION]: ['进化${str0}', 'Evolve ${str0}', '진화 ${str0}'],
}

export interface Socket {
  /** From 1. */
  key: number
  open: boolean
  /** What opens it, in a word. */
  goal: string
  stone: Owned | undefined
}

export function socketsOf(creature: Creature): Socket[] {
  const worn = piecesIn(STONE_BAG).filter(({ enter, owner }) => enter && owner === creature.uid)
  return SOCKETS.map((key) => {
    const [type = 0, least = Infinity] = (configList(CONDITIONS)[key - 1] ?? '').split(',').map(Number)
    const open = growthOf(creature, type).value >= least
    return { key, open, goal: worded(GOALS[type], least), stone: worn.findLast((stone) => stone.key === key) }
  })
}

/** The first socket that takes a stone. */
export const freeSocket = (creature: Creature): Socket | undefined =>
  socketsOf(creature).find(({ open, stone }) => open && !stone)
