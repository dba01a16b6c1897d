/*
 * Holds the pet wording in Chinese, English and Korean, in that order, keyed by number. The
 * refusals for releasing, teams and rerolls carry their own words where they are raised, so
 * changing a text here doesn't change those. The one figure that comes from code is the price of
 * another reroll.
 */
import type { Texts } from '../../features'
import { COUNT_DIAMONDS } from './wash'

/**
 * Entry 1002424 is in backticks, so COUNT_DIAMONDS is filled in as the table is built and the
 * question always names the price that is charged, 50. The other entries use plain quotes, which
 * leave ${str0} standing as a mark. The long text 1002428 describes rules kept in the reroll code,
 * such as the daily return and that a result counts only once kept, so the two must change
 * together.
 */
export const i18n: Texts = {
  1001935: ['请先选择一只材料宠物', 'Choose a pet to use up first', '재료 펫을 먼저 선택하세요'],
  1001937: ['请先选择进阶所需的宠物', 'Choose the pets to use up first', '승급에 쓸 펫을 먼저 선택하세요'],
  1001938: ['当前资质：', 'Aptitude: ', '현재 자질: '],
  1001939: ['当前光环：', 'Auras: ', '현재 오라: '],
  1001941: ['不变', 'No change', '변화 없음'],
  1001943: ['下阵', 'Leave team', '출전 해제'],
  1001979: ['这支队伍还没有精灵', 'That team has no creatures yet', '그 팀에는 아직 정령이 없습니다'],
  1002394: ['宠物生病了，请先治疗', 'This pet is sick. Cure it first', '펫이 아픕니다. 먼저 치료하세요'],
  1002395: ['休息', 'Take out', '휴식'],
  1002410: ['天赋', 'Talents', '재능'],
  1002415: ['信息', 'Overview', '정보'],
  1002416: ['培养', 'Raise', '육성'],
  1002417: ['光环', 'Auras', '오라'],
  1002418: ['生命 ${str0}', 'HP ${str0}', '체력 ${str0}'],
  1002424: [
    `花费${COUNT_DIAMONDS}钻石购买一次洗练吗？`,
    `Buy one more reroll for ${COUNT_DIAMONDS} diamonds?`,
    `다이아 ${COUNT_DIAMONDS}개로 재설정 1회를 구매할까요?`,
  ],
  1002428: [
    '洗练会消耗一只同种宠物，重新决定资质，并有机会获得新的光环。材料越好，概率越高。\n结果只有保留后才会生效。每只宠物的次数每天恢复。',
    'A reroll uses up another pet of the same kind. It decides the aptitude anew and may add auras: the better the other pet, the better the odds.\n\nThe result only counts if you keep it. Each pet’s rerolls come back every day.',
    '재설정은 같은 종류의 펫 한 마리를 소모해 자질을 다시 정하고, 오라가 늘어날 수도 있습니다. 재료가 좋을수록 확률이 높습니다.\n결과는 적용해야 반영됩니다. 횟수는 매일 회복됩니다.',
  ],
  1002440: [
    '其中有高等级的宠物，确定要放生吗？',
    'You’ve chosen a high-level pet. Release it anyway?',
    '레벨이 높은 펫이 있습니다. 정말 놓아줄까요?',
  ],
  1002513: [
    '亲密度不足，多去宠物房陪陪它吧',
    'It needs more friendship. Visit it in the pet room',
    '친밀도가 부족합니다. 펫 룸에서 돌봐 주세요',
  ],
  1002514: ['一队', 'Team 1', '1팀'],
  1002515: ['二队', 'Team 2', '2팀'],
  1002516: ['三队', 'Team 3', '3팀'],
  1002778: ['光环尚未解锁', 'This aura is still locked', '아직 열리지 않은 오라입니다'],
  1002779: ['天赋尚未解锁', 'This talent is still locked', '아직 열리지 않은 재능입니다'],
  1002780: ['宠物已达到最高等级', 'This pet is at the top level', '펫이 최고 레벨입니다'],
  1002787: [
    '训练师阶级不足，这支队伍尚未开启',
    'That team needs a higher trainer rank',
    '트레이너 단계가 부족해 쓸 수 없는 팀입니다',
  ],
  1002891: ['上阵', 'Join team', '출전'],
  1003906: ['选择的宠物数量不足', 'You haven’t chosen enough pets', '선택한 펫이 부족합니다'],
}
