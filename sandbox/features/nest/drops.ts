import { rewards } from '../../rewards'
import { type Said, type Tables, words } from '../../tables'
import { PRIZE } from '../activity/prizes'
import type { Team } from '../battle/teams'
import { FEATHER } from './nests'

// What beaten creatures leave behind. A find is a row of `maprefresh`, and of `reward` by the same id.

const FIRST = 1_511_201
const RISING = 13001
const BOX = 1

const BUFFS = [
  [['attack', 'magic'], 15, 'sword-0', ['利爪', 'Claws', '발톱'], ['攻击', 'Attack', '공격']],
  [['defence', 'ward'], 20, 'shell-5', ['硬壳', 'Shell', '껍질'], ['防御', 'Defence', '방어']],
  [['speed'], 15, 'boots-3', ['顺风', 'Tailwind', '순풍'], ['速度', 'Speed', '속도']],
] as const

const FINDS: [image: string, name: Said, id: number, count: number][] = [
  ['pouch-2', ['钱袋', 'Purse', '돈주머니'], PRIZE.coins, 3000],
  ['chest', ['宝箱', 'Chest', '상자'], PRIZE.stardust, 5],
  ['feather-4', ['羽毛', 'Feather', '깃털'], FEATHER, 1],
]

export const BUFF_IDS = BUFFS.map((_, at) => FIRST + at)
export const FIND_IDS = FINDS.map((_, at) => FIRST + at)

export const tables: Tables = {
  cardcharacter: Object.fromEntries(
    BUFFS.map(([, percent, icon, [zh, en, kr], stat], at) => {
      const des = words(`${stat[0]} +${percent}%`, `${stat[1]} +${percent}%`, `${stat[2]} +${percent}%`)
      return [FIRST + at, { name: words(zh, en, kr), des, describe: des, icon, effect: RISING }]
    }),
  ),
  maprefresh: Object.fromEntries(
    FINDS.map(([image, name], at) => [
      FIRST + at,
      { name: words(...name), image, eventtype: BOX, type: BOX, reward: FIRST + at },
    ]),
  ),
  reward: Object.fromEntries(
    FINDS.map(([, , id, count], at) => [FIRST + at, { rewardDefs: rewards([id, count]) }]),
  ),
}

export function strengthen({ fighters }: Team, buffIds: readonly number[]) {
  for (const [stats, percent] of buffIds.map((id) => BUFFS[id - FIRST]!))
    for (const fighter of fighters)
      for (const stat of stats) fighter[stat] = Math.ceil(fighter[stat] * (1 + percent / 100))
}
