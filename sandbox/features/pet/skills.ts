/*
 * Defines the talents and halos that pets can have and turns them into table rows. Ids come from
 * the place in each list, talents from 101 and halos from 201, and the exported id lists are what
 * new pets and rerolls draw on. Rows and ids are built from the same arrays, so they can't drift
 * apart.
 */
import { type Tables, words } from '../../tables'

type Skill = [name: [zh: string, en: string, kr: string], word: [zh: string, en: string, kr: string]]

const TALENTS: Skill[] = [
  [
    ['守护', 'Guardian', '수호'],
    [
      '有时会替队友挡下一击。',
      'Sometimes jumps in to take a blow for a teammate.',
      '가끔 동료 대신 공격을 받아 줍니다.',
    ],
  ],
  [
    ['追击', 'Pounce', '추격'],
    ['有时会跟着队友一起攻击。', 'Sometimes joins in a teammate’s attack.', '가끔 동료의 공격에 가세합니다.'],
  ],
  [
    ['厚毛', 'Thick coat', '두꺼운 털'],
    [
      '挡下攻击时受到的伤害更少。',
      'Takes less damage from the blows it blocks.',
      '공격을 막을 때 피해를 덜 받습니다.',
    ],
  ],
  [
    ['鼓舞', 'Cheer', '응원'],
    ['战斗开始时鼓舞全队。', 'Spurs the team on as a battle begins.', '전투가 시작되면 팀을 응원합니다.'],
  ],
  [
    ['机警', 'Keen ears', '예민한 귀'],
    ['提醒队友躲开攻击。', 'Warns teammates in time to dodge.', '동료가 피하도록 미리 알려 줍니다.'],
  ],
  [
    ['安抚', 'Nuzzle', '위로'],
    [
      '照顾伤得最重的队友。',
      'Comforts the teammate who is hurt the most.',
      '가장 많이 다친 동료를 돌봅니다.',
    ],
  ],
]

/**
 * Each halo pairs its name with the stat it raises; the sentence about the effect is put together
 * from that stat.
 */
const HALOS: [name: Skill[0], stat: Skill[0]][] = [
  [
    ['生机', 'Vigour', '활력'],
    ['生命', 'HP', '체력'],
  ],
  [
    ['勇气', 'Courage', '용기'],
    ['物攻', 'attack', '공격'],
  ],
  [
    ['灵光', 'Insight', '통찰'],
    ['特攻', 'magic', '특공'],
  ],
  [
    ['坚壁', 'Bulwark', '철벽'],
    ['物防', 'defence', '방어'],
  ],
  [
    ['庇佑', 'Shelter', '가호'],
    ['特防', 'ward', '특방'],
  ],
  [
    ['疾风', 'Tailwind', '순풍'],
    ['速度', 'speed', '속도'],
  ],
]

/**
 * New pets pick from these lists by id modulo length: 9001 % 6 is 1, so its talents are 102 and
 * 103. Adding an entry therefore changes what new pets of a kind get, and reordering changes what
 * stored ids mean.
 */
export const TALENT_IDS = TALENTS.map((_, at) => 101 + at)
export const HALO_IDS = HALOS.map((_, at) => 201 + at)

export const tables: Tables = {
  pettalent: Object.fromEntries(
    TALENTS.map(([[zh, en, kr], word], at) => {
      const id = TALENT_IDS[at]!
      // The backslash keeps ${str0} in the text as a mark; name1 is the same name without it.
      const name = words(`${zh} \${str0}`, `${en} \${str0}`, `${kr} \${str0}`)
      return [id, { name, name1: words(zh, en, kr), word: words(...word), icon: id }]
    }),
  ),
  pethalo: Object.fromEntries(
    HALOS.map(([name, [zh, en, kr]], at) => {
      const id = HALO_IDS[at]!
      const word = words(
        `全队${zh}提升3%。`,
        `Raises the whole team’s ${en} by 3%.`,
        `팀 전체의 ${kr} 3% 증가.`,
      )
      return [id, { name: words(...name), word, level: 1, icon: id }]
    }),
  ),
}
