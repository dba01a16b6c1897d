/*
 * Holds the texts about catching up, each in Chinese, English and Korean. The strings use ordinary
 * quotes, so `${str0}` stays in them literally as a placeholder.
 */
import type { Texts } from '../../features'

/**
 * Text 1002964 puts the rules of compensation.ts into words: four tiers of which one can be taken,
 * the first free, and one payment for all days of a kind. A change to TIERS or to how RETRIEVAL is
 * charged needs all three languages changed too.
 */
export const i18n: Texts = {
  1002943: ['错过的都还在', 'Nothing is lost', '놓친 것도 그대로'],
  1002946: [
    '等级第一的训练师已经走远了，快追上去吧！',
    'The top trainer is far ahead. Close the gap!',
    '1위 트레이너를 따라잡아요!',
  ],
  1002950: ['免费经验', 'Basic boost', '무료 경험치'],
  1002956: ['单人副本', 'Solo dungeons', '솔로 던전'],
  1002957: ['矿山', 'The mine', '광산'],
  1002958: ['日常任务', 'Daily tasks', '일일 임무'],
  1002959: ['每日副本', 'Daily dungeons', '일일 던전'],
  1002960: [
    '找回${str0}中错过的奖励吗？',
    '${str0}: get back what you missed?',
    '${str0}에서 놓친 보상을 되찾을까요?',
  ],
  1002961: ['错过天数：${str0}', 'Days missed: ${str0}', '놓친 날: ${str0}일'],
  1002963: ['补偿说明', 'About catching up', '보상 되찾기 안내'],
  1002964: [
    '经验：四档中只能选一档。第一档免费，其余花费钻石，经验更多。满级后不能领取。\n找回：错过的每日奖励最多保留5天，每一种花一次钻石就能全部找回。',
    'Experience: choose one of the four boosts. The first is free; the others cost diamonds and give more. At the highest level you can’t take any.\nMissed rewards: they’re kept for up to 5 days of each activity, and one payment buys back all days of that activity.',
    '경험치: 네 단계 중 하나만 고를 수 있어요. 첫 단계는 무료이고, 나머지는 다이아가 들지만 더 많이 줘요. 최고 레벨에서는 받을 수 없어요.\n놓친 보상: 종류마다 최대 5일분이 보관되며, 한 번 결제하면 그 종류를 모두 되찾아요.',
  ],
  1003457: ['${str0}经验', '${str0} boost', '${str0} 경험치'],
  1003946: ['你已经达到最高等级', 'You’re at the highest level already', '이미 최고 레벨입니다'],
}
