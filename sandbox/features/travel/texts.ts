/*
 * Holds the wording of the travel pages by text number, in Chinese, English and Korean in that
 * order. It is plain data without logic; marks such as ${str0} stay in the strings to be filled in
 * when a text is shown.
 */
import type { Texts } from '../../features'

/**
 * The strings must keep ordinary quotes: in backticks TypeScript would look for a variable str0
 * and fail to compile. Marks need not begin at 0, as 1002350 uses str1 alone. The 3 in 1002356 is
 * written out and equals the daily journeys in agency.ts, so a change there has to be repeated
 * here.
 */
export const i18n: Texts = {
  1002232: ['剩余次数：', 'Trips left: ', '남은 횟수: '],
  1002349: ['旅行社 ${str0}级', 'Agency level ${str0}', '여행사 Lv.${str0}'],
  1002350: ['进度满后获得${str1}', 'Fill the bar to win ${str1}', '가득 채우면 ${str1} 획득'],
  1002354: ['报名', 'Book', '예약'],
  1002355: ['刷新', 'Refresh', '새로고침'],
  1002356: ['后恢复（${str0}/3）', 'to go (${str0}/3)', '후 회복 (${str0}/3)'],
  1002360: [
    '花费${str0}钻石购买1次旅行？',
    'Buy another trip for ${str0} diamonds?',
    '다이아 ${str0}개로 여행 1회를 구매할까요?',
  ],
  1002361: ['加速', 'Speed up', '가속'],
  1002364: ['${str0}便当，额外努力值：', '${str0} lunch, extra effort: ', '${str0} 도시락, 추가 노력치: '],
  1002366: [
    '它正在路边挑选明信片。',
    'It has stopped to pick out a postcard.',
    '길가에서 엽서를 고르고 있어요.',
  ],
  1002367: [
    '便当吃完了，它有点想家。',
    'Lunch is all gone, and it’s a little homesick.',
    '도시락을 다 먹고 집을 그리워해요.',
  ],
  1002370: ['来信：${str0}', 'News from the road: ${str0}', '여행 소식: ${str0}'],
  1002372: ['亲爱的${str0}：', 'Dear ${str0},', '${str0}에게,'],
  1002373: ['一张明信片', 'A postcard for you', '엽서가 왔어요'],
  1002374: ['努力值', 'Effort', '노력치'],
  1002375: ['新朋友', 'New friend', '새 친구'],
  1002376: ['纪念品', 'Souvenir', '기념품'],
  1002377: ['想你的${str0}', 'Love, ${str0}', '${str0} 보냄'],
  1002379: [
    '野生的${str0}挡住了去路！打赢它就能带回纪念品。',
    'A wild ${str0} blocks the way! Beat it to bring the souvenir home.',
    '야생의 ${str0} 등장! 이기면 기념품을 가져옵니다.',
  ],
  1002380: [
    '${str0}秒后它会独自迎战',
    'Your creature fights alone in ${str0}',
    '${str0}초 후 혼자 맞서 싸웁니다',
  ],
  1002381: ['旅行次数不足', 'No trips left for now', '남은 여행 횟수가 없습니다'],
  1002382: [
    '没有旅行次数，不能更换便当',
    'No trips left to pack a lunch for',
    '여행 횟수가 없어 도시락을 바꿀 수 없습니다',
  ],
  1002436: [
    '这只精灵刚回来，还在休息',
    'This creature is resting after its trip',
    '여행을 마치고 쉬고 있는 정령입니다',
  ],
  1002441: ['没有可以刷新的旅行', 'Every trip is already booked', '새로고침할 여행이 없습니다'],
  1002445: [
    '搭一段顺风车，就能早点到家。',
    'A lift on a hay cart would get it home sooner.',
    '수레를 얻어 타면 더 일찍 돌아와요.',
  ],
  1002472: ['旅行次数已满', 'You can’t hold any more trips', '여행 횟수가 가득 찼습니다'],
  1002884: ['加速成功', 'Sped up!', '가속했습니다'],
}
