/*
 * Holds the wording of the event screens by text id, as Chinese, English and Korean in that order.
 * A few short texts that recur under several ids are constants, so one edit changes them
 * everywhere. The rest stand in the table, grouped by the kind of event.
 */
import type { Texts } from '../../features'

/**
 * The quotes are plain, not backticks, so ${str0} stays in the text as a placeholder and is not
 * evaluated here. With 60 and 300 filled in, this reads 60/300. Backticks would make it look for a
 * variable called str0.
 */
const SHARE: Texts[number] = ['${str0}/${str1}', '${str0}/${str1}', '${str0}/${str1}']
const DATES: Texts[number] = ['${str0}-${str1}', '${str0}-${str1}', '${str0}-${str1}']
/**
 * Used under three ids, like SHARE and DATES. The ids share one array, so changing it in place
 * would change all three.
 */
const TOP_UP: Texts[number] = ['去充值', 'Top up', '충전']

/**
 * Keep the same placeholders in all three languages of an entry, or a value gets lost in one of
 * them. Labels without a placeholder, such as 1001624 and 1003921, end in a space in English and
 * Korean, and trimming it would join them to what follows. The wording of 1002207 is repeated in
 * the TOO_LATE refusal of the investment, so change both together.
 */
export const i18n: Texts = {
  // Top-ups and spending
  1002070: ['今日已消费：', 'Spent today: ', '오늘 소비: '],
  1002071: ['今日消费${str0}钻石', 'Spend ${str0} diamonds today', '오늘 다이아 ${str0}개 소비'],
  1002078: ['今日充值${str0}钻石', 'Top up ${str0} diamonds today', '오늘 다이아 ${str0}개 충전'],
  1002079: SHARE,
  1002080: TOP_UP,
  1002081: ['领取', 'Claim', '받기'],
  1002097: ['累计充值${str0}钻石', 'Top up ${str0} diamonds in all', '다이아 ${str0}개 누적 충전'],
  1002098: SHARE,
  1002106: ['终身充值${str0}钻石', 'Lifetime top-ups of ${str0}', '평생 다이아 ${str0}개 충전'],
  1002107: SHARE,
  1002114: DATES,
  1002116: ['单笔充值${str0}钻石', 'Top up ${str0} diamonds in one go', '한 번에 다이아 ${str0}개 충전'],
  1002117: TOP_UP,
  1003928: [
    '第${str0}天：充值${str1}钻石',
    'Day ${str0}: top up ${str1} diamonds',
    '${str0}일 차: 다이아 ${str1}개 충전',
  ],
  1002124: TOP_UP,
  1002127: ['每日免费礼物', 'Today’s free gift', '오늘의 무료 선물'],
  1002128: ['今日充值${str0}钻石', 'Top up ${str0} diamonds today', '오늘 다이아 ${str0}개 충전'],
  1003040: ['充值满${str0}钻石赠送', 'Top up ${str0} for this pack', '다이아 ${str0}개 충전 시 증정'],
  1002095: DATES,
  1003077: [
    '${str0}人参团，充值${str1}钻石',
    '${str0} buyers · Top up ${str1}',
    '${str0}명 참여 · ${str1} 충전',
  ],

  // The investment
  1001972: [
    '再充值${str0}钻石即可投资',
    'Top up ${str0} more to invest',
    '다이아 ${str0}개 추가 충전 시 투자 가능',
  ],
  1002202: ['投资时间：${str0}', 'Invest: ${str0}', '투자 기간: ${str0}'],
  1002203: ['仅可领取：${str0}', 'Payouts only: ${str0}', '수령 전용 기간: ${str0}'],
  1002205: [
    '充值${str0}钻石即可投资',
    'Top up ${str0} diamonds to invest',
    '다이아 ${str0}개 충전 시 투자 가능',
  ],
  1002207: ['投资已经截止', 'It’s too late to invest', '투자 기간이 끝났습니다'],
  1002212: ['投资', 'Invest', '투자'],
  1002315: ['充值达标后才能投资', 'Top up first to unlock the investment', '먼저 충전 조건을 달성하세요'],

  // The holiday
  1003818: [
    '假日第${str0}天，还剩${str1}天',
    'Day ${str0}, with ${str1} to go',
    '${str0}일 차, ${str1}일 남음',
  ],
  1003863: ['${str0}次', 'x${str0}', '${str0}회'],
  1003864: ['签到', 'Check in', '출석'],

  // Exchanges and stage gifts
  1003082: ['剩余时间：${str0}', 'Time left: ${str0}', '남은 시간: ${str0}'],
  1003086: ['确定用积分兑换吗？', 'Trade your points for this?', '포인트로 교환할까요?'],
  1003933: ['返利积分不足', 'Not enough rebate points', '페이백 포인트가 부족합니다'],
  1003934: ['今天已经签到过了', 'You’ve already checked in today', '오늘은 이미 출석했습니다'],
  1003050: ['已通关', 'Cleared', '클리어'],
  1003051: ['率先通过第${str0}关', 'Race to clear stage ${str0}', '스테이지 ${str0} 선착순 클리어'],
  1003053: ['查看名单', 'See who', '명단 보기'],

  // Rankings
  1001624: ['等级：', 'Level ', '레벨 '],
  1002253: DATES,
  1002254: ['消费钻石最多的训练师获得大奖。', 'The top spenders win big.', '소비왕에게 큰 상을!'],
  1002255: ['我的消费：${str0}', 'You’ve spent ${str0}', '내 소비: ${str0}'],
  1002256: ['剩余时间：${str0}', 'Time left: ${str0}', '남은 시간: ${str0}'],
  1002258: ['消费：${str0}', 'Spent ${str0}', '소비 ${str0}'],
  1002338: ['消费：0', 'Spent 0', '소비 0'],
  1003591: [
    '消费${str0}钻石上榜，前三名需${str1}钻石。',
    'Spend ${str0} diamonds to enter, ${str1} for a medal.',
    '다이아 ${str0}개 소비 시 등재, 3위 안은 ${str1}개부터.',
  ],
  1003921: ['充值：', 'Topped up ', '충전 '],
  1004088: ['与所有服务器的训练师比拼消费！', 'Outspend every server!', '모든 서버와 소비 대결!'],
}
