/*
 * Holds the wording for the pass in three languages, keyed by number. Each entry lists Chinese,
 * English and Korean in that order, so a new one needs all three in the same places. It is plain
 * data with no logic of its own.
 */
import type { Texts } from '../../features'

/**
 * The quotes are plain, so ${str0} and ${str1} stay in the text as marks to fill in later: with 3
 * and 10, entry 1002854 reads “Go up by 3 to level 10”. The 100 points in 1002852 are written out
 * and follow no constant.
 */
export const i18n: Texts = {
  1002849: ['购买等级', 'Buy levels', '레벨 구매'],
  1002850: ['高级手册', 'Premium pass', '프리미엄 패스'],
  1002851: ['手册规则', 'How the pass works', '패스 규칙'],
  1002852: [
    '1. 完成手册任务获得经验，每100点提升一级。\n2. 每一级都有免费奖励和高级奖励。\n3. 赛季内充值达标即可免费激活高级手册，已达到的等级也能补领。\n4. 旅途徽记可在手册商店使用。',
    '1. Tasks earn pass experience, and every 100 points make a level.\n2. Each level has a free reward and a premium one.\n3. Top up enough this season to activate the premium pass at no extra cost. It also opens the levels you’ve already reached.\n4. Spend your trail tokens in the pass shop.',
    '1. 임무로 패스 경험치를 얻고, 100점마다 레벨이 오릅니다.\n2. 레벨마다 무료 보상과 프리미엄 보상이 있습니다.\n3. 시즌 중 충전 조건을 채우면 프리미엄 패스를 무료로 활성화하고 지난 레벨의 보상도 받을 수 있습니다.\n4. 여정 증표는 패스 상점에서 사용하세요.',
  ],
  1002853: ['升至${str0}级可获得', 'Rewards up to level ${str0}', '${str0}레벨까지의 보상'],
  1002854: [
    '购买${str0}级，升至${str1}级',
    'Go up by ${str0} to level ${str1}',
    '${str0}레벨을 구매해 ${str1}레벨 달성',
  ],
  1002860: [
    '本赛季已充值钻石：${str0}',
    'Diamonds topped up this season: ${str0}',
    '이번 시즌 충전 다이아: ${str0}',
  ],
  1002871: ['未完成', 'Not yet', '미완료'],
  1002873: ['已领取', 'Claimed', '수령 완료'],
  1002874: ['每日任务在零点重置', 'Daily tasks begin anew at midnight', '일일 임무는 자정에 초기화됩니다'],
  1002888: ['每周任务在周一重置', 'Weekly tasks begin anew on Monday', '주간 임무는 월요일에 초기화됩니다'],
  1002889: [
    '进阶任务整个赛季有效',
    'Advanced tasks last the whole season',
    '고급 임무는 시즌 내내 유지됩니다',
  ],
  1002993: ['手册已满级', 'Your pass is at its highest level', '패스가 최고 레벨입니다'],
}
