import type { Texts } from '../../features'
import { type Tables, words } from '../../tables'

const sum = (zh: string, en: string, kr: string, icon: string, serial: number) => ({
  value: words(zh, en, kr),
  value1: words(`${zh}%`, `${en} %`, `${kr} %`),
  word: words(zh, en, kr),
  serial: [serial],
  icon,
})

/** The role's least level for each place of a team. */
export const PLACE_LEVELS = [1, 1, 5, 10, 15, 20]

/** What more room for creatures costs, by how often it was bought. */
export const creatureRoomPrice = (bought: number) => 50 * (1 + Math.floor(bought / 5))

export const tables: Tables = {
  configvalue: {
    10162: { content: PLACE_LEVELS.join('|') },
    // What more room for creatures costs, by how often it was bought.
    10220: { content: Array.from({ length: 40 }, (_, bought) => creatureRoomPrice(bought)).join('|') },
  },
  attribute: {
    201: sum('个体值', 'Potential', '개체값', 'creature', 201),
    202: sum('资质', 'Aptitude', '자질', 'rank', 202),
    203: sum('努力值', 'Effort', '노력치', 'stamina', 203),
    204: sum('亲密度', 'Friendship', '친밀도', 'friend', 204),
  },
}

export const i18n: Texts = {
  1001114: ['${str0}级开启', 'Unlocks at level ${str0}', '${str0}레벨에 개방'],
  1001205: ['属性', 'Stats', '능력치'],
  1001206: ['培养', 'Raise', '육성'],
  1001207: ['技能', 'Skills', '스킬'],
  1001208: ['升星', 'Stars', '별 올리기'],
  1001209: ['进化', 'Evolve', '진화'],
  1001274: ['基础属性', 'Base stats', '기본 능력치'],
  1001450: ['训练师二阶开启', 'Unlocks at trainer rank 2', '트레이너 2단계에 개방'],
  1001451: ['训练师三阶开启', 'Unlocks at trainer rank 3', '트레이너 3단계에 개방'],
  1001469: ['钻石不足', 'Not enough diamonds', '다이아가 부족합니다'],
  1001716: ['已达到上限', 'You’ve reached the limit', '한도에 도달했습니다'],
  1001735: [
    '队伍里至少要留一只精灵',
    'A team needs at least one creature',
    '팀에는 정령이 한 마리 이상 있어야 합니다',
  ],
  1001736: [
    '等级不足，队伍里还放不下更多精灵',
    'Level up to fit more creatures in a team',
    '레벨이 부족하여 정령을 더 배치할 수 없습니다',
  ],
  1001811: ['${str0}级', 'Lv.${str0}', 'Lv.${str0}'],
  1001898: ['还没有精灵装备', 'You have no creature gear yet', '정령 장비가 없습니다'],
  1001904: ['它正在助战队伍里', 'It’s on your assist team', '지원 팀에 배치된 정령입니다'],
  1001942: ['容量 ', 'Slots ', '보관함 '],
  1001946: [
    '花费${str0}钻石增加${str1}个精灵位置？',
    'Add ${str1} creature slots for ${str0} diamonds?',
    '다이아 ${str0}개로 정령 보관함을 ${str1}칸 늘릴까요?',
  ],
  1002191: [
    '同类精灵已经在队伍里了',
    'One of its kind is already on a team',
    '같은 종류의 정령이 이미 팀에 있습니다',
  ],
  1002473: ['助战：', 'Assists: ', '지원: '],
  1002570: ['它不在战斗队伍里', 'It isn’t on a battle team', '전투 팀에 배치되지 않은 정령입니다'],
  1002571: ['它不在战斗队伍里', 'It isn’t on a battle team', '전투 팀에 배치되지 않은 정령입니다'],
}
