import type { Texts } from '../../features'

export const i18n: Texts = {
  1001985: [
    '这里每六小时自动上新',
    'These stalls get new goods every six hours',
    '여기는 6시간마다 새 상품이 들어옵니다',
  ],
  1002282: ['该商品已下架', 'This is no longer on sale', '판매가 끝난 상품입니다'],
  1002296: ['刷新', 'Refresh', '새로고침'],
  1002308: ['VIP${str0}开启', 'From VIP ${str0}', 'VIP ${str0}부터'],
  1002388: ['该商品已售罄', 'This is sold out', '매진된 상품입니다'],
  1002443: ['今天不能再买了', 'You can’t buy any more of this today', '오늘은 더 구매할 수 없습니다'],
  1002444: [
    '性别不符，无法购买',
    'This outfit isn’t made for your trainer',
    '트레이너의 성별에 맞지 않는 의상입니다',
  ],
  1003153: [
    '是否花费${str0}兑换${str1}？',
    'Spend ${str0} on ${str1}?',
    '${str1}의 가격은 ${str0}입니다. 구매할까요?',
  ],
  1003857: ['已兑换：', 'Traded: ', '교환: '],
}
