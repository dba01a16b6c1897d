import { CHALLENGE, LIMITED, type Modes } from './modes'

/** A mode that brings its card itself replaces the entry here. */
export const placeholder = true

export const modes: Modes = {
  11: {
    tab: CHALLENGE,
    button: 1095,
    name: ['地下城', 'Underground city', '지하 도시'],
    line: [
      '深入地下，赢取装备和力量石。',
      'Go deep for gear and power stones.',
      '깊이 내려가 장비와 힘의 돌을 얻으세요.',
    ],
    rules: [
      '击败每层的怪物即可继续向下。赛季结束时按排名发放奖励。',
      'Beat each floor’s monster to go further down. The season ends with rewards by rank.',
      '층마다 몬스터를 이기면 더 내려갈 수 있습니다. 시즌이 끝나면 순위 보상을 받습니다.',
    ],
    picture: 'depths_none_jelly',
    count: 34,
  },
  18: {
    tab: LIMITED,
    button: 1136,
    npc: 19,
    name: ['公会秘境', 'Guild wilds', '길드 비경'],
    line: [
      '合力击败各区域的首领。',
      'Bring down each area’s boss together.',
      '힘을 모아 지역 보스를 쓰러뜨리세요.',
    ],
    rules: [
      '公会成员的伤害会累积，击败首领后全员获得奖励。',
      'The damage of all guild members adds up. When a boss falls, everybody is rewarded.',
      '길드원의 피해가 누적되며, 보스를 쓰러뜨리면 모두 보상을 받습니다.',
    ],
    picture: 'ice_gate_fox',
    max: 3,
  },
}
