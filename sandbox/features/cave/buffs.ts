import { HOUR, now } from '../../clock'
import { dice } from '../../dice'
import { type Tables, words } from '../../tables'
import type { Team } from '../battle/teams'

/** Whom a buff is on. */
export const [OURS, THEIRS] = [1, 2]

const FIRST = 1_410_501
const LASTS = 2 * HOUR

const STATS = [
  ['attack', '攻击', 'Attack', '공격'],
  ['defence', '防御', 'Defence', '방어'],
  ['speed', '速度', 'Speed', '속도'],
] as const
const EFFECTS = STATS.flatMap((stat) => [15, -15].map((percent) => ({ stat, percent })))

export const tables: Tables = {
  cardcharacter: Object.fromEntries(
    EFFECTS.map(({ stat: [, zh, en, kr], percent }, i) => {
      const amount = `${percent > 0 ? '+' : ''}${percent}%`
      const said = words(`${zh} ${amount}`, `${en} ${amount}`, `${kr} ${amount}`)
      return [FIRST + i, { name: said, des: said, describe: said, icon: '101', gain: percent > 0 ? 1 : 2 }]
    }),
  ),
}

export interface Buff {
  id: number
  type: number
  time: number
}

/** Another than the one before. */
export function rollBuff(before?: Buff): Buff {
  const ids = EFFECTS.map((_, i) => FIRST + i).filter((id) => id !== before?.id)
  return { id: dice.pick(ids), type: dice.pick([OURS, THEIRS]), time: now() + LASTS }
}

export function buffed(team: Team, side: number, { id, type }: Buff): Team {
  if (type !== side) return team
  const {
    stat: [stat],
    percent,
  } = EFFECTS[id - FIRST]!
  const fighters = team.fighters.map((one) => ({
    ...one,
    [stat]: Math.ceil(one[stat] * (1 + percent / 100)),
  }))
  return { ...team, fighters }
}
