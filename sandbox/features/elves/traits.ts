import { type Said, type Tables, words } from '../../tables'

/** A trait for each element, with what it does; the strength stands in place of "#". */
const KINDS: [name: Said, does: Said][] = [
  [
    ['余烬', 'Embers', '불씨'],
    [
      '生命过半后，物攻提高#%。',
      'At half HP its Attack rises by #%.',
      '체력이 절반이 되면 공격이 #% 오른다.',
    ],
  ],
  [
    ['晨露', 'Dewdrops', '아침 이슬'],
    ['每回合恢复#%的生命。', 'Gets back #% of its HP each turn.', '매 턴 체력을 #% 회복한다.'],
  ],
  [
    ['深根', 'Deep roots', '깊은 뿌리'],
    ['物防和特防提高#%。', 'Has #% more Defence and Ward.', '방어와 특방이 #% 높다.'],
  ],
  [
    ['静电', 'Static', '정전기'],
    [
      '碰到它的对手有#%的机会麻痹。',
      'Numbs whoever hits it #% of the time.',
      '자신을 때린 상대를 #% 확률로 마비시킨다.',
    ],
  ],
  [
    ['厚壳', 'Thick shell', '두꺼운 껍질'],
    ['物防提高#%。', 'Has #% more Defence.', '방어가 #% 높다.'],
  ],
  [
    ['顺风', 'Tailwind', '순풍'],
    ['第一回合速度提高#%。', 'Is #% faster in the first turn.', '첫 턴에 속도가 #% 빠르다.'],
  ],
  [
    ['微光', 'Glimmer', '희미한 빛'],
    ['对手的命中率降低#%。', 'Foes miss it #% more often.', '상대의 공격이 #% 더 빗나간다.'],
  ],
  [
    ['夜行', 'Night walk', '밤길'],
    ['物攻和特攻提高#%。', 'Has #% more Attack and Magic.', '공격과 특공이 #% 높다.'],
  ],
]

export const TRAITS = KINDS.map(([name]) => ({ name: words(...name) }))

/** In percent, by star. */
export const STRENGTHS = [5, 6, 7, 8, 9, 10, 11, 12, 13, 14, 15]

export const traitOf = (element: number, star: number) => element * STRENGTHS.length + star

export const tables: Tables = {
  cardcharacter: Object.fromEntries(
    KINDS.flatMap(([name, [zh, en, kr]], element) =>
      STRENGTHS.map((strength, star) => {
        const filled = (text: string) => text.replace('#', `${strength}`)
        const does = words(filled(zh), filled(en), filled(kr))
        return [traitOf(element + 1, star), { name: words(...name), des: does, describe: does, icon: '1' }]
      }),
    ),
  ),
}
