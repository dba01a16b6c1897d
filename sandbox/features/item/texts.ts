import type { Texts } from '../../features'

/** What items, prices and purchases say. */
export const i18n: Texts = {
  1001090: ['拥有', 'You have '],
  1001099: ['来源：${str0}', 'From: ${str0}'],
  1001105: ['花费${str0}', 'For ${str0}'],
  1001195: ['Lv.', 'Lv.'],
  1001246: ['超过可购买的数量', 'You cannot buy that many'],
  1001247: ['今日还可购买${str0}次', 'You can buy ${str0} more today'],
  1001452: ['购买成功', 'It is yours'],
  1001456: ['${str0}后上新', 'New goods in ${str0}'],
  1001637: ['道具说明', 'About this'],
  1001774: ['阶', ' gr.'],
  1001969: ['效果：${str0}', 'Effect: ${str0}'],
  1001982: ['今日购买次数已用完', 'No more purchases today'],
  1002236: ['暂时无法进行', 'Not possible right now'],
  1002247: ['前往充值', 'Get diamonds'],
  1002276: ['${str0}秒后自动关闭', 'Closes in ${str0} s'],
  1002413: ['今天没有可购买的次数了', 'Nothing left to buy today'],
  1002621: ['剩余购买次数：', 'Purchases left: '],
  1002676: ['剩余次数：', 'Tries left: '],
  1002677: ['次数不足', 'No tries left'],
  1002678: [
    '提升VIP等级可以获得更多购买次数，去看看吗？',
    'A higher VIP level lets you buy more. Have a look?',
  ],
  1003201: ['${str0}阶', 'Grade ${str0}'],
}
