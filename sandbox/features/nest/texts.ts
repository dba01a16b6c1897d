import type { Texts } from '../../features'
import type { Said } from '../../tables'
import { DAILY, type Modes } from '../adventure/modes'
import { BUTTON } from './nests'
import { CHALLENGES } from './passes'

const RULES: Said = [
  '拖动地图，选择一个巢穴。每天可以探险两次。\n困难巢穴的宝藏是普通的两倍，噩梦是三倍。\n用唤风羽或钻石可以重新决定所有巢穴的难度；每次探险结束后难度也会改变。',
  'Drag the map and pick a nest. You can enter two a day.\nA hard nest holds twice the hoard of a normal one, a nightmare three times as much.\nA stirring feather or some diamonds roll the difficulty of all nests anew, and so does the end of a venture.',
  '지도를 끌어 둥지를 고르세요. 하루 두 번 탐험할 수 있습니다.\n어려움 둥지의 보물은 보통의 두 배, 악몽은 세 배입니다.\n바람 깃털이나 다이아로 모든 둥지의 난이도를 새로 정할 수 있고, 탐험이 끝나도 난이도가 바뀝니다.',
]

export const modes: Modes = {
  8: {
    tab: DAILY,
    button: BUTTON,
    count: CHALLENGES,
    name: ['巢穴探险', 'Nest venture', '둥지 탐험'],
    line: [
      '一路战斗，夺取守巢者的宝藏。',
      'Fight your way to the keeper’s hoard.',
      '싸워 나가 둥지지기의 보물을 차지하세요.',
    ],
    rules: RULES,
    picture: 'mist_nest_bird',
  },
}

export const i18n: Texts = {
  1002261: RULES,
  1002271: ['推荐战力：${str0}', 'Recommended power: ${str0}', '권장 전투력: ${str0}'],
  1002275: ['体力：${str0}', 'Energy: ${str0}', '기력: ${str0}'],
  1002280: [
    '点击空地旁的精灵即可战斗，每场消耗体力。\n伤势会保留，拾取的增益在本次探险中一直有效。\n最后一格的守巢者看守着宝藏。',
    'Tap a creature next to cleared ground to fight it. Each fight takes energy.\nWounds carry over, and so do the boosts that you pick up.\nThe keeper in the last cell guards the hoard.',
    '빈 칸 옆의 정령을 누르면 전투하며, 전투마다 기력을 씁니다.\n상처와 주운 버프는 탐험 내내 유지됩니다.\n마지막 칸의 둥지지기가 보물을 지킵니다.',
  ],
  1002283: ['还到不了那里', 'Clear a way there first', '먼저 길을 여세요'],
  1002285: [
    '离开巢穴吗？已获得的奖励会保留，但无法再回来。',
    'Leave this nest? You keep what you’ve found, but you can’t come back.',
    '둥지를 떠날까요? 얻은 보상은 유지되지만 다시 돌아올 수 없습니다.',
  ],
  1002332: ['体力不足', 'You’re out of energy', '기력이 부족합니다'],
  1002442: ['队伍已全部倒下', 'Your whole team has fainted', '팀이 모두 쓰러졌습니다'],
  1003551: ['遭到伏击！', 'Ambush!', '기습이다!'],
  1003552: [
    '一场苦战！消耗${str0}点体力',
    'A tough one! This fight takes ${str0} energy',
    '강적이다! 기력 ${str0} 소모',
  ],
}
