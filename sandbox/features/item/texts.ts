import type { Texts } from '../../features'

/** What items, prices and purchases say. */
export const i18n: Texts = {
  1001090: ['拥有', 'In your bag: ', '보유 '],
  1001099: ['来源：${str0}', 'From: ${str0}', '획득처: ${str0}'],
  1001105: ['花费${str0}', 'Cost: ${str0}', '비용 ${str0}'],
  1001195: ['Lv.', 'Lv.', 'Lv.'],
  1001246: ['超过可购买的数量', 'You can’t buy that many', '구매 가능한 수량을 초과했습니다'],
  1001247: [
    '今日还可购买${str0}次',
    'You can buy ${str0} more today',
    '오늘 ${str0}회 더 구매할 수 있습니다',
  ],
  1001452: ['购买成功', 'Purchase complete', '구매했습니다'],
  1001456: ['${str0}后上新', 'Restocks in ${str0}', '${str0} 후 입고'],
  1001637: ['道具说明', 'Description', '아이템 설명'],
  1001774: ['阶', ' pts', '단계'],
  1001969: ['每个可兑换${str0}个', 'Each gives ${str0}', '1개당 ${str0}개'],
  1001982: ['今日购买次数已用完', 'No purchases left today', '오늘의 구매 횟수를 모두 사용했습니다'],
  1002236: ['暂时无法进行', 'You can’t do that right now', '지금은 진행할 수 없습니다'],
  1002247: ['去购买', 'Buy now', '구매하기'],
  1002276: ['${str0}秒后自动关闭', 'Closes in ${str0}s', '${str0}초 후 자동으로 닫힙니다'],
  1002413: ['今天没有可购买的次数了', 'No purchases left today', '오늘은 더 구매할 수 없습니다'],
  1002621: ['剩余购买次数：', 'Purchases left: ', '남은 구매 횟수: '],
  1002676: ['剩余次数：', 'Attempts left: ', '남은 횟수: '],
  1002677: ['次数不足', 'No attempts left', '횟수가 부족합니다'],
  1002678: [
    '提升VIP等级可以获得更多购买次数，去看看吗？',
    'A higher VIP level lets you buy more. Take a look?',
    'VIP 레벨을 올리면 더 구매할 수 있습니다. 보러 갈까요?',
  ],
  1003201: ['${str0}阶', '${str0} pts', '${str0}단계'],
}
