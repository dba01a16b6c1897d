/*
 * Holds the texts of the recharge shop and the VIP pages by id, in Chinese, English and Korean.
 */
import type { Texts } from '../../features'

/**
 * The number in a mark such as `${str3}` says which value goes there, not its place in the
 * sentence, so a translation may reorder the marks but must not renumber them. The perks under
 * 1001198 use 3, 2, 4, 6, 0 and 9 and skip the rest. Each `\n` there starts a new line, and the
 * three languages keep the same five lines.
 */
export const i18n: Texts = {
  1001183: [
    '再充值${str0}钻石升至VIP${str1}',
    'Buy ${str0} more diamonds for VIP ${str1}',
    '다이아 ${str0}개 더 충전하면 VIP ${str1}',
  ],
  1001184: ['VIP特权', 'VIP perks', 'VIP 혜택'],
  1001185: ['钻石', 'Diamonds', '다이아'],
  1001186: ['VIP礼包', 'VIP gifts', 'VIP 선물'],
  1001197: ['VIP${str0}特权', 'VIP ${str0} perks', 'VIP ${str0} 혜택'],
  1001198: [
    '每日快速战斗${str3}次\n每日好物开放${str2}格\n挂机可存宝箱${str4}个、捕捉球${str6}个\n每日采矿${str0}小时\n每日副本收益+${str9}%',
    'Quick battles a day: ${str3}\nOpen stalls in the market: ${str2}\nIdle storage: ${str4} chests and ${str6} balls\nMining hours a day: ${str0}\nDaily dungeon rewards: +${str9}%',
    '일일 빠른 전투 ${str3}회\n장터 진열대 ${str2}칸 개방\n방치 보관: 상자 ${str4}개, 볼 ${str6}개\n일일 채굴 ${str0}시간\n일일 던전 보상 +${str9}%',
  ],
  1001199: ['开启扫荡', 'Unlocks battle skips', '소탕 개방'],
  1001200: ['开启部分专属特权', 'Unlocks some exclusive perks', '일부 전용 혜택 개방'],
  1001201: ['开启全部专属特权', 'Unlocks all exclusive perks', '모든 전용 혜택 개방'],
  1001202: ['已经买过这个礼包了', 'You’ve already bought this gift', '이미 구매한 선물입니다'],
  1001203: ['已达最高等级', 'Highest level', '최고 레벨'],
  1001922: ['充值', 'Top up', '충전'],
  1003881: ['原价', 'Was ', '정가 '],
  1003987: ['特惠礼包', 'Daily packs', '특가 패키지'],
  1004037: ['${str0}倍返利', '${str0}× value', '${str0}배 가치'],
  1004040: ['剩余${str0}', 'Ends in ${str0}', '${str0} 남음'],
}
