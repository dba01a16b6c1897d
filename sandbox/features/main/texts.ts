import type { Texts } from '../../features'

/** What the main screen says. */
export const i18n: Texts = {
  1001001: ['战力 ${str0}', 'Power ${str0}'],
  1001109: ['战力提升${str0}', 'Power +${str0}'],
  1001110: ['战力下降${str0}', 'Power −${str0}'],
  1001973: ['兑换成功，奖励已发送到邮箱', 'Your code is good. The gift waits in your mail'],
  1001981: ['能量还没有充满', 'Not charged yet'],
  1002009: ['关卡', 'Stage '],
  1002598: ['宝箱：', 'Boxes: '],
  1002599: ['精灵：', 'Creatures: '],
  1002600: ['稀有：', 'Rare ones: '],
  1002919: ['可领取', 'Claim'],
  1002992: ['还没有挂机收益', 'Nothing gathered yet'],
  1003197: ['时间还没到', 'Not ready yet'],
  1003581: ['通过第${str0}关，前往新地图：${str1}', 'Stage ${str0} done. On to ${str1}!'],
}
