import type { Texts } from '../../features'
import { series } from '../common/series'

export const i18n: Texts = {
  1002624: ['宝箱奖励', 'Inside the chest', '상자 보상'],
  1003536: ['完成其他任务即可达成', 'Just carry on with your other tasks', '다른 임무를 완료하면 달성됩니다'],
  ...series(1003271, [
    ['初到灯谷', 'First Light', '첫 불빛'],
    ['草甸之路', 'Open Meadows', '초원의 길'],
    ['回声峡谷', 'Echo Canyon', '메아리 협곡'],
    ['风暴之巅', 'Storm Peak', '폭풍의 봉우리'],
    ['长明之灯', 'The Last Lamp', '마지막 등불'],
  ]),
  ...series(1003276, [
    [
      '每段旅程，都从一位伙伴开始。',
      'Every journey begins with one good companion.',
      '모든 여정은 동료 하나로 시작됩니다.',
    ],
    [
      '走出城门，结识新的朋友。',
      'Beyond the gate, new friends are waiting.',
      '성문 너머에서 새 친구들이 기다립니다.',
    ],
    [
      '岩壁深处，有什么在回应你。',
      'Something answers from deep in the rocks.',
      '바위 깊은 곳에서 무언가 대답합니다.',
    ],
    ['只有最强的队伍才能登顶。', 'Only the finest teams reach the top.', '최고의 팀만이 정상에 오릅니다.'],
    [
      '让山谷最古老的灯再次亮起。',
      'Light the valley’s oldest lamp once more.',
      '가장 오래된 등불을 다시 밝히세요.',
    ],
  ]),
  1003312: ['本章宝箱已领取', 'You’ve already opened this chest', '이미 받은 상자입니다'],
  1003386: ['已经是第一章了', 'This is the first chapter', '첫 번째 장입니다'],
  1003392: ['请先领取本章宝箱', 'Open this chapter’s chest first', '먼저 이 장의 상자를 받으세요'],
  1003393: ['完成本章后开启下一章', 'The next chapter isn’t open yet', '다음 장은 아직 열리지 않았습니다'],
  1003354: ['未完成', 'Not yet', '미완료'],
  1003901: ['这一天还没有开启', 'That day hasn’t come yet', '아직 열리지 않은 날입니다'],
}
