import type { Texts } from '../../features'

export const i18n: Texts = {
  1002484: ['第${str0}层', 'Floor ${str0}', '${str0}층'],
  1002488: ['洞窟的祝福', 'Cave’s blessing', '동굴의 축복'],
  1002489: ['洞窟的诅咒', 'Cave’s curse', '동굴의 저주'],
  1002490: ['强大的守卫', 'Mighty guardian', '강력한 수호자'],
  1002491: ['虚弱的守卫', 'Weary guardian', '지친 수호자'],
  1002492: ['我方获得：', 'Your team gains', '아군 강화'],
  1002493: ['我方受到：', 'Your team suffers', '아군 약화'],
  1002494: ['敌方获得：', 'Your foes gain', '적 강화'],
  1002495: ['敌方受到：', 'Your foes suffer', '적 약화'],
  1002496: ['通关人数：', 'Cleared by ', '클리어 인원: '],
  1002501: ['免费刷新 ', 'Free refresh ', '무료 새로고침 '],
  1002505: ['挑战', 'Challenge', '도전'],
  1002517: ['继续前进', 'Move on', '계속 전진'],
  1002520: ['已经到达最高层', 'You’ve reached the top floor', '최고층에 도달했습니다'],
  1002522: ['先打开宝箱吧', 'Open the chest first', '먼저 상자를 여세요'],
  1002528: [
    '离开洞窟吗？进度会保留。',
    'Leave the cave? You’ll keep your floor.',
    '동굴에서 나갈까요? 진행 상황은 유지됩니다.',
  ],
  1002929: ['这支队伍里没有精灵', 'That team has no creatures', '이 팀에는 정령이 없습니다'],
}
