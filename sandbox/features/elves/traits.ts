import { type Tables, words } from '../../tables'

/** A trait for each element, with what it does; the strength stands in place of "#". */
const KINDS: [name: [string, string], does: [string, string]][] = [
  [
    ['余烬', 'Embers'],
    ['生命过半后，物攻提高#%。', 'At half HP its Attack rises by #%.'],
  ],
  [
    ['晨露', 'Dewdrops'],
    ['每回合恢复#%的生命。', 'Gets back #% of its HP each turn.'],
  ],
  [
    ['深根', 'Deep roots'],
    ['物防和特防提高#%。', 'Has #% more Defence and Ward.'],
  ],
  [
    ['静电', 'Static'],
    ['碰到它的对手有#%的机会麻痹。', 'Has a #% chance to numb whoever hits it.'],
  ],
  [
    ['厚壳', 'Thick shell'],
    ['物防提高#%。', 'Has #% more Defence.'],
  ],
  [
    ['顺风', 'Tailwind'],
    ['第一回合速度提高#%。', 'Is #% faster in the first turn.'],
  ],
  [
    ['微光', 'Glimmer'],
    ['对手的命中率降低#%。', 'Foes miss it #% more often.'],
  ],
  [
    ['夜行', 'Night walk'],
    ['物攻和特攻提高#%。', 'Has #% more Attack and Magic.'],
  ],
]

export const TRAITS = KINDS.map(([name]) => ({ name: words(...name) }))

/** A trait grows with every fifth star. */
export const STRENGTHS = [5, 8, 12]

export const traitOf = (element: number, star: number) => element * 10 + Math.floor(star / 5)

export const tables: Tables = {
  cardcharacter: Object.fromEntries(
    KINDS.flatMap(([name, [zh, en]], element) =>
      STRENGTHS.map((strength, step) => {
        const does = words(zh.replace('#', `${strength}`), en.replace('#', `${strength}`))
        return [
          traitOf(element + 1, step * 5),
          { name: words(...name), des: does, describe: does, icon: '1' },
        ]
      }),
    ),
  ),
}
