import type { Texts } from '../../features'

export const i18n: Texts = {
  1002903: ['已占领', 'Veins taken', '점령됨'],
  1002904: ['浅层', 'Upper mine', '상층'],
  1002905: ['深层', 'Depths', '중층'],
  1002906: ['地心', 'Core', '심층'],
  1002914: ['占领', 'Seize', '점령'],
  1002918: ['停止开采', 'Stop mining', '채굴 중지'],
  1002920: ['已开采', 'Mining for', '채굴 시간'],
  1002922: ['这条矿脉还在保护中', 'This vein is still protected', '아직 보호 중인 광맥입니다'],
  1002923: ['今天的抢夺次数已用完', 'No raids left today', '오늘의 약탈 횟수를 모두 사용했습니다'],
  1002925: [
    '提升训练师阶级后才能深入',
    'Raise your trainer rank to go deeper',
    '트레이너 단계를 올려야 더 내려갈 수 있습니다',
  ],
  1002926: [
    '不能抢夺比你低20级以上的训练师',
    'You can’t raid a trainer more than 20 levels below you',
    '20레벨 넘게 낮은 트레이너는 약탈할 수 없습니다',
  ],
  1002927: [
    '今天的开采时长已用完',
    'You’ve used today’s mining time',
    '오늘의 채굴 시간을 모두 사용했습니다',
  ],
  1002928: ['今日剩余抢夺次数：${str0}', 'Raids left today: ${str0}', '오늘 남은 약탈 횟수: ${str0}'],
  1002666: ['战力', 'Power', '전투력'],
  1003012: ['已开采', 'Mined for', '채굴 시간'],
}
