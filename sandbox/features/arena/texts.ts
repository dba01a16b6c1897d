/*
 * Holds the arena's texts by id, in Chinese, English and Korean, and names the text ids of its
 * daily letters. Each id in LETTERS needs its entry in i18n, where the letter bodies are built
 * from one shared sentence.
 */
import type { Texts } from '../../features'
import { series } from '../common/series'
import { KINDS } from '../elves/kinds'
import { ATTRIBUTES } from '../elves/natures'

export const LETTERS = {
  ladder: { title: 1310101, text: 1310102 },
  duel: { title: 1310101, text: 1310103 },
  master: { title: 1310101, text: 1310104 },
}

/**
 * The contest's name is filled in here, while the escaped player0 slot stays in the text for the
 * rank that the payout passes along with the letter.
 */
const finished = ([zh, en, kr]: Texts[number]): Texts[number] => [
  `你昨天在${zh}中名列第\${player0}名。出战过的每一天都有奖励。`,
  `You finished yesterday at rank \${player0} ${en}. Every day that you fight there earns a reward.`,
  `어제 ${kr}에서 \${player0}위를 차지했습니다. 출전한 날마다 보상을 드립니다.`,
]

/**
 * Slots such as str0 survive because these strings stand in plain quotes. In backticks they would
 * be read as variables.
 */
export const i18n: Texts = {
  ...series(1001303, ATTRIBUTES),
  1002119: ['已领取', 'Claimed', '수령 완료'],
  1002433: ['请先选择单挑的精灵', 'Choose a creature for the duel first', '먼저 대결할 정령을 고르세요'],
  1002604: ['天梯', 'Ladder', '래더'],
  1002605: ['单挑', 'Duel', '일대일'],
  1002606: ['大师', 'Masters', '마스터'],
  1002609: ['挑战', 'Challenge: ', '도전: '],
  1002611: ['胜场：${str0}', 'Wins: ${str0}', '승리: ${str0}'],
  1002612: ['连胜：${str0}', 'Streak: ${str0}', '연승: ${str0}'],
  1002623: ['换一批', 'New opponents', '상대 변경'],
  ...series(
    1002635,
    KINDS.map(([zh, en, kr]) => [`${zh}系大师`, `${en} Master`, `${kr} 마스터`]),
  ),
  1002657: ['第${str0}名', 'Rank ${str0}', '${str0}위'],
  1002661: ['敬请期待', 'Soon', '준비 중'],
  1002979: ['还没有精灵上阵', 'Put a creature on a slot first', '먼저 정령을 칸에 배치하세요'],
  1003033: [
    '请先为这个系列上阵精灵',
    'Deploy a team for this series first',
    '먼저 이 시리즈의 팀을 배치하세요',
  ],
  1003523: ['不能挑战自己', 'You can’t challenge yourself', '자신에게는 도전할 수 없습니다'],
  1003550: [
    '我的<color=#7A3FC4>${str0}</color>系精灵无人能敌！',
    'Nobody beats my <color=#7A3FC4>${str0}</color> team!',
    '내 <color=#7A3FC4>${str0}</color> 정령은 무적이야!',
  ],
  1310101: ['竞技场排名奖励', 'Arena rank reward', '투기장 순위 보상'],
  1310102: finished(['天梯', 'on the ladder', '래더']),
  1310103: finished(['单挑', 'in the duels', '일대일']),
  1310104: finished(['大师系列赛', 'in a master series', '마스터 시리즈']),
}
