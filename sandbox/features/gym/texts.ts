/*
 * Holds the client's wording for the gyms, by text number: first for the climb and its skipping,
 * then for seizing and holding a gym.
 */
import type { Texts } from '../../features'

/**
 * The entries give Chinese, English and Korean in that order, and ${str0} is left in place as
 * plain text, to be filled in later. The rules of seizing repeat in words what the code decides
 * elsewhere: the 30 minutes are `PROTECTION` in gyms.ts, and the single gym at a time and the
 * points at midnight are the work of holders.ts. A change there has to be carried over into all
 * three languages here.
 */
export const i18n: Texts = {
  1002813: ['扫荡已通过的道馆', 'Skip beaten gyms', '클리어한 도장 소탕'],
  1002831: ['停止', 'Stop', '중지'],
  1002941: ['扫荡中', 'Skipping', '소탕 중'],
  1002833: ['还没有赢过这座道馆', 'You haven’t beaten this gym yet', '아직 이 도장을 클리어하지 못했습니다'],
  1002967: ['所有道馆都已通过', 'You’ve beaten every gym', '모든 도장을 클리어했습니다'],
  1003592: ['前往${str0}', 'To ${str0}', '${str0} 가기'],
  1002966: [
    '先通过下一个区域的一座道馆',
    'Beat a gym in the next area first',
    '먼저 다음 지역의 도장을 클리어하세요',
  ],
  1003519: [
    '模拟战不影响进度和生命。只有正式挑战获胜，才能继续前进。',
    'Practice battles leave your team unhurt, but only a real win takes you further.',
    '모의전에서는 다치지 않지만, 정식 도전에서 이겨야 앞으로 나아갑니다.',
  ],
  1003524: [
    '还有正式挑战次数时，请到道馆外的“占领”里编辑队伍',
    'While you have real battles left, edit your team outside the gym, under Seize',
    '정식 도전이 남아 있으면 도장 밖의 ‘점령’에서 팀을 편집하세요',
  ],

  1002814: ['剩余次数：${str0}', 'Attempts: ${str0}', '남은 횟수: ${str0}'],
  1002828: [
    '花费${str0}钻石购买一次占领次数吗？',
    'Buy another attempt for ${str0} diamonds?',
    '다이아 ${str0}개로 횟수를 1회 구매할까요?',
  ],
  1003461: ['已占领 ', 'Held for ', '점령 시간 '],
  1002821: ['效果：${str0}', 'Buff: ${str0}', '효과: ${str0}'],
  1002823: ['每天${str0}道馆点', '${str0} gym points a day', '매일 도장 포인트 ${str0}'],
  1002824: ['占领', 'Seize', '점령'],
  1002825: ['抢夺', 'Challenge', '빼앗기'],
  1002827: ['先通过这座道馆', 'Beat this gym first', '먼저 이 도장을 클리어하세요'],
  1002965: ['这座道馆还在保护中', 'This gym is still protected', '아직 보호 중인 도장입니다'],
  1002829: ['占领道馆', 'Seizing a gym', '도장 점령'],
  1002830: [
    '通过的道馆都可以占领：无人的直接入驻，有人的要先击败占领者。同一时间只能占领一座。占领者获得道馆的效果，每天零点获得道馆点。刚易主的道馆有30分钟保护期。',
    'You can seize any gym that you’ve beaten: just take an empty one, or defeat its holder. You can hold one gym at a time. Its holder gets its buff, and gym points every midnight. A gym that has just changed hands is protected for 30 minutes.',
    '클리어한 도장은 점령할 수 있습니다. 빈 도장은 바로, 주인이 있는 도장은 이겨서 차지합니다. 한 번에 하나만 점령할 수 있으며, 점령자는 도장 효과와 매일 자정 도장 포인트를 받습니다. 주인이 바뀐 도장은 30분간 보호됩니다.',
  ],
}
