/*
 * Holds the wording that a battle shows, in Chinese, English and Korean. The rows in `tables` pass
 * through `words`, while `i18n` keeps plain triples in that same order under the client's text
 * numbers. Nothing here runs during a fight.
 */
import type { Texts } from '../../features'
import { type Tables, words } from '../../tables'
import { SP_PER_TURN } from './fight'

/**
 * Row 10295 is built from the fight's own constant, so the number in the table can't drift from
 * it. In the two skill rows `|` parts the entries, so every language needs the same count in the
 * same order: six kinds and four ranges.
 */
export const tables: Tables = {
  configvalue: {
    10295: { content: `${SP_PER_TURN}` },
    // The kinds of skills, and their ranges.
    10273: {
      content: words(
        '物理|特殊|防护|治疗|强化|干扰',
        'Physical|Special|Guard|Heal|Boost|Hex',
        '물리|특수|방어|치료|강화|방해',
      ),
    },
    10274: { content: words('自身|单体|一排|全体', 'self|one|row|all', '자신|단일|한 줄|전체') },
  },
  buff: { 1: { name: words('灼伤', 'Burn', '화상') } },
  skilllevel: { 1: { name: words('火爪', 'Ember Claw', '불꽃 발톱') } },
  defeatedicon: {
    1: { icon: 'level', name: words('给精灵升级', 'Level up your creatures', '정령 레벨 올리기') },
    2: { icon: 'types', name: words('利用属性克制', 'Use the stronger type', '속성 상성 이용하기') },
    3: { icon: 'gear', name: words('强化装备', 'Enhance your gear', '장비 강화하기') },
    4: { icon: 'team', name: words('让更多精灵上阵', 'Fill up your team', '팀에 정령 채우기') },
  },
}

/**
 * `${str0}` stands in plain quotes, so it is not filled in here but handed on as written. A
 * translation may move it, as the Korean SP cost does, but must keep it.
 */
export const i18n: Texts = {
  1001436: ['威力：', 'Power: ', '위력: '],
  1001437: ['范围：', 'Range: ', '범위: '],
  1001980: [
    '这场战斗不能自动进行',
    'This battle can’t be played on auto',
    '이 전투는 자동으로 할 수 없습니다',
  ],
  1001993: ['对手的回合', 'Opponent’s turn', '상대의 차례'],
  1002222: ['消耗 ${str0} SP', 'Cost: ${str0} SP', 'SP ${str0} 소모'],
  1002223: ['势均力敌', 'Even', '대등'],
  1002224: ['伤害', 'Dmg ', '피해 '],
  1002435: ['SP不足', 'Not enough SP', 'SP가 부족합니다'],
  1002582: ['你的回合', 'Your turn', '내 차례'],
  1002663: ['排名上升至第${str0}名', 'You climb to rank ${str0}', '${str0}위로 올랐습니다'],
  1003244: ['排名没有变化', 'Your rank stays the same', '순위 변동이 없습니다'],
  1003281: ['这个技能的次数已用完', 'That skill has no uses left', '이 스킬은 더 쓸 수 없습니다'],
  1003807: ['势均力敌', 'Even', '대등'],
  1003808: ['被克制', 'Weaker', '불리'],
  1003809: ['克制', 'Stronger', '유리'],
  1003812: ['互相克制', 'Rivals', '맞수'],
}
