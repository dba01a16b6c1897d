import type { Texts } from '../../features'

/** What the main screen says. */
export const i18n: Texts = {
  1001001: ['战力 ${str0}', 'Power ${str0}', '전투력 ${str0}'],
  1001109: ['战力提升${str0}', 'Power +${str0}', '전투력 +${str0}'],
  1001110: ['战力下降${str0}', 'Power −${str0}', '전투력 −${str0}'],
  1001973: [
    '兑换成功，奖励已发送到邮箱',
    'Code redeemed! Your gift is in the mail',
    '쿠폰을 사용했습니다. 우편함을 확인하세요',
  ],
  1001981: ['能量还没有充满', 'Not fully charged yet', '에너지가 아직 가득 차지 않았습니다'],
  1002009: ['关卡', 'Stage ', '스테이지 '],
  1002598: ['宝箱：', 'Chests: ', '상자: '],
  1002599: ['精灵：', 'Creatures: ', '정령: '],
  1002600: ['稀有：', 'Rare: ', '희귀: '],
  1002919: ['可领取', 'Claim', '받기 가능'],
  1002992: ['还没有挂机收益', 'No idle rewards yet', '아직 방치 보상이 없습니다'],
  1003197: ['时间还没到', 'Not ready yet', '아직 시간이 되지 않았습니다'],
  1003581: [
    '通过第${str0}关，前往新地图：${str1}',
    'Stage ${str0} cleared. On to ${str1}!',
    '스테이지 ${str0} 클리어! 다음 지역: ${str1}',
  ],
}
