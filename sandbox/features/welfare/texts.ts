/*
 * Supplies the wording for the cards, the sign-in, the daily offers, the fund and the stage bonus,
 * keyed by text id, with each entry in Chinese, English and Korean in that order.
 */
import type { Texts } from '../../features'

/**
 * The quotes are plain ones, so ${str0} stays in the text as a mark to be filled later. In
 * backquotes it would be evaluated here and fail.
 */
export const i18n: Texts = {
  // The cards
  1001273: ['${str0} 购买', 'Buy for ${str0}', '${str0} 구매'],
  1001301: [
    '钻石当天领取，过期不补。',
    'Claim each day’s diamonds before midnight.',
    '매일의 다이아는 자정 전에 받아야 해요.',
  ],
  1003042: ['立得 ${str0}', '${str0} right away', '즉시 ${str0}'],
  1003045: ['连续${str0}天，每天可领', 'Daily for ${str0} days', '${str0}일 동안 매일'],
  1003046: ['剩余${str0}天', 'Days left: ${str0}', '${str0}일 남음'],
  1003056: ['未开通', 'Not active', '미사용'],

  // The sign-in
  1003175: ['累计${str0}天', 'Check-ins: ${str0}', '출석 ${str0}일'],
  1003176: ['补签', 'Make up a day', '보충 출석'],
  1003177: [
    '花费${str0}钻石补签这一天吗？',
    'Make up this day for ${str0} diamonds?',
    '다이아 ${str0}개로 이 날을 보충할까요?',
  ],
  1003202: ['请先补签前面的日子', 'Make up the earlier day first', '앞의 날부터 보충해 주세요'],

  // The daily offers
  1002314: ['花费${str0}钻石购买吗？', 'Buy this for ${str0} diamonds?', '다이아 ${str0}개로 구매할까요?'],
  1003058: ['背包已满，请先整理', 'Make room in your bag first', '먼저 가방을 정리해 주세요'],

  // The fund and the stage bonus
  1002154: ['通过第${str0}关', 'Clear stage ${str0}', '스테이지 ${str0} 클리어'],
  1002209: ['达到${str0}级', 'Reach level ${str0}', '레벨 ${str0} 달성'],
  1002210: ['未购买', 'Locked', '미구매'],
  1002211: ['${str0} 购买', '${str0} to invest', '${str0} 구매'],
}
