/*
 * Holds the wording for the secret lands as one table from a numeric id to its text in Chinese,
 * English and Korean, in that order. It has no logic: the ids are the link to whatever shows the
 * text, so an id can't be changed here alone. Some entries describe rules that other files carry
 * out, such as the mood in offers.ts and the items in things.ts, and have to change along with
 * them.
 */
import type { Texts } from '../../features'

/**
 * ${str0} and ${str1} stand in plain quotes, so they are kept as placeholders, and a translation
 * may move but not drop them: with 20 and 5, 1003132 asks to spend 20 diamonds on 5 more. 1003088
 * has no percent sign, so one is shown only if the value brings it. In 1003100 the blank lines
 * part the paragraphs, and its two hearts for diamonds are the + 2 in MsgRenewFeelingReq.
 */
export const i18n: Texts = {
  1003088: ['装备几率加成：${str0}', 'Gear chance bonus: ${str0}', '장비 확률 보너스: ${str0}'],
  1003091: ['见习探险家', 'Wanderer', '견습 탐험가'],
  1003092: ['资深探险家', 'Pathfinder', '숙련 탐험가'],
  1003093: ['传奇探险家', 'Trailblazer', '전설의 탐험가'],
  1003094: [
    '升阶可发现更多秘境。',
    'Rank up as a trainer to find more lands.',
    '트레이너 단계를 올리면 비경이 늘어납니다.',
  ],
  1003095: [
    '再升一阶可进入最深处。',
    'One more trainer rank opens the deepest land.',
    '한 단계 더 올리면 가장 깊은 비경이 열립니다.',
  ],
  1003565: ['所有秘境都已向你敞开。', 'Every land lies open to you.', '모든 비경이 열려 있습니다.'],
  1003099: ['如何探索秘境', 'Exploring a secret land', '비경 탐험 방법'],
  1003100: [
    '进入秘境需要探索点，每片秘境只能探索一次。\n\n每翻开一块地块消耗1点行动力。钥匙能打开宝箱，炸弹能炸开周围的地块，陷阱每次踩到都会造成伤害。伤势会一直保留到离开为止。\n\n击败首领即可完成任务，并有几率获得精灵装备。\n\n心情越好，几率越高，效果持续一次探索。金币会随机改变心情，钻石必定提升两级。',
    'Entering a land costs exploration points, and each land can be explored only once.\n\nOpening a plot takes one action point. Keys open chests, bombs clear the plots around them, and traps hurt every time you step in. Wounds last until you leave.\n\nBeat the boss to complete the task, with a chance of winning the creature gear.\n\nA good mood raises that chance for one land. Coins roll a new mood at random; diamonds always add two hearts.',
    '비경에 들어가려면 탐험 포인트가 필요하며, 각 비경은 한 번만 탐험할 수 있습니다.\n\n구역을 열 때마다 행동력을 1 사용합니다. 열쇠는 상자를 열고, 폭탄은 주변 구역을 열며, 함정은 밟을 때마다 피해를 줍니다. 부상은 나갈 때까지 유지됩니다.\n\n보스를 이기면 임무가 완료되고 일정 확률로 정령 장비를 얻습니다.\n\n기분이 좋으면 한 번의 탐험 동안 확률이 오릅니다. 골드는 기분을 무작위로 바꾸고, 다이아는 항상 두 단계 올립니다.',
  ],
  1003112: ['任务：${str0}', 'Task: ${str0}', '임무: ${str0}'],
  1003113: ['找到并击败隐藏的首领', 'Find and defeat the hidden boss', '숨은 보스를 찾아 처치'],
  1003117: ['首领', 'Boss', '보스'],
  1003118: ['怪物', 'Monsters', '몬스터'],
  1003119: [
    '使用传送风筝飞到随机的地块吗？',
    'Let the kite carry you to a random plot?',
    '연을 타고 무작위 구역으로 이동할까요?',
  ],
  1003124: ['请先选择一只精灵', 'Choose a creature first', '먼저 정령을 선택하세요'],
  1003125: [
    '只能复活倒下的精灵',
    'Only a fainted creature can be revived',
    '쓰러진 정령만 부활시킬 수 있습니다',
  ],
  1003129: ['没有精灵需要治疗', 'Nobody needs healing', '치료가 필요한 정령이 없습니다'],
  1003130: ['队伍恢复了精神', 'Your team feels better', '팀이 기운을 되찾았습니다'],
  1003132: [
    '行动力用完了。花费${str0}钻石购买${str1}点吗？',
    'You’re out of action points. Spend ${str0} diamonds on ${str1} more?',
    '행동력이 없습니다. 다이아 ${str0}개로 ${str1}만큼 구매할까요?',
  ],
  1003143: ['哎哟！踩到陷阱了', 'Ouch! You stepped into a trap', '앗! 함정을 밟았습니다'],
  1003146: [
    '在这片秘境里不能再购买了',
    'You can’t buy any more in this land',
    '이 비경에서는 더 구매할 수 없습니다',
  ],
  1003147: [
    '已经有同类的效果了',
    'You already have a boost of this kind',
    '이미 같은 종류의 효과가 있습니다',
  ],
  1003148: ['${str0}秒后继续探索', 'Back to exploring in ${str0}s', '${str0}초 후 탐험을 계속합니다'],
  1003321: ['探索点不足', 'Not enough exploration points', '탐험 포인트가 부족합니다'],
  1003436: ['钥匙不够', 'You need more keys', '열쇠가 부족합니다'],
  1003459: ['需要一把碎石锤', 'You need a rock hammer', '바위 망치가 필요합니다'],
  1003548: ['心情已经好得不能再好了', 'Your mood couldn’t be better', '기분이 이미 최고입니다'],
  1003549: [
    '倒下的精灵需要先复活',
    'Fainted creatures have to be revived first',
    '쓰러진 정령은 먼저 부활시켜야 합니다',
  ],
  1003951: ['队伍喝下了花蜜露', 'Your team drinks the nectar', '팀이 치유의 꿀을 마셨습니다'],
}
